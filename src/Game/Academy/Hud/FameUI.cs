using System.Numerics;
using Encore.Engine;
using Encore.Game.Lingwell;

namespace Encore.Game;

/// <summary>The player's level, and the one place where experience becomes fame.</summary>
public class FameUI : LocalizedComponent
{
    private static readonly (Vector2 Scale, float Seconds)[] Squash =
        [(new(1.3f, 0.7f), 0.1f), (new(0.7f, 1.3f), 0.1f), (Vector2.One, 0.05f)];

    public Label? textFame, textExp;
    public ProgressBar? imgFill;
    public SceneObject? starGameObject;
    public float fillDuration = 0.8f;

    /// <summary>The player's avatar beside the star, where a screen shows one.</summary>
    public DressCharacter? characterDisplay;

    /// <summary>The experience that shows now, and the one that the running fill goes to.</summary>
    private int currentExp, currentTarget;
    private Routine? filling, squashing;
    private bool started, showsShare;

    private static CurrencyController Purse => ZTGameManager.CurrencyController;

    /// <summary>Where there is little room, the bar tells how full it is instead of both numbers.</summary>
    public bool ShowsShare
    {
        get => showsShare;
        set
        {
            if (showsShare == value) return;
            showsShare = value;
            if (started) Show();
        }
    }

    protected override void OnStart()
    {
        started = true;
        Purse.AddListener(UpdateAnimation, null);
        currentExp = currentTarget = Purse.Experience;
        UpdateFameUI();
        characterDisplay?.LoadPersonalization();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (started && currentExp != Purse.Experience) Fill();
    }

    public override void OnLocalize()
    {
        if (started) Show();
    }

    /// <summary>A developer's shortcut: shows the avatar as it is saved.</summary>
    protected override void OnUpdate()
    {
        if (!Input.IsPressed(Key.K)) return;
        Log.Info("Load ");
        characterDisplay?.LoadPersonalization();
    }

    protected override void OnDestroy()
    {
        if (started && ZTGameManager.Instance is { currencyController: { } purse }) purse.RemoveListener(UpdateAnimation, null);
    }

    public void SquashStar()
    {
        if (starGameObject is null) return;
        squashing?.Stop();
        squashing = StartRoutine(SquashStarEnumerator(starGameObject));
    }

    private void UpdateAnimation()
    {
        if (currentTarget == Purse.Experience) return;
        if (filling is { IsRunning: true } && currentTarget < Purse.CurrentExpPerFame)
        {
            currentExp = currentTarget;
            Show();
        }
        if (Object.ActiveInHierarchy) Fill();
    }

    private void Fill()
    {
        filling?.Stop();
        currentTarget = Purse.Experience;
        filling = StartRoutine(Filling());
    }

    private IEnumerator<Wait> Filling()
    {
        yield return Wait.Seconds(1);
        var start = currentExp;
        for (var t = 0f; t < fillDuration; t += Time.Delta)
        {
            currentExp = start + (int)((Purse.Experience - start) * (t / fillDuration));
            if (UpdateFameUI()) yield break;
            yield return Wait.NextFrame;
        }
        currentExp = Purse.Experience;
        UpdateFameUI();
    }

    /// <summary>Shows fame and experience. Enough experience becomes a level; what is left of it fills the bar anew.</summary>
    /// <returns>Whether a level was gained, at most one.</returns>
    private bool UpdateFameUI()
    {
        var need = Purse.CurrentExpPerFame;
        if (currentExp < need)
        {
            Show();
            return false;
        }
        currentExp = 0;
        // Heard by this widget too, which begins the next fill.
        Purse.Experience -= need;
        Purse.Fame++;
        Show();
        ZTGameManager.BFDManager.BFD_LevelUp?.SetLevelUp(Purse.Fame);
        ZTGameManager.RoomsManager.CheckFameRequired();
        ZTGameManager.QuestManager.OverrideQuestProgress(Quest.FameLevel, Purse.Fame);
        return true;
    }

    private void Show()
    {
        var need = Purse.CurrentExpPerFame;
        var share = need > 0 ? currentExp / (float)need : 0;
        textFame?.Text = Numbers.Plain(Purse.Fame);
        textExp?.Text = showsShare
            ? Numbers.Percent((int)(share * 100))
            : Numbers.OutOf(currentExp, need);
        imgFill?.Value = share;
    }

    private static IEnumerator<Wait> SquashStarEnumerator(SceneObject star)
    {
        star.Scale = Vector2.One;
        foreach (var (scale, seconds) in Squash)
        {
            star.ScaleTo(scale, seconds, Easing.Linear);
            yield return Wait.Seconds(seconds);
        }
    }
}
