/*
 * Checks that a deep copy is independent of its source, keeps shared references shared, and
 * retains values that were derived when the source was read.
 */
using Tarvo.Data.DTO;
using Tarvo.Data.Json;

namespace Tarvo.Data.Tests.Helpers;

public sealed class DeepCopyTests
{
    [Fact]
    public void A_copy_shares_no_mutable_state_and_keeps_derived_values()
    {
        var unit = new BattleEnemyUnitDTO { Name = "a", DamageInfos = { ["x"] = [1, 2] } };
        var both = new List<BattleEnemyUnitDTO> { unit, unit };
        var gacha = RecordJson.Read<GachaDTO>("""{"last_picked_at":"2024-04-01T04:00:00+09:00"}""");

        var copy = both.DeepCopy();
        copy[0].DamageInfos["x"].Add(3);
        copy[0].DamageInfos["y"] = [];

        // The same unit stands twice in the list, so the copy must hold one new unit twice, not
        // two.
        Assert.Same(copy[0], copy[1]);
        Assert.Equal([1, 2], unit.DamageInfos["x"]);
        Assert.Single(unit.DamageInfos);
        Assert.Equal(gacha.LastPickedAt, gacha.DeepCopy().LastPickedAt);
    }
}
