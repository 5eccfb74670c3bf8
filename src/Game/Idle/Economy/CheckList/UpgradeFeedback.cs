using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Says what the main button has just bought.</summary>
public class UpgradeFeedback : WorldReveal
{
    public const string Tag = "UpgradeFeedBack";

    public required Image Icon { get; init; }
    public required Label Title { get; init; }

    internal static SceneObject Declare()
    {
        var badge = Kit.Frame("effect-badge", Kit.Icon("upgrade", 92).Part(out Image icon)).At(Place.Center(132, 132, 0, -10));
        // Above the badge: below it lies the button.
        var words = Kit.Text("", TextStyles.Number with { Size = 40 }).At(Place.Center(360, 56, 0, 84)).Part(out Label title);
        return Around(Tag, new UpgradeFeedback { Icon = icon, Title = title, Stay = 1.3f }, Kit.Glow().At(Place.Center(300, 300, 0, -10)), badge, words);
    }

    public void Show(UpgradeBaseData upgrade)
    {
        Icon.Picture = upgrade.Icon;
        Title.Text = "@" + upgrade.title;
        Play(0, 1, static (_, _) => { });
    }
}
