/*
 * Checks the battlefield in a headless game, with samples of the gallery in place of a server.
 * Start prepares the game and its painted assets, and Play copies a sample into the canvas and
 * runs it to its chosen moment; the caller disposes the game. The tests then change the shared
 * models or trigger the stage, let time pass and look at places, texts and displayed values. Many
 * put an action into the AbilityAnimationModel whose actor isn't on the field and call
 * SetStartDamageAnimation on its record, which makes the moment of the hit exact.
 */
using System.Numerics;
using Mirel.Engine;
using Tarvo.Core;
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Data.Enum.Shared;
using Tarvo.Kit;
using Tarvo.Model.Battle;
using Tarvo.Model.Master;
using Tarvo.Presenter.Battle;
using Tarvo.Shared;
using Tarvo.View.Battle;
using static Tarvo.Model.Battle.PlayerPartyModel;

namespace Tarvo.Client.Tests.Battle;

/// <summary>The battlefield and its displays, in the gallery's battle.</summary>
public sealed class BattleStageTests
{
    /// <summary>
    /// The samples are gathered and the loader is replaced before anything is copied, since the
    /// copies need both. Play relies on the scene built here for its canvas.
    /// </summary>
    static HeadlessGame Start(int width = 640, int height = 360)
    {
        Samples.Gather();
        var game = new HeadlessGame(width, height);
        ClientStart.Prepare();
        AddressableLoader.I = PaintedAssets.Shared;
        SceneSkeleton.BuildEmpty(game.Stage.Scenes.Active);
        return game;
    }

    /// <summary>
    /// When this returns, the battle has already run up to the sample's moment, so the tests don't
    /// begin with its opening.
    /// </summary>
    static SceneObject Play(HeadlessGame game, string sample)
    {
        var stage = Samples.Find(sample)!.Copy(game.Stage.Scenes.Find("UICanvas"));
        game.Run(Samples.MomentOf(sample));
        return stage;
    }

    /// <summary>
    /// The camera ratio is 16:9 divided by the window's own ratio. For 800 by 360 that is 1.778 /
    /// 2.222 = .8, for 1280 by 360 it is .5, and the taller 640 by 480 needs 1.333 times the plain
    /// size.
    /// </summary>
    [Theory]
    [InlineData("battle", 640, 360, 1)]
    [InlineData("battle", 640, 480, 1440 / 1080f)]
    [InlineData("battle-one-party", 800, 360, .8f)]
    [InlineData("battle-two-parties", 1280, 360, .5f)]
    [InlineData("battle-small-parties", 640, 360, 1)]
    public void In_any_window_the_fighters_stand_apart_and_between_the_panels(string sample, int width, int height, float cameraRatio)
    {
        using var game = Start(width, height);
        var stage = Play(game, sample);

        Assert.Equal(CameraLens.PlainSize * cameraRatio, stage.GetInChildren<Camera>()!.Size, 3);
        var units = stage.GetAllInChildren<UnitView>().Where(static unit => unit.AssetLoaded).ToList();
        Assert.NotEmpty(units);
        Assert.All(units, unit =>
        {
            var at = unit.Place.ToWorld(default);
            // The unit itself is at distance 0, so a single hit means that the next one stands at
            // least 160 away.
            Assert.Single(units, other => Vector2.Distance(at, other.Place.ToWorld(default)) < 160);
            // Some units hold things that reach this far to their left.
            Assert.InRange(at.X, 130 * unit.Size, game.Stage.Screen.Width - 100);
            // The feet must be above the panels and below the horizon, which BGView gives as a
            // share of the screen's height.
            Assert.InRange(at.Y, 250, game.Stage.Screen.Height * (1 - BGView.Horizon));
        });
    }

