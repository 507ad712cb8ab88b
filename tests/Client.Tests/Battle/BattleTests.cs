/*
 * Runs whole battles between the game client and the server from the fixture, and checks statuses,
 * scenes, clear counts and time scale along the way. Most tests call Begin, which creates the
 * battle and places a GameManager with a PlainStage on a host screen, and then FightToTheEnd,
 * which does the per-frame work until another scene is loaded. Begin has to come first, because it
 * assigns the stage, starts recording the statuses and creates the battle that the models
 * describe. Tests of the connection alone create the battle directly and open their own
 * WebSocketProxy, and one test feeds a message to BattleEventHandler by hand. Time.Scale and the
 * master rows outlive a single game, so whatever changes them has to put them back.
 */
using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Model.Master;
using Tarvo.Presenter.Battle;
using Tarvo.Server.Battle;
using Tarvo.Server.Content;
using static Tarvo.Model.ServerConfigModel.RESPONSE_STATUS_KIND;
using CATEGORY = Tarvo.Data.Enum.Shared.QuestEnum.CATEGORY;
using STATUS = Tarvo.Model.Battle.CoreModel.STATUS;

namespace Tarvo.Client.Tests.Battle;

/// <summary>The real client fights the real server's battles.</summary>
public sealed class BattleTests(ServerFixture server) : IDisposable
{
    /// <summary>
    /// The battles are created from this quest, and the clear count is read back under the same
    /// code, so both have to name the same quest.
    /// </summary>
    const string First = "quest_01_0001";

    /// <summary>The screen that hosts the test's own stage. Any would do.</summary>
    const SceneCodes Host = SceneCodes.TipsList;

    /// <summary>
    /// xUnit makes a new instance of the class for each case, so the game, the recorded statuses
    /// and the stage start fresh, while the fixture's server is shared.
    /// </summary>
    readonly HomeGame _game = new(server);
    /// <summary>
    /// Filled by the subscription in Begin, in the order of the changes. Tests compare neighbours
    /// and counts, so nothing else may write to it.
    /// </summary>
    readonly List<STATUS> _statuses = [];
    /// <summary>
    /// Null until Begin assigns it, so a test that skips Begin can't look at the stage.
    /// </summary>
    PlainStage _stage = null!;

    public void Dispose() => _game.Dispose();

    CoreModel Core => _game.Get<CoreModel>();
    Models Models => _game.Get<Models>();

    /// <summary>
    /// The status has moved on by the time the battle is over, so the special ability is noticed by
    /// sampling at each poll. The |= keeps a single sighting until the end.
    /// </summary>
    [Fact]
    public void A_battle_goes_from_its_start_through_the_waves_to_the_result_and_back_to_the_map()
    {
        Begin();
        _game.Get<SceneModel>().UpdateAutoSpecialAbility(true);
        var usedSpecial = false;
        FightToTheEnd(() => usedSpecial |= Core.CurrentStatus == STATUS.SPECIAL_ABILITY_ANIMATION);

        Assert.Equal(1, _game.Get<QuestModel>().GetQuestByCode(First)!.TotalClearCount);
        // The current wave has to equal the number of waves at the end, which shows that none was
        // left out.
        Assert.Equal(Models.EnemyPartyModel.WaveUnits.Count, Models.SceneModel.CurrentWave);
        Assert.True(Models.EnemyPartyModel.IsAllDead());
        Assert.Equal(
            [STATUS.CREATE_BATTLE, STATUS.INIT_PRESENTER_AND_VIEW, STATUS.START, STATUS.LOOP],
            // The client treats a late connection as a reconnection.
            _statuses.Where(s => s is not (STATUS.NONE or STATUS.RECONNECT)).Take(4)
        );
        Assert.Contains(STATUS.WAVE_ANIMATION, _statuses);
        Assert.True(usedSpecial);
        // Seals and poison can end a battle without a blow.
        Assert.Equal(Models.AbilityAnimationModel.FinalAbilityAnimationInfo is not null, _stage.Played.Contains("FinalBlow"));
        Assert.Equal(SceneCodes.MainQuest, _game.Scenes.CurrentSceneCode);
        // The scale is static, so a battle that left it changed would alter the speed of whatever
        // runs next.
        Assert.Equal(1, Time.Scale);
    }

