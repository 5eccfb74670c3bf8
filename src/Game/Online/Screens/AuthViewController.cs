/*
 * Keeps at most one of the three panels active, chosen by the sign-in state on enabling and by the
 * switch methods afterwards.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows one of the account screen's three panels.</summary>
public sealed class AuthViewController : Component
{
    public SceneObject? signInView, registerView, cloudDataView;

    public void CheckLogged()
    {
        if (CloudUtils.IsUserAlreadyLogged()) SwitchToCloudDataView();
        else SwitchToSignUpScreen();
    }

    public void SwitchToSignUpScreen() => Show(registerView);

    public void SwitchToSignInScreen() => Show(signInView);

    public void SwitchToCloudDataView() => Show(cloudDataView);

    protected override void OnEnable() => CheckLogged();

    private void Show(SceneObject? shown)
    {
        // The others go off first, so two panels never show together. One already on show is not
        // restarted.
        foreach (var panel in (ReadOnlySpan<SceneObject?>)[signInView, registerView, cloudDataView])
            if (panel != shown) panel?.Active = false;
        shown?.Active = true;
    }
}
