using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A place on a stage. Whoever stands on it dances and sings.</summary>
public class RiroConcertSlot : Component
{
    private const string Resting = "Riro_Idle";

    /// <summary>Stars are larger than life.</summary>
    private const float Size = 1.35f;

    /// <summary>From the foot of the microphone to where the idol stands.</summary>
    private static readonly Vector3 Feet = new(0.04f, 0.36f, 0);

    public string[] riroAnimations = ["Riro_Dance", "Riro_DanceBooty", "Riro_Sing", "Riro_DanceHands"];

    public SceneObject riroParent = null!;

    /// <summary>The idol's id, or 0.</summary>
    public int riroID;

    private DressCharacter? dressCharacter;
    private Routine? dancing;

    public bool IsInUse => riroID != 0;

    /// <summary>A microphone on a round foot.</summary>
    internal static SceneObject Declare(string name, Vector2 place)
    {
        var slot = new RiroConcertSlot { riroParent = new SceneObject("Idol") { Position = Feet } };
        return new SceneObject(name)
        {
            Position = new(place, 0),
            Scale = new(Size),
            Components = { slot },
            Children = { Part("microphone_front"), slot.riroParent, Part("microphone_front_over") },
        };

        static SceneObject Part(string picture) => new(picture) { Components = { new SpriteRenderer { Picture = SceneryArt.PictureOf(picture) } } };
    }

    /// <summary>Puts an idol on the place and books it for the venue's concert.</summary>
    public void SetData(RiroInventoryItemData data, RiroData userRiro, ConcertData venue, int index)
    {
        riroID = userRiro.id;
        if (dressCharacter is null)
        {
            var figure = DressedFigure.Idol();
            riroParent.Children.Add(figure);
            dressCharacter = figure.Get<DressCharacter>()!;
        }
        dressCharacter.Object.Active = true;
        dressCharacter.WearIdol(data, userRiro.PersonalizationData);
        userRiro.MoveInConcert(venue.ID, true);
        if (!venue.ConcertSave.IdolsInConcert.Contains(userRiro.id)) venue.AddIdolsInConcert(userRiro.id, index);
        dancing?.Stop();
        dancing = StartRoutine(Dance());
    }

    /// <summary>The music has ended.</summary>
    public void EndConcert()
    {
        dancing?.Stop();
        Play(Resting);
    }

    private IEnumerator<Wait> Dance()
    {
        yield return Wait.EndOfFrame;
        while (true)
        {
            Play(Chance.Pick(riroAnimations));
            yield return Wait.Seconds(Chance.Range(5f, 9f));
        }
    }

    private void Play(string state) => dressCharacter?.Get<Animator>()?.Play(state);
}
