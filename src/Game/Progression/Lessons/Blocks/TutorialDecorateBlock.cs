namespace Encore.Game;

/// <summary>Small things for the first room, with a word of thanks afterwards.</summary>
public sealed class TutorialDecorateBlock : DecorateLesson
{
    protected override string Form => Classic;

    protected override float OverRoom => 5;
}
