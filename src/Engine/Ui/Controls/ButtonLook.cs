namespace Encore.Engine;

/// <summary>How a button looks in each of its states. Missing pictures fall back to the normal one.</summary>
public sealed record ButtonLook
{
    public Picture? Normal { get; init; }
    public Picture? Hovered { get; init; }
    public Picture? Pressed { get; init; }
    public Picture? Disabled { get; init; }

    /// <summary>Colours of the button's text; its size stays the label's own.</summary>
    public TextStyle? Text { get; init; }
    public TextStyle? DisabledText { get; init; }

    /// <summary>How far the button's face goes down when pressed.</summary>
    public float Depth { get; init; } = 8;

    public Picture? In(ControlState state) => state switch
    {
        ControlState.Hovered => Hovered,
        ControlState.Pressed => Pressed,
        ControlState.Disabled => Disabled,
        _ => null,
    } ?? Normal;
}
