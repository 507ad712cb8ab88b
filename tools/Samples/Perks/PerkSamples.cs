using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Share;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter;
using Tarvo.View;

namespace Tarvo.Shared;

sealed class PerkSamples : ISampleSource
{
    static readonly PerkLevelMaster[] _levels =
    [
        .. Enumerable.Range(1, 10).Select(static level => new PerkLevelMaster { Level = level, RequiredPoint = level * 1500 }),
    ];

    static readonly PassiveAbilityMaster[] _perks =
    [
        .. Enumerable
            .Range(0, 5)
            .Select(static rarity => new PassiveAbilityMaster
            {
                Code = $"perk_{rarity}",
                Rarity = rarity,
                Description =
                    rarity == 4
                        ? "HPが半分をこえているあいだ、自身の攻撃力と回復力を12%上げ、受けるダメージを8%減らす。"
                        : "自身の攻撃力を4%上げる。",
            }),
    ];

    static readonly PerkLevelDTO _drawn = new()
    {
        Level = 2,
        State = PerkLevelDTO.LEVEL_STATE.Selecting,
        PerkTableCode = "table_3",
        PerkDrawingResults = [.. _perks[2..].Select(static perk => new DrawingPerkDTO { PassiveAbilityCode = perk.Code })],
    };

    public void AddSamples()
    {
        Samples.Add("perk-exp", static () => Ui.Layer("Panels", Ui.Desk(), ExpPanels()));
        Samples.Add("perk-party", static () => new Sample(null));
        Add<PerkDialogPresenter>("perk-levels");
        Add<PerkTableItemSelectDialogPresenter>("perk-catalysts");
        Add<PerkTableItemDetailDialogPresenter>("perk-table", new PerkTableItemDetailDialogData { PerkTableItem = Catalyst(3) });
        Add<PerkSelectDialogPresenter>(
            "perk-select",
            new PerkSelectDialogData
            {
                PerkGrantUnitData = new() { UnitId = 1 },
                TargetLevel = 2,
            }
        );
        Add<PerkSelectConfirmDialogPresenter>("perk-confirm", new PerkSelectConfirmDialogData { PassiveAbilityMaster = _perks[4] });
        Add<PerkReDrawDialogPresenter>("perk-redraw", new PerkReDrawDialogData { PerkGrantLevelData = new() { RepickCount = 1 } });
    }

    static void Add<T>(string name, DialogData? data = null)
        where T : Component, new() => Samples.Add(name, () => new Sample(ObjectTemplate.Of<T>(), data));

    static ItemDTO Catalyst(int number) => Item(number, ItemMaster.ITEM_KIND.PerkTable);

    static ItemDTO Item(int number, ItemMaster.ITEM_KIND kind) =>
        new(
            new ItemMaster
            {
                Code = $"item_{number:D4}",
                AssetNameText = $"{number:D4}",
                Name = Example.ItemMaster(number).Name,
                Description = "夜明けのつゆが固まった結晶。\nRかSRの天啓が3つ候補に出る。",
                Kind = kind,
                KindCode = $"table_{number}",
                KindValue = 50,
            }
        )
        {
            Quantity = 1_234_567 / (number * number * number),
        };

    /// <summary>A perk dialog, or without one the perk screen, of a player who exists only here.</summary>
    sealed class Sample(ObjectTemplate? dialog, DialogData? data = null) : Component
    {
        [Inject]
        readonly UnitModel _unitModel;

        [Inject]
        readonly ItemModel _itemModel;

        [Inject]
        readonly ItemMasterModel _itemMasterModel;

        [Inject]
        readonly PerkGrantModel _perkGrantModel;

        [Inject]
        readonly PerkGrantMasterModel _perkGrantMasterModel;

        [Inject]
        readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

        [Inject]
        readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

        [Inject]
        readonly PerkDialogModel _perkDialogModel;

        [Inject]
        readonly ApplicationConfigModel _applicationConfigModel;

        [Inject]
        readonly TipsOpenSaveModel _tipsOpenSaveModel;

        DialogManager? _dialogManager;

        [Inject]
        public void Setup(DialogManager dialogManager) => _dialogManager = dialogManager;

