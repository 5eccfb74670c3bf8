using Encore.Engine;

namespace Encore.Game;

public enum ShareResult { NotShared, Shared }

/// <summary>The one road to the share card.</summary>
public static class SocialShareState
{
    private const string EnabledKey = "SOCIAL_SHARE_ENABLED";

    /// <summary>A switch for screens to go by; sharing itself does not.</summary>
    public static bool socialShareEnabled
    {
        get
        {
            if (!Preferences.Has(EnabledKey)) Preferences.SetInt(EnabledKey, 0);
            return AdvancedPreferences.GetBool(EnabledKey);
        }
        set => AdvancedPreferences.SetBool(EnabledKey, value);
    }

    /// <param name="message">What goes with the picture.</param>
    /// <param name="texture">The picture.</param>
    /// <param name="toDisable">Hidden when the card has closed.</param>
    /// <param name="resultCallback">Hears then whether anything was saved or copied.</param>
    public static void ShareMedia(string message, Pixels texture, CanvasGroup? toDisable, Action<ShareResult>? resultCallback) =>
        ShareCard.Open(message, texture, result =>
        {
            toDisable.OrNone()?.Alpha = 0;
            toDisable.OrNone()?.Interactable = false;
            resultCallback?.Invoke(result);
        });
}

/// <summary>Keeps what a screen has shared, so that it can be shared again.</summary>
public class SocialShareActions : Component
{
    public List<SceneObject> ShareObjects = [], DisableShareObjects = [];
    public string captionHolder = "", messageHolder = "";
    public Pixels? textureHolder;

    public static SocialShareActions? instance => Scenes.Find<SocialShareActions>();

    public void TryShareMedia(string caption, string message, Pixels texture)
    {
        (captionHolder, messageHolder, textureHolder) = (caption, message, texture);
        ShareMedia();
    }

    public void ShareMedia()
    {
        if (textureHolder is not null) SocialShareState.ShareMedia(messageHolder, textureHolder, null, null);
    }

    public void BFDScreenCallBack(Pixels texture)
    {
        foreach (var shown in DisableShareObjects) shown.Active = true;
        foreach (var hidden in ShareObjects) hidden.Active = false;
    }
}
