using Encore.Engine;

namespace Encore.Game;

/// <summary>A window with pages of items, arrows at its sides and a row of dots that tells the page.</summary>
public abstract class ItemLogGridWindow<W, I, P> : ItemLogWindowCore
    where W : ItemLogWindowCore where I : ItemLogCore where P : ItemLogPageCore<W, I>
{
    public P[] pages = [];
    public SceneObject[] PageCircles = [];

    /// <summary>Marks the dot of the shown page.</summary>
    public SceneObject? PageIndexToken;

    /// <summary>Lets the player swipe the object that holds the pages.</summary>
    public UIDragger? dragger;
    public Button? leftArrow, rightArrow;

    private bool isInitialized;

    protected override void OnCreate() => Configure();

    protected override void OnStart()
    {
        leftArrow?.Clicked += OnLeftArrow;
        rightArrow?.Clicked += OnRightArrow;
    }

    public virtual void Configure()
    {
        if (isInitialized) return;
        isInitialized = true;
        foreach (var page in pages)
        {
            page.OnPageChanged += UpdatePageCounter;
            page.SetParentWindow((W)(object)this);
        }
    }

    public void OnLeftArrow() => Turn(-1);

    public void OnRightArrow() => Turn(1);

    private void Turn(int direction)
    {
        foreach (var page in pages)
        {
            page.ForceToPage(direction);
            page.DrawItems();
        }
    }

    public virtual void UpdatePageCounter(int page)
    {
        if (PageCircles.Length == 0 || PageIndexToken is null) return;
        PageIndexToken.Active = page < PageCircles.Length;
        if (!PageIndexToken.Active) return;
        PageIndexToken.Parent = PageCircles[page];
        PageIndexToken.Position = default;
    }
}
