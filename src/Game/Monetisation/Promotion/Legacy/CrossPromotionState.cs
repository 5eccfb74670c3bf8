using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

public class ZevraGames
{
    public List<ZevraGame>? games;
}

/// <summary>A game of the maker's list. Any text may be missing.</summary>
public class ZevraGame
{
    public int pk, order;

    /// <summary>For the interstitial: 0 is never chosen, 1 may be, 2 and more come first.</summary>
    public int cross_promotion;
    public string? name, slug, colorBG, colorFG, logo, storeIcon, socialImage, crossPromo, intersitial, description, androidLink, iOSLink;
}

/// <summary>The maker's list of games, which counts for a day of the game's clock.</summary>
public static class CrossPromotionState
{
    private const string ListKey = "ZEVRA_CROSS_PROMOTION_JSON_STRING", StampKey = "ZEVRA_CROSS_PROMOTION_LAST_UPDATED", StampForm = "yyyy-MM-dd HH:mm";
    private const string ServerKey = "ZEVRA_CROSS_PROMOTION_SERVER";

    private static List<ZevraGame>? held;

    /// <summary>Carries null when there is no fresh list.</summary>
    public static event Action<List<ZevraGame>?>? SuccessGamesEvent;
    public static event Action<string>? FailedGameEvent;

    public static List<ZevraGame>? games
    {
        get
        {
            Log.Info("Last updated: " + Preferences.GetText(StampKey));
            // Else our own titles would stand in for a server that has been set since.
            if (Preferences.GetText(ServerKey) != ServiceSettings.Current.gamesServer) return null;
            if (!DateTime.TryParseExact(Preferences.GetText(StampKey), StampForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out var lastUpdated)) return null;
            return (int)(NTimeManager.CurrentTime - lastUpdated).TotalMinutes is >= 0 and <= 24 * 60 ? held ??= Read(Preferences.GetText(ListKey)) : null;
        }
    }

    public static void SuccesfullCall(string response)
    {
        Log.Info("WWW Succes: " + OutsideText.Line(response));
        if (Read(response) is not { } list)
        {
            FailedCall("the reply is no list of games");
            return;
        }
        held = list;
        Preferences.SetText(ListKey, response);
        Preferences.SetText(ServerKey, ServiceSettings.Current.gamesServer);
        Preferences.SetText(StampKey, NTimeManager.CurrentTime.ToString(StampForm, CultureInfo.InvariantCulture));
        OnCacheFound();
    }

    public static void FailedCall(string error)
    {
        Log.Warning("WWW Error: " + error);
        FailedGameEvent?.Invoke(error);
    }

    public static void OnCacheFound() => SuccessGamesEvent?.Invoke(games);

    private static List<ZevraGame>? Read(string reply) => OutsideData.Read<ZevraGames>(reply)?.games?.FindAll(static game => game is not null);
}

/// <summary>Takes the list of games when it is enabled, and again whenever one arrives.</summary>
public abstract class GamesListener : Component
{
    protected abstract void Show(List<ZevraGame> games);

    protected override void OnEnable()
    {
        CrossPromotionState.SuccessGamesEvent += Take;
        Take(CrossPromotionState.games);
    }

    protected override void OnDisable() => CrossPromotionState.SuccessGamesEvent -= Take;

    private void Take(List<ZevraGame>? games)
    {
        if (games is not null) Show(games);
    }
}
