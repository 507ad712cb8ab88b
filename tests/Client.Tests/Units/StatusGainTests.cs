/*
 * Checks the figure shown for the gain of a growth step once the album's bonus is counted in.
 */
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;
using Tarvo.Data.Master;
using Tarvo.Presenter;

namespace Tarvo.Client.Tests.Units;

public sealed class StatusGainTests
{
    [Theory]
    [InlineData(StatusType.TYPE.Hp, 100, 110)]
    [InlineData(StatusType.TYPE.DefenseRatio, 50, 55)]
    [InlineData(StatusType.TYPE.DefenseRatio, 0, 0)]
    [InlineData(StatusType.TYPE.Agility, 0, 0)]
    public void A_step_tells_the_albums_bonus_too_and_nothing_of_a_figure_that_stays(StatusType.TYPE type, int step, int shown)
    {
        var unit = new UnitDTO
        {
            BaseHp = 1000,
            BaseDefenseRatio = 150,
            BaseAgility = 300,
            NormalActiveAbilities = [new()],
        };
        unit.SetMaster(new UnitMaster(), [], new Dictionary<int, PerkRarityMaster>());
        // 1000 stands for a tenth here, so a step of 100 HP shows 110 and one of 50 defense 55. A
        // step of 0 stays 0, though the unit's base figures aren't 0.
        unit.UpdateStatus(new() { Hp = 1000, DefenseRatio = 1000 }, null);

        Assert.Equal(shown, StatusPresenter.GetCollectionBonusDiff(unit, type, step));
    }
}
