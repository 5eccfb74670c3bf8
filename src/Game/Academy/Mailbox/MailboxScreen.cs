/*
 * Builds the mailbox's object tree around one MailboxController, placed at the academy's "mailbox"
 * prop. The controller, its label and its animator are made first, then hung into the tree, so
 * that it writes to the very label shown on the plate. It fires the triggers "Off", "Non" and
 * "Ready", and Movement answers each with a clip that switches parts on and off by path. Object
 * names, clip paths and trigger names must therefore change together.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The box on an academy's grounds, with what shows over it.</summary>
internal static class MailboxScreen
{
    /// <summary>
    /// The index of a place becomes the name of its letter object, and Hovering finds the letter by
    /// that name.
    /// </summary>
    private static readonly Vector3[] Letters = [new(-0.62f, 0.95f, 0), new(0.62f, 1.12f, 0), new(-0.66f, 0.4f, 0), new(0.6f, 0.5f, 0)];

    public static SceneObject Declare(AcademyArt academy, bool needsVideo = false)
    {
        // Throws for an academy whose front has no prop named "mailbox".
        var place = academy.Front.First(static prop => prop.Name == "mailbox").At;
        var mailbox = new MailboxController { displayTimer = new Label(), animator = new Animator { Controller = Movement } };
        // Set before the controller is created in a scene, because its OnCreate shows or hides the
        // badge by this flag.
        mailbox.useAd = needsVideo && ServiceSettings.Current.isRewardedVideoAndroidEnabled;
        mailbox.adIcon = Kit.Frame("visitor-badge").At(Kit.Floating(Place.TopRight(-40, -44, 72, 76)));
        mailbox.adIcon.Get<Image>()!.CatchesPointer = true;
        // The controller switches the whole plate off while the player decorates. No clip touches
        // the plate itself, only the canvas above it and parts within it.
        var plate = mailbox.sign = Plate(mailbox);
        // The badge comes and goes with the bubble: a closed box offers no video.
        plate.Find("Bubble")!.Children.Add(mailbox.adIcon);
        return new SceneObject("Mailbox")
        {
            Position = new(place, place.Y),
            Components =
            {
                new NGenericSceneRootObject(), new SortingGroup { SortingLayer = "Mid" },
                new BoxCollider { Size = new(0.9f, 1.4f), Offset = new(0, 0.75f) }, mailbox.animator, mailbox,
            },
            Children =
            {
                Picture("Glow", Kit.Piece("glow"), 0.9f, new(0, 0.75f, 0)).With(new Turning()),
                Picture("Box", SceneryArt.PictureOf("mailbox"), 1, default, 1),
                new SceneObject("Letters").With([.. Letters.Select(static (at, i) => Picture($"{i}", Kit.IconPicture("mail"), 0.22f, at, 2))]),
                new SceneObject("Canvas")
                {
                    Position = new(0, 1.55f, 0),
                    Components = { new Canvas { Space = CanvasSpace.World }, new YieldsToHud() },
                    Children = { new SceneObject("Sign") { Layout = Place.Center(0, 0), Components = { new ScreenSized() } }.With(plate) },
                },
            },
        };
    }

    /// <summary>One line of text, in the dark while the box is closed, in a bubble when it is full.</summary>
    private static SceneObject Plate(MailboxController mailbox)
    {
        // "Closed", "Bubble" and "Clock" are switched by the clips. "Time" is in none of them: the
        // controller turns it on and off itself.
        var plate = new SceneObject("Plate")
        {
            Layout = Place.Center(0, 84, 0, 44),
            Components = { new Row { FitsWidth = true, Gap = 8, Pack = Pack.Center, Padding = new(28, 4, 28, 12) } },
            Children =
            {
                new SceneObject("Closed")
                {
                    Layout = Kit.Floating(Place.Fill(0, 6, 0, 6)),
                    Components = { new Panel { Tint = Palette.Ink, CornerRadius = 24 } },
                    Children = { new SceneObject("Face") { Layout = Place.Fill(5, 5, 5, 5), Components = { new Panel { Tint = Palette.Night, CornerRadius = 19 } } } },
                },
                new SceneObject("Bubble")
                {
                    Layout = Kit.Floating(Place.Fill()),
                    Components = { new Image { Picture = Kit.Piece("bubble"), CatchesPointer = true } },
                    Children = { new SceneObject("Tail") { Layout = Place.Bottom(-40, 64, 52), Components = { new Image { Picture = Kit.Piece("bubble-tail"), CatchesPointer = true } } } },
                },
                Kit.Icon("clock", 52).Named("Clock"),
                new SceneObject("Time") { Components = { mailbox.displayTimer } },
            },
        };
        return plate;
    }

    private static SceneObject Picture(string name, Picture picture, float scale, Vector3 place, int order = 0) => new(name)
    {
        Position = place,
        Scale = new(scale),
        Components = { new SpriteRenderer { Picture = picture, SortingOrder = order } },
    };

    /// <summary>
    /// Must stay below Letters: static initializers run in textual order, and Hovering reads that
    /// array while this one is built. "Ready" names itself as next, so its 2.4 seconds repeat until
    /// another trigger comes.
    /// </summary>
    private static AnimatorController Movement { get; } = new()
    {
        new AnimatorState("Off", Shows("")),
        new AnimatorState("Non", Shows("Canvas Closed Clock")),
        new AnimatorState("Ready", Hovering(Shows("Canvas Bubble Glow Letters", 2.4f))) { Next = "Ready" },
        Transition.On("Off", "Off"),
        Transition.On("Non", "Non"),
        Transition.On("Ready", "Ready"),
    };

    /// <summary>Shows the named parts and hides the others.</summary>
    private static AnimationClip Shows(string parts, float length = 0)
    {
        var clip = new AnimationClip(length);
        // Every clip sets all six paths, by the last part of each: "Canvas/Sign/Plate/Clock" looks
        // for "Clock", which "Canvas Closed Clock" contains, so it shows from 0. "Bubble" is
        // missing there and gets a time that never comes. The search matches substrings, so no
        // name may be contained in another.
        foreach (var path in (ReadOnlySpan<string>)["Glow", "Letters", "Canvas", "Canvas/Sign/Plate/Closed", "Canvas/Sign/Plate/Clock", "Canvas/Sign/Plate/Bubble"])
            clip.Add(path, AnimationClip.Active(parts.Contains(path[(path.LastIndexOf('/') + 1)..], StringComparison.Ordinal) ? 0 : float.MaxValue));
        return clip;
    }

    private static AnimationClip Hovering(AnimationClip clip)
    {
        for (var i = 0; i < Letters.Length; i++)
        {
            // Neighbours move against each other: even letters start low, odd ones high.
            var (up, tilt) = (i % 2 == 0 ? 0.07f : -0.07f, i % 2 == 0 ? 9 : -11);
            // Ends where it began, at the clip's full 2.4 seconds, so the repeat shows no jump.
            clip.Add($"Letters/{i}", Channel.Y, new AnimationCurve((0, -up, Easing.InOutSine), (1.2f, up, Easing.InOutSine), (2.4f, -up)));
            clip.Add($"Letters/{i}", Channel.Angle, new AnimationCurve((0, tilt, Easing.InOutSine), (1.2f, tilt / 2f, Easing.InOutSine), (2.4f, tilt)));
        }
        // One squash and stretch in the first 0.45 seconds of each round.
        clip.Add("Box", Channel.ScaleY, new AnimationCurve((0, 1, Easing.OutQuad), (0.12f, 0.94f, Easing.OutQuad), (0.3f, 1.05f, Easing.InOutSine), (0.45f, 1)));
        return clip;
    }
}
