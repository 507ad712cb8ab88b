/*
 * Checks how reports and messages from the battle server change the shared models, with no battle
 * screen involved. The constructor fills the models with three enemies in two waves, and most
 * checks look at the first of them, Unit. Some tests hand a UnitInfo from Report straight to that
 * unit; others build JSON with Message and send it through Apply, which parses it and passes it to
 * a BattleEventHandler. Reported life and displayed life are separate: a report sets the first,
 * and the second follows as hits and heals are played. Serials and message times decide what
 * counts as newer.
 */
using System.Text.Json;
using Mirel.Engine;
using R3;
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model.Battle;
using static Tarvo.Model.Battle.CoreModel;

namespace Tarvo.Client.Tests.Battle;

/// <summary>How messages from the battle server change the battle's models.</summary>
public sealed class BattleModelTests : GameTest
{
    readonly Models _models;

    public BattleModelTests()
    {
        _models = Game.Stage.Shared.Get<Models>();
        _models.SceneModel.Initialize();
        _models.EnemyPartyModel.Initialize([Enemy(11, 1), Enemy(12, 1), Enemy(21, 2)]);
    }

    /// <summary>
    /// Waves are addressed by their number, starting at 1, so this is the enemy with index 11, the
    /// same one that Report describes.
    /// </summary>
    EnemyUnitModel Unit => _models.EnemyPartyModel.WaveUnits[1][0];

    static BattleEnemyUnitDTO Enemy(int index, int wave) =>
        new()
        {
            BattleIndex = index,
            Wave = wave,
            MaxHp = 100,
        };

    /// <summary>
    /// The serial orders the reports: a unit takes over a higher one and ignores a lower one. Side
    /// 2 and index 11 stand for Unit.
    /// </summary>
    static UnitInfo Report(long serial, int hp, int maxHp = 100, params BuffInfo[] buffs) =>
        new()
        {
            UnitType = 2,
            BattleIndex = 11,
            InfoUnixTimeSerial = serial,
            RealHp = hp,
            MaxHp = maxHp,
            Buffs = buffs,
        };

    [Fact]
    public void The_displayed_life_follows_the_animations_and_stays_within_its_bounds()
    {
        // The report lowers the real life to 30 but leaves the displayed 100 until a hit is
        // played. The first -70 gives 30, the second would give -40 and stops at 0, and +500 stops
        // at the maximum of 100. With 1 as the second argument, even -500 ends at the reported 30
        // instead of 0.
        Unit.UpdateUnitData(Report(5, 30));
        Assert.Equal((30, 100), (Unit.RealHP, Unit.DisplayHP));
        Unit.UpdateDisplayHP(-70, 0, 5);
        Assert.Equal(30, Unit.DisplayHP);
        Unit.UpdateDisplayHP(-70, 0, 5);
        Assert.Equal(0, Unit.DisplayHP);
        Unit.UpdateDisplayHP(500, 0, 5);
        Assert.Equal(100, Unit.DisplayHP);
        Unit.UpdateDisplayHP(-500, 1, 5);
        Assert.Equal(30, Unit.DisplayHP);

        // With the buff's new maximum comes the current life, which already includes the hit of the same ability.
        Unit.UpdateUnitData(Report(6, 80, 200));
        // This takes over 80 of 200 and notes that "slash" is already included. The next "slash"
        // hit is therefore swallowed once, and the hit with serial 5 is older than the report, so
        // 80 stays. The second "slash" counts again and gives 70.
        Unit.UpdateDisplayMaxHP("slash");
        Assert.Equal((80, 200), (Unit.DisplayHP, Unit.DisplayMaxHP));
        Unit.UpdateDisplayHP(-10, 0, 6, "slash");
        Unit.UpdateDisplayHP(-10, 0, 5);
        Assert.Equal(80, Unit.DisplayHP);
        Unit.UpdateDisplayHP(-10, 0, 6, "slash");
        Assert.Equal(70, Unit.DisplayHP);

        // The same life with another maximum fills another part of the bar.
        var bars = new List<(int, int)>();
        // Skip(1) drops the value that is replayed on subscribing. The life stays at 70 while the
        // maximum falls from 200 to 100, so the observable must fire although its own value is the
        // same, and the new maximum must be in place before it fires.
        using var listening = Unit.OnDisplayHPObservable.Skip(1).Subscribe(hp => bars.Add((hp, Unit.DisplayMaxHP)));
        Unit.UpdateUnitData(Report(7, 70));
        Unit.UpdateDisplayMaxHP("");
        Assert.Equal([(70, 100)], bars);
    }

