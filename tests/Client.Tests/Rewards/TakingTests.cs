/*
 * Plays through presents, item boxes, missions and the greeting board from the home screen, and
 * compares the screen with the client's models. Open taps a button of the home screen, after which
 * the tests wait for the data to arrive before they read or tap. Numbers needed for a comparison
 * are read before the reward is taken, because the models change with the answer. The tests share
 * one way of starting, the _game field, except the one about the board, which needs a greeted
 * player and makes a second game.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Server.Content;
using Tarvo.Server.World;

namespace Tarvo.Client.Tests.Rewards;

/// <summary>Rewards that a new player finds on the home screen, taken from the real server as a player would.</summary>
public sealed class TakingTests(ServerFixture server) : IDisposable
{
    readonly HomeGame _game = new(server);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_present_box_is_emptied_and_remembers_what_it_held()
    {
        Open("プレゼント");
        // The box is filled only after the dialog has opened, so a count read too early could be
        // 0.
        _game.Until(() => _game.Get<PresentBoxModel>().TotalCount > 0, "presents");
        _game.Run(.5);
        // Kept for the history check below, since the total falls to 0 once everything is taken.
        var count = _game.Get<PresentBoxModel>().TotalCount;
        _game.Save("presents");
        _game.Tap("受取履歴");
        _game.Run(.5);
        _game.Save("presents-none-taken");
        Assert.True(_game.Sees("まだ、なにも受け取っていません。"));
        _game.Tap("プレゼント");
        _game.TapWhenFree("まとめて受け取る");
        _game.SeeRewards();
        Assert.Equal(0, _game.Get<PresentBoxModel>().TotalCount);
        Assert.True(_game.Sees("いまは、プレゼントがありません。"));
        _game.Tap("受取履歴");
        _game.Run(.5);
        Assert.Equal(count, _game.Get<PresentBoxModel>().ReceivedPresents.Count);
        // The tap goes to a bare point of the screen instead of a named control, and it must close
        // the dialog.
        _game.Tap(new System.Numerics.Vector2(100, 540));
        _game.Run(.5);
        Assert.False(_game.Dialogs.IsShowAnyDialog());
    }

    [Fact]
    public void Stamina_shows_how_much_of_it_the_player_has()
    {
        // The present is there to offer a stamina icon to tap. The number looked for at the end is
        // what the player has, not these 30.
        _game.OnServer(static player => player.Send(Codes.Stamina, 30, ""));
        Open("プレゼント");
        _game.Idle();
        _game.Tap(_game.Find<Presenter.Shared.PresentInfoItemPresenter>().Object.GetInChildren<Presenter.ItemIconPresenter>()!.Object);
        _game.Idle();
        _game.Save("item-detail");
        var shown = _game.Find<View.Shared.ItemDetailDialogView>().Object.GetAllInChildren<Label>().Select(static label => label.Text);
        Assert.Contains($"{_game.Get<PlayerDataModel>().Player.Stamina}", shown);
    }

    [Fact]
    public void A_duplicate_alternates_with_everything_that_it_became()
    {
        RewardItemConvertedDTO Became(string code, int amount) => new() { ItemCode = code, ItemAmount = amount };
        var reward = new RewardItem2DTO(
            new RewardItemPartDTO
            {
                SealCode = Codes.Seal(1),
                Quantity = 3,
                ExchangeItems = [Became(Codes.SealCoin, 40), Became(Codes.SealCoin, 37), Became(Codes.UnitCoin, 500)],
            }
        );
        // The reward was built from codes alone, so its masters must be filled in before the cell
        // is initialized with it.
        _game.Get<RewardModel>().SetMasters([reward]);
        // A copy of the cell is hung under an object of the home screen, so it runs with the
        // game's frames.
        var cell = ObjectTemplate
            .Of<Presenter.Shared.RewardItemBlinkPresenter>()
            .Copy<Presenter.Shared.RewardItemBlinkPresenter>(_game.Find<View.Home.LeftButtonsView>().Object);
        cell.Initialize(reward);
        // The checks fall 0.6, 1.8 and 3 seconds after the start. The cell shows the 3 seals, then
        // the seal coins as one sum of 40 + 37 = 77, then the seals again.
        foreach (var shown in (string[])["×3", "×77", "×3"])
        {
            _game.Run(.6);
            // Empty labels are left out, so this also proves that just one amount is visible at a
            // time.
            Assert.Equal(
                [shown],
                cell.Object.GetAllInChildren<Label>().Select(static label => label.Text).Where(static text => text.Length > 0)
            );
            _game.Run(.6);
        }
    }

    [Fact]
    public void A_box_from_the_bag_gives_what_was_chosen()
    {
        // The presents are taken through the model, without the dialog. The search below throws if
        // the bag then holds no box.
        _game.Wait(_game.Get<PresentBoxModel>().GetPresents());
        _game.Wait(_game.Get<PresentBoxModel>().ReceiveAll(false, ""));
        var bag = _game.Get<ItemModel>();
        var box = bag.GetItemList().First(static item => item.ItemMaster.IsItemBox);
        var before = box.Quantity;
        _game.Scenes.LoadScene(SceneCodes.ItemList).Forget();
        _game.Until(() => _game.Scenes?.ActiveSceneCode == nameof(SceneCodes.ItemList), "the bag");
        _game.Settle();
        _game.Get<Model.ItemList.SceneModel>().SetSelectItem(box);
        _game.Run(.5);
        _game.Tap("中身を見る");
        _game.Run(.6);
        // Closes the view of the contents, so that the bag's own button can be tapped next.
        _game.Press(Key.Escape);
        _game.Run(.5);
        _game.Tap("使う");
        _game.Run(.6);
        _game.Tap("開ける");
        _game.Run(.6);
        // This box lets the player choose, so the confirmation promises an exchange. The tap after
        // it confirms, while the one before only asked.
        Assert.Contains(_game.Texts(), static text => text.Contains("を以下アイテムに交換します"));
        _game.Tap("開ける");
        _game.UntilSeen("獲得報酬");
        _game.SeeRewards(0);
        // The entry is looked up again by code, so the count is the current one and not that of
        // the entry selected earlier.
        Assert.Equal(before - 1, bag.GetItemByCode(box.ItemCode)!.Quantity);
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void A_finished_mission_is_paid_and_the_next_one_takes_its_place()
    {
        Open("ミッション");
        _game.UntilSeen("まとめて受け取る");
        _game.Run(.5);
        Assert.True(_game.Sees("ログインする"));
        _game.Tap("受け取る");
        _game.SeeRewards();
        // A paid mission must leave the list, which makes room for the next one.
        Assert.False(_game.Sees("ログインする"));
        _game.Tap("はじめて");
        _game.Run(.5);
        _game.Tap("まとめて受け取る");
        _game.SeeRewards();
        _game.Tap("シール修行 初級");
        _game.Run(.5);
        Assert.True(_game.Sees("シール修行 初級ミッション"));
        Close();
    }

    [Fact]
    public void The_board_greets_once_and_leads_to_its_missions()
    {
        using var greeted = new HomeGame(server, isGreeted: true);
        greeted.Until(() => greeted.Dialogs.IsShowAnyDialog());
        greeted.Run(.6);
        // Another dialog may come before the board. It is closed only if the board is not visible
        // yet, as Escape would otherwise close the board itself.
        if (!greeted.Sees("コンプリートボーナス"))
            greeted.Press(Key.Escape);
        greeted.UntilSeen("コンプリートボーナス");
        greeted.Run(.6);
        greeted.Tap(greeted.Stage.Scenes.Find("挑戦")!);
        greeted.Until(() => greeted.Scenes?.ActiveSceneCode == nameof(SceneCodes.QuestList), "the quests");
    }

    void Open(string name) => _game.Tap(_game.Stage.Scenes.Find(name)!.GetInChildren<Button>()!.Object);

    /// <summary>
    /// Ends a test by checking that Escape leaves no dialog open and that no error was logged on
    /// the way.
    /// </summary>
    void Close()
    {
        _game.Press(Key.Escape);
        _game.Run(.5);
        Assert.False(_game.Dialogs.IsShowAnyDialog());
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void A_hundred_presents_are_shown_and_taken_at_once()
    {
        _game.OnServer(static player =>
        {
            // Presents that were already waiting are removed, so that the total is exactly the 130
            // sent here.
            player.Get<Server.State.PresentsSection>().Waiting.Clear();
            for (var i = 0; i < 130; i++)
                player.Send(Codes.Whetstone, 1, "");
        });
        var before = _game.Get<ItemModel>().GetItemByCode(Codes.Whetstone)!.Quantity;
        Open("プレゼント");
        _game.UntilSeen("100/130");
        // One tap takes 100 of the 130, and the 30 with the lowest ids must remain. ToArray fixes
        // these ids now; a lazy query would run after the receipt and compare the new list with
        // itself.
        var unseen = _game.Get<PresentBoxModel>().Presents.Select(static present => present.Id).Order().Take(30).ToArray();
        _game.TapWhenFree("まとめて受け取る");
        _game.SeeRewards();
        Assert.True(_game.Sees("30/30"));
        Assert.Equal(unseen, _game.Get<PresentBoxModel>().Presents.Select(static present => present.Id).Order());
        Assert.Equal(before + 100, _game.Get<ItemModel>().GetItemByCode(Codes.Whetstone)!.Quantity);
    }
}
