using System.Globalization;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;
using Tarvo.Data.Enum.Shared;

namespace Tarvo.Data.Tests;

public class UnitStatusTests
{
    static readonly CollectionBookDTO _book = new()
    {
        Hp = 150,
        Offense = 1,
        CriticalRatio = 15,
        DefenseRatio = 400,
        PassiveStatuses = [new() { Kind = 0, Value = 7 }, new() { Kind = 1, Value = 30 }, new() { Kind = 3, Value = 99 }],
    };

    [Theory]
    [InlineData(StatusType.TYPE.Hp, 800, "812.000")]
    [InlineData(StatusType.TYPE.Offense, 7, "7.001")]
    [InlineData(StatusType.TYPE.CriticalRatio, 100, "101.500")]
    [InlineData(StatusType.TYPE.CriticalRatio, 999, "1000.000")]
    [InlineData(StatusType.TYPE.DefenseRatio, 880, "900.000")]
    [InlineData(StatusType.TYPE.Agility, 251, "250.000")]
    public void The_album_raises_every_stat_by_its_own_measure(StatusType.TYPE type, int basis, string total)
    {
        var unit = Unit((UnitEnum.POSITION)9, basis);

        unit.UpdateStatus(_book, null);

        Assert.Equal(total, unit.GetTotalStatus(type).ToString(CultureInfo.InvariantCulture));
    }

    [Theory]
    [InlineData(UnitEnum.POSITION.Front, 30, 0, 0)]
    [InlineData(UnitEnum.POSITION.Center, 0, 7, 0)]
    [InlineData(UnitEnum.POSITION.Back, 0, 0, 0)] // The book has no entry for the back.
    public void The_seals_support_one_stat_by_position(UnitEnum.POSITION position, int hp, int offense, int intellect)
    {
        var unit = Unit(position, 0);

        unit.UpdateStatus(_book, null);

        Assert.Equal((hp, offense, intellect), (unit.AdditionalHp, unit.AdditionalOffense, unit.AdditionalIntellect));
    }

    [Fact]
    public void A_quest_raises_the_status_until_the_next_update()
    {
        var unit = Unit(UnitEnum.POSITION.Back, 1000);

        unit.UpdateStatus(_book, new() { Hp = 500, CriticalDamageRatio = 5 });
        Assert.Equal((1065, 1000.5m), (unit.TotalHp, unit.TotalCriticalDamageRatio));

        unit.UpdateStatus(_book, null);
        Assert.Equal((1015, 1000), (unit.TotalHp, unit.TotalCriticalDamageRatio));
    }

    [Theory]
    [InlineData(0, 1750 + 300 + 800)]
    [InlineData(3, 1750 + 300 + 800 + 300)]
    public void The_power_adds_levels_bond_and_perks(int bondLevel, int power)
    {
        var unit = Unit(UnitEnum.POSITION.Front, 0);
        (unit.BaseHp, unit.BaseMp, unit.BaseOffense, unit.BaseDefenseRatio) = (1000, 100, 200, 500);
        (unit.BaseIntellect, unit.BaseAgility, unit.BaseCriticalRatio, unit.BaseCriticalDamageRatio) = (100, 100, 100, 500);
        unit.BondLevel = bondLevel;

        unit.UpdateStatus(CollectionBookDTO.ForDummy(), null);

        Assert.Equal(power, unit.GetPower());
    }

    /// <summary>All stats at the same base, ability levels 3 and 4; no perks.</summary>
    static UnitDTO Unit(UnitEnum.POSITION position, int basis)
    {
        var unit = new UnitDTO
        {
            BaseHp = basis,
            BaseMp = basis,
            BaseOffense = basis,
            BaseDefenseRatio = basis,
            BaseIntellect = basis,
            BaseAgility = basis,
            BaseCriticalRatio = basis,
            BaseCriticalDamageRatio = basis,
            NormalActiveAbilities = [new() { Level = 3 }],
            SpecialActiveAbilities = [new() { Level = 4 }],
        };
        TestUnits.Attach(unit, new() { PositionType = position });
        return unit;
    }
}
