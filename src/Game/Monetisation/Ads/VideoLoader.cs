using Encore.Engine;

namespace Encore.Game;

/// <summary>Waits between the request of a video and its result, and keeps the pointer from the game meanwhile.</summary>
internal static class VideoLoader
{
    public static SceneObject Declare() => new SceneObject("VideoLoader")
    {
        Active = false,
        Components = { new Canvas { SortingLayer = "OverUI", SortingOrder = CommercialScreen.Order - 1 } },
    }.With(Kit.Overlay(), Kit.Icon("video", 120));
}
