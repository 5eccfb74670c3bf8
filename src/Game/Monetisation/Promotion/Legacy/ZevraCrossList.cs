using Encore.Engine;

namespace Encore.Game;

/// <summary>Gives each card the game at its place in the list.</summary>
public class ZevraCrossList : GamesListener
{
    public List<ZevraCrossGameObject> items = [];

    protected override void Show(List<ZevraGame> games)
    {
        for (var i = 0; i < items.Count; i++)
        {
            items[i].Object.Active = i < games.Count;
            if (i < games.Count) items[i].game = games[i];
        }
    }
}

/// <summary>Shows something of a game, as soon as it is given one.</summary>
public abstract class GameWidget : Component
{
    public ZevraGame? game
    {
        get;
        set
        {
            if ((field = value) is { } shown) Show(shown);
        }
    }

    protected abstract void Show(ZevraGame shown);
}

/// <summary>A card: it hands its game to the widgets on it.</summary>
public class ZevraCrossGameObject : GameWidget
{
    protected override void Show(ZevraGame shown)
    {
        foreach (var part in Object.GetAllInChildren<GameWidget>())
            if (part != this) part.game = shown;
    }
}

public class ZevraCrossGameIcon : GameWidget
{
    protected override void Show(ZevraGame shown) => Get<WebImage>()?.Load(shown.storeIcon);
}

public class ZevraCrossGameBanner : GameWidget
{
    protected override void Show(ZevraGame shown) => Get<WebImage>()?.Load(shown.socialImage);
}

public class ZevraCrossGameName : GameWidget
{
    protected override void Show(ZevraGame shown) => Get<Label>()?.Text = OutsideText.Plain(shown.name, 30);
}

public class ZevraCrossInstallButton : GameWidget
{
    public required Button button;

    protected override void Show(ZevraGame shown)
    {
        button.Clicked = () => StorePages.Visit(shown.androidLink);
        TitleDoor.Lead(Object, shown.androidLink);
    }
}
