/*
 * Turns the list of products into the tables of the payment shop. For each product Fill writes the
 * offer, its store entry, a condition if it needs a rank, and the items it contains, all tied
 * together by the product's code. After the loop it adds the subscription behind the daily
 * delivery, with its reward and the item that stands for it. Products for battle passes take their
 * dates and tickets from PassContent, so the passes and their sale stay in step.
 */
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;
using PaymentKind = Tarvo.Data.Enum.Shared.PaymentShopEnum.PAYMENT_KIND;

namespace Tarvo.Server.Content;

/// <summary>Products for money: gems, packs, a daily delivery and the golden courses of battle passes.</summary>
sealed class PaymentContent : IContent
{
    /// <summary>
    /// The codes of products are written out and not counted, so a product can move in the list and
    /// keep its code.
    /// </summary>
    public const string FirstGems = "payment_0001";
    public const string DailyMail = "payment_0005";
    /// <summary>
    /// Used for the subscription and its reward. With "item_" before it, it is the item that the
    /// daily delivery contains and that Fill defines at the end; the three places must agree.
    /// </summary>
    public const string MailSubscription = "subscription_0001";

    /// <summary>The kind of all conditions here: the player has reached a rank.</summary>
    public const int RankReached = 1;

    /// <summary>
    /// Price is in yen, as the store row says. Limit is 0 where a product's text names no limit.
    /// Content comes last so that the items can be listed without an array, and their order there
    /// decides the codes of their rows.
    /// </summary>
    sealed record Product(
        string Code,
        string Name,
        string About,
        int Price,
        int Limit,
        ShopEnum.ResetKindType Reset,
        params (string Item, int Amount)[] Content
    )
    {
        /// <summary>When it is on sale; null for always. Its limit starts again each time.</summary>
        public Days? Days { get; init; }
        /// <summary>
        /// Products that don't set it get the enum's zero value. The daily delivery and the tickets
        /// of passes set their own.
        /// </summary>
        public PaymentKind Kind { get; init; }

        /// <summary>Whether it is marked as new, or as popular, for as long as it is on sale.</summary>
        public bool IsNew { get; init; }
        public bool IsHot { get; init; }
        /// <summary>
        /// Sets only WithAppPay; the product gets the same single store row as the others.
        /// </summary>
        public bool IsOnTheWebToo { get; init; }

        /// <summary>The rank from which on players see it in the shop.</summary>
        public int Rank { get; init; }
    }

    /// <summary>
    /// The order here is the order in the shop, as Fill numbers the products by their place. Two
    /// ways of renewing a limit occur: payment_0008 has Days and leaves Reset alone, while
    /// payment_0009 has a monthly Reset and no Days. Fill treats their start differently.
    /// </summary>
    static readonly Product[] _products =
    [
        new(FirstGems, "ジェム 100個", "ひとつかみの有償ジェム。", 120, 0, default, (Codes.PaidGem, 100)),
        new(
            "payment_0002",
            "ジェム 800＋100個",
            "ひと袋の有償ジェムに、おまけが100個。",
            980,
            0,
            default,
            (Codes.PaidGem, 800),
            (Codes.FreeGem, 100)
        )
        {
            IsHot = true,
        },
        new(
            "payment_0003",
            "ジェム 4,000＋1,000個",
            "ひと箱の有償ジェムに、おまけが1,000個。",
            4900,
            0,
            default,
            (Codes.PaidGem, 4000),
            (Codes.FreeGem, 1000)
        )
        {
            IsOnTheWebToo = true,
        },
        new(
            "payment_0004",
            "旅立ちのお弁当",
            "1度だけ買える、はじめての人のためのパック。",
            490,
            1,
            default,
            (Codes.PaidGem, 400),
            (Codes.GachaTicket, 5),
            (Codes.StaminaBread, 5)
        ),
        new(
            DailyMail,
            "かもめの定期便",
            "30日のあいだ、毎日ジェムが届く。遊ばなかった日の分も、あとで届く。",
            490,
            0,
            default,
            ("item_" + MailSubscription, 1),
            (Codes.PaidGem, 200)
        )
        {
            Kind = PaymentKind.SUBSCRIPTION,
        },
        new("payment_0006", "旅の絵日記・金", "金ぴかコースを開く。", 980, 1, default, (PassContent.TicketOf(PassContent.Season), 1))
        {
            // Asks PassContent instead of repeating the 28 days, so the ticket isn't sold before
            // or after its pass.
            Days = PassContent.DaysOf(PassContent.Season),
            Kind = PaymentKind.BATTLEPASS,
        },
        new(
            "payment_0007",
            "星まつりの絵日記・金",
            "金ぴかコースを開く。",
            650,
            1,
            default,
            (PassContent.TicketOf(PassContent.Festival), 1)
        )
        {
            Days = PassContent.DaysOf(PassContent.Festival),
            Kind = PaymentKind.BATTLEPASS,
        },
        new(
            "payment_0008",
            "今週の掘りだし箱",
            "毎週2回まで買える、お得な詰めあわせ。",
            1480,
            2,
            default,
            (Codes.PaidGem, 1200),
            (Lotteries.StarTicket, 1),
            (Codes.SkillNote, 50),
            (Codes.UnitCoin, 10_000)
        )
        {
            Days = new(0, 7, 1),
            IsNew = true,
        },
        new(
            "payment_0009",
            "月はじめの旅支度",
            "毎月3回まで買える、旅の消耗品。",
            650,
            3,
            ShopEnum.ResetKindType.Monthly,
            (Codes.PaidGem, 500),
            (Codes.StaminaBread, 10),
            (Codes.Whetstone, 50)
        ),
        new(
            "payment_0010",
            "一番星セット",
            "星の額縁と称号に、お守りのシールをそえて。",
            980,
            0,
            default,
            (Codes.PaidGem, 800),
            (Codes.ItemOf("icon_frame_0006"), 1),
            (Codes.ItemOf(HomeContent.TitleOf(16)), 1),
            (Codes.ItemOf(Codes.Seal(89)), 1)
        ),
        new(
            "payment_0011",
            "ランク20のお祝い箱",
            "ランク20になった人へ。1度だけ買えるパック。",
            980,
            1,
            default,
            (Codes.PaidGem, 900),
            (Lotteries.StarTicket, 1),
            (Codes.Quill, 20),
            (Codes.GoldLeaf, 1)
        )
        {
            Rank = 20,
        },
    ];