    [Fact]
    public void A_blow_that_ended_a_life_buff_is_shown_the_next_time_too()
    {
        // Here the blow is played before the maximum changes, the reverse of the test above.
        // Nothing may then be left to swallow: if "slash" were still noted as included, the last
        // blow of -90 would be skipped and the displayed life would stay at 40.
        Unit.UpdateUnitData(Report(5, 0, 80));
        Unit.UpdateDisplayHP(-100, 0, 5, "slash");
        Unit.UpdateDisplayMaxHP("slash");
        Unit.UpdateUnitData(Report(6, 40, 80));
        Unit.UpdateDisplayHP(40, 0, 6, "raise");
        Unit.UpdateUnitData(Report(7, 0, 80));
        Unit.UpdateDisplayHP(-90, 0, 7, "slash");
        Assert.Equal(0, Unit.DisplayHP);
    }

    [Fact]
    public void Late_reports_are_ignored_and_revived_units_live_again()
    {
        var changes = new List<string>();
        using var listening = Unit.OnUpdateBuffInfosActionCodeAddObservable.Subscribe(add => changes.Add(add.Value.ActionCode));
        var buff = new BuffInfo { BuffCode = "warm", StackCount = 1 };
        Unit.UpdateUnitData(Report(5, 0, 100, buff), updateActionCode: "first");
        // Repeats serial 5 with an equal buff in a new object, which must not be announced as a
        // change. Serial 4 is older and may not revive the unit, while serial 6 brings life 50 and
        // no buffs, so it does both: it revives the unit and is announced.
        Unit.UpdateUnitData(Report(5, 0, 100, new BuffInfo { BuffCode = "warm", StackCount = 1 }), updateActionCode: "same");
        Assert.False(Unit.IsAlive);
        Unit.UpdateUnitData(Report(4, 50), updateActionCode: "late");
        Assert.False(Unit.IsAlive);
        Unit.UpdateUnitData(Report(6, 50), updateActionCode: "raised");
        Assert.True(Unit.IsAlive);
        Assert.Equal(["first", "raised"], changes);
    }

    [Fact]
    public void A_message_is_applied_in_order_and_only_a_newer_one_sets_the_clock()
    {
        // The client has no method for the first action. That is logged as an error, and the
        // second action must still be applied. The clock shows what is left: 180000 - 6000 =
        // 174000.
        Apply(Message(6000, 250, ("seal_into_hand", new { seals = Array.Empty<int>() }), ("prepare_stance", new { battle_index = 11 })));
        Assert.Contains("The method SealIntoHand does not exist in the client.", Game.LinesOf(LogLevel.Error));
        Assert.Equal(CoreModel.EFFECT_STATUS.BOSS_ATTACK_STAY, _models.CoreModel.CurrentEffectStatus);
        Assert.Equal(174000, _models.SceneModel.RemainingMilliSec);
        Assert.Equal(250, _models.SpecialAbilityPointModel.SpecialAbilityPoint);

        // An earlier time than 6000 still lets the actions run, but the clock and the points keep
        // the values of the newer message.
        Apply(Message(5000, 900, ("gush_enemy", new { })));
        Assert.Equal(CoreModel.STATUS.WAVE_ANIMATION, _models.CoreModel.CurrentStatus);
        Assert.Equal((174000, 250), (_models.SceneModel.RemainingMilliSec, _models.SpecialAbilityPointModel.SpecialAbilityPoint));
    }

