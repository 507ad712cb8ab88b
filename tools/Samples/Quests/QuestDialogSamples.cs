/*
 * Registers samples of dialogs reached from a quest's dialog, plus a strip of campaign icons. Most
 * dialog data is built at once while AddSamples runs, but the list of cleared parties and the
 * icons come from factories. Winner and Campaigns make the rows, and Icons loads campaigns into
 * the injected model before it copies the presenter that shows them.
 */
using Tarvo.Model.Master;
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;

namespace Tarvo.Shared;

/// <summary>The dialogs that a quest's dialog opens: rules, campaigns and the parties of others.</summary>
sealed class QuestDialogSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.AddDialog(
            "quest-rules",
            SharedDialogs.QuestRuleList,
            new QuestRuleListDialogData([
                new() { Description = "基礎スターが★3のユニットは参加できません" },
                new() { Description = "パーティの合計コストは200まで" },
            ])
        );
        // A factory is used here because Winner looks up world tables and units; those lookups
        // wait until it is called. It makes six winners, numbered 0 to 5.
        DeskSample.AddDialog<QuestClearPartyListDialogPresenter>("quest-cleared-parties", static () =>
            new QuestClearPartyListDialogData { QuestClearParties = [.. Enumerable.Range(0, 6).Select(Winner)] }
        );
        Samples.AddDialog(
            "campaigns",
            ObjectTemplate.Of<CampaignDialogPresenter>(),
            new CampaignDialogData { CampaignMasters = Campaigns(5) }
        );
        // The question is looked up during registration, so First throws there if no entry has
        // this unique name.
        Samples.AddDialog(
            "quest-buff-shortage",
            ObjectTemplate.Of<QuestBuffShortageStaminaDialogPresenter>(),
            ShortageDialogs.All.First(static question => question.DataUniqueName == ShortageDialogs.QUEST_BUFF_ASK_RECOVER_STAMINA)
        );
        Samples.AddDialog(
            "quest-recovery-complete",
            ObjectTemplate.Of<RecoveryCompleteDialogPresenter>(),
            new RecoveryCompleteDialogData { BeforeStamina = 118, CurrentStamina = 1318 }
        );
        Samples.Add("campaign-icons", static () => new Icons());
    }

    /// <summary>
    /// The number, from 0, varies the rows: levels run 98 to 103, and the frame index cycles 0, 1,
    /// 2. The level lookup is by position, so the table needs at least 104 rows for six winners.
    /// </summary>
    static QuestClearParty Winner(int number) =>
        new()
        {
            PlayerInfo = new()
            {
                PlayerName = "とても長い名前の<b>旅人</b>",
                CollectionBookLevel = 98 + number,
                CollectionLevelCode = WholeWorld.World.Rows<CollectionLevelMaster>()[98 + number].Code,
                FavoriteUnitCode = DeskSample.Unit(number).Code,
                FavoriteIconFrameCode = WholeWorld.World.Rows<IconFrameMaster>()[number % 3].Code,
                FavoriteTitleCode = WholeWorld.World.Rows<TitleMaster>()[number].Code,
            },
            ClearParty = new() { Squads = [new() { TotalPower = 1_248_000 }] },
        };

    /// <summary>
    /// Numbers start at 1, so Campaigns(3) gives codes C1 to C3 and assets banner_0001 to
    /// banner_0003.
    /// </summary>
    static CampaignMaster[] Campaigns(int count) =>
        [
            .. Enumerable
                .Range(1, count)
                .Select(static number => new CampaignMaster
                {
                    Code = $"C{number}",
                    CategoryName = "キャンペーン",
                    Name = "とても長い名前のしおり大漁まつり",
                    Description = "ハードクエストでもらえる銅のしおりが12.5倍になります。",
                    AssetName = $"banner_{number:D4}",
                    EndAtText = "2999-12-31T04:00:00+09:00",
                }),
        ];

    sealed class Icons : Component
    {
        [Inject]
        readonly CampaignMasterModel _campaignMasterModel;

        protected override void OnCreated()
        {
            var campaigns = Campaigns(3);
            _campaignMasterModel.MastersSetup(campaigns);
            // Each campaign gets one content row, tied to it by CampaignCode. Its KindCode has to
            // stay the same as the "main" passed to Initialize below.
            _campaignMasterModel.MastersSetup<CampaignContentMaster>([
                .. campaigns.Select(static campaign => new CampaignContentMaster
                {
                    Code = campaign.Code,
                    CampaignCode = campaign.Code,
                    Kind = CampaignContentMaster.CampaignType.NormalDropRatio,
                    KindCode = "main",
                }),
            ]);
            // Copied last, once both tables are in the model that the icons are drawn from.
            ObjectTemplate
                .Of<CampaignIconListPresenter>()
                .Copy<CampaignIconListPresenter>(Object)
                .Initialize("main", new() { QuestType = QuestEnum.TYPE.Hard });
        }
    }
}
