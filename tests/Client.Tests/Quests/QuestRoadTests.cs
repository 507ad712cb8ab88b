using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Presenter.MainQuest;

namespace Tarvo.Client.Tests.Quests;

public sealed class QuestRoadTests(ServerFixture server) : IDisposable
{
    readonly HomeGame _game = new(server);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_new_player_finds_the_way_from_home_to_the_first_sortie()
    {
        _game.TapAndSettle("クエスト");
        _game.Tap("メインクエスト");
        _game.Run(.5);
        _game.TapAndSettle("ものがたりへ");
        Assert.Equal(SceneCodes.MainQuestList, _game.Scenes.CurrentSceneCode);
        _game.Run(1);
        _game.TapAndSettle("第1章");
        _game.Run(2);
        _game.Tap("1-1 へ すすむ");
        _game.Run(.8);
        _game.Tap("パーティへ");
        _game.Until(() => _game.Scenes.CurrentSceneCode == SceneCodes.PartyEdit, "the party editor");
        _game.Settle();
        Assert.Equal(SceneCodes.PartyEdit, _game.Scenes.CurrentSceneCode);
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }
}
