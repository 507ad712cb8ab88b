using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Model.Master;
using Tarvo.Players;

namespace Tarvo.Client.Tests.Battle;

/// <summary>From the party to the battlefield and on, on the screens that a player sees.</summary>
public sealed class FullBattleTests(ServerFixture server) : IDisposable
{
    const string First = "quest_01_0001";

    readonly HomeGame _game = new(server);

    public void Dispose() => _game.Dispose();

    int Wins => _game.Get<QuestModel>().GetQuestByCode(First)?.TotalClearCount ?? 0;

    [Theory]
    [InlineData("つぎへ", SceneCodes.MainQuest)]
    [InlineData("もう一度", SceneCodes.PartyEdit)]
    public void A_player_sets_out_wins_and_goes_on(string choice, SceneCodes to)
    {
        SetOut();
        _game.Until(() => Wins == 1, "the victory", 120);
        _game.Until(() => _game.Dialogs.IsShowAnyDialog(), "the result");
        _game.Until(() => _game.Sees(choice) && _game.Sees("達成"));
        _game.Run(5);
        _game.Until(
            () =>
            {
                // The rewards come after the result, with a button of the same name.
                if (_game.Sees(choice) && _game.Scenes is { IsLoading: false })
                    _game.Tap(choice);
                _game.Run(1);
                return _game.Scenes?.CurrentSceneCode == to;
            },
            "the way back"
        );
        _game.Settle();
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void A_quest_is_fought_again_by_itself_as_often_as_the_player_wished()
    {
        SetOut();
        var auto = _game.Get<AutoBattleModel>();
        auto.SetIsAutoBattle(true);
        auto.SetAutoBattleNum(2);
        auto.SetCurrentAutoBattleNum(1);
        _game.Until(() => Wins == 2, "the second victory", 180);
        Assert.Equal(2, auto.CurrentAutoBattleNum);
    }

    [Fact]
    public void An_all_out_battle_ends_with_wounds_that_stay()
    {
        const string difficulty = "all_out_battle_0001_1";
        const string quest = "quest_" + difficulty;
        _game.OnServer(player => player.Open(quest));
        _game.Wait(_game.Get<AllOutBattleModel>().SelectDifficulty(difficulty, false));
        _game.Wait(_game.Get<CoreModel>().CreateBattle(quest, null, false));
        Go(SceneCodes.AllOutBattle);
        _game.Until(() => _game.Dialogs.IsShowAnyDialog(), "the result", 100);
        Assert.InRange(_game.Get<EnemyPartyModel>().BossUnits[1].RealHP, 1, _game.Get<EnemyPartyModel>().BossUnits[1].HP - 1);
    }

    void SetOut()
    {
        var quests = _game.Get<QuestMasterModel>();
        var quest = quests.GetQuestMaster(First)!;
        _game.Get<Model.MainQuest.SceneModel>().SetMaster(quests.GetQuestGroupMaster(quest.QuestGroupCode), false, false);
        Go(SceneCodes.MainQuest);
        var party = _game.Get<Model.PartyEdit.SceneModel>();
        party.SetQuestMaster(quest);
        party.SetQuest(_game.Get<QuestModel>().GetQuestByCode(First));
        Go(SceneCodes.PartyEdit);
        _game.Run(1);
        // The first visit comes with a tip.
        if (_game.Sees("とじる"))
            _game.Tap("とじる");
        _game.Run(1);
        _game.Tap("出発");
        _game.Until(() => _game.Scenes.CurrentSceneCode == SceneCodes.Battle, "the battlefield");
        _game.Until(() => _game.Get<CoreModel>().CurrentStatus == CoreModel.STATUS.LOOP, "the fight", 60);
        Assert.True(_game.Sees("Wave"));
    }

    void Go(SceneCodes to)
    {
        _game.Wait(_game.Scenes.LoadScene(to));
        _game.Settle();
    }
}