    /// <summary>
    /// In the last two cases a valid gush_enemy comes before the broken action. Applied on its own
    /// it would set WAVE_ANIMATION, so the status NONE proves that the whole message is read before
    /// its first action is applied.
    /// </summary>
    [Theory]
    [InlineData("no json")]
    [InlineData("""{"time":1}""")]
    [InlineData("""{"time":"soon","data":{"player_infos":[],"actions":[]}}""")]
    [InlineData(
        """{"time":1,"data":{"player_infos":[],"actions":[{"info_type":"gush_enemy","info":{}},{"info_type":"ability","info":[]}]}}"""
    )]
    [InlineData("""{"time":1,"data":{"player_infos":[],"actions":[{"info_type":"gush_enemy","info":{}},{"info":{}}]}}""")]
    public void A_message_that_cannot_be_read_changes_nothing(string text)
    {
        // ThrowsAny also accepts subclasses, which the JSON reader throws for malformed text;
        // Throws would insist on the exact type.
        Assert.ThrowsAny<JsonException>(() => Apply(text));
        Assert.Equal(CoreModel.STATUS.NONE, _models.CoreModel.CurrentStatus);
    }

    /// <summary>
    /// The client must catch up when the wave is another one, when the pause has type 2, or when
    /// the battle state is 10 or 0. A pause of type 1 or a plain running state 1 in the same wave
    /// needs nothing.
    /// </summary>
    [Theory]
    [InlineData(2, false, 0, 1, true)]
    [InlineData(1, true, 1, 1, false)]
    [InlineData(1, true, 2, 1, true)]
    [InlineData(1, false, 0, 10, true)]
    [InlineData(1, false, 0, 0, true)]
    [InlineData(1, false, 0, 1, false)]
    public void After_a_lost_connection_the_client_catches_up_where_it_must(int wave, bool isPaused, int by, int state, bool catchesUp)
    {
        var sync = new
        {
            units = Array.Empty<int>(),
            wave,
            is_paused = isPaused,
            battle_pause_type = by,
            battle_state = state,
        };
        // The same message is sent twice. Without the reconnect flag it marks the scene as
        // synchronized and leaves the status alone, even in the cases that catch up afterwards.
        Apply(Message(1, 0, ("sync_all", sync)));
        Assert.True(_models.SceneModel.Synchronized);
        Assert.Equal(CoreModel.STATUS.NONE, _models.CoreModel.CurrentStatus);
        _models.SceneModel.IsReconnectSync = true;
        Apply(Message(1, 0, ("sync_all", sync)));
        Assert.Equal(catchesUp, _models.CoreModel.CurrentStatus == CoreModel.STATUS.RECONNECT);
    }

    /// <summary>
    /// False takes a shown warning away, true brings a missing one back, and null says nothing
    /// about it, so the warning stays as it was.
    /// </summary>
    [Theory]
    [InlineData(EFFECT_STATUS.BOSS_ATTACK_STAY, false, EFFECT_STATUS.END_EFFECT)]
    [InlineData(EFFECT_STATUS.BOSS_ATTACK_STAY, null, EFFECT_STATUS.BOSS_ATTACK_STAY)]
    [InlineData(EFFECT_STATUS.END_EFFECT, true, EFFECT_STATUS.BOSS_ATTACK_STAY)]
    public void After_a_lost_connection_the_warning_matches_the_server(EFFECT_STATUS before, bool? isInStance, EFFECT_STATUS after)
    {
        _models.CoreModel.SetCurrentEffectStatus(before);
        _models.SceneModel.IsReconnectSync = true;

        Apply(Message(1, 0, ("sync_all", new { battle_state = 1, is_in_stance = isInStance })));

        Assert.Equal(after, _models.CoreModel.CurrentEffectStatus);
    }

