using System.Globalization;
using Encore.Benchmarks;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
// What happens once in a process is measured in new ones.
if (args is ["start", var what]) return StartTime.Run(what);
if (args is ["open"]) return Openings.Run();
if (args is ["memory", .. var way]) return MemoryUse.Run(way);
if (args is ["window", var place, .. var options]) return WindowRate.Run(place, options);
// "weeks videos 2" tells the days of one player, with the luck of that number.
if (args is ["weeks", var manner, var seed]) return WeeksOfPlay.Tell(manner == "videos", int.Parse(seed, CultureInfo.InvariantCulture));
// "hall Park" tells the concerts of one venue until its list is full, "hall Park boosted" those with a video in each.
if (args is ["hall", var venue, .. var manners])
{
    HallPlayer.Fill(venue, manners is ["boosted"], Console.WriteLine);
    return 0;
}

// A word chooses the promises that have it in their name or unit.
var wanted = args.FirstOrDefault() ?? "";
var broken = 0;
Console.WriteLine($"{"",-6} {"measured",12} {"limit",12}  what");
foreach (var budget in Budgets.All.Where(b => $"{b.Name} ({b.Unit})".Contains(wanted, StringComparison.OrdinalIgnoreCase)))
{
    var value = budget.Measure();
    var holds = value is null || (budget.AtLeast ? value >= budget.Limit : value <= budget.Limit);
    if (!holds) broken++;
    var state = value is null ? "--" : holds ? "ok" : "BROKEN";
    Console.WriteLine($"{state,-6} {value,12:0.###} {budget.Limit,12:0.###}  {budget.Name} ({budget.Unit})");
}
return broken == 0 ? 0 : 1;
