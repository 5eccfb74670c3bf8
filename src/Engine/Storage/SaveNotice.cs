namespace Encore.Engine;

public enum SaveTrouble
{
    /// <summary>Another copy of the program holds the save; this one must not write it.</summary>
    AlreadyRunning,

    /// <summary>The save comes from a newer version of the program and was left as it is.</summary>
    NewerVersion,

    /// <summary>The save was damaged; an earlier state was loaded.</summary>
    Restored,

    /// <summary>The save was damaged, and so was each earlier state.</summary>
    Lost,

    /// <summary>The disk refuses the save. It is tried again.</summary>
    CannotSave,

    /// <summary>The save was damaged, and the disk refuses to have it put aside. Whatever is written would replace it.</summary>
    CannotPutAside,
}

/// <summary>What the player has to know about the save.</summary>
/// <param name="Trouble">By which the game finds a text in the player's language.</param>
/// <param name="Text">The whole message in English.</param>
/// <param name="Detail">What belongs into a text of the game: the date of the earlier state, the folder, or the disk's reason.</param>
public readonly record struct SaveNotice(SaveTrouble Trouble, string Text, string Detail = "");