    /// <summary>
    /// The announcement goes when the other side's ability has the stance flag. It stays after a
    /// blow without the flag, and also when the actor is on the enemy's own side.
    /// </summary>
    [Theory]
    [InlineData(1, true, false)]
    [InlineData(1, false, true)]
    [InlineData(2, true, true)]
    public void An_enemys_announcement_disappears_with_the_blow_that_stops_it(int actorSide, bool stance, bool isCalledOut)
    {
        StanceInfo? last = null;
        // A null from the observable means that the announcement is gone, so the last value tells
        // whether it is still shown.
        using var _ = Unit.OnStanceInfoObservable.Subscribe(info => last = info);
        Apply(Message(1, 0, ("prepare_stance", new { battle_index = 11, ability_code = "avalanche" })));

        var action = new
        {
            stance,
            actor = new { unit_type = actorSide, battle_index = 11 },
            targets = new[] { new { unit_type = 2, battle_index = 11 } },
        };
        Apply(Message(2, 0, ("ability", action)));

        Assert.Equal(isCalledOut, last is not null);
    }

    [Fact]
    public void An_action_leaves_the_queue_when_all_of_it_has_been_played()
    {
        var effect = new ActiveAbilityEffectMaster { Code = "spark", AssetPlayType = 1 };
        UnitInfo Hit(int index, int side) =>
            new()
            {
                BattleIndex = index,
                UnitType = side,
                EffectInfos = [new() { EffectCode = "spark" }],
            };
        // The target with index 3 is listed twice but counts once, so two finished effects are
        // enough for three hits. After the first one, the damage has started and the motion has
        // ended, which leaves the missing effect as the reason why IsEnd is false.
        var action = new ActionInfo { Actor = Report(1, 1), Targets = [Hit(3, 1), Hit(3, 1), Hit(5, 2)] };
        var ability = new BattleAbilityAnimationInfo(action, null, [effect]);
        Assert.True(ability.CheckKindElement("spark", 5) && ability.CheckUseSubEffect("spark"));
        Assert.False(ability.CheckKindElement("spark", 4));
        ability.SetStartDamageAnimation();
        ability.UpdateEndAbilityEffectCount();
        ability.SetEndAttackMotion();
        Assert.False(ability.IsEnd);
        ability.UpdateEndAbilityEffectCount();
        Assert.True(ability.IsEnd);
    }

    [Fact]
    public void Reflected_damage_finds_the_ability_that_it_came_from()
    {
        var queue = _models.AbilityAnimationModel;
        queue.Initialize();
        var found = new List<bool>();
        using var listening = queue.OnReflectionAnimationInfoObservable.Subscribe(add => found.Add(add.Value.Ability is not null));
        var reflection = new ReflectionInfo { Target = Report(1, 1), AbilityCode = "slash" };
        // The task is not awaited, because it waits for a matching ability and the game advances
        // only through Step and Run. The match is the reflection's target as the actor, together
        // with the ability code.
        queue.AddReflectionInfo(reflection).Forget();
        Game.Step(3);
        Assert.Empty(found);
        queue.AddActionInfo(new() { Actor = Report(1, 1), AbilityCode = "slash" });
        Game.Step(2);
        Assert.Equal([true], found);
        queue.ClearActionInfo();
        Game.Step(2);
        Assert.Empty(queue.AbilityAnimationInfo);
        queue.AddReflectionInfo(reflection).Forget();
        // With the queue emptied, no ability can match. The reflection is then released without
        // one within 2.1 seconds, so that its damage isn't lost.
        Game.Run(2.1);
        Assert.Equal([true, false], found);
    }

    /// <summary>
    /// Each call makes a new handler, so whatever must outlast a message, such as the newest time,
    /// has to live in the models.
    /// </summary>
    void Apply(string text) => new BattleEventHandler(_models, false).Apply(BattleHandlerMessage.Read(text));

    /// <summary>
    /// The property names of the anonymous types are the JSON names. Info is declared as object, so
    /// it is written with the properties of its runtime type.
    /// </summary>
    static string Message(int time, float points, params (string Type, object Info)[] actions) =>
        JsonSerializer.Serialize(
            new
            {
                data = new
                {
                    player_infos = new[] { new { special_point = points } },
                    actions = actions.Select(action => new { info_type = action.Type, info = action.Info }),
                },
                time,
            }
        );
}
