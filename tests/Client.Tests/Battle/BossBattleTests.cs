/*
 * Plays boss battles on the real screen against a server that each test starts for itself with a
 * fixed clock and speed. Equip writes heroes, level and seals into the player's state as the
 * "quest" party before the game starts; then the test opens the party editor, sets out and waits
 * for LOOP before it touches the battle. The first test subscribes to the battle's models through
 * Watch, whose handlers turn events into short names with Note and gather them in _seen. The
 * others steer faces, icons and the pause dialog by hand and check the models, the open dialogs
 * and the clock.
 */
using Mirel.Engine;
using R3;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Battle;
using Tarvo.Data.Enum.Share;
using Tarvo.Data.Enum.Shared;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Players;
using Tarvo.Presenter.Battle;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Client.Tests.Battle;

/// <summary>The abilities of bosses, heroes and seals, from the real server on the real screen.</summary>
public sealed class BossBattleTests
{
    /// <summary>Slow enough for automatic play to respond, and for most animations to play to their end.</summary>
    const double Speed = 8;

    /// <summary>
    /// Filled by the subscriptions from Watch while the game runs, and compared with the expected
    /// names at the end. xUnit makes a new instance for each case, so one quest's effects can't
    /// count for another.
    /// </summary>
    readonly HashSet<string> _seen = [];

    /// <param name="expected">The effects that occur however the dice fall. Others are played and drawn if they occur.</param>
    [Theory]
    [InlineData(
        "quest_02_0010",
        20,
        "30 12 16 25 / 7 21 34 13 / 18 39 36 26",
        new[] { 33, 34, 8, 27, 3 },
        "guard break stance cost transform points joined life stacks sides"
    )]
    [InlineData("quest_03_0010", 30, "20 1 4 14 / 9 29 19 28", new[] { 5, 44, 6, 10, 7 }, "reflection ward cheaper")]
    public void Everything_is_played_without_a_warning(string quest, int level, string heroes, int[] seals, string expected)
    {
        using var server = ServerFixture.At(ServerFixture.Noon, Speed);
        using var game = new HomeGame(server, given: player => Equip(player, server.World, level, heroes, seals));
        game.GoToParty(quest);
        game.Get<SceneModel>().UpdateAutoSpecialAbility(true);
        // Warnings logged up to here are skipped in the final check, so only those from setting
        // out onwards fail the test.
        var before = game.LinesOf(LogLevel.Warning).Count;
        game.Tap("出発");
        game.UntilStatus(CoreModel.STATUS.LOOP);
        // Watch subscribes to the units it finds when it is called, so it has to wait until the
        // battle has its party and its waves.
        using var watch = Watch(game);

        var (core, drawn) = (game.Get<CoreModel>(), new HashSet<string>());
        game.Until(
            () =>
            {
                // ToList finishes the comparison before Run lets handlers add to _seen, which
                // would break an enumeration still under way. If "guard" and "stance" are both new
                // at one check, a single picture named after one of them covers both.
                if (_seen.Except(drawn).ToList() is [var first, ..] fresh)
                {
                    // Only the names in this list are marked as drawn. An effect that occurs
                    // during the run below is still new at the next check and gets its own
                    // picture.
                    drawn.UnionWith(fresh);
                    game.Run(.7);
                    game.Save($"boss-{quest}-{first}");
                }

                return core.IsOver;
            },
            "the end of the battle",
            240
        );
        // The result is tapped through before the log is read, so warnings from its dialogs count
        // too.
        game.PassResult();

        Assert.Empty(game.LinesOf(LogLevel.Warning).Skip(before).Distinct());
        // Whatever remains after Except was expected but never noted, and the failure message
        // lists it. Names in _seen that weren't expected don't matter here.
        Assert.Empty(expected.Split(' ').Except(_seen));
    }

