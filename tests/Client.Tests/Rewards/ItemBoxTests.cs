/*
 * Opens item boxes from the bag through the real dialogs and checks what each kind of box warns
 * of, asks and spends. Each test starts from a player with a known number of two kinds of box, and
 * Use brings the game from the home screen to the opened box dialog. From there the tests either
 * tap as a player would or set the choice and count on the dialog's model. The last two tests
 * leave the box unopened and look at the bag itself: its selection after a trip to the shop, and
 * its gem count.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Kit;
using Tarvo.Model;
using Tarvo.Model.Shared;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Client.Tests.Rewards;

public sealed class ItemBoxTests(ServerFixture server) : IDisposable
{
    /// <summary>
    /// The quantities asserted below, 150, 8 and 9, are counted from these 250 and 9.
    /// </summary>
    readonly HomeGame _game = new(server, given: static player =>
    {
        var amounts = player.Get<ItemsSection>().Amounts;
        (amounts[BoxContent.JunkBox], amounts[BoxContent.SealBox]) = (250, 9);
    });

    public void Dispose() => _game.Dispose();

    ItemBoxDialogModel Box => _game.Get<ItemBoxDialogModel>();

    /// <summary>
    /// Leaves the box dialog open. The item is selected only once the bag scene is active and
    /// settled, because the selection is made on that scene's model.
    /// </summary>
    void Use(string box)
    {
        _game.Scenes.LoadScene(SceneCodes.ItemList).Forget();
        _game.Until(() => _game.Scenes?.ActiveSceneCode == nameof(SceneCodes.ItemList), "the bag");
        _game.Settle();
        _game.Get<Model.ItemList.SceneModel>().SetSelectItem(_game.Get<ItemModel>().GetItemByCode(box)!);
        _game.Run(.5);
        _game.TapThrough("使う");
    }

    [Fact]
    public void A_random_box_promises_nothing()
    {
        Use(BoxContent.JunkBox);
        // The slider is asked for all 250, but one opening spends at most 100, which is why 250 -
        // 100 = 150 boxes are left at the end.
        _game.Find<QuantityStepper>().Slider.Value = 250;
        _game.Run(.3);
        _game.Save("box-random");
        _game.TapThrough("開ける");
        _game.Save("box-random-confirm");
        // The text that promises an exchange must be absent here, as the contents of this box
        // depend on luck.
        Assert.True(_game.Sees("運しだいで"));
        Assert.False(_game.Sees("交換します"));
        _game.TapThrough("開ける");
        _game.UntilSeen("獲得報酬");
        _game.Run(.6);
        _game.Save("box-random-list");
        _game.SeeRewards(0);
        Assert.Equal(150, _game.Get<ItemModel>().GetItemByCode(BoxContent.JunkBox)!.Quantity);
    }

    [Fact]
    public void A_rare_box_asks_once_more_and_brings_the_chosen_seal()
    {
        Use(BoxContent.SealBox);
        // Choices count from 0 and seals from 1, so index 1 is the seal awaited below as
        // Codes.Seal(2).
        Box.SetSelectItem(Box.ItemBoxRewardItemViewInfos[1]);
        _game.TapThrough("開ける", "開ける");
        _game.UntilSeen("貴重なアイテム");
        _game.TapWhenFree("使う");
        // The seal arrives some time after the tap, so the test waits for it before it reads the
        // box count.
        _game.Until(() => _game.Get<SealModel>().GetSealByCode(Codes.Seal(2)) is not null, "the seal");
        Assert.Equal(8, _game.Get<ItemModel>().GetItemByCode(BoxContent.SealBox)!.Quantity);
    }

    /// <summary>A seal can use six more copies. The player has the first seal of the box, but not the second.</summary>
    /// <param name="pieces">Copies that wait for a limit break.</param>
    [Theory]
    [InlineData(0, 0, 6)]
    [InlineData(0, 4, 2)]
    [InlineData(1, 0, 7)]
    public void A_seal_warns_only_of_copies_that_it_can_never_use(int choice, int pieces, int mostUseful)
    {
        Use(BoxContent.SealBox);
        // The waiting copies are put into the client's model only, under the piece item that
        // belongs to the chosen seal.
        _game.Get<ItemModel>().UpdateItems([new() { ItemCode = Codes.PieceOf(Codes.Seal(choice + 1)), Quantity = pieces }]);
        Box.SetSelectItem(Box.ItemBoxRewardItemViewInfos[choice]);
        // The limit is tested on both sides. With the seal owned, 6 copies are useful, and 4
        // waiting pieces leave 6 - 4 = 2. Without it, the first copy is the seal itself, which
        // gives 1 + 6 = 7.
        Box.SetBuyCount(mostUseful);
        Assert.False(Box.IsSealMaxLimitBreak());
        Box.SetBuyCount(mostUseful + 1);
        Assert.True(Box.IsSealMaxLimitBreak());
        _game.Run(.3);
        _game.Save("box-seal");

        // The details open on top of the box dialog, hence two dialogs, and Escape must close just
        // the upper one so that the opening can go on.
        _game.TapThrough("くわしく");
        Assert.Equal(2, _game.Dialogs.GetDisplayDialogCount());
        _game.Press(Key.Escape);
        _game.Idle();

        // One step more than the rare box needs: after the last tap the warning about surplus
        // copies appears. Declining it closes everything and spends no box, so all 9 remain.
        _game.TapThrough("開ける", "開ける", "使う");
        _game.UntilSeen("最大をこえる分は");
        _game.TapThrough("やめる");
        Assert.False(_game.Dialogs.IsShowAnyDialog());
        Assert.Equal(9, _game.Get<ItemModel>().GetItemByCode(BoxContent.SealBox)!.Quantity);
    }

    [Fact]
    public void After_a_visit_to_where_an_item_is_sold_the_bag_shows_it_and_its_places_again()
    {
        Use(BoxContent.JunkBox);
        _game.TapThrough("やめる", "中身を見る");
        _game.Save("box-contents");
        _game.TapThrough("閉じる");
        _game.OnServer(static player => player.Get<ItemsSection>().Amounts[Codes.SkillNote] = 3);
        _game.Wait(_game.Get<Model.Shop.SceneModel>().GetShops());
        var bag = _game.Get<Model.ItemList.SceneModel>();
        // Single fails unless the client's list holds exactly one entry for the item.
        bag.SetSelectItem(_game.Get<ItemModel>().GetItemList().Single(static item => item.ItemCode == Codes.SkillNote));
        _game.Run(.6);
        _game.TapThrough("入手できる場所");
        // Scrolls to the bottom so that the shop's entry can be tapped.
        _game.Find<Presenter.Shared.ReverseLookupPresenter>().Object.GetInChildren<ScrollView>()!.NormalizedPosition = new(0, 0);
        _game.TapWhenFree("桟橋のよろず屋");
        _game.Until(() => _game.Scenes?.ActiveSceneCode == nameof(SceneCodes.Shop), "the shop");
        _game.Settle();
        _game.Press(Key.Escape);
        _game.UntilSeen("入手できる場所");
        _game.Idle();
        _game.TapThrough("閉じる");
        _game.Save("bag");
        Assert.Equal(Codes.SkillNote, bag.SelectItem?.ItemCode);
        // An equal code is not enough: the selected entry must also be found in the current item
        // list.
        Assert.Contains(bag.SelectItem!, _game.Get<ItemModel>().GetItemList());
    }

    [Fact]
    public void The_bag_counts_gems_as_the_header_does()
    {
        Use(BoxContent.JunkBox);
        _game.TapThrough("やめる");
        var (bag, player) = (_game.Get<Model.ItemList.SceneModel>(), _game.Get<PlayerDataModel>());
        bag.SetSelectItem(_game.Get<ItemModel>().GetItemByCode(Codes.FreeGem)!);
        // Two different amounts are used so that the second shows that an already selected item
        // follows a later change.
        foreach (var gems in new[] { 4321, 1234 })
        {
            player.UpdateGem(new() { Free = gems, Paid = 0 });
            _game.Run(.3);
            Assert.Equal((Codes.FreeGem, gems), (bag.SelectItem!.ItemCode, bag.SelectItem.Quantity));
            Assert.True(_game.Sees($"{gems:N0}個持っています"));
        }
    }
}
