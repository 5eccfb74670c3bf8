/*
 * Shows the chosen performer either as a dressed, animated figure or as a plain sprite, with
 * SetData choosing which of the two is active. OnBeat then keeps the figure's dance in step with
 * BeatController, or makes the sprite hop. The hit events heard through StageListener change only
 * picture and mood, not the dance.
 */
using Encore.Engine;

namespace Encore.Game.TapBeat;

/// <summary>Whoever plays stands on stage: idols dance to the beat in their own clothes, others hop.</summary>
public class Character : StageListener
{
    private const int BeatsOfMove = 8;

    /// <summary>A share of a dance that nobody sees.</summary>
    private const float Tolerance = 0.04f;

    private static readonly string[] Moves = ["Riro_Sing", "Riro_Dance", "Riro_DanceHands", "Riro_DanceBooty"];

    public CharacterData? data;

    /// <summary>Shows those who have no body to dance with.</summary>
    public required SpriteRenderer spriteRenderer;

    /// <summary>The idol's body.</summary>
    public required CharacterFigure figure;
    public required BeatController beat;

    private Animator Dancer => figure.Get<Animator>()!;

    /// <summary>
    /// Needs to run before OnBeat can be relied on, as it decides which body is active. The sprite
    /// gets its picture even when the figure is shown.
    /// </summary>
    public void SetData(CharacterData data)
    {
        this.data = data;
        var idol = ZTGameManager.RiroDatabaseManager.GetRiroInventoryItemDataByID(data.Id);
        // A known id is not enough: the idle picture must also be the catalogue's body image.
        // Otherwise the sprite is used.
        var isIdol = idol is not null && idol.BodyImage == data.IdleSprite;
        figure.Object.Active = isIdol;
        spriteRenderer.Object.Active = !isIdol;
        Show(data.IdleSprite, null);
        if (!isIdol) return;
        figure.Get<Kestrow.DressFramework.DressCharacter>()!.WearIdol(idol!, ZTGameManager.UserIdolsManager.GetUserRiroDataByInventoryID(data.Id)?.PersonalizationData ?? "");
        Dancer.Speed = 1;
        Dancer.Play("Riro_Idle");
    }

    /// <summary>Keeps the dance where the song is, also after it was wound back.</summary>
    public void OnBeat()
    {
        if (!figure.Object.Active)
        {
            spriteRenderer.Object.PunchPosition(new(0, 0.35f), 0.4f);
            return;
        }
        // A beat below 0 counts as the start; from -8 down the index into Moves would turn
        // negative and throw.
        var beats = Math.Max(0, beat.Beat);
        // Each move lasts 8 beats and the list repeats after 32. Beat 20 gives 2.5: move 2,
        // Riro_DanceHands, entered at share 0.5.
        var move = Moves[(int)(beats / BeatsOfMove) % Moves.Length];
        var share = beats / BeatsOfMove % 1;
        Dancer.Speed = beat.TrackData!.bpm / FigureClip.Tempo;
        // The clip is left running while it is the right one and within 0.04 of its length, about
        // a third of a beat. Otherwise it is started again at the song's place.
        if (!Dancer.Current.Is(move) || Math.Abs(Dancer.Current.Time % 1 - share) > Tolerance) Dancer.Play(move, from: share);
    }

    protected override void Listen(MinigameManager manager)
    {
        manager.onMissHit += OnMissHit;
        manager.onGoodHit += OnGoodHit;
        manager.onPerfectHit += OnPerfectHit;
    }

    protected override void StopListening(MinigameManager manager)
    {
        manager.onMissHit -= OnMissHit;
        manager.onGoodHit -= OnGoodHit;
        manager.onPerfectHit -= OnPerfectHit;
    }

    private void OnMissHit() => Show(data?.EmbarrasedSprite, "embarrassed");

    private void OnGoodHit() => Show(data?.IdleSprite, null);

    private void OnPerfectHit() => Show(data?.HappySprite, "happy");

    /// <summary>
    /// Sets both bodies without asking which is active, so callers need not know. Before SetData
    /// the picture is null.
    /// </summary>
    private void Show(Picture? picture, string? mood)
    {
        spriteRenderer.Picture = picture;
        figure.Mood = mood;
    }
}