    /// <summary>
    /// The server closes the player's connection the moment the given status is reached. The battle
    /// must still be won once and return to the map.
    /// </summary>
    [Theory]
    [InlineData(STATUS.START)]
    [InlineData(STATUS.LOOP)]
    [InlineData(STATUS.SPECIAL_ABILITY_ANIMATION)]
    [InlineData(STATUS.WAVE_ANIMATION)]
    [InlineData(STATUS.RESULT)]
    public void A_lost_connection_is_restored_and_the_battle_goes_on(STATUS at)
    {
        _game.Tolerate("Connection");
        _game.Tolerate("WebSocket");
        Begin();
        _game.Get<SceneModel>().UpdateAutoSpecialAbility(true);
        // Take(1) limits this to one cut. The restored battle may pass through the same status
        // again, and would otherwise lose its connection each time.
        using var breaking = Core
            .CurrentStatusObservable.Where(status => status == at)
            .Take(1)
            .Subscribe(_ => server.Get<BattleHall>().Of(Core.PlayerID)!.Close());
        FightToTheEnd();

        Assert.Equal((1, SceneCodes.MainQuest), (Core.GetClearCount(), _game.Scenes.CurrentSceneCode));
        // A reconnection must not present the result a second time, even when the cut comes during
        // RESULT itself.
        Assert.Single(_statuses, STATUS.RESULT);
    }

    /// <summary>
    /// Forces a reconnection that believes the battle hasn't started, then starts the battle while
    /// the state is still on its way. The late answer must not reset the status.
    /// </summary>
    [Fact]
    public void Catching_up_does_not_stop_a_battle_that_has_started_meanwhile()
    {
        Begin();
        // The first synchronization has to be over, or the subscription below could react to that
        // one instead of the one that RECONNECT causes.
        _game.Until(() => _stage.Played.Contains("StartMoveIn") && Models.SceneModel.Synchronized, "the server's state");
        Models.ReconnectModel.BattleState = ReconnectModel.BATTLE_STATE.BeforeStart;
        Core.SetCurrentStatus(STATUS.RECONNECT);
        // As soon as the client asks for the server's state, the battle starts.
        using var overtaking = Models
            .SceneModel.OnSynchronizedObservable.Where(static isDone => !isDone)
            .Take(1)
            .Subscribe(_ => Core.SetCurrentStatus(STATUS.LOOP));
        FightToTheEnd();

        // Zip pairs each status with its successor: RECONNECT, LOOP, NONE gives (RECONNECT, LOOP)
        // and (LOOP, NONE), and the second pair would fail the test.
        Assert.DoesNotContain((STATUS.LOOP, STATUS.NONE), _statuses.Zip(_statuses.Skip(1)));
    }

    /// <summary>
    /// Each row names the step that fails, the button that answers the dialog and the scene where
    /// the player ends up. A failure at the first or last step leads home, while one in between
    /// reconnects and the battle finishes on the map.
    /// </summary>
    [Theory]
    [InlineData("AllInitialize", "OK", SceneCodes.Home)]
    [InlineData("StartMoveIn", "つなぐ", SceneCodes.MainQuest)]
    [InlineData("CutIn", "つなぐ", SceneCodes.MainQuest)]
    [InlineData("Wave", "つなぐ", SceneCodes.MainQuest)]
    [InlineData("ResultOut", "OK", SceneCodes.Home)]
    public void After_a_failure_on_the_stage_the_player_can_go_on(string step, string button, SceneCodes to)
    {
        _game.Tolerate(PlainStage.Failure);
        Begin();
        // The stage exists only after Begin, so the failure can't be set earlier. It has to be set
        // before frames run, or AllInitialize would already be past.
        _stage.FailsOnceAt = step;
        _game.Get<SceneModel>().UpdateAutoSpecialAbility(true);
        // The dialog may come at any moment, so it is looked for at each poll. The label alone
        // isn't enough; a dialog must be open as well.
        FightToTheEnd(() =>
        {
            if (_game.Sees(button) && _game.Dialogs.IsShowAnyDialog())
                _game.TapWhenFree(button);
        });

        // A null step proves that the failure really took place. Without that check, a step that
        // is never reached would pass unnoticed.
        Assert.Equal((null, to, 1f), (_stage.FailsOnceAt, _game.Scenes.CurrentSceneCode, Time.Scale));
    }

