namespace Encore.Engine;

/// <summary>The <see cref="Work"/> that one run has under way.</summary>
internal sealed class WorkList
{
    private readonly List<Work> works = [];

    public void Add(Work work) => works.Add(work);

    /// <summary>Hands out the answers, in the order of asking. What an answer starts is heard of in a later frame.</summary>
    public void Step()
    {
        if (works.Count == 0) return;
        for (int i = 0, asked = works.Count; i < asked; i++) works[i].Step();
        works.RemoveAll(static work => work.IsDone && work.Task.IsCompleted);
    }

    /// <summary>Blocks until all that somebody waits for has ended on its worker; false if that takes longer.</summary>
    public bool WaitForAnswers(TimeSpan atMost) => works.Count == 0 || Await(works.Where(static work => !work.IsDone), atMost);

    /// <summary>The run ends: requests are given up, and a file that is being written gets a moment to become whole.</summary>
    public void End()
    {
        foreach (var work in works) work.Cancel();
        Await(works, TimeSpan.FromSeconds(2));
    }

    private static bool Await(IEnumerable<Work> some, TimeSpan atMost) =>
        Task.WhenAll(some.Select(static work => work.Task)).ContinueWith(static all => all.Exception, TaskScheduler.Default).Wait(atMost);
}
