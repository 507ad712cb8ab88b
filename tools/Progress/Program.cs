using System.Globalization;
using Tarvo.Progress;

// Plays for weeks like a sensible player who pays nothing, and prints the progress of each day. Run it after each change to the numbers.
// Usage: Progress [days] [seed] [normal|drawless|short]. Each seed begins in another week of the calendar. A month takes some minutes.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var days = args.Length > 0 ? int.Parse(args[0]) : 30;
var seed = args.Length > 1 ? int.Parse(args[1]) : 1;
var manner = args.Length > 2 ? Enum.Parse<Manner>(args[2], ignoreCase: true) : Manner.Normal;
await using var life = await Life.Begin(seed, manner);
Console.WriteLine(Life.Head);
for (var day = 1; day <= days; day++)
    Console.WriteLine(await life.Day(day));
Console.WriteLine(life.Summary());
