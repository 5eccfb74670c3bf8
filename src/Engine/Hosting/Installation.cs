namespace Encore.Engine;

/// <summary>What the program remembers of this machine. Apart from the player's progress, which can be wiped.</summary>
internal sealed class Installation
{
    private const string FileName = "installation.json";

    public string Id = "";
    public WindowPlace Window = new();

    public static Installation Load(Storage storage)
    {
        var installation = new Installation();
        try
        {
            installation = PlainRecord.Read<Installation>(storage.ReadText(FileName));
        }
        catch (IOException error)
        {
            Log.Warning($"This installation is not known: {error.Message}");
        }
        if (installation.Id.Length > 0) return installation;
        installation.Id = Guid.NewGuid().ToString("N");
        installation.Save(storage);
        return installation;
    }

    public void Save(Storage storage)
    {
        try
        {
            storage.WriteText(FileName, PlainRecord.Write(this));
        }
        catch (IOException error)
        {
            Log.Warning($"The window's place is not kept: {error.Message}");
        }
    }
}
