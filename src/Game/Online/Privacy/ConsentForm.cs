using Encore.Engine;

namespace Encore.Game;

/// <summary>The advertising partners' own consent form. There are no partners yet, so it has nothing to ask.</summary>
public static class ConsentForm
{
    public static IEnumerator<Wait> Ask()
    {
        yield break;
    }
}
