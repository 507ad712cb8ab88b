/*
 * Fills the tables for everything that points players to something: campaigns with their effects,
 * the large buttons and balloons of the quest screen, a button on the home screen, and heroes who
 * explain a screen. Fill works through these one after another, and no part needs the rows of
 * another. The campaigns, balloons and guides come from static lists, while the large buttons are
 * put together inside Fill, since they depend on chapters, side stories and fairs. Days in the
 * lists become dates only through the tables object.
 */
using Balloon = Tarvo.Data.Enum.Scene.QuestListBalloonKindEnum.KIND;
using Does = Tarvo.Data.Master.CampaignContentMaster.CampaignType;
using Guide = Tarvo.Data.Enum.Shared.NavigatorEnum.FUNCTION_KIND;
using Pick = Tarvo.Data.Enum.Shared.QuestEnum.PICK_UP_KIND;

namespace Tarvo.Server.Content;

/// <summary>Everything that draws attention: campaigns, the quest screen's large buttons and balloons, and heroes who explain.</summary>
sealed class NoticeContent : IContent
{
    /// <param name="Items">The kinds of items that the campaign increases.</param>
    sealed record Campaign(
        string Name,
        string About,
        Days Days,
        Does Does,
        string Subject,
        int Percent,
        params ItemMaster.ITEM_KIND[] Items
    );

    /// <summary>
    /// Percent is the new total and not the increase: 200 doubles and 150 gives one and a half
    /// times. The tower campaign changes opening days instead, so it has 0 and no items. Days may
    /// be negative, as for last week's campaign, which is over before day 0. Subject is the
    /// category or tower that the campaign applies to.
    /// </summary>
    static readonly Campaign[] _campaigns =
    [
        new(
            "しおり大漁",
            "ハードクエストでもらえる銅のしおりが2倍になります。",
            new(0, 7, 2),
            Does.NormalRewardAmount,
            ChapterContent.CategoryCode,
            200,
            ItemMaster.ITEM_KIND.UnitReinforceCurrency
        ),
        new(
            "主の落としもの",
            "ハードのボスが落とすインクが1.5倍になります。",
            new(0, 3, 1),
            Does.BossDropRatio,
            ChapterContent.CategoryCode,
            150,
            ItemMaster.ITEM_KIND.BoostFeather
        ),
        new("ひよこの塔、毎日開放", "ひよこの塔が、毎日のぼれるようになります。", (14, 28), Does.TowerOpenDays, TowerContent.CodeOf(2), 0),
        new(
            "先週のごほうび週間",
            "経験値がたくさんもらえました。またやります。",
            new(-14, -1, 1),
            Does.NormalRewardAmount,
            ChapterContent.CategoryCode,
            150,
            ItemMaster.ITEM_KIND.PlayerExp
        ),
        new(
            "思い出のしおり",
            "回想でもらえる銅のしおりが2倍になります。",
            (7, 14),
            Does.NormalRewardAmount,
            SideStories.CategoryOf(SideStories.Memories),
            200,
            ItemMaster.ITEM_KIND.UnitReinforceCurrency
        ),
    ];

    /// <summary>Each is shown for a part of the round, so that the quest screen never shows all of them.</summary>
    public static readonly (Balloon Kind, string Words, Days? Days)[] Balloons =
    [
        (Balloon.Main, "続きはこちら！", (0, 14)),
        (Balloon.Event, "開催中！", null),
        (Balloon.PickUpMap, "新しい地図！", null),
        (Balloon.PickUpMap2, "こちらもどうぞ！", null),
        (Balloon.Category, "いまだけ！", null),
        (Balloon.RegularEvent, "みんなで挑戦！", null),
        (Balloon.Element, "素材集めに！", (14, 21)),
        (Balloon.DamageRanking, "相手が交代！", new(0, 1, 1)),
        (Balloon.Tower, "毎日のぼれる！", (14, 21)),
        (Balloon.Recollection, "むかしの話！", (21, 28)),
        (Balloon.EXBossQuest, "強敵ふたたび！", (7, 14)),
    ];

    /// <summary>
    /// Hero is the number that Codes.Unit takes. Each hero may appear only once, because the
    /// guide's code is made from the hero.
    /// </summary>
    static readonly (Guide Kind, int Hero, string[] Lines)[] _guides =
    [
        (Guide.ELEMENT_QUEST_LIST, 4, ["素材集めは、まかせて！", "チケットは、ショップで毎日もらえるよ。", "こつこつが、いちばん早いの。"]),
        (Guide.ALL_OUT_BATTLE_LIST, 22, ["みんなで行けば、こわくない！", "休んだ仲間にも、お茶を出してね。"]),
        (
            Guide.MINI_GAME,
            26,
            ["強いほうを、上からぺたっ！", "こまったら、引き直そう。", "スコアアップは、重ねてこそ！", "ヘッドの上には、なんでも貼れるよ。"]
        ),
    ];

