using Encore.Engine;

namespace Encore.Game;

/// <summary>A short note at the foot of the window, over everything and in any scene. Several are shown one after the other, in a hurry.</summary>
public sealed class Toast : LastingSingleton<Toast>
{
    public const float Short = 3, Long = 6;

    private const float Fade = 0.2f;

    /// <summary>A note that keeps another waiting stays only for this share of its time.</summary>
    private const float Hurry = 0.4f;

    private const int MostWaiting = 5;

    private readonly List<(string Text, string Icon, float Seconds)> notes = [];
    private SceneObject? canvas;

    /// <summary>The text on show, or null.</summary>
    public static string? Showing => Instance.notes is [var first, ..] ? first.Text : null;

    /// <param name="icon">One of the kit's.</param>
    /// <param name="text">A text or an "@" key; what comes from outside goes through <see cref="OutsideText.Plain"/> first.</param>
    /// <param name="seconds">How long it stays.</param>
    public static void Show(string icon, string text, float seconds = Short)
    {
        Log.Info("Toast: " + text);
        Instance.Add(text, icon, seconds);
    }

    /// <summary>Notes stay out of a picture of the window: one may name the player's folders.</summary>
    public static void StepAside(bool isAside) => Instance.canvas.OrNone()?.Active = !isAside;

    private void Add(string text, string icon, float seconds)
    {
        if (notes.Exists(note => note.Text == text)) return;
        if (notes.Count > MostWaiting) notes.RemoveAt(1);
        notes.Add((text, icon, seconds));
        if (notes.Count == 1) StartRoutine(ShowAll());
    }

    private IEnumerator<Wait> ShowAll()
    {
        canvas = new SceneObject("Toast") { Components = { new Canvas { SortingLayer = "OverUI", SortingOrder = 30000 } } };
        Object.Children.Add(canvas);
        while (notes is [var (text, icon, seconds), ..])
        {
            var note = Declare(text, icon);
            canvas.Children.Add(note);
            note.FadeTo(1, Fade).InRealTime();
            note.PunchScale(0.06f, 2 * Fade).InRealTime();
            // It lies over videos too.
            for (var read = 0f; read < (notes.Count > 1 ? Hurry * seconds : seconds); read += App.HasFocus ? Time.RealDelta : 0) yield return Wait.NextFrame;
            note.FadeTo(0, Fade).InRealTime();
            yield return Wait.RealSeconds(Fade);
            note.Remove();
            notes.RemoveAt(0);
        }
        canvas.Remove();
    }

    private static SceneObject Declare(string text, string icon) => new("Note")
    {
        Layout = Place.Bottom(16, 0, 0),
        Components =
        {
            new Panel { Tint = Palette.Ink.WithAlpha(0.95f), CornerRadius = 44 },
            new Row { Gap = 18, Fits = true, Padding = new(20, 14, 40, 16), Largest = new(980, 400) },
            new CanvasGroup { Alpha = 0, BlocksPointer = false },
        },
        Children = { Kit.Icon(icon, 64), Kit.Paragraph(text, TextStyles.Strong with { Color = Color.White, Size = 30, LineHeight = 40 }).At(Place.Center(0, 0)) },
    };
}
