namespace Encore.Engine.Tests;

/// <summary>Started with a folder, the tests are a program that saves without end, until it is killed.</summary>
internal static class SavingProgram
{
    public static void Main(string[] arguments)
    {
        if (arguments is not [var folder]) return;
        using var store = new PreferenceStore(new Storage(folder), onWorker: false);
        for (var n = (int?)store.Get("first") ?? 0; ; Console.WriteLine(n))
        {
            n++;
            store.Set("first", n);
            store.Set("filler", new string((char)('a' + n % 26), 20_000));
            store.Set("last", n);
            store.Save();
        }
    }
}
