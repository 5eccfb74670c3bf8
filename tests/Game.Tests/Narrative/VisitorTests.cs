/*
 * Starts the game's own definition in a small scene with a camera and checks who stands in an
 * academy for a given date, answer, owned item or mode. Visit makes the host, sets its clock and
 * changes to the academy; the tests then click on visitors and ask IsThere and Says what came of
 * it. Both helpers read the scenes of the running host, so they need a Visit first. Hosts of one
 * test share a temporary folder, which lets a second run read what the first one saved.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>The game's own visitors, as a player meets them.</summary>
public sealed class VisitorTests : IDisposable
{
    private const int Campus = 3, Harbour = 4, DuoAtFence = 3101, DuoSings = 3102, Courier = 3103, SuperFan = 3104, Busker = 3106, DuoPractised = 3107, WinterStall = 3105, Lanterns = 4103;

    /// <summary>
    /// Belongs to one test, since the test framework builds a new instance for each. Dispose
    /// removes it together with the saves in it.
    /// </summary>
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    public void Dispose() => folder.Delete(recursive: true);

    /// <summary>Begins a run with the save of the last one, in front of an academy.</summary>
    private HeadlessHost Visit(int scene, DateTime date)
    {
        var host = new HeadlessHost(EncoreGame.Definition with
        {
            Declare = static () =>
            {
                // The game's own declarations are kept and the scene is added to them. Without
                // this call the academies and visitors would be missing.
                EncoreGame.Definition.Declare();
                Scenes.Define(new SceneDefinition("grounds", -2, static () =>
                    [.. ZevraObjects.Declare(), new SceneObject("Camera") { Tag = Camera.MainTag, Components = { new Camera { OrthographicSize = 7 } } }]));
            },
        }, folder.FullName)
        { LocalNow = date };
        // The clock was set in the initializer above, before this start, so the first choice of
        // visitors already follows the given date.
        host.Start("grounds");
        NSceneManager.ChangeToScene(scene, null);
        host.Run(1);
        return host;
    }

    /// <summary>
    /// Gives false when no dialog is open, which lets it serve as a condition to wait for.
    /// </summary>
    private static bool Says(string words) => Scenes.Find<SayDialog>()?.StoryText!.Text.Contains(words, StringComparison.Ordinal) ?? false;

    private static bool IsThere(int activity) => NSceneManager.CurrentScene!.GetGeneratedActivityControllerById(activity) is not null;

    [Fact]
    public void An_answer_decides_who_is_there_from_then_on()
    {
        using (var host = Visit(Campus, new DateTime(2025, 6, 2, 12, 0, 0)))
        {
            host.Click(NSceneManager.CurrentScene!.GetGeneratedActivityControllerById(DuoAtFence)!.Object);
            // The condition has a side effect: each time it is asked it clicks first, which moves
            // the talk on line by line until a menu with at least one option is there.
            Assert.True(host.RunUntil(() =>
            {
                host.Click(new Vector2(1000, 1000));
                return Scenes.Find<MenuDialog>() is { Buttons.Count: > 0 };
            }));
            // The options wait until the question is typed.
            host.Run(4);
            host.Click(Scenes.Find<MenuDialog>()!.Buttons[0].Object);
            Assert.True(host.RunUntil(() =>
            {
                host.Click(new Vector2(1000, 1000));
                return IsThere(DuoSings);
            }));
            Assert.False(IsThere(DuoAtFence));
            // Ends the first run before another host opens the same folder. The answer has to be
            // in the save by now.
            host.Quit();
        }
        // A week later, in a new run, just the saved answer can tell that the duo now sings.
        using (Visit(Campus, new DateTime(2025, 6, 9, 15, 0, 0)))
        {
            Assert.True(IsThere(DuoSings));
            Assert.False(IsThere(DuoAtFence));
        }
    }

    [Fact]
    public void Whoever_is_sent_to_practise_comes_back_with_the_next_hour()
    {
        using var host = Visit(Campus, new DateTime(2025, 6, 2, 12, 0, 0));
        // Writes the answer straight into the save instead of choosing it in the menu. The duo is
        // still at the fence afterwards, because visitors are not chosen again until the scene is
        // renewed.
        SaveManager.SetPersistentVariable("Stories", "DuoAnswer", 2);
        Talk(DuoAtFence);
        Assert.True(ClickUntil(static () => Says("sing to the ducks")));
        Assert.True(ClickUntil(static () => Scenes.Find<SayDialog>() is null));
        host.LocalNow = host.LocalNow.AddHours(1);
        // Moving the clock is not enough by itself here: this call chooses the visitors again for
        // 13:00.
        NSceneManager.RenewCurrentScene();
        Talk(DuoPractised);
        Assert.True(ClickUntil(static () => Says("seven out of ten")));
        Assert.False(IsThere(DuoAtFence));
        host.AssertNoErrors();

        void Talk(int visitors)
        {
            // Gives visitors time to appear after a start or a renewal, as the lookup below must
            // not give null.
            host.Run(1);
            host.Click(NSceneManager.CurrentScene!.GetGeneratedActivityControllerById(visitors)!.Object);
        }

        bool ClickUntil(Func<bool> condition) => host.RunUntil(() =>
        {
            // Asks before it clicks, so that a click does not skip the very line that is being
            // waited for.
            if (condition()) return true;
            host.Click(new Vector2(1000, 1000));
            return false;
        });
    }

    [Fact]
    public void The_duo_stands_in_the_first_view_whoever_was_there_before()
    {
        // Ten minutes before the duo's hours, so the other three can take their places first.
        using var host = Visit(Campus, new DateTime(2025, 6, 2, 7, 50, 0));
        NSceneManager.CurrentScene!.LoadAcitivitiesWithoutTransition([Courier, SuperFan, Busker]);
        host.Run(1);
        NSceneManager.CurrentScene.LoadAcitivitiesWithoutTransition([DuoAtFence]);
        host.Run(2);
        var visitors = Scenes.FindAll<StoryVisitor>();
        // The second call adds the duo to the three who were already there; it does not replace
        // them.
        Assert.Equal(4, visitors.Count);
        Assert.Equal(visitors.Count, visitors.Select(static visitor => visitor.Object.WorldPosition).Distinct().Count());
        // The duo came last and must still get the place nearest to X = 0, the middle of the first
        // view.
        Assert.Equal(DuoAtFence, visitors.MinBy(static visitor => Math.Abs(visitor.Object.WorldPosition.X))!.data!.id);
        // Two seconds are enough for everyone to have faded in; a lower value would mean a visitor
        // stuck half visible.
        Assert.All(visitors, static visitor => Assert.Equal(1, visitor.Object.Get<CanvasGroup>()!.Alpha));
    }

    [Fact]
    public void An_idol_that_joins_the_academy_visits_it_no_longer()
    {
        using var host = Visit(Campus, new DateTime(2025, 6, 2, 12, 0, 0));
        var honey = Assets.Load<RiroInventoryItemData>("Inventory/Idols/Honey");
        // Ties both of the duo's visits to Honey, so that owning her rules them out.
        foreach (var visit in (ReadOnlySpan<int>)[DuoAtFence, DuoSings]) NActivityDatabase.Instance!.GetActivityById(visit)!.exclusions.excludedItems = [new(honey)];
        NSceneManager.ReloadCurrentSceneWithoutTransition(null, false);
        Assert.True(IsThere(DuoAtFence));
        honey.SetAmount(1);
        // No frame has run since the amount changed, so the duo must leave at once.
        Assert.False(IsThere(DuoAtFence));
        NSceneManager.ChangeToSceneWithoutTransition(Campus, [], false);
        // Asking for a visit by id overrides the season, as the winter stall shows, but not an
        // excluded item.
        NSceneManager.CurrentScene!.LoadAcitivitiesWithoutTransition([DuoSings]);
        host.Run(0.1f);
        Assert.False(IsThere(DuoSings));
    }

    [Fact]
    public void Nobody_talks_to_a_player_who_is_decorating()
    {
        using var host = Visit(Campus, new DateTime(2025, 6, 2, 12, 0, 0));
        var house = new DecorationManager();
        Scenes.Current.Add(new SceneObject("House") { Components = { house } });
        // Chooses and builds the visitors again now that the house is in the scene. The duo has to
        // be looked up after this, because an earlier object would be out of date.
        NSceneManager.ReloadCurrentSceneWithoutTransition(null, false);
        var duo = NSceneManager.CurrentScene!.GetGeneratedActivityControllerById(DuoAtFence)!.Object;
        house.EnterDecorationMode();
        host.Click(duo);
        Assert.Null(Scenes.Find<SayDialog>());
        house.ExitDecorationMode();
        // Lets half a second pass after decorating before the same click is expected to open the
        // talk.
        host.Run(0.5f);
        host.Click(duo);
        Assert.NotNull(Scenes.Find<SayDialog>());
    }

    [Fact]
    public void Who_stands_lower_is_drawn_in_front_after_the_window_has_changed_too()
    {
        using var host = Visit(Campus, new DateTime(2025, 6, 2, 12, 0, 0));
        var duo = NSceneManager.CurrentScene!.GetGeneratedActivityControllerById(DuoAtFence)!.Object;
        var (place, order) = (duo.WorldPosition, duo.Get<SortingGroup>()!.SortingOrder);
        // A tall window moves the duo down. Its sorting order has to follow: the lower the Y, the
        // higher the order, so an order worked out once on arrival would be wrong now.
        host.ScreenSize = new(1080, 1920);
        host.Run(0.1f);
        Assert.True(duo.WorldPosition.Y < place.Y);
        Assert.True(duo.Get<SortingGroup>()!.SortingOrder > order);
    }

    /// <summary>
    /// Each pair sets a month in which the visitor comes beside a neighbouring month in which it
    /// does not, on the first day at noon. The winter stall is there in December but not in
    /// November, the lanterns in August but not in September.
    /// </summary>
    [Theory]
    [InlineData(Campus, WinterStall, 12, true)]
    [InlineData(Campus, WinterStall, 11, false)]
    [InlineData(Harbour, Lanterns, 8, true)]
    [InlineData(Harbour, Lanterns, 9, false)]
    public void Some_come_with_the_season(int scene, int activity, int month, bool comes)
    {
        using var host = Visit(scene, new DateTime(2025, month, 1, 12, 0, 0));
        Assert.Equal(comes, IsThere(activity));
    }

    [Fact]
    public void Everybody_who_can_come_has_a_shape_and_something_to_say()
    {
        using var host = Visit(Campus, new DateTime(2025, 6, 2, 12, 0, 0));
        var all = NActivityDatabase.Instance!.GetAllActivities();
        Assert.Equal(all.Count, all.Select(static a => a.id).Distinct().Count());
        // An activity's id has to lead back to its scene: 4103, for example, belongs to scene 4.
        // An id from another scene's range would be looked for in the wrong place.
        Assert.All(all, static a => Assert.Equal(a.scene!.id, NActivityDatabase.SceneIdOf(a.id)));
        // Activities without any time interval are left out, since the hours do not bring them.
        // NotEmpty below keeps the check from passing on an empty list.
        var visitors = all.OfType<NCharacterActivityData>().Where(static a => a.exclusions.timeInterval.intervals.Count > 0).ToList();
        Assert.NotEmpty(visitors);
        // The name is passed as the message, so a failure tells which visitor lacks a template,
        // characters or a conversation.
        Assert.All(visitors, static v => Assert.True(v.ActivityController is not null && v.HasCharacters && NarrativeAssets.GetActiveFlowchart(v.flowchartId) is not null, v.dataName));
        host.AssertNoErrors();
    }
}
