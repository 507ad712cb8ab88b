/*
 * Runs battles against the test server on the battle screen and checks what the player would see.
 * Begin leads from the party screen into a running battle; from there the tests either let the
 * server play on or call HoldServer and put their own ActionInfo into the AbilityAnimationModel,
 * whose newest record they then follow. Hero supplies a fighter together with its view, and Effect
 * plays one ability effect and returns its object. Time passes only while the game is told to run,
 * wait or step, so the order of those calls matters.
 */
using Mirel.Engine;
using R3;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Data.Enum.Share;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Presenter.Battle;
using Tarvo.View.Battle;
using STATUS = Tarvo.Model.Battle.CoreModel.STATUS;

namespace Tarvo.Client.Tests.Battle;

/// <summary>A player fights the server's battles on the real screen.</summary>
public sealed class BattleScreenTests(ServerFixture server) : IDisposable
{
    const string First = "quest_01_0001";

    /// <summary>
    /// xUnit makes a new instance of the class for each test, so each has its own game, which
    /// Dispose closes. The server is shared through the fixture.
    /// </summary>
    readonly HomeGame _game = new(server);

    public void Dispose() => _game.Dispose();

    CoreModel Core => _game.Get<CoreModel>();
    Models Models => _game.Get<Models>();

    [Fact]
    public void Everybody_enters_strikes_and_falls_until_the_battle_is_won()
    {
        Begin();
        _game.Get<SceneModel>().UpdateAutoSpecialAbility(true);
        var isHurt = false;
        _game.Until(
            () =>
            {
                // The condition runs again and again during the battle, so it also collects
                // whether an enemy of the first wave was seen hurt. One look at the end could miss
                // it.
                isHurt |= Models.EnemyPartyModel.WaveUnits[1].Any(enemy => enemy.DisplayHP < enemy.DisplayMaxHP);
                return Core.CurrentStatus == STATUS.RESULT;
            },
            "the end of the battle",
            90
        );
        _game.PassResult();
        Assert.True(isHurt);
        Assert.Equal(1, _game.Get<QuestModel>().GetQuestByCode(First)!.TotalClearCount);
    }

    [Fact]
    public void The_points_of_a_buff_are_shown_after_the_buff()
    {
        // The start value -1 can't be mistaken for a real 0: if the buff command never came, the
        // check for 0 would fail.
        var (points, before) = (Models.SpecialAbilityPointModel, -1f);
        // Notes the displayed points at the very moment when the buff is used. They must still be
        // 0 then and above 0 once the battle loops.
        using var seeing = Models.SceneModel.OnUseQuestBuffChangeCommand.Subscribe(_ => before = points.DisplaySpecialAbilityPoint);
        _game.GoToParty(First);
        _game.Wait(Core.CreateBattle(First, null, isUseQuestBuff: true));
        _game.UntilStatus(STATUS.LOOP);
        Assert.Equal(0, before);
        Assert.True(points.DisplaySpecialAbilityPoint > 0);
    }

    [Fact]
    public void The_battle_waits_while_the_player_looks_at_the_units()
    {
        Begin();
        var pause = _game.Find<ConfigView>().Object.Find("Pause")!;
        _game.Tap(pause);
        _game.UntilSeen("続ける");
        // The second click of a double click lands beside the dialog.
        _game.Run(.2);
        _game.Tap(pause.Place.ToWorld(pause.Place.Box.Center));
        _game.Run(.5);
        Assert.Equal(0, Time.Scale);
        // The frames go on while Time.Scale is 0, so the dialog can be used and its tabs changed
        // for a second, but the battle clock must not lose a millisecond.
        var left = Models.SceneModel.RemainingMilliSec;
        _game.Tap("敵");
        _game.Run(1);
        Assert.Equal(left, Models.SceneModel.RemainingMilliSec);
        _game.Tap("続ける");
        // Both must happen: time runs again and no dialog is left over, such as a second one from
        // the double click.
        _game.Until(() => Time.Scale > 0 && !_game.Dialogs.IsShowAnyDialog(), "the battle to go on");
    }

