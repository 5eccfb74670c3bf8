using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>The artists' tables name only what is there.</summary>
public sealed class CharacterArtTests
{
    [Fact]
    public void Everybody_wears_items_that_have_pictures()
    {
        var table = CharacterTable.Current;
        foreach (var look in table.Idols.Select(i => i.Look).Concat(table.Fans.Concat(table.Vendors).Append(table.OfferFan).Select(f => f.Look)).Append(table.Avatar.Look))
            foreach (var zone in Enum.GetValues<FigureZone>().Where(z => look.ItemFor(z) != 0))
            {
                var item = Wardrobe.Current.Find(look.ItemFor(zone));
                Assert.True(item?.Zone == zone, $"{look} has no {zone}");
            }
        foreach (var item in Wardrobe.Current.Items)
            Assert.True(Wardrobe.Current.PicturesOf(item).Any(p => p is not null), $"Item {item.Id} has no picture.");
        foreach (var part in FigureRig.Current.Parts)
            Assert.True(Wardrobe.Current.Items.Exists(item => item.Zone == part.Zone && CharacterFiles.PictureOf(item.Id, part) is not null), $"Nobody has drawn any {part}.");
    }

    [Fact]
    public void Moods_clips_and_hats_name_pictures_that_exist()
    {
        var table = CharacterTable.Current;
        var moods = FigureClips.All.SelectMany(c => c.Faces).Select(f => f.Mood).OfType<string>().Concat(table.EyeMoods.Values.SelectMany(m => m.Keys)).Distinct();
        Assert.All(moods, mood => Assert.Contains(mood, table.Moods.Keys));

        var eyes = table.Moods.Values.Select(m => m.Eyes).Concat(table.EyeMoods.Values.SelectMany(m => m.Values));
        Assert.All(eyes, id => Assert.NotNull(Pictures.Find($"art/characters/{id}_F_Eyes")));
        var mouths = table.Moods.Values.Select(m => m.Mouth).Concat(FigureClips.All.SelectMany(c => c.Faces).Select(f => f.Mouth).Where(id => id != 0));
        Assert.All(mouths, id => Assert.NotNull(Pictures.Find($"art/characters/{id}_F_Mouth")));
        Assert.All(Wardrobe.Current.UnderHat.Values.SelectMany(h => h.Values), id => Assert.NotNull(Pictures.Find($"art/characters/{id}_F_Fringe")));
        Assert.All(FigureClips.All.SelectMany(c => c.Props), prop => Assert.True(prop.Picture.Size.X > 0));
    }

    [Fact]
    public void Effects_show_pictures_that_exist()
    {
        var styles = typeof(Effects).GetProperties().Select(p => (ParticleStyle)p.GetValue(null)!);
        Assert.All(styles.SelectMany(s => s.Pictures), path => Assert.NotNull(Pictures.Find(path)));
    }

    [Fact]
    public void Loops_end_where_they_begin()
    {
        FigurePose start = new(), end = new();
        foreach (var clip in FigureClips.All.Where(c => c.Loop))
        {
            clip.Sample(0, start);
            clip.Sample(clip.Length - 0.0005f, end);
            for (var i = 0; i < start.Bones.Length; i++)
            {
                Assert.True(Math.Abs(start.Bones[i].Turn - end.Bones[i].Turn) < 1, $"{clip.Name}: {(FigureBone)i} turns");
                Assert.True(Math.Abs(start.Bones[i].Y - end.Bones[i].Y) < 1, $"{clip.Name}: {(FigureBone)i} jumps");
            }
        }
    }
}
