using Mirel.Engine;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter;
using Tarvo.Presenter.UnitList;

namespace Tarvo.Shared;

sealed class UnitSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("units", static () => new Sample());
        Samples.Add("units-long", static () => new Sample { First = 4 });
        Samples.Add("units-few", static () => new Sample { Count = 3 });
    }

    /// <summary>The unit screen of a player who exists only here.</summary>
    sealed class Sample : Component
    {
        const string LevelItem = "item_0002";

        [Inject]
        readonly UnitModel _unitModel;

        [Inject]
        readonly ItemModel _itemModel;

        [Inject]
        readonly ItemMasterModel _itemMasterModel;

        [Inject]
        readonly PlayerDataModel _playerDataModel;

        [Inject]
        readonly Model.UnitList.SceneModel _sceneModel;

        public int Count { get; init; } = 40;
        public int First { get; init; } = 1;

        protected override void OnCreated()
        {
            Place.Stretch();
            _playerDataModel.SetDataAtLogin(new PlayerDTO { Level = 90, Stamina = 118 }, new());
            _itemMasterModel.MastersSetup<ItemMaster>([Example.ItemMaster(2)]);
            _itemModel.SetItemsAtLogin([new ItemDTO(Example.ItemMaster(2)) { Quantity = 1_234_567 }]);
            _unitModel.SetUnitsAtLogin([.. Enumerable.Range(1, Count).Select(Grown)]);
            _sceneModel.SetFirstSelectUnit(_unitModel.GetUnitByID(First), showReverseLookUpDialog: false);
            this.Put(Ui.Desk());
            ObjectTemplate.Of<ScenePresenter>().Copy(this);
            ShareHeaderPresenter.Template.Copy(this);
        }

        /// <summary>With figures as large as they get.</summary>
        static UnitDTO Grown(int number)
        {
            var unit = Example.Unit(number);
            (unit.BaseHp, unit.BaseOffense, unit.BaseIntellect, unit.BaseAgility) = (98_765, 12_345, 9_876, 1_234);
            (unit.BaseDefenseRatio, unit.BaseCriticalRatio, unit.BondLevel) = (455, 1000, number % 50);
            unit.NormalActiveAbilities = [new ActiveAbilityDTO { Level = 10 }];
            var levels = Enumerable
                .Range(1, 80)
                .ToDictionary(static level => level, static level => new UnitLevelStatusMaster { Code = $"{level}" });
            var costs = levels.ToDictionary(
                static level => level.Value.Code,
                static level =>
                    (IReadOnlyDictionary<string, UnitLevelRequiredItemMaster>)
                        new Dictionary<string, UnitLevelRequiredItemMaster>
                        {
                            [LevelItem] = new() { ItemCode = LevelItem, ItemAmount = level.Key * 1_000 },
                        }
            );
            unit.SetMaster(
                Example.UnitMaster(number),
                new Dictionary<int, UnitAttainmentStatusMaster>(),
                new Dictionary<string, IReadOnlyList<UnitAttainmentRewardItemMaster>>(),
                new Dictionary<string, IReadOnlyList<UnitAttainmentRequiredItemMaster>>(),
                new Dictionary<string, IReadOnlyList<UnitEvolutionRewardItemMaster>>(),
                new Dictionary<string, IReadOnlyList<UnitEvolutionRequiredItemMaster>>(),
                new Dictionary<int, UnitEvolutionStatusMaster> { [0] = new() },
                levels,
                costs,
                new Dictionary<string, PassiveAbilityMaster>(),
                [new() { AbilityLevel = 10 }],
                new Dictionary<string, IReadOnlyList<UnitNormalAbilityRequiredItemMaster>>(),
                [],
                new Dictionary<string, IReadOnlyList<UnitSpecialAbilityRequiredItemMaster>>(),
                new BondMaster(),
                new Dictionary<int, BondLevelMaster>(),
                new Dictionary<int, IReadOnlyList<BondLevelRequiredMaster>>(),
                new Dictionary<int, BondStatusMaster>(),
                new Dictionary<int, BondDialogMaster>(),
                [],
                new Dictionary<int, PerkRarityMaster>()
            );
            unit.UpdateStatus(CollectionBookDTO.ForDummy(), null);
            return unit;
        }
    }
}
