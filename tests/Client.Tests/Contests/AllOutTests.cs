/*
 * Plays the all-out battle contest from the quest hub through difficulties, party choice and
 * battle to results, skips, rankings and rewards. Start sets up a server on a given day of the
 * contest and a veteran's game on it; then Enter, Begin and GiveUp lead through the screens in
 * that order. Day 2 brings the festival with three attempts a day, day 9 the regular boss without
 * a limit. Outcomes are read from the screen and from Record. FightUnheard takes the place of
 * Start where the battle's messages have to be cut off, and goes on into the battle by itself.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Battle;
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Net;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Share;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Players;
using Tarvo.Presenter;
using Tarvo.Presenter.AllOutBattle;
using Tarvo.Presenter.Battle;
using Tarvo.Server;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.View.AllOutBattleChallenge;

namespace Tarvo.Client.Tests.Contests;

/// <summary>All-out battles as a player fights them, from the home screen.</summary>
public sealed class AllOutTests : IDisposable
{
    const string Fair = "どんとこい祭り";
    const string Battle = AllOutContent.AllOutBattle;

    /// <summary>
    /// Set by Start or FightUnheard instead of a constructor, since the day differs from test to
    /// test. The theories on pure functions leave both fields null, which Dispose allows for.
    /// </summary>
    ServerFixture? _server;
    HomeGame _game = null!;

    public void Dispose()
    {
        // The game goes first, so it is never left running without its server.
        _game?.Dispose();
        _server?.Dispose();
    }

    /// <summary>
    /// Read from the model on each use, so it shows the state after the latest battle and not a
    /// copy from before.
    /// </summary>
    AllOutBattleDTO Record => _game.Get<AllOutBattleModel>().GetCurrentAllOutBattle!;

    [Fact]
    public void A_player_wins_takes_the_rewards_skips_the_rest_of_the_day_and_goes_home()
    {
        Start(day: 2);
        // Enter isn't used here, because this player meets the story and the tips as on a first
        // visit.
        _game.TapThrough("クエスト");
        _game.Tap(Fair);
        _game.SkipStoryTo(SceneCodes.AllOutBattleChallenge);
        _game.CloseTips();
        _game.Save("all-out-list");
        // Still locked, as the difficulty before it hasn't been cleared.
        _game.Tap("どっこい級");
        _game.UntilSeen($"{Fair}/よいしょ級をクリアで解放");

        _game.TapThrough("よいしょ級");
        _game.Save("all-out-detail");
        // A skip repeats a score made on the same day, and there is none yet.
        _game.TapThrough("スキップ");
        Assert.True(_game.Sees("スキップできるのは、\n本日のスコアを記録した難易度だけです。"));
        _game.TapThrough("OK", "挑戦");
        Begin("挑戦する");
        _game.SetOutAllOut();
        _game.UntilSeen("新記録", 240);
        _game.Save("all-out-result");
        // Copied now, because the score to compare it with is read only after the battle has been
        // left.
        var result = _game.Texts().ToList();
        Assert.DoesNotContain("もう一度", result);
        _game.LeaveBattleTo(SceneCodes.AllOutBattleChallenge);
        _game.Run(2);
        var score = Record.Score;
        Assert.Contains($"{score:N0}", result);
        Assert.True(score > 0 && _game.Sees($"{score:N0}") && _game.Sees("2/3") && _game.Sees("クリア"));
        _game.Save("all-out-won");

        _game.TapThrough("よいしょ級", "スキップ");
        // One step up from a single skip uses both attempts that are left: 2/3 becomes 0/3, and
        // one fought and two skipped scores add up to 3 * score.
        _game.Tap(_game.Find<Tarvo.Kit.QuantityStepper>().Plus.Object);
        _game.Save("all-out-skip");
        _game.Tap("スキップする");
        _game.Until(() => _game.Sees("0/3") && _game.Sees($"{3 * score:N0}"), "the skipped scores");
        _game.UntilSeen("2回目");
        _game.TapWhenFree("スキップ完了");
        _game.Until(() => !_game.Dialogs.IsShowAnyDialog(), "the result to close");
        // The difficulties share the day's attempts, so one that hasn't been tried yet is refused
        // too.
        _game.TapThrough("どっこい級", "挑戦");
        Assert.True(_game.Sees("本日の挑戦回数を使いきりました。\n模擬戦なら、何度でもできます。"));
        _game.TapThrough("OK", "閉じる");

        _game.TakeRewards();
        // The points total has reward steps of its own, and none of them may be left to take.
        Assert.False(_game.Get<ContentsPointSteps>().IsRewardDue(Battle + "_total"));
        _game.TapThrough("ランキング");
        _game.Save("all-out-ranking");
        Assert.True(_game.Sees("てんてこまい級"));
        _game.TapThrough("閉じる");
        _game.GoBackHome();
    }

    [Fact]
    public void Faces_are_chosen_again_a_beaten_party_leaves_damage_and_giving_up_counts_it()
    {
        // Winning quests 1 to 3 beforehand opens the difficulty used below without fighting for
        // it.
        Start(day: 2, player => player.Win(_server!.World, [.. Enumerable.Range(1, 3).Select(number => $"quest_{Battle}_{number}")]));
        Enter(Fair);
        _game.TapThrough("てんてこまい級", "ルール");
        Assert.True(_game.Sees("パーティの合計コストは200まで"));
        _game.TapThrough("わかった", "挑戦");
        Begin("挑戦する");
        _game.SetOutAllOut();
        _game.UntilStatus(CoreModel.STATUS.LOOP);

        var party = _game.Get<PlayerPartyModel>();
        _game.Tap("再抽選");
        _game.UntilSeen("3/3");
        _game.Run(.5);
        // Taken before the draw, which changes both the faces and the unit that is next in line.
        var (faces, next) = (party.GetCurrentFaceUnits().ToList(), party.NextFaceUnit);
        // Each marked face costs a draw, so two of them turn 3/3 into 1/3.
        foreach (var item in _game.Dialogs.AllDisplayDialogs[^1].GetAllInChildren<SpecialAbilityUnitSelectItemPresenter>()[..2])
            _game.Tap(item.Object);
        Assert.True(_game.Sees("1/3"));
        _game.Save("all-out-repick");
        _game.Tap("再抽選する");
        _game.Until(() => party.SpecialRepickCount == 1, "two draws to be spent");
        // The unit that was next in line takes the first place given up, and the second marked
        // unit is no longer among the faces.
        Assert.Same(next, party.GetCurrentFaceUnits()[0]);
        Assert.DoesNotContain(faces[1], party.GetCurrentFaceUnits());
        _game.Run(1.5);
        _game.Save("all-out-battle");

        _game.UntilSeen("次のパーティで挑む", 120);
        _game.UntilSeen("次のパーティへ");
        _game.Save("all-out-lost");
        _game.LeaveBattleTo(SceneCodes.AllOutBattleChallenge);
        _game.Run(1);
        _game.Save("all-out-challenge");
        // Hurt but alive: the lost party's damage stays on the boss for the next one. One of three
        // parties is spent, hence 2/3 below.
        Assert.InRange(Record.CurrentEnemyHP, 1, Record.MaxEnemyHP - 1);
        Assert.True(_game.Sees($"{Record.CurrentEnemyHP} / {Record.MaxEnemyHP}") && _game.Sees("残りパーティ") && _game.Sees("2/3"));

        _game.Tap("パーティ編成へ");
        _game.WaitForScreen(SceneCodes.PartyEdit);
        _game.Save("all-out-second-party");
        // Choose only the squads again: the spent seals have left the deck without the player's doing.
        _game.Idle();
        _game.TapThrough("おまかせ");
        _game.Get<AutoFormationDialogModel>().SetIsSealOrganize(false);
        _game.TapThrough("編成する", "選ぶ", "進む");
        foreach (var icon in _game.Dialogs.AllDisplayDialogs[^1].GetAllInChildren<SquadUnitIconPresenter>()[..3])
            _game.Tap(icon.Object);
        _game.Idle();
        _game.Save("all-out-first-abilities");
        _game.SetOutAllOut();
        _game.LeaveBattleTo(SceneCodes.AllOutBattleChallenge);
        _game.Run(1);
        Assert.Equal(2, Record.UsedParties.Count);
        // The boss still stands after two parties, so this score can only come from the damage
        // they did.
        GiveUp();
        Assert.True(Record.Score > 0 && _game.Sees($"{Record.Score:N0}") && _game.Sees("本日の残り"));
        _game.GoBackHome();
    }

    [Fact]
    public void A_mock_battle_of_the_regular_boss_is_still_one_after_a_restart_and_costs_nothing()
    {
        Start(day: 9);
        Enter("ドドウの寝返り");
        _game.Save("all-out-regular");
        _game.TapThrough("よいしょ級", "模擬戦");
        Begin("はじめる");

        _game.ComeAgain();
        // Clears what the dialog itself remembers, so that only the saved battle can tell that it
        // is a mock one.
        _game.Get<AllOutBattleQuestDetailDialogModel>().IsMock = false;
        Enter("ドドウの寝返り");
        _game.Save("all-out-mock");
        // The question is read and declined first; GiveUp then goes through with it.
        _game.TapThrough("ギブアップ");
        Assert.True(_game.Sees("模擬戦を終了して難易度選択に戻りますか？"));
        _game.TapThrough("やめる");
        GiveUp();
        Assert.Equal(0, Record.DailyChallengeCount);
    }

    [Fact]
    public void A_won_mock_battle_clears_nothing_and_a_real_one_marks_the_regular_boss_in_the_hub()
    {
        Start(day: 9);
        Enter("ドドウの寝返り");
        // The mock battle has to come first: after a real win, the clear mark would be there
        // anyway.
        Win("模擬戦", "はじめる");
        Assert.False(_game.Sees("クリア"));

        Win("挑戦", "挑戦する");
        Assert.True(_game.Sees("クリア"));

        // Its attempts aren't limited, so they can't be skipped either.
        Assert.False(_game.Sees("本日の残り"));
        _game.Save("all-out-no-limit");
        _game.TapThrough("よいしょ級", "スキップ");
        Assert.True(_game.Sees("スキップはできません"));
        _game.TapThrough("OK", "挑戦");
        Assert.True(_game.Sees("挑戦しますか？") && !_game.Sees("挑戦回数"));
        _game.TapThrough("やめる");

        // Its ranking by best score has no prizes.
        _game.Tap(_game.Labels().Last(static label => label.Text == "ランキング").Object);
        _game.UntilSeen("最大スコアランキング");
        _game.Idle();
        _game.Save("all-out-plain-ranking");
        Assert.True(_game.Sees($"{Record.Score:N0} pt") && _game.Sees("てんてこまい級") && !_game.Sees("トップ"));
        _game.TapBesideDialog();
        // The hub is looked at after a restart, so its mark has to come from what was saved and
        // not from the running game.
        _game.ComeAgain();
        _game.TapThrough("クエスト");
        Assert.Contains(_game.Find<Presenter.QuestList.PickUpRegularPresenter>().Object.GetAllInChildren<Label>(), static label =>
            label.Text == "!"
        );

        // The two arguments belong together: way is the button on the difficulty's dialog, and yes
        // is the one that confirms it, such as 挑戦 and 挑戦する.
        void Win(string way, string yes)
        {
            _game.TapThrough("よいしょ級", way);
            Begin(yes);
            _game.SetOutAllOut();
            _game.UntilStatus(CoreModel.STATUS.LOOP);
            Assert.False(_game.Sees("再抽選"));
            _game.UntilSeen("合計", 120);
            // The total appears before the rest of the result, so this waits for the text that
            // tells practice from a record.
            _game.Run(6);
            // A mock win shows the practice note and no record, a real one the reverse.
            Assert.Equal((way == "模擬戦", way == "挑戦"), (_game.Sees("練習なので"), _game.Sees("新記録")));
            _game.LeaveBattleTo(SceneCodes.AllOutBattleChallenge);
            _game.Run(2);
        }
    }

    /// <summary>Starts a battle of which the game receives no more messages.</summary>
    async Task<Relay> FightUnheard()
    {
        _server = ContestWays.OnDay(2);
        var relay = await Relay.Start(_server.Address);
        // The game is given the relay's address and not the server's, so that the hook set below
        // can reach its messages.
        _game = HomeGame.OfVeteran(_server, address: relay.Address);
        Enter(Fair);
        _game.TapThrough("よいしょ級", "挑戦");
        Begin("挑戦する");
        _game.SetOutAllOut();
        _game.UntilStatus(CoreModel.STATUS.LOOP);
        // Set only once the battle is running, because the way there still needs the server's
        // messages. The caller has to dispose of the relay.
        relay.Tell = static _ => Task.FromResult<string[]>([]);
        return relay;
    }

    [Fact]
    public async Task A_win_whose_last_blow_isnt_reported_still_has_its_result()
    {
        await using var relay = await FightUnheard();
        _game!.UntilSeen("合計", 120);
    }

    [Fact]
    public async Task A_unit_that_falls_on_the_way_to_a_face_has_it_when_revived()
    {
        await using var relay = await FightUnheard();
        var (party, face) = (_game!.Get<PlayerPartyModel>(), _game.Find<FacePresenter>());
        // The unit next in line is about to take the first place, while the holders of the other
        // places stay.
        var (next, others) = (party.NextFaceUnit!, party.GetCurrentFaceUnits().Skip(1).Select(static unit => unit!.BattleIndex));

        // With the server silenced, no message overwrites the life and the places that are set by
        // hand here.
        next.IsAlive = false;
        party.UpdateSpecialActiveAbilityUnitIndexes([next.BattleIndex, .. others], []);
        _game.Run(1);
        Assert.False(face.IsLive);

        // Only the unit's life changes and no places are announced again, so the face has to
        // notice the revival by itself.
        next.IsAlive = true;
        _game.Run(1);
        var at = face.Place.ToWorld(face.Place.Box.Center);
        // A window counts y from the top and the stage from the bottom, hence the subtraction.
        _game.Stage.Input.Push(new WindowEvent(WindowEventKind.PointerDown, at.X, Screen.ReferenceHeight - at.Y));
        _game.Run(.1);
        Assert.Same(next, party.SelectingSpecialAbilityUnit);
    }

    [Fact]
    public void A_difficulty_that_the_server_refuses_can_be_chosen_again()
    {
        Start(day: 2);
        Enter(Fair);
        // Changed behind the game's back: it still believes that attempts are left and sends the
        // request, so the refusal comes from the server.
        _game.OnServer(player => player.Get<TalliesSection>().Counts[Battle, _server!.Now.GameDay().Text()] = 3);
        _game.Tolerate("Exception");

        _game.TapThrough("よいしょ級", "挑戦");
        _game.Tap("挑戦する");
        _game.UntilSeen("本日の回数上限に達しています");
        _game.TapOn(() => !_game.Dialogs.IsShowAnyDialog());
        _game.Run(2);
        Assert.Equal(SceneCodes.AllOutBattleChallenge, _game.Scenes.CurrentSceneCode);

        // A mock battle needs no attempt, so the list has to accept it even though the day's three
        // are used up.
        _game.TapThrough("よいしょ級", "模擬戦");
        Begin("はじめる");
        // Going back from the party screen doesn't end the mock battle, which then waits in the
        // challenge screen with its parties.
        _game.GoBackTo(SceneCodes.AllOutBattleChallenge);
        Assert.True(_game.Sees("残りパーティ") && _game.Sees("模擬戦"));
    }

    [Fact]
    public void After_the_last_day_only_the_results_are_left()
    {
        Start(day: 2);
        Enter(Fair);
        // The dialog is opened one hour before the end. Two hours later, one hour after the end,
        // its button is pressed.
        _game.PassTo(_server!, _server!.World.Get<EventSectionMaster>(Fairs.AllOut + "_challenge").EndAtDateTime.AddHours(-1));
        _game.TapThrough("よいしょ級", "模擬戦");
        _game.PassTo(_server, Data.ServerTime.Now.AddHours(2));
        _game.TapThrough("はじめる");
        Assert.True(_game.Sees("開催期間が終了しました"));
        // The refused start must not leave a battle behind.
        Assert.Empty(Record.CurrentAllOutBattleQuestCode);
        _game.TapThrough("OK");

        _game.ComeAgain();
        _game.OpenEvent(_server, Fairs.AllOut, SceneCodes.AllOutBattleChallenge);
        _game.Save("all-out-over");
        Assert.True(_game.Sees("開催期間が終了しました") && !_game.Sees("本日の残り"));
        // The difficulty is still listed, but a tap opens nothing, so no way leads into a battle.
        _game.TapThrough("よいしょ級");
        Assert.False(_game.Dialogs.IsShowAnyDialog());
        _game.GoBackHome();
    }

    /// <summary>
    /// The remainder fills the top bar: 2.5 million at a million a bar make three bars, the top one
    /// half full. Exactly one million is one full bar and not two with an empty one, and no life
    /// means no bar.
    /// </summary>
    [Theory]
    [InlineData(2_500_000, 3, .5f)]
    [InlineData(1_000_000, 1, 1)]
    [InlineData(0, 0, 0)]
    public void Life_is_stacked_in_bars(long hp, int bars, float fill) => Assert.Equal((bars, fill), BossHPGaugeView.BarsOf(hp, 1_000_000));

    /// <summary>
    /// A warning is due only when units run out before draws do. One marked of one waiting with two
    /// draws left is such a case. With a single draw left both end together and nothing is said,
    /// and four waiting are enough for three draws.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 0, "※人数が足りないので抽選できません")]
    [InlineData(1, 2, 1, "※戦闘可能なキャラクターが1体のため、これ以上選択できません")]
    [InlineData(1, 1, 1, "")]
    [InlineData(1, 3, 4, "")]
    public void A_lack_of_units_is_told_apart_from_a_lack_of_draws(int marked, int left, int waiting, string warning) =>
        Assert.Equal(warning, SpecialAbilityUnitSelectDialogPresenter.WarningOf(marked, left, waiting));

    void Start(int day, Action<PlayerState>? given = null)
    {
        // Has to be set before the game is made, because given may use it, as the wins in the
        // repick test do.
        _server = ContestWays.OnDay(day);
        _game = HomeGame.OfVeteran(_server, given);
    }

    void Enter(string name)
    {
        // Story and tips count as seen from here on; otherwise they would come between the hub and
        // the list of difficulties.
        _game.Get<EventOpenSaveModel>().AddStoryCode("story_" + Fairs.AllOut);
        _game.Get<TipsOpenSaveModel>().AddTipsKind(TipsEnum.TIPS_KIND.AllOutBattle);
        _game.TapThrough("クエスト");
        _game.Tap(name);
        _game.WaitForScreen(SceneCodes.AllOutBattleChallenge);
        _game.Run(2);
    }

    /// <summary>
    /// Ends on the party screen with a full party; the battle itself begins only with SetOutAllOut.
    /// </summary>
    void Begin(string yes)
    {
        _game.Tap(yes);
        _game.WaitForScreen(SceneCodes.PartyEdit);
        _game.FillParty();
    }

    void GiveUp()
    {
        _game.TapThrough("ギブアップ", "終了する");
        // Taps on through whatever follows the confirmation until the list of difficulties is
        // back.
        _game.TapOn(() => _game.Sees("どっこい級"));
        _game.WaitForScreen(SceneCodes.AllOutBattleChallenge);
    }
}
