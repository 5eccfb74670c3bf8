using Encore.Engine;

namespace Encore.Game;

/// <summary>After the meal the player sends the idol to work, through its menu.</summary>
public sealed class TutorialRequestBlock2 : RequestLesson
{
    private const int WorkEntry = 2;

    /// <summary>The entries of the idol's menu that lead to no station.</summary>
    private static readonly int[] OtherEntries = [0, 3, 4];

    private RiroOptionsController? options;
    private bool wasMenuOpen;

    public void StartBlock()
    {
        ZTAnalytics.Send("T_DecoDialogsEnd");
        Pupil?.ResetLove();
        FirstIdol?.ChangeInteraction(false);
        AfterTalk(Feed());
    }

    public void ShowInfoNote() => AfterTalk(Explain());

    public void MoveToWorkStation() => AfterTalk(Work());

    /// <summary>For an academy without a free station.</summary>
    public void EndWorkStation() => AfterTalk(Watch(0));

    protected override IEnumerator<Wait> Teach()
    {
        if (FirstIdol is null) yield break;
        TurnAvatarToIdol();
        yield return StartRoutine(Talk("Decorate"));
    }

    protected override void Restore()
    {
        base.Restore();
        FirstIdol?.ChangeInteraction(true);
        if (options is null) return;
        FreeMenu();
        options.RiroInteractionController?.OnTapEvent -= TapOnRiro;
        options.OnOpenOptions -= OnOpenOptionsRiro;
        options.OnMoveToStation -= FreeMenu;
        options = null;
    }

    private IEnumerator<Wait> Explain()
    {
        yield return StartRoutine(Note("Sassy_Tutorial2_RequestFood_InfoNote"));
        ZTAnalytics.Send("T_FoodInfoNoteShowed");
        yield return Wait.Seconds(0.5f);
        yield return StartRoutine(Talk("Station"));
    }

    private IEnumerator<Wait> Work()
    {
        if (FirstIdol is not { OptionsController: { } menu } idol) yield break;
        // The meal has let go of the idol. One that is held fast opens no menu by itself.
        idol.ChangeInteraction(false);
        idol.OnTapEvent += TapOnRiro;
        options = menu;
        options.OnOpenOptions += OnOpenOptionsRiro;
        options.OnMoveToStation += FreeMenu;
        yield return StartRoutine(Lead(static () => Pupil is not { isAtStation: false } || FreeStation is null, NextForWork));
        ZTAnalytics.Send("T_MoveToWorkStation");
        Restore();
        TurnAvatar(RiroOrientation.FrontLeft);
        yield return StartRoutine(Watch(5));
    }

    private IEnumerator<Wait> Watch(float seconds)
    {
        yield return Wait.Seconds(1);
        TurnAvatarToIdol();
        yield return Wait.Seconds(1);
        var until = Time.Now + seconds;
        yield return StartRoutine(Lead(
            () => Time.Now >= until,
            static () => FirstIdol is { } busy ? new Hint(busy.Object, Hand: ZTTutorialController.HandsType.Select, Shade: false) : null));
    }

    private void TapOnRiro()
    {
        if (options is { AreOptionsOpen: false }) options.OpenOptions();
    }

    private void OnOpenOptionsRiro()
    {
        if (!wasMenuOpen) ZTAnalytics.Send("T_OpenOptions");
        wasMenuOpen = true;
        ReduceMenu(true);
    }

    private void FreeMenu() => ReduceMenu(false);

    private void ReduceMenu(bool value)
    {
        if (options.OrNone() is not { OptionsMenu: { } menu }) return;
        options!.DisableCloseOptions(value);
        // The others must not show for the moment in which the menu leaves.
        if (!value) options.CloseOptionsHard();
        foreach (var entry in OtherEntries) menu.Children[entry].Active = !value;
    }

    private static Hint? NextForWork()
    {
        if (IsAnyPopupOpen) return WayOut();
        if (FirstIdol is not { isJumping: false } idol) return null;
        LookAt(idol);
        return new Hint(idol.OptionsController is { AreOptionsOpen: true, OptionsMenu: { } menu } ? menu.Children[WorkEntry] : idol.Object);
    }
}
