using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.Data.Container;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter;
using Tarvo.Presenter.UnitList;
using Tarvo.Server;
using Tarvo.Server.Content;
using Tarvo.Server.World;
using Tarvo.View;

namespace Tarvo.Shared;

/// <summary>The unit screen and its dialogs, for a player who owns the server's heroes and exists only here.</summary>
sealed class UnitSamples : ISampleSource
{
    static readonly UnitGrowth _halfway = new(
        Level: 40,
        Attainments: 4,
        Evolutions: 14,
        Ability: 8,
        SpecialAbility: 3,
        Equipment: 8,
        Bond: 4
    );
    static readonly UnitGrowth _fullGrown = new(60, 5, HeroContent.MaxEvolution, 10, 5, 10, 10);

    public void AddSamples()
    {
        foreach (var menu in Enum.GetValues<MenuKind.MENU>())
            Samples.Add($"units-{menu}".ToLowerInvariant(), () => new Sample { Menu = menu });
        Samples.Add("units-max", static () => new Sample { Menu = MenuKind.MENU.LimitBreak, Growth = _fullGrown });
        Dialog("unit-squads", ShowSquads);
        Dialog("unit-grades", ShowGrades);
        Dialog("unit-bond-line", static _ => ModelOf<Model.UnitList.SceneModel>().StartImpressionUpWithLevelDirection(3));
        Dialog("unit-detail", static sample => sample.Open<DetailDialogModel>(model => model.Unit = sample.Hero));
        Dialog("unit-ability", static sample =>
            sample.Open<AbilityDetailDialogModel>(model =>
                model.ForUnitAbility(sample.Hero.NormalActiveAbilities[1].ActiveAbilityGroupCode)
            )
        );
        Dialog("unit-bond", static sample => sample.Open<UnitImpressionLevelUpDialogModel>(model => model.SetUp(sample.Hero)));
        Dialog("unit-bond-lines", static sample =>
            sample.Open<BondSerifListViewDialogModel>(model =>
                model.SetData(new() { Title = "とても長い名前の友だちと寄り道" }, sample.Hero, null, null)
            )
        );
        Dialog("unit-perks", static sample =>
            sample.Open<PerkListViewDialogPresenter>(new PerkListDialogData { PerkAbilityCodes = [.. sample.Hero.PassiveAbilityCodes] })
        );
        Dialog("unit-stars", static sample =>
        {
            var data = new UnitAttainmentDialogData();
            data.SetUnitCode(Codes.Unit(1));
            sample.Open<UnitAttainmentDialogPresenter>(data);
        });
        Dialog("unit-star-up", static sample =>
            sample.Open<AttainmentUpDialogPresenter>(
                new AttainmentUpDialogData
                {
                    TargetUnit = sample.Hero,
                    TargetItem = ModelOf<ItemModel>().GetItemByCode(Codes.PieceOf(sample.Hero.UnitCode))!,
                }
            )
        );
        Dialog("unit-equipment-create", static sample =>
            sample.Open<CreateEquipmentDialogPresenter>(
                new CreateEquipmentDialogData { Dto = sample.EquipmentAt(0), RequiredItemDtoDic = sample.EquipmentCosts[0] }
            )
        );
        Dialog("unit-equipment-level", static sample =>
            sample.Open<EquipmentLevelUpDialogModel>(model => model.Initialize(sample.EquipmentAt(6), sample.EquipmentCosts))
        );
        Dialog("unit-episodes", static sample => sample.Object.GetInChildren<DetailPresenter>()!.OnClickScenarioButton(sample.Hero));
        Dialog("unit-episode-reward", static sample =>
            sample.Object.GetInChildren<DetailPresenter>()!.DisplayEpisodeReadReward([Codes.FreeGem, Codes.TeaLeaves])
        );
    }

    static void ShowSquads(Sample sample)
    {
        var squad = new SquadDTO { LeaderIndex = 1, SquadUnits = [new(1, 0), new(2, 1), new(0, 2), new(4, 3)] };
        var rows = Ui.Row().Gap(24).Aligned(LayoutAlign.MiddleCenter);
        rows.Place.Stretch();
        sample.Put(Ui.Desk(), rows);
        foreach (var isChoosing in new[] { false, true })
        {
            var row = ObjectTemplate.Of<SquadPresenter>().Copy<SquadPresenter>(rows);
            row.Initialize(squad, isShowDetail: true, isChoosing);
            row.View.SetTotalPowerWithActivate(123_456);
        }
    }

