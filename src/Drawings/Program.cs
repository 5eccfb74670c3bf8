// Part of the build: turns each SVG file of a folder into the drawing commands it stands for. The game reads those in a
// hundredth of the time, and a drawing that cannot be read breaks the build in place of the game.
using SkiaSharp;
using Svg.Model.Services;
using Svg.Skia;

if (args is not [var source, var target])
{
    Console.Error.WriteLine("Usage: Encore.Drawings <folder with drawings> <folder for commands>");
    return 2;
}

var model = new SkiaModel(new SKSvgSettings());
var loader = new SkiaSvgAssetLoader(model);
// What an earlier version of this program made is made again.
var version = File.GetLastWriteTimeUtc(typeof(Program).Assembly.Location);
var broken = 0;
Parallel.ForEach(Directory.EnumerateFiles(source, "*.svg", SearchOption.AllDirectories), drawing =>
{
    var commands = Path.ChangeExtension(Path.Combine(target, Path.GetRelativePath(source, drawing)), ".skp");
    var made = File.GetLastWriteTimeUtc(commands);
    if (made >= version && made >= File.GetLastWriteTimeUtc(drawing)) return;
    try
    {
        using var picture = SvgService.Open(drawing) is { } document ? SKSvg.ToPicture(document, model, loader) : null;
        if (picture is null) throw new InvalidDataException("it holds no drawing");
        Directory.CreateDirectory(Path.GetDirectoryName(commands)!);
        using var file = File.Create(commands);
        picture.Serialize(file);
    }
    catch (Exception error)
    {
        Interlocked.Increment(ref broken);
        Console.Error.WriteLine($"{drawing}: error : {error.Message}");
    }
});
return broken == 0 ? 0 : 1;