    [Fact]
    public void A_player_who_wants_to_try_again_gets_back_into_the_battle()
    {
        Begin();
        _game.Until(() => Core.CurrentStatus == STATUS.LOOP, "the fight");
        Core.RealTimeBattleProxy!.CloseBattleServer();
        Core.RealTimeBattleProxy!.ShowUnConnectDialog();
        _game.UntilSeen("つなぐ");
        _game.Run(0.5);
        _game.Tap("つなぐ");
        FightToTheEnd();
        Assert.Equal(1, _game.Get<QuestModel>().GetQuestByCode(First)!.TotalClearCount);
    }

    /// <summary>
    /// Sends a command at the first moment when the new try reports success, to show that the
    /// connection is already usable by then.
    /// </summary>
    [Fact]
    public void A_command_that_waits_while_the_player_tries_again_finds_a_connection()
    {
        Begin();
        _game.UntilStatus(STATUS.LOOP);
        var proxy = Core.RealTimeBattleProxy!;
        proxy.CloseBattleServer();
        proxy.ShowUnConnectDialog();
        _game.UntilSeen("つなぐ");
        Task<bool>? command = null;
        _game.TapWhenFree("つなぐ");
        // The predicate returns null, and so keeps waiting, until the status is SUCCESS. From then
        // on ??= holds the task, so the command is sent once however often the predicate runs.
        _game.Until(
            () => (command ??= Core.ServerConfig.ResponseStatusKind == SUCCESS ? proxy.AccelCmd(true) : null) is not null,
            "the new try"
        );

        Assert.True(_game.Wait(command!));
    }

    /// <summary>
    /// Uses a proxy of its own with a limit of 0 ms, so that the shortest measurable suspension is
    /// already too long.
    /// </summary>
    [Fact]
    public void Too_long_in_the_background_ends_the_connection_until_the_player_tries_again()
    {
        const string command = """{"command_type":"battle_speed","accel":true}""";
        _game.Wait(Core.CreateBattle(First, null, false));
        using var line = new WebSocketProxy(Core, Models) { SUSPEND_TIME_LIMIT = 0 };
        var isWithinLimits = true;
        line.IsWithinLimitsObservable.Subscribe(value => isWithinLimits = value);
        line.OpenBattleServer($"{Core.BattleServerURL}?battle_id={Core.BattleID}&player_id={Core.PlayerID}", Core.BattleServerIndex);
        // Shows that the line works beforehand, so the refusal further down can be put down to the
        // time-out.
        Assert.True(_game.Wait(line.Send(command, false)));

        line.StopTimer();
        // Started after StopTimer, so the measured time lies within the suspension.
        // ElapsedMilliseconds counts whole milliseconds, so with a limit of 0 the wait ends at 1.
        var since = System.Diagnostics.Stopwatch.StartNew();
        _game.Until(() => since.ElapsedMilliseconds > line.SUSPEND_TIME_LIMIT, "the limit");
        line.StartTimer();
        _game.Until(() => !isWithinLimits, "the time-out");

        // A command mustn't resume the battle while the player is being asked.
        Assert.False(_game.Wait(line.Send(command, false)));
        // Restarting lifts the block: the same command that was just refused goes through on the
        // same proxy.
        line.RestartTimer();
        Assert.True(_game.Wait(line.Send(command, false)));
    }

    /// <summary>Long silences are normal with few fighters, in a pause, between waves and during a special ability.</summary>
    [Theory]
    [InlineData(1000, false)]
    [InlineData(4000, true)]
    public void Only_a_screen_that_has_gone_on_alone_answers_a_ping(int elapsed, bool isAsked)
    {
        _game.Wait(Core.CreateBattle(First, null, false));
        using var line = new WebSocketProxy(Core, Models);
        var asked = 0;
        line.IsAliveObservable.Skip(1).Subscribe(_ => asked++);
        line.OpenBattleServer($"{Core.BattleServerURL}?battle_id={Core.BattleID}&player_id={Core.PlayerID}", Core.BattleServerIndex);
        // Moves the client's clock ahead on its own, by 1 s in the tolerated case and 4 s in the
        // other, while the server's battle has not advanced.
        Models.SceneModel.UpdateRemainingTimer(elapsed, forceUpdate: false);
        // Nothing changes, so the server answers with a ping alone.
        Assert.True(_game.Wait(line.Send("""{"command_type":"reset_special_ability_units","unit_indexes":[]}""", false)));
        // The elapsed time going back to 0 is the sign that the server's answer was handled.
        // Checking earlier would judge the line before the ping had any effect.
        _game.Until(() => Models.SceneModel.ElapsedTime == 0, "the sign of life");

        // One signal after the skipped first value is not taken as asking. It takes a second one,
        // or IsBehind.
        Assert.Equal(isAsked, line.IsBehind || asked > 1);
    }

