using Encore.Engine;

namespace Encore.Game;

/// <summary>An idol's stars: one to begin with, and one more for each evolution.</summary>
public sealed class EvolutionStars : Component
{
    private float size;

    /// <summary>Stars still to be earned lie there dark. Else nothing shows before the first evolution: cards have enough signs.</summary>
    private bool showsOpen;

    public static SceneObject Declare(float size, out EvolutionStars stars, bool showsOpen = false) =>
        Kit.Row(-size / 10).Named("Stars").With(stars = new EvolutionStars { size = size, showsOpen = showsOpen });

    /// <summary>A dark star, with its bright face as its child.</summary>
    internal static SceneObject Star(float size) => Kit.Icon("evolution-star-empty", size).With(Kit.Icon("evolution-star", size));

    public void Show(RiroData idol)
    {
        var stars = Object.Children;
        while (stars.Count < idol.GetMaxLevelCap()) stars.Add(Star(size));
        foreach (var (i, star) in stars.Index())
        {
            var isEarned = i < idol.evolutionLevel;
            star.Active = showsOpen || (isEarned && idol.evolutionLevel > 1);
            star.Children[0].Active = isEarned;
        }
    }
}
