namespace Encore.Game;

/// <summary>A line of a <see cref="LessonSet"/>: which class teaches a step, and with what. Each class reads the settings of its step.</summary>
public sealed class LessonPlan
{
    public const int UsualStay = 10;

    public TutorialKeys key;

    /// <summary>The name of a class that <see cref="Lessons"/> knows.</summary>
    public string block = "";

    /// <summary>The idol who is there from the start.</summary>
    public int firstRiroId = 300006;

    /// <summary>Length of a station stay within the lesson, in seconds.</summary>
    public int requestDuration = UsualStay;

    /// <summary>The number of the room that is repaired or decorated.</summary>
    public string room = "";

    /// <summary>Numbers of furniture: what is put into the room, or what the player owns at the end.</summary>
    public List<int> presents = [];

    /// <summary>The only banner in the store during the step.</summary>
    public GachaData? gachaTutorial;

    /// <summary>Seconds before the last talk begins.</summary>
    public int offsetTime = 1;

    /// <summary>What the end brings besides its presents.</summary>
    public int CoinsOnFinish, ShardsOnFinish, FoodsOnFinish;
    public List<int> decosTuUnlock = [];
}
