using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The large button at the foot of the hall. It breathes while something can be bought, and else says what to save up for.</summary>
public sealed class MainUpgradeButton : Component
{
    private const float BreathTime = 1.4f, Breath = 0.04f;

    private (double? Price, bool Sells) shown = (0, false);

    public required Button Button { get; init; }
    public required HoldToRepeat Hold { get; init; }
    public required Image Icon { get; init; }
    public required Label Title { get; init; }
    public required Label Price { get; init; }

    /// <summary>Stands in the price's place while the coins fall short of it.</summary>
    public required Label Goal { get; init; }

    internal static SceneObject Declare(Action repeat)
    {
        var look = new ButtonLook
        {
            Normal = Kit.Piece("upgrade-button"),
            Pressed = Kit.Piece("upgrade-button-pressed"),
            Disabled = Kit.Piece("upgrade-button-disabled"),
            Text = TextStyles.OnMint,
            DisabledText = Looks.Mint.DisabledText,
        };
        var face = new SceneObject("Face") { Layout = Place.Fill() }.With(
            Kit.Icon("upgrade", 68).At(Place.TopLeft(30, 27, 68, 68)).Part(out Image icon),
            Kit.Text("@Hall_Upgrade", TextStyles.OnMint).At(Place.TopStrip(20, 40, 132, 36)).Part(out Label title),
            Kit.Text("", TextStyles.OnMint with { Size = 38 }).At(Place.TopStrip(56, 48, 132, 36)).Part(out Label price),
            Kit.Text("", TextStyles.Heading with { Size = 38, Color = Palette.Disabled, Align = TextAlign.Center }).At(Place.TopStrip(56, 48, 132, 36)).Part(out Label goal));
        var hold = new HoldToRepeat { Repeat = repeat };
        return new SceneObject("Upgrade")
            .With(Kit.Pressable(look, face, label: title).With(hold).Part(out Button button))
            .With(new MainUpgradeButton { Button = button, Hold = hold, Icon = icon, Title = title, Price = price, Goal = goal });
    }

    /// <param name="price">Of the cheapest upgrade; none when all are bought.</param>
    /// <param name="sells">The coins are enough.</param>
    public void Offer(double? price, bool sells)
    {
        if ((price, sells) == shown) return;
        shown = (price, sells);
        var coins = price is { } sum ? HallMoney.Price(sum) : "";
        Button.Interactable = sells;
        (Price.Text, Goal.Text) = sells ? (coins, "") : ("", coins);
        Title.Text = price is null ? "@Upgrades_Complete" : "@Hall_Upgrade";
        Icon.Tint = Color.White with { A = sells ? 1 : 0.5f };
        Title.Style = Title.Style with { Size = price is null ? 36 : 30 };
        Title.Object.Layout = Place.TopStrip(price is null ? 42 : 20, 40, 132, 36);
        if (!sells) Object.Scale = Vector2.One;
    }

    protected override void OnCreate() => Offer(null, sells: false);

    protected override void OnUpdate()
    {
        if (shown.Sells) Object.Scale = new Vector2(1 + Breath * (float)(1 - Math.Cos(Time.Now * Math.Tau / BreathTime)) / 2);
    }
}
