/*
 * Checks which rows of HomeButtonMaster become buttons at home, depending on their period and
 * position. The rows are put in after the title and before home opens, so that home builds its
 * buttons from them. Three of the six should appear: one without dates, one within its period and
 * one that has begun and has no end.
 */
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Model.Master;
using Tarvo.Presenter.Home;
using Area = Tarvo.Data.Master.HomeButtonMaster.HOME_BUTTON_POSITION_ENUM;

namespace Tarvo.Client.Tests.Home;

public sealed class LimitedButtonTests
{
    [Fact]
    public void A_row_is_shown_in_its_period_and_for_ever_without_one()
    {
        // This needs its own server, since all games of one world share its tables.
        using var server = ServerFixture.At(ServerFixture.Noon);
        using var game = new HomeGame(server, before: game =>
            game.Get<HomeMasterModel>()
                .MastersSetup<HomeButtonMaster>([
                    Row("for ever", Area.Top),
                    Row("running", Area.Right, from: -1, to: 1),
                    Row("without an end", Area.Bottom, from: -1),
                    Row("over", Area.Left, to: -1),
                    Row("to come", Area.Left, from: 1),
                    Row("nowhere", Area.None),
                ])
        );
        // Waits for at least three, then lets the game go idle, so that a button too many has time
        // to appear before the exact count.
        game.Until(() => game.Texts().Count(text => text == "おみくじ") >= 3, "the buttons");
        game.Idle();
        Assert.Equal(3, game.Find<View.Home.HomeView>().Object.GetAllInChildren<FortuneSlipButtonPresenter>().Count);

        static HomeButtonMaster Row(string code, Area area, int? from = null, int? to = null) =>
            new()
            {
                Code = code,
                AssetName = "home_button_luck",
                PositionKind = area,
                BeginningAt = Day(from),
                EndAt = Day(to),
            };

        // Offsets are in days from the server's time, and null leaves that side of the period
        // open. The format "s" writes no zone, so it is added here.
        static string Day(int? days) => days is { } offset ? $"{ServerTime.Now.AddDays(offset):s}+09:00" : "";
    }
}