    [Fact]
    public void A_seal_counts_even_if_its_target_is_hidden_before_it_lands()
    {
        Begin();
        var (fighter, actions) = (Hero().Fighter, _game.Get<AbilityAnimationModel>());
        actions.AddActionInfo(
            new()
            {
                SealActor = new(),
                AbilityCode = server.World.Rows<SealLevelStatusMaster>().First().ActiveAbilityCode,
                IsShowAnimation = true,
                Targets = [new() { BattleIndex = fighter.PlayerUnitModel!.BattleIndex }],
            }
        );
        // The action was added last, so its record is the last in the list. It is kept because the
        // list may have changed by the time it is checked.
        var record = actions.AbilityAnimationInfo[^1];
        // Gives the screen two frames to take up the action before its target disappears.
        _game.Step(2);

        fighter.SetActive(false);

        _game.Until(() => record.IsEnd, "the seal's end");
        // An end alone could also mean that the action was dropped. The started damage shows that
        // the seal did count.
        Assert.True(record.StartDamageAnimation);
    }

    [Fact]
    public void A_seal_that_ends_the_battle_plays_in_slow_motion_like_any_last_blow()
    {
        Begin();
        var enemy = Models.EnemyPartyModel.WaveUnits[1][0];

        Models.AbilityAnimationModel.AddActionInfo(
            new()
            {
                SealActor = new(),
                AbilityCode = server.World.Rows<SealLevelStatusMaster>().First().ActiveAbilityCode,
                IsShowAnimation = true,
                FinalAttack = true,
                Targets = [new() { BattleIndex = enemy.BattleIndex }],
            }
        );

        // A scale of 0 would be a pause, so slow motion is looked for strictly between 0 and 1.
        // Afterwards the scale must be back at 1 or more.
        _game.Until(() => Time.Scale is > 0 and < 1, "the slow motion");
        _game.Until(() => Time.Scale >= 1, "its end");
    }

    [Fact]
    public void A_unit_that_returns_to_the_field_neither_winces_nor_fades()
    {
        Begin();
        var ((fighter, view), actions) = (Hero(), _game.Get<AbilityAnimationModel>());

        view.PlayMotion("dead", isLoop: false, isAfterWait: true);
        // Waits until the fall has begun to fade the unit. Otherwise the full opacity checked
        // after SetActive would prove nothing.
        _game.Until(() => CanvasGroup.AlphaAt(view.Object) < .9f, "the end of the fall");
        fighter.SetActive(true);
        Assert.Equal(1, CanvasGroup.AlphaAt(view.Object));

        view.PlayMotion("damage", isLoop: false, isAfterWait: true);
        var finale = server.World.Rows<ActiveAbilityMaster>().First(static ability => ability.Special);
        // No unit has the index -1, so nobody on the field performs the special ability; it serves
        // to hide the fighter in the middle of its "damage" motion. A hidden view must be back at
        // "wait", or it would wince on its return.
        actions.AddActionInfo(
            new()
            {
                Actor = new() { BattleIndex = -1 },
                AbilityCode = finale.Code,
            }
        );
        _game.Until(() => !view.IsActive, "room for the special ability");
        Assert.Equal("wait", view.CurrentAnimName);
    }

    [Fact]
    public void The_blow_of_a_unit_that_falls_behind_a_special_ability_still_lands()
    {
        Begin();
        HoldServer();
        var (fighter, view) = Hero();
        var (unit, actions) = (fighter.PlayerUnitModel!, _game.Get<AbilityAnimationModel>());
        actions.AddActionInfo(
            new()
            {
                Actor = new() { UnitType = (int)BaseUnitModel.UNIT_TYPE.PLAYER, BattleIndex = unit.BattleIndex },
                AbilityCode = unit.BattlePlayerUnitDTO.ActiveAbilities[0].Code,
            }
        );
        var record = actions.AbilityAnimationInfo[^1];
        // The attack must be under way, but not finished, when the fighter is hidden.
        _game.Until(() => view.CurrentAnimName != "wait", "the attack");
        Assert.False(record.EndAttackMotion);

        // Hidden, fallen and then released by the end of the special ability: the fighter must
        // stay away, yet its attack motion has to be marked as ended, because the record in the
        // queue waits for that.
        fighter.SetActive(false);
        unit.IsAlive = false;
        _game.Step(2);
        fighter.SpecialEnd();

        Assert.Equal((true, false, "wait"), (record.EndAttackMotion, view.IsActive, view.CurrentAnimName));
    }

