using Encore.Engine;

namespace Encore.Game;

/// <summary>The card of a stage as it stands beside its milestones.</summary>
internal static class StageCard
{
    private static readonly (float X, float Y, float Size, float Angle)[] Strewn =
        [(-0.4f, 0.4f, 70, -14), (0.36f, 0.44f, 54, 12), (-0.42f, -0.02f, 48, 20), (0.42f, 0.1f, 76, -8), (-0.1f, 0.47f, 40, 8)];

    public static SceneObject Declare(out ProgressPreviewDisplay card)
    {
        var pieces = new Image[Strewn.Length];
        var pattern = new SceneObject("Pattern") { Layout = Place.Fill(), Components = { new ClipArea { CornerRadius = 32 } } };
        for (var i = 0; i < Strewn.Length; i++)
        {
            var (x, y, size, angle) = Strewn[i];
            var piece = Kit.Image(null, size, size).Part(out pieces[i]);
            piece.Layout = new RectLayout { Anchor = new(0.5f + x, 0.5f + y), Size = new(size) };
            piece.Angle = angle;
            pattern.Children.Add(piece);
        }
        var description = Kit.Paragraph("", TextStyles.Small.Centered()).At(Place.Fill(16, 0, 16, 0)).Part(out Label about);
        about.VerticalAlign = VerticalAlign.Middle;
        var plate = new SceneObject("StageCard")
        {
            Components = { new Panel { CornerRadius = 32, CatchesPointer = true }.As(out var ground), new Button() },
            Children =
            {
                pattern,
                Kit.Glow().At(Around(0.5f, 1, 0, -181), Around(0, 0.5f, 107, 0)).As(out var glow),
                Kit.Text("", TextStyles.Heading with { Size = 44, Align = TextAlign.Center }).Part(out Label title)
                    .At(Place.TopStrip(24, 60, 20, 20), Place.TopStrip(20, 60, 220, 20)),
                Kit.Image(null, 170, 170).Part(out Image reward).At(Place.Top(96, 170, 170), Place.Left(22, 170, 170)),
                new SceneObject("Description")
                {
                    Components = { new Panel { CornerRadius = 24 }.As(out var paper) },
                    Children = { description },
                }.At(Place.BottomStrip(16, 170, 16, 16), Place.Fill(220, 92, 16, 16)),
            },
        };
        card = new ProgressPreviewDisplay
        {
            pattern = pieces,
            background = ground,
            completedOverlay = glow,
            title = title,
            reward = reward,
            description = about,
            descriptionBackground = paper,
        };
        return plate.With(card).At(Place.Center(380, 516), Place.TopStrip(0, 230));
    }

    /// <summary>What turns must turn around its middle.</summary>
    private static RectLayout Around(float anchorX, float anchorY, float x, float y) => new() { Anchor = new(anchorX, anchorY), Size = new(280), Position = new(x, y) };
}
