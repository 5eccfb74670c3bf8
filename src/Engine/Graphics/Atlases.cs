using System.Collections.Concurrent;
using System.Diagnostics;
using SkiaSharp;

namespace Encore.Engine;

/// <summary>
/// Keeps pictures rasterised in the sizes in which they are drawn. Workers rasterise; only the thread that draws touches pages.
/// </summary>
internal sealed class Atlases : IDisposable
{
    private const int PageSize = 2048;
    private const long MostBytes = 384L << 20;

    /// <summary>A page that was not drawn from for so long may go when room is needed.</summary>
    private const int FramesToKeep = 60;

    /// <summary>One for another size of the window goes at once, once its pictures have their new versions.</summary>
    private const int FramesToKeepOld = 4;

    /// <summary>Textures that pictures were copied from, and those of pages that are gone, would otherwise stay on the graphics card.</summary>
    private const int MillisecondsToKeepOnGpu = 2000;

    /// <summary>A picture may be drawn this much larger than it was rasterised before it gets a sharper version.</summary>
    private const float Stretch = 1.11f;

    /// <summary>A version stretched by more than this would show its pixels.</summary>
    private const float MostStretch = 2.3f;

    private static readonly long UploadTicksPerFrame = Stopwatch.Frequency / 250;

    private readonly List<AtlasPage> pages = [];
    private readonly ConcurrentDictionary<(Picture, float), Task<RasterJob>> running = [];
    private readonly ConcurrentQueue<RasterJob> finished = new();
    private readonly List<Task<RasterJob>> missing = [];
    private long frame;

    public GRContext? Context { get; set; }

    /// <summary>Pixels per interface unit; pictures are kept at this scale and at its halves and doubles.</summary>
    public float Density { get; set; } = 1;

    public bool IsOnGpu => Context is not null;

    public bool IsBusy => !running.IsEmpty;

    public IReadOnlyList<AtlasPage> Pages => pages;

    /// <summary>The version to draw at so many pixels per unit of the drawing; null if there is none yet.</summary>
    public Raster? Get(Picture picture, float scale)
    {
        var current = picture.Current;
        if (current is null || !Fits(current, scale))
        {
            if (picture.Source is null) return null;
            picture.Current = current = Choose(picture, ScaleFor(picture, scale));
            if (current is null) return null;
        }
        current.Page.LastUsed = frame;
        return current;
    }

    /// <summary>Rasterises a picture ahead of its first drawing. Any thread may ask for it.</summary>
    public Task Prepare(Picture picture, float scale)
    {
        var wanted = ScaleFor(picture, scale);
        return picture.Source is null || picture.Current?.Scale == wanted ? Task.CompletedTask : Start(picture, wanted);
    }

