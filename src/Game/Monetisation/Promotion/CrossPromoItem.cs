/*
 * Shows one promoted title at a time. SetData must come first: it checks the file and starts
 * decoding, and ShowItem does nothing without its app. Whichever finishes last, decoding or
 * ShowItem, calls Appear, so the view stays transparent until its picture is there. HideItem
 * leaves with an animation or at once, and both ways end in Vanish. The view owns its picture and
 * releases it when a new one comes or the view is destroyed. CrossPromoScaler separately fits
 * artwork to the window.
 */
using Encore.Engine;
using AdDirection = Encore.Game.CrossPromoManager.AdDirection;

namespace Encore.Game;

/// <summary>The view of one placement: shows a title's picture, reports that, and leads to the title's page.</summary>
public class CrossPromoItem : Component
{
    public const string Exit = "Exit";
    public const float ExitSeconds = 0.15f;

    public required Image promoImage;

    private CrossPromoPromotedApplication? app;
    private AdDirection _showDirection;
    private bool isShowing;
    private Work<Pixels?>? decoding;

    /// <summary>A view that came without an animation was closed.</summary>
    public static event Action? OnCloseCrossPromo;

    /// <summary>
    /// False for a file that is missing. Decoding takes up to half a second: the view appears when its picture is there. A file that
    /// holds none is deleted, to be fetched anew.
    /// </summary>
    public bool SetData(CrossPromoPromotedApplication app, CrossPromoMedia media)
    {
        var (storage, file) = (Storage.User, CrossPromoManager.FileOf(app.id, media.filename));
        // Checked before anything is changed, so after false the earlier app and picture are still
        // in place.
        if (!storage.Exists(file)) return false;
        this.app = app;
        TitleDoor.Lead(Object, app.GetStoreURL());
        // An earlier decoding that finished late would otherwise put the old title's picture over
        // the new one.
        decoding?.Cancel();
        decoding = Work.Run(this, () => OutsideData.Picture(storage.Read(file)), work =>
        {
            decoding = null;
            if (work.Error is null && work.Result is { } pixels)
            {
                ReleasePicture();
                promoImage.Picture = Pictures.FromPixels(pixels, file);
                // If ShowItem has not been called yet, the picture just waits, and ShowItem will
                // call Appear itself.
                if (isShowing) Appear();
                return;
            }
            Log.Warning("[CrossPromo] failed to load texture from " + file);
            // With the file gone, the next SetData returns false until it has been fetched again.
            storage.Delete(file);
            HideItem();
        });
        return true;
    }

    public void ShowItem(AdDirection direction, SceneObject? newParent)
    {
        if (app is null) return;
        if (newParent is null) Object.MoveToFront();
        else Object.Parent = newParent;
        // A Vanish still waiting from HideItem would otherwise switch off the view that is being
        // shown again.
        CancelDelayed();
        (Object.Active, isShowing, _showDirection) = (true, true, direction);
        // Active but transparent while decoding runs; with no decoding pending, the view appears
        // at once.
        Face.Alpha = 0;
        if (decoding is null) Appear();

        if (!HttpRequestCore.IsWebAddress(app.impressionUrl)) return;
        // Kept now, because SetData may have put another app in the field by the time the answer
        // arrives.
        var name = app.NameInLog;
        HttpRequestCore.Instance.HTTPGET(app.impressionUrl!, request =>
        {
            if (request.Succeeded) Log.Info($"[CrossPromo] Impression tracking Received: {OutsideText.Line(request.Text)} for app: {name}");
            else Log.Error($"[CrossPromo] Impression tracking {(request.Result == RequestResult.ProtocolError ? "HTTP " : "")}Error: {request.Error} for app: {name}");
        });
    }

    public void HideItem() => HideItem(_showDirection);

    public void HideItem(AdDirection direction)
    {
        // The exit animation needs a view that is showing, has a direction and is active in the
        // hierarchy; it then vanishes after 0.15 seconds, without OnCloseCrossPromo. In the other
        // cases it vanishes at once, and the event is raised only if it was showing.
        if (isShowing && direction != AdDirection.None && Object.ActiveInHierarchy)
        {
            Get<Animator>()?.Play(Exit);
            Delay(Vanish, ExitSeconds);
            return;
        }
        if (isShowing) OnCloseCrossPromo?.Invoke();
        Vanish();
    }

    public void GoToGame()
    {
        if (app is null) return;
        Log.Info("[CrossPromo] open url: " + app.GetStoreURL());
        StorePages.Visit(app.GetStoreURL());
    }

    private CanvasGroup Face => Object.GetOrAdd<CanvasGroup>();

    protected override void OnDestroy() => ReleasePicture();

    private void Appear()
    {
        Face.Alpha = 1;
        Get<Animator>()?.Play(_showDirection.ToString());
    }

    private void Vanish() => Object.Active = isShowing = false;

    private void ReleasePicture()
    {
        if (promoImage.Picture is { } picture) Pictures.Release(picture);
    }
}

/// <summary>Makes artwork as large as the window's longer side.</summary>
public class CrossPromoScaler : Component
{
    public System.Numerics.Vector2 originalSize = new(1024, 768);

    protected override void OnStart()
    {
        // Only the width of originalSize counts: a window of 1536 by 2048 gives 2048 / 1024 = 2,
        // which doubles both scale and position.
        var factor = Math.Max(Canvas.WindowSize.X, Canvas.WindowSize.Y) / originalSize.X;
        Object.Scale = new(factor);
        Object.Position *= factor;
    }
}
