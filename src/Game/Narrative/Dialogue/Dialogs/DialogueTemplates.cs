/*
 * Builds the scene objects for conversations in code: a speech dialog in three registrations and a
 * menu dialog with five kinds of option. Declare only registers factories under asset names.
 * SayDialog and MenuDialog assemble the objects, handing the same labels, images and typewriter to
 * each component that needs them. The animator controllers address children by path and the
 * dialogs set their parameters by name, so those strings must match the object names used here and
 * the constants in ZevraSayDialog.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>How conversations look: the speech box with its speaker, and the options beside it.</summary>
internal static class DialogueTemplates
{
    /// <summary>Over the HUD, under popups.</summary>
    private const int SayOrder = 50, MenuOrder = 51;

    /// <summary>The scene behind a conversation steps back.</summary>
    private static readonly Color Dimmed = Palette.Ink.WithAlpha(0.42f);

    /// <summary>
    /// The first layer opens and closes: "open" and "close" are played by name from ZevraSayDialog
    /// and run on into "shown" and "hidden" by themselves. The second layer runs beside it and
    /// picks a pointer from CharLeft and CharRight. Left and right are joined only through "no
    /// side", so a speaker who changes sides passes through it. An empty path means the object that
    /// carries the animator.
    /// </summary>
    private static readonly AnimatorController Opening = new()
    {
        new AnimatorState("hidden"),
        new AnimatorState("open", new AnimationClip
        {
            { "", Channel.Alpha, AnimationCurve.Between(0, 1, 0.16f) },
            { "Front", Channel.Y, AnimationCurve.Between(-40, 0, 0.24f, Easing.OutCubic) },
        }) { Next = "shown" },
        new AnimatorState("shown"),
        new AnimatorState("close", new AnimationClip
        {
            { "", Channel.Alpha, AnimationCurve.Between(1, 0, 0.15f, Easing.InCubic) },
            { "Front", Channel.Y, AnimationCurve.Between(0, -24, 0.15f, Easing.InCubic) },
        }) { Next = "hidden" },
        new AnimatorLayer
        {
            new AnimatorState("no side", Side(0, 0)) { Transitions = { Transition.If("CharLeft", true, "left"), Transition.If("CharRight", true, "right") } },
            new AnimatorState("left", Side(1, 0)) { Transitions = { Transition.If("CharLeft", false, "no side") } },
            new AnimatorState("right", Side(0, 1)) { Transitions = { Transition.If("CharRight", false, "no side") } },
        },
    };

    /// <summary>
    /// Each state starts where the other ends (0 to 8, then 8 to 0), so the sign moves without a
    /// jump, one round in 0.8 seconds.
    /// </summary>
    private static readonly AnimatorController Bobbing = new()
    {
        new AnimatorState("up", new AnimationClip { { "", Channel.Y, AnimationCurve.Between(0, 8, 0.4f) } }) { Next = "down" },
        new AnimatorState("down", new AnimationClip { { "", Channel.Y, AnimationCurve.Between(8, 0, 0.4f) } }) { Next = "up" },
    };

    public static void Declare()
    {
        // Only this one gets a figure of its own and a dimmed scene; the next two share the plain
        // variant under different names.
        Assets.Declare("SayDialog", static () => SayDialog(hasSpeaker: true));
        Assets.Declare($"{SayDialogAssetRecord.Folder}/{Speakers.Narrator}", static () => SayDialog(hasSpeaker: false));
        Assets.Declare(SayDialogAssetRecord.Folder + "/Stage", static () => SayDialog(hasSpeaker: false));
        Assets.Declare("MenuDialog", MenuDialog);
    }

    /// <summary>Without a speaker of its own the box serves those who stand on the stage, and voices from nowhere.</summary>
    private static SceneObject SayDialog(bool hasSpeaker)
    {
        // The label and typewriter come out as variables because the writer and the dialog below
        // must work on these same two instances. The label is listed first since the ByWindow
        // callback captures it.
        var text = new SceneObject("Text")
        {
            Layout = Place.Fill(60, 56, 60, 50),
            Components =
            {
                new Label { Style = TextStyles.Dialogue, Wraps = true, VerticalAlign = VerticalAlign.Top }.As(out var story),
                new ZevraFlowTextAnimPlayer().As(out var typewriter),
                new ByWindow { Changed = tall => story.Style = tall ? TextStyles.Dialogue with { Size = 34, LineHeight = 48 } : TextStyles.Dialogue },
            },
        };
        var next = Kit.Image(Kit.Piece("next-line"), 48, 40).Named("Next").At(Place.BottomRight(56, 36, 48, 40)).With(new Animator { Controller = Bobbing });
        next.Active = false;
        // The offset of -46 lifts the plate over the box's upper edge. It starts with no name, and
        // SetCharacterName switches the background off for as long as the name is empty.
        var plate = Kit.NamePlate("").At(Place.TopLeft(56, -46, 0, Kit.Piece("name-plate").Size.Y)).Part(out Label name).Part(out Image background);
        // DialogueFrame sizes this object and lets the figure's feet stand 240 below its lower
        // edge, which is why it needs a clip area. The portrait starts switched off; it serves
        // speakers who have a picture but no figure.
        var speaker = new SceneObject("Speaker")
        {
            Components = { new ClipArea(), new DialogueSpeaker().As(out var figure) },
            Children = { Kit.Image(null, 340, 340).Named("Portrait").At(Place.Bottom(120, 340, 340)).Part(out Image portrait).Off() },
        };
        // The names "Box", "Left" and "Right" are part of the paths in Side. The sign of the
        // pointer's offset chooses the edge it is measured from: 420 from the left, -420 from the
        // right.
        var box = new SceneObject("Box")
        {
            Components = { new Image { Picture = Kit.Piece("dialogue") } },
            Children = { Pointer("Left", 420), Pointer("Right", -420), text, next, plate },
        };
        // Starts inactive, and HidesHud follows the dialog's being enabled and disabled.
        // DialogueFrame has to sit on this root: the speaker looks for it among its parents, and
        // ZevraMenuDialog gets it from the active dialog to make room for options.
        return new SceneObject("SayDialog")
        {
            Active = false,
            Components =
            {
                new Canvas { SortingOrder = SayOrder },
                new CanvasGroup(),
                new Animator { Controller = Opening },
                new ZevraTextAnimWriter { Target = story, textAnimator = typewriter }.As(out var writer),
                new WriterAudio { Typing = Assets.Load<AudioClip>("audio/SFX_Pop1") },
                new ZevraTextAnimSayDialog
                {
                    NameText = name, StoryText = story, characterNameBackground = background, textAnimator = typewriter, NextSign = next, setFont = true,
                    Speaker = hasSpeaker ? figure : null, CharacterImage = portrait,
                },
                new DialogueFrame { Box = box, Speaker = speaker },
                new HidesHud(),
            },
            Children =
            {
                new SceneObject("Veil")
                {
                    // Fills the window and catches the pointer even when its tint is clear, so a
                    // tap beside the box still reaches the DialogInput here.
                    Layout = Place.Fill(),
                    Components = { new Panel { Tint = hasSpeaker ? Dimmed : Color.Clear, CatchesPointer = true }, new DialogInput { Writer = writer } },
                },
                new SceneObject("Front") { Layout = Place.Fill(), Children = { speaker, box } },
            },
        };
    }

    /// <summary>Points up to an actor on the stage: turned over its upper edge, which reaches 12 into the box.</summary>
    private static SceneObject Pointer(string name, float x) => new(name)
    {
        Layout = x > 0 ? Place.TopLeft(x, 12, 64, 52) : Place.TopRight(-x, 12, 64, 52),
        Scale = new(1, -1),
        Components = { new Image { Picture = Kit.Piece("bubble-tail"), Tint = Palette.Cream } },
    };

    /// <summary>
    /// Both pointers are set in every state, so entering one leaves nothing over from the last:
    /// Side(1, 0) shows the left and hides the right.
    /// </summary>
    private static AnimationClip Side(float left, float right) => new()
    {
        { "Front/Box/Left", Channel.Alpha, AnimationCurve.Constant(left) },
        { "Front/Box/Right", Channel.Alpha, AnimationCurve.Constant(right) },
    };

    private static SceneObject MenuDialog()
    {
        // The column's gap and the title's height come from ZevraMenuDialog because MakeRoom adds
        // up the same numbers; other values here would make the reserved height wrong.
        var options = new SceneObject("Options")
        {
            Layout = Place.Fill(),
            Components = { new Column { Gap = ZevraMenuDialog.Gap } },
            Children = { Kit.Text("", TextStyles.Number with { Size = 40 }).Named("Title").At(Place.TopStrip(0, ZevraMenuDialog.TitleHeight)).Part(out Label title).Off() },
        };
        // Its canvas sorts at 51, one above the speech dialog's 50, so the options lie over the
        // veil that catches the pointer. Each template's type name is also the button's menuType,
        // which is reported as "Type" when the player chooses.
        return new SceneObject("MenuDialog")
        {
            Active = false,
            Components =
            {
                new Canvas { SortingOrder = MenuOrder },
                new CanvasGroup(),
                new DialogueFrame { Options = options },
                new ZevraMenuDialog
                {
                    ButtonGroup = options,
                    TitleText = title,
                    OptionTemplates = [Option("Normal"), Option("Ad", "video"), Option("Premium", "shard"), Option("WithIcon", "chat"), Option("Special", "heart")],
                },
            },
            Children = { options },
        };
    }

    /// <summary>A kind of option, with the icon that it has when it brings none of its own.</summary>
    private static Template Option(string type, string icon = "") => new(type, () =>
    {
        // ShowDetails finds "Coin" and "Price" by name among the children of the price's parent
        // and hides both when the option is free of a price, so they must stay siblings with these
        // names. It also hides the icon if neither the option nor its kind has a picture.
        var face = new SceneObject("Face")
        {
            Layout = Place.Fill(40, 10, 40, 22),
            Components = { new Row { Gap = 20 } },
            Children =
            {
                Kit.Image(icon.Length > 0 ? Kit.IconPicture(icon) : null, 60, 60).Named("Icon").Part(out Image picture),
                Kit.Text("", TextStyles.Heading).At(Place.Fill()).Part(out Label title),
                Kit.Icon("coin", 52).Named("Coin").Part(out Image currency),
                Kit.Text("", TextStyles.Heading).Named("Price").Part(out Label price),
            },
        };
        // One label serves as both Label and Title, so the text on the button is the one reported
        // as the player's response.
        return new SceneObject(type)
        {
            Layout = Place.TopStrip(0, ZevraMenuDialog.OptionHeight),
            Components =
            {
                new Image(),
                new MenuDialogButton { Look = Looks.Choice, Face = face, Label = title, Title = title, Icon = picture, Price = price, Currency = currency, menuType = type, Sound = "SFX_Tap" },
            },
            Children = { face },
        };
    });
}
