using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Five idols side by side, and below them the venues that they have conquered.</summary>
internal static class TourFinaleScreen
{
    private const float VenueSize = 130;

    /// <summary>Where they stand, in the units of their figures. Whoever is further back is drawn first.</summary>
    private static readonly Vector2[] Places = [new(0, 0), new(-0.4f, 0.04f), new(0.4f, 0.04f), new(-0.75f, 0.09f), new(0.75f, 0.09f)];

    public static SceneObject Declare()
    {
        var cast = new DressCharacter[Places.Length];
        var people = new SceneObject("Cast");
        for (var i = Places.Length - 1; i >= 0; i--)
        {
            var person = DressedFigure.Idol().Part(out cast[i]);
            (person.Position, person.Scale) = (new(Places[i], 0), new(0.74f));
            people.Children.Add(person);
        }
        var venues = Kit.Row(22).Named("Venues").With(new CanvasGroup()).At(Place.Center(900, VenueSize, 0, -462));
        foreach (var venue in Tour.Venues)
        {
            var picture = HallArt.PictureOf("map_" + venue.tourSite);
            venues.With(Kit.Image(picture, VenueSize * picture.Size.X / picture.Size.Y, VenueSize).With(Kit.Icon("check", 56).At(Place.BottomRight(-8, -8, 56, 56))));
        }
        var ribbon = RevealStage.Ribbon(out var name);
        name.Text = "@Tour_FinaleRibbon";

        var popup = new TourFinale { anim = new Animator { Controller = Movement }, cast = cast, openSFX = "", closeSFX = "" };
        var show = RevealStage.Show(popup.anim, popup.Leave, popup.Leave, RevealStage.Middle(people, ribbon).With(venues)).With(
            RevealStage.Confetti(),
            Kit.Text("@Tour_Finale", TextStyles.Reveal with { Size = 92, LineHeight = 104, Outline = Palette.Ink }).Named("Title").With(new CanvasGroup())
                .At(Place.Center(1100, 110, 0, 372), Place.Center(1000, 110, 0, 780)),
            RevealStage.Hooray(popup.Leave).At(Place.BottomRight(36, 32, 300, 108), Place.Center(300, 108, 0, -560)));
        return new SceneObject(TourFinale.PopupName)
        {
            Active = false,
            Layout = Place.Fill(),
            Components = { new Canvas { SortingLayer = SortingLayers.UI, SortingOrder = RevealStage.InFront }, popup },
            Children = { show },
        };
    }

    private static AnimatorController Movement { get; } = MakeMovement();

    private static AnimatorController MakeMovement()
    {
        var opening = RevealStage.Opening(0.3f, "Title", "Middle/Venues");
        opening.Add("Button", Channel.Alpha, new AnimationCurve((2.4f, 0), (2.55f, 1)));
        return new AnimatorController
        {
            new AnimatorState("Opening", opening) { Next = "Shown" },
            new AnimatorState("Shown"),
            new AnimatorState("Leaving", RevealStage.Leaving),
            Transition.On("Exit", "Leaving"),
        };
    }
}
