using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// Stub
public class IdolsDatabaseManager : Component;
