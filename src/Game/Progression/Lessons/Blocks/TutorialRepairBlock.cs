namespace Encore.Game;

/// <summary>The repair, asked for by an idol who takes no notice of the avatar.</summary>
public sealed class TutorialRepairBlock : RepairLesson
{
    protected override string Form => Classic;
}
