using Tarvo.Client.Tests.Home;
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
        notices.AddScheduleForJourney("栞の森", 0, 0);
        game.Run(10);
        Assert.True(game.Device.AttentionRequested);

        notices.AllClear();
        game.Device.IsSeen = true;
        game.Run(2);
        game.Save("due-notice");
        Assert.True(game.Sees("栞の森の探検が完了しました"));
    }
}
