using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The large button at the foot of the hall. It shows a price and breathes while something can be bought.</summary>
public sealed class MainUpgradeButton : Component
{
    private const float BreathTime = 1.4f, Breath = 0.04f;

    private double? shown = 0;

    public required Button Button { get; init; }
    public required HoldToRepeat Hold { get; init; }
    public required Image Icon { get; init; }
    public required Label Title { get; init; }
    public required Label Price { get; init; }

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
            Kit.Text("", TextStyles.OnMint with { Size = 38 }).At(Place.TopStrip(56, 48, 132, 36)).Part(out Label price));
        var hold = new HoldToRepeat { Repeat = repeat };
        return new SceneObject("Upgrade")
            .With(Kit.Pressable(look, face, label: title).With(hold).Part(out Button button))
            .With(new MainUpgradeButton { Button = button, Hold = hold, Icon = icon, Title = title, Price = price });
    }

    /// <param name="price">None while nothing is affordable.</param>
    public void Offer(double? price)
    {
        if (price == shown) return;
        shown = price;
        var sells = price is not null;
        Button.Interactable = sells;
        Price.Text = price is { } coins ? HallMoney.Coins(coins) : "";
        Icon.Tint = Color.White with { A = sells ? 1 : 0.5f };
        Title.Style = Title.Style with { Size = sells ? 30 : 36 };
        Title.Object.Layout = Place.TopStrip(sells ? 20 : 42, 40, 132, 36);
        if (!sells) Object.Scale = Vector2.One;
    }

    protected override void OnCreate() => Offer(null);

    protected override void OnUpdate()
    {
        if (shown is not null) Object.Scale = new Vector2(1 + Breath * (float)(1 - Math.Cos(Time.Now * Math.Tau / BreathTime)) / 2);
    }
}
