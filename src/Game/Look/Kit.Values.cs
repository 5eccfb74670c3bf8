using Encore.Engine;

namespace Encore.Game;

public static partial class Kit
{
    /// <summary>A progress bar in pink, mint, sun or lavender.</summary>
    public static SceneObject Bar(string color, float value = 0, string text = "")
    {
        var bar = new SceneObject("Bar")
        {
            Layout = Place.Center(250, 40),
            Components = { new ProgressBar { Track = Piece("bar-track"), Fill = Piece($"bar-fill-{color}"), Value = value, FollowTime = 0.5f } },
        };
        if (text.Length > 0) bar.Children.Add(Text(text, TextStyles.Number).At(Place.Fill(8, 0, 8, 2)));
        return bar;
    }

    /// <summary>A counter of the top bar, its icon hanging over the left end.</summary>
    /// <param name="right">The room left free on its right end.</param>
    public static SceneObject Pill(string icon, string value, float right = 20) => Frame("hud-pill",
        Icon(icon, 80).At(Place.Left(-24, 80, 80)),
        Text(value, TextStyles.Heading.Centered()).Named("Value").At(Place.Fill(60, 4, right, 10))).At(Place.Center(250, 72));

    /// <summary>A count on something's corner that wants to be seen.</summary>
    public static SceneObject Badge(string text) => Tag("badge", text, TextStyles.Number);

    /// <summary>A badge that hops now and then: something waits behind its button.</summary>
    public static SceneObject Alert(string text = "!")
    {
        var badge = Badge(text).Named("Alert");
        badge.Components.Add(new Animator { Controller = Hopping });
        return badge;
    }

    private static AnimatorController Hopping { get; } = new()
    {
        new AnimatorState("Hop", new AnimationClip(4)
        {
            { "", Channel.Y, new AnimationCurve((3.2f, 0, Easing.OutQuad), (3.35f, 18, Easing.InQuad), (3.5f, 0, Easing.OutQuad), (3.6f, 7, Easing.InQuad), (3.7f, 0)) },
        }) { Next = "Hop" },
    };

    /// <summary>Something worth knowing about somebody, in a word. It stands in a row.</summary>
    public static SceneObject Chip(SceneObject sign, out Label word, float indent = 5) => new SceneObject("Chip")
    {
        Layout = Place.Center(0, 60),
        Components = { new Panel { Tint = Palette.Peach, CornerRadius = 30 }, new Row { Gap = 8, Padding = new(indent, 0, 18, 2) } },
    }.With(sign, Text("", TextStyles.Strong with { Size = 25 }).Part(out word));

    /// <summary>How many are left or owned.</summary>
    public static SceneObject Count(string text) => Tag("count", text, TextStyles.Strong with { Size = 24, Color = Color.White, Align = TextAlign.Center });

    /// <summary>A price cut, or that something is new or free.</summary>
    public static SceneObject SaleBadge(string text)
    {
        var badge = Frame("badge-sale", Text(text, TextStyles.Strong.Centered()).At(Place.Fill(9, 18, 9, 18)));
        badge.Angle = 10;
        return badge;
    }

    /// <summary>A dot for each page. Their lit sides are handed out: switch on that of the page on show.</summary>
    public static SceneObject Dots(SceneObject[] lit)
    {
        var row = Row(20).Named("Dots");
        for (var i = 0; i < lit.Length; i++) row.Children.Add(Frame("dot-off", lit[i] = Frame("dot-on").At(Place.Fill())));
        return row;
    }

    /// <summary>A short message, its icon hanging over the left end. A long one has room for two lines.</summary>
    public static SceneObject Note(string icon, string text)
    {
        var picture = Piece("note");
        return new SceneObject("Note")
        {
            Layout = Place.Center(0, picture.Size.Y),
            Components = { new Image { Picture = picture }, new Row { Gap = 24, FitsWidth = true, Padding = picture.Content with { Left = 100 }, Largest = new(900, 104) } },
            Children =
            {
                Icon(icon, 88).At(Floating(Place.Left(-16, 88, 88, 4))),
                Text(text, TextStyles.Heading.Centered() with { LineHeight = 40 }).At(Place.LeftStrip(0, 0)),
            },
        };
    }

