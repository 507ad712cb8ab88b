using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Kit;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter;

namespace Tarvo.Shared;

/// <summary>Bosses with long names, one of whose helpers has been beaten.</summary>
sealed class ExBossSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("ex-boss", static () => new Sample());
        Samples.Add("ex-boss-box", static () => new Sample { Dialog = ObjectTemplate.Of<TreasureBoxRewardDialogPresenter>() });
        Samples.Add("ex-boss-emblem", static () => new Sample { Dialog = ObjectTemplate.Of<EmblemDetailDialogPresenter>() });
    }

    sealed class Sample : Component
    {
        const string Group = "grudge_1";
        const string FirstStage = Group + "_0";

        [Inject]
        readonly EXBossQuestMapModels _models;

        [Inject]
        readonly PlayerMasterModel _playerMasterModel;

        DialogManager _dialogManager = null!;

        public ObjectTemplate? Dialog { get; init; }

        [Inject]
        public void Setup(DialogManager dialogManager) => _dialogManager = dialogManager;

        protected override void OnCreated()
        {
            Place.Stretch();
            SetChapters();
            SetPrizes();
            _models.QuestModel.SetQuestsAtLogin([new QuestDTO { QuestCode = "Q1", TotalClearCount = 1 }]);
            _models.EXBossQuestSceneModel.Enter(FirstStage);
            _models.TreasureBoxRewardDialogModel.SetQuestStageCode(FirstStage);
            ObjectTemplate.Of<Presenter.EXBossQuest.ScenePresenter>().Copy(this);
            ShareHeaderPresenter.Template.Copy(this);
            Show().Forget();
        }

        async Task Show()
        {
            await Wait.Frames(3, Gone);
            if (Dialog is not null)
                await _dialogManager.Show(new EmblemDialogData { CurrentCode = "emblem_0001", CurrentPoint = 1248 }, Dialog);
        }

        static T[] Rows<T>(int count, Func<int, T> row) => [.. Enumerable.Range(1, count).Select(row)];

        void SetChapters()
        {
            var (quests, stages) = (_models.QuestMasterModel, _models.QuestStageMasterModel);
            quests.MastersSetup<QuestCategoryMaster>(
                Rows(2, static n => new QuestCategoryMaster { Code = $"C{n}", Category = QuestEnum.CATEGORY.BossRevival })
            );
            quests.MastersSetup<QuestGroupMaster>(Rows(6, static n => new QuestGroupMaster
                {
                    Code = $"grudge_{n}",
                    CategoryCode = "C1",
                    Title = "灯台守のとても長い名前の再戦",
                    SortOrder = n,
                    AssetName = $"grudge_{n}",
                    MapAssetName = $"map_grudge_{n}",
                    ReleaseQuestCode = n > 2 ? "Q3" : "",
                }));
            quests.MastersSetup<QuestMaster>(Rows(3, static n => new QuestMaster
                {
                    ID = n,
                    Code = $"Q{n}",
                    QuestGroupCode = Group,
                    MapObjectName = $"Q{n}",
                    MapDisplayName = $"128-{n}",
                    EnemyType = n == 3 ? QuestEnum.ENEMY_TYPE.Boss : QuestEnum.ENEMY_TYPE.Normal,
                }));
            stages.MastersSetup<QuestStageMaster>(Rows(18, static n => new QuestStageMaster
                {
                    Code = $"grudge_{(n + 2) / 3}_{(n - 1) % 3}",
                    QuestGroupCode = $"grudge_{(n + 2) / 3}",
                    Title = "とてもとてもむずかしい",
                    SortOrder = (n - 1) % 3,
                    ReleaseQuestStageCode = n % 3 == 1 ? "" : FirstStage,
                    BackGroundAssetName = "stage_bg_shore",
                }));
            stages.MastersSetup<QuestStageContentMaster>(Rows(3, static n => new QuestStageContentMaster
                {
                    Code = $"Q{n}",
                    QuestCode = $"Q{n}",
                    QuestStageCode = FirstStage,
                }));
        }

        void SetPrizes()
        {
            _models.ItemMasterModel.MastersSetup<ItemMaster>(Rows(6, static n => Example.ItemMaster(n)));
            _models.QuestStageMasterModel.MastersSetup<QuestStageRewardMaster>(Rows(4, static n => new QuestStageRewardMaster
                {
                    Code = $"R{n}",
                    QuestStageCode = FirstStage,
                    ItemCode = $"item_{n:D4}",
                    ItemAmount = 124_800,
                }));
            _playerMasterModel.MastersSetup<EmblemMaster>(Rows(6, static n => new EmblemMaster
                {
                    Code = $"E{n}",
                    ItemCode = $"item_{n:D4}",
                    RequiredPoint = 1000 * n,
                }));
        }
    }
}