    [Fact]
    public void One_ace_joins_the_party_and_fights_with_a_face_of_its_own()
    {
        using var server = ServerFixture.At(ServerFixture.Noon, 2);
        // The heroes make four squads, the last with unit 30 alone. Equip gives it index 3, the
        // squad whose single ace is checked below.
        using var game = new HomeGame(server, given: player => Equip(player, server.World, 20, "3 1 4 2 / 7 / 8 / 30", [33, 34, 8, 27, 3]));
        game.GoToParty("quest_02_0010");
        var places = game.Find<View.PartyEdit.PartyEditMainView>().Object.GetAllInChildren<Presenter.UnitParentPresenter>();
        game.Save("ace-party");
        // The second ace replaces the first.
        places[^3].ChangeUnit(game.Get<UnitModel>().GetUnitByCode(Codes.Unit(6)));
        // A UnitID of 0 is an empty place. Exactly one other value may remain, or both aces would
        // be in the squad at once.
        Assert.Single(game.Get<PartyModel>().GetSquad(3)!.SquadUnits, place => place.UnitID != 0);
        game.TapThrough("おまかせ");
        game.TapThrough("入れる", "編成する");
        game.Save("ace-party-auto");
        game.Tap("出発");
        game.UntilStatus(CoreModel.STATUS.LOOP);
        var ace = game.Get<PlayerPartyModel>().GetValidAceUnit()!;
        var finale = ace.BattlePlayerUnitDTO.SpecialAbilityCodes[0];
        // Both conditions must hold in the same check: the points may be complete while the battle
        // is in another status than LOOP, and the drag is made in LOOP.
        game.Until(
            () =>
                ace.GetSpecialAbilityStatus(finale) == SpecialAbilityEnum.STATUS.Available
                && game.Get<CoreModel>().CurrentStatus == CoreModel.STATUS.LOOP,
            "enough points",
            120
        );
        game.Save("ace-battle");

        var face = game.Find<FacesPresenter>().Object.GetAllInChildren<View.Battle.FaceView>()[^1];
        // Takes the first icon that is active, since the array also holds icons that aren't shown.
        var icon = Array.Find(face.SpecialAbilityInfos.Icons, static icon => icon.Object.ActiveSelf)!.Place;
        // A box's centre is in the element's own coordinates, so both ends of the drag are
        // converted to world coordinates first.
        game.Drag(face.Place.ToWorld(face.Place.Box.Center), icon.ToWorld(icon.Box.Center));
        // Switched on only after the drag, so that this call can't let automatic play use the
        // ability before the hand does.
        game.Get<SceneModel>().UpdateAutoSpecialAbility(true);
        var abilities = game.Get<AbilityAnimationModel>();
        // While no ability has an actor, the comparison with null is false and the wait goes on.
        // Matching the BattleIndex passes over abilities of other units.
        game.Until(() => abilities.SpecialAbilityData.Actor?.BattleIndex == ace.BattleIndex, "the ace's special ability", 120);
        game.Run(.8);
        game.Save("ace-special");
        game.UntilResult();
        game.Run(6);
        game.Save("ace-result");
        game.PassResult();
        Assert.Empty(game.LinesOf(LogLevel.Warning));
    }

    [Fact]
    public void The_face_at_the_edge_shows_both_its_abilities_and_the_drag_chooses_one()
    {
        using var server = ServerFixture.At(ServerFixture.Noon, 2);
        using var game = new HomeGame(server, given: player => Equip(player, server.World, 30, "30 12 16 25", [33, 34, 8, 27, 3]));
        game.GoToParty("quest_02_0010");
        game.Tap("出発");
        game.UntilStatus(CoreModel.STATUS.LOOP);
        var unit = game.Get<PlayerPartyModel>().GetUnit(PlayerPartyModel.PARTY_INDEX.MAIN, PlayerPartyModel.POSITION_INDEX.FRONT)!;
        // Index 1 is the second ability, so the unit in front must have two. That is the first
        // hero in the string given to Equip.
        var second = unit.BattlePlayerUnitDTO.SpecialAbilityCodes[1];
        game.Until(
            () =>
                unit.GetSpecialAbilityStatus(second) == SpecialAbilityEnum.STATUS.Available
                && game.Get<CoreModel>().CurrentStatus == CoreModel.STATUS.LOOP,
            "enough points",
            120
        );
        var face = game.Find<View.Battle.FaceView>();
        // With two abilities the outer icons, 0 and 2, are the ones to compare; the drag to icon 2
        // must choose the second ability.
        var (left, right) = (face.SpecialAbilityInfos.Icons[0].Place, face.SpecialAbilityInfos.Icons[2].Place);
        // The centre must lie at least half a width from the left edge of the screen, or the icon
        // would be cut off. An icon 100 wide needs its centre at 50 or more.
        Assert.True(left.ToWorld(left.Box.Center).X >= left.Size.X / 2);

        game.Drag(face.Place.ToWorld(face.Place.Box.Center), right.ToWorld(right.Box.Center));

        // The ability's data is read only once its animation has begun, because before that it may
        // be missing or belong to an earlier ability.
        game.UntilStatus(CoreModel.STATUS.SPECIAL_ABILITY_ANIMATION);
        Assert.Equal(second, game.Get<AbilityAnimationModel>().SpecialAbilityData.Ability!.ActionInfo.AbilityCode);
    }

