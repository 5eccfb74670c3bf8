namespace Encore.Game;

/// <summary>A component that answers the back key itself as long as its object is active; popups leave the key alone meanwhile.</summary>
public interface IOwnsBackKey;
