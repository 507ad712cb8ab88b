/*
 * Drives a Faye.Client against FakeBayeux, which plays both the socket and the clock, so a test
 * decides when a connection opens, breaks, answers or stays silent. The constructor has already
 * subscribed to /chat/a when a test begins, and a first socket exists by then. A test speaks
 * through the newest line and reads the sent steps back from it, while the handlers gather what
 * they get in the fields. xUnit builds a new instance for each test, so nothing carries over.
 */
namespace Tarvo.Client.Tests.Chat;

public sealed class BayeuxTests
{
    /// <summary>
    /// Goes into an answer right after its successful field, hence the leading comma.
    /// </summary>
    const string Forgotten = ""","advice":{"reconnect":"handshake"}""";

    readonly FakeBayeux _server = new();
    readonly Faye.Client _client;
    readonly List<string> _heard = [];
    readonly List<string> _events = [];
    int _confirmations;

    public BayeuxTests()
    {
        _client = new("https://chat.example/faye", _server.Options) { OnTrigger = _events.Add };
        _client.Subscribe("/chat/a", message => _heard.Add($"{message.Data}"), () => _confirmations++);
    }

    /// <summary>
    /// Looked up on each use, so after a reconnect the same expression means another socket.
    /// </summary>
    FakeBayeux.Line Line => _server.Last;

    void ShakeHands()
    {
        Line.Open();
        // The blank before the closing quotes keeps the value's own quote apart from the raw
        // string's delimiter, and JSON ignores it.
        Line.Answer("handshake", more: ""","clientId":"me" """);
    }

    [Fact]
    public void A_visit_goes_from_handshake_to_disconnect()
    {
        ShakeHands();
        Line.Answer("subscribe");
        _client.Unsubscribe("/chat/a");
        // A channel without a subscription sends nothing, so the next id, 5, goes to the
        // disconnect.
        _client.Unsubscribe("/chat/never");
        var goodbye = _client.Disconnect()!;
        Line.Answer("disconnect");

        Assert.Equal("wss://chat.example/faye", Line.Endpoint);
        Assert.Equal(
            [
                "[]",
                """{"channel":"/meta/handshake","version":"1.0","supportedConnectionTypes":["websocket"],"id":"1"}""",
                """{"channel":"/meta/subscribe","clientId":"me","subscription":"/chat/a","id":"2"}""",
                """{"channel":"/meta/connect","clientId":"me","connectionType":"websocket","id":"3"}""",
                """{"channel":"/meta/unsubscribe","clientId":"me","subscription":"/chat/a","id":"4"}""",
                """{"channel":"/meta/disconnect","clientId":"me","id":"5"}""",
            ],
            Line.Frames
        );
        Assert.True(goodbye.Promise.IsCompletedSuccessfully && Line.IsClosed);
    }

    /// <summary>
    /// The counter is read as unsigned: -1 is 4294967295, which gives 1z141z3.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(36, "10")]
    [InlineData(-1, "1z141z3")]
    public void Ids_are_in_base_36(int counter, string id) => Assert.Equal(id, Faye.Util.IntToN(counter, 36));

    [Fact]
    public void Pushes_arrive_while_the_advised_interval_passes()
    {
        ShakeHands();
        // The interval is in milliseconds, and the unknown reconnect value must not keep the
        // client from connecting again.
        Line.Answer("connect", more: ""","advice":{"interval":1000,"reconnect":"soon"}""");
        // Broken JSON, an object outside an array, entries that are no messages and a channel
        // without a subscriber are passed over, and the next push must still arrive.
        foreach (
            var noise in (string[])["{", """{"channel":"/chat/a","data":"alone"}""", "[3,{}]", """[{"channel":"/chat/b","data":"other"}]"""]
        )
            Line.Push(noise);
        Line.Push("""[{"channel":"/chat/a","data":"hello"}]""");
        _server.Pass(.9);
        Assert.Equal(["hello"], _heard);
        Assert.Equal("handshake subscribe connect", Line.Steps);
        // With this, 30.9 seconds have passed: the next connect is out, and so is one ping besides
        // the one sent on opening.
        _server.Pass(30);
        Assert.Equal("handshake subscribe connect connect", Line.Steps);
        Assert.Equal(2, Line.Frames.Count(frame => frame == "[]"));
    }

    [Fact]
    public void A_client_that_the_server_has_forgotten_subscribes_again()
    {
        ShakeHands();
        // The client makes its next socket at once, so the Open below already acts on the second
        // line. That line starts with the two unanswered requests and without a handshake.
        Line.Break();
        Line.Open();
        Assert.Equal("subscribe connect", Line.Steps);
        Line.Answer("subscribe", false, Forgotten);
        // Runs just the timers that are due at this moment, so the client can act on the first
        // refusal before the second arrives. The two together must cause one handshake.
        _server.Pass(0);
        Line.Answer("connect", false, Forgotten);
        Line.Answer("handshake", more: ""","clientId":"anew" """);
        Line.Answer("subscribe");
        _server.Pass(1);

        Assert.Equal("subscribe connect handshake subscribe connect", Line.Steps);
        Assert.Equal(("anew", 1), ($"{Line.Messages[^1]["clientId"]}", _confirmations));
        Assert.Equal(["transport:up", "transport:down", "transport:up"], _events);
    }

