/*
 * Plays the tutorial's recorded battle with the real models, a silent guide and a stage without
 * animations. The test fetches the recording, creates the battle and lets it run until the guide
 * reaches the full gauge. There it takes the player's part and uses a special ability, which has
 * to finish the enemies. Play does in each check what the views would otherwise do: it updates the
 * displayed points and the timer.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Presenter.Battle;
using BATTLE_STATE = Tarvo.Data.Enum.Shared.TutorialEnum.BATTLE_STATE;

namespace Tarvo.Client.Tests.Battle;

public sealed class TutorialBattleTests(ServerFixture server) : IDisposable
{
    readonly HomeGame _game = new(server);

    public void Dispose() => _game.Dispose();

    /// <summary>Explains without words, and lets the player do the last thing by themselves.</summary>
    sealed class Guide : ITutorialBattleGuide
    {
        public List<BATTLE_STATE> Steps { get; } = [BATTLE_STATE.BATTLE_START];
        public BATTLE_STATE BattleState => Steps[^1];

        /// <summary>
        /// Steps follow the order of the enum, except that the full gauge leads straight to the end
        /// of the special ability, since this guide has no words for the steps between.
        /// </summary>
        public void Next() => Steps.Add(BattleState == BATTLE_STATE.SPECIAL_GAUGE ? BATTLE_STATE.SPECIAL_ABILITY_END : BattleState + 1);
    }

    [Fact]
    public void The_recorded_battle_waits_for_the_player_and_ends_with_the_special_ability()
    {
        using var http = new HttpClient();
        var recording = http.GetStringAsync($"{server.Address}/tutorials/battle_1.json", TestContext.Current.CancellationToken);
        _game.Get<TutorialAggregationModel>().Setup(_game.Wait(recording));
        var (core, models, guide) = (_game.Get<CoreModel>(), _game.Get<Models>(), new Guide());
        core.CreateTutorialBattle(guide);
        _game.Wait(_game.Scenes.LoadScene(SceneCodes.TipsList));
        _game.Settle();
        _game.Stage.Scenes.Active.Place(new Canvas().Put(new GameManager { BattleStage = new PlainStage(models) }));

        _game.Until(
            () =>
            {
                Play(models);
                return guide.BattleState == BATTLE_STATE.SPECIAL_GAUGE;
            },
            "the full gauge",
            60
        );
        guide.Next();
        // Takes the first unit whose special ability has the default status; the model is asked
        // with the unit's first ability code, or an empty one if it has none.
        var hero = models.PlayerPartyModel.Units.First(unit => unit.GetSpecialAbilityStatus(Special(unit)) == default);
        _game.Until(() => core.CurrentStatus == CoreModel.STATUS.LOOP);
        _game.Wait(hero.UseSpecialAbility(Special(hero), true));
        _game.Until(
            () =>
            {
                Play(models);
                // The six include BATTLE_START, with which the list begins.
                return guide.Steps.Count == 6;
            },
            "the end",
            60
        );
        Assert.True(models.EnemyPartyModel.IsAllDead());
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    static string Special(PlayerUnitModel unit) => unit.BattlePlayerUnitDTO.SpecialAbilityCodes.FirstOrDefault("");

    static void Play(Models models)
    {
        // Sets the displayed points to the real ones at once, as no gauge is there to count them
        // up.
        models.SpecialAbilityPointModel.UpdateDisplaySpecialAbilityPoint(models.SpecialAbilityPointModel.SpecialAbilityPoint);
        // The timer takes whole milliseconds, so a frame of 0.05 seconds passes 50. It stands
        // still outside the loop state.
        if (models.CoreModel.CurrentStatus == CoreModel.STATUS.LOOP)
            models.SceneModel.UpdateRemainingTimer((int)(Time.Delta * 1000), false);
    }
}
