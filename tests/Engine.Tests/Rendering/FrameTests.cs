using System.Numerics;

namespace Encore.Engine.Tests;

// The stage's window is 200 × 100 pixels; a world unit takes 10 of them and the world's origin lies at (100, 50).
public sealed class FrameTests : IDisposable
{
    private static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Groups_fade_and_clip_areas_cut_what_lies_below_them()
    {
        stage.Add(new SceneObject("hud")
        {
            Components = { new Canvas() },
            Children =
            {
                new SceneObject("list")
                {
                    Layout = Place.BottomLeft(0, 0, 540, 1080),
                    Components = { new ClipArea(), new CanvasGroup { Alpha = 0.5f } },
                    Children =
                    {
                        new SceneObject("row") { Layout = Place.BottomLeft(0, 0, 2000, 1080), Components = { new Patch { Tint = Red } } },
                        new SceneObject("lifted")
                        {
                            Layout = Place.BottomLeft(0, 0, 2000, 540),
                            Components = { new Canvas { SortingLayer = "OverUI" }, new CanvasGroup { Alpha = 0 }, new Patch { Tint = Green } },
                        },
                    },
                },
            },
        });
        var shot = stage.Capture();
        Assert.Equal("dark red", shot.At(10, 10));
        Assert.Equal("black", shot.At(60, 10));

        Scenes.Find("lifted")!.Get<CanvasGroup>()!.Remove();
        Scenes.Find("list")!.Get<CanvasGroup>()!.Alpha = 1;
        stage.Host.Step();
        shot = stage.Capture();
        Assert.Equal("green", shot.At(150, 10));
        Assert.Equal("red", shot.At(10, 90));
        Assert.Equal("black", shot.At(60, 90));
    }

    [Fact]
    public void A_sprite_stands_on_its_pivot_mirrors_about_it_and_turns_grey()
    {
        var picture = Stage.Paint(20, 10, (x, _) => x < 10 ? Red : Blue);
        picture.Pivot = new Vector2(0, 0);
        var o = stage.Add(new SceneObject("sprite") { Components = { new SpriteRenderer { Picture = picture }.As(out var sprite) } });
        Assert.Equal("red blue black", Row(105, 115, 95));
        sprite.FlipX = true;
        Assert.Equal("black red blue", Row(105, 95, 85));
        o.Scale = new Vector2(-1, 1);
        Assert.Equal("red blue black", Row(105, 115, 95));
        sprite.IsGrey = true;
        Assert.NotEqual("red", stage.Capture().At(105, 55));
        sprite.Picture = null;
        Assert.Equal("black", stage.Capture().At(105, 55));

        string Row(params int[] columns)
        {
            var shot = stage.Capture();
            return string.Join(" ", columns.Select(x => shot.At(x, 55)));
        }
    }

    [Theory]
    [InlineData(MaskMode.None, 0f, "red red")]
    [InlineData(MaskMode.VisibleInside, 0f, "red black")]
    [InlineData(MaskMode.VisibleOutside, 0f, "black red")]
    [InlineData(MaskMode.VisibleInside, 1f, "black black")]
    public void Masks_decide_where_sprites_of_their_group_show(MaskMode mode, float cutoff, string expected)
    {
        stage.Add(new SceneObject("piece")
        {
            Components = { new SortingGroup() },
            Children =
            {
                new SceneObject("fill") { Scale = new Vector2(4, 1), Components = { new SpriteRenderer { Picture = Stage.Square(Red), Mask = mode } } },
                new SceneObject("mask") { Position = new Vector3(-1, 0, 0), Components = { new SpriteMask { Picture = Stage.Square(Blue), AlphaCutoff = cutoff } } },
            },
        });
        stage.Add(new SceneObject("stranger") { Components = { new SpriteMask { Picture = Stage.Square(Blue) } }, Scale = new Vector2(0.1f) });
        var shot = stage.Capture();
        Assert.Equal(expected, $"{shot.At(90, 50)} {shot.At(110, 50)}");
    }

    [Fact]
    public void A_masks_cut_off_drops_its_fainter_parts()
    {
        var ramp = Stage.Paint(40, 10, (x, _) => Color.White.WithAlpha((x + 0.5f) / 40));
        stage.Add(new SceneObject("mask") { Components = { new SpriteMask { Picture = ramp, AlphaCutoff = 0.5f }.As(out var mask) } });
        stage.Add(new SceneObject("fill") { Scale = new Vector2(4, 1), Components = { new SpriteRenderer { Picture = Stage.Square(Red), Mask = MaskMode.VisibleInside } } });
        var shot = stage.Capture();
        Assert.Equal("black red", $"{shot.At(95, 50)} {shot.At(107, 50)}");

        (mask.Picture, mask.Sweep) = (Stage.Paint(40, 10, (_, _) => Color.White), FillMode.FromLeft);
        shot = stage.Capture();
        Assert.Equal("red black", $"{shot.At(95, 50)} {shot.At(107, 50)}");
    }

