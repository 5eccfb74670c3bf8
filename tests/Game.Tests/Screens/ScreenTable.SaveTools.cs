using Encore.Engine;
using Encore.Game.TestScenes;
using static Encore.Game.CheatsManager.SnapShotDB;

namespace Encore.Game.Tests.Screens;

internal static partial class ScreenTable
{
    private static Screen[] SaveTools =>
    [
        new("CheatsPopup, collections", static host => OpenSection<GodModeVarsCheatsUISection>(host)),
        new("CheatsPopup, variables", static host =>
        {
            OpenSection<GodModeVarsCheatsUISection>(host).filterText.Enter("User:a");
            var rows = Scenes.FindAll<VariableUIElement>();
            rows.Find(static row => row.NoBool.Active)!.NoBoolValue.Enter("12");
            rows[1].row.Click();
        }),
        new("CheatsPopup, snapshots", static host => OpenSnapshots(host)),
        new("CheatsPopup, snapshot unfolded", static host =>
        {
            var section = OpenSnapshots(host);
            section.unfoldFilters.Click();
            var row = Find<SnapshotUIElement>();
            row.row.Click();
            row.Edit.Click();
        }),
        new("CheatsPopup, test scenes", static host => OpenSection<TestScenesUISection>(host)),
        .. TestScene.All.Select(static scene => new Screen("Test scene, " + scene.Title, Steps(scene.Enter))),
        InManagersTest(TestPopups.Language, static test => test.OpenSimpleAlert()),
        InManagersTest(nameof(ModalPopup), static test => test.OnConfirmationAccept()),
        InManagersTest(nameof(ConfirmationPopup), static test => test.OpenConfirmAlert()),
        InManagersTest(nameof(ModalWithClosePopup), static test => test.OpenGeneralPopup(nameof(ModalWithClosePopup))),
    ];

    /// <summary>Opens the developers' panel at a section, with snapshots switched on.</summary>
    public static T OpenSection<T>(HeadlessHost host) where T : CheatsUISection
    {
        Zevra.CheatsManager!.AddCheatUses(CheatsManager.SnapshotModeCode);
        Steps(OpenCheats, static () => ShowSection(Scenes.Find<T>(includeInactive: true)!.name))(host);
        return Find<T>();
    }

    private static SnapshotCheatsUISection OpenSnapshots(HeadlessHost host)
    {
        Zevra.CheatsManager!.AddCheatUses(CheatsManager.SnapshotModeCode);
        var first = CheatsManager.MakeSnapshot(TypeSH.demand)!;
        Preferences.SetText(CheatsManager.RestoredKey, first.Filename);
        Preferences.SetText(CheatsManager.OriginalKey, CheatsManager.MakeSnapshot(TypeSH.trigger)!.Filename);
        CheatsManager.ReciveSnapshot(first.GetJSON(), new SnapShot(first.Timestamp, "other", TypeSH.online, "Robin's computer", "", "", "Before the dome",
            "The third stand cannot be bought.", true, AppInfo.Version, "Android", 100001));
        CheatsManager.MakeSnapshot(TypeSH.time);
        Storage.User.WriteText("SnapShotsToAdd/report.json", first.GetJSON()!);
        return OpenSection<SnapshotCheatsUISection>(host);
    }

    private static Screen InManagersTest(string popup, Action<ManagersTest> open) => new(popup, Steps(TestScene.All[0].Enter, () => open(Find<ManagersTest>())));
}
