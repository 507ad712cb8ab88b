/*
 * Lets a Faye client run without a network or real waiting. Options hands the client two
 * factories: one records each new Line, the other queues callbacks by the time they are due. A
 * test raises a line's events to play the server, reads the client's frames from it, and calls
 * Pass to let time run.
 */
using System.Text.Json.Nodes;
using Faye;
using R3;

namespace Tarvo.Client.Tests.Chat;

/// <summary>The server's end of a client's connections, and the client's clock. The test drives both.</summary>
sealed class FakeBayeux
{
    public sealed class Line(string endpoint) : ISocket
    {
        public event Action? Opened;
        public event Action<string>? Received;
        public event Action<string>? Ended;

        public string Endpoint => endpoint;
        public List<string> Frames { get; } = [];
        /// <summary>
        /// Tells only that the client called Close; Break leaves it false, and Close raises no
        /// Ended.
        /// </summary>
        public bool IsClosed { get; private set; }

        /// <summary>Without the pings.</summary>
        public List<JsonNode> Messages => [.. Frames.Where(frame => frame != "[]").Select(frame => JsonNode.Parse(frame)!)];
        public string Steps => string.Join(' ', Messages.Select(message => $"{message["channel"]}".Replace("/meta/", "")));

        /// <summary>
        /// Left empty so that a line stays unopened until the test calls Open.
        /// </summary>
        public void Connect() { }

        public void Send(string text) => Frames.Add(text);

        public void Close() => IsClosed = true;

        public void Open() => Opened?.Invoke();

        public void Break() => Ended?.Invoke("broken");

        public void Push(string frame) => Received?.Invoke(frame);

        /// <summary>Answers the last message of a meta channel.</summary>
        public void Answer(string step, bool isSuccessful = true, string more = "")
        {
            // Throws if no such message was sent, so answering also checks that the client has
            // asked.
            var id = Messages.Last(message => $"{message["channel"]}" == "/meta/" + step)["id"];
            Push($$"""[{"channel":"/meta/{{step}}","id":"{{id}}","successful":{{(isSuccessful ? "true" : "false")}}{{more}}}]""");
        }
    }

    readonly List<(double Due, Action Callback)> _timers = [];
    double _now;

    public List<Line> Lines { get; } = [];
    public Line Last => Lines[^1];

    public ClientOptions Options =>
        new()
        {
            MakeSocket = endpoint =>
            {
                Lines.Add(new(endpoint));
                return Last;
            },
            StartTimer = (seconds, callback) =>
            {
                (double, Action) timer = (_now + seconds, () => callback());
                // The lambda made for each timer keeps equal due times and callbacks apart, so
                // disposing one removes the right entry.
                _timers.Add(timer);
                return Disposable.Create(() => _timers.Remove(timer));
            },
        };

    public void Pass(double seconds)
    {
        var end = _now + seconds;
        // Looks for the earliest timer again after each callback, so one started on the way still
        // runs if it is due by the end.
        while (_timers.Count > 0 && _timers.MinBy(timer => timer.Due) is var next && next.Due <= end)
        {
            // Removed before it runs, with the clock set to its due time, so timers started by the
            // callback count from there.
            _timers.Remove(next);
            _now = next.Due;
            next.Callback();
        }
        _now = end;
    }
}