    /// <summary>The signs of all grades, lit as far as the hero has come.</summary>
    static void ShowGrades(Sample sample)
    {
        var row = Ui.Row().Gap(32).Aligned(LayoutAlign.MiddleCenter);
        row.Place.Stretch();
        sample.Put(Ui.Desk(), row);
        foreach (var grade in Enum.GetValues<UnitEnum.EVOLUTION_GRADE>().Select(static grade => (int)grade))
        {
            var sign = new EvolutionStatusIconView(200);
            sign.SetSprite(ModelOf<UnitShareAssets>().GetRankLabelIcon(grade));
            row.Put(sign);
            new EvolutionStatusIconPresenter(sign).SetImageColor(isAwake: grade <= sample.Hero.CurrentEvolutionStatusMaster.Grade);
        }
    }

    static void Dialog(string name, Action<Sample> open) => Samples.Add(name, () => new Sample { Opens = open });

    static T ModelOf<T>()
        where T : class => Stage.Current.Shared.Get<T>();

    sealed class Sample : BasePresenter
    {
        static readonly Lazy<GameWorld> _world = new(static () =>
            new([new HeroContent(), new BondContent(), new ItemContent(), new BoxContent()], DateTimeOffset.UnixEpoch)
        );

        public MenuKind.MENU Menu { get; init; } = MenuKind.MENU.Evolution;
        public UnitGrowth Growth { get; init; } = _halfway;
        public Action<Sample>? Opens { get; init; }

        /// <summary>The one with the longest name.</summary>
        public UnitDTO Hero => ModelOf<UnitModel>().Units.MaxBy(static unit => unit.UnitMaster.Name.Length)!;

        public Dictionary<int, IReadOnlyDictionary<string, EquipmentRequiredItemMaster>> EquipmentCosts =>
            Hero.CurrentEquipment!.EquipmentStatusMasters.SkipLast(1)
                .ToDictionary(
                    static row => row.Level,
                    static row => ModelOf<EquipmentMasterModel>().GetEquipmentRequiredItemMasterByEquipmentStatusCode(row.Code)!
                );

        public EquipmentDTO EquipmentAt(int level) =>
            EquipmentDTO.ForDummy(Hero.CurrentEquipment!.EquipmentMaster, Hero.CurrentEquipment.EquipmentStatusMasters, level);

        protected override void OnCreated()
        {
            Own(_world.Value);
            var state = ModelOf<Model.UnitList.SceneModel>();
            state.SetFirstSelectUnit(Hero, showReverseLookUpDialog: false);
            this.Put(Ui.Desk()).Place.Stretch();
            ObjectTemplate.Of<ScenePresenter>().Copy(this);
            ShareHeaderPresenter.Template.Copy(this);
        }

        protected override void OnStarted() => Begin().Forget();

        /// <summary>The parts of the screen take a frame to set themselves up.</summary>
        async Task Begin()
        {
            await Wait.Frames(2, Gone);
            ModelOf<Model.UnitList.SceneModel>().SetMenuKind(Menu);
            Object.GetInChildren<UnitPreviewPresenter>()!.AfterShowTransition().Forget();
            Opens?.Invoke(this);
        }

        void Own(GameWorld world)
        {
            world.SetTables();
            ModelOf<PlayerDataModel>().SetDataAtLogin(new PlayerDTO { Level = 90, Stamina = 118 }, new());
            ModelOf<ItemModel>()
                .SetItemsAtLogin([
                    .. world
                        .Rows<ItemMaster>()
                        .Select(static (item, index) => new ItemDTO(item) { Quantity = item.IsCurrency ? 1_234_567 : index % 4 * 333 }),
                ]);
            ModelOf<ItemModel>().SetMasters();
            var units = world.Rows<UnitMaster>().Select((unit, index) => UnitRules.Create(world, index + 1, 1, unit.Code)).ToList();
            units.ForEach(unit => Growth.Apply(world, unit));
            ModelOf<UnitModel>().SetUnitsAtLogin(units);
            ModelOf<UnitModel>().SetMasters();
        }

        public void Open<TModel>(Action<TModel> fill)
            where TModel : Mirel.MVRP.Model.DialogModel
        {
            fill(ModelOf<TModel>());
            ShowModelDialog(ModelOf<TModel>());
        }

        public void Open<TPresenter>(DialogData data)
            where TPresenter : Component, new() => ShowDialog(data, ObjectTemplate.Of<TPresenter>());
    }
}
