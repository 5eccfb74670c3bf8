using Encore.Engine;

namespace Encore.Game;

public static class GoToWebsite
{
    public static void Go_to_website(string url) => Device.OpenUrl(url);
}
