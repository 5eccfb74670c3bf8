/*
 * Lets the player clean a piece of trash off a room's floor with a number of taps. Place must run
 * before the first tap, since OnTap needs the controller and the cells. Each tap that counts moves
 * the ring's fill on and restarts two waits: one hides the ring, the other gives the input focus
 * back. The last tap frees the cells and removes the piece. While the player decorates, the
 * collider is off.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A piece of trash, to be tapped away.</summary>
public class RoomTrash : Component, IWorldInputInteractable, ITappedFast
{
    private const float PunchTime = 0.25f, FillStay = 2;
    private static readonly Color Dimmed = new(0.5f, 0.5f, 0.5f);

    public required SpriteRenderer trashRenderer;
    public List<Picture> trashSprites = [];

    /// <summary>Lets a ring around the piece show how clean it is.</summary>
    public required SpriteMask spriteFill;
    public required SortingGroup sorting;

    /// <summary>What gives way to a tap.</summary>
    public required SceneObject visualsContainer;
    /// <summary>
    /// With 3, the taps fill the ring to a third, two thirds and the whole. Must be at least 1:
    /// with 0 the first tap would already count as one too many, and the piece would stay.
    /// </summary>
    public int tapsRequired = 3;
    public float fillDuration = 0.2f;
    public required ParticleEmitter particles;
    public required Collider coll;
    public int tapCount;

    /// <summary>The fill that shows, from 0 to 1.</summary>
    public float currentFill;
    public CellBox bounds;
    public RoomTrashController? controller;

    /// <summary>
    /// One handle for each routine, so that a new tap can stop what the one before it started.
    /// </summary>
    private Routine? waitingDisable, fillingAnim, UnFocusCoroutine;

    public SceneObject? SceneObject => this.IsAlive() ? Object : null;
    public bool HoldForDrag => false;
    public bool IsDragAvailable => false;
    public bool IsTapAvailable => true;
    public bool CanLoseFocusOnTapEmpty => true;

    private static WorldInputManager Input => ZTGameManager.WorldInputManager;

    protected override void OnCreate()
    {
        tapCount = 0;
        ShowFill(false);
        spriteFill.AlphaCutoff = 0;
        // The pictures must be in the list before the piece is created.
        trashRenderer.Picture = Chance.Pick(trashSprites);
    }

    protected override void OnStart()
    {
        if (DecorationManager.Instance is not { } house) return;
        house.SwitchEditMode += SwitchEditMode;
        // The event tells only of changes, so a piece that starts while the player already
        // decorates has to ask.
        if (house.IsEditingModeOn) SwitchEditMode(true);
    }

    /// <summary>
    /// Without this the house would go on calling a piece that is gone.
    /// </summary>
    protected override void OnDestroy() => DecorationManager.Instance?.SwitchEditMode -= SwitchEditMode;

    /// <summary>Puts a new piece on its cell.</summary>
    public void Place(CellBox _bounds, RoomTrashController _controller)
    {
        bounds = _bounds;
        controller = _controller;
        var room = controller.Room!;
        Object.WorldPosition = room.Grid.CornerOf(bounds.Position) with { Z = -0.01f };
        sorting.SortingOrder = room.SortingOrderOf(bounds.Position);
        room.SetPlaceableParent(Object, PlaceableType.Floor);
    }

    public void OnTap()
    {
        Log.Info("<color=green>USING NEW SYSTEM:</color> On Tap works");
        // The piece stays for its last punch and can still be tapped then. Such taps end here, or
        // it would be cleaned twice.
        if (++tapCount > tapsRequired) return;
        ShowFill(true);
        waitingDisable?.Stop();
        waitingDisable = StartRoutine(HideFill());
        UpdateFill();
        fillingAnim = StartRoutine(Fill());
        // A quick tap can cut the last punch short; the next one must start from the full size,
        // not from a squeezed one.
        visualsContainer.StopTweens();
        visualsContainer.Scale = Vector2.One;

        var place = Object.WorldPosition;
        if (tapCount == tapsRequired)
        {
            // The piece leaves the list before the controller is told, so Pieces no longer holds
            // it by then.
            controller!.Pieces.Remove(this);
            controller.OnTrashCleaned(place);
            controller.Room!.ClearArea(bounds, PlaceableType.Floor);
            // The cells are free already; the object itself goes only when the punch has ended.
            Object.PunchScale(0.5f, PunchTime).Then(Object.Remove);
        }
        else
        {
            visualsContainer.PunchScale(new Vector2(0, 0.5f), PunchTime);
            controller!.SpawnTapParticles(place);
            Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Tap");
        }
        UnFocusCoroutine?.Stop();
        if (Input.FocusInteractable is not null) UnFocusCoroutine = StartRoutine(ReleaseFocus());
    }

    /// <summary>Stops the fill where it is.</summary>
    public void UpdateFill() => fillingAnim?.Stop();

    /// <summary>The player decorates, and cannot clean meanwhile.</summary>
    public void SwitchEditMode(bool flag)
    {
        coll.Enabled = !flag;
        trashRenderer.Tint = flag ? Dimmed : Color.White;
        // The ring stays hidden when decorating ends, until the next tap. The taps so far still
        // count.
        if (flag)
        {
            ShowFill(false);
            particles.Pause();
        }
        else
        {
            particles.Resume();
        }
    }

    private void ShowFill(bool shown) => spriteFill.Object.Active = shown;

    private IEnumerator<Wait> HideFill()
    {
        yield return Wait.Seconds(FillStay);
        ShowFill(false);
        // The player gave up halfway, and not for a talk or a popup.
        if (ZTGameManager.Instance?.mainHudController is { IsMomentForNews: true }) TrashHint.Explain();
    }

    private IEnumerator<Wait> Fill()
    {
        // The cast comes before the division: one tap of three gives 0.33, where whole numbers
        // would give 0.
        var (from, target) = (currentFill, (float)tapCount / tapsRequired);
        for (var t = 0f; t < fillDuration; t += Time.Delta)
        {
            spriteFill.AlphaCutoff = float.Lerp(from, target, t / fillDuration);
            yield return Wait.NextFrame;
        }
        // The loop ends short of the target, so the exact value is set here. With a duration of 0
        // this is the only step.
        spriteFill.AlphaCutoff = currentFill = target;
    }

    private IEnumerator<Wait> ReleaseFocus()
    {
        Log.Info("holi holi holi");
        // Kept in a variable, so that the handler is taken off the same manager it was added to.
        var input = Input;
        input.OnUnfocus += OnManagerUnfocus;
        try
        {
            // Longer while more taps are needed, so that the focus lasts between them; after the
            // last tap it is as long as the punch.
            yield return Wait.Seconds(tapCount < tapsRequired ? 0.5f : 0.25f);
        }
        finally
        {
            input.OnUnfocus -= OnManagerUnfocus;
        }
        // Something else may have taken the focus during the wait, and must keep it. The handler
        // is off by now, so this Unfocus does not stop the routine that calls it.
        if (Input.FocusInteractable == this)
        {
            Log.Info("pero si unfocus");
            Input.Unfocus();
        }
        else if (Input.FocusInteractable is not null)
        {
            Log.Info("KHAAA!!???");
        }
        else
        {
            Log.Error("Null focus");
        }
    }

    public void OnPointerDown() { }

    public void OnPointerUp() { }

    public void OnStartDrag(Vector3 coordinates) { }

    /// <summary>
    /// Not expected to be called, as IsDragAvailable is false.
    /// </summary>
    public void OnDrag(Vector3 coordinates) => throw new NotSupportedException("Trash cannot be carried.");

    public void OnEndDrag() { }

    public void OnHold(float lerp) { }

    public void OnManagerFocus(IWorldInputInteractable otherInteractable) { }

    /// <summary>The player has pressed elsewhere: there is no focus left to give back.</summary>
    public void OnManagerUnfocus() => UnFocusCoroutine?.Stop();
}
