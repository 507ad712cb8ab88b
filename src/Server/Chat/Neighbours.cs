using System.Collections.Concurrent;
using Tarvo.Server.Content;
using Tarvo.Server.World;

namespace Tarvo.Server.Chat;

/// <summary>
/// Invented players who live in the chat, so that nobody talks to the walls: they chat among themselves while somebody listens, and
/// answer now and then.
/// </summary>
sealed class Neighbours(Almanac almanac, GameServerOptions options, ILogger<Neighbours> log) : IDisposable
{
    /// <summary>In a room where nobody has spoken for so long, a talk waits for the next visitor.</summary>
    static readonly TimeSpan _silence = TimeSpan.FromHours(1);

    /// <summary>The first message after such a pause gets an answer for certain.</summary>
    static readonly TimeSpan _pause = TimeSpan.FromMinutes(1);

    const double AnswerChance = .4;

    /// <summary>So many rooms in a row hear different talks.</summary>
    const int OpeningsKept = 6;

    /// <summary>When each room had its last answer, or will have it.</summary>
    readonly Dictionary<ChatRoom, DateTimeOffset> _answers = [];
    readonly ConcurrentDictionary<ChatRoom, bool> _awake = [];

    /// <summary>How the last talks began, in whichever room.</summary>
    readonly List<MessageDTO> _openings = [];
    readonly CancellationTokenSource _end = new();

    DateTimeOffset Now => options.Clock.Now();

    /// <summary>Somebody looks at what was said in a room.</summary>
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

    /// <summary>Somebody listens: the room comes to life, until it is empty again.</summary>
    public void Wake(ChatRoom room)
    {
        if (_awake.TryAdd(room, true))
            _ = Live(room);
    }

    /// <summary>Somebody has spoken. One of them may have an answer, a moment later.</summary>
    public void Hear(ChatRoom room, MessageDTO message)
    {
        var wait = TimeSpan.FromSeconds(options.Random.Next(3, 9));
        lock (_answers)
        {
            // Of many who speak at once, one is answered.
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

        // Somebody may have come in just now.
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
