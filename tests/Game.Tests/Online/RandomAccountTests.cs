using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>
/// Play without a plan in the account screens, on a machine whose clock and window do not hold still, while another computer saves
/// into the same folder. No button stays locked, and the academy stays in reach.
/// </summary>
public sealed class RandomAccountTests : IDisposable
{
    private const float Frame = 0.05f;
    private const int Moves = 200;

    private readonly Computer home = new();
    private readonly string shared = Directory.CreateTempSubdirectory("encore-").FullName;

    private static MainHudController Hud => ZTGameManager.MainHud;

    public void Dispose()
    {
        home.Dispose();
        Directory.Delete(shared, recursive: true);
    }

    [Theory]
    [InlineData(1), InlineData(2)]
    public void Playing_in_the_account_screens_without_a_plan_breaks_nothing(int seed)
    {
        var host = home.Start(inAcademy: true);
        var random = new Random(seed);
        var player = new AimlessPlayer(host, random)
        {
            Frame = Frame,
            IsPlayersMistake = static error => Enum.IsDefined(typeof(AuthError), error) || error.StartsWith("AuthError.", StringComparison.Ordinal),
        };
        for (var i = 0; i < Moves && !host.HasQuit; i++) Move(player, random);
        if (host.HasQuit) return;

        host.Run(2, Frame);
        for (var tries = 0; tries < 30 && !Hud.IsFree; tries++, player.Do("the way out")) host.Press(Key.Escape);
        Assert.True(Hud.IsFree, $"{player.Moves}: still under {Zevra.PopUp!.Top?.Name}");
        Assert.Equal((false, 2), (CloudManager.Instance.IsBusy, ZTGameManager.UserIdolsManager.MyIdols.Count));
    }

    private void Move(AimlessPlayer player, Random random)
    {
        var host = home.Host;
        if (SaveReplacement.IsUnderWay) player.Move();
        else if (Zevra.PopUp!.Top is not { } top)
        {
            Hud.CallModalPopupWithName(AccountScreen.Name);
            player.Do("the account");
        }
        else if (top is not CloudDifferenceManager && Scenes.Find<AuthViewController>() is null)
        {
            host.Press(Key.Escape);
            player.Do("Escape");
        }
        else switch (random.Next(20))
            {
                case 0:
                    player.Upset();
                    break;
                case 1:
                    SaveElsewhere(random);
                    player.Do("another computer");
                    break;
                case < 4:
                    player.Move();
                    break;
                default:
                    foreach (var field in top.Object.GetAllInChildren<TextField>()) field.Text = TextFor(field, random);
                    var buttons = top.Object.GetAllInChildren<Button>().Where(static button => button.IsUsable && button.Object.Name is not ("Close" or "Eye")).ToList();
                    if (buttons.Count == 0) goto case 0;
                    // Quicker than any answer.
                    if (random.Next(4) == 0) host.Click(buttons[random.Next(buttons.Count)].Object);
                    if (buttons[random.Next(buttons.Count)] is { } next && next.IsAlive()) player.Click(next);
                    break;
            }
        if (Zevra.PopUp?.Top is { animating: false } front && front.ScreenName == AccountScreen.Name && !IsAtRest(front))
            Assert.True(host.RunUntil(() => Zevra.PopUp?.Top != front || IsAtRest(front), 2), $"{player.Moves}: a button stays locked");
    }

    private static bool IsAtRest(NavigationItem screen) => screen.Object.GetAllInChildren<Button>().All(static button => button.Interactable);

    private string TextFor(TextField field, Random random) => random.Next(12) == 0 ? random.GetItems(["", "x", "<b>@/..", "ñ ñ"], 1)[0] : field.Object.Name switch
    {
        "Account_Name" or "Folder_ProfileHint" => random.Next(4) == 0 ? "Sam" : "Robin",
        "Account_Email" => random.Next(4) == 0 ? "sam@example.org" : "robin@example.org",
        "Account_Password" when random.Next(2) == 0 && Storage.User.List(LocalAuth.Outbox) is [var letter, ..] =>
            Storage.User.ReadText($"{LocalAuth.Outbox}/{letter}")!.Split('\n').First(static line => line.Length == 10),
        "Account_Password" or "Account_NewPassword" => "open sesame",
        _ => shared,
    };

    /// <summary>A copy with other coins arrives, or half of one.</summary>
    private void SaveElsewhere(Random random)
    {
        var part = new CloudData();
        OpenUpload.Begin(() => part.UploadLocalDataToCloud()).Doubt();
        OpenUpload.Forget();
        var copy = new CloudDictionary([part.Serialize()]).ToJson();
        SaveManager.SetPersistentVariable(SaveVariables.Coins, random.Next(1000));
        new Storage(Path.Combine(shared, SyncProfile.FolderOf("Robin"))).WriteText(PlayGamesManager.SavedGameName, random.Next(5) == 0 ? copy[..200] : copy);
    }
}
