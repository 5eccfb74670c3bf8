using Encore.Engine;
using Encore.Game;

namespace Encore.Desktop;

internal static class Program
{
    // Input methods and the clipboard of Windows want a single-threaded apartment.
    [STAThread]
    private static int Main(string[] arguments) => WindowHost.Run(EncoreGame.Definition, arguments);
}