    /// <summary>
    /// Only reads _products and adds rows to the given tables. The subscription stands outside the
    /// loop because it belongs to one product and must be added once.
    /// </summary>
    public void Fill(Tables tables)
    {
        foreach (var (index, product) in _products.Index())
        {
            // Some values follow from others. Both marks end on the same day 7, whatever the
            // product's Days. More than two items make a pack: payment_0002 with its two kinds of
            // gems is none, payment_0004 with three items is one. With a Reset, the start of Days
            // is not used, though its end still is, so a product should have one or the other.
            tables.Add(
                new PaymentMaster
                {
                    Code = product.Code,
                    Name = product.Name,
                    SubName = product.About,
                    Kind = (int)product.Kind,
                    WithAppPay = product.IsOnTheWebToo,
                    IsNewUntilText = product.IsNew ? tables.Day(7) : "",
                    IsHotUntilText = product.IsHot ? tables.Day(7) : "",
                    Price = product.Price,
                    Order = index + 1,
                    ResetKind = (int)product.Reset,
                    BuyLimitCount = product.Limit,
                    // The shop hides sold-out products without dates. A product whose limit is renewed must stay there, so it has a start.
                    BeginningAtText = product.Reset == default ? tables.From(product.Days) : DateTimeOffset.UnixEpoch.Text(),
                    EndAtText = tables.To(product.Days),
                    IsPack = product.Content.Length > 2,
                    BgAssetName = "payment_bg",
                    ProductAssetName = product.Code,
                }
            );
            // Links the product to the store under its own code with "local." before it, as in
            // local.payment_0001.
            tables.Add(
                new PaymentStoreMaster
                {
                    Code = product.Code,
                    PaymentCode = product.Code,
                    PaymentProductCode = product.Code,
                    OsType = "ANDROID",
                    ProductId = "local." + product.Code,
                    CurrencyUnits = "¥",
                }
            );
            // A Rank of 0, the default, gives no row and so no condition. Only payment_0011 has
            // one here, with the value 20.
            if (product.Rank > 0)
                tables.Add(
                    new PaymentConditionMaster
                    {
                        Code = product.Code,
                        PaymentCode = product.Code,
                        Kind = RankReached,
                        KindValue = product.Rank,
                    }
                );
            tables.Add(new PaymentProductMaster { Code = product.Code, Description = product.About });
            // The rows are numbered from 1: payment_0002_1 holds the 800 paid gems and
            // payment_0002_2 the 100 free ones. Changing the order of a product's content
            // therefore changes which item a code means.
            tables.Add(
                product.Content.Select(
                    (content, place) =>
                        new PaymentProductRewardItemMaster
                        {
                            Code = $"{product.Code}_{place + 1}",
                            PaymentProductCode = product.Code,
                            ItemCode = content.Item,
                            ItemAmount = content.Amount,
                        }
                )
            );
        }

        // AddCount matches the 30 days promised in the product's text, so the two must change
        // together. MaxCount is three times as much.
        tables.Add(
            new SubscriptionMaster
            {
                Code = MailSubscription,
                AddCount = 30,
                MaxCount = 90,
            }
        );
        // One delivery is 50 free gems, so 30 of them make 1,500. The 200 paid gems are not part
        // of this; they are in the product's own content.
        tables.Add(
            new SubscriptionRewardItemMaster
            {
                Code = MailSubscription,
                SubscriptionCode = MailSubscription,
                ItemCode = Codes.FreeGem,
                ItemAmount = 50,
            }
        );
        // The product's content names this item, so its code must be the same there. The
        // subscription's code, given after the text, ties the item to the row above.
        tables.Add(
            ItemRows.Of(
                "item_" + MailSubscription,
                "かもめの定期便",
                Kind.Subscription,
                "毎日、かもめがジェムを運んでくる。",
                MailSubscription,
                isShown: false
            )
        );
    }
}
