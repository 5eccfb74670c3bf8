using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Says what the main button has just bought.</summary>
public class UpgradeFeedback : WorldReveal
{
    public const string Tag = "UpgradeFeedBack";

    private const float Width = 360;

    public required Image Icon { get; init; }
    public required Label Title { get; init; }

    internal static SceneObject Declare()
    {
        var badge = Kit.Frame("effect-badge", Kit.Icon("upgrade", 92).Part(out Image icon)).At(Place.Center(132, 132, 0, -10));
        var words = Kit.Text("", TextStyles.Number with { Size = 40 }).Part(out Label title);
        return Around(Tag, new UpgradeFeedback { Icon = icon, Title = title, Stay = 1.3f }, Kit.Glow().At(Place.Center(300, 300, 0, -10)), badge, words);
    }

    /// <param name="upgrade">What was bought.</param>
    /// <param name="isOverStand">Else it shows over the main button, which leaves no room for words below.</param>
    public void Show(UpgradeBaseData upgrade, bool isOverStand)
    {
        // Higher than the badge over a stand are the counters.
        Title.Object.At(Place.Center(Width, 56, HallView.Aside(Object.WorldPosition.X, Width * Unit) / Unit, isOverStand ? -104 : 84));
        Icon.Picture = upgrade.Icon;
        Title.Text = "@" + upgrade.title;
        Play(0, 1, static (_, _) => { });
    }
}
