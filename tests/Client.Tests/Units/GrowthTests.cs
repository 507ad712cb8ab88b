using Tarvo.Client.Tests.Player;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.UnitList;
using Tarvo.Server.Content;

namespace Tarvo.Client.Tests.Units;

public sealed class GrowthTests(ServerFixture server)
{
    /// <summary>A field that isn't named here has nothing to do with growth, also one that is added to the record later.</summary>
    static readonly HashSet<string> _grows =
    [
        nameof(UnitDTO.BaseHp),
        nameof(UnitDTO.BaseMp),
        nameof(UnitDTO.BaseOffense),
        nameof(UnitDTO.BaseDefenseRatio),
        nameof(UnitDTO.BaseIntellect),
        nameof(UnitDTO.BaseAgility),
        nameof(UnitDTO.BaseCriticalRatio),
        nameof(UnitDTO.BaseCriticalDamageRatio),
        nameof(UnitDTO.Level),
        nameof(UnitDTO.AttainmentCount),
        nameof(UnitDTO.EvolutionCount),
        nameof(UnitDTO.BondLevel),
        nameof(UnitDTO.NormalActiveAbilities),
        nameof(UnitDTO.SpecialActiveAbilities),
        nameof(UnitDTO.NormalPassiveAbilities),
        nameof(UnitDTO.Equipment),
    ];

    [Fact]
    public void A_unit_keeps_what_growth_has_nothing_to_do_with()
    {
        using var game = new TestGame(server.Address);
        game.PassTitle(server);
        var units = game.Get<UnitModel>();
        var unit = units.GetUnitByCode(Codes.Unit(1))!;
        var kept = typeof(UnitDTO)
            .GetProperties()
            .Where(field => field.SetMethod?.IsPublic == true && !_grows.Contains(field.Name))
            .ToList();
        foreach (var field in kept)
            if (field.PropertyType == typeof(int))
                field.SetValue(unit, 3);
            else if (field.PropertyType == typeof(bool))
                field.SetValue(unit, true);

        var grown = units.GetGrownUnit(unit, new() { Level = 1 });

        Assert.Equal(unit.Level + 1, grown.Level);
        Assert.Contains(kept, field => field.Name == nameof(UnitDTO.PerkPoint));
        Assert.All(kept, field => Assert.Equal(field.GetValue(unit), field.GetValue(grown)));
    }

    /// <summary>The album raises a unit's HP by a tenth.</summary>
    [Theory]
    [InlineData(MenuKind.MENU.Attainment, 1)]
    [InlineData(MenuKind.MENU.Evolution, 3)]
    [InlineData(MenuKind.MENU.Equipment, 1)]
    public void A_menu_promises_what_its_step_brings(MenuKind.MENU menu, int steps)
    {
        using var game = new TestGame(server.Address);
        game.PassTitle(server);
        var (units, scene) = (game.Get<UnitModel>(), game.Get<SceneModel>());
        game.Get<CollectionBookModel>().UpdateData(new() { Id = 1, Hp = 1000 }, false);
        var unit = units.GetGrownUnit(units.GetUnitByCode(Codes.Unit(1))!, new() { Equipment = menu == MenuKind.MENU.Equipment ? 2 : 0 });
        scene.ForceSetUnit(unit);
        scene.SetCurrentAddLevel(steps);

        var next = scene.GetNextUnit(menu)!;

        var gain = menu switch
        {
            MenuKind.MENU.Attainment => next.CurrentAttainmentStatusMaster.Hp - unit.CurrentAttainmentStatusMaster.Hp,
            MenuKind.MENU.Evolution => next.CurrentEvolutionStatusMaster.Hp - unit.CurrentEvolutionStatusMaster.Hp,
            _ => next.CurrentEquipment!.GetStatus(StatusType.TYPE.Hp, -1) - unit.CurrentEquipment!.GetStatus(StatusType.TYPE.Hp, -1),
        };
        Assert.True(gain > 0);
        Assert.Equal(gain * 1.1m, next.TotalHp - unit.TotalHp, precision: 1);
    }

    [Fact]
    public void Where_nothing_is_left_to_grow_no_step_is_promised()
    {
        using var game = new TestGame(server.Address);
        game.PassTitle(server);
        var (units, scene) = (game.Get<UnitModel>(), game.Get<SceneModel>());
        var unit = units.GetUnitByCode(Codes.Unit(1))!;
        var lacking = new GrowthSteps
        {
            Attainment = unit.AttainmentStatusMasterDic.Keys.Max() - unit.AttainmentCount,
            Evolution = unit.EvolutionStatusMasterDic.Keys.Max() - unit.EvolutionCount,
        };

        scene.ForceSetUnit(units.GetGrownUnit(unit, lacking));

        Assert.All(System.Enum.GetValues<MenuKind.MENU>(), menu => Assert.Null(scene.GetNextUnit(menu)));
    }
}