    [Fact]
    public void An_effect_for_a_whole_party_surrounds_those_whom_it_still_reaches()
    {
        Begin();
        HoldServer();
        var fighter = Hero().Fighter;
        var party = fighter.Object.GetInParents<PlayerPartyPresenter>()!.Object;

        // The hero is the one target, although the effect is meant for a party. The effect must
        // therefore stand at the hero's place and not at the middle of the party.
        var effect = Effect(party, AbilityAnimationPresenter.KIND.PARTY, static _ => true, fighter.PlayerUnitModel!);

        Assert.Equal(fighter.Place.ToWorld(default).X, effect.Place.ToWorld(default).X, 1f);
    }

    [Fact]
    public void A_blow_on_all_enemies_lands_between_the_last_two()
    {
        Begin();
        HoldServer();
        var side = _game.Find<EnemyPartyPresenter>().Object;
        // The query runs when it is read, so the places and the shown units are those at the time
        // of the checks below, after the effect has begun.
        var places = side.GetAllInChildren<UnitView>()
            .Where(static unit => unit.IsShown)
            .Select(static unit => unit.Place.ToWorld(default).X);

        var effect = Effect(
            side,
            AbilityAnimationPresenter.KIND.ALL,
            static row => row.Kind == (int)ActiveAbilityEnum.KIND.Attack,
            [.. Models.EnemyPartyModel.WaveUnits[1]]
        );

        Assert.Equal(2, places.Count());
        Assert.Equal(places.Average(), effect.Place.ToWorld(default).X, 1f);
    }

    /// <summary>Lets a hero use an ability with such an effect, and returns the effect as soon as it is played.</summary>
    /// <param name="place">The party or side that plays it.</param>
    SceneObject Effect(
        SceneObject place,
        AbilityAnimationPresenter.KIND kind,
        Func<ActiveAbilityEffectMaster, bool> isMeant,
        params BaseUnitModel[] targets
    )
    {
        // Special abilities are excluded, because they take units off the field and the effect
        // would not be seen among the fighters.
        var finales = server.World.Rows<ActiveAbilityMaster>().Where(static ability => ability.Special).Select(static row => row.Code);
        // The effects come from the server's master data. First throws if no row has this kind and
        // meets the condition.
        var effect = server
            .World.Rows<ActiveAbilityEffectMaster>()
            .First(row => row.AssetPlayType == (int)kind && isMeant(row) && !finales.Contains(row.ActiveAbilityCode));
        var hero = Hero().Fighter.PlayerUnitModel!;
        Models.AbilityAnimationModel.AddActionInfo(
            new()
            {
                Actor = new() { UnitType = (int)BaseUnitModel.UNIT_TYPE.PLAYER, BattleIndex = hero.BattleIndex },
                AbilityCode = effect.ActiveAbilityCode,
                Targets =
                [
                    .. targets.Select(target => new UnitInfo
                    {
                        UnitType = (int)(target is PlayerUnitModel ? BaseUnitModel.UNIT_TYPE.PLAYER : BaseUnitModel.UNIT_TYPE.ENEMY),
                        BattleIndex = target.BattleIndex,
                        EffectInfos = [new() { EffectCode = effect.Code }],
                    }),
                ],
            }
        );
        // Exactly one direct child of the given place may play effects; Single throws otherwise.
        // The effect appears as its first child.
        var player = place.Children.Single(static part => part.Get<AbilityAnimationPresenter>() is not null);
        _game.Until(() => player.Children.Count > 0, "the effect");
        return player.Children[0];
    }

