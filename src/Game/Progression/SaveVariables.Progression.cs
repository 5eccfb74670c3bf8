namespace Encore.Game;

// Quests and the progress pass.
public static partial class SaveVariables
{
    public static readonly string TrackedQuests = Record("Quests", "TrackedQuests", "55b5d14c-a040-4688-b69f-983cd55e35a8");
    public static readonly string TotalQuestsFinished = Int("Quests", "TotalQuestsFinished", id: "a3ab1c68-1a0a-4dc3-bf80-6b4d3bc77013");

    /// <summary>How many stages of the pass are finished.</summary>
    public static readonly string PassLevel = Int("ProgressPass", "PassLevel");

    /// <summary>The road to fame is done, and its last words are not read yet.</summary>
    public static readonly string EndOfRoadWaits = Bool("ProgressPass", "EndOfRoadWaits");
    public static readonly string NextDailyQuests = Date("Dates", "NextDailyQuests");
    public static readonly string IsShownAround = Bool("Tutorial", "IsShownAround");

    /// <summary>The name of the player's set of lessons.</summary>
    public static readonly string LessonSet = Text("Tutorial", "LessonSet");
    public static readonly string PostTutorialAlerts = Record("Tutorial", "PostTutorialAlerts");
}