    [Fact]
    public void Shapes_take_the_place_of_a_sprites_rectangle()
    {
        var shape = new SpriteShape([new(0, 0), new(1, 0), new(0, 1)], [0, 1, 2]);
        var o = stage.Add(new SceneObject("shape") { Scale = new Vector2(4), Components = { new SpriteRenderer { Shape = shape, Tint = Green }.As(out var sprite) } });
        var shot = stage.Capture();
        Assert.Equal("green black", $"{shot.At(85, 35)} {shot.At(115, 65)}");
        Assert.True(sprite.Contains(new Vector2(-0.4f, -0.4f)));
        Assert.False(sprite.Contains(new Vector2(0.4f, 0.4f)));
        (sprite.Picture, sprite.Tint) = (Stage.Square(Blue), Color.White);
        Assert.Equal("blue", stage.Capture().At(85, 35));
    }

    [Fact]
    public void The_star_wipe_runs_from_a_clear_to_a_covered_screen()
    {
        var wipe = new StarWipe { Cover = Blue, Rims = [] };
        stage.Add(new SceneObject("floor") { Scale = new Vector2(30), Components = { new SpriteRenderer { Picture = Stage.Square(Red) } } });
        stage.Add(new SceneObject("pass") { Components = { new ScreenPass { Material = wipe } } });
        Assert.True(wipe.Has("_Threshold"));
        Assert.False(wipe.Has("_Unknown"));

        Assert.Equal("red red", CornerAndMiddle(0, 1));
        Assert.Equal("blue red", CornerAndMiddle(0.7f, 1));
        Assert.Equal("blue blue", CornerAndMiddle(1, 1));
        Assert.Equal("blue blue", CornerAndMiddle(1, 0));
        Assert.Equal("red blue", CornerAndMiddle(0.3f, 0));

        string CornerAndMiddle(float threshold, float negative)
        {
            wipe.Set("_Threshold", threshold);
            wipe.Set("_Negative", negative);
            var shot = stage.Capture();
            return $"{shot.At(1, 1)} {shot.At(100, 50)}";
        }
    }

    [Fact]
    public void Copies_of_the_screen_count_from_below_and_can_leave_layers_out()
    {
        stage.Add(new SceneObject("low") { Position = new Vector3(0, -5, 0), Scale = new Vector2(30, 2), Components = { new SpriteRenderer { Picture = Stage.Square(Red) } } });
        stage.Add(new SceneObject("frame") { Components = { new Canvas() }, Children = { new SceneObject { Layer = 5, Layout = Place.Fill(), Components = { new Patch { Tint = Green } } } } });
        Assert.Equal("green", new Shot(ScreenCopy.Take(new Rect(0, 0, 20, 8))).At(0, 0));

        var copy = ScreenCopy.Take(new Rect(0, 0, 20, 12), ~(1 << 5));
        Assert.Equal((20, 12), (copy.Width, copy.Height));
        var shot = new Shot(copy);
        Assert.Equal("red black", $"{shot.At(3, 2)} {shot.At(3, 11)}");
    }

    private sealed class Faulty : Renderer
    {
        public override Rect Bounds => new(-1, -1, 2, 2);

        protected internal override void Draw(Painter painter)
        {
            painter.PushClip(new Rect(0, 0, 0.1f, 0.1f));
            throw new InvalidOperationException("broken");
        }
    }

    [Fact]
    public void A_renderer_that_fails_is_reported_once_and_spoils_nothing_else()
    {
        stage.Add(new SceneObject("broken") { Components = { new Faulty() } });
        stage.Add(new SceneObject("good") { Components = { new Patch { Tint = Red } } });
        Assert.Equal("red", stage.Capture().At(97, 47));
        Assert.Equal("red", stage.Capture().At(97, 47));
        Assert.Single(stage.Host.Errors);
    }

    [Fact]
    public void A_picture_covers_a_wall_with_copies_of_itself()
    {
        using var stage = new Stage();
        var paper = new RawImage { Picture = Stage.Paint(20, 10, (x, y) => y < 5 ? Green : x < 10 ? Red : Blue), Part = new Rect(-0.75f, 0.5f, 2, 1) };
        stage.Add(new SceneObject("Wall") { Components = { new Canvas() }, Children = { new SceneObject { Layout = Place.Fill(), Components = { paper } } } });
        var shot = stage.Capture();
        // A copy is 100 wide and begins at 75 and at -25: it shows its upper half first, then the next one's lower half.
        Assert.Equal(["red", "blue", "red", "blue", "red"], [shot.At(10, 25), shot.At(50, 25), shot.At(100, 25), shot.At(150, 25), shot.At(190, 25)]);
        Assert.Equal(["green", "green"], [shot.At(10, 75), shot.At(150, 75)]);
    }
}