    /// <summary>
    /// A bar holds 1000 points, which are shown as 100%. So 1500 gives 150% and one framed bar, 999
    /// is rounded down to 99% without a frame, and the full 3000 gives three frames and the word
    /// Max instead of a number.
    /// </summary>
    [Theory]
    [InlineData(0, 1500, "150%", 1)]
    [InlineData(0, 3000, "Max", 3)]
    [InlineData(3000, 2000, "200%", 2)]
    [InlineData(3000, 999, "99%", 0)]
    public void The_point_gauge_frames_its_full_bars_and_waits_while_it_is_locked(float from, float to, string text, int frames)
    {
        using var game = Start();
        var gauge = ObjectTemplate.Of<SpecialAbilityPointView>().Copy<SpecialAbilityPointView>(game.Stage.Scenes.Find("UICanvas")!);
        gauge.UpdateSpecialAbilityPoint(from, 3000);
        game.Run(1);

        // While the gauge is locked it takes in the new value but goes on showing the old one,
        // even after a second. Unlocking alone must make it catch up.
        gauge.IsLockUpdateDisplay = true;
        gauge.UpdateSpecialAbilityPoint(to, 3000);
        game.Run(1);
        Assert.Equal(from, gauge.DisplayingPoint);
        gauge.IsLockUpdateDisplay = false;
        game.Run(1);

        Assert.True(gauge.IsAppliedCurrentPointToDisplay);
        Assert.Contains(text, game.Texts());
        // Frames are switched on and off rather than created, so just the active ones count.
        Assert.Equal(frames, gauge.Object.Children.Count(static part => part is { Name: "Frame", ActiveSelf: true }));
        Assert.Equal(text == "Max", gauge.Object.Find("Max")!.ActiveSelf);
    }

