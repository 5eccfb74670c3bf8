namespace Encore.Engine;

public sealed partial class HeadlessHost
{
    /// <summary>What a window would show now.</summary>
    public Pixels Capture()
    {
        World.Current.SettleLayout();
        return ScreenCopy.Take();
    }

    /// <summary>Writes what a window would show now as a PNG file, for people to look at.</summary>
    public void Capture(string path)
    {
        using var file = File.Create(path);
        file.Write(Capture().ToPng());
    }
}
