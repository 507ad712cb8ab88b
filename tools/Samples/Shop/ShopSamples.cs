using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shop;
using Tarvo.Presenter.Shop;

namespace Tarvo.Shared;

sealed class ShopSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("shop", static () => new Shelves());
        Samples.Add("shop-confirm", static () => new Shelves { IsBuying = true });
        Samples.Add("shop-purchased", static () => new Shelves { HasBought = true });
    }

    /// <summary>The screen as after an answer of the server, with names and numbers as long as they get.</summary>
    sealed class Shelves : Component
    {
        [Inject]
        readonly ItemMasterModel _itemMasterModel;

        [Inject]
        readonly ShopModel _shopModel;

        [Inject]
        readonly SceneModel _sceneModel;

        [Inject]
        readonly BuyConfirmationDialogModel _buyConfirmationDialogModel;

        DialogManager _dialogs;

        public bool IsBuying { get; init; }
        public bool HasBought { get; init; }

        [Inject]
        public void Setup(DialogManager dialogManager) => _dialogs = dialogManager;

        protected override void OnCreated()
        {
            Place.Stretch();
            _itemMasterModel.MastersSetup<ItemMaster>([
                Item("gem", "ジェム", ItemMaster.ITEM_KIND.FreeGem),
                Item("paid", "有償ジェム", ItemMaster.ITEM_KIND.PaidGem),
                Item("bread", "焼きたてパン", ItemMaster.ITEM_KIND.StaminaGain),
                Item("coin", "とても長い名前の お祭りの木札", ItemMaster.ITEM_KIND.ItemBox),
            ]);
            _shopModel.SetUpMasters(Answer());
            _sceneModel.SetTargetShopCode("shop0");
            this.Put(Ui.Desk(Palette.MintDeep), new ScenePresenter { AsksServer = false });
            Open().Forget();
        }

        async Task Open()
        {
            await Wait.Frames(3, Gone);
            _sceneModel.UpdateShopListCommand.Send(_sceneModel.Shops);
            _sceneModel.UpdateShopItem();
            if (HasBought)
                await _dialogs.Show(
                    new Data.PurchasedItemListDialogData { PurchaseItemDTO = new(), TargetShopItemDTO = _sceneModel.CurrentShopItems[1] },
                    ObjectTemplate.Of<PurchasedItemListDialogPresenter>()
                );
            if (!IsBuying)
                return;
            _buyConfirmationDialogModel.Initialize(_sceneModel.CurrentShopItems[2]);
            await _dialogs.Show(_buyConfirmationDialogModel);
        }

        static ShopModelDTO Answer()
        {
            string[] currencies = ["coin", "gem", "paid", "gem", "coin", "gem"];
            return new()
            {
                UserDataDTO = new()
                {
                    Gem = new() { Free = 123_456_789, Paid = 12_345_678 },
                    Items = [new() { ItemCode = "bread", Quantity = 1_234_567 }],
                    Shops = [new() { Code = "shop0" }, new() { Code = "shop1" }],
                    ShopItems =
                    [
                        .. currencies.Select(
                            static (_, i) =>
                                new ShopItemDTO
                                {
                                    Code = $"goods{i}",
                                    ShopCode = "shop0",
                                    Stock = i == 4 ? 0 : 99,
                                    IsNew = i == 1,
                                    IsHot = i == 2,
                                }
                        ),
                        new() { Code = "goods9", ShopCode = "shop1" },
                    ],
                },
                NotPreservationMaster = new()
                {
                    ShopMasters =
                    [
                        new()
                        {
                            Code = "shop0",
                            Name = "桟橋のよろず屋",
                            AssetName = "item_bread",
                        },
                        new()
                        {
                            Code = "shop1",
                            Name = "星くず屋",
                            AssetName = "item_coin",
                        },
                    ],
                    ShopItemMasters = [.. currencies.Select(static (_, i) => Goods(i)), Goods(9)],
                    ShopRewardItemMasters =
                    [
                        .. currencies.Select(
                            static (_, i) =>
                                new ShopRewardItemMaster
                                {
                                    Code = $"reward{i}",
                                    ShopItemCodeText = $"goods{i}",
                                    ItemCode = "bread",
                                    ItemAmount = i * 12_000 + 1,
                                }
                        ),
                    ],
                    ShopCurrencyMasters =
                    [
                        .. currencies.Select(
                            static (currency, i) =>
                                new ShopCurrencyMaster
                                {
                                    ShopItemCode = $"goods{i}",
                                    ItemCode = currency,
                                    ItemAmount = i == 3 ? 0 : 123_456,
                                }
                        ),
                    ],
                },
            };
        }

        static ShopItemMaster Goods(int number) =>
            new()
            {
                Code = $"goods{number}",
                DisplayName = number == 2 ? "とても長い名前がついた 島めぐりの旅支度セット ×24,001" : $"焼きたてパン {number + 1}",
                Stock = 99,
                ResetKind = ShopEnum.ResetKindType.Monthly,
                SortOrder = number,
            };

        static ItemMaster Item(string code, string name, ItemMaster.ITEM_KIND kind) =>
            new()
            {
                Code = code,
                Name = name,
                Kind = kind,
                AssetNameText = code,
            };
    }
}
