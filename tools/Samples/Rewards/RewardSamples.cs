using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Presenter.Shared;

namespace Tarvo.Shared;

sealed class RewardSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.AddDialog(
            "reward-rankup",
            ObjectTemplate.Of<PlayerRankupModalPresenter>(),
            new PlayerRankupModalData
            {
                NowPlayer = new() { Level = 112, Stamina = 1230 },
                RewardPlayer = new() { Level = 2, Stamina = 125 },
                Masters = [new() { Level = 110, MaxPartyCost = 98 }, new() { Level = 112, MaxPartyCost = 100 }],
            }
        );
        Samples.AddDialog("reward-list", ObjectTemplate.Of<RewardItemListDialogPresenter>(), List(18, ""));
        Samples.AddDialog(
            "reward-list-short",
            ObjectTemplate.Of<RewardItemListDialogPresenter>(),
            List(3, "スタミナが いっぱいで、うけとれなかったものが あります。")
        );
        Samples.AddDialog(
            "reward-unpack",
            ObjectTemplate.Of<UnPackRewardItemListDialogPresenter>(),
            new ItemGachaRewardDialogData { RewardItems = [.. Enumerable.Range(0, 23).Select(i => new RewardItem2DTO(Thing(i)))] }
        );
        Samples.AddDialog(
            "item-box-notice",
            ObjectTemplate.Of<ItemBoxNoticeDialogPresenter>(),
            new ItemBoxNoticeDialogData
            {
                ItemList =
                [
                    new() { ItemBox = Example.Item(3, 8), ConversionItemList = [(Example.ItemMaster(1), 3), (Example.ItemMaster(2), 2)] },
                    new() { ItemBox = Example.Item(5, 2), ConversionItemList = [(Example.ItemMaster(6), 1)] },
                ],
            }
        );
        Samples.AddDialog(
            "reward-exchange",
            ObjectTemplate.Of<ExchangeRewardDialogPresenter>(),
            new ExchangeRewardDialogData { ExchangeRewardItems = [.. Enumerable.Range(1, 6).Select(Exchanged)] }
        );
        var title = new TitleDTO { TitleCode = "title_0001" };
        title.SetMaster(
            new TitleMaster
            {
                Code = "title_0001",
                AssetName = "title_0001",
                Name = "灯台を いちばん 早く見つけた人",
            }
        );
        Samples.AddDialog(
            "reward-title",
            ObjectTemplate.Of<TitleRewardDialogPresenter>(),
            new TitleRewardDialogData
            {
                Title = title,
                TitleText = "称号を 手に入れた！",
                MessageText = "プロフィールで つけられます。",
            }
        );
        Samples.AddDialog(
            "reward-new-seal",
            ObjectTemplate.Of<NewItemOverlayPresenter>(),
            new NewItemOverlayData(
                new(
                    new RewardItemPartDTO
                    {
                        SealMaster = Example.SealMaster(7),
                        Quantity = 1,
                        IsNew = true,
                    }
                ),
                true
            )
        );
        Samples.AddDialog(
            "reward-new-unit",
            ObjectTemplate.Of<NewItemOverlayPresenter>(),
            new NewItemOverlayData(
                new(
                    new RewardItemPartDTO
                    {
                        UnitMaster = Example.UnitMaster(4),
                        Quantity = 1,
                        IsNew = true,
                    }
                ),
                false
            )
        );
    }

    static RewardItemListDialogData List(int count, string message) =>
        new()
        {
            MessageText = message,
            RewardItems = [.. Enumerable.Range(0, count).Select(i => new RewardItem2DTO(Thing(i)))],
            CampaignTargetItemKindSet = new HashSet<int> { (int)ItemMaster.ITEM_KIND.Seal },
            CampaignColor = Palette.Gold,
        };

    internal static RewardItemPartDTO Thing(int number) =>
        new()
        {
            UnitMaster = number % 6 == 4 ? Example.UnitMaster(number) : null,
            SealMaster = number % 6 == 5 ? Example.SealMaster(number) : null,
            ItemMaster = number % 6 < 4 ? Example.ItemMaster(number + 1) : null,
            Quantity = number % 3 == 0 ? 1_234_567 : number + 1,
        };

    internal static RewardItem2DTO Exchanged(int number)
    {
        var thing = Thing(number + 2);
        thing.ExchangeItems =
        [
            new()
            {
                ItemCode = "item_0003",
                ItemAmount = 120 * number,
                ItemMaster = Example.ItemMaster(3),
            },
        ];
        return new(thing);
    }
}
