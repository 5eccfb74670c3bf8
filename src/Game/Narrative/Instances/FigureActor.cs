using Encore.Engine;

namespace Encore.Game;

/// <summary>An actor whose body is a <see cref="CharacterFigure"/>. Configurations call its clothes "Cloth_" and the name of the part.</summary>
public class FigureActor : NActorActivityController
{
    /// <summary>Puts on what the character wears today.</summary>
    public void WearDressOf(ZevraCharacter wearer)
    {
        character = wearer;
        foreach (var name in wearer.DressNow?.visualConfigNames ?? []) LoadConfigurationByName(name);
    }

    protected override string NameOf(SpriteRenderer part) =>
        part is FigurePart { Place.Zone: not (FigureZone.Skin or FigureZone.Hair) } ? "Cloth_" + part.Name : part.Name;
}
