using System.Security.Cryptography;

namespace Encore.Engine.Tests;

public sealed class SaveFileTests : IDisposable
{
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    private string Current => Path.Combine(folder.Path, "preferences");

    private PreferenceStore Open() => new(new Storage(folder.Path), onWorker: false);

    private void Save(params ReadOnlySpan<int> numbers)
    {
        using var store = Open();
        foreach (var number in numbers)
        {
            store.Set("n", number);
            store.Save();
        }
    }

    /// <summary>Starts the program: the number must be in the save, and the player be told of this trouble or of none.</summary>
    private void AssertLoads(int? number, SaveTrouble? trouble = null)
    {
        using var store = Open();
        Assert.Equal(number, (int?)store.Get("n"));
        Assert.Equal(trouble, store.TryTakeNotice(out var notice) ? notice.Trouble : null);
        Assert.False(store.TryTakeNotice(out _));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whatever_operation_fails_the_old_or_the_new_state_loads(bool forGood)
    {
        var (operations, failing, old) = (0, 0, 3);
        Save(1, 2, old);
        do
        {
            failing++;
            operations = 0;
            var storage = new Storage(folder.Path);
            using (var store = new PreferenceStore(storage, onWorker: false))
            {
                storage.BeforeStep = _ =>
                {
                    if (++operations == failing || forGood && operations > failing) throw new IOException("broken");
                };
                store.Set("n", old + 1);
                store.Save();
            }
            using (var store = Open())
            {
                Assert.False(store.TryTakeNotice(out var notice), notice.Text);
                Assert.InRange((int)store.Get("n")!, old, old + 1);
            }
            Save(++old);
        }
        while (operations >= failing);
        Assert.InRange(failing, 8, 30);
    }

    [Fact]
    public void A_damaged_save_is_kept_and_the_newest_good_state_loads()
    {
        Save(1, 2, 3);
        new Storage(folder.Path).Write("preferences", new byte[500]);
        AssertLoads(2, SaveTrouble.Restored);
        Assert.Equal(new byte[500], File.ReadAllBytes(Assert.Single(Directory.EnumerateFiles(folder.Path, "*.damaged-*"))));
        Save(4);
        AssertLoads(4);
    }

    [Fact]
    public void A_save_that_was_forged_is_put_aside_like_a_damaged_one()
    {
        Save(1, 2);
        var forged = SaveFormat.Write([new("n", 50)]);
        // Where the first key tells its length.
        forged.AsSpan(24, 6).Fill(0xFF);
        SHA256.HashData(forged.AsSpan(..^32), forged.AsSpan(^32..));
        new Storage(folder.Path).Write("preferences", forged);
        AssertLoads(1, SaveTrouble.Restored);
        Assert.Equal(forged, File.ReadAllBytes(Assert.Single(Directory.EnumerateFiles(folder.Path, "*.damaged-*"))));
    }

    [Fact]
    public void A_damaged_save_that_cannot_be_put_aside_is_never_replaced()
    {
        var storage = new Storage(folder.Path);
        storage.Write("preferences", new byte[500]);
        storage.BeforeStep = static step =>
        {
            if (step == StorageStep.Rename) throw new IOException("read-only");
        };
        using var store = new PreferenceStore(storage, onWorker: false);
        Assert.True(store.TryTakeNotice(out var notice));
        Assert.Equal((SaveTrouble.CannotPutAside, "read-only", false), (notice.Trouble, notice.Detail, store.Keeps));
    }

    [Fact]
    public void No_damage_crashes_the_start_or_goes_unnoticed()
    {
        Save(1);
        var random = new Random(5);
        var good = File.ReadAllBytes(Current);
        for (var i = 0; i < 300; i++)
        {
            var bad = good.ToArray();
            if (i % 3 == 0) bad = bad[..random.Next(bad.Length)];
            else bad[random.Next(bad.Length)] ^= (byte)random.Next(1, 256);
            Assert.Equal(SaveState.Damaged, SaveFormat.Read(bad, out _));
        }
        new Storage(folder.Path).Write("preferences", good[..^1]);
        AssertLoads(null, SaveTrouble.Lost);
    }

    [Fact]
    public void A_save_of_a_newer_version_is_refused_and_left_as_it_is()
    {
        Save(1, 2);
        var newer = SaveFormat.Write([new("n", 50)], SaveFormat.Version + 1);
        new Storage(folder.Path).Write("preferences", newer);
        AssertLoads(null, SaveTrouble.NewerVersion);
        Save(3);
        Assert.Equal(newer, File.ReadAllBytes(Current));
    }

    [Fact]
    public void Earlier_states_of_about_ten_minutes_an_hour_and_a_day_are_kept()
    {
        var storage = new Storage(folder.Path);
        using var file = new SaveFile(storage);
        // A long day of play with a save every 20 minutes, for which the files move into the past.
        for (var minute = 0; minute < 26 * 60; minute += 20)
        {
            foreach (var path in Directory.EnumerateFiles(folder.Path)) File.SetLastWriteTimeUtc(path, File.GetLastWriteTimeUtc(path).AddMinutes(-20));
            file.Write([]);
        }
        double Age(string name) => (storage.WrittenAt("preferences") - storage.WrittenAt($"preferences.{name}")).TotalMinutes;
        Assert.InRange(Age("previous"), 19, 21);
        Assert.InRange(Age("minutes"), 19, 41);
        Assert.InRange(Age("hour"), 39, 101);
        Assert.InRange(Age("day"), 59, 26 * 60);
    }
}
