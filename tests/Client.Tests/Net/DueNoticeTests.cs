/*
 * Checks in a HomeGame that notices reach the player as text on the screen, whether they were
 * scheduled on the device or pushed from outside. Both tests register the channels first, since a
 * notice is shown under the name of its channel.
 */
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Net;

public sealed class DueNoticeTests(ServerFixture server)
{
    [Fact]
    public void A_due_notice_waits_until_the_player_looks()
    {
        using var game = new HomeGame(server);
        var notices = game.Get<LocalNotification>();
        game.Device.IsSeen = false;
        notices.RegisterChannelWithDefault();
        // All journeys of the board can be under way at once. This is the last one.
        notices.AddScheduleForJourney("栞の森", 0, 4);
        game.Run(10);
        Assert.True(game.Device.AttentionRequested);

        // Clearing comes after the notice has fallen due and before the player looks: what is
        // already waiting to be shown must survive it.
        notices.AllClear();
        game.Device.IsSeen = true;
        game.Run(2);
        game.Save("due-notice");
        Assert.True(game.Sees("【探検】ペルモ：栞の森の探検が完了しました"));
    }

    [Fact]
    public void Pushed_news_is_shown_under_its_channels_name()
    {
        using var game = new HomeGame(server);
        game.Get<LocalNotification>().RegisterChannelWithDefault();
        var reports = game.Get<CrashReportManager>();
        // A message without a title and text must not produce an empty toast.
        reports.OnMessageReceived(new(null));
        game.Step(2);
        Assert.Equal(0, StaticToastManager.I!.Count);

        reports.OnMessageReceived(new(("星まつり", "あしたから はじまります")));
        game.Run(1);
        game.Save("pushed-notice");
        Assert.True(game.Sees("【お知らせ】星まつり：あしたから はじまります"));
    }
}
