using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// A manager of the framework that <see cref="Zevra"/> and <see cref="ZevraManager"/> set up. Both may do so, and every
/// manager sets itself up on the first call only: <c>if (!BeginInit()) return;</c>
/// </summary>
public abstract class ZevraToolManager : Component
{
    private bool isSetUp;

    public abstract void Init();

    /// <summary>True at the first call.</summary>
    protected bool BeginInit()
    {
        if (isSetUp) return false;
        return isSetUp = true;
    }
}
