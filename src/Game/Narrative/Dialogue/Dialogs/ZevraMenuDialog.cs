using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows the options of a dialogue.</summary>
public class ZevraMenuDialog : MenuDialog
{
    public Canvas? canvas;

    public Canvas? Canvas => canvas;

    protected override void OnCreate() => canvas ??= Get<Canvas>();
}
