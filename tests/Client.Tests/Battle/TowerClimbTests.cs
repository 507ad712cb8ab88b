/*
 * Checks how a tower climb picks its next quest, using models only and no battle. Won replaces the
 * tower's data as if the server had reported a win, and FindNext then gives either a quest and an
 * empty message, or no quest and the reason to stop.
 */
using Tarvo.Client.Tests.Player;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Model.Battle;

namespace Tarvo.Client.Tests.Battle;

public sealed class TowerClimbTests(ServerFixture server) : IDisposable
{
    const string Tower = "tower_0001";

    readonly TestGame _game = new(server.Address);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_climb_goes_on_with_the_next_floor_until_the_top()
    {
        _game.PassTitle(server);
        var towers = _game.Get<TowerSceneModel>();
        var climb = _game.Get<TowerClimbModel>();
        towers.SelectTower(Tower);
        towers.SelectLevel(1);
        Assert.True(climb.IsCurrentLevel);

        Won(2);
        Assert.False(climb.IsCurrentLevel);
        var (next, message) = climb.FindNext("quest_tower_0001_table_1_1");
        Assert.Equal(("quest_tower_0001_table_1_2", ""), (next?.Code, message));

        // One past the highest floor means that the top floor is won too.
        Won(climb.Tower!.Master!.MaxLevel + 1);
        Assert.Equal((null, "最上階に到達しました\n自動踏破を停止します"), climb.FindNext(next!.Code));
    }

    void Won(int next) => _game.Get<TowerModel>().UpdateTowers([new TowerDTO(Tower) { CurrentLevel = next }]);
}