    [Fact]
    public void A_seal_in_the_pause_dialog_opens_its_details_while_the_battle_waits()
    {
        using var server = ServerFixture.At(ServerFixture.Noon, 2);
        using var game = new HomeGame(server, given: player => Equip(player, server.World, 30, "30 12 16 25", [33, 34, 8, 27, 3]));
        game.GoToParty("quest_02_0010");
        game.Tap("出発");
        game.UntilStatus(CoreModel.STATUS.LOOP);
        // The button is found by its object's name, not by a label as the other taps are.
        game.Tap(game.Find<View.Battle.ConfigView>().Object.Find("Pause")!);
        game.TapWhenFree("シール");
        game.Run(.5);

        game.Tap(
            game.Find<Presenter.Battle.PauseDialogPresenter>().Object.GetInChildren<Presenter.Battle.PauseSealListItemPresenter>()!.Object
        );

        // Looks through all open dialogs, so the details count wherever they lie in the stack.
        game.Until(
            () => game.Dialogs.AllDisplayDialogs.Any(static dialog => dialog.Get<Presenter.SealDetailDialogPresenter>() is not null),
            "the seal's details"
        );
        game.Run(.5);
        game.Save("battle-pause-seal");
        // A scale of 0 means that opening the details hasn't set the battle going again.
        Assert.Equal(0, Time.Scale);
    }

    [Fact]
    public void The_pause_dialog_explains_an_enemy_and_a_click_beside_it_resumes_the_battle()
    {
        using var server = ServerFixture.At(ServerFixture.Noon, 2);
        using var game = new HomeGame(server, given: player =>
            Equip(player, server.World, 30, "30 12 16 25 / 7 21 34 13", [33, 34, 8, 27, 3])
        );
        game.GoToParty("quest_02_0010");
        game.Tap("出発");
        game.UntilStatus(CoreModel.STATUS.LOOP);
        game.Tap(game.Find<View.Battle.ConfigView>().Object.Find("Pause")!);
        // Equip was given two squads, the main one and one sub-party, so the label of a second
        // sub-party must be absent.
        game.Until(() => game.Sees("サブ1") && !game.Sees("サブ2"), "the two parties");
        game.Run(.5);
        game.Save("battle-pause");
        game.TapWhenFree("敵");
        game.Run(.5);
        game.Tap(game.Find<View.Battle.PauseEnemyUnitView>().Object);
        game.Until(() => game.Sees("かかっている効果"), "the list");
        game.Run(.5);
        game.Save("battle-pause-buffs");

        // A point near the left edge, beside the dialogs. The first tap there closes only the list
        // of effects and leaves the pause dialog with the clock at 0; the second closes that
        // dialog too and the clock runs again.
        var beside = new System.Numerics.Vector2(20, 540);
        game.Tap(beside);
        game.Run(.5);
        Assert.Single(game.Dialogs.AllDisplayDialogs);
        Assert.Equal(0, Time.Scale);
        game.Tap(beside);
        game.Until(() => !game.Dialogs.IsShowAnyDialog(), "the battle");
        Assert.NotEqual(0, Time.Scale);
    }

    /// <summary>
    /// Gives the player the heroes and seals and makes them the "quest" party. " / " separates
    /// squads and a space separates heroes, so "3 1 4 2 / 7" is a squad of four and a squad of one.
    /// Units must be given before they are raised and before their ids are looked up.
    /// </summary>
    static void Equip(PlayerState player, GameWorld world, int level, string heroes, int[] seals)
    {
        var squads = heroes.Split(" / ").Select(squad => squad.Split(' ').Select(int.Parse).Select(Codes.Unit).ToList()).ToList();
        player.MakeVeteran(world);
        player.GiveUnits(world, squads.SelectMany(squad => squad));
        player.RaiseUnits(world, level);
        player.GiveSeals(seals.Select(Codes.Seal));
        player.Get<PlayerSection>().Level = 100;
        // The party refers to ids, while the tests name codes. Both lookups are built after the
        // giving, so they contain the new units and seals; two units with the same code would make
        // ToDictionary throw.
        var units = player.Get<UnitsSection>().Units.ToDictionary(unit => unit.UnitCode, unit => unit.Id);
        var owned = player.Get<SealsSection>().Seals.ToDictionary(seal => seal.SealCode, seal => seal.Id);
        // Each squad gets exactly four places, and those past its last hero hold id 0: "7" becomes
        // unit 7 and three empty places. A fifth hero would be left out. Seals take their places
        // in the order given.
        player.Get<PartiesSection>().Parties["quest"] = new(
            "quest",
            [
                .. squads.Select(
                    (squad, index) =>
                        new SquadDTO(
                            index,
                            0,
                            [
                                .. Enumerable
                                    .Range(0, 4)
                                    .Select(place => new SquadUnitDTO(place < squad.Count ? units[squad[place]] : 0, place)),
                            ]
                        )
                ),
            ],
            [.. seals.Select((seal, place) => new PartyDeckSealDTO(owned[Codes.Seal(seal)], place))]
        );
    }

