using Mirel.Engine;
using Mirel.MVRP;
using Mirel.MVRP.Model;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Data.Shared;
using Tarvo.Kit;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;

namespace Tarvo.Shared;

/// <summary>A chapter with long names and large numbers.</summary>
sealed class QuestSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("quest-map", static () => new Sample());
        Samples.Add("quest-detail", static () => new Sample { Opened = Sample.Last });
        Samples.Add("quest-detail-new", static () => new Sample { Opened = Sample.Last + 1 });
        Samples.Add("quest-boss", static () => new Sample { Opened = 6, IsBoss = true });
        Samples.Add("quest-group", static () => new Sample { Opens = static sample => sample.GroupList() });
        Samples.Add("quest-skip-result", static () => new Sample { Opens = static sample => sample.SkipResult() });
        Samples.Add("quest-recovery", static () => new Sample { Dialog = SharedDialogs.RecoveryItemSelect });
    }

    sealed class Sample : Component
    {
        /// <summary>Won last; one more quest is open.</summary>
        public const int Last = 7;

        const string Group = "chapter_0128";
        const string Missions = "M";

        [Inject]
        readonly Model.MainQuest.SceneModel _sceneModel;

        [Inject]
        readonly QuestMasterModel _questMasterModel;

        [Inject]
        readonly ItemMasterModel _itemMasterModel;

        [Inject]
        readonly QuestModel _questModel;

        [Inject]
        readonly ItemModel _itemModel;

        [Inject]
        readonly PlayerDataModel _playerDataModel;

        [Inject]
        readonly QuestDetailDialogModel _questDetailDialogModel;

        [Inject]
        readonly CollectionMastersModel _collectionMastersModel;

        [Inject]
        readonly CollectionBookModel _collectionBookModel;

        [Inject]
        readonly QuestGroupDialogModel _questGroupDialogModel;

        [Inject]
        readonly SkipResultDialogModel _skipResultDialogModel;

        DialogManager _dialogManager = null!;

        public int Opened { get; init; }
        public bool IsBoss { get; init; }
        public ObjectTemplate? Dialog { get; init; }
        public Func<Sample, DialogModel>? Opens { get; init; }

        [Inject]
        public void Setup(DialogManager dialogManager) => _dialogManager = dialogManager;

        protected override void OnCreated()
        {
            Place.Stretch();
            SetTables();
            _collectionMastersModel.MastersSetup<CollectionLevelMaster>([new() { Code = "L", AssetName = "collection_0001" }]);
            _collectionBookModel.Collection.CollectionLevelCode = "L";
            _playerDataModel.SetDataAtLogin(new PlayerDTO { Level = 142, Stamina = 1248 }, new() { Free = 1_248_000, Paid = 0 });
            _itemModel.SetItemsAtLogin([new() { ItemCode = "item_0002", Quantity = 12_480 }]);
            _itemModel.SetMasters();
            _questModel.SetQuestsAtLogin([.. Enumerable.Range(1, Last + 1).Select(Record)]);
            _sceneModel.SetMaster(_questMasterModel.GetQuestGroupMaster(Group), isEventMap: false, openQuestGroup: false);
            ObjectTemplate.Of<Presenter.MainQuest.ScenePresenter>().Copy(this);
            ShareHeaderPresenter.Template.Copy(this);
            Show().Forget();
        }

        async Task Show()
        {
            await Wait.Frames(3, Gone);
            if (Dialog is not null)
                await _dialogManager.Show(new(), Dialog);
            if (Opens is not null)
                await _dialogManager.Show(Opens(this));
            if (Opened == 0)
                return;
            _questDetailDialogModel.SetQuest(Record(Opened));
            _questDetailDialogModel.SetQuestMaster(_questMasterModel.GetQuestMaster(Code(Opened))!, IsBoss);
            await _dialogManager.Show(_questDetailDialogModel);
        }

        public DialogModel GroupList()
        {
            _questGroupDialogModel.SetQuestGroupCode(Group);
            return _questGroupDialogModel;
        }

        public DialogModel SkipResult()
        {
            _skipResultDialogModel.Initialize(
                new BattleFinishDTO { ResponseData = new() { RewardDTO = new() { QuestResults = [Run(3), Run(12)] } } }
            );
            return _skipResultDialogModel;

            static QuestResultDTO Run(int drops) =>
                new()
                {
                    Drops =
                    [
                        .. Enumerable
                            .Range(1, drops)
                            .Select(static i => new RewardItem2DTO(
                                new RewardItemPartDTO { Quantity = i * 1250, ItemMaster = Example.ItemMaster(i) }
                            )),
                    ],
                };
        }

        static string Code(int number) => $"Q{number}";

        static QuestDTO Record(int number) =>
            new()
            {
                ID = number,
                QuestCode = Code(number),
                TotalClearCount = number <= Last ? 1 : 0,
                CompleteMissionCodes = number <= Last ? [.. Enumerable.Range(1, 1 + number % 3).Select(static star => $"M{star}")] : [],
            };

        void SetTables()
        {
            _itemMasterModel.MastersSetup<ItemMaster>([
                Example.ItemMaster(1, ItemMaster.ITEM_KIND.Stamina),
                Example.ItemMaster(2, ItemMaster.ITEM_KIND.StaminaGain),
                Example.ItemMaster(3, ItemMaster.ITEM_KIND.FreeGem),
            ]);
            _questMasterModel.MastersSetup<QuestCategoryMaster>([
                new()
                {
                    Code = "C",
                    Category = QuestEnum.CATEGORY.Main,
                    Title = "メインクエスト",
                },
            ]);
            _questMasterModel.MastersSetup<QuestGroupMaster>([
                new()
                {
                    Code = Group,
                    CategoryCode = "C",
                    ChapterTitle = "第128章",
                    Title = "灯台守のとても長い名前の海",
                    MapAssetName = $"map_{Group}",
                },
            ]);
            _questMasterModel.MastersSetup<QuestMaster>(
                Enumerable
                    .Range(1, 12)
                    .Select(static number => new QuestMaster
                    {
                        ID = number,
                        Code = Code(number),
                        QuestGroupCode = Group,
                        SortOrder = number,
                        Title = "だれも帰ってこない灯台の とても長い夜",
                        MapDisplayName = $"128-{number}",
                        MapObjectName = Code(number),
                        EnemyType = number % 6 == 0 ? QuestEnum.ENEMY_TYPE.Boss : QuestEnum.ENEMY_TYPE.Normal,
                        RecommendedPower = 1_248_000,
                        MissionGroupCode = Missions,
                        ReleaseQuestCode = number > 1 ? Code(number - 1) : "",
                        SkippableKind = QuestEnum.SKIP_KIND.Daily,
                        SkippableCount = 10,
                    })
                    .ToArray()
            );
            _questMasterModel.MastersSetup<QuestMissionMaster>(
                Enumerable
                    .Range(1, 3)
                    .Select(static star => new QuestMissionMaster
                    {
                        ID = star,
                        Code = $"M{star}",
                        MissionGroupCode = Missions,
                        Description = "だれも戦闘不能にならずに 180秒以内にクリアする",
                    })
                    .ToArray()
            );
            _questMasterModel.MastersSetup<QuestRequiredItemMaster>(
                Enumerable
                    .Range(1, 12)
                    .Select(static number => new QuestRequiredItemMaster
                    {
                        QuestCode = Code(number),
                        ItemCode = "item_0001",
                        ItemAmount = 120,
                    })
                    .ToArray()
            );
            _questMasterModel.MastersSetup<QuestDropItemMaster>(
                Enumerable
                    .Range(1, 12)
                    .Select(static number => new QuestDropItemMaster
                    {
                        QuestCode = Code(number),
                        ItemCode = "item_0002",
                        ItemAmount = 124_800,
                    })
                    .ToArray()
            );
        }
    }
}
