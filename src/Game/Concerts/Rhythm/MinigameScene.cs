/*
 * Puts together the objects of the rhythm game and connects them. DeclareGame first makes the
 * parts that others refer to, then yields camera, world, overlay and manager in that order. The
 * beat controller of the lane is shared by the idol and the manager, and the manager receives all
 * it steers through its properties.
 */
using System.Numerics;
using Encore.Engine;
using Encore.Game.TapBeat;
using Character = Encore.Game.TapBeat.Character;

namespace Encore.Game;

/// <summary>The scene "Minigame": the show on its stage, the lane with the notes in front of it, fans and pads below.</summary>
internal static class MinigameScene
{
    public const string Name = "Minigame";

    private const float StageX = 5;

    public static IEnumerable<SceneObject> Declare() => [.. ZevraObjects.Declare(), .. DeclareGame()];

    /// <summary>
    /// An iterator: nothing is built until the result is enumerated, and enumerating it again
    /// builds a second set.
    /// </summary>
    internal static IEnumerable<SceneObject> DeclareGame()
    {
        var camera = new Camera { Background = Color.Hex("#2F1B66") };
        var lane = new RhythmLane();
        var beat = lane.Beat;
        var idol = Idol(beat);
        // Show and fans start at the same x but are separate objects, because the world's layout
        // takes each on its own.
        var (show, fans) = (Show(idol), new SceneObject("Fans") { Position = new(StageX, 0, 0), Children = { Crowd.Declare(lane.Crowd) } });
        // Serves twice: the layout places it as the progress bar's point in the world, and the
        // manager uses it as the target of the beat effects.
        var sparksEnd = new SceneObject("SparksEnd") { Components = { new ParticleEmitter { Style = Effects.Stars, PlaysAtOnce = false }.As(out var sparks) } };
        // Set only now, since the trigger needs the idol, and the idol needs the beat.
        beat.intervals = [new Interval { steps = 2 }, new Interval { steps = 1, trigger = () => { idol.OnBeat(); lane.Pulse.Pulse(); } }];

        yield return new SceneObject("Camera") { Tag = Camera.MainTag, Components = { camera } };
        yield return new SceneObject("World")
        {
            Components = { new WorldLayoutController { camera = camera, crowdTransform = fans, characterTransform = show, progressBarTransform = sparksEnd } },
            Children = { show, fans, lane.Object, sparksEnd },
        };

        var hud = MinigameHud.Declare(lane.Zone, out var progress, out var pause);
        // Added from outside, because it needs the idol as well as the button and bar that Declare
        // has just handed out.
        hud.Components.Add(new StageAnimationsController { pauseButton = pause.Object, progressBar = progress.Object, character = idol.Object });
        yield return hud;

        var manager = new MinigameManager
        {
            character = idol,
            beatController = beat,
            progressController = progress,
            objectPooler = lane.Pools,
            beatVFXTarget = sparksEnd,
            beatVFXTargetInterpolationDoneParticleSystem = sparks,
            interstitialController = new(),
            userIdolsDataMinigame = new(),
            minigameUserSave = new(),
        };
        // The button exists before the manager, so the click is connected last.
        pause.Clicked = manager.Pause;
        // The three helpers must be components here as well as properties of the manager:
        // MinigameUserSave, for one, loads its records in OnCreate.
        yield return new SceneObject("Manager")
        {
            Components = { manager.interstitialController, manager.userIdolsDataMinigame, manager.minigameUserSave, manager },
        };
    }

    /// <summary>The hall with whoever plays. The world's layout puts it on the window's lower edge.</summary>
    private static SceneObject Show(Character idol) => new("Show")
    {
        Position = new(StageX, 0, 0),
        Children =
        {
            new SceneObject("Hall") { Position = new(0, 3.2f, 0), Scale = new(1.12f), Children = { StageScenery.Hall() } },
            idol.Object,
        },
    };

    /// <summary>
    /// Gives the character two bodies, a dressed figure and a plain picture called "Guest" that
    /// starts switched off.
    /// </summary>
    private static Character Idol(BeatController beat)
    {
        var figure = DressedFigure.Idol();
        figure.Scale = new Vector2(2.05f);
        var guest = new SceneObject("Guest") { Scale = new(2.6f), Components = { new SpriteRenderer().As(out var picture) } }.Off();
        var idol = new Character { beat = beat, figure = figure.Get<CharacterFigure>()!, spriteRenderer = picture };
        // The new object is not kept, as callers reach it through idol.Object.
        _ = new SceneObject("Idol") { Position = new(0, 5, 0), Components = { idol }, Children = { figure, guest } };
        return idol;
    }
}
