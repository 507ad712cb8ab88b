/*
 * Follows the collector's dialog from the button at home: the badge's change to a new book, the
 * tips and rewards stacked on top, the tabs and rank list, and a refused request. Players are
 * given seals before the game starts, so that opening the dialog has a new rank to show. The last
 * test puts a relay between client and server to choose when the answer arrives and what it says.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Net;
using Tarvo.Players;
using Tarvo.Presenter.Shared.CollectionBonus;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Client.Tests.Rewards;

public sealed class CollectorTests(ServerFixture server)
{
    [Fact]
    public void A_new_book_is_shown_before_it_replaces_the_old_and_only_reached_ranks_are_stamped()
    {
        using var game = new HomeGame(server, given: static player =>
        {
            player.GiveSeals(Enumerable.Range(1, 27).Select(Codes.Seal));
            // The remainder spreads the limit breaks from 0 to 6: Id 6 gets 6, Id 7 gets 0.
            foreach (var seal in player.Get<SealsSection>().Seals.Take(14))
                seal.LimitBreakCount = (int)seal.Id % 7;
        });
        game.Tap(game.Find<View.Home.LeftButtonsView>().CollectorRankButton);
        game.UntilSeen("ランク一覧");
        var badge = game.Find<MainDialogPresenter>().Object.FindDeep("Badge")!;
        game.Until(() => badge.Find("After")!.Active, "the new book");
        Assert.False(badge.Find("Before")!.Active);
        game.Until(() => game.Dialogs.GetDisplayDialogCount() > 1, "tips and rewards");
        // Closes whatever lies over the main dialog, one at a time. A dialog that ignores Escape
        // fails the test at step 21 instead of looping for ever.
        for (var step = 0; game.Dialogs.GetDisplayDialogCount() > 1; step++)
        {
            Assert.InRange(step, 0, 20);
            game.Run(.6);
            game.Save($"collector-step-{step}");
            game.Press(Key.Escape);
            game.Run(.6);
        }
        game.Save("collector");
        game.TapThrough("サポート");
        game.Save("collector-support");
        game.TapThrough("ボーナス", "ランク一覧");
        game.Save("collector-ranks");
        Assert.Equal((true, false), (IsStamped(30), IsStamped(31)));
        game.TapThrough("閉じる");
        game.Tap(game.Find<MissionListItemPresenter>().Object.GetAllInChildren<Tarvo.Shared.CustomButton>()[^1].Object);
        game.Idle();
        game.Save("collector-missions");

        // Finds the row by its exact label and looks for the stamp's text in it. Single throws if
        // no row or more than one matches, so a missing rank can't pass as unstamped.
        bool IsStamped(int rank) =>
            game.Find<CollectorRankDialogPresenter>()
                .Object.GetAllInChildren<CollectorRankListItemPresenter>()
                .Select(static row => row.Object.GetAllInChildren<Label>().Select(static label => label.Text).ToArray())
                .Single(texts => texts.Contains($"シールを{rank}枚集める"))
                .Contains("達成");
    }

    [Fact]
    public void A_player_who_closes_the_dialog_while_the_badge_turns_still_sees_the_rewards()
    {
        using var game = new HomeGame(server, given: static player => player.GiveSeals(Enumerable.Range(1, 30).Select(Codes.Seal)));
        game.Tap(game.Find<View.Home.LeftButtonsView>().CollectorRankButton);
        game.UntilSeen("ランク一覧");
        game.Until(() => game.Find<MainDialogPresenter>().Object.FindDeep("Badge")!.Find("After")!.Active, "the new book");
        // Closes the dialog the moment the new book appears, before the rewards are up; they must
        // still follow.
        game.Press(Key.Escape);
        game.Until(() => !game.Sees("ランク一覧"), "its end");
        game.UntilSeen("獲得報酬");
        game.Idle();
        game.Save("collector-closed-early");
        game.SeeRewards(left: 0);
        Assert.Equal(SceneCodes.Home, game.Scenes.CurrentSceneCode);
    }

    [Fact]
    public async Task The_dialog_opens_with_the_answer_and_can_be_closed_after_a_refusal()
    {
        await using var relay = await Relay.Start(server.Address);
        using var game = new HomeGame(server, relay.Address);
        game.Tolerate(nameof(Model.ConnectionErrorException));
        // Without this option SetResult could run the waiting refusal inline on the test's own
        // thread.
        var mayAnswer = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        relay.Spoil = async answer =>
        {
            await mayAnswer.Task;
            await answer.Refuse("いまは ひらけません");
        };
        game.Tap(game.Find<View.Home.LeftButtonsView>().CollectorRankButton);
        game.Run(1);
        var sheet = game.Find<MainDialogPresenter>().Get<CanvasGroup>()!;
        // The answer is still held back after a second, so the sheet must be invisible.
        Assert.Equal(0, sheet.Alpha);

        mayAnswer.SetResult();
        game.UntilSeen("いまは ひらけません");
        game.Run(.5);
        game.TapThrough("OK");
        // The refusal must still reveal the sheet, or the player couldn't reach its close button.
        Assert.Equal(1, sheet.Alpha);
        game.TapThrough("閉じる");
        Assert.False(game.Dialogs.IsShowAnyDialog());
    }
}
