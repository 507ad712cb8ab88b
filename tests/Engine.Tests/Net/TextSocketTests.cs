/*
 * Connects TextSocket to a WebSocket server in the same process and checks the order of its
 * events, what a failing handler does, and how connecting fails. Echo plays the server, and the
 * socket's events go through a channel, so the test can wait for them and compare them in order.
 * Connect has to succeed before Send; once the connection is closed, Send throws until Connect is
 * called again.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace Mirel.Engine.Tests;

public sealed class TextSocketTests
{
    /// <summary>Sends back what it gets, with the cookie in front; "bye" makes it close.</summary>
    static async Task Echo(HttpListenerContext context)
    {
        // Put before each reply to show that the cookie came with the handshake: "bad" returns as
        // "3bad".
        var cookie = context.Request.Cookies["INDEX"]?.Value;
        var socket = (await context.AcceptWebSocketAsync(null)).WebSocket;
        var buffer = new byte[100_000];
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer, default);
            var text = Encoding.UTF8.GetString(buffer, 0, part.Count);
            if (part.MessageType == WebSocketMessageType.Close || text == "bye")
            {
                // Sends the server's close message without waiting for the client's. Its text
                // becomes the reason that Closed reports.
                await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "see you", default);
                return;
            }
            await socket.SendAsync(Encoding.UTF8.GetBytes(cookie + text), WebSocketMessageType.Text, true, default);
        }
    }

    [Fact]
    public async Task Messages_survive_a_throwing_handler_and_the_socket_connects_again()
    {
        var token = TestContext.Current.CancellationToken;
        using var server = new LocalServer(Echo);
        using var socket = new TextSocket($"ws://127.0.0.1:{server.Port}/x", new Dictionary<string, string> { ["INDEX"] = "3" });
        var events = Channel.CreateUnbounded<string>();
        socket.Opened += () => events.Writer.TryWrite("opened");
        socket.Closed += reason => events.Writer.TryWrite("closed " + reason);
        socket.Failed += error => events.Writer.TryWrite("failed " + error);
        socket.Received += text =>
        {
            // Written before the exception, so "3bad" comes ahead of "failed no". The next message
            // must still arrive.
            events.Writer.TryWrite(text);
            if (text == "3bad")
                throw new InvalidOperationException("no");
        };

        // The second round uses the same socket and handlers, so it would show a socket that can't
        // reconnect as well as events raised twice.
        for (var round = 0; round < 2; round++)
        {
            await socket.Connect(token);
            Assert.Equal("Open", socket.StateName);
            await socket.Send("bad", token);
            await socket.Send("漢字", token);
            await socket.Send("bye", token);
            var seen = new List<string>();
            // Reading up to "closed" leaves the channel empty for the next round. The token ends
            // the wait if that event never comes.
            while (seen.LastOrDefault()?.StartsWith("closed") != true)
                seen.Add(await events.Reader.ReadAsync(token));
            Assert.Equal(["opened", "3bad", "failed no", "3漢字", "closed see you"], seen);
            await Assert.ThrowsAsync<WebSocketException>(() => socket.Send("x", token));
        }
    }

    [Fact]
    public async Task An_unreachable_server_fails_the_connection_and_can_be_tried_again()
    {
        using var socket = new TextSocket($"ws://{LocalServer.Nobody}/");
        var errors = new ConcurrentQueue<string>();
        socket.Failed += errors.Enqueue;
        await Assert.ThrowsAsync<WebSocketException>(() => socket.Connect(TestContext.Current.CancellationToken));
        await Assert.ThrowsAsync<WebSocketException>(() => socket.Connect(TestContext.Current.CancellationToken));
        // Each attempt throws to its caller and also raises Failed, once.
        Assert.Equal(2, errors.Count);
    }

    [Fact]
    public async Task A_server_that_never_answers_fails_the_connection_too()
    {
        var never = new TaskCompletionSource();
        using var server = new LocalServer(_ => never.Task);
        // The server accepts the request but never completes the handshake, so only this limit
        // ends the attempt. The caller sees a WebSocketException, as with an unreachable server,
        // not a cancellation.
        using var socket = new TextSocket($"ws://127.0.0.1:{server.Port}/x") { ConnectTimeout = TimeSpan.FromMilliseconds(50) };
        await Assert.ThrowsAsync<WebSocketException>(() => socket.Connect(TestContext.Current.CancellationToken));
        Assert.Equal("None", socket.StateName);
    }
}
