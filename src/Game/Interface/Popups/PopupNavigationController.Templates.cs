using Encore.Engine;

namespace Encore.Game;

// Where popups come from: first the kept ones, then the templates.
public sealed partial class PopupNavigationController
{
    /// <summary>A popup of exactly that class, from the kept ones or the template named like the class.</summary>
    public T? GetPopup<T>() where T : NavigationItem =>
        Take<T>(static _ => true) ?? Make<T>(typeof(T).Name);

    /// <summary>A popup of exactly that class whose object has that name, from the kept ones or its template.</summary>
    public T? GetPopup<T>(string gameObjectName) where T : NavigationItem
    {
        if (Take<T>(popup => popup.Name == gameObjectName) is { } kept) return kept;
        var made = Make<T>(gameObjectName);
        if (made is null) Log.Error("There's no popup called " + gameObjectName + " on resources");
        return made;
    }

    /// <summary>A kept popup, left where it is.</summary>
    public T? GetPopupReference<T>(string gameObjectName) where T : NavigationItem =>
        Find<T>(popup => popup.Name == gameObjectName);

    private T? Find<T>(Func<NavigationItem, bool> matches) where T : NavigationItem
    {
        foreach (var popup in _cachedPopups)
            if (popup.GetType() == typeof(T) && popup.IsAlive() && matches(popup)) return (T)popup;
        return null;
    }

    private T? Take<T>(Func<NavigationItem, bool> matches) where T : NavigationItem
    {
        if (Find<T>(matches) is not { } popup) return null;
        _cachedPopups.Remove(popup);
        popup.Object.Active = true;
        return popup;
    }

    private T? Make<T>(string name) where T : NavigationItem
    {
        if (Assets.Find<Template>(PopupPath + name) is not { } template) return null;
        var copy = template.Instantiate(Object);
        if (copy.Get<T>() is not { } popup)
        {
            copy.Remove();
            return null;
        }
        popup.memoryType = MemoryPopupType.Disposable;
        popup.controller = this;
        popup.Object.Active = true;
        return popup;
    }
}
