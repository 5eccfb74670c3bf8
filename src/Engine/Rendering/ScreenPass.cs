namespace Encore.Engine;

/// <summary>Paints a material over everything, interface included, while it is active.</summary>
public class ScreenPass : Component
{
    public ScreenMaterial? Material { get; set; }
}