    /// <summary>
    /// The clock shows 9 s, then the given time, then 9 s again. Going back to 11 s leaves the
    /// first announcement valid, so the count stays at 1; going back to 60 s makes the second 9 s a
    /// new one, so it becomes 2.
    /// </summary>
    [Theory]
    [InlineData(11_000, 1)]
    [InlineData(60_000, 2)]
    public void The_last_seconds_are_announced_again_only_after_a_clock_was_set_far_back(int to, int times)
    {
        Begin();
        _game.UntilStatus(STATUS.LOOP);
        var scene = Models.SceneModel;
        // Paused so that the running fight doesn't move the clock between the values set below.
        Assert.True(_game.Wait(scene.UpdatePause(true, false)));
        foreach (var left in new[] { 9_000, to, 9_000 })
        {
            // The method takes the time elapsed, not the time left: 9 s left is passed as
            // TimeLimit minus 9,000. The frame after each value lets the stage react before the
            // next one replaces it.
            scene.UpdateRemainingTimer(scene.TimeLimit - left, forceUpdate: true);
            _game.Step();
        }

        Assert.Equal(times, _stage.Played.Count(static step => step == "TimeLimitDanger"));
    }

    [Fact]
    public void The_last_seconds_are_no_longer_counted_once_the_last_blow_has_landed()
    {
        Begin();
        _game.UntilStatus(STATUS.LOOP);
        var scene = Models.SceneModel;
        Assert.True(_game.Wait(scene.UpdatePause(true, false)));
        scene.UpdateRemainingTimer(scene.TimeLimit - 9_000, forceUpdate: true);
        UseLastSpecialAbility();
        _game.Until(() => _stage.Played.Contains("Win"), "the end of the special ability");

        // Confirms that the countdown had begun. Otherwise the absence of its resumption below
        // would prove nothing.
        Assert.Contains("TimeLimitDanger", _stage.Played);
        Assert.DoesNotContain("ResumeTimeLimitDanger", _stage.Played);
    }

    [Fact]
    public void A_pause_that_meets_the_last_special_ability_is_undone()
    {
        Begin();
        _game.UntilStatus(STATUS.LOOP);
        Assert.True(_game.Wait(Models.SceneModel.UpdatePause(true, false)));
        // It was already under way when the player paused. The battle never returns to LOOP from the status that it sets.
        UseLastSpecialAbility();
        // No frame runs between the call and this check, so adding the action has to set the
        // status at once.
        Assert.Equal(STATUS.SPECIAL_ABILITY_ANIMATION, Core.CurrentStatus);
        // The player closes the pause dialog.
        Models.SceneModel.UpdatePauseError().Forget();
        // If the pause stayed in force, the battle could not finish and this wait would run out.
        FightToTheEnd();

        Assert.Equal(1, Core.GetClearCount());
    }

    /// <summary>
    /// Queues a final special ability of the first player unit without waiting for the server to
    /// send one. The party must be loaded, and that unit needs at least one special ability, or the
    /// index throws.
    /// </summary>
    void UseLastSpecialAbility()
    {
        var hero = Models.PlayerPartyModel.Units[0];
        Models.AbilityAnimationModel.AddActionInfo(
            new()
            {
                Actor = new() { UnitType = (int)BaseUnitModel.UNIT_TYPE.PLAYER, BattleIndex = hero.BattleIndex },
                AbilityCode = hero.BattlePlayerUnitDTO.SpecialAbilityCodes[0],
                FinalAttack = true,
            }
        );
    }

