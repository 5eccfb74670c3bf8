using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Celebrates a new fame level with the player's avatar. At the end the star flies to its place among the counters.</summary>
public class BFD_LevelUp : RiseReveal
{
    private const float SpinTime = 1, FlightsPerSecond = 4, LandedScale = 0.35f;

    public required Label textName, textLv;
    public required DressCharacter characterDress;

    /// <summary>Follows the flying star.</summary>
    public required ParticleEmitter starParticle;
    public required SceneObject star;

    /// <summary>Turn the lights behind the avatar.</summary>
    public required Turning managerShineBG1, managerShineBG2;

    private int level;
    private Routine? turn;
    private float starAnimationTime, starTranslationLerp;
    private bool starAnimationPlaying;

    /// <summary>Where the star belongs.</summary>
    private static SceneObject? starTargetReference => ZTGameManager.MainHud.fameUI?.starGameObject;

    /// <summary>A level that was gained while the player looks at something else waits for its turn.</summary>
    public void SetLevelUp(int level)
    {
        this.level = level;
        turn?.Stop();
        if (IsStageTaken()) turn = StartRoutine(ShowInTurn());
        else Show();
    }

    /// <summary>The player is at another window or at a concert, the academy is covered, or another celebration is on.</summary>
    private bool IsStageTaken() => !Zevra.IsWindowInView
        || ZTGameManager.MainHud.transition is { IsTransitioning: true }
        || ConcertManager.isOnConcert
        || Scenes.Find<ProgressPass_BFD>() is not null
        || RevealShow.Showing > (container.Active ? 1 : 0);

    private IEnumerator<Wait> ShowInTurn()
    {
        yield return Wait.While(IsStageTaken);
        Show();
    }

    private void Show()
    {
        Begin();
        textName.Text = ZTGameManager.UserIdolsManager.PlayerAvatarData is { myName: { Length: > 0 } name } ? TextTags.Escape(name) : "@Options_You";
        ShowLevel(level - 1);
        ResetStar();
        characterDress.LoadVisualData(AcademyWardrobe.Outfit(AcademyWardrobe.AvatarOutfit));
        characterDress.Get<Animator>()!.Play("Riro_Cheer");
        anim.SetTrigger("Start");
    }

    /// <summary>The tap of the player: the star need not wait for its moment.</summary>
    public void StarTransition()
    {
        if (!CanSkip || starAnimationPlaying) return;
        anim.SetTrigger(nameof(StarTransition));
        PlayStarAnimation();
    }

    /// <summary>The star has landed.</summary>
    public override void Close() => TryLeave(Leaving());

    public void ShowNewLevel()
    {
        ShowLevel(level);
        PlayOnce(SFX_Open);
    }

    public void PlayStarAnimation()
    {
        starAnimationTime = starTranslationLerp = 0;
        starAnimationPlaying = true;
        PlayExitStarSFX();
        StopManagerShineBG();
    }

    public void PlayManagerShineBG() => managerShineBG1.Enabled = managerShineBG2.Enabled = true;

    public void StopManagerShineBG() => managerShineBG1.Enabled = managerShineBG2.Enabled = false;

    public void PlayExitStarSFX() => PlaySound("BFD_PlayerLevelUpExit");

    /// <summary>The position in its layout at which the middle of <paramref name="to"/> lies on that of <paramref name="from"/>. Both are on canvases that cover the window.</summary>
    public static Vector2 switchToRectTransform(SceneObject from, SceneObject to)
    {
        return to.Layout!.Position + (MiddleOf(from) - MiddleOf(to));

        Vector2 MiddleOf(SceneObject piece) => to.Parent!.ToLocal(piece.ToWorld(piece.LocalRect.Center));
    }

    protected override void OnDisable()
    {
        Hide();
        End();
    }

    protected override void OnLateUpdate()
    {
        if (!starAnimationPlaying || !Zevra.IsWindowInView) return;
        starAnimationTime += Time.Delta;
        star.Angle = starAnimationTime * (360 + 360 * Math.Clamp(starAnimationTime, 0, 1));
        if (starAnimationTime <= SpinTime) return;
        starTranslationLerp = Math.Min(1, starTranslationLerp + FlightsPerSecond * Time.Delta);
        star.Scale = new Vector2(float.Lerp(1, LandedScale, starTranslationLerp));
        // Asked anew in each frame: the window may change its size.
        if (starTargetReference.OrNone() is { } target) star.Layout!.Position = Vector2.Lerp(star.Layout.Position, switchToRectTransform(target, star), starTranslationLerp);
        starParticle.Object.WorldPosition = star.WorldPosition;
        if (!starParticle.IsEmitting) starParticle.Play();
        if (starTranslationLerp < 1) return;
        starAnimationPlaying = false;
        starParticle.Stop();
        ZTGameManager.MainHud.fameUI?.SquashStar();
        Close();
    }

    protected override void Hear(string moment)
    {
        switch (moment)
        {
            case nameof(ShowNewLevel): ShowNewLevel(); break;
            case nameof(PlayStarAnimation): PlayStarAnimation(); break;
            case nameof(PlayManagerShineBG): PlayManagerShineBG(); break;
            default: base.Hear(moment); break;
        }
    }

    private void ShowLevel(int shown) => textLv.Text = string.Create(SaveCulture.Instance, $"<wiggle>{shown}<wiggle>");

    private void ResetStar()
    {
        starAnimationPlaying = false;
        star.Layout!.Position = default;
        star.Angle = 0;
        star.Scale = Vector2.One;
    }
}
