using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>How much of the venue's check list is bought. The gift at its end is the next venue. A tap on it says so.</summary>
public sealed class StageBar : Component
{
    private int shown = -1;

    public required ProgressBar Bar { get; init; }
    public required Label Count { get; init; }
    public required SceneObject Gift { get; init; }

    internal static SceneObject Declare() => Kit.Frame("stage-bar",
        new SceneObject("Fill")
        {
            Layout = Place.Fill(12, 11, 30, 13),
            Components = { new ProgressBar { Fill = Kit.Piece("bar-fill-sun"), Inset = 0, FollowTime = 0.5f }.As(out var bar) },
        },
        Kit.Text("", TextStyles.Number with { Size = 26 }).At(Place.Fill(30, 6, 30, 8)).Part(out Label count),
        Kit.Icon("gift", 76).At(Place.Center(76, 76, 190, 4)).As(out var gift))
        .Named("StageBar").With(new Button { Clicked = Tour.TellProgress, Sound = "SFX_Tap" }, new StageBar { Bar = bar, Count = count, Gift = gift });

    /// <summary>An empty list counts as full. A full one opens the next venue.</summary>
    public void Show(int bought, int total)
    {
        var hasGrown = shown >= 0 && bought > shown;
        if (hasGrown) Gift.PunchScale(0.35f, 0.5f);
        shown = bought;
        Bar.Value = total == 0 ? 1 : (float)bought / total;
        Count.Text = $"{bought} / {total}";
        if (bought < total) return;
        Tour.OpenNextVenue();
        if (hasGrown) Tour.CelebrateEnd();
    }
}
