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
    readonly HomeGame _game = new(server, given: static player =>
    {
        var amounts = player.Get<ItemsSection>().Amounts;
        (amounts[BoxContent.JunkBox], amounts[BoxContent.SealBox]) = (250, 9);
    });

    public void Dispose() => _game.Dispose();

    ItemBoxDialogModel Box => _game.Get<ItemBoxDialogModel>();

    void Use(string box)
    {
        _game.Scenes.LoadScene(SceneCodes.ItemList).Forget();
        _game.Until(() => _game.Scenes?.ActiveSceneCode == nameof(SceneCodes.ItemList), "the bag");
        _game.Settle();
        _game.Get<Model.ItemList.SceneModel>().SetSelectItem(_game.Get<ItemModel>().GetItemByCode(box)!);
        _game.Run(.5);
        _game.TapThrough("つかう");
    }

    [Fact]
    public void A_box_that_draws_lots_promises_nothing_and_asks_because_it_is_rare()
    {
        Use(BoxContent.JunkBox);
        _game.Find<QuantityStepper>().Slider.Value = 250;
        _game.Run(.3);
        _game.Save("box-random");
        _game.TapThrough("あける");
        _game.Save("box-random-confirm");
        Assert.True(_game.Sees("運しだいで"));
        Assert.False(_game.Sees("交換します"));
        _game.TapThrough("あける", "つかう");
        _game.UntilSeen("うけとったもの");
        _game.Run(.6);
        _game.Save("box-random-list");
        _game.SeeRewards(0);
        Assert.Equal(150, _game.Get<ItemModel>().GetItemByCode(BoxContent.JunkBox)!.Quantity);
    }

    /// <summary>A seal takes six further copies; the player has the first of the box, and not the second.</summary>
    [Theory]
    [InlineData(0, 6)]
    [InlineData(1, 7)]
    public void A_seal_warns_only_of_copies_that_it_can_never_use(int choice, int mostUseful)
    {
        Use(BoxContent.SealBox);
        Box.SetSelectItem(Box.ItemBoxRewardItemViewInfos[choice]);
        Box.SetBuyCount(mostUseful);
        Assert.False(Box.IsSealMaxLimitBreak());
        Box.SetBuyCount(mostUseful + 1);
        Assert.True(Box.IsSealMaxLimitBreak());
        _game.Run(.3);
        _game.Save("box-seal");

        _game.TapThrough("くわしく");
        Assert.Equal(2, _game.Dialogs.GetDisplayDialogCount());
    }
}
