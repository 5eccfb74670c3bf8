using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows the options of a dialogue.</summary>
public class ZevraMenuDialog : Component;
