/*
 * Registers the shop screen, alone, with the purchase confirmation and with the list of purchased
 * items. Add wraps a follow-up step in a DeskSample, and Open does the common work: it feeds the
 * models an answer built from the sample world, puts up the presenter, refreshes the list and then
 * runs that step. The steps read Goods, which is filled only by then.
 */
using Tarvo.Art;
using Tarvo.Model;
using Tarvo.Model.Shop;
using Tarvo.Presenter.Shop;
using Tarvo.Server.Content;
using static Tarvo.Kit.SamplePlayer;

namespace Tarvo.Shared;

sealed class ShopSamples : ISampleSource
{
    /// <summary>
    /// Read from the model at each access, so use it only inside a step passed to Add. The steps
    /// below need at least three items in the current shop.
    /// </summary>
    static IReadOnlyList<ShopItemDTO> Goods => Get<SceneModel>().CurrentShopItems;

    public void AddSamples()
    {
        Add("shop", static _ => { });
        Add("shop-confirm", static sample =>
        {
            // The model is fetched once to fill it and once to show it, which relies on Get
            // returning the same instance both times.
            Get<BuyConfirmationDialogModel>().Initialize(Goods[2]);
            sample.Dialogs.Show(Get<BuyConfirmationDialogModel>()).Forget();
        });
        Add("shop-purchased", static sample =>
            sample.Show<PurchasedItemListDialogPresenter>(
                new PurchasedItemListDialogData { PurchaseItemDTO = new(), TargetShopItemDTO = Goods[1] }
            )
        );
    }

    /// <summary>
    /// Open is not awaited: the stage is returned at once and the follow-up step comes some frames
    /// later.
    /// </summary>
    static void Add(string name, Action<DeskSample> then) =>
        Samples.Add(name, () => new DeskSample(sample => Open(sample, then).Forget(), Palette.MintDeep));

    /// <summary>The screen as after an answer from the server.</summary>
    static async Task Open(DeskSample sample, Action<DeskSample> then)
    {
        var scene = Get<SceneModel>();
        // The masters go in before the shop code, so that the code names a shop the model already
        // knows.
        Get<ShopModel>().SetUpMasters(Answer(WholeWorld.World));
        scene.SetTargetShopCode(ShopContent.CodeOf(1));
        sample.Put(new ScenePresenter { AsksServer = false });
        // Gives the presenter a few frames before the list is sent. The wait is tied to
        // sample.Gone, so closing the sample early ends it.
        await Wait.Frames(3, sample.Gone);
        scene.UpdateShopListCommand.Send(scene.Shops);
        scene.UpdateShopItem();
        then(sample);
    }

    /// <summary>
    /// The user's shops and goods are derived from the same tables as the masters, so their codes
    /// match. Among all goods the first is new, the second hot and the third has stock 0; the
    /// others keep the stock of their master.
    /// </summary>
    static ShopModelDTO Answer(GameWorld world) =>
        new()
        {
            UserDataDTO = new()
            {
                Gem = new() { Free = 123_456_789, Paid = 12_345_678 },
                Shops = [.. world.Rows<ShopMaster>().Select(static shop => new ShopDTO { Code = shop.Code })],
                ShopItems =
                [
                    .. world
                        .Rows<ShopItemMaster>()
                        .Select(
                            static (goods, i) =>
                                new ShopItemDTO
                                {
                                    Code = goods.Code,
                                    ShopCode = goods.ShopCode,
                                    Stock = i == 2 ? 0 : goods.Stock,
                                    IsNew = i == 0,
                                    IsHot = i == 1,
                                }
                        ),
                ],
            },
            NotPreservationMaster = new()
            {
                ShopMasters = [.. world.Rows<ShopMaster>()],
                ShopItemMasters = [.. world.Rows<ShopItemMaster>()],
                ShopRewardItemMasters = [.. world.Rows<ShopRewardItemMaster>()],
                ShopCurrencyMasters = [.. world.Rows<ShopCurrencyMaster>()],
            },
        };
}
