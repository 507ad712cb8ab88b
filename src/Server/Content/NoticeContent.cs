/*
 * Fills the tables for campaigns, quest picks, balloons, a home button and navigators from short
 * lists. Fill goes through them one after another, and no step reads what another wrote. Campaign
 * codes come from the place in the list, guide codes from the hero. Picks take their period from
 * Fairs.All through DaysOf, so a pick follows its fair when the dates change.
 */
using Balloon = Tarvo.Data.Enum.Scene.QuestListBalloonKindEnum.KIND;
using Does = Tarvo.Data.Master.CampaignContentMaster.CampaignType;
using Guide = Tarvo.Data.Enum.Shared.NavigatorEnum.FUNCTION_KIND;
using Pick = Tarvo.Data.Enum.Shared.QuestEnum.PICK_UP_KIND;

namespace Tarvo.Server.Content;

/// <summary>What draws attention: campaigns, the large buttons and balloons of the quest screen, and somebody who explains.</summary>
sealed class NoticeContent : IContent
{
    /// <param name="Items">The kinds of items that there are more of.</param>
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
    /// The place gives the code, which is also the picture's name, so a new entry goes to the end:
    /// inserting one renames those after it. Percent is the whole amount, not the extra: 200 is
    /// double, 150 one and a half times. The tower's entry passes 0 and no items, as its row is
    /// about days.
    /// </summary>
    static readonly Campaign[] _campaigns =
    [
        new(
            "しおり大漁",
            "ハードクエストでもらえる銅のしおりが2倍になります。",
            new(0, 7, 1),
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
            "先週のごほうび月間",
            "経験値がたくさんもらえました。またやります。",
            new(-14, -1, 1),
            Does.NormalRewardAmount,
            ChapterContent.CategoryCode,
            150,
            ItemMaster.ITEM_KIND.PlayerExp
        ),
    ];

    /// <summary>
    /// Hero is a place in Heroes.All counted from 1. A guide's code is made from it alone, so a
    /// hero can explain only one screen: a second entry would repeat the codes of the navigator and
    /// its comments.
    /// </summary>
    static readonly (Guide Kind, int Hero, string[] Lines)[] _guides =
    [
        (Guide.ELEMENT_QUEST_LIST, 4, ["素材集めは、まかせて！", "チケット、持った？", "こつこつが、いちばん早いの。"]),
        (Guide.ALL_OUT_BATTLE_LIST, 22, ["みんなで行けば、こわくない！", "休んだ仲間にも、お茶を出してね。"]),
        (Guide.MINI_GAME, 26, ["ぺたっとそろえて！", "あわてると、しっぽが逆になるよ。"]),
    ];

    public void Fill(Tables tables)
    {
        foreach (var (index, campaign) in _campaigns.Index())
        {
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
            // One content row per campaign, under the same code. KindAttributesText depends on the
            // type: the tower gets seven day numbers, the others the numbers of their item kinds
            // joined by commas, which is an empty text if there are none.
            tables.Add(
                new CampaignContentMaster
                {
                    Code = code,
                    CampaignCode = code,
                    Kind = campaign.Does,
                    KindCode = campaign.Subject,
                    KindAmount = campaign.Percent,
                    KindAttributesText =
                        campaign.Does == Does.TowerOpenDays ? "0,1,2,3,4,5,6" : string.Join(',', campaign.Items.Select(item => (int)item)),
                }
            );
        }

        (Pick Kind, string Code, string Subject, Days? Days)[] picks =
        [
            (Pick.Event, "pick_market", Fairs.NightMarket, DaysOf(Fairs.NightMarket)),
            (Pick.Event, "pick_feast", Fairs.WaxFeast, DaysOf(Fairs.WaxFeast)),
            (Pick.Event, "pick_lamp", Fairs.LampNight, DaysOf(Fairs.LampNight)),
            (Pick.Event, "pick_all_out", Fairs.AllOut, DaysOf(Fairs.AllOut)),
        ];
        // The place in the list sets the order, and From and To get the fair's own days, so a pick
        // ends when its fair does.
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
        (Balloon Kind, string Code)[] balloons = [(Balloon.Main, "main"), (Balloon.Event, "event"), (Balloon.Tower, "tower")];
        tables.Add(balloons.Select(balloon => new QuestListBalloonMaster { Code = balloon.Code, Kind = balloon.Kind }));

        // The end is counted from the week's start, so it moves on with each new week.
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
            // The guide's code is the name of the figure that speaks.
            var guide = "unit_sd_" + Codes.Unit(hero);
            tables.Add(new SceneNavigatorMaster { Code = guide, Kind = kind });
            // The comments hang on the guide by CommentCode; their own codes number the lines from
            // 1, so three lines end in _1 to _3.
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

    /// <summary>
    /// First throws if no fair has the code, so a wrong name stops the filling instead of leaving a
    /// pick without dates.
    /// </summary>
    static Days DaysOf(string fair) => Fairs.All.First(row => row.Code == fair).Days;
}
