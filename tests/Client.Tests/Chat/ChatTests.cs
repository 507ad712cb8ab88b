/*
 * Plays the chat from the home screen against a test server: a test opens the dialog, taps and
 * types, and compares what the screen shows with what MessageModel holds. Open returns when
 * messages are loaded and the screen is at rest, so a test that swaps the connection's options
 * does so before calling it. Those tests play the server's end of the push connection through a
 * FakeBayeux, while posts and fetches still go to the server.
 */
using Mirel.Engine;
using Tarvo.Client.Tests.Home;
using Tarvo.Model;
using Tarvo.View;
using Tarvo.View.Home;

namespace Tarvo.Client.Tests.Chat;

public sealed class ChatTests(ServerFixture server) : IDisposable
{
    readonly HomeGame _game = new(server);

    MessageModel Chat => _game.Get<MessageModel>();

    public void Dispose() => _game.Dispose();

    void Open()
    {
        _game.Tap(_game.Find<HeaderMenuView>().Object.FindDeep("Chat")!);
        _game.UntilSeen("そうだん小屋");
        // The title can be there before the messages are, so seeing it doesn't mean that the chat
        // is ready.
        _game.Until(() => Chat.Messages.Count > 0, "what was said before");
        _game.Idle();
    }

    [Fact]
    public void Messages_come_back_from_the_server_as_they_were_written()
    {
        // The tag has to be shown as typed, which is why the label is also checked for having its
        // markup switched off.
        const string words = "やあ！ <color=red>赤くない</color> いちばん長いことばでも、はしからはしまで、ちゃんと読めます。";
        Open();
        _game.Find<ChatMessagesView>().Object.GetInChildren<TextField>()!.Text = words;
        _game.Run(.2);
        _game.Tap("送る");
        _game.Until(() => Chat.Messages.Any(message => message.Content == words), "the message");
        _game.Until(() => Chat.UnsubmittedMessage.Length == 0, "the line to be empty again");
        _game.Run(.5);
        _game.Save("message");
        Assert.Contains(_game.Labels(), label => label.Text == words && !label.Markup);
        Assert.Equal("", _game.Find<ChatMessagesView>().Object.GetInChildren<TextField>()!.Text);
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void No_message_is_lost_while_the_connection_is_broken()
    {
        var line = new FakeBayeux();
        // Has to precede Open, which starts the connection with these options.
        Chat.FayeClient.Options = line.Options;
        _game.Tolerate("Faye: CONNECTION:DOWN");
        Open();
        // The line isn't open yet, so this message can't have come back as a push.
        _game.Wait(Chat.PostMessage("つながる まえ", null));
        _game.UntilSeen("つながる まえ");
        line.Last.Open();
        line.Last.Answer("handshake");
        line.Last.Answer("subscribe");
        _game.Idle();

        line.Last.Break();
        // Posted past the model, so the game doesn't learn of it from its own call and has to find
        // it after the break.
        _game.Wait(new MessageProxy(Chat).Post(Chat.CurrentFayeChannel!.Channel, Chat.CurrentChatRoom!.Id, "きれている あいだ", ""));
        // The break has already made the client create another line, and that is the one opened
        // here.
        line.Last.Open();
        line.Last.Answer("connect");
        // Nothing was pushed on the new line, so the message is seen only if the game fetches what
        // it missed.
        _game.UntilSeen("きれている あいだ");
        // The chat connection delivers it too, but late.
        Chat.ReceiveMessageByFaye(Chat.Messages.First(message => message.Content == "きれている あいだ"));
        Assert.Single(Chat.Messages, message => message.Content == "きれている あいだ");

        _game.TapThrough("閉じる");
        // Closing the chat leaves the channel first and ends the session last.
        Assert.Matches("unsubscribe .*disconnect$", line.Last.Steps);
    }

    [Fact]
    public void No_click_is_lost_while_the_connection_fetches_messages()
    {
        var line = new FakeBayeux();
        Chat.FayeClient.Options = line.Options;
        Open();
        line.Last.Open();
        line.Last.Answer("handshake");
        _game.Idle();
        // Looked up before the subscribe is answered, because that answer starts the fetch and the
        // tap has to follow it directly.
        var close = _game.Labels().Last(static label => label.Text == "閉じる").Place;

        line.Last.Answer("subscribe");
        _game.Tap(close.ToWorld(close.Box.Center));
        _game.Until(() => !_game.Dialogs.IsShowAnyDialog(), "home");
    }

    [Fact]
    public void The_back_key_first_closes_what_is_open_over_the_chat()
    {
        Open();
        // Each pair is a button and a word that shows only while what it opens is there.
        foreach (var (button, words) in new[] { ("Stamp", "戻る"), ("変更", "移動する") })
        {
            _game.Tap(_game.Find<View.Shared.ChatDialogView>().Object.FindDeep(button)!);
            _game.Idle();
            Assert.Contains(words, _game.Texts());
            _game.Press(Key.Escape);
            _game.Idle();
            Assert.True(!_game.Texts().Contains(words) && _game.Sees("そうだん小屋"));
        }
        _game.Press(Key.Escape);
        _game.Idle();
        // With nothing left above it, the last Escape closes the chat itself, which lets go of its
        // client.
        Assert.Null(Chat.FayeClient.Client);
    }

    [Fact]
    public void An_unreadable_push_costs_no_other_message()
    {
        var line = new FakeBayeux();
        Chat.FayeClient.Options = line.Options;
        _game.Tolerate("JsonException");
        _game.Tolerate("GetLevelMaster"); // the readable message has no sender
        Open();
        line.Last.Open();
        line.Last.Answer("handshake");
        // Both messages share one frame. The first has an array where a message is expected, and
        // its failure must not reach the second.
        line.Last.Push("""[{"channel":"/chat/plaza","data":[1]},{"channel":"/chat/plaza","data":{"content":"あとの ことば"}}]""");
        Assert.Equal("あとの ことば", Chat.Messages[^1].Content);
    }

    [Fact]
    public void A_channel_without_an_address_can_still_be_read_and_says_so()
    {
        // Messages are read by ordinary server calls, so this host spoils only the push
        // connection.
        Chat.SetLoginFayeChannel(new() { Channel = 1, Host = "no address" });
        _game.Tolerate(nameof(UriFormatException));
        _game.Tap(_game.Find<HeaderMenuView>().Object.FindDeep("Chat")!);
        _game.UntilSeen("つながりませんでした");
        _game.Until(() => Chat.Messages.Count > 0, "what was said before");
    }

    [Fact]
    public void Typing_keeps_spaces_focus_and_draft()
    {
        Open();
        var field = _game.Find<ChatMessagesView>().Object.GetInChildren<TextField>()!;
        _game.Tap(field.Object);
        _game.Type("good morning all");
        _game.Press(Key.Enter);
        _game.Until(() => field.Text.Length == 0 && Chat.Messages.Any(message => message.Content == "good morning all"), "the message");
        _game.Idle();
        // Typed without another tap, so it arrives only if the field kept its focus after sending.
        _game.Type("and");
        _game.Press(Key.Escape);
        Assert.Equal("and", Chat.UnsubmittedMessage);
    }

    [Fact]
    public void A_refused_message_is_not_forgotten()
    {
        Open();
        Chat.SetUnsubmittedMessage("まだ");
        // The server refuses an empty message, and a draft may be cleared only when a message has
        // gone through.
        Assert.Throws<ConnectionErrorException>(() => _game.Wait(Chat.PostMessage("", null)));
        Assert.Equal("まだ", Chat.UnsubmittedMessage);
    }

    [Fact]
    public void A_stamp_is_picked_sent_and_remembered()
    {
        Open();
        _game.Tap(_game.Find<ChatMessagesView>().Object.FindDeep("Stamp")!);
        _game.Run(.5);
        _game.Save("stamps");
        _game.Tap(_game.Find<Presenter.Shared.ChatStampIconPresenter>().Object);
        _game.Run(.5);
        // Kept here because sending sets CurrentStamp back to null.
        var stamp = Chat.CurrentStamp!;
        _game.Save("confirm");
        _game.Tap("送る");
        _game.Until(() => Chat.CurrentStamp is null && Chat.Messages.Any(message => message.StampCode == stamp.Code), "the stamp");
        _game.Run(.5);
        _game.Save("stamp");
        _game.Tap(_game.Find<ChatMessagesView>().Object.FindDeep("Stamp")!);
        _game.Run(.5);
        _game.Save("recent");
        Assert.Equal([stamp], Chat.RecentStampsForMessage);
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void Each_room_and_each_channel_has_its_own_messages()
    {
        Open();
        var first = Chat.Messages;
        _game.Tap("そうだん小屋");
        // The other room has its own list object, so comparing references tells the switch from a
        // new message in the same room.
        _game.Until(() => Chat.Messages != first && Chat.Messages.Count > 0, "the other room");
        _game.Idle();
        _game.Tap("変更");
        _game.UntilSeen("CH 2");
        _game.Run(.5);
        Assert.True(_game.Sees("混雑") && _game.Sees("満員"));
        _game.Tap("CH 2");
        // These two can't be chosen: if a tap on them counted, the move below wouldn't lead to
        // channel 2.
        foreach (var shut in _game.Find<View.Shared.ChatSelectChannelDialogView>().Object.GetAllInChildren<Label>())
            if (shut.Text is "CH 1" or "CH 4")
                _game.Tap(shut.Place.ToWorld(default));
        _game.Save("channels");
        _game.Tap("移動する");
        // Moving to another channel starts in the plaza, though a different room was open before.
        _game.Until(() => Chat.CurrentFayeChannel!.Channel == 2 && Chat.CurrentChatRoom!.Code == "plaza", "the other channel");
        _game.Run(.5);
        _game.Tap("閉じる");
        _game.Until(() => !_game.Dialogs.IsShowAnyDialog(), "home");
        Chat.SetUnsubmittedMessage("とちゅう");
        Open();
        _game.Save("again");
        Assert.True(_game.Sees("CH 2") && _game.Sees("とちゅう") && _game.Sees(Chat.Messages[^1].PlayerName));
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void A_draft_waits_for_its_author()
    {
        Chat.SetUnsubmittedMessage("とちゅう");
        // Neither this call nor the later one changes the player. Only the login id differs
        // between them, so the draft is shown to belong to it.
        _game.Given(static _ => { });
        Assert.Equal("とちゅう", Chat.UnsubmittedMessage);
        _game.Tolerate("GetHomeBackgroundMaster"); // home is open, and a player who is still being created has none
        _game.Get<LoginIdModel>().SetupUUID("");
        _game.Given(static _ => { });
        Assert.Equal("", Chat.UnsubmittedMessage);
    }

    [Fact]
    public void Stamps_fetched_outside_the_chat_have_their_rows_and_stay_new()
    {
        var stamps = _game.Get<StampModel>();
        _game.Wait(stamps.GetStamp());
        _game.Wait(Chat.GetStamps(false));
        // Assert.All passes on an empty list, so this is needed for the next line to mean
        // anything.
        Assert.NotEmpty(stamps.Stamps);
        Assert.All(stamps.Stamps, static stamp => Assert.Equal(stamp.Code, stamp.Master?.Code));
        // Sorted, so that only the stamps and their marks count and not the order in which each
        // model lists them.
        Assert.Equal(
            stamps.Stamps.Select(static stamp => (stamp.Code, stamp.IsNew)).Order(),
            Chat.Stamps.Select(static stamp => (stamp.Code, stamp.IsNew)).Order()
        );
        // Makes sure that the comparison above met a new stamp and didn't just find the same false
        // everywhere.
        Assert.Contains(Chat.Stamps, static stamp => stamp.IsNew);
    }
}
