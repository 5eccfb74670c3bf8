using Encore.Engine;

namespace Encore.Game;

/// <summary>Characters that walk about with offers. There are none yet.</summary>
public class AdCharactersManager : Component;
