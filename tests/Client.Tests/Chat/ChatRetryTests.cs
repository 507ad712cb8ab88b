/*
 * Checks how the chat copes with answers that fail or come late, using a relay between game and
 * server whose Spoil hook can refuse, hold or break an answer. Each test puts a FakeBayeux into
 * the chat's options before the chat is opened, so the push connection does only what the test
 * tells it. Setting Spoil back to null lets later answers through, which is when a retry must
 * succeed.
 */
using Mirel.Engine;
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Net;
using Tarvo.Model;
using Tarvo.View;
using Tarvo.View.Home;

namespace Tarvo.Client.Tests.Chat;

public sealed class ChatRetryTests(ServerFixture server)
{
    const string Refusal = "いまは こんでいます";

    [Theory]
    [InlineData("/messages/rooms")]
    [InlineData("/messages/stamps")]
    [InlineData("/messages")]
    [InlineData("/messages/channels")]
    public async Task A_failed_load_succeeds_at_the_second_try(string path)
    {
        await using var relay = await Relay.Start(server.Address);
        using var game = new HomeGame(server, relay.Address);
        var chat = game.Get<MessageModel>();
        var isChannels = path.EndsWith("channels");
        // A connection that never opens fetches nothing by itself.
        chat.FayeClient.Options = new FakeBayeux().Options;
        game.Tolerate(nameof(ConnectionErrorException));
        // Matched by the end of the path, so /messages spoils the talk itself but not
        // /messages/rooms or /messages/stamps.
        relay.Spoil = answer => answer.Path.EndsWith(path) ? answer.Refuse(Refusal) : Task.CompletedTask;

        game.Tap(game.Find<HeaderMenuView>().Object.FindDeep("Chat")!);
        // The channels are asked for when their list is opened, so this case first needs a chat
        // that has loaded well.
        if (isChannels)
        {
            game.Until(() => chat.Messages.Count > 0, "what was said before");
            game.Idle();
            game.Tap("変更");
        }
        game.UntilSeen(Refusal);
        game.Idle();
        game.TapThrough("OK");
        game.Save("chat-retry-" + path.Split('/')[^1]);

        // Has to be lifted before the tap, or the second try would be refused as well.
        relay.Spoil = null;
        game.Tap("読み直す");
        game.Until(
            () => isChannels ? game.Sees("CH 2") : chat.Messages is [.., var last] && game.Sees(last.PlayerName),
            "what was missing"
        );
        game.Idle();
        Assert.False(game.Sees("読み直す"));
        // One retry has to complete the load, whichever of its calls had failed.
        Assert.True(chat.Stamps.Count > 0 && chat.ChatRooms.Count > 1);
    }

    /// <summary>The player hasn't asked for this, and may be on any screen by the time it fails.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_failed_fetch_by_the_connection_doesnt_end_the_game(bool hasLeft)
    {
        await using var relay = await Relay.Start(server.Address);
        using var game = new HomeGame(server, relay.Address);
        game.TolerateLostAnswers();
        var (chat, line) = (game.Get<MessageModel>(), new FakeBayeux());
        chat.FayeClient.Options = line.Options;
        game.Tap(game.Find<HeaderMenuView>().Object.FindDeep("Chat")!);
        game.Until(() => chat.Messages.Count > 0, "what was said before");
        game.Idle();
        line.Last.Open();
        line.Last.Answer("handshake");

        // isAsked tells that the call has reached the relay, and end keeps its answer back until
        // the player has stayed or left.
        var (isAsked, end) = (false, new TaskCompletionSource());
        relay.Spoil = async answer =>
        {
            if (!answer.Path.EndsWith("/messages"))
                return;
            isAsked = true;
            await end.Task;
            await answer.Break();
        };
        // The answer to the subscribe makes the game fetch what it may have missed, which is the
        // call held back above.
        line.Last.Answer("subscribe");
        game.Until(() => isAsked, "the call for what was missed");
        if (hasLeft)
            game.TapThrough("閉じる");
        end.SetResult();
        game.Until(() => game.LinesOf(LogLevel.Error).Any(static text => text.Contains("/messages")), "its failure");
        // Gives an error dialog time to appear, so that its absence means something.
        game.Run(1);
        Assert.False(game.Sees("通信エラー"));
        // The retry belongs to the open chat; a player who has left sees nothing of the failure.
        Assert.Equal(!hasLeft, game.Sees("読み直す"));

        relay.Spoil = null;
        chat.CatchUp();
        game.Until(() => !game.Sees("読み直す"), "the talk that has caught up");
    }

    [Fact]
    public async Task Text_typed_while_a_message_is_being_sent_stays()
    {
        var typed = new TaskCompletionSource();
        await using var relay = await Relay.Start(server.Address);
        using var game = new HomeGame(server, relay.Address);
        var chat = game.Get<MessageModel>();
        chat.FayeClient.Options = new FakeBayeux().Options;
        game.Tap(game.Find<HeaderMenuView>().Object.FindDeep("Chat")!);
        game.Until(() => chat.Messages.Count > 0, "what was said before");
        game.Idle();
        var field = game.Find<ChatMessagesView>().Object.GetInChildren<TextField>()!;
        game.Tap(field.Object);
        game.Type("first");
        // Holds the answers until typed is set, so the typing below falls between sending and
        // acknowledgement.
        relay.Spoil = _ => typed.Task;
        game.Press(Key.Enter);
        game.Type(" second");
        typed.SetResult();
        // The field held "first second"; only the part that was sent may be taken off, and the
        // space stays.
        game.Until(() => field.Text == " second", "the line without the first message");
        Assert.Equal(" second", chat.UnsubmittedMessage);
        // Lands at the end only if the caret moved along when the text was shortened.
        game.Type("!");
        Assert.Equal(" second!", field.Text);
    }
}