    [Fact]
    public void The_last_blow_is_announced_while_the_panels_leave()
    {
        using var game = Start();
        var view = Play(game, "battle").GetInChildren<BattleStageView>()!;
        var panel = view.Stage.FacePresenter.Place;
        Assert.True(panel.ToWorld(default).Y > 0);

        view.Stage.Trigger("MoveOut");
        view.Stage.Trigger("FinalBlow");
        // Both triggers come in the same frame. After .3 seconds the panel must be off the screen
        // and the words fully visible, so neither may wait for the other.
        game.Run(.3);

        Assert.True(panel.ToWorld(default).Y < 0);
        Assert.Equal(1, view.Object.Find("Words")!.Find("FinalBlow")!.Get<CanvasGroup>()!.Alpha);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_view_comes_closer_for_a_special_ability_and_returns(bool isLastBlow)
    {
        using var game = Start();
        var view = Play(game, "battle").GetInChildren<BattleStageView>()!;
        var queue = game.Stage.Shared.Get<AbilityAnimationModel>();
        var hero = game.Stage.Shared.Get<PlayerPartyModel>().GetUnit(PARTY_INDEX.MAIN, POSITION_INDEX.BACK)!;
        var enemy = game.Stage.Shared.Get<EnemyPartyModel>().WaveUnits[1][^1];
        var code = hero.BattlePlayerUnitDTO.SpecialAbilityCodes[0];
        var effect = game.Stage.Shared.Get<ActiveAbilityMasterModel>().GetActiveAbilityEffectMasters(code)[0].Code;
        queue.AddActionInfo(
            new()
            {
                Actor = new() { BattleIndex = hero.BattleIndex },
                AbilityCode = code,
                Targets = [new() { BattleIndex = enemy.BattleIndex, EffectInfos = [new() { EffectCode = effect }] }],
            }
        );
        var field = view.Stage.CloseUp.Place;

        view.Stage.SetSpecialAbilityAnimePlaying(true);
        game.Run(1);
        Assert.True(field.LocalScale.X > 1.4f);
        // Two opposite corners of the enlarged field must lie on or beyond the edges of the
        // screen, with .1 for rounding. Otherwise the close-up would show a bare strip.
        var (from, to) = (field.ToWorld(field.Box.Min), field.ToWorld(field.Box.Max));
        Assert.True(from.X <= .1f && from.Y <= .1f && to.X >= game.Stage.Screen.Width - .1f && to.Y >= game.Stage.Screen.Height - .1f);

        // The hero stays in view, who may be hit by reflected damage.
        queue.SpecialAbilityData.Ability!.SetStartAbilityEffect();
        game.Run(1);
        var fighters = view.Object.GetAllInChildren<UnitView>().FindAll(static unit => unit.IsShown);
        Assert.Equal(2, fighters.Count);
        Assert.All(fighters, unit => Assert.InRange(unit.Place.ToWorld(default).X, 100, game.Stage.Screen.Width - 100));

        // After a last blow, nobody reports the end of the special ability here, so FinalBlow
        // alone has to bring the view back to its plain scale and place.
        if (isLastBlow)
            view.Stage.Trigger("FinalBlow");
        else
            view.Stage.SetSpecialAbilityAnimePlaying(false);
        game.Run(1.5);
        Assert.Equal((Vector3.One, Vector2.Zero), (field.LocalScale, field.AnchoredPosition));
    }

    [Fact]
    public void The_names_of_new_buffs_leave_with_the_last_blow()
    {
        using var game = Start();
        Play(game, "battle-new-buffs");
        // Makes sure that the name is there at first; its absence at the end would mean nothing
        // otherwise.
        Assert.True(game.Sees("速さアップ"));
        var queue = game.Stage.Shared.Get<AbilityAnimationModel>();
        // The actor isn't on the field, so the test decides when the blow lands.
        queue.AddActionInfo(
            new()
            {
                Actor = new() { BattleIndex = 999, UnitType = (int)BaseUnitModel.UNIT_TYPE.PLAYER },
                AbilityCode = "strike",
                Targets = [new() { BattleIndex = 100, EffectInfos = [new() { EffectCode = "strike_e1" }] }],
                FinalAttack = true,
            }
        );
        // Lets the screen take up the action first, so that it notices when the damage of this
        // record starts.
        game.Step(2);
        queue.AbilityAnimationInfo[^1].SetStartDamageAnimation();
        game.Run(.3);
        Assert.False(game.Sees("速さアップ"));
    }

    [Fact]
    public void The_names_of_new_buffs_leave_when_the_heroes_run_to_the_next_wave()
    {
        using var game = Start();
        var heroes = Play(game, "battle-new-buffs").GetInChildren<PlayerPartiesPresenter>()!;
        var names = heroes.Object.GetAllInChildren<StartBuffPositionView>();
        heroes.OutAnimation().Forget();
        game.Run(.2);
        Assert.False(game.Sees("速さアップ"));

        // The names stay away while the heroes run. The new wave has to lift that again, or the
        // buff created below would remain unseen.
        game.Stage.Shared.Get<SceneModel>().UpdateWave(2);
        game.Run(.2);
        names[0].CreateStartBuff(new(new() { Name = "防護" }));
        game.Run(.2);
        Assert.True(game.Sees("防護"));
    }

    [Fact]
    public void The_names_of_new_buffs_take_the_place_of_the_icons_for_five_seconds()
    {
        using var game = Start();
        var stage = Play(game, "battle");
        var hero = game.Stage.Shared.Get<PlayerPartyModel>().GetUnit(PARTY_INDEX.SUB_ONE, POSITION_INDEX.FRONT)!;
        var gauge = stage
            .GetAllInChildren<PlayerUnitPresenter>()
            .Find(p => p.PlayerUnitModel == hero)!
            .Object.GetInChildren<UnitHPGaugeView>()!;
        var queue = game.Stage.Shared.Get<AbilityAnimationModel>();
        // The ability code links the buff to the action added below, and its first appearance as
        // an icon doesn't need that action.
        var buff = new BuffInfo
        {
            AbilityCode = "cure",
            BuffCode = PaintedAssets.BuffIcons[0],
            Buff = true,
        };
        // The serial is one above the last received, since the unit would ignore an older report.
        // Life and maximum stay the same, so nothing but the buffs changes.
        hero.UpdateUnitData(
            new()
            {
                RealHp = hero.HP,
                MaxHp = hero.HP,
                Buffs = [buff],
                InfoUnixTimeSerial = hero.ReceivedUnixTime + 1,
            }
        );
        game.Run(.5);
        Assert.Single(Icons());

        queue.AddActionInfo(
            new()
            {
                AbilityCode = "cure",
                Actor = new() { BattleIndex = 999 },
                Targets = [new() { BattleIndex = hero.BattleIndex, EffectInfos = [new() { EffectCode = "cure_e1" }] }],
            }
        );
        // The name waits for the ability with the same code. It appears when the damage of that
        // record starts, and the icon must be gone one frame later.
        hero.AddStartBuff(buff);
        game.Step(2);
        queue.AbilityAnimationInfo[^1].SetStartDamageAnimation();
        game.Step();
        Assert.Empty(Icons());
        // The five seconds are checked from both sides: after 4 the icons are still hidden, and
        // after 5.5 the one icon is back.
        game.Run(4);
        Assert.Empty(Icons());
        game.Run(1.5);
        Assert.Single(Icons());

        // Searches again at each call, because the icons come and go.
        List<BuffIconView> Icons() => gauge.Object.GetAllInChildren<BuffIconView>();
    }

    [Fact]
    public void The_winners_find_their_places_even_if_the_result_opens_too_early()
    {
        // Compares a result that opens 1.5 seconds after the heroes began to leave with one that
        // opens in the same frame. The move must not depend on where the units happened to be.
        Assert.Equal(PlacesAfter(1.5), PlacesAfter(0));

        static List<(int X, int Y)> PlacesAfter(double seconds)
        {
            using var game = Start();
            var winners = Play(game, "battle").GetInChildren<PlayerPartiesPresenter>()!;
            winners.ResultOutAnimation();
            game.Run(seconds);
            winners.ResultMoveAnimation();
            game.Run(4);
            // Rounded to whole numbers, so that tiny differences in the arithmetic don't count.
            // The order of the units is compared as well.
            return
            [
                .. winners
                    .Object.GetAllInChildren<UnitView>()
                    .Where(static unit => unit.AssetLoaded)
                    .Select(static unit => unit.Place.ToWorld(default))
                    .Select(static at => ((int)MathF.Round(at.X), (int)MathF.Round(at.Y))),
            ];
        }
    }

    [Theory]
    [InlineData("battle")]
    [InlineData("battle-two-parties")]
    [InlineData("battle-small-parties")]
    public void All_winners_have_the_same_size_and_stand_beside_the_result(string sample)
    {
        using var game = Start();
        var winners = Play(game, sample).GetInChildren<PlayerPartiesPresenter>()!;
        winners.ResultOutAnimation();
        game.Run(1.5);
        winners.ResultMoveAnimation();
        game.Run(4);

        var units = winners.Object.GetAllInChildren<UnitView>().FindAll(static unit => unit.AssetLoaded);
        var feet = units.ConvertAll(static unit => unit.Place.ToWorld(default));
        // Measures from the feet to the top of the unit in world coordinates, which includes the
        // scale of its party. The samples show their parties at different sizes, but the winners
        // may differ by .1 at most.
        var heights = units.Zip(feet, static (unit, at) => unit.Place.ToWorld(new(0, unit.Height)).Y - at.Y).ToList();
        Assert.InRange(heights.Max() - heights.Min(), 0, .1f);
        // Each winner finds just itself within 130, so they don't stand in one another.
        Assert.All(feet, at => Assert.Single(feet, other => Vector2.Distance(at, other) < 130));
        Assert.All(feet, static at => Assert.InRange(at.X, 100, 860));
    }

    [Fact]
    public void A_clock_that_had_run_out_goes_on_when_the_server_sets_it_back()
    {
        using var game = Start();
        var stage = Play(game, "battle").GetInChildren<BattleStageView>()!.Stage;
        var scene = game.Stage.Shared.Get<SceneModel>();
        // The model takes the time that has passed, not the time that is left. Passing the whole
        // limit therefore leaves 0.
        scene.UpdateRemainingTimer(scene.TimeLimit, forceUpdate: true);
        stage.StartCountTimer();
        game.Run(.5);
        Assert.Equal(0, scene.RemainingMilliSec);

        // Now 3000 milliseconds are left, and a second later about 2000. StartCountTimer isn't
        // called again, so the running count must survive having reached 0.
        scene.UpdateRemainingTimer(scene.TimeLimit - 3000, forceUpdate: true);
        game.Run(1);

        Assert.InRange(scene.RemainingMilliSec, 1900, 2100);
    }

    /// <summary>
    /// Take a life of 100 with -60 and then +30: the server ends at 70. If the heal is played
    /// first, it is cut off at 100, and the hit would then leave 40. The display must still end at
    /// 70, also when the hit is never played because the queue is cleared.
    /// </summary>
    [Theory]
    [InlineData(-60, 30, false)]
    [InlineData(-60, 30, true)]
    [InlineData(30, -60, true)]
    public void The_displayed_life_ends_at_the_servers_value_in_any_order_of_hits_and_heals(int first, int second, bool isBrokenOff)
    {
        using var game = Start();
        Play(game, "battle");
        var queue = game.Stage.Shared.Get<AbilityAnimationModel>();
        var hero = game.Stage.Shared.Get<PlayerPartyModel>().Units[0];
        var code = hero.BattlePlayerUnitDTO.ActiveAbilities[0].Code;
        var effect = game.Stage.Shared.Get<ActiveAbilityMasterModel>().GetActiveAbilityEffectMasters(code)[0].Code;
        var life = hero.HP;
        foreach (var change in new[] { first, second })
        {
            // The heal is limited to the maximum as on the server, so for +30 and then -60 a full
            // life of 100 becomes 100 and then 40.
            life = Math.Min(hero.HP, life + change);
            var report = new UnitInfo
            {
                UnitType = (int)BaseUnitModel.UNIT_TYPE.PLAYER,
                BattleIndex = hero.BattleIndex,
                InfoUnixTimeSerial = hero.ReceivedUnixTime + 1,
                MaxHp = hero.HP,
                RealHp = life,
                EffectInfos = [new() { EffectCode = effect, HpValue = [change] }],
            };
            hero.UpdateUnitData(report);
            // Nobody on the field has this index: the test decides when the ability hits.
            queue.AddActionInfo(
                new()
                {
                    Actor = new() { BattleIndex = 999 },
                    AbilityCode = code,
                    Targets = [report],
                }
            );
        }
        game.Step(2);
        // A copy, because the queue can lose its records while the test still needs them. Up to
        // here no hit has been played, so the full life is shown although both reports have
        // arrived.
        var records = queue.AbilityAnimationInfo.ToList();
        Assert.Equal((2, hero.HP), (records.Count, hero.DisplayHP));

        // The second action hits before the first, which is the order that the test is about.
        records[1].SetStartDamageAnimation();
        game.Step(2);
        if (isBrokenOff)
            queue.ClearActionInfo();
        else
            records[0].SetStartDamageAnimation();
        game.Step(2);

        Assert.Equal(life, hero.DisplayHP);
    }

    [Fact]
    public void A_transformation_that_a_blow_ends_lasts_until_the_blow_lands()
    {
        using var game = Start();
        var fighter = Play(game, "battle").GetAllInChildren<PlayerUnitPresenter>().First(static p => p.PlayerUnitModel is not null);
        var (unit, view) = (fighter.PlayerUnitModel!, fighter.Object.GetInChildren<UnitView>()!);
        var queue = game.Stage.Shared.Get<AbilityAnimationModel>();
        var code = unit.BattlePlayerUnitDTO.ActiveAbilities[0].Code;
        var effect = game.Stage.Shared.Get<ActiveAbilityMasterModel>().GetActiveAbilityEffectMasters(code)[0].Code;
        view.SetIsTransformed(true, UnitEnum.VARIATION.GUARDIAN);

        // Nobody on the field has this index: the test decides when the ability hits.
        queue.AddActionInfo(
            new()
            {
                Actor = new() { BattleIndex = 999 },
                AbilityCode = code,
                Targets = [new() { BattleIndex = unit.BattleIndex, EffectInfos = [new() { EffectCode = effect }] }],
            }
        );
        // Tells the unit that its buffs were changed by this ability. The form would end with
        // them, but it has to wait for the damage of the ability with the same code.
        unit.AddUpdateBuffInfosActionCode((code, 0));
        // A second without the blow shows that the form is really held and not just slow to
        // change.
        game.Run(1);
        Assert.True(view.IsFormChangeEnhanced);

        queue.AbilityAnimationInfo[^1].SetStartDamageAnimation();
        game.Step(2);
        Assert.False(view.IsFormChangeEnhanced);
    }

    [Fact]
    public void Seals_that_act_at_the_same_time_dont_cover_each_others_texts()
    {
        using var game = Start();
        var field = Play(game, "battle");
        var (panel, seals) = (field.GetInChildren<SealPoolView>()!, field.GetAllInChildren<SealPresenter>());
        // Showing a turn goes on over time, so its task isn't awaited; the game has to run in the
        // meantime.
        panel.ShowTurn(seals[0], "いやしの かぜ").Forget();
        game.Run(1);
        panel.ShowTurn(seals[1], "まもりの かべ").Forget();
        game.Run(.5);
        // The first text has had 1.5 seconds and the second .5. Just the second may be seen, and
        // it must be gone 2 seconds after it began.
        Assert.Equal((false, true), (game.Sees("いやしの かぜ"), game.Sees("まもりの かべ")));
        game.Run(1.5);
        Assert.False(game.Sees("まもりの かべ"));
    }

    [Fact]
    public void A_seals_text_disappears_with_the_seals()
    {
        using var game = Start();
        var field = Play(game, "battle");
        var (panel, seal) = (field.GetInChildren<SealPoolView>()!, field.GetInChildren<SealPresenter>()!);
        panel.ShowTurn(seal, "いやしの かぜ").Forget();
        game.Run(.5);
        // The balloon belongs to the seal's own object, so it has to leave the screen with it when
        // the panels move out, although its time isn't over.
        var balloon = seal.Object.GetInChildren<FieldBalloon>()!.Place;
        Assert.True(balloon.ToWorld(default).Y > 0);

        field.GetInChildren<BattleStageView>()!.Stage.Trigger("MoveOut");
        game.Run(.3);

        Assert.True(balloon.ToWorld(default).Y < 0);
    }

    [Fact]
    public void A_unit_that_is_revived_as_it_falls_to_poison_stays_on_the_field()
    {
        using var game = Start();
        var stage = Play(game, "battle");
        var fighter = stage.GetAllInChildren<PlayerUnitPresenter>().First(static p => p.PlayerUnitModel is not null);
        var (hero, view) = (fighter.PlayerUnitModel!, fighter.Object.GetInChildren<UnitView>()!);

        // One message may report both.
        hero.UpdateUnitData(Report(0));
        hero.AddHotDot(new() { Value = -hero.HP, Dead = true });
        hero.UpdateUnitData(Report(hero.HP));
        game.Run(3);

        Assert.True(view.IsActive);

        // Reads the last received serial at each call, so the second report is newer than the
        // first and isn't ignored.
        UnitInfo Report(int life) =>
            new()
            {
                InfoUnixTimeSerial = hero.ReceivedUnixTime + 1,
                MaxHp = hero.HP,
                RealHp = life,
            };
    }

    [Fact]
    public void Damage_reflected_as_a_life_buff_ends_is_subtracted_once()
    {
        using var game = Start();
        var stage = Play(game, "battle");
        var hero = stage.GetAllInChildren<PlayerUnitPresenter>().First(static p => p.PlayerUnitModel is not null).PlayerUnitModel!;
        // With a life of 800, the maximum falls to 400 and the current life to 200, which already
        // includes the reflected 100. Subtracting the reflection again would show 100. The report
        // is built before it is applied, so its numbers come from the old maximum.
        var report = new UnitInfo
        {
            UnitType = (int)BaseUnitModel.UNIT_TYPE.PLAYER,
            BattleIndex = hero.BattleIndex,
            InfoUnixTimeSerial = hero.ReceivedUnixTime + 1,
            MaxHp = hero.HP / 2,
            RealHp = hero.HP / 4,
            Buffs = [new() { BuffCode = "other" }],
            EffectInfos = [new() { HpValue = [-hero.HP / 8] }],
        };

        hero.UpdateUnitData(report);
        game.Stage.Shared.Get<AbilityAnimationModel>().AddReflectionInfo(new() { Target = report }).Forget();
        // Leaves enough time for a reflection without a matching ability, which is released only
        // after a wait.
        game.Run(3);

        Assert.Equal((report.RealHp, report.MaxHp), (hero.DisplayHP, hero.DisplayMaxHP));
    }

    [Theory]
    [InlineData(1.5f, true)]
    [InlineData(1, false)]
    public void A_face_shows_its_abilitys_current_cost_when_the_gauge_seems_to_hold_enough(float ratio, bool isDearer)
    {
        using var game = Start();
        Play(game, "battle");
        var shared = game.Stage.Shared;
        // Sets the waiting time of each special ability to 0 and its cost to the given ratio, so
        // that the cost is what differs between the two cases.
        foreach (var ability in shared.Get<PlayerPartyModel>().Units.SelectMany(static unit => unit.BattlePlayerUnitDTO.SpecialAbilities))
        {
            ability.SetLeftMsec(0, true);
            ability.SetConsumedSpecialPoint(ratio);
        }
        shared.Get<SpecialAbilityPointModel>().UpdateDisplaySpecialAbilityPoint(10);
        shared.Get<SceneModel>().UpdateRemainingTimer(1, false);
        game.Step();

        // The ratio 1.5 is shown as 150%. At the ordinary cost, ratio 1, the face has no such
        // note.
        Assert.Equal(isDearer, game.Sees("いまは150%"));
    }

    [Fact]
    public void An_ability_that_becomes_another_changes_only_its_own_row()
    {
        using var game = Start();
        var panel = Play(game, "battle-abilities").GetInChildren<AbilityDetailView>()!;
        var record = game.Stage.Shared.Get<PlayerPartyModel>().SelectingSpecialAbilityUnit!.BattlePlayerUnitDTO;
        var (first, second) = (record.SpecialAbilities[0].GroupCode, record.SpecialAbilities[1].GroupCode);
        var rows = panel.Object.GetAllInChildren<SpecialAbilityDetailView>();

        // No row has the group "unknown", so nothing may change. In the second call the first row
        // matches and takes the other group, while the second row keeps its own.
        panel.UpdateAbilities(record, "unknown", second);
        Assert.Equal([first, second], rows.Select(static row => row.GetAbilityGroupCode()));
        panel.UpdateAbilities(record, first, second);
        Assert.Equal([second, second], rows.Select(static row => row.GetAbilityGroupCode()));
    }

    [Fact]
    public void The_lists_of_a_unit_can_be_paged_back_and_forth()
    {
        using var game = Start();
        Play(game, "battle-pause-leader");
        foreach (
            var (tab, words) in new[] { ("効果", "攻撃ダウン"), ("リーダー・パッシブ", "先頭をゆく者の心がまえ"), ("効果", "攻撃ダウン") }
        )
        {
            // Checked before the tap as well, so the words must have left with the previous page.
            // Coming back to the first tab at the end shows that a page can be opened again.
            Assert.DoesNotContain(words, game.Texts());
            game.Tap(tab);
            game.Run(.2);
            Assert.Contains(words, game.Texts());
        }
        Assert.Empty(game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void A_battlefield_can_play_music_of_its_own()
    {
        using var game = Start();
        var ground = ObjectTemplate.Of<BGView>().Copy<BGView>(game.Stage.Scenes.Find("UICanvas")!);
        // Waits for the loading to end. The sound must still be playing 3 seconds later.
        game.Wait(ground.LoadBGM("se_star"));
        game.Run(3);
        Assert.True(ground.Get<AudioSource>()!.IsPlaying);
    }
}
