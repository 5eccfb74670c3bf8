using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// Calls <see cref="Clicked"/>. Its picture is the <see cref="Image"/> on the same object, its face the things that lie on
/// the picture and go down with it.
/// </summary>
public class Button : Control, IPointerClick, ISubmit
{
    private ButtonLook? look;

    /// <summary>Add handlers with +=, take them off with -=, all of them by setting null.</summary>
    public Action? Clicked { get; set; }

    public ButtonLook? Look
    {
        get => look;
        set
        {
            if (look == value) return;
            look = value;
            OnStateChanged();
        }
    }

    /// <summary>What lies on the button and moves with a press.</summary>
    public SceneObject? Face { get; set; }

    /// <summary>Takes the text colours of the look.</summary>
    public Label? Label { get; set; }

    /// <summary>A double click counts once: the second click would take back what the first one did, or pay for it again.</summary>
    public bool CountsOnce { get; set; }

    /// <summary>Clicks the button as the player would.</summary>
    public void Click()
    {
        if (IsUsable) OnClick();
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Clicks == 1 || !CountsOnce) Click();
    }

    public void OnSubmit()
    {
        if (IsUsable && Sound.Length > 0) PlaySound?.Invoke(Sound);
        Click();
    }

    protected virtual void OnClick() => Clicked?.Invoke();

    protected internal override void OnCreate() => OnStateChanged();

    protected override void OnStateChanged()
    {
        if (look is null || !HasObject) return;
        Get<Image>()?.Picture = look.In(State);
        Face?.Pose = State == ControlState.Pressed ? Matrix3x2.CreateTranslation(0, -look.Depth) : Matrix3x2.Identity;
        if (Label is not null && (State == ControlState.Disabled ? look.DisabledText ?? look.Text : look.Text) is { } style)
            Label.Style = Label.Style.WithInkOf(style);
    }
}
