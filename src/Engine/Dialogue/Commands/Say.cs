namespace Encore.Engine;

/// <summary>A line of a conversation. The game decides in which dialog it appears.</summary>
public abstract class Say : Command
{
    public string storyText = "";
    public Character? character;

    /// <summary>How the speaker looks, such as "happy"; "" as always.</summary>
    public string mood = "";
    public Picture? portrait;
    public AudioClip? voiceOverClip;

    /// <summary>Off: the line is said <see cref="showCount"/> times only.</summary>
    public bool showAlways = true;
    public int showCount = 1;

    /// <summary>Goes on in the text of the line before.</summary>
    public bool extendPrevious;
    public bool fadeWhenDone = true;
    public bool waitForClick = true;
    public bool stopVoiceover = true;
    public bool waitForVO;

    /// <summary>A dialog for this line, whoever speaks.</summary>
    [NonSerialized]
    public SayDialog? setSayDialog;

    protected int executionCount;
}
