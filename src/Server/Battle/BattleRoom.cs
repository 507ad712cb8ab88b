using System.Diagnostics;
using System.Net.WebSockets;
using System.Threading.Channels;
using Tarvo.Server.Calls;
using Tarvo.Server.State;
using Mode = Tarvo.Data.DTO.BattleDTO.BattleModeKind;

namespace Tarvo.Server.Battle;

/// <summary>
/// A battle and its player's connection. Time passes only while a client is connected, so that a lost connection loses no battle. A new
/// connection replaces the old one.
/// </summary>
/// <param name="keep">Called once, as soon as the outcome is certain.</param>
sealed class BattleRoom(int id, int key, Fight fight, double speed, Func<BattleOutcome, Task> keep)
{
    const int LongestCommand = 4096;

    /// <summary>Frames that may queue up for a client that keeps sending commands; more than a whole battle has steps.</summary>
    const int LongestQueue = 2048;
    const double Accelerated = 1.5;

    /// <summary>Clients take a longer silence for a lost connection.</summary>
    static readonly TimeSpan _longestSilence = TimeSpan.FromSeconds(5);

    readonly Lock _lock = new();
    CancellationTokenSource? _connection;
    Task? _kept;
    bool _isAccelerated;

    public int ID => id;

    /// <summary>Known only to the client that began the battle.</summary>
    public int Key => key;

    public Mode Mode
    {
        get
        {
            lock (_lock)
                return fight.Mode;
        }
    }

    /// <summary>Null until the battle is over.</summary>
    public BattleOutcome? Outcome
    {
        get
        {
            lock (_lock)
                return fight.IsOver ? fight.Outcome : null;
        }
    }

    /// <summary>Whether the fight has started. If not, the client may have missed the answer, or couldn't open the battlefield.</summary>
    public bool HasBegun => Mode != Mode.BEFORE_START;

    /// <summary>Whether no client is connected: the player has left, or will be back in a moment.</summary>
    public bool IsDeserted
    {
        get
        {
            lock (_lock)
                return _connection == null;
        }
    }

    /// <summary>Ends the battle for a player who won't come back.</summary>
    public void GiveUp()
    {
        lock (_lock)
            fight.Surrender();
    }

    /// <summary>The outcome if the player doesn't come back. The battle continues meanwhile.</summary>
    public BattleOutcome OutcomeIfLeft()
    {
        lock (_lock)
            return fight.OutcomeIfLeft;
    }

    /// <summary>Closes the connection, if there is one.</summary>
    public void Close()
    {
        lock (_lock)
            _connection?.Cancel();
    }

    /// <summary>Runs the battle for as long as the connection lasts.</summary>
    /// <param name="accept">
    /// Called only once this connection has replaced the old one. Otherwise one that a client has already left could replace its successor.
    /// </param>
    public async Task Serve(Func<Task<WebSocket>> accept, CancellationToken aborted)
    {
        using var connection = CancellationTokenSource.CreateLinkedTokenSource(aborted);
        lock (_lock)
        {
            _connection?.Cancel();
            _connection = connection;
        }

        var frames = Channel.CreateUnbounded<byte[]>();
        try
        {
            using var socket = await accept();
            await await Task.WhenAny(
                Listen(socket, frames, connection.Token),
                Run(frames.Writer, connection.Token),
                Send(socket, frames.Reader, connection.Token)
            );
        }
        catch (Exception exception) when (exception is OperationCanceledException or WebSocketException or IOException)
        {
            // The connection has ended. The battle waits for the next one.
        }
        finally
        {
            lock (_lock)
            {
                if (_connection == connection)
                    _connection = null;
                connection.Cancel();

                // No connection will advance a finished battle, so take the last step here.
                if (fight.IsOver)
                    fight.Advance();
            }

            // Wait until the outcome is saved: a stopping server waits for its connections.
            if (_kept is { } kept)
                await kept;
        }
    }

    /// <summary>On a busy machine, late steps slow the battle down, but not its keep-alives.</summary>
    async Task Run(ChannelWriter<byte[]> frames, CancellationToken token)
    {
        using var timer = new PeriodicTimer(Period);
        var silence = Stopwatch.StartNew();
        while (await timer.WaitForNextTickAsync(token))
        {
            lock (_lock)
            {
                if (timer.Period != Period)
                    timer.Period = Period;
                fight.Advance();
                if (silence.Elapsed >= _longestSilence)
                    fight.Ping();
                if (Tell(frames))
                    silence.Restart();
            }
        }
    }

    TimeSpan Period => TimeSpan.FromMilliseconds(Math.Max(1, Fight.Step / speed / (_isAccelerated ? Accelerated : 1)));

    /// <summary>Drops a client that sends commands but doesn't read, before the answers fill the memory.</summary>
    async Task Listen(WebSocket socket, Channel<byte[]> frames, CancellationToken token)
    {
        var buffer = new byte[LongestCommand];
        while (frames.Reader.Count < LongestQueue && await socket.ReadMessage(buffer, token) is { } message)
            lock (_lock)
            {
                Obey(message.ToArray());
                Tell(frames);
            }
    }

    /// <summary>Carries out a command. One that makes no sense changes nothing.</summary>
    void Obey(byte[] message)
    {
        try
        {
            var command = Parameters.OfBody(message);
            switch (command.Text("command_type"))
            {
                case "sync_all":
                    fight.Synchronize();
                    break;
                case "start":
                    _isAccelerated = command.Bool("accel", false);
                    fight.Start();
                    break;
                case "battle_speed":
                    _isAccelerated = command.Bool("accel");
                    break;
                case "pause":
                    fight.Pause(command.Bool("pause"));
                    break;
                case "special_ability":
                    fight.UseFinale(command.Int("battle_index"), command.Text("ability_code"));
                    break;
                case "finish_special_ability":
                    fight.FinishFinale();
                    break;
                case "reset_special_ability_units":
                    fight.Repick([.. command.Longs("unit_indexes").Select(index => (int)index)]);
                    break;
                case "surrender":
                    fight.Surrender();
                    break;
            }
        }
        catch (Refusal) { }
    }

    /// <summary>Queues the next frame. Called with the lock held, so that frames leave in the order of events.</summary>
    bool Tell(ChannelWriter<byte[]> frames)
    {
        if (_kept == null && fight.Verdict != BattleResultDTO.RESULT.unknown)
        {
            var outcome = fight.OutcomeIfLeft;
            _kept = Task.Run(() => keep(outcome));
        }

        return fight.TakeFrame() is { } frame && frames.TryWrite(frame);
    }

    static async Task Send(WebSocket socket, ChannelReader<byte[]> frames, CancellationToken token)
    {
        await foreach (var frame in frames.ReadAllAsync(token))
            await socket.SendAsync(frame, WebSocketMessageType.Text, endOfMessage: true, token);
    }
}
