using Encore.Engine;

namespace Encore.Game;

/// <summary>Somebody says a line.</summary>
public class ZevraSay : Say
{
    protected ZevraSayDialog? sayDialog;
}

/// <summary>Offers an option.</summary>
public class ZevraMenu : Menu;
