/*
 * Draws a single sheet of icons from seven asset tables, so that their entries can be compared by
 * eye. Icons asks each table for sprites by index, mostly through Six, and Row lines them up at
 * their own size. The rows stand in one scaled column over a desk.
 */
namespace Tarvo.Data.Container;

sealed class TableSamples : ISampleSource
{
    public void AddSamples() => Samples.Add("icon-tables", Icons);

    static SceneObject Icons()
    {
        var (unit, seal, menu, perk) = (
            new UnitShareAssets(),
            new SealShareAssets(),
            new ContentButtonShareAssets(),
            new PerkGrantShareAssets()
        );
        var (battle, boss, quest) = (new AllOutBattleShareAssets(), new ExBossShareAssets(), new ElementQuestListShareAssets());
        // The counts are the numbers of entries asked for, starting at index 0. Raise a count when
        // its table grows, or the new sprite won't appear.
        var column = Ui.Column(
            Row(System.Enum.GetValues<UnitEnum.ELEMENT>().Select(unit.GetAttributeIcon)),
            Row([.. Six(unit.GetWeaponIcon, 5), .. Six(unit.GetPositionIcon, 3), .. Six(unit.GetSortPositionImage, 3)]),
            Row([.. Six(unit.GetCategoryIcon), .. Six(unit.GetRankLabelIcon, 5), .. Six(unit.GetBondIconImage, 2)]),
            Row([.. Six(unit.GetStarImage), .. Six(unit.GetEvolutionLabel, 2)]),
            Row([.. Six(seal.GetTypeIconSprite, 4), .. Six(seal.GetRarityIconSprite, 4), .. Six(seal.GetRaceIconSprite)]),
            Row([.. Six(menu.GetMainButtonIcon, 5), menu.GetSubButtonIcon(1)]),
            Row([.. Six(perk.GetPerkRaritySprite, 5), perk.GetPerkRarityPlateSprite(2)]),
            Row([battle.GetDifficultySprite(4), battle.GetDifficultyGraySprite(1), boss.GetExBossTabSprite(0), unit.GetPedestalImage(4)]),
            Row([unit.GetUnitFrameImage(false), unit.GetUnitFrameImage(true), seal.GetFrameSprite(3), .. Six(quest.GetSkillQuestIcon, 3)])
        );
        column.Spacing = 8;
        column.Place.Stretch().LocalScale = new(.85f);
        return Ui.Layer("Icons", Ui.Desk(), column);
    }

    /// <summary>
    /// Six is only the default: Six(get, 3) yields get(0), get(1) and get(2).
    /// </summary>
    static IEnumerable<Sprite?> Six(Func<int, Sprite?> get, int count = 6) => Enumerable.Range(0, count).Select(get);

    /// <summary>
    /// Every sprite must exist. A null one throws when its size is read, so a gap in a table stops
    /// the whole sample instead of leaving a blank.
    /// </summary>
    static SceneObject Row(IEnumerable<Sprite?> sprites) =>
        Ui.Row([.. sprites.Select(s => (SceneObject)Ui.Sprite(s, s!.NativeSize.Width, s.NativeSize.Height))]).Object;
}