    [Fact]
    public void A_buff_that_begins_during_a_special_ability_is_named_after_it()
    {
        Begin();
        HoldServer();
        var (unit, actions) = (Hero().Fighter.PlayerUnitModel!, Models.AbilityAnimationModel);
        var (buff, ability) = (server.World.Rows<BuffMaster>()[0], unit.BattlePlayerUnitDTO.ActiveAbilities[0].Code);
        var finale = unit.BattlePlayerUnitDTO.SpecialAbilityCodes[0];
        var effect = server.World.Rows<ActiveAbilityEffectMaster>().First(row => row.ActiveAbilityCode == finale);
        // Nobody on the field takes part, so its effects never begin. The battle ends it after a while.
        actions.AddActionInfo(
            new()
            {
                Actor = new() { BattleIndex = -1 },
                AbilityCode = finale,
                Targets = [new() { BattleIndex = -1, EffectInfos = [new() { EffectCode = effect.Code }] }],
            }
        );
        actions.AddActionInfo(
            new()
            {
                Actor = new() { BattleIndex = -1 },
                AbilityCode = ability,
            }
        );
        // The damage of the buff's own ability has started, so the special ability is what still
        // holds the name back.
        actions.AbilityAnimationInfo[^1].SetStartDamageAnimation();
        unit.AddStartBuff(new() { AbilityCode = ability, BuffCode = buff.Code });
        // After 5 seconds the special ability is still in the way. After 18 in all it has been
        // ended and the name must be showing, so a change to that time limit also affects these
        // numbers.
        _game.Run(5);
        Assert.False(_game.Sees(buff.Name));

        _game.Run(13);
        Assert.True(_game.Sees(buff.Name));
    }

    [Fact]
    public void The_result_waits_until_the_last_unit_has_fallen()
    {
        Begin();
        var (fighter, view) = Hero();
        // Lets the hero fall just when the result begins. Take(1) keeps a repeated status from
        // starting the fall again.
        using var falling = Core
            .CurrentStatusObservable.Where(static status => status == STATUS.RESULT)
            .Take(1)
            .Subscribe(_ =>
            {
                fighter.PlayerUnitModel!.IsAlive = false;
                fighter.PlayerUnitModel!.SetForcePlayDeadMotion(true);
            });
        _game.Wait(Core.RealTimeBattleProxy!.SurrenderCmd());
        // The dialog may open only after the fall, which ends with the view inactive.
        _game.Until(_game.Dialogs.IsShowAnyDialog, "the result");
        Assert.False(view.IsActive);
    }

    [Fact]
    public void A_unit_that_fell_unseen_does_not_fall_among_the_winners()
    {
        Begin();
        var (fighter, view) = Hero();
        // Unlike the test above, this marks the unit as fallen without forcing the motion. It must
        // then stay and cheer with the others.
        using var fall = Core
            .CurrentStatusObservable.Where(static status => status == STATUS.RESULT)
            .Take(1)
            .Subscribe(_ => fighter.PlayerUnitModel!.IsAlive = false);
        _game.UntilSeen("次へ", 120);
        _game.Run(12);
        Assert.Equal((true, "win"), (view.IsActive, view.CurrentAnimName));
    }

    (PlayerUnitPresenter Fighter, UnitView View) Hero()
    {
        // Places in the parties can be empty; their presenters have no unit model and are skipped.
        var fighter = _game
            .Find<PlayerPartiesPresenter>()
            .Object.GetAllInChildren<PlayerUnitPresenter>()
            .First(static p => p.PlayerUnitModel is not null);
        return (fighter, fighter.Object.GetInChildren<UnitView>()!);
    }

    /// <summary>Pauses the server's battle while the screen goes on.</summary>
    void HoldServer()
    {
        // The pause also stops the time on the screen, so the scale is set back to 1. Without
        // that, no animation would move; without the pause, the server's own actions would mix
        // with those of the test.
        Assert.True(_game.Wait(Models.SceneModel.UpdatePause(true, false)));
        Time.Scale = 1;
    }

    /// <summary>
    /// Returns once the status is LOOP, so that the tests act in a battle that is already running.
    /// </summary>
    void Begin()
    {
        _game.GoToParty(BattleWays.First);
        _game.Wait(Core.CreateBattle(First, null, false));
        _game.UntilStatus(STATUS.LOOP);
    }
}