    /// <summary>
    /// Applies a full state by hand for each transformation in the masters. The record starts with
    /// the ability from before, the message names the one from after, and no battle is created.
    /// </summary>
    [Fact]
    public void Missed_transformations_arrive_with_the_full_state()
    {
        var abilities = _game.Get<ActiveAbilityMasterModel>();
        var rows = _game.Get<ActiveAbilityTransformMasterModel>().ActiveAbilityTransformMasters;
        // With no rows the loop would check nothing and still pass.
        Assert.NotEmpty(rows);
        foreach (var row in rows)
        {
            var (before, after) = (Codes.Step(row.ActiveAbilityGroupCode, 1), Codes.Step(row.TransformActiveAbilityGroupCode, 1));
            var isSpecial = abilities.GetActiveAbilityMaster(before)!.Special;
            var record = new BattlePlayerUnitDTO
            {
                UnitCode = Codes.Unit(1),
                ActiveAbilityCodes = isSpecial ? [] : [before],
                SpecialAbilityCodes = isSpecial ? [before] : [],
            };
            // A new party per row puts the record at index 0, which the message addresses. The
            // checks read this same record, so the party must keep the object and the handler must
            // write into it.
            Models.PlayerPartyModel.Initialize(new() { BattleUnits = [record] });
            // Special abilities travel under special_ability_info and the others under
            // ability_info, matching the list that was filled above.
            var unit =
                $$"""{"unit_type":1,"battle_index":0,"{{(isSpecial ? "special_" : "")}}ability_info":[{"code":"{{after}}","left_msec":700,"count_until_transform":7}]}""";
            // Three dollar signs are needed because the JSON ends in two closing braces, which a
            // string with two would take for the end of an interpolation.
            var sync = $$$"""{"info_type":"sync_all","info":{"units":[{{{unit}}}]}}""";

            new BattleEventHandler(Models, isTutorial: false).Apply(
                BattleHandlerMessage.Read($$"""{"data":{"player_infos":[],"actions":[{{sync}}]},"time":0}""")
            );

            // Exactly one entry means that the new ability replaced the old one and was not added
            // beside it.
            var ability = Assert.Single(isSpecial ? record.SpecialAbilities : record.ActiveAbilities);
            Assert.Equal((after, 700, "あと7回"), (ability.Code, ability.LeftMsec, ability.CountUntilTransform));
        }
    }

    /// <summary>
    /// The speed has to survive a pause: the scale goes from 1.5 to 0 and back to 1.5, not to 1.
    /// Giving up then ends the battle without a clear.
    /// </summary>
    [Fact]
    public void The_player_pauses_changes_the_speed_and_gives_up()
    {
        Begin();
        _game.Until(() => Core.CurrentStatus == STATUS.LOOP, "the fight");
        var scene = _game.Get<SceneModel>();
        Assert.True(_game.Wait(scene.UpdateAccel(true)));
        Assert.Equal(1.5f, Time.Scale);
        Assert.True(_game.Wait(scene.UpdatePause(true, false)));
        Assert.Equal(0, Time.Scale);
        Assert.True(_game.Wait(scene.UpdatePause(false, false)));
        Assert.Equal(1.5f, Time.Scale);
        Assert.True(_game.Wait(Core.RealTimeBattleProxy!.SurrenderCmd()));
        FightToTheEnd();
        Assert.Equal(0, Core.GetClearCount());
    }

    /// <summary>
    /// Each row gives the category, the outcome and the expected scene. For Regular the outcome
    /// decides: a win returns to the map, a defeat leads home.
    /// </summary>
    [Theory]
    [InlineData(CATEGORY.Element, true, SceneCodes.MainQuest)]
    [InlineData(CATEGORY.Regular, true, SceneCodes.MainQuest)]
    [InlineData(CATEGORY.Regular, false, SceneCodes.Home)]
    [InlineData(CATEGORY.Bond, false, SceneCodes.MainQuest)]
    [InlineData(CATEGORY.Tournament, false, SceneCodes.MainQuest)]
    [InlineData(CATEGORY.AllOutBattle, false, SceneCodes.MainQuest)]
    [InlineData(CATEGORY.Event, false, SceneCodes.MainQuest)]
    [InlineData((CATEGORY)77, true, SceneCodes.Home)]
    public void The_way_back_depends_on_the_kind_of_quest(CATEGORY category, bool wins, SceneCodes to)
    {
        Begin();
        // The map stands in for whichever screen offered the quest. As far as the client knows, no event is running.
        var row = _game.Get<QuestMasterModel>().GetQuestCategoryMasterByGroupCode(Core.QuestMaster!.QuestGroupCode)!;
        // Has to be in place before the battle ends, and stays until the scene has been checked.
        using var kind = Pretend(row, nameof(row.Category), category);
        _game.UntilStatus(STATUS.LOOP);
        // Surrendering is the quick way to a defeat; otherwise the battle is left to be won.
        if (!wins)
            _game.Wait(Core.RealTimeBattleProxy!.SurrenderCmd());
        FightToTheEnd();

        Assert.Equal((wins ? 1 : 0, to), (Core.GetClearCount(), _game.Scenes.CurrentSceneCode));
    }

