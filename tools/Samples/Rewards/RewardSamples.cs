/*
 * Registers sample dialogs for rewards: rank-up, item lists, an opened item box, exchanges, a
 * title and new-item overlays. Samples.Gather finds the class by its interface and calls
 * AddSamples, which pairs each name with a dialog presenter and its data. Some data is built
 * during registration and handed over finished, while other entries pass a function that builds
 * it. The list dialogs draw their entries from Thing, whose six-step cycle mixes items, units and
 * seals, and Exchanged adds a price to such an entry.
 */
using Tarvo.Art;
using Tarvo.Presenter.Shared;
using static Tarvo.Kit.DeskSample;

namespace Tarvo.Shared;

sealed class RewardSamples : ISampleSource
{
    public void AddSamples()
    {
        // The figures agree with each other: level 112 less the rewarded 2 gives 110, the first
        // row of Masters, and the last row is the level reached. Change them together.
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
        // Eighteen entries are three full rounds of the cycle in Thing, so units and seals appear
        // as well as items; the short list below, with numbers 0 to 2, has items only.
        AddDialog<RewardItemListDialogPresenter>("reward-list", static () => List(18, ""));
        AddDialog<RewardItemListDialogPresenter>("reward-list-short", static () =>
            List(3, "スタミナがいっぱいで、受け取れなかったものがあります。")
        );
        AddDialog<UnPackRewardItemListDialogPresenter>("reward-unpack", static () =>
            new ItemGachaRewardDialogData { RewardItems = [.. Enumerable.Range(0, 23).Select(i => new RewardItem2DTO(Thing(i)))] }
        );
        AddDialog<ItemBoxNoticeDialogPresenter>("item-box-notice", static () =>
            new ItemBoxNoticeDialogData
            {
                ItemList =
                [
                    new() { ItemBox = Item(3, 8), ConversionItemList = [(Item(1), 3), (Item(2), 2)] },
                    new() { ItemBox = Item(5, 2), ConversionItemList = [(Item(6), 1)] },
                ],
            }
        );
        AddDialog<ExchangeRewardDialogPresenter>("reward-exchange", static () =>
            new ExchangeRewardDialogData { ExchangeRewardItems = [.. Enumerable.Range(1, 6).Select(Exchanged)] }
        );
        // TitleCode and the master's Code are the same string. The title is built at registration,
        // so nothing here may depend on a running stage.
        var title = new TitleDTO { TitleCode = "title_0001" };
        title.SetMaster(
            new TitleMaster
            {
                Code = "title_0001",
                AssetName = "title_0001",
                Name = "灯台をいちばん早く見つけた人",
            }
        );
        Samples.AddDialog(
            "reward-title",
            ObjectTemplate.Of<TitleRewardDialogPresenter>(),
            new TitleRewardDialogData
            {
                Title = title,
                TitleText = "称号を手に入れた！",
                MessageText = "ホームの左上のアイコンから、つけられます。",
            }
        );
        // The last argument is true beside a SealMaster, and false beside the UnitMaster of the
        // next sample.
        AddDialog<NewItemOverlayPresenter>("reward-new-seal", static () => new NewItemOverlayData(
                new(
                    new RewardItemPartDTO
                    {
                        SealMaster = Seal(7),
                        Quantity = 1,
                        IsNew = true,
                    }
                ),
                true
            ));
        AddDialog<NewItemOverlayPresenter>("reward-new-unit", static () => new NewItemOverlayData(
                new(
                    new RewardItemPartDTO
                    {
                        UnitMaster = Unit(4),
                        Quantity = 1,
                        IsNew = true,
                    }
                ),
                false
            ));
    }

    /// <summary>
    /// The campaign set holds just the seal kind. Of 18 entries, numbers 5, 11 and 17 carry a seal;
    /// of 3 entries, none does.
    /// </summary>
    static RewardItemListDialogData List(int count, string message) =>
        new()
        {
            MessageText = message,
            RewardItems = [.. Enumerable.Range(0, count).Select(i => new RewardItem2DTO(Thing(i)))],
            CampaignTargetItemKindSet = new HashSet<int> { (int)ItemMaster.ITEM_KIND.Seal },
            CampaignColor = Palette.Gold,
        };

    /// <summary>
    /// For numbers from zero up exactly one master is set, since the remainders don't overlap. So 4
    /// gives unit 4 with quantity 5, 5 gives seal 5 with quantity 6, and 6 gives item 7 with the
    /// large quantity, as does any multiple of three.
    /// </summary>
    internal static RewardItemPartDTO Thing(int number) =>
        new()
        {
            UnitMaster = number % 6 == 4 ? Unit(number) : null,
            SealMaster = number % 6 == 5 ? Seal(number) : null,
            ItemMaster = number % 6 < 4 ? Item(number + 1) : null,
            Quantity = number % 3 == 0 ? 1_234_567 : number + 1,
        };

    /// <summary>
    /// The shift by 2 makes numbers 1 to 6 use things 3 to 8, which include a unit (4) and a seal
    /// (5). Number 2, for example, is unit 4 at a price of 240 of item 3.
    /// </summary>
    internal static RewardItem2DTO Exchanged(int number)
    {
        var thing = Thing(number + 2);
        thing.ExchangeItems =
        [
            new()
            {
                ItemCode = Item(3).Code,
                ItemAmount = 120 * number,
                ItemMaster = Item(3),
            },
        ];
        return new(thing);
    }
}
