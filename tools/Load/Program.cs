using System.Diagnostics;
using Tarvo.Load;

// Runs many players at once against a server of its own, on loopback and in a temporary folder. Reports how long answers take, and whether
// every state matches the answers. Usage: Load [calls a second] [seconds] [players]

// Seconds that an answer may take. A healthy server needs up to 15 on a small and busy machine. One whose threads wait for each other
// needs over 30.
const int Patience = 25;

var (rate, seconds, count) = args.Select(int.Parse).ToArray() switch
{
    [var a, var b, var c] => (a, b, c),
    [var a, var b] => (a, b, 50),
    [var a] => (a, 60, 50),
    _ => (500, 60, 50),
};

await using var world = await LoadServer.Start();
var players = await Task.WhenAll(Enumerable.Range(1, count).Select(number => LoadPlayer.Create(world, number)));
var listeners = await Task.WhenAll(players.Select(_ => ChatEar.Listen(world.Address)));
Console.WriteLine($"{count} players, {rate} calls a second for {seconds} seconds, {count} listeners in the chat …");

var watch = Stopwatch.StartNew();
var step = TimeSpan.FromSeconds((double)count / rate);
await Task.WhenAll(players.Select((player, index) => player.Play(watch, step * index / count, step, TimeSpan.FromSeconds(seconds))));
var took = watch.Elapsed;

var answers = players.SelectMany(player => player.Answers).ToList();
Console.WriteLine($"  {"", -32}{"calls", 8}{"refused", 9}{"half", 8}{"of 100", 8}{"longest", 9}  (ms)");
foreach (var kind in answers.GroupBy(answer => answer.Name).OrderBy(kind => kind.Key).Append(answers.GroupBy(_ => "all").Single()))
{
    var times = kind.Select(answer => answer.Time.TotalMilliseconds).Order().ToList();
    Console.WriteLine(
        $"  {kind.Key, -32}{times.Count, 8}{kind.Count(answer => answer.IsRefused), 9}{times[times.Count / 2], 8:0}"
            + $"{times[times.Count * 99 / 100], 8:0}{times[^1], 9:0}"
    );
}

List<string> faults = [];
if (answers.Max(answer => answer.Time) is var slowest && slowest.TotalSeconds > Patience)
    faults.Add($"An answer took {slowest.TotalSeconds:0.0} seconds.");
if (took.TotalSeconds > seconds + Patience)
    faults.Add($"The calls of {seconds} seconds took {took.TotalSeconds:0.0}.");
var said = players.Sum(player => player.Said);
foreach (var listener in listeners)
    if (await listener.Count(said) is var heard && heard < said)
        faults.Add($"Of {said} messages, a listener heard {heard}.");
faults.AddRange(players.SelectMany(player => player.Faults));

await world.Restart();
foreach (var player in players)
    faults.AddRange(await player.Compare());
Console.WriteLine(
    faults.Count == 0 ? "Every state is what the answers said, after a restart too." : string.Join('\n', faults.Distinct().Take(20))
);
return faults.Count == 0 ? 0 : 1;
