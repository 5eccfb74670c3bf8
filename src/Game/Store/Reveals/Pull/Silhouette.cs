using Encore.Engine;

namespace Encore.Game;

/// <summary>Keeps everything below its object a dark shape until light falls on it.</summary>
internal sealed class Silhouette : Component
{
    private static readonly Color Dark = Color.Hex("#2B1A3D");

    private readonly List<(Renderer Picture, Color Tint)> pictures = [];
    private float length = -1, passed;

    protected override void OnCreate()
    {
        foreach (var picture in Object.GetAllInChildren<Renderer>(includeInactive: true)) pictures.Add((picture, picture.Tint));
        Show(0);
    }

    /// <summary>Shows the colours, in that many seconds.</summary>
    public void Light(float seconds)
    {
        (length, passed) = (seconds, 0);
        if (seconds <= 0) Show(1);
    }

    protected override void OnUpdate()
    {
        if (passed >= length) return;
        passed += Time.Delta;
        Show(Math.Min(passed / length, 1));
    }

    private void Show(float light)
    {
        foreach (var (picture, tint) in pictures) picture.Tint = tint * Color.Lerp(Dark, Color.White, light);
    }
}
