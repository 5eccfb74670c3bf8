using System.Runtime;

namespace Encore.Engine;

/// <summary>
/// Not all code can be compiled ahead. The runtime notes what it had to compile in one run, and in the next does that on
/// another core before it is needed.
/// </summary>
internal static class StartProfile
{
    private const string FileName = "start.profile";

    public static void Use(Storage storage)
    {
        ProfileOptimization.SetProfileRoot(storage.PathOf(""));
        ProfileOptimization.StartProfile(FileName);
        try
        {
            // It has been read, and is written anew at the end. So a damaged one cannot spoil a second start.
            storage.Delete(FileName);
        }
        catch (IOException)
        {
            // Opening the save tells the player what is wrong with the folder.
        }
    }
}
