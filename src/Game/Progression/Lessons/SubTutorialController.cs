namespace Encore.Game;

/// <summary>Lessons beside the academy's own. Somebody else starts the first of them.</summary>
public sealed class SubTutorialController : LessonChain;
