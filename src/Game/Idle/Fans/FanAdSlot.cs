using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Brings on, once in a visit, a fan in gold who strolls up and down with a video offer in a bubble.</summary>
public class FanAdSlot : Component, ITappedAlone
{
    internal const string Layer = "Fore";

    private const float Pause = 5, CheckPause = 0.25f, Near = 0.5f, BubbleHeight = 1.6f;

    /// <summary>The bubble is a little larger than it is drawn, so that its words can be read in a tall window.</summary>
    private const float BubbleScale = 1.25f / HallArt.PixelsPerUnit;

    /// <summary>The bubble hangs behind gifts that lie from here on, or a tap on one would start a video.</summary>
    internal const float GiftsBefore = -3.7f;

    private IdleFanController? currentFan;
    private Action? currentAction;
    private bool hasCalled;
    private double nextCheck;

    /// <summary>What it offers, when, and on which path from the object's position.</summary>
    public required BoostData.OfferFan Offer { get; init; }
    public required Image RequestIcon { get; init; }
    public required Label Text { get; init; }

    /// <summary>Travels with the fan; its child is the bubble.</summary>
    public required SceneObject RequestCanvas { get; init; }
    public required Button Bubble { get; init; }

    public bool HasFan => currentFan is not null;

    internal static SceneObject Declare(BoostData.OfferFan offer)
    {
        var picture = HallArt.PictureOf("bubble_offer");
        var face = new SceneObject("Face") { Layout = Place.Fill() }.With(
            Kit.Image(null, 0, 0).At(Place.TopLeft(40, 46, 104, 104)).Part(out Image icon),
            Kit.Text("", TextStyles.Heading with { Size = 48, Align = TextAlign.Center }).At(Place.TopLeft(144, 56, 184, 84)).Part(out Label text),
            Kit.Frame("video-badge").At(Place.TopLeft(278, 0, 96, 76)));
        var bubble = Kit.Pressable(new ButtonLook { Normal = picture, Depth = 0 }, face).Named("Bubble").Part(out Button button).Off();
        bubble.Layout!.Pivot = picture.Pivot;
        var canvas = new SceneObject("Offer") { Scale = new(BubbleScale) }
            .With(new Canvas { Space = CanvasSpace.World, SortingLayer = Layer, SortingOrder = SpriteOrder.At(GiftsBefore) });
        return new SceneObject("Offer fan").With(canvas.With(bubble))
            .With(new FanAdSlot { Offer = offer, RequestIcon = icon, Text = text, RequestCanvas = canvas, Bubble = button });
    }

    public void CallFan()
    {
        if (HasFan) return;
        hasCalled = true;
        currentFan = ZTGameManager.ConcertManager.GetFan();
        currentFan.SetVisualData(AcademyWardrobe.Outfit("OfferFan"));
        currentFan.MoveTo(PointAt(0), StarMoveCycle, useAnim: true);
    }

    public void StarMoveCycle()
    {
        if (currentFan is null) return;
        var look = ZTGameManager.AdsController.GetAdd(Offer.type, out currentAction);
        RequestIcon.Picture = look.icon;
        Text.Text = look.text;
        Bubble.Object.Active = true;
        Bubble.Object.Scale = default;
        Bubble.Object.ScaleTo(1, 0.28f, Easing.OutBack);
        Zevra.AudioManager?.PlaySFXByName("SFX_Request_Open");
        currentFan.ChangeState(IdleFanController.FanState.Exited);
        StartRoutine(MovingCycle(currentFan));
    }

    public void ClaimAd()
    {
        if (HasFan && !ZTGameManager.BonusTimeLoveUI.isDoingEffect) currentAction?.Invoke();
    }

    public void TakeOutFan()
    {
        StopAllRoutines();
        if (currentFan is not { } fan) return;
        currentFan = null;
        Bubble.Object.ScaleTo(0, 0.2f, Easing.InBack).Then(() => Bubble.Object.Active = false);
        ZTGameManager.ConcertManager.ExitFan(fan, fan.ResetDefaultVisual);
    }

    protected override void OnCreate() => Bubble.Clicked += ClaimAd;

    protected override void OnUpdate()
    {
        if (hasCalled && !HasFan || Time.Now < nextCheck) return;
        nextCheck = Time.Now + CheckPause;
        var minutes = ZTGameManager.SessionManager.SessionMinutes;
        if (minutes < Offer.minuteToAppear) return;
        var isWanted = minutes < Offer.minuteDesapear && AdsController.IsWorthAVideo(Offer.type) && !ZTGameManager.ConcertManager.IsOver && ZTTutorialController.Finished && HallVideos.IsAvailable;
        if (isWanted) CallFan();
        else if (HasFan) TakeOutFan();
    }

    protected override void OnLateUpdate()
    {
        if (currentFan is null) return;
        RequestCanvas.WorldPosition = currentFan.Object.WorldPosition + new Vector3(0, BubbleHeight, 0);
        // Taps that heat the hall are none on the bubble, or the first one after bonus time would start its video.
        Bubble.Enabled = !ZTGameManager.BonusTimeLoveUI.isDoingEffect;
    }

    private Vector3 PointAt(int index) => Object.WorldPosition with { Z = 0 } + new Vector3(Offer.path[index], 0);

    /// <summary>To the end of the path and back, hopping all the way.</summary>
    private IEnumerator<Wait> MovingCycle(IdleFanController fan)
    {
        var last = Offer.path.Count - 1;
        for (var step = 1; last > 0; step++)
        {
            yield return Wait.Seconds(Pause);
            var goal = PointAt(last - Math.Abs(step % (2 * last) - last));
            fan.MoveTo(goal, null, useAnim: false);
            while (Vector3.Distance(fan.Object.WorldPosition, goal) > Near) yield return Wait.NextFrame;
        }
    }
}
