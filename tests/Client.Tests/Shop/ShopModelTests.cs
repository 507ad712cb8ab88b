/*
 * Tests the models behind the shop for in-game goods without a server or a screen, on a
 * HeadlessGame made for each test. The constructor registers the items that the goods and prices
 * refer to. Sell then fills the shop with one product and returns it as the shop offers it, and
 * the tests vary stock, currency and amounts through its parameters.
 */
using Mirel.Engine;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shop;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Shop;

/// <summary>A shop with one kind of goods: bread for 100 gems.</summary>
public sealed class ShopModelTests : IDisposable
{
    readonly HeadlessGame _game = new();

    public ShopModelTests()
    {
        ClientStart.Prepare();
        // These have to be in place before Sell, whose reward and price refer to them by code.
        // Free and paid gems are separate kinds, on which the choice of the player's balance
        // depends.
        Get<ItemMasterModel>()
            .MastersSetup<ItemMaster>([
                new() { Code = "bread", Kind = ItemMaster.ITEM_KIND.StaminaGain },
                new() { Code = "gem", Kind = ItemMaster.ITEM_KIND.FreeGem },
                new() { Code = "paid", Kind = ItemMaster.ITEM_KIND.PaidGem },
            ]);
    }

    T Get<T>()
        where T : class => _game.Stage.Shared.Get<T>();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Sets up player and shop anew, so it can be called several times in a test. The result is
    /// null if the shop doesn't offer the product. The shop and the product called unknown have no
    /// master and must be left out, or SingleOrDefault would throw on a second product.
    /// </summary>
    ShopItemDTO? Sell(
        int limit = 0,
        int left = 0,
        string currency = "gem",
        int free = 0,
        int paid = 0,
        int amount = 1,
        ShopEnum.ResetKindType reset = ShopEnum.ResetKindType.None
    )
    {
        Get<PlayerDataModel>().SetDataAtLogin(new(), new());
        Get<ShopModel>()
            .SetUpMasters(
                new()
                {
                    UserDataDTO = new()
                    {
                        Gem = new() { Free = free, Paid = paid },
                        Shops = [new() { Code = "shop" }, new() { Code = "unknown" }],
                        ShopItems =
                        [
                            new()
                            {
                                // The player's data holds how many are left, while the master's
                                // stock below holds the limit.
                                Code = "goods",
                                ShopCode = "shop",
                                Stock = left,
                            },
                            new() { Code = "unknown", ShopCode = "shop" },
                        ],
                    },
                    NotPreservationMaster = new()
                    {
                        ShopMasters = [new() { Code = "shop" }],
                        ShopItemMasters =
                        [
                            new()
                            {
                                Code = "goods",
                                Stock = limit,
                                ResetKind = reset,
                            },
                        ],
                        ShopRewardItemMasters =
                        [
                            new()
                            {
                                Code = "r",
                                ShopItemCodeText = "goods",
                                ItemCode = "bread",
                                ItemAmount = amount,
                            },
                        ],
                        ShopCurrencyMasters =
                        [
                            new()
                            {
                                ShopItemCode = "goods",
                                ItemCode = currency,
                                ItemAmount = 100,
                            },
                        ],
                    },
                }
            );
        return Get<ShopModel>().GetShopItemsByShopCode("shop").SingleOrDefault();
    }

    /// <summary>
    /// The price is 100. With 1,000 gems ten are affordable, but two are left, so the answer is 2.
    /// Free and paid gems add up: 60 + 90 pays for one. A limit of 0 means no limit, so 700 gems
    /// buy seven, and 99,999 would buy 999 but stop at 99. A price in paid gems ignores the 700
    /// free ones, and 40 are too few. The count stays at 1 even if nothing can be bought.
    /// </summary>
    [Theory]
    [InlineData(5, 2, "gem", 1000, 0, 2, true)]
    [InlineData(5, 2, "gem", 60, 90, 1, true)]
    [InlineData(5, 2, "gem", 50, 0, 1, false)]
    [InlineData(0, 0, "gem", 700, 0, 7, true)]
    [InlineData(0, 0, "gem", 99999, 0, 99, true)]
    [InlineData(0, 0, "paid", 700, 40, 1, false)]
    public void The_shop_offers_as_many_as_are_left_and_affordable(
        int limit,
        int left,
        string currency,
        int free,
        int paid,
        int most,
        bool canBuy
    )
    {
        var item = Sell(limit, left, currency, free, paid)!;
        var purchase = Get<BuyConfirmationDialogModel>();
        purchase.Initialize(item);
        Assert.Equal((most, canBuy), (purchase.MaxBuyCount, purchase.CanBuy));
        // The shop's list and the confirmation decide this separately, so they have to agree.
        Assert.Equal(canBuy, Get<ShopModel>().CanBuyItem(item));
    }

    [Fact]
    public void Permanent_goods_leave_the_shelf_once_bought_and_goods_that_dont_fit_are_marked()
    {
        // None of the one is left and the stock doesn't come back, so the product is gone. With a
        // daily reset it stays, marked as sold out.
        Assert.Null(Sell(limit: 1));
        Assert.True(Sell(limit: 1, reset: ShopEnum.ResetKindType.Daily)!.IsSoldOut);
        // The player owns no bread, so the reward alone decides: 1,999,999,999 still fits and one
        // more doesn't.
        Assert.False(Sell(amount: 1_999_999_999)!.IncludedPossessionLimitItem);
        Assert.True(Sell(amount: 2_000_000_000)!.IncludedPossessionLimitItem);
    }
}