    /// <summary>Takes in what workers have finished, a little in each frame.</summary>
    public void BeginFrame()
    {
        frame++;
        var start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetTimestamp() - start < UploadTicksPerFrame && finished.TryDequeue(out var job)) Take(job);
        if (frame % 8 != 0) return;
        DropUnused();
        Context?.PurgeUnusedResources(MillisecondsToKeepOnGpu);
    }

    /// <summary>Waits for pictures that were to be drawn, had no version at all and may not come late; false if there were none.</summary>
    public bool TakeMissing()
    {
        if (missing.Count == 0) return false;
        foreach (var task in missing) task.Wait();
        missing.Clear();
        while (finished.TryDequeue(out var job)) Take(job);
        return true;
    }

    /// <summary>Waits until every picture is as sharp as it was asked for; false if it was.</summary>
    public bool TakeAll()
    {
        if (running.IsEmpty) return false;
        WaitForWorkers();
        while (finished.TryDequeue(out var job)) Take(job);
        return true;
    }

    /// <summary>Waits until all pictures that were asked for are rasterised; the next frames take them in.</summary>
    public void WaitForWorkers() => Task.WaitAll([.. running.Values]);

    public void Release(Picture picture)
    {
        // A worker may be reading its source.
        foreach (var ((busy, _), task) in running)
        {
            if (busy == picture) task.Wait();
        }
        foreach (var raster in picture.Rasters)
        {
            raster.Page.Rasters.Remove(raster);
            if (raster.Page.Rasters.Count == 0) Drop(raster.Page);
        }
        picture.Rasters.Clear();
        picture.Current = null;
    }

    public void Dispose()
    {
        WaitForWorkers();
        foreach (var job in finished) job.Pixels?.Dispose();
        while (pages.Count > 0) Drop(pages[^1]);
    }

    private bool Fits(Raster raster, float scale) =>
        raster.Density == Density && scale <= raster.Scale * Stretch
        && (scale > raster.Scale * (Stretch / 2) || raster.Scale <= Smallest);

    private float Smallest => Density / 16;

    private float ScaleFor(Picture picture, float scale)
    {
        var doublings = MathF.Ceiling(MathF.Log2(Math.Max(scale / Stretch, Smallest / 2) / Density) - 0.001f);
        return Math.Min(Density * MathF.Pow(2, doublings), picture.Source!.SharpestScale);
    }

    private Raster? Choose(Picture picture, float wanted)
    {
        // What pops in starts as a dot, but does not stay one.
        if (picture.Rasters.Count == 0) wanted = Math.Max(wanted, Math.Min(Density / 2, picture.Source!.SharpestScale));
        Raster? nearest = null;
        foreach (var raster in picture.Rasters)
        {
            if (raster.Scale == wanted) return raster;
            if (nearest is null || Distance(raster) < Distance(nearest)) nearest = raster;
        }
        var task = Start(picture, wanted);
        if (!picture.Source!.MayComeLate && (nearest is null || nearest.Scale * MostStretch < wanted)) missing.Add(task);
        return nearest;

        float Distance(Raster raster) => MathF.Abs(MathF.Log2(raster.Scale / wanted));
    }

    private Task<RasterJob> Start(Picture picture, float scale) => running.GetOrAdd((picture, scale), _ =>
    {
        var job = new RasterJob(picture, picture.Source!, scale, Density);
        return Task.Run(() =>
        {
            job.Run();
            finished.Enqueue(job);
            return job;
        });
    });

    private void Take(RasterJob job)
    {
        running.TryRemove((job.Picture, job.Scale), out _);
        if (job.Failure is not null) Log.Exception(job.Failure, job.Picture.Path);
        using var pixels = job.Pixels;
        if (pixels is null || job.Picture.Source is not { } source)
        {
            // Broken or released: nothing to draw, now or later.
            job.Picture.Source = null;
            return;
        }
        if (job.Picture.Rasters.Exists(r => r.Scale == job.Scale && r.Density == job.Density)) return;
        var (page, place) = FindRoom(source.Group, job.Density, pixels);
        var raster = new Raster
        {
            Picture = job.Picture,
            Page = page,
            Density = job.Density,
            Scale = job.Scale,
            ExactScale = job.ExactScale,
            Ink = job.Ink,
            Place = new SKPointI(place.X + 1, place.Y + 1),
        };
        page.Rasters.Add(raster);
        page.LastUsed = frame;
        job.Picture.Rasters.Add(raster);
        job.Picture.Current = null;
    }

    private (AtlasPage Page, SKPointI Place) FindRoom(string group, float density, SKImage pixels)
    {
        // What fills most of a page gets one of its own.
        var isLarge = pixels.Width > PageSize / 2 || pixels.Height > PageSize / 2;
        if (!isLarge)
        {
            foreach (var page in pages)
            {
                if (page.Group == group && page.Density == density && page.Add(pixels) is { } place) return (page, place);
            }
        }
        var added = isLarge
            ? AtlasPage.Create(Context, "", density, pixels.Width, pixels.Height)
            : AtlasPage.Create(Context, group, density, PageSize, PageSize);
        pages.Add(added);
        return (added, added.Add(pixels)!.Value);
    }

    private void DropUnused()
    {
        var bytes = 0L;
        AtlasPage? oldest = null;
        for (var i = pages.Count - 1; i >= 0; i--)
        {
            var page = pages[i];
            bytes += page.Bytes;
            var isOld = page.Density != Density;
            if (frame - page.LastUsed <= (isOld ? FramesToKeepOld : FramesToKeep)) continue;
            if (isOld) Drop(page);
            else if (oldest is null || page.LastUsed < oldest.LastUsed) oldest = page;
        }
        if (bytes > MostBytes && oldest is not null) Drop(oldest);
    }

    private void Drop(AtlasPage page)
    {
        foreach (var raster in page.Rasters)
        {
            raster.Picture.Rasters.Remove(raster);
            if (raster.Picture.Current == raster) raster.Picture.Current = null;
        }
        pages.Remove(page);
        page.Dispose();
    }
}
