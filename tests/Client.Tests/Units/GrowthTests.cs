/*
 * Checks what the client foretells about a unit's growth. GetGrownUnit adds given steps to a unit
 * and is compared with the server's own rules; the scene's GetNextUnit gives the unit after the
 * next step of a menu, or null when there is none. GetNextUnit works on the unit last passed to
 * ForceSetUnit, so that call has to come first.
 */
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Player;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;
using Tarvo.Model;
using Tarvo.Model.UnitList;
using Tarvo.Server.Content;
using Tarvo.Server.World;

namespace Tarvo.Client.Tests.Units;

public sealed class GrowthTests(ServerFixture server)
{
    /// <summary>
    /// The client shows a step before the server has confirmed it. The answer mustn't take anything back, nor what was added meanwhile.
    /// </summary>
    [Fact]
    public void A_step_shows_the_same_result_as_the_server()
    {
        using var game = HomeGame.OfVeteran(server);
        var units = game.Get<UnitModel>();
        var unit = units.GetUnitByCode(Codes.Unit(1))!;
        (unit.PerkPoint, unit.PerkLevel, unit.IsFavorite) = (7, 3, true);
        // These are steps to add, not levels to reach; the server's side below adds the same
        // numbers.
        var steps = new GrowthSteps
        {
            Level = 1,
            Evolution = 2,
            Ability = 1,
            Equipment = 1,
        };

        var shown = units.GetGrownUnit(unit, steps);

        // Apply changes the unit it is given, so the server's rules work on a copy.
        var made = unit.DeepCopy();
        var growth = UnitGrowth.Of(made);
        (
            growth with
            {
                Level = growth.Level + 1,
                Evolutions = growth.Evolutions + 2,
                Ability = growth.Ability + 1,
                Equipment = growth.Equipment + 1,
            }
        ).Apply(server.World, made);
        Assert.Equal(Values(made), Values(shown));

        // Properties are found by reflection, so a new one is compared without a change here. Only
        // public settable ones of a value type or string count; ability codes are added as names,
        // so their order and number matter too.
        static List<(string, object?)> Values(UnitDTO unit) =>
            [
                .. typeof(UnitDTO)
                    .GetProperties()
                    .Where(field =>
                        field.SetMethod?.IsPublic == true && (field.PropertyType.IsValueType || field.PropertyType == typeof(string))
                    )
                    .Select(field => (field.Name, field.GetValue(unit))),
                .. unit
                    .PassiveAbilityCodes.Concat(unit.ActiveAbilityCodes)
                    .Concat(unit.SpecialAbilityCodes)
                    .Select(code => (code, (object?)null)),
            ];
    }

    /// <summary>The album raises a unit's HP by a tenth.</summary>
    [Theory]
    [InlineData(MenuKind.MENU.Attainment, 1)]
    [InlineData(MenuKind.MENU.Evolution, 3)]
    [InlineData(MenuKind.MENU.Equipment, 1)]
    public void A_menu_promises_what_its_step_gives(MenuKind.MENU menu, int steps)
    {
        using var game = new TestGame(server.Address);
        game.PassTitle(server);
        var (units, scene) = (game.Get<UnitModel>(), game.Get<SceneModel>());
        game.Get<CollectionBookModel>().UpdateData(new() { Id = 1, Hp = 1000 }, false);
        // The equipment case reads CurrentEquipment before and after the step, so the unit needs
        // some beforehand.
        var unit = units.GetGrownUnit(units.GetUnitByCode(Codes.Unit(1))!, new() { Equipment = menu == MenuKind.MENU.Equipment ? 2 : 0 });
        scene.ForceSetUnit(unit);
        scene.SetCurrentAddLevel(steps);

        var next = scene.GetNextUnit(menu)!;

        // The gain is read from the tables without the album's bonus, which the last assertion
        // adds: 100 HP there must show as 110.
        var gain = menu switch
        {
            MenuKind.MENU.Attainment => next.CurrentAttainmentStatusMaster.Hp - unit.CurrentAttainmentStatusMaster.Hp,
            MenuKind.MENU.Evolution => next.CurrentEvolutionStatusMaster.Hp - unit.CurrentEvolutionStatusMaster.Hp,
            _ => next.CurrentEquipment!.GetStatus(StatusType.TYPE.Hp, -1) - unit.CurrentEquipment!.GetStatus(StatusType.TYPE.Hp, -1),
        };
        // A gain of 0 would meet the next assertion without proving anything.
        Assert.True(gain > 0);
        Assert.Equal(gain * 1.1m, next.TotalHp - unit.TotalHp, precision: 1);
    }

    [Fact]
    public void No_step_is_offered_when_nothing_is_left_to_grow()
    {
        using var game = new TestGame(server.Address);
        game.PassTitle(server);
        var (units, scene) = (game.Get<UnitModel>(), game.Get<SceneModel>());
        var unit = units.GetUnitByCode(Codes.Unit(1))!;
        // The highest key less the present count takes the unit exactly to its last row, in both
        // stars and evolution.
        var lacking = new GrowthSteps
        {
            Attainment = unit.AttainmentStatusMasterDic.Keys.Max() - unit.AttainmentCount,
            Evolution = unit.EvolutionStatusMasterDic.Keys.Max() - unit.EvolutionCount,
        };

        scene.ForceSetUnit(units.GetGrownUnit(unit, lacking));

        Assert.All(System.Enum.GetValues<MenuKind.MENU>(), menu => Assert.Null(scene.GetNextUnit(menu)));
    }
}