    /// <summary>Somebody's name on a coloured plate that is as wide as it needs.</summary>
    /// <param name="longestName">Above 0, a name that is longer runs through the plate.</param>
    public static SceneObject NamePlate(string name, float textSize = 38, float narrowest = 248, float longestName = 0)
    {
        var piece = Piece("name-plate");
        var style = TextStyles.Number with { Size = textSize };
        return new SceneObject("Plate")
        {
            Layout = Place.Center(0, piece.Size.Y),
            Components =
            {
                new Image { Picture = piece, Tint = Palette.Lavender },
                new Row { FitsWidth = true, Pack = Pack.Center, Padding = piece.Content, Smallest = new(narrowest, piece.Size.Y), Largest = new(640, piece.Size.Y) },
            },
            Children =
            {
                Frame("name-plate-top").At(new RectLayout { Floats = true, AnchorMax = new(1), AnchorMin = new(0) }),
                (longestName > 0 ? Marquee(name, style, longestName) : Text(name, style)).Named("Name"),
            },
        };
    }

    /// <summary>A ring that empties with the time; see <see cref="TimerRing"/>.</summary>
    public static SceneObject Ring(float share = 1)
    {
        var ring = Ring(out var fill);
        fill.Object.Components.Add(new TimerRing { Share = share });
        return ring;
    }

    /// <summary>A ring that fills clockwise, as far as the caller says.</summary>
    public static SceneObject Ring(out Image fill, string color = "ring-fill") => Frame("ring-track",
        new SceneObject("Fill") { Layout = Place.Fill(), Components = { new Image { Picture = Piece(color), Fill = FillMode.Clockwise }.As(out fill) } });

    /// <summary>Over a place where something takes its time: a ring, what goes on, and the time that is left. Its tip points at the place.</summary>
    public static SceneObject TimerBubble(SceneObject ring, string icon)
    {
        var bubble = Frame("timer-bubble",
            ring.At(Place.Top(20, 128, 128)),
            Icon(icon, 64).At(Place.Top(52, 64, 64)),
            Count("00:00").Named("Time").At(Place.Top(124, 0, 52)));
        bubble.Layout!.Pivot = new(0.5f, 8 / 200f);
        return bubble;
    }

    /// <summary>What somebody or something in the world has to offer or to ask. Its tip points at its place.</summary>
    public static SceneObject CareBubble(string icon)
    {
        var bubble = Frame("care-bubble", Icon(icon, 72).At(Place.Top(22, 72, 72)));
        bubble.Layout!.Pivot = new(0.5f, 4 / 146f);
        return bubble;
    }

    /// <summary>Broad rays around the middle of a screen or a picture, turning slowly.</summary>
    public static SceneObject LightRays(Color color) => new("Rays")
    {
        Layout = Place.Center(2800, 2800),
        Components = { new LightRays { Tint = color }, new Turning { SecondsPerTurn = 40 } },
    };

    /// <summary>Light that turns behind what waits to be collected.</summary>
    public static SceneObject Glow() => Frame("glow").With(new Turning());

    /// <summary>Effects are made for the world, where a unit is that many of the interface's.</summary>
    public const float WorldUnit = 200;

    public static SceneObject Effect(ParticleStyle style, bool playsAtOnce = true, bool realTime = false) => new("Effect")
    {
        Layout = Place.Center(0, 0),
        Scale = new(WorldUnit),
        Components = { new ParticleEmitter { Style = style, PlaysAtOnce = playsAtOnce, RealTime = realTime } },
    };

    /// <summary>Something that bursts out when its emitter is played, at no place in the line of its neighbours.</summary>
    public static SceneObject Burst(ParticleStyle style) => Effect(style, playsAtOnce: false).Named("Burst").At(Floating(Place.Center(0, 0)));

    private static SceneObject Tag(string piece, string text, TextStyle style)
    {
        var picture = Piece(piece);
        return new SceneObject(piece)
        {
            Layout = Place.Center(0, picture.Size.Y),
            Components = { new Image { Picture = picture }, new Row { FitsWidth = true, Pack = Pack.Center, Padding = picture.Content, Smallest = picture.Size } },
            Children = { Text(text, style) },
        };
    }
}
