/*
 * Offers the options of a conversation and keeps them hidden while the active line is being typed.
 * Configure and Clear change the buttons and then call MakeRoom, which passes the needed height to
 * the frames of menu and speech box. OnEnable hides the group, and OnUpdate watches the line's
 * typewriter to reveal it.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The options of a dialogue. They appear when the line before them has been typed.</summary>
public class ZevraMenuDialog : MenuDialog
{
    internal const float OptionHeight = 104, TitleHeight = 56, Gap = 20;

    public Canvas? canvas;

    private CanvasGroup? group;

    public Canvas? Canvas => canvas;

    private static ZevraTextAnimSayDialog? Line => SayDialog.ActiveSayDialog as ZevraTextAnimSayDialog;

    protected override void OnCreate()
    {
        canvas ??= Get<Canvas>();
        group = Get<CanvasGroup>();
    }

    protected override void OnEnable() => Reveal(false);

    protected override void OnUpdate()
    {
        if (Buttons.Count == 0)
        {
            // All options were hidden: the player must not wait for them for ever.
            Line?.FadeWhenDone = true;
            Object.Active = false;
            return;
        }
        // IsTyping stays true until the line is tapped away, so TypewriterFinished is what lets
        // the options appear while the line still shows. Without an active line they appear at
        // once.
        var isTyping = Line is { textAnimator: { IsTyping: true, TypewriterFinished: false } };
        if (group is not null && group.Interactable == isTyping) Reveal(!isTyping);
    }

    public override void Clear()
    {
        base.Clear();
        MakeRoom();
    }

    protected override void Configure(Button button, MenuOption option, Action chosen)
    {
        base.Configure(button, option, chosen);
        if (button is MenuDialogButton own)
        {
            // Comes after the base call because it assigns Clicked; the choice then runs through
            // the configuration's Call, once the press has been reported.
            own.ConfigMenuButton(new MenuDialogConfiguration(option.Price, chosen, option.ParentBlock, option.TargetBlock, Line?.StoryText?.Text ?? ""));
            own.ShowDetails(option);
        }
        MakeRoom();
    }

    private void Reveal(bool shown)
    {
        if (group is null) return;
        group.Interactable = group.BlocksPointer = shown;
        group.Alpha = shown ? 1 : 0;
        if (!shown) return;
        for (var i = 0; i < Buttons.Count; i++)
        {
            var option = Buttons[i].Object;
            option.Scale = new(0.9f);
            // Staggered by 0.03 seconds: the third option starts at 0.06 and is done at 0.26.
            option.ScaleTo(1, 0.2f, Easing.OutBack).After(i * 0.03f);
        }
    }

    private void MakeRoom()
    {
        // Gaps lie only between entries: three options take 3 * 124 - 20 = 352, and a title adds
        // 76 for 428.
        var height = Buttons.Count == 0 ? 0 : Buttons.Count * (OptionHeight + Gap) - Gap + (Title.Length > 0 ? TitleHeight + Gap : 0);
        Get<DialogueFrame>()?.OptionsHeight = height;
        // Zero is not passed on, so the box's frame keeps its last height when the menu is
        // cleared.
        if (height > 0 && Line?.Get<DialogueFrame>() is { } line) line.OptionsHeight = height;
    }
}
