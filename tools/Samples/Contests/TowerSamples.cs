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

/// <summary>Towers with long names, climbed far.</summary>
sealed class TowerSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("towers", static () => new Sample(ObjectTemplate.Of<TowerButtonsPresenter>()));
        Samples.Add("tower-floor", static () => new Sample(ObjectTemplate.Of<TowerUIPresenter>()));
        Samples.Add("tower-missions", static () => new Sample(ObjectTemplate.Of<TowerUIPresenter>()) { ShowsMissions = true });
    }

    sealed class Sample(ObjectTemplate screen) : Component
    {
        const int Level = 1248;

        [Inject]
        readonly TowerSceneModel _sceneModel;

        [Inject]
        readonly TowerMasterModel _towerMasterModel;

        [Inject]
        readonly RegularMasterModel _regularMasterModel;

        [Inject]
        readonly QuestMasterModel _questMasterModel;

        [Inject]
        readonly MissionMasterModel _missionMasterModel;

        [Inject]
        readonly ItemMasterModel _itemMasterModel;

        [Inject]
        readonly TowerMissionRewardDialogModel _missionDialogModel;

        DialogManager _dialogManager = null!;

        public bool ShowsMissions { get; init; }

        [Inject]
        public void Setup(DialogManager dialogManager) => _dialogManager = dialogManager;

        protected override void OnCreated()
        {
            Place.Stretch();
            ServerTime.Set(new DateTime(2031, 5, 14, 12, 0, 0));
            SetTowers();
            SetMissions();
            _sceneModel.TowerModel.SetAtLogin([
                .. _towerMasterModel.TowerMasers.Select(static tower => new TowerDTO(tower.Code) { CurrentLevel = Level }),
            ]);
            _sceneModel.TowerModel.SetMasters();
            _sceneModel.SelectTower("tower_0001");
            this.Put(View.TowerAir.Sky());
            var shown = screen.Copy(this);
            ShareHeaderPresenter.Template.Copy(this);
            Show(shown).Forget();
        }

        async Task Show(SceneObject shown)
        {
            await Wait.Frames(3, Gone);
            if (shown.Get<TowerButtonsPresenter>() is { } towers)
                await towers.AfterShowTransition();
            if (ShowsMissions)
                await _dialogManager.Show(_missionDialogModel);
        }

        void SetTowers()
        {
            _towerMasterModel.MastersSetup<TowerMaster>([
                .. Enumerable
                    .Range(1, 3)
                    .Select(static number => new TowerMaster
                    {
                        Code = $"tower_{number:D4}",
                        AssetName = $"tower_{number:D4}",
                        Name = "とても長い名前の星読みの塔",
                        OpenDaysText = number == 3 ? "0,1,2,4,5,6" : "3",
                        SortOrder = number,
                        QuestTableGroupCode = "G",
                        MissionCategoryCode = "M",
                        DailyClearLimitCount = 100,
                    }),
            ]);
            foreach (var tower in _towerMasterModel.TowerMasers)
                tower.OnAfterDeserialize();
            _towerMasterModel.MastersSetup<TowerRewardPickUpMaster>([
                .. _towerMasterModel.TowerMasers.Select(static tower => new TowerRewardPickUpMaster
                {
                    TowerCode = tower.Code,
                    Level = 1,
                    ItemCode = "item_0001",
                }),
            ]);
            _towerMasterModel.MastersSetup<TowerQuestGroupMaster>([
                new()
                {
                    Code = "T",
                    GroupCode = "G",
                    FromLevel = 1,
                    TowerQuestTableCode = "T",
                },
            ]);
            _towerMasterModel.MastersSetup<TowerQuestTableMaster>([
                .. System
                    .Enum.GetValues<TowerQuestTableMaster.KIND>()
                    .Select(static kind => new TowerQuestTableMaster
                    {
                        Code = $"{kind}",
                        GroupCode = "T",
                        Kind = kind,
                        Index = 1,
                        QuestCode = "Q",
                    }),
            ]);
            _regularMasterModel.MastersSetup<RegularContentsMaster>([
                .. _towerMasterModel.TowerMasers.Select(static tower => new RegularContentsMaster
                {
                    Code = tower.Code,
                    Kind = (int)RegularContentsMaster.KIND.Tower,
                    KindCode = tower.Code,
                }),
            ]);
            _questMasterModel.MastersSetup<QuestMaster>([new() { Code = "Q" }]);
            _questMasterModel.MastersSetup<QuestClearRewardMaster>([
                new()
                {
                    QuestCode = "Q",
                    ItemCode = "item_0001",
                    ItemAmount = 124_800,
                },
            ]);
        }

        void SetMissions()
        {
            int[] floors = [.. Enumerable.Range(Level, 12)];
            _itemMasterModel.MastersSetup<ItemMaster>([
                Example.ItemMaster(1),
                new()
                {
                    Code = "feather",
                    Kind = ItemMaster.ITEM_KIND.TowerRecover,
                    KindCode = "tower_0001",
                },
            ]);
            _missionMasterModel.MastersSetup<MissionMaster>([
                .. floors.Select(static floor => new MissionMaster
                {
                    Code = $"M{floor}",
                    CategoryCode = "M",
                    Kind = MissionEnum.KIND.TowerBreakThrough,
                    KindCode = "tower_0001",
                    KindValue = floor,
                }),
            ]);
            _missionMasterModel.MastersSetup<MissionRewardItemMaster>([
                .. floors.Select(static floor => new MissionRewardItemMaster
                {
                    MissionCode = $"M{floor}",
                    ItemCode = "item_0001",
                    Amount = 124_800,
                }),
            ]);
        }
    }
}
