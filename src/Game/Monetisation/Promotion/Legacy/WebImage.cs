using Encore.Engine;

namespace Encore.Game;

/// <summary>An image whose picture comes from a web address, and belongs to it.</summary>
public sealed class WebImage : Image
{
    private string? wanted;

    /// <param name="address">Nothing but http or https is asked.</param>
    /// <param name="done">Gets the pixels that it shows now, or null if none came.</param>
    public void Load(string? address, Action<Pixels?>? done = null)
    {
        wanted = address;
        if (!HttpRequestCore.IsWebAddress(address))
        {
            done?.Invoke(null);
            return;
        }
        HttpRequestCore.Instance.HTTPGET(address!, request => Work.Run(this, () => OutsideData.Picture(request.Succeeded ? request.Bytes : null), work =>
        {
            if (wanted != address) return;
            var pixels = work.Error is null ? work.Result : null;
            if (pixels is not null) Show(pixels);
            done?.Invoke(pixels);
        }));
    }

    public void Show(Pixels pixels)
    {
        OnDestroy();
        Picture = Pictures.FromPixels(pixels, wanted ?? "stored");
    }

    protected override void OnDestroy()
    {
        if (Picture is { } shown) Pictures.Release(shown);
    }
}
