/*
 * Checks the chat from the outside, through requests and web sockets, and from the inside, through
 * the rooms and the neighbours' lines. Most tests start a server of their own, post over HTTP and
 * listen with ChatListener. Time passes when a test sets the server's clock, and what the
 * neighbours say follows from that. After a restart the server has a new address, which a test
 * must copy to its player before the next request. The last two tests need no server and examine
 * the smalltalk directly.
 */
using System.Net.WebSockets;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Server.Chat;
using Tarvo.Server.Content;

namespace Tarvo.Server.Tests;

public class ChatTests
{
    [Fact]
    public async Task A_message_reaches_everybody_in_the_room_and_survives_a_restart()
    {
        await using var server = await TestServer.Start();
        var (player, other) = (await server.Player(), await server.Player());
        var login = await player.Login();
        var host = login["faye_channel.host"].GetString()!;
        var room = (await player.Ok("GET", "messages/rooms"))["user_data.messages.rooms.0"];
        var path = "/chat/" + room.GetProperty("code").GetString();
        using var own = await ChatListener.Connect(host);
        using var others = await ChatListener.Connect(host);
        Assert.True(await own.Subscribe(path));
        Assert.True(await others.Subscribe(path));
        // Sent without waiting, because the answer is held back. The other listener sends no such
        // message and must hear the chat all the same.
        await own.Send("/meta/connect", new { connectionType = "websocket" });

        // Characters that JSON or HTML treat specially, a line separator, and a star that takes
        // two UTF-16 units. They must come back unchanged from both the socket and the saved
        // history.
        const string words = "「星」<b>\"\\&\u2028 🌟";
        await player.Ok("POST", "messages", Message(words));

        foreach (var listener in new[] { own, others })
        {
            var heard = await listener.Hear();
            Assert.Equal(path, heard.GetProperty("channel").GetString());
            // An id marks the answer to a request, and this message was pushed.
            Assert.False(heard.TryGetProperty("id", out _));
            Assert.Equal(words, heard.GetProperty("data").GetProperty("content").GetString());
            Assert.Equal(
                login["user_data.player.display_id"].GetString(),
                heard.GetProperty("data").GetProperty("player_display_id").GetString()
            );
        }

        await server.Restart();
        other.Address = server.Address;
        // The other player reads the history, so it can't come from anything kept for the sender.
        var history = await other.Ok("GET", "messages?channel=1&room_id=1");
        Assert.Equal(words, history["user_data.messages.messages"].EnumerateArray().Last().GetProperty("content").GetString());
    }

    [Fact]
    public async Task A_players_message_is_still_there_after_the_neighbours_have_talked_for_days()
    {
        await using var server = await TestServer.Start();
        await (await server.Player()).Ok("POST", "messages", Message("ばんごはんは八時"));
        var room = server.Get<ChatHall>().Find(1, "plaza")!;
        for (var visit = 0; visit < 60; visit++)
        {
            // 60 visits of two hours each make five days.
            server.Clock.Now = server.Clock.Now.AddHours(2);
            server.Get<Neighbours>().Prepare(room);
        }

        // Index 0 is the oldest message in the room, so nothing older is left while the player's
        // message is.
        Assert.Equal("ばんごはんは八時", room.Messages[0].Content);
        await server.Restart();
        // The whole room is compared, in order, so what was dropped or added before the restart
        // must have reached the disk as well.
        Assert.Equal(
            room.Messages.Select(static message => message.Content),
            server.Get<ChatHall>().Find(1, "plaza")!.Messages.Select(static message => message.Content)
        );
    }

    [Fact]
    public async Task Messages_arrive_while_the_disk_is_full_and_are_saved_later()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // A file in the folder's place makes creating it fail.
        var obstacle = Path.Combine(server.StateFolder, "chat");
        File.WriteAllText(obstacle, "");
        // Posting must succeed although saving can't.
        await player.Ok("POST", "messages", Message("ひとつめ"));
        // With the obstacle gone the second message can be saved, and the first one has to be
        // saved along with it.
        File.Delete(obstacle);
        await player.Ok("POST", "messages", Message("ふたつめ"));

