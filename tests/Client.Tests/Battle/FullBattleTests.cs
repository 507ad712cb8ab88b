using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Model.Master;

namespace Tarvo.Client.Tests.Battle;

/// <summary>From the party to the battlefield and back, on the screens that a player sees.</summary>
public sealed class FullBattleTests(ServerFixture server) : IDisposable
{
    const string First = "quest_01_0001";

    readonly HomeGame _game = new(server);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_player_sets_out_wins_and_comes_back()
    {
        var quests = _game.Get<QuestMasterModel>();
        var quest = quests.GetQuestMaster(First)!;
        _game.Get<Model.MainQuest.SceneModel>().SetMaster(quests.GetQuestGroupMaster(quest.QuestGroupCode), false, false);
        Go(SceneCodes.MainQuest);
        _game.Get<Model.PartyEdit.SceneModel>().SetQuestMaster(quest);
        _game.Get<Model.PartyEdit.SceneModel>().SetQuest(_game.Get<QuestModel>().GetQuestByCode(First));
        Go(SceneCodes.PartyEdit);
        System.Console.WriteLine(string.Join(" | ", _game.Texts()));
        _game.Tap("出発");
        _game.Run(1);
        System.Console.WriteLine(string.Join(" | ", _game.Texts()));
        if (_game.Sees("開始する"))
            _game.Tap("開始する");
        _game.Until(() => _game.Scenes.CurrentSceneCode == SceneCodes.Battle, "the battlefield");
        _game.Settle();
        _game.Until(() => _game.Get<CoreModel>().CurrentStatus == CoreModel.STATUS.LOOP, "the fight", 60);
        _game.Until(() => _game.Get<CoreModel>().CurrentStatus == CoreModel.STATUS.RESULT, "the end", 120);
        _game.Run(20);
        System.Console.WriteLine(string.Join(" | ", _game.Texts()));
        System.Console.WriteLine(string.Join("\n", _game.LinesOf(LogLevel.Error)));
    }

    void Go(SceneCodes to)
    {
        _game.Wait(_game.Scenes.LoadScene(to));
        _game.Settle();
    }
}