    /// <summary>
    /// Collects the subscriptions for the whole battle in one disposable, so that the caller's
    /// using ends them together.
    /// </summary>
    CompositeDisposable Watch(HomeGame game)
    {
        var actions = game.Get<AbilityAnimationModel>();
        // Enemies of all waves are included from the start, so a boss in a later wave is watched
        // before it appears.
        var units = game.Get<PlayerPartyModel>()
            .Units.Concat<BaseUnitModel>(game.Get<EnemyPartyModel>().WaveUnits.Values.SelectMany(wave => wave));
        return
        [
            actions.OnAbilityAnimationInfoObservable.Subscribe(added => Note(added.Value)),
            actions.OnReflectionAnimationInfoObservable.Subscribe(added => Note("reflection", added.Value.Ability is not null)),
            .. units.SelectMany(Watch),
        ];
    }

    /// <summary>
    /// Notes what happens to a single unit. The same event may feed two names, as a change of
    /// points and a deadly one do. Skip(1) drops the first value of the alive state, so only a
    /// later true counts as a revival.
    /// </summary>
    IEnumerable<IDisposable> Watch(BaseUnitModel unit) =>
        [
            unit.OnStanceInfoObservable.Subscribe(stance => Note("stance", stance is not null)),
            unit.BuffEffectStatusObservable.Subscribe(status => Note("break", status == BuffInfo.EFFECT_STATUS.BUFF_REMOVED)),
            unit.OnAddHpConsumptionInfosAddObservable.Subscribe(_ => Note("cost")),
            unit.OnAddHotDotInfosAddObservable.Subscribe(added => Note("points", added.Value.IsSp)),
            unit.OnAddHotDotInfosAddObservable.Subscribe(added => Note("poisoned", added.Value.Dead)),
            unit.OnIsAliveObservable.Skip(1).Subscribe(isAlive => Note("revival", isAlive)),
            unit.UpdateFormChangeObservable.Subscribe(form => Note("form", form != UnitEnum.VARIATION.ORIGINAL)),
            unit.OnAddStartBuffInfoAddObservable.Subscribe(added => Note(added.Value, unit)),
        ];

    /// <summary>
    /// One animation can yield several names, each judged on its own. Transformations and second
    /// finales are recognised by parts of the ability's code.
    /// </summary>
    void Note(BattleAbilityAnimationInfo record)
    {
        var action = record.ActionInfo;
        Note("transform", action.AbilityCode.Contains("_true"));
        Note("second", action.AbilityCode.Contains("_finale_2"));
        Note("joined", action.TriggeredSealActors.Count > 0);
        // Without an actor the comparison is false and nothing is noted. A ratio of 0.8 counts, 1
        // doesn't.
        Note("cheaper", action.Actor?.ReduceSpecialPointRatio < 1);
        Note("sides", record.ActiveAbilityEffectMasters.Any(effect => record.CheckUseSubEffect(effect.Code)));
        Note("endure", action.Targets.Any(target => target.EffectInfos.Any(effect => effect.EffectType == 1)));
    }

    void Note(BuffInfo buff, BaseUnitModel unit)
    {
        // Buffs of this sort on the player's own units are ignored; only an enemy's counts as a
        // guard.
        Note("guard", buff.IsCancelCondition && unit is EnemyUnitModel);
        // One stack is an ordinary buff, so the name is noted from two upwards.
        Note("stacks", buff.StackCount > 1);
        Note("ward", buff.Attr > 0);
        Note("life", buff.Kind == (int)BuffEnum.KIND.Max_hp);
    }

    /// <summary>
    /// Adds the name if the condition holds and otherwise leaves the set alone. Nothing is ever
    /// removed, so one occurrence is enough and repeats change nothing.
    /// </summary>
    void Note(string what, bool happened = true)
    {
        if (happened)
            _seen.Add(what);
    }
}
