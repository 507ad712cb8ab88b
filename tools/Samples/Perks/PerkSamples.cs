/*
 * Registers the perk screens and dialogs, with a party whose perks are either already granted or
 * waiting for a choice. The private Add wraps a dialog: it makes the dialog's data, lets FormParty
 * fill the models to suit, and then shows it. The party screen calls FormParty itself, while the
 * row of experience panels is built directly from units and needs none of these models.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.Server.Content;
using Tarvo.View;
using static Tarvo.Kit.SamplePlayer;

namespace Tarvo.Shared;

sealed class PerkSamples : ISampleSource
{
    /// <summary>
    /// Kept reads this from the end, and Drawn offers all three as the results of one draw.
    /// </summary>
    static readonly string[] _perks = ["perk_0001_2", "perk_0002_3", "perk_0006_4"];

    static ItemMaster Catalyst => WholeWorld.World.Get<ItemMaster>(PerkContent.RareCatalyst);

    public void AddSamples()
    {
        Samples.Add("perk-exp", static () => new DeskSample(static sample => sample.Put(ExpPanels())));
        Samples.Add("perk-party", static () => new DeskSample(static sample =>
            {
                FormParty(isChoosing: false);
                ObjectTemplate.Of<Presenter.PerkGrant.ScenePresenter>().Copy(sample);
                ShareHeaderPresenter.Template.Copy(sample);
            }));
        Add<PerkDialogPresenter>("perk-levels");
        Add<PerkTableItemSelectDialogPresenter>("perk-catalysts");
        Add<PerkTableItemDetailDialogPresenter>("perk-table", static () =>
            new PerkTableItemDetailDialogData { PerkTableItem = new(Catalyst) { Quantity = 1_234 } }
        );
        // The unit is the first of the four that FormParty takes, and the target level equals the
        // level that Drawn gives, so the dialog finds a draw to choose from.
        Add<PerkSelectDialogPresenter>("perk-select", static () => new PerkSelectDialogData
            {
                PerkGrantUnitData = new() { UnitId = Get<UnitModel>().Units[0].Id },
                TargetLevel = 2,
            });
        Add<PerkSelectConfirmDialogPresenter>("perk-confirm", static () =>
            new PerkSelectConfirmDialogData { PassiveAbilityMaster = WholeWorld.World.Get<PassiveAbilityMaster>(_perks[2]) }
        );
        Add<PerkReDrawDialogPresenter>("perk-redraw", static () =>
            new PerkReDrawDialogData { PerkGrantLevelData = new() { RepickCount = 1 } }
        );
    }

    static void Add<T>(string name, Func<DialogData>? makeData = null)
        where T : Component, new() => Samples.Add(name, () => new DeskSample(sample =>
            {
                // The data is made first, because its type tells FormParty which state to set up.
                // A makeData function therefore can't rely on anything FormParty fills in.
                var data = makeData?.Invoke();
                FormParty(isChoosing: data is PerkSelectDialogData);
                sample.Show<T>(data);
            }));

    /// <param name="isChoosing">Whether perks were drawn for the units. Otherwise each has two, and can get a third.</param>
    static void FormParty(bool isChoosing)
    {
        Get<ApplicationConfigModel>()
            .SetConfig(
                new()
                {
                    MaxRepickCount = 5,
                    FreeRepickCount = 1,
                    RepickGemCount = 1500,
                }
            );
        Get<Model.Master.PerkGrantMasterModel>().MastersSetup<PerkTableMaster>([.. WholeWorld.World.Rows<PerkTableMaster>()]);
        Get<TipsOpenSaveModel>().AddTipsKind(TipsEnum.TIPS_KIND.PerkGrant);
        // The index counts only the items that pass the filter, so the quantities run 1, 618, 2469
        // and on, from one digit to many.
        Get<ItemModel>()
            .SetItemsAtLogin([
                .. WholeWorld
                    .World.Rows<ItemMaster>()
                    .Where(static item => item.Kind is ItemMaster.ITEM_KIND.PerkTable or ItemMaster.ITEM_KIND.PerkExpItem)
                    .Select(static (item, index) => new ItemDTO(item) { Quantity = 1 + index * index * 617 }),
            ]);
        // The first four units of the player, or fewer if there are not as many. An empty list
        // would make party[^1] below throw.
        var party = Get<UnitModel>().Units.Take(4).ToList();
        party.ForEach(static unit => unit.PerkLevel = 3);
        Get<PerkGrantModel>()
            .UpdatePerkUnitData([
                .. party.Select(
                    (unit, index) =>
                        new PerkGrantUnitDTO
                        {
                            Index = index,
                            UnitId = unit.Id,
                            PerkLevels = isChoosing
                                ? [Drawn()]
                                : [Kept(1), Kept(2), new() { Level = 3, State = PerkLevelDTO.LEVEL_STATE.Grantable }],
                        }
                ),
            ]);
        // Comes after UpdatePerkUnitData, so that the perk data of the chosen unit, the last of
        // the party, is already there.
        Get<PerkDialogModel>().SetUp(party[^1].Id);
    }

    /// <summary>
    /// Level 1 takes the last perk, "perk_0006_4", and level 2 the one before it, "perk_0002_3".
    /// The level must lie between 1 and the length of _perks, or the index throws.
    /// </summary>
    static PerkLevelDTO Kept(int level) =>
        new()
        {
            Level = level,
            State = PerkLevelDTO.LEVEL_STATE.Confirmed,
            PassiveAbilityCode = _perks[^level],
        };

    /// <summary>
    /// One level still in the middle of choosing. It names the table of the same catalyst that the
    /// table dialog shows.
    /// </summary>
    static PerkLevelDTO Drawn() =>
        new()
        {
            Level = 2,
            State = PerkLevelDTO.LEVEL_STATE.Selecting,
            PerkTableCode = Catalyst.KindCode,
            PerkDrawingResults = [.. _perks.Select(static perk => new DrawingPerkDTO { PassiveAbilityCode = perk })],
        };

    /// <summary>
    /// Covers the cases side by side: a bar under way, a level at a cap of 1, a level at the usual
    /// cap of 5, a panel without a face, and a view left as it is constructed.
    /// </summary>
    static HorizontalGroup ExpPanels() =>
        Ui.Row(ExpPanel(1, 2, 90), ExpPanel(2, 1, 0, cap: 1), ExpPanel(3, 5, 0), ExpPanel(0, 3, 200), new PerkExpInfoView()).Gap(24).Fit();

    /// <param name="number">0 for a panel without a face.</param>
    static PerkExpInfoView ExpPanel(int number, int level, int points, int cap = 5)
    {
        var panel = new PerkExpInfoView();
        panel.SetActiveContents(true);
        if (number > 0)
            panel.Initialize(DeskSample.Unit(number).FaceName);
        // The state before the gain has a quarter of the points, in whole numbers: 90 gives 22,
        // 200 gives 50 and 0 stays 0. The level is the same in both, so the bar moves without a
        // level up.
        var before = new UnitDTO { PerkLevel = level, PerkPoint = points / 4 };
        panel.ExpBarView.Initialize(
            new UnitDTO { PerkLevel = level, PerkPoint = points },
            cap,
            WholeWorld.World.Rows<PerkLevelMaster>(),
            before
        );
        return panel;
    }
}
