using Encore.Engine;

namespace Encore.Game;

/// <summary>The progress pass. It has no levels yet, so everyone stands at the first.</summary>
public class ProgressPassManager : Component
{
    public List<ProgressPassLevelData> passLevelDatas = [];
    public TaskAlert? taskAlert;

    public int PassLevel => 0;
}

/// <summary>The reminder of the next task.</summary>
public class TaskAlert : Component
{
    public void ShowAlert() { }

    public void HideAlert() { }
}
