using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Model.Master;
using Tarvo.View.Battle;
using STATUS = Tarvo.Model.Battle.CoreModel.STATUS;

namespace Tarvo.Client.Tests.Battle;

/// <summary>A player fights the server's battles on the real screen.</summary>
public sealed class BattleScreenTests(ServerFixture server) : IDisposable
{
    const string First = "quest_01_0001";

    readonly HomeGame _game = new(server);

    public void Dispose() => _game.Dispose();

    CoreModel Core => _game.Get<CoreModel>();
    Models Models => _game.Get<Models>();

    [Fact]
    public void Everybody_comes_strikes_and_falls_until_the_battle_is_won()
    {
        Begin();
        _game.Get<SceneModel>().UpdateAutoSpecialAbility(true);
        var isHurt = false;
        _game.Until(
            () =>
            {
                if (_game.Sees("つぎへ") && _game.Dialogs.IsShowAnyDialog())
                    _game.Tap("つぎへ");
                isHurt |= Models.EnemyPartyModel.WaveUnits[1].Any(enemy => enemy.DisplayHP < enemy.DisplayMaxHP);
                return _game.Scenes.CurrentSceneCode != SceneCodes.Battle;
            },
            "the end of the battle",
            90
        );
        Assert.True(isHurt);
        Assert.Equal(1, _game.Get<QuestModel>().GetQuestByCode(First)!.TotalClearCount);
    }

    [Fact]
    public void The_battle_waits_while_the_player_looks_at_everybody()
    {
        Begin();
        _game.Tap(_game.Find<ConfigView>().Object.Find("Pause")!);
        _game.UntilSeen("つづける");
        Assert.Equal(0, Time.Scale);
        var left = Models.SceneModel.RemainingMilliSec;
        _game.Tap("てき");
        _game.Run(1);
        Assert.Equal(left, Models.SceneModel.RemainingMilliSec);
        _game.Tap("つづける");
        _game.Until(() => Time.Scale > 0 && !_game.Dialogs.IsShowAnyDialog(), "the battle to go on");
    }

    void Begin()
    {
        var quests = _game.Get<QuestMasterModel>();
        var group = quests.GetQuestGroupMaster(quests.GetQuestMaster(First)!.QuestGroupCode);
        _game.Get<Model.MainQuest.SceneModel>().SetMaster(group, false, false);
        Go(SceneCodes.MainQuest);
        Go(SceneCodes.PartyEdit);
        _game.Wait(Core.CreateBattle(First, null, false));
        _game.Until(() => _game.Scenes.CurrentSceneCode == SceneCodes.Battle, "the battle screen");
        _game.Until(() => Core.CurrentStatus == STATUS.LOOP, "the fight");
    }

    void Go(SceneCodes to)
    {
        _game.Wait(_game.Scenes.LoadScene(to));
        _game.Settle();
    }
}