    [Theory]
    [InlineData(QuestEnum.TYPE.DamageRanking)]
    [InlineData(QuestEnum.TYPE.Tournament)]
    public void A_contest_that_has_ended_meanwhile_says_so_and_leads_home(QuestEnum.TYPE type)
    {
        Begin();
        var quest = Core.QuestMaster!;
        using var kind = Pretend(quest, nameof(quest.QuestType), type);
        // An end far in the past makes the contest count as over, although it was open when Begin
        // created the battle.
        using var end = Pretend(quest, nameof(quest.EndAtText), "2020-01-01 00:00:00");
        _game.UntilSeen($"「{quest.Title}」", 90);
        _game.TapWhenFree("OK");
        // Scenes can be null for a while during a change, hence the null check in the poll.
        _game.Until(() => _game.Scenes?.CurrentSceneCode == SceneCodes.Home, "home");
    }

    /// <summary>Changes a master row for the client alone, until disposed: all games of a process share their masters.</summary>
    static IDisposable Pretend(object row, string name, object value)
    {
        // Found by reflection, so the value must have the property's exact type. Callers hold the
        // result in a using, which restores the old value even when an assertion throws.
        var property = row.GetType().GetProperty(name)!;
        var before = property.GetValue(row);
        property.SetValue(row, value);
        return Disposable.Create(() => property.SetValue(row, before));
    }

    /// <summary>
    /// Brings the client to a running battle. The quest group is set before the map opens, the
    /// statuses are recorded before CreateBattle so that CREATE_BATTLE is not missed, and the host
    /// screen is loaded before the GameManager is placed, because it goes into the active scene.
    /// </summary>
    void Begin()
    {
        var quests = _game.Get<QuestMasterModel>();
        var group = quests.GetQuestGroupMaster(quests.GetQuestMaster(First)!.QuestGroupCode);
        _game.Get<Model.MainQuest.SceneModel>().SetMaster(group, false, false);
        Go(SceneCodes.MainQuest);
        Go(SceneCodes.AssetTest);
        Core.CurrentStatusObservable.Subscribe(_statuses.Add);
        _game.Wait(Core.CreateBattle(First, null, false));
        Assert.Contains("buff_icon_atlas.spriteatlas", _game.Get<RequiresAssetPathCreator>().GetAssetPaths());
        Go(Host);
        _stage = new PlainStage(Models);
        _game.Stage.Scenes.Active.Place(new Canvas().Put(new GameManager { BattleStage = _stage }));
    }

    void Go(SceneCodes to)
    {
        _game.Wait(_game.Scenes.LoadScene(to));
        _game.Settle();
    }

    /// <summary>
    /// Does by hand, at each poll, what keeps abilities usable: it advances the recasts, brings the
    /// displayed points up to the real ones and fires special abilities if the automatic mode is
    /// on.
    /// </summary>
    void FightToTheEnd(Action? eachFrame = null)
    {
        _game.Until(
            () =>
            {
                eachFrame?.Invoke();
                // Delta is in seconds and the recast in whole milliseconds: 0.02 becomes 20.
                Models.PlayerPartyModel.UpdateAbilityRecast((int)(Time.Delta * 1000));
                Models.SpecialAbilityPointModel.UpdateDisplaySpecialAbilityPoint(Models.SpecialAbilityPointModel.SpecialAbilityPoint);
                if (Models.SceneModel.AutoSpecialAbility)
                    Models.PlayerPartyModel.AutoSpecialAbilityPlayer().Forget();
                // Null means that no scene is current yet, so it doesn't count as having left:
                // Host and null keep waiting, MainQuest or Home ends it.
                return _game.Scenes?.CurrentSceneCode is not (Host or null);
            },
            "the end of the battle",
            60
        );
        _game.Settle();
    }
}
