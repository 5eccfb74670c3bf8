using Encore.Engine;
using Xunit;

namespace Encore;

static class HostAssertions
{
    /// <summary>Fails with every error whole. Assert.Empty cuts each after 50 characters, before its reason.</summary>
    public static void AssertNoErrors(this HeadlessHost host)
    {
        if (host.Errors.Any()) Assert.Fail(string.Join(Environment.NewLine, host.Errors));
    }
}
