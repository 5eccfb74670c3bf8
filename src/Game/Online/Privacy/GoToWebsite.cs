using Encore.Engine;

namespace Encore.Game;

/// <summary>The one door out of the game, to a web page or a mail.</summary>
public static class GoToWebsite
{
    /// <summary>Opens an address at once, and says so if that fails.</summary>
    public static void Go_to_website(string url)
    {
        if (!Device.OpenUrl(url)) Toast.Show("warning", url.StartsWith("mailto:", StringComparison.Ordinal) ? "@Link_NoMail" : "@Link_Failed", Toast.Long);
    }

    /// <summary>Grown-ups go at once; minors are asked first whether they want to leave the game.</summary>
    public static void Leave(string url) => Leave(() => Go_to_website(url));

    /// <inheritdoc cref="Leave(string)"/>
    public static void Leave(Action go)
    {
        if (!CCPA.isMinor()) go();
        else if (Scenes.Find<FrontScreen>() is not null) OutAppMessage.Ask(go);
        // The start picture has no popups, and lies over those of the academy.
        else if (Zevra.PopUp is not { } popups || Scenes.Find<SplashScreenController>() is not null) OutOfAppPopup.Find().Show(go);
        else popups.PresentPopup<WarningExitPopup>("WarningExitPopup", warning => warning.SetCallback(go));
    }
}
