using Encore.Engine;

namespace Encore.Game.Lingwell;

/// <summary>Shows something that depends on the language; see <see cref="Localization.AddOnLocalizeEvent"/>.</summary>
public interface ILocalize
{
    void OnLocalize();
}

/// <summary>A component that follows the language while it is enabled.</summary>
public abstract class LocalizedComponent : Component, ILocalize
{
    public abstract void OnLocalize();

    protected override void OnEnable() => Localization.Instance.AddOnLocalizeEvent(this);

    protected override void OnDisable() => Localization.Instance.RemoveOnLocalizeEvent(this);
}
