/*
 * Shows the unit screen in each of its menus and the dialogs that open from it. A Sample applies
 * growth to the player's units on the server side, chooses a hero, and lays out the screen in
 * OnCreated. After two frames it sets the menu and runs its Opens action, which opens a dialog or
 * draws something over the screen. AddSamples therefore mostly pairs a name with such an action.
 */
using Mirel.MVRP.Data;
using Tarvo.Data.Container;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter;
using Tarvo.Presenter.UnitList;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Tarvo.View;

namespace Tarvo.Shared;

/// <summary>The unit screen and its dialogs, for the sample player.</summary>
sealed class UnitSamples : ISampleSource
{
    /// <summary>
    /// The default growth, kept below the full one in each value so that there is still something
    /// to raise.
    /// </summary>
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
        // One sample per value of the enum, so a new menu gets its own without a change here.
        // Names are lower-cased: LimitBreak becomes units-limitbreak.
        foreach (var menu in Enum.GetValues<MenuKind.MENU>())
            Samples.Add($"units-{menu}".ToLowerInvariant(), () => new Sample { Menu = menu });
        Samples.Add("units-max", static () => new Sample { Menu = MenuKind.MENU.LimitBreak, Growth = _fullGrown });
        Dialog("unit-squads", ShowSquads);
        Dialog("unit-grades", ShowGrades);
        // Needs nothing from the sample itself; it drives the scene model, which the screen
        // already on show follows.
        Dialog("unit-bond-line", static _ => SamplePlayer.Get<Model.UnitList.SceneModel>().StartImpressionUpWithLevelDirection(3));
        Dialog("unit-detail", static sample => sample.Open<DetailDialogModel>(model => model.Unit = sample.Hero));
        // Takes the second ability, so the hero must have at least two.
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
            // Uses the first unit's code and not the hero, unlike the samples around it.
            data.SetUnitCode(Codes.Unit(1));
            sample.Open<UnitAttainmentDialogPresenter>(data);
        });
        // The item is the piece that belongs to the hero's own unit, looked up by a code derived
        // from the unit code.
        Dialog("unit-star-up", static sample =>
            sample.Open<AttainmentUpDialogPresenter>(
                new AttainmentUpDialogData
                {
                    TargetUnit = sample.Hero,
                    TargetItem = SamplePlayer.Get<ItemModel>().GetItemByCode(Codes.PieceOf(sample.Hero.UnitCode))!,
                }
            )
        );
        // Level 0 stands for equipment not yet made, so it is paired with the costs under key 0.
        // The equipment's first status row must have that level, or the lookup throws.
        Dialog("unit-equipment-create", static sample =>
            sample.Open<CreateEquipmentDialogPresenter>(
                new CreateEquipmentDialogData { Dto = sample.EquipmentAt(0), RequiredItemDtoDic = sample.EquipmentCosts[0] }
            )
        );
        // Level 6 is chosen apart from the level that Growth gave the hero's equipment, and all
        // costs are passed so the dialog can look up the levels it needs.
        Dialog("unit-equipment-level", static sample =>
            sample.Open<EquipmentLevelUpDialogModel>(model => model.Initialize(sample.EquipmentAt(6), sample.EquipmentCosts))
        );
        // Calls the handler of the button directly. The presenter is found in the sample's own
        // tree, which works because the screen was copied there in OnCreated.
        Dialog("unit-episodes", static sample => sample.Object.GetInChildren<DetailPresenter>()!.OnClickScenarioButton(sample.Hero));
        Dialog("unit-episode-reward", static sample =>
            sample.Object.GetInChildren<DetailPresenter>()!.DisplayEpisodeReadReward([Codes.FreeGem, Codes.TeaLeaves])
        );
    }

    /// <summary>
    /// Draws one squad twice, first plain and then while choosing, over the unit screen that
    /// OnCreated has already laid out.
    /// </summary>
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

    /// <summary>The signs of all grades, lit up to the hero's own.</summary>
    static void ShowGrades(Sample sample)
    {
        var row = Ui.Row().Gap(32).Aligned(LayoutAlign.MiddleCenter);
        row.Place.Stretch();
        sample.Put(Ui.Desk(), row);
        // The cast gives the number that both the icon lookup and the comparison below work with.
        foreach (var grade in Enum.GetValues<UnitEnum.EVOLUTION_GRADE>().Select(static grade => (int)grade))
        {
            var sign = new EvolutionStatusIconView(200);
            sign.SetSprite(SamplePlayer.Get<UnitShareAssets>().GetRankLabelIcon(grade));
            row.Put(sign);
            // A sign is lit when its grade is not above the hero's. With a hero at grade 2, the
            // signs for grades up to 2 are lit and higher ones are not.
            new EvolutionStatusIconPresenter(sign).SetImageColor(isAwake: grade <= sample.Hero.CurrentEvolutionStatusMaster.Grade);
        }
    }

    /// <summary>
    /// Leaves menu and growth at their defaults, so these actions run over the Evolution menu with
    /// a half-grown hero.
    /// </summary>
    static void Dialog(string name, Action<Sample> open) => Samples.Add(name, () => new Sample { Opens = open });

    sealed class Sample : BasePresenter
    {
        /// <summary>
        /// These three are set in the object initializer, before OnCreated and Begin read them.
        /// </summary>
        public MenuKind.MENU Menu { get; init; } = MenuKind.MENU.Evolution;
        public UnitGrowth Growth { get; init; } = _halfway;
        public Action<Sample>? Opens { get; init; }

        /// <summary>The one with the longest name.</summary>
        public UnitDTO Hero => SamplePlayer.Get<UnitModel>().Units.MaxBy(static unit => unit.UnitMaster.Name.Length)!;

        /// <summary>
        /// Maps each equipment level to the items required there, keyed by item. The last status
        /// row is left out, as no level follows it. The dictionary is built anew on each read, and
        /// two rows with the same level would throw.
        /// </summary>
        public Dictionary<int, IReadOnlyDictionary<string, EquipmentRequiredItemMaster>> EquipmentCosts =>
            Hero.CurrentEquipment!.EquipmentStatusMasters.SkipLast(1)
                .ToDictionary(
                    static row => row.Level,
                    static row => SamplePlayer.Get<EquipmentMasterModel>().GetEquipmentRequiredItemMasterByEquipmentStatusCode(row.Code)!
                );

        /// <summary>
        /// Makes a dummy with the hero's equipment data at the given level, so a dialog can show
        /// any level while the hero's own equipment stays as it is.
        /// </summary>
        public EquipmentDTO EquipmentAt(int level) =>
            EquipmentDTO.ForDummy(Hero.CurrentEquipment!.EquipmentMaster, Hero.CurrentEquipment.EquipmentStatusMasters, level);

        protected override void OnCreated()
        {
            // Growth comes first, since Hero and everything the screen shows are read from the
            // player's models afterwards.
            SamplePlayer.Enter(player => player.Get<UnitsSection>().Units.ForEach(unit => Growth.Apply(WholeWorld.World, unit)));
            var state = SamplePlayer.Get<Model.UnitList.SceneModel>();
            // The selection is made before the screen is copied in, so its parts find a unit
            // chosen when they start.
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
            // Set only after the wait, so that the screen's parts are ready to react to the
            // change.
            SamplePlayer.Get<Model.UnitList.SceneModel>().SetMenuKind(Menu);
            // Takes the place of the step that normally follows a scene transition. It is not
            // awaited, so the action below may run while it is still going.
            Object.GetInChildren<UnitPreviewPresenter>()!.AfterShowTransition().Forget();
            // Comes last because some actions search the screen for its presenters. It is null for
            // the samples that show only a menu.
            Opens?.Invoke(this);
        }

        /// <summary>
        /// Fills the model and then shows it. Both lines ask for the model anew, so this relies on
        /// Get returning the same instance each time.
        /// </summary>
        public void Open<TModel>(Action<TModel> fill)
            where TModel : Mirel.MVRP.Model.DialogModel
        {
            fill(SamplePlayer.Get<TModel>());
            ShowModelDialog(SamplePlayer.Get<TModel>());
        }

        /// <summary>
        /// For dialogs that take a data object: the presenter comes from its template, and no model
        /// is fetched.
        /// </summary>
        public void Open<TPresenter>(DialogData data)
            where TPresenter : Component, new() => ShowDialog(data, ObjectTemplate.Of<TPresenter>());
    }
}
