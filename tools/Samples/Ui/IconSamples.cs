/*
 * Registers four sample screens that show icons under varied arguments, so that their states can
 * be compared side by side. AddSamples hands a builder method to a Filled component, which runs it
 * in OnCreated and puts the finished panel over a desk. The builders share two helpers: Grid puts
 * a grid on the panel, and Icon copies a component's template into that grid or a row. An icon
 * gets its parent first and its data after, and the loop index mostly decides which variant it
 * shows.
 */
using Tarvo.Presenter;
using Tarvo.View;

namespace Tarvo.Shared;

sealed class IconSamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("item-icons", () => new Filled(Items));
        Samples.Add("unit-icons", () => new Filled(Units));
        Samples.Add("seal-icons", () => new Filled(Seals));
        Samples.Add("small-icons", () => new Filled(Small));
    }

    /// <summary>Icons need a scene to fill themselves, so they are made once there is one.</summary>
    sealed class Filled(Func<SceneObject> make) : Component
    {
        /// <summary>
        /// The builder runs here, so a fresh panel is made for each Filled that is created, and
        /// nothing is built while samples are only being registered.
        /// </summary>
        protected override void OnCreated()
        {
            Place.Stretch();
            this.Put(Ui.Desk(), make());
        }
    }

    /// <summary>
    /// Copies the template of T under the parent and returns the component on the copy, which lets
    /// callers chain the call that fills it.
    /// </summary>
    static T Icon<T>(SceneObject parent)
        where T : Component, new() => ObjectTemplate.Of<T>().Copy<T>(parent);

    /// <summary>
    /// Cells are square, because cell is passed for both sides. The grid is on the panel before it
    /// is returned, so icons added later already have the panel above them. Callers choose position
    /// and width, while the height given to Spot stays 10.
    /// </summary>
    static GridGroup Grid(SceneObject panel, float x, float y, float width, int columns, float cell, float gap)
    {
        var grid = Ui.Grid(columns, cell, cell, gap);
        panel.Put(grid.Spot(x, y, width, 10));
        return grid;
    }

    static SceneObject Items()
    {
        var panel = Ui.Panel("アイテム").Sized(1500, 860);
        var grid = Grid(panel, 60, 90, 1400, 9, 130, 24);
        // Runs from zero to ten digits to try the width of the number; two billion still fits an
        // int. The loop below reads it with i % 9, so a change of length must be matched there.
        int[] amounts = [1, 12, 999, 12_345, 1_234_567, 99_999_999, 2_000_000_000, 0, 3];
        // Eighteen icons in nine columns make two rows. Both rows use the same nine amounts, but
        // from i = 9 on the compact display is set, so a number can be compared with the one above
        // it: 1,234,567 stands at i = 4 and again at i = 13.
        for (var i = 0; i < 18; i++)
        {
            var icon = Icon<ItemIconPresenter>(grid);
            icon.View.IsCompactDisplayNum = i >= 9;
            icon.Initialize(Example.Item(i + 1), amounts[i % 9], raycastTarget: true);
        }
        // The remainder of i picks one flag at a time: 1, 4 and 7 use the item box, 2, 5 and 8
        // show the owned number, 0 is forced white, and 3 and 6 have none of these.
        for (var i = 0; i < 9; i++)
            Icon<ItemIconPresenter>(grid)
                .Initialize(Example.Item(i + 20), i, 4, true, showHaveNum: i % 3 == 2, isUseItemBox: i % 3 == 1, isForceWhite: i == 0);
        // The last four go through the overload that takes a master and an asset name, after the
        // set-up for a skipped result. Their amounts are 1, 13, 25 and 37.
        for (var i = 0; i < 4; i++)
        {
            var icon = Icon<ItemIconPresenter>(grid);
            icon.SetUpForSkipResult();
            icon.Initialize(Example.ItemMaster(i + 40), Example.ItemMaster(i + 40).AssetName, 12 * i + 1, false);
        }
        return panel;
    }

    static SceneObject Units()
    {
        var panel = Ui.Panel("ユニット").Sized(1620, 920);
        var grid = Grid(panel, 70, 90, 1400, 8, 138, 52);
        // Three rows of eight, with levels falling from 80 to 57.
        for (var i = 0; i < 24; i++)
        {
            var icon = Icon<UnitIconPresenter>(grid);
            icon.SetIcon(Example.Unit(i + 1));
            // Example.Unit(2) has the same number as the unit this icon was just given (i + 1 =
            // 2), so one icon in the grid is compared with its own unit.
            if (i == 1)
                icon.View.SetSelectUnit(Example.Unit(2));
            (icon.View.Frame.LabelText, icon.View.Frame.StarCount) = ($"Lv.{80 - i}", Example.Unit(i + 1).AttainmentCount);
        }
        for (var i = 0; i < 4; i++)
        {
            var face = Icon<UnitFaceIconView>(grid);
            face.SetFrameIcon(i % 2 == 1);
            face.SetLevel(80 - i);
            // Only the third face passes false. The task is not awaited, so the panel can be
            // returned before the faces are set.
            face.SetFaceIcon(Example.UnitMaster(i + 30).FaceName, i != 2).Forget();
        }
        return panel;
    }

    static SceneObject Seals()
    {
        var panel = Ui.Panel("シール").Sized(1680, 920);
        var grid = Grid(panel, 70, 80, 1440, 8, 150, 44);
        // The index splits the seals into groups: 0 to 13 show owned seals, 14 to 30 show masters,
        // and 31 gets no data at all. Within the masters, 16 and 17 are marked unknown and 20 is
        // passed as null.
        for (var i = 0; i < 32; i++)
        {
            var icon = Icon<SealIconPresenter>(grid);
            icon.Initialize(isCreateReflectionMask: i == 1);
            // The two remainders have no common factor, so twelve icons run through all four pairs
            // of flags. For example, 0 shows both limit break and level, 2 only the level, 3 only
            // the limit break and 11 neither.
            if (i < 14)
                icon.SetData(Example.Seal(i + 1), isDispLimitBreak: i % 3 != 2, isDispLevel: i % 4 != 3, isUseSelectButton: true);
            else if (i < 31)
                icon.SetDataIsImplemented(i == 20 ? null : Example.SealMaster(i + 1), isUnknown: i is 16 or 17);
            // A short and a long amount, set after the data on two neighbouring icons.
            if (i is 18 or 19)
                icon.SetAmount(i == 18 ? 3 : 12_345);
            icon.StartAnimation();
        }
        return panel;
    }

    static SceneObject Small()
    {
        var panel = Ui.Panel("しるし").Sized(1560, 860);
        // Seven, five, three and six signs follow one another in this grid, 21 in all, so with 16
        // columns they run on into a second row.
        var signs = Grid(panel, 70, 90, 1400, 16, 56, 28);
        for (var i = 0; i < 7; i++)
            Icon<ElementTypeIconView>(signs).SetImage(Example.UnitMaster(i).ElementType);
        for (var i = 0; i < 5; i++)
            Icon<UnitKindIconView>(signs).SetImage(Example.UnitMaster(i).Kind);
        for (var i = 0; i < 3; i++)
            Icon<UnitPositionIconView>(signs).SetImage(Example.UnitMaster(i).PositionType);
        for (var i = 0; i < 6; i++)
            Icon<UnitCategoryIconView>(signs).SetImage(Example.UnitMaster(i).Category);
        var wide = Ui.Row().Spot(70, 250, 1420, 90);
        panel.Put(wide);
        // Passes 0, 2 and 4.
        for (var i = 0; i < 3; i++)
            Icon<UnitStarIconView>(wide).SetImage(i * 2);
        for (var i = 0; i < 2; i++)
        {
            var title = Icon<TitleItemView>(wide);
            // D4 pads to four digits, giving title_0001 and title_0002; the second is shown as
            // selected.
            title.SetTitleImage($"title_{i + 1:D4}");
            title.SetSelectImage(i == 1);
        }
        var icons = Grid(panel, 70, 390, 1420, 9, 130, 28);
        // Makes enemy_0003 to enemy_0005 with 1, 3 and 5 as the second argument. The middle one is
        // a boss and the last one has the event flag.
        for (var i = 0; i < 3; i++)
            Icon<EnemyIconView>(icons)
                .SetContent(new EnemyUnitMaster { AssetName = $"enemy_{i + 3:D4}", IsBoss = i == 1 }, i * 2 + 1, isEventExtend: i == 2);
        for (var i = 0; i < 2; i++)
        {
            var equipment = Icon<EquipmentIconView>(icons);
            equipment.Initialize($"equipment_{i + 2:D4}");
            equipment.SetLockState(i == 1);
        }
        for (var i = 0; i < 2; i++)
        {
            var frame = Icon<IconFrameView>(icons);
            frame.SetDataWithMaster(new IconFrameMaster { AssetName = $"icon_frame_{i + 1:D4}" });
            frame.SetSelectImage(i == 1);
        }
        Icon<EmblemIconView>(icons).SetIcon("item_0007_a");
        Icon<Presenter.Shared.RewardUnitIconPresenter>(icons).SetIcon(Example.UnitMaster(8));
        Icon<CollectorRankIconView>(icons).SetRank(12, "collection_0001").Forget();
        var rewards = Ui.Row().Spot(70, 740, 1420, 60);
        panel.Put(rewards);
        // Five copies of one view, each filled through a single setter. The limit break setter is
        // used twice, with different counts and seals.
        Icon<RewardListIconView>(rewards).SetNumText(12_345);
        Icon<RewardListIconView>(rewards).SetCollectionStatusUpValueText(150);
        Icon<RewardListIconView>(rewards).SetQuestRevisedStatusUpValueText(ItemMaster.ITEM_KIND.QuestRevisedBp, 15);
        Icon<RewardListIconView>(rewards).SetSealLimitBreakText(3, Example.Seal(2));
        Icon<RewardListIconView>(rewards).SetSealLimitBreakText(1, Example.Seal(5));
        return panel;
    }
}
