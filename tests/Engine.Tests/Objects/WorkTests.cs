namespace Encore.Engine.Tests;

public sealed class WorkTests : IDisposable
{
    private readonly List<string> heard = [];
    private HeadlessHost host = Begin();

    public void Dispose() => host.Dispose();

    [Fact]
    public void Results_and_failures_come_on_the_main_thread_in_the_next_frame()
    {
        var main = Environment.CurrentManagedThreadId;
        Work.Run(null, () => Environment.CurrentManagedThreadId, work => heard.Add($"{work.Result != main} {Environment.CurrentManagedThreadId == main}"));
        Work.Run<int>(null, () => throw new IOException("full"), work => heard.Add(work.Error!.Message));
        Assert.Empty(heard);

        host.Step();

        Assert.Equal(["True True", "full"], heard);
    }

    [Fact]
    public void A_routine_waits_for_work_however_slow_the_worker_is()
    {
        var asker = NewAsker();
        asker.StartRoutine(Ask());

        host.Step();

        Assert.Equal(["late"], heard);

        IEnumerator<Wait> Ask()
        {
            var work = Work.Run(asker, async token =>
            {
                await Task.Delay(30, token);
                return "late";
            });
            yield return Wait.Of(work);
            heard.Add(work.Result);
        }
    }

    [Fact]
    public void No_answer_reaches_who_is_gone_has_given_up_or_asked_in_an_earlier_run()
    {
        var asker = NewAsker();
        Work.Run(asker, () => "gone", work => heard.Add(work.Result));
        Work.Run(null, () => "given up", work => heard.Add(work.Result)).Cancel();
        asker.Object.Remove();
        host.Step();
        Work.Run(null, () => "earlier", work => heard.Add(work.Result));
        host.Dispose();
        host = Begin();

        host.Run(1);

        Assert.Empty(heard);
        host.AssertNoErrors();
    }

    [Fact]
    public void Work_that_takes_too_long_fails_once_and_is_told_to_stop()
    {
        host.WaitsForWork = false;
        using var stopped = new ManualResetEventSlim();
        Work.Run(null, token => Task.Delay(Timeout.Infinite, token).ContinueWith(_ =>
        {
            stopped.Set();
            return 0;
        }), work => heard.Add(work.Error!.GetType().Name), timeout: 15);

        host.Run(14.9f);
        Assert.Empty(heard);
        host.Run(0.2f);
        Assert.True(stopped.Wait(TimeSpan.FromSeconds(30)));
        host.Run(1);

        Assert.Equal([nameof(TimeoutException)], heard);
    }

    private static HeadlessHost Begin()
    {
        var host = new HeadlessHost(new GameDefinition { Title = "Test", SaveFolder = "Test", Declare = () => Scenes.Define(new SceneDefinition("main", 0, () => [])) });
        host.Start();
        return host;
    }

    private static Asker NewAsker()
    {
        var asker = new Asker();
        Scenes.Current.Add(new SceneObject { Components = { asker } });
        return asker;
    }

    private sealed class Asker : Component;
}
