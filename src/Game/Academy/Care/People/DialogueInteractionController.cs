namespace Encore.Game;

/// <summary>Carries the talks that belong to nobody who stands in a room.</summary>
public class DialogueInteractionController : NInteractionController;
