using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>An idol in the reveal of a line-up: waits in the dark until its name is called.</summary>
public class BFDConcertRiro : Component
{
    private const float Jump = 0.55f, JumpSeconds = 0.16f, LightSeconds = 0.18f;

    private static readonly string[] Moves = ["Riro_Cheer", "Riro_DanceHands", "Riro_Wave", "Riro_Dance"];
    private static readonly Color Dark = Color.Hex("#2A1740");

    public required DressCharacter portrait { get; init; }

    /// <summary>The light from above, and what bursts when it goes on.</summary>
    public required SceneObject light { get; init; }
    public required ParticleEmitter sparks { get; init; }

    private int number;

    internal static SceneObject Declare()
    {
        var body = DressedFigure.Idol("Body");
        var light = new SceneObject("Light") { Scale = new(0.7f, 1), Components = { new SpriteRenderer { Picture = SceneryArt.PictureOf("stage_beam") } } };
        var sparks = new SceneObject("Sparks") { Position = new(0, 0.9f, 0), Components = { new ParticleEmitter { Style = Effects.Stars, PlaysAtOnce = false }.As(out var stars) } };
        return new SceneObject("Idol")
        {
            Components = { new BFDConcertRiro { portrait = body.Get<DressCharacter>()!, light = light, sparks = stars } },
            Children = { light.Off(), body, sparks },
        };
    }

    /// <param name="entry">Who it is.</param>
    /// <param name="idol">What it wears.</param>
    /// <param name="place">Its number in the line-up.</param>
    /// <param name="count">How many there are.</param>
    public void SetRiro(RiroInventoryItemData entry, RiroData idol, int place, int count)
    {
        number = place;
        portrait.WearIdol(entry, idol.PersonalizationData);
        Paint(Dark);
        var x = (place - (count - 1) / 2f) * ConcertReveal.Spacing;
        // In a bow, whose middle is nearest to the crowd.
        Object.Position = new Vector3(x, 1.35f + 0.32f * Math.Abs(x), 0);
    }

    public void Reveal()
    {
        light.Active = true;
        sparks.Play();
        StartRoutine(LightUp());
        portrait.Object.Get<Animator>()!.Play(Moves[number % Moves.Length]);
        portrait.Object.MoveTo(new(0, Jump, 0), JumpSeconds, Easing.OutQuad).Then(() => portrait.Object.MoveTo(default, JumpSeconds, Easing.InQuad));
    }

    public void Hide() => Object.Active = false;

    private IEnumerator<Wait> LightUp()
    {
        for (var t = 0f; t < LightSeconds; t += Time.Delta)
        {
            Paint(Color.Lerp(Dark, Color.White, t / LightSeconds));
            yield return Wait.NextFrame;
        }
        Paint(Color.White);
    }

    private void Paint(Color color) => portrait.Object.Get<CharacterFigure>()!.Tint = color;
}
