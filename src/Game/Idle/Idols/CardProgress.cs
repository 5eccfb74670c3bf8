using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The level of a card, and a bar with its copies towards the next.</summary>
public sealed class CardProgress : Component
{
    public required Label textLevel, textDup;
    public required ProgressBar fillImg;

    public static SceneObject Declare(out CardProgress progress)
    {
        var row = new SceneObject("Progress")
        {
            Children =
            {
                Kit.Text("", TextStyles.Strong with { Size = 26 }).At(Place.LeftStrip(0, 76)).Part(out Label level),
                Kit.Bar("lavender", text: "0").At(Place.Fill(84)).Part(out ProgressBar bar).Part(out Label copies),
            },
        };
        return row.With(progress = new CardProgress { textLevel = level, textDup = copies, fillImg = bar });
    }

    /// <param name="card">Null for one that the player does not have.</param>
    public void Show(RiroIdleData? card)
    {
        var (level, copies) = (card?.level ?? 0, card?.duplicates ?? 0);
        var needed = RiroIdleData.CopiesToLeave(level);
        var isComplete = card is { IsAtMaxLevel: true };
        textLevel.Text = Localization.GetFormat("Level_Card", level);
        textDup.Text = isComplete ? "@Max" : Numbers.OutOf(copies, needed);
        fillImg.Value = isComplete ? 1 : copies / (float)needed;
    }
}
