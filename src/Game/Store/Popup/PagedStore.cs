using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// A popup that sells, with pages side by side. Each is as wide as the view, so a place between 0 and 1 says what is seen: the
/// first page or the last.
/// </summary>
public abstract class PagedStore : ModalWithClosePopup
{
    /// <summary>Holds the pages.</summary>
    public SceneObject contentPanel { get; } = new("Pages");
    public required ScrollView scrollRect;

    /// <summary>Dims everything but what a lesson points at.</summary>
    public SceneObject fadeBackground { get; } = Kit.Overlay().Named("Fade").Off();

    /// <summary>What flies up when something is paid: in coins, and in anything else.</summary>
    public List<ParticleEmitter> spendEffects = [];

    /// <summary>Pages that can be seen.</summary>
    public int ChildCount;

    /// <summary>Runs when the store closes, once.</summary>
    public Action? onClose;

    public ScrollView ScrollRect => scrollRect;
    public SceneObject FadeBackground => fadeBackground;
    public bool isMovingScroll => turner.IsMoving;

    protected PageTurner turner => field ??= new PageTurner { View = scrollRect };

    protected override void OnCreate()
    {
        base.OnCreate();
        Object.Add(turner);
    }

    public void SwitchToTab(int tab) => SwitchTabFloat(tab);

    public void SwitchTabFloat(float tab)
    {
        Log.Info("Switch tab");
        turner.SlideTo(tab > 0 && ChildCount > 1 ? Math.Min(tab / (ChildCount - 1), 1) : 0);
    }

    /// <summary>Leads whoever is short of money to the packs.</summary>
    public abstract void SwitchToIAPs();

    public void ClosePopUp() => OnCloseButton();

    /// <summary>By whichever way: the back key presses no button.</summary>
    public override void Close()
    {
        base.Close();
        var closed = onClose;
        onClose = null;
        closed?.Invoke();
    }

    /// <summary>Lets what was paid fly up from a place on the screen.</summary>
    internal void ShowSpending(bool inCoins, Vector2 place)
    {
        var effect = spendEffects[inCoins ? 0 : 1];
        effect.Object.WorldPosition = new Vector3(place, 0);
        effect.Play();
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Coin_3");
    }

    /// <summary>Declares the next of the <see cref="spendEffects"/>.</summary>
    internal SceneObject SpendEffect(ParticleStyle style)
    {
        var burst = Kit.Burst(style).Part(out ParticleEmitter effect);
        spendEffects.Add(effect);
        return burst;
    }

    /// <summary>Puts those pages side by side that there are.</summary>
    protected void LineUpPages()
    {
        var pages = contentPanel.Children.Where(static page => page.Active).ToList();
        ChildCount = pages.Count;
        // A store that comes back from under another popup stays on its page.
        contentPanel.Layout = new RectLayout { AnchorMin = default, AnchorMax = new(ChildCount, 1), Pivot = new(0, 0.5f), Position = new(-scrollRect.Offset.X, 0) };
        for (var i = 0; i < ChildCount; i++)
            pages[i].Layout = new RectLayout { AnchorMin = new((float)i / ChildCount, 0), AnchorMax = new((i + 1f) / ChildCount, 1) };
    }
}