        protected override void OnCreated()
        {
            SetUpTables();
            ItemDTO[] items = [Item(20, ItemMaster.ITEM_KIND.PerkExpItem), .. Enumerable.Range(1, 8).Select(Catalyst)];
            _itemMasterModel.MastersSetup<ItemMaster>([.. items.Select(static item => item.ItemMaster)]);
            _itemModel.SetItemsAtLogin(items);
            _unitModel.SetUnitsAtLogin([.. Enumerable.Range(1, 20).Select(Unit)]);
            _perkGrantModel.UpdatePerkUnitData([.. Enumerable.Range(0, 4).Select(PartyUnit)]);
            _perkDialogModel.SetUp(4);
            _tipsOpenSaveModel.AddTipsKind(TipsEnum.TIPS_KIND.PerkGrant);

            Place.Stretch();
            this.Put(Ui.Desk());
            if (dialog is not null)
            {
                _dialogManager!.Show(data, dialog).Forget();
                return;
            }
            ObjectTemplate.Of<Presenter.PerkGrant.ScenePresenter>().Copy(this);
            ShareHeaderPresenter.Template.Copy(this);
        }

        void SetUpTables()
        {
            _applicationConfigModel.SetConfig(
                new()
                {
                    MaxRepickCount = 5,
                    FreeRepickCount = 1,
                    RepickGemCount = 1500,
                }
            );
            _passiveAbilityMasterModel.MastersSetup<PassiveAbilityMaster>(_perks);
            _activeAbilityMasterModel.MastersSetup<ActiveAbilityMaster>([
                .. _levels.Select(static row => new ActiveAbilityMaster
                {
                    Code = $"special_{row.Level}",
                    GroupCode = "special",
                    Level = row.Level,
                }),
            ]);
            _perkGrantMasterModel.MastersSetup<PerkLevelMaster>(_levels);
            _perkGrantMasterModel.MastersSetup<PerkTableMaster>([
                new()
                {
                    Code = "table_3",
                    ContentMasters = [.. _perks.Select(static perk => new PerkTableContentMaster { PassiveAbilityCode = perk.Code })],
                },
            ]);
        }

        static UnitDTO Unit(int number)
        {
            var unit = Example.Unit(number);
            (unit.PerkLevel, unit.PerkPoint) = (number == 3 ? 4 : 3, 900 * number % 4500);
            unit.SpecialActiveAbilities = [new ActiveAbilityDTO { ActiveAbilityCode = "special_4" }];
            return unit;
        }

        PerkGrantUnitDTO PartyUnit(int index) =>
            new()
            {
                Index = index,
                UnitId = index + 1,
                PerkLevels =
                    index == 0 && data is PerkSelectDialogData
                        ? [_drawn]
                        :
                        [
                            new()
                            {
                                Level = 1,
                                State = PerkLevelDTO.LEVEL_STATE.Confirmed,
                                PassiveAbilityCode = _perks[4].Code,
                            },
                            new()
                            {
                                Level = 2,
                                State = PerkLevelDTO.LEVEL_STATE.Confirmed,
                                PassiveAbilityCode = _perks[1].Code,
                            },
                            new() { Level = 3, State = PerkLevelDTO.LEVEL_STATE.Grantable },
                        ],
            };
    }

    static HorizontalGroup ExpPanels() =>
        Ui.Row(ExpPanel(1, 2, 900), ExpPanel(2, 9, 12_000), ExpPanel(3, 10, 0), ExpPanel(0, 4, 3000), new PerkExpInfoView()).Gap(24).Fit();

    /// <param name="number">0 for a panel without a face.</param>
    static PerkExpInfoView ExpPanel(int number, int level, int points)
    {
        var panel = new PerkExpInfoView();
        panel.SetActiveContents(true);
        if (number > 0)
            panel.Initialize(Example.UnitMaster(number).FaceName);
        var before = new UnitDTO { PerkLevel = level, PerkPoint = points / 4 };
        panel.ExpBarView.Initialize(new UnitDTO { PerkLevel = level, PerkPoint = points }, 10, _levels, before);
        return panel;
    }
}