    public void Fill(Tables tables)
    {
        foreach (var (index, campaign) in _campaigns.Index())
        {
            // Numbered by place, campaign_0001 for the first, and also used as the asset's name. A
            // campaign inserted in the middle shifts the codes and assets of all after it, so add
            // new ones at the end.
            var code = $"campaign_{index + 1:D4}";
            tables.Add(
                new CampaignMaster
                {
                    Code = code,
                    Name = campaign.Name,
                    CategoryName = "キャンペーン",
                    Description = campaign.About,
                    AssetName = code,
                    BeginningAtText = tables.From(campaign.Days),
                    EndAtText = tables.To(campaign.Days),
                    SortOrder = index + 1,
                }
            );
            // Quests with a boss have a kind of their own, but the rewards should be the same for all.
            Does[] kinds = campaign.Does == Does.NormalRewardAmount ? [Does.NormalRewardAmount, Does.BossRewardAmount] : [campaign.Does];
            // One row for each effect, told apart by the enum's number in the code. The first
            // campaign gets two rows, for normal and for boss rewards, with the same subject,
            // percentage and items. The attributes are the item kinds as numbers joined by commas,
            // except for the tower, where they list all seven days of the week.
            tables.Add(
                kinds.Select(kind => new CampaignContentMaster
                {
                    Code = $"{code}_{(int)kind}",
                    CampaignCode = code,
                    Kind = kind,
                    KindCode = campaign.Subject,
                    KindAmount = campaign.Percent,
                    KindAttributesText =
                        kind == Does.TowerOpenDays ? "0,1,2,3,4,5,6" : string.Join(',', campaign.Items.Select(item => (int)item)),
                })
            );
        }

        // The quest screen has room for three. Fairs come last, since the home screen has a banner for each. A fair that disappeared for a
        // day would seem to be over, so the stories take turns.
        (Pick Kind, string Code, string Subject, Days? Days)[] picks =
        [
            (Pick.Regular, AllOutContent.Regular, AllOutContent.Regular, AllOutContent.RegularDays),
            (Pick.SecondaryMain, "pick_second", SideStories.GroupOf(SideStories.SecondPart, 1), new(5, 5.5)),
            (Pick.Main, "pick_main", Chapters.GroupCode(Chapters.All.Count), new(5.5, 6)),
            (Pick.Recollection, "pick_memories", SideStories.GroupOf(SideStories.Memories, 1), new(6, 6.5)),
            (Pick.Category, "pick_outing", SideStories.CategoryOf(SideStories.Outing), new(7, 9)),
            (Pick.CampaignMap, "pick_outing_map", SideStories.GroupOf(SideStories.Outing, 1), new(9, 10)),
            .. Fairs.All.Select(fair => (Pick.Event, "pick_" + fair.Code, fair.Code, (Days?)fair.Days)),
        ];
        // The order follows the list, so the regular battle is first and fairs are last. The days
        // of the five stories never overlap: 5 to 5.5, 5.5 to 6, 6 to 6.5, 7 to 9 and 9 to 10. At
        // most one of them takes up room at a time; keep it so when adding another.
        foreach (var (index, pick) in picks.Index())
            tables.Add(
                new QuestPickUpMaster
                {
                    Code = pick.Code,
                    Kind = pick.Kind,
                    KindCode = pick.Subject,
                    Order = index + 1,
                    BeginningAtText = tables.From(pick.Days),
                    EndAtText = tables.To(pick.Days),
                }
            );
        // The code is the kind's name in lower case, so a kind can have only one balloon. The
        // words aren't part of the row and stay in Balloons.
        tables.Add(
            Balloons.Select(balloon => new QuestListBalloonMaster
            {
                Code = balloon.Kind.ToString().ToLowerInvariant(),
                Kind = balloon.Kind,
                BeginningAtText = tables.From(balloon.Days),
                EndAtText = tables.To(balloon.Days),
            })
        );

        // Has an end but no beginning, and Lotteries.Luck as the code of what it opens.
        tables.Add(
            new HomeButtonMaster
            {
                Code = "home_button_luck",
                AssetName = "home_button_luck",
                ActionCode = Lotteries.Luck,
                PositionKind = HomeButtonMaster.HOME_BUTTON_POSITION_ENUM.Left,
                EndAt = tables.Day(365),
            }
        );
        foreach (var (kind, hero, lines) in _guides)
        {
            // The guide's code is the name of the speaker's figure.
            var guide = "unit_sd_" + Codes.Unit(hero);
            // Ties the screen to the speaker; the lines below find their way to it through the
            // same code.
            tables.Add(new SceneNavigatorMaster { Code = guide, Kind = kind });
            // Lines are numbered from 1 in the order of the list, so the mini game's four end in
            // _1 to _4.
            tables.Add(
                lines.Select(
                    (line, index) =>
                        new NavigatorCommentMaster
                        {
                            Code = $"{guide}_{index + 1}",
                            CommentCode = guide,
                            Comment = line,
                        }
                )
            );
        }
    }
}
