using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>A short note with an icon. One that comes while another is shown, or while a lesson says something, is dropped.</summary>
public class PopUpInfoController : Component
{
    protected const string EnabledSwitch = "Enabled";

    /// <summary>What a note is about: the number of its icon.</summary>
    public enum TypeInfo
    {
        Concert = 0,
        Consumable = 1,
        Decoration = 2,
        Furniture = 3,
        Shop = 4,
        Story = 5,
        Fame = 6,
        Coin = 7,
        Shard = 8,
        Ruzu = 9,
        DailyQuestsComplete = 10,
        Trash = 11,
    }

    public Label? tmpro;
    public Button? closeButton;
    public Image? Icon;
    public Picture?[] sprites = [];

    /// <summary>A note is shown.</summary>
    public bool isEnabled;

    private Routine? waitToClose;
    private Animator? _animator;

    public Button? CloseButton => closeButton;

    protected Animator? animator => _animator ??= Get<Animator>();

    /// <summary>Shows a note that stays until it is hidden.</summary>
    public virtual void ShowPopup(string key, Picture? sprite)
    {
        if (isEnabled || !Object.ActiveInHierarchy || Object.Parent?.GetInChildren<PopUpInfoTutorialController>() is { isEnabled: true }) return;
        SetFront();
        if (closeButton is not null)
        {
            closeButton.Object.Active = true;
            closeButton.Clicked += HidePopup;
        }
        if (Icon is not null)
        {
            Icon.Picture = sprite;
            Icon.Object.Active = sprite is not null;
        }
        StopAllRoutines();
        ClearText();
        animator?.SetBool(EnabledSwitch, true);
        isEnabled = true;
        SetText(key);
    }

    /// <summary>Shows a note for some seconds.</summary>
    public virtual void ShowPopUpSpriteIndex(string key, int typeInfo, float seconds)
    {
        if (isEnabled || !Object.ActiveInHierarchy)
        {
            Log.Info("Not enabled");
            return;
        }
        Log.Info("SHOW INFO NOTE " + key);
        var sprite = sprites.ElementAtOrDefault(typeInfo);
        Log.Info(sprite is null ? "IS NULL" : "NO ES NULL");
        ShowPopup(key, sprite);
        WaitToClose(seconds);
    }

    /// <summary>As <see cref="ShowPopUpSpriteIndex"/>, for as long as it takes to read a line.</summary>
    internal void Tell(string key, TypeInfo about = TypeInfo.Ruzu, float seconds = 5) => ShowPopUpSpriteIndex(key, (int)about, seconds);

    /// <summary>As <see cref="Tell"/>, in place of the note that is shown.</summary>
    internal void TellInstead(string key, TypeInfo about = TypeInfo.Ruzu, float seconds = 5)
    {
        HidePopup();
        Tell(key, about, seconds);
    }

    public virtual void ClearText()
    {
        tmpro?.Text = "";
    }

    public virtual void SetText(string key)
    {
        tmpro?.Text = "@" + key;
    }

    public virtual void HidePopup()
    {
        if (!isEnabled) return;
        StopAllRoutines();
        animator?.SetBool(EnabledSwitch, false);
        closeButton?.Clicked = null;
        isEnabled = false;
    }

    public virtual void WaitToClose(float seconds)
    {
        waitToClose?.Stop();
        waitToClose = StartRoutine(CloseOnceRead(seconds));
    }

    private IEnumerator<Wait> CloseOnceRead(float seconds)
    {
        yield return Zevra.SecondsInView(seconds);
        HidePopup();
    }

    public void SetFront() => Object.MoveToFront();

    /// <summary>A hidden HUD runs no routines, so its note would never leave again.</summary>
    protected override void OnDisable() => HidePopup();
}
