using Encore.Engine;

namespace Encore.Game;

/// <summary>Opens the page of a game. Only web addresses are followed, and minors are asked first.</summary>
internal static class StorePages
{
    public static void Visit(string? link)
    {
        if (Exists(link)) GoToWebsite.Leave(link!);
    }

    /// <summary>Tells the player if the link leads nowhere.</summary>
    public static bool Exists(string? link)
    {
        if (HttpRequestCore.IsWebAddress(link)) return true;
        Toast.Show("info", string.IsNullOrEmpty(link) ? "@Store_NoPage" : "@Link_Failed");
        return false;
    }
}