        await server.Restart();
        player.Address = server.Address;
        var history = (await player.Ok("GET", "messages?channel=1&room_id=1"))["user_data.messages.messages"].EnumerateArray();
        // Neighbours may have spoken before, so the last two messages are compared and not the
        // whole history.
        Assert.Equal(["ひとつめ", "ふたつめ"], history.TakeLast(2).Select(static words => words.GetProperty("content").GetString()));
    }

    [Fact]
    public async Task A_lone_player_finds_a_conversation_and_gets_answers()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var host = (await player.Ok("GET", "messages/channels"))["user_data.messages.channels.1.host"].GetString()!;
        // A room that nobody has visited already has messages when its history is first read.
        Assert.NotEmpty((await player.Ok("GET", "messages?channel=2&room_id=3"))["user_data.messages.messages"].EnumerateArray());
        using var listener = await ChatListener.Connect(host);
        await listener.Subscribe("/chat/album");

        // Fifteen seconds are enough for a neighbour to speak. Hear then waits for the message
        // itself, so no real delay is needed.
        server.Clock.Now = server.Clock.Now.AddSeconds(15);
        var neighbour = (await listener.Hear()).GetProperty("data").GetProperty("player_display_id").GetString();
        // Whoever speaks must have a profile that the client can open.
        Assert.Equal(
            neighbour,
            (await player.Ok("GET", "players/profiles?display_id=" + neighbour))["user_data.profile.display_id"].GetString()
        );

        await player.Ok("POST", "messages", Message("こんにちは", channel: 2, room: 3));
        // Takes the player's own message off the socket. Without this the check below would
        // compare the greeting with itself.
        await listener.Hear();
        server.Clock.Now = server.Clock.Now.AddSeconds(9);
        Assert.NotEqual("こんにちは", (await listener.Hear()).GetProperty("data").GetProperty("content").GetString());
    }

    [Fact]
    public async Task The_protocol_copes_with_lost_and_faulty_clients()
    {
        await using var server = await TestServer.Start();
        using var listener = await ChatListener.Connect(server.Address + "/chat/1");
        Assert.False(await listener.Subscribe("/chat/nowhere"));
        // Publishing straight into a room over the socket is refused; players post over HTTP.
        Assert.False((await listener.Ask("/chat/plaza", new { data = "x" })).GetProperty("successful").GetBoolean());
        // The id given here replaces the listener's own. The server doesn't know it and advises a
        // new handshake.
        var lost = await listener.Ask("/meta/connect", new { clientId = "of another life" });
        Assert.Equal("handshake", lost.GetProperty("advice").GetProperty("reconnect").GetString());

        // A connect message is answered later, and a heartbeat not at all.
        await listener.Send("/meta/connect", new { });
        await listener.SendText("[]");
        // Ask fails if the next message has another id, which proves that neither of the two
        // messages before was answered yet.
        Assert.True((await listener.Ask("/meta/unsubscribe", new { subscription = "/chat/plaza" })).GetProperty("successful").GetBoolean());
        // Thirty seconds later the held answer to the connect message is due.
        server.Clock.Now = server.Clock.Now.AddSeconds(30);
        Assert.Equal("/meta/connect", (await listener.Hear()).GetProperty("channel").GetString());

        await listener.SendText("{\"channel\":");
        // The broken JSON makes the server hang up. Depending on how the connection ends, the
        // socket or the assertion in Hear throws, so any exception will do.
        await Assert.ThrowsAnyAsync<Exception>(listener.Hear);
        using (var garbled = await ChatListener.Connect(server.Address + "/chat/1"))
        {
            // The JSON is well formed, but the escape is one half of a surrogate pair and can't be
            // turned into valid text. It takes a new listener, since the first one has lost its
            // connection.
            await garbled.SendText("""[{"channel":"\ud800"}]""");
            await Assert.ThrowsAnyAsync<Exception>(garbled.Hear);
        }

        using var stranger = new ClientWebSocket();
        // A browser names the page's site in this header. A foreign site must already fail while
        // connecting.
        stranger.Options.SetRequestHeader("Origin", "http://elsewhere.example");
        await Assert.ThrowsAsync<WebSocketException>(() =>
            stranger.ConnectAsync(new Uri(server.Address.Replace("http", "ws") + "/chat/1"), TestContext.Current.CancellationToken)
        );
    }

    [Fact]
    public async Task Only_real_messages_are_taken()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var stamps = await player.Ok("GET", "messages/stamps");
        var owned = stamps["user_data.messages.stamps.0.code"].GetString()!;
        Assert.True(stamps["user_data.messages.stamps.0.is_new"].GetBoolean());
        // Reading the list once marks the stamps as seen, so the same request now gives a
        // different answer.
        Assert.False((await player.Ok("GET", "messages/stamps"))["user_data.messages.stamps.0.is_new"].GetBoolean());
        // The test counts on a new player not owning the last stamp in the table.
        var missing = server.Get<GameWorld>().Rows<StampMaster>().Last().Code;

        // In order: blank, 61 characters where the neighbours' own lines stop at 60, a control
        // character, a stamp that isn't owned, an unknown channel and an unknown room.
        foreach (
            var message in new[]
            {
                Message(" "),
                Message(new string('あ', 61)),
                Message("a\u0007"),
                Message("", stamp: missing),
                Message("x", channel: 9),
                Message("x", room: 9),
            }
        )
            Assert.Equal(AppStatus.Dialog, (await player.Post("messages", message)).Status);
        var taken = await player.Ok("POST", "messages", Message("", stamp: owned));

        // An empty text is accepted if a stamp comes with it, and none of the refused messages
        // shows up beside it.
        var only = Assert.Single(taken["user_data.messages.messages"].EnumerateArray());
        Assert.Equal(owned, only.GetProperty("stamp_code").GetString());
    }

    [Fact]
    public async Task Each_room_has_a_conversation_of_its_own()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var openings = new List<string?>();
        // Three rooms in two channels give six first messages, and all six must differ.
        for (var room = 1; room <= 3; room++)
        for (var channel = 1; channel <= 2; channel++)
            openings.Add(
                (await player.Ok("GET", $"messages?channel={channel}&room_id={room}"))["user_data.messages.messages"]
                    .EnumerateArray()
                    .First()
                    .GetProperty("content")
                    .GetString()
            );

        Assert.Distinct(openings);
    }

    [Fact]
    public void No_conversation_or_answer_is_repeated_right_away()
    {
        // The fixed seed makes each run choose the same lines, so a failure can be repeated.
        var random = new Random(7);
        var said = new List<MessageDTO>();
        var question = new MessageDTO { Content = "konbanwa", PlayerName = "ユウヅキ" };
        for (var i = 0; i < 50; i++)
        {
            var talk = Smalltalk.NextTalk(said, random);
            // Only the first line of a talk is compared, with the last twelve messages.
            Assert.DoesNotContain(talk[0].Words, said.TakeLast(12).Select(static message => message.Content));
            said.AddRange(talk.Select(static line => new MessageDTO { Content = line.Words }));
            // The question stays the same, but Answer adds its result to what was said, so the
            // next call can avoid it. ToList makes the three calls happen once.
            var answers = Enumerable.Range(0, 3).Select(_ => Answer()).ToList();
            Assert.Distinct(answers);
        }

        string Answer()
        {
            var answer = Smalltalk.AnswerTo(question, said, random).Words;
            said.Add(new MessageDTO { Content = answer });
            return answer;
        }
    }

    [Fact]
    public void Neighbours_say_what_a_player_could_say()
    {
        var (services, world) = TestWorld.Create();
        using var _ = services;
        var stamps = world.Rows<StampMaster>().Select(stamp => stamp.Name).ToHashSet();
        // A line with a stamp must name one from the table; a line without needs 1 to 60
        // characters.
        Assert.All(Smalltalk.All, line =>
            Assert.True(line.Stamp.Length > 0 ? stamps.Contains(line.Stamp) : line.Words.Length is > 0 and <= 60)
        );
    }

    /// <summary>
    /// The property names are the field names of the request. The defaults lead to the first room
    /// of the first channel, where most tests talk.
    /// </summary>
    static object Message(string content, string stamp = "", int channel = 1, long room = 1) =>
        new
        {
            channel,
            room_id = room,
            content,
            stamp_code = stamp,
        };
}
