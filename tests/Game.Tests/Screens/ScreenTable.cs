using Encore.Engine;

namespace Encore.Game.Tests.Screens;

/// <param name="Name">A popup's row has its name; what follows a comma tells its pages and states apart.</param>
/// <param name="Open">Leads there from the academy.</param>
internal sealed record Screen(string Name, Action<HeadlessHost> Open)
{
    public string Popup => Name.Split(',')[0];
}

/// <summary>Every screen of the game, with the way to it. Each area has its rows in a file of its own.</summary>
internal static partial class ScreenTable
{
    public static IEnumerable<Screen> All =>
    [
        .. Academy,
        .. Shell,
        .. Online,
        .. Concerts,
        .. Hall, .. HallMoney,
        .. TapConcerts,
        .. HallCards,
        .. Store,
        .. Reveals,
        .. Progression,
        .. Monetisation,
        .. SaveTools,
        .. DeveloperTools,
    ];

    private static MainHudController Hud => ZTGameManager.MainHud;

    private static RiroData Idol => ZTGameManager.UserIdolsManager.MyIdols[0];

    /// <summary>Where every way begins: a player past the lessons, with two idols who want nothing.</summary>
    public static void EnterAcademy(HeadlessHost host)
    {
        Scenes.Load(AcademyScene.Name);
        Assert.True(host.RunUntil(static () => ZTGameManager.Instance is not null && ZTGameManager.UserIdolsManager.MyIdols.Count == 2 && Hud.IsFree, 12));
        host.RunUntil(static () => !ZTGameManager.RequestManager.IsRequestOpening);
        ZTGameManager.RequestManager.currentRequest.Clear();
    }

    /// <summary>A popup that needs nothing but to be asked for.</summary>
    private static Screen Plain(string popup) => new(popup, _ => Hud.CallModalPopupWithName(popup));

    /// <summary>Takes one step after the other, each when the screen has come to rest.</summary>
    private static Action<HeadlessHost> Steps(params Action[] steps) => host =>
    {
        foreach (var step in steps)
        {
            step();
            host.Run(1);
        }
    };

    private static T Find<T>() where T : Component => Scenes.Find<T>() ?? throw new InvalidOperationException($"No {typeof(T).Name} is on show.");
}
