using System.Collections.Concurrent;
using Tarvo.Server.Content;

namespace Tarvo.Server.Chat;

/// <summary>
/// Invented players who live in the chat, so that no player talks to an empty room. They chat among themselves while somebody listens, and
/// answer now and then.
/// </summary>
sealed class Neighbours(Almanac almanac, GameServerOptions options, ILogger<Neighbours> log) : IDisposable
{
    /// <summary>After this much silence in a room, a conversation waits for the next visitor.</summary>
    static readonly TimeSpan _silence = TimeSpan.FromHours(1);

    /// <summary>The first message after such a pause always gets an answer.</summary>
    static readonly TimeSpan _pause = TimeSpan.FromMinutes(1);

    const double AnswerChance = .4;

    /// <summary>This many rooms in a row get different conversations.</summary>
    const int OpeningsKept = 6;

    /// <summary>When each room got its last answer, or will get it.</summary>
    readonly Dictionary<ChatRoom, DateTimeOffset> _answers = [];
    readonly ConcurrentDictionary<ChatRoom, bool> _awake = [];

    /// <summary>The first lines of the latest conversations, in any room.</summary>
    readonly List<MessageDTO> _openings = [];
    readonly CancellationTokenSource _end = new();

    DateTimeOffset Now => options.Clock.Now();

    /// <summary>Called when a player opens a room, so that it isn't silent.</summary>
    public void Prepare(ChatRoom room)
    {
        lock (room)
        {
            if (room.Messages.LastOrDefault() is { } last && Now - GameTime.Read(last.CreatedAt) < _silence)
                return;
            var talk = NextTalk(room);
            foreach (var (index, line) in talk.Index())
                room.Say(Message(line, Now.AddMinutes(index - talk.Count)));
        }
    }

    /// <summary>Called when a player starts to listen. The neighbours talk until the room is empty.</summary>
    public void Wake(ChatRoom room)
    {
        if (_awake.TryAdd(room, true))
            _ = Live(room);
    }

    /// <summary>Called when a player has said something. A neighbour may answer a moment later.</summary>
    public void Hear(ChatRoom room, MessageDTO message)
    {
        var wait = TimeSpan.FromSeconds(options.Random.Next(3, 9));
        lock (_answers)
        {
            // If many players speak at once, only one gets an answer.
            var last = _answers.GetValueOrDefault(room);
            if (Now < last || (Now - last < _pause && options.Random.NextDouble() > AnswerChance))
                return;
            _answers[room] = Now + wait;
        }

        _ = Answer(room, message, wait);
    }

    public void Dispose() => _end.Cancel();

    Task Answer(ChatRoom room, MessageDTO message, TimeSpan wait) =>
        Try(async () =>
        {
            await Task.Delay(wait, options.Clock, _end.Token);
            room.Say(Message(Smalltalk.AnswerTo(message, room.Messages, options.Random), Now));
        });

    async Task Live(ChatRoom room)
    {
        await Try(async () =>
        {
            await Pause(6, 15);
            while (room.HasListeners)
            {
                foreach (var line in NextTalk(room))
                {
                    if (!room.HasListeners)
                        break;
                    room.Say(Message(line, Now));
                    await Pause(4, 10);
                }

                await Pause(50, 150);
            }
        });
        _awake.TryRemove(room, out _);

        // A listener may have joined just now.
        if (room.HasListeners && !_end.IsCancellationRequested)
            Wake(room);
    }

    IReadOnlyList<Smalltalk.Line> NextTalk(ChatRoom room)
    {
        lock (_openings)
        {
            var talk = Smalltalk.NextTalk([.. room.Messages, .. _openings], options.Random);
            _openings.Add(new() { Content = talk[0].Words });
            if (_openings.Count > OpeningsKept)
                _openings.RemoveAt(0);
            return talk;
        }
    }

    Task Pause(int shortest, int longest) =>
        Task.Delay(TimeSpan.FromSeconds(options.Random.Next(shortest, longest)), options.Clock, _end.Token);

    async Task Try(Func<Task> life)
    {
        try
        {
            await life();
        }
        catch (OperationCanceledException) { }
        catch (Exception exception)
        {
            log.LogError(exception, "The chat's neighbours fell silent.");
        }
    }

    MessageDTO Message(Smalltalk.Line line, DateTimeOffset at) =>
        ChatHall.Message(
            line.Who.Card(almanac.World),
            at,
            line.Stamp.Length == 0 ? line.Words : "",
            line.Stamp.Length == 0 ? "" : almanac.World.Rows<StampMaster>().First(stamp => stamp.Name == line.Stamp).Code
        );
}
