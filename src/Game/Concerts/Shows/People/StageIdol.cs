using Encore.Engine;

namespace Encore.Game;

/// <summary>An idol as it performs: only its dressed body. It needs no cell, has no wishes, and taps go through it.</summary>
public sealed class StageIdol : Component
{
    /// <summary>Who it is.</summary>
    public RiroData RiroData { get; private set; } = new();

    /// <summary>Stands an idol on a place that is in the scene, facing left and resting.</summary>
    public static StageIdol Put(RiroData idol, SceneObject place)
    {
        var performer = new StageIdol();
        place.Children.Add(DressedFigure.Idol().With(performer));
        performer.Become(idol);
        return performer;
    }

    /// <summary>Takes on the look of an idol, with what the player chose for it.</summary>
    public void Become(RiroData idol)
    {
        RiroData = idol;
        if (idol.Entry is { } entry) Get<DressCharacter>()!.WearIdol(entry, idol.PersonalizationData);
    }

    /// <summary>Plays a figure's clip, such as "Riro_Sing".</summary>
    public void SetAnimation(string clip) => Get<Animator>()!.Play(clip);
}
