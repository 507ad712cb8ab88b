/*
 * Plays one run of the game against a server in the same process, and reports what went wrong. The
 * server starts first, then a relay to it, and Play gives the client the relay's address, so that
 * calls can be noted and answers spoilt on the way. The wanderer moves until the time is up or it
 * is stuck; then the lists and the summary are written. The exit code is 0 for success, 1 for a
 * failed run and 2 for arguments that weren't understood.
 */
using System.Diagnostics;
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Server;
using Tarvo.Server.Content;
using Tarvo.Server.Files;
using Tarvo.Server.State;
using Tarvo.Shared;
using Tarvo.Wander;

if (Plan.Read(args) is not { } plan)
{
    Console.Error.WriteLine(Plan.Help);
    return 2;
}

NativeHeap.Prepare();

// Laid out like a player's own files, so that the game can be started on them.
var home = plan.PathOf("player", "tarvo");
if (Directory.Exists(home))
    Directory.Delete(home, recursive: true);
// Creates the plan's folder too, in which FaultBook opens its files.
Directory.CreateDirectory(home);

var gameClock = new GameClock(plan.Start);
await using var server = await GameServer.StartAsync(
    new GameServerOptions
    {
        StateFolder = Path.Combine(home, "server"),
        Clock = gameClock,
        Random = new Random(plan.Seed),
        Progress = _ => { },
        BattleSpeed = 20,
        SkipsTutorial = plan.IsVeteran,
    }
);
await server.Get<AssetLibrary>().Catalog();
NativeHeap.KeepPicturesApart();

var veterans = new HashSet<long>();
await using var relay = new Relay(server.Address, plan.Seed) { AfterCall = MakeVeterans };
return Play(await relay.Start());

async Task MakeVeterans()
{
    var store = server.Get<PlayerStore>();
    long[] newcomers;
    // Add both tests and marks an ID, so even if calls overlap, each newcomer is picked once. The
    // list is filled within the lock; the changes come after it, because a lock can't contain an
    // await.
    lock (veterans)
        newcomers = plan.IsVeteran ? [.. store.All.Select(player => player.ID).Where(veterans.Add)] : [];
    foreach (var id in newcomers)
        await store.Change(id, player => player.MakeVeteran(server.Get<GameWorld>()));
}

int Play(string address)
{
    using var game = new HeadlessGame(1600, 900, plan.Seed);
    // Must come before the asset system, which is given the folder opened here.
    Storage.Open(Path.Combine(home, ClientSettings.DeviceFolderFor(null)));
    AssetSystem.Current = new AssetSystem(Storage.Folder);
    ClientStart.Prepare();
    game.Stage.Shared.Get<ClientSettings>().ServerAddress = address;

    // Disposed after the log listener below, since locals are disposed in reverse order: no error
    // can then reach a closed fault book from the log.
    using var faults = new FaultBook(plan, relay);
    relay.Remarked += faults.Remark;
    using var meter = plan.Draws ? new FrameMeter(game.Stage) : null;
    var wanderer = new Wanderer(plan, game, gameClock, relay, faults, meter);
    using var listening = Log.Listen(
        (level, text) =>
        {
            wanderer.Hear(text);
            if (level == LogLevel.Error)
                faults.Hear(text);
        }
    );

    ClientStart.Open();
    var memory = new List<string>();
    // Memory is noted after each eighth of the time: with 120 seconds, at the first move past 15,
    // 30 and so on to 105. The figure after the loop is the eighth.
    for (var clock = Stopwatch.StartNew(); clock.Elapsed.TotalSeconds < plan.Seconds && !wanderer.IsStuck; wanderer.Go())
        if (clock.Elapsed.TotalSeconds > (memory.Count + 1) * plan.Seconds / 8d)
            memory.Add(Memory());
    memory.Add(Memory());
    // The relay outlives this method, and a late remark would be written to a closed file.
    relay.Remarked -= faults.Remark;

    File.WriteAllLines(plan.PathOf("places.txt"), wanderer.Places);
    File.WriteAllLines(plan.PathOf("held.txt"), wanderer.Leaks.Report());
    File.WriteAllLines(plan.PathOf("paths.txt"), relay.Paths);
    File.WriteAllLines(plan.PathOf("refused.txt"), relay.Refusals);
    foreach (var line in meter?.Report() ?? [])
        Console.WriteLine(line);
    var screens = Enum.GetValues<SceneCodes>().Where(code => ScreenCatalog.Current.PlanOf(code) is not null).Select(code => $"{code}");
    Console.WriteLine($"not met: {string.Join(' ', screens.Except(wanderer.Screens))}");
    Console.WriteLine(
        $"seed {plan.Seed}: {wanderer.Moves} moves, {wanderer.Places.Count} places, {relay.Paths.Count} paths, {relay.Spoilt} answers spoilt; "
            + $"{string.Join(' ', memory)} MB; {faults.Count} kinds of fault, {faults.Exceptions} of them exceptions"
            + (wanderer.IsStuck ? "; STUCK" : "")
    );
    // Refusals by the server don't count here, as FaultBook notes them without adding a fault.
    return wanderer.IsStuck || (plan.SpoiltShare == 0 && faults.Count > 0) ? 1 : 0;
}

// The memory of the whole process, and in brackets that of live objects: a leak shows in the second number long before the first.
static string Memory() => $"{Environment.WorkingSet >> 20}({GC.GetTotalMemory(forceFullCollection: true) >> 20})";