    [Fact]
    public void A_silent_connection_is_replaced_and_one_that_does_not_open_is_retried_later()
    {
        ShakeHands();
        Line.Answer("subscribe");
        // Not an answer, though it has the id of the pending request.
        Line.Push("""[{"channel":"/chat/a","data":"hello","id":"3"}]""");
        // The connect is still unanswered after 73 seconds, so the socket is closed, but its
        // successor isn't there yet.
        _server.Pass(73);
        Assert.True(Assert.Single(_server.Lines).IsClosed);
        _server.Pass(5);
        Line.Break();
        // The next attempt is due 5 seconds after the break: 4.9 leave two lines, and 4.9 + .2 =
        // 5.1 go past it.
        _server.Pass(4.9);
        Assert.Equal(2, _server.Lines.Count);
        _server.Pass(.2);
        Line.Open();
        Assert.Equal("connect", Line.Steps);
    }

    [Fact]
    public void A_refused_handshake_is_retried_until_the_client_is_disposed()
    {
        Line.Open();
        Line.Answer("handshake", false, Forgotten);
        // No handshake has succeeded, so there is no session to end and nothing to wait for.
        Assert.Null(_client.Disconnect());
        _server.Pass(5);
        Line.Answer("handshake", false);
        _client.Dispose();
        // Long enough for many retries, so a timer that outlived Dispose would show up as a third
        // handshake.
        _server.Pass(600);
        Assert.Equal("handshake handshake", Assert.Single(_server.Lines).Steps);
    }

    [Fact]
    public void A_second_subscription_takes_over_but_a_forced_one_only_repeats_the_request()
    {
        ShakeHands();
        Line.Answer("subscribe");
        _client.Subscribe("/chat/a", _ => _heard.Add("second"), () => _confirmations++);
        // Its handler hears nothing; it only adds the last subscribe to the steps.
        _client.Subscribe("/chat/a", _ => _heard.Add("forced"), force: true);
        Line.Push("""[{"channel":"/chat/a","data":"hello"}]""");
        _client.Notifier.Close();
        Line.Push("""[{"channel":"/chat/a","data":"unheard"}]""");

        Assert.Equal(["second"], _heard);
        // The second confirmation comes without another answer, since the channel was confirmed
        // already.
        Assert.Equal(("handshake subscribe connect subscribe", 2, 0), (Line.Steps, _confirmations, _client.Notifier.Count));
    }

    [Fact]
    public void After_a_first_connection_that_never_opens_the_next_one_sends_one_handshake()
    {
        Line.Break();
        // Outlasts a wait of 72 seconds and one of 5 in a row, so that a handshake queued twice
        // would be seen.
        _server.Pass(72 + 5.1);
        Line.Open();
        Assert.Equal((2, "handshake"), (_server.Lines.Count, Line.Steps));
    }

    [Fact]
    public void A_publication_completes_when_the_server_acknowledges_it()
    {
        var done = 0;
        var publication = _client.Publish("/chat/a", "hello");
        // The handler is given 1, so done counts calls here too.
        publication.Done(one => done += one);
        ShakeHands();
        Assert.Equal(("handshake subscribe /chat/a connect", 0), (Line.Steps, done));
        // Ids follow the order of sending: handshake 1, subscribe 2, publication 3, connect 4. The
        // answer is matched by its id and needs no channel.
        Line.Push("""[{"id":"3","successful":true}]""");
        // Added after completion, so it runs at once: 1 + 1 = 2.
        publication.Done(() => done++);
        Assert.Equal(2, done);
    }

    [Fact]
    public void A_message_with_limited_attempts_is_given_up()
    {
        // The limit counts sends: the first of two leaves one try, the second uses it up.
        var scheduler = new Faye.Scheduler(5, 72, attempts: 2);
        scheduler.Send();
        Assert.True(scheduler.IsDeliverable());
        scheduler.Send();
        Assert.False(scheduler.IsDeliverable());
    }

    [Fact]
    public void Refusals_are_final()
    {
        ShakeHands();
        var publication = _client.Publish("/chat/a", "hello");
        Line.Push("""[{"id":"4","successful":false}]""");
        Line.Answer("subscribe", false, ""","advice":{"reconnect":"none"}""");
        // The advice not to reconnect outweighs this later success with its interval of 0, so 600
        // seconds bring no further request.
        Line.Answer("connect", more: ""","advice":{"interval":0}""");
        _server.Pass(600);
        Assert.True(publication.Promise.IsFaulted);
        Assert.False(_client.HasChannel("/chat/a"));
        Assert.Equal("handshake subscribe connect /chat/a", Line.Steps);
    }
}
