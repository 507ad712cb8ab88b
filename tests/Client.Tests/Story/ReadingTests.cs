/*
 * Short handmade stories are played through the real reading screen. Open hands rows and effects
 * to StoryModel, loads the scenario scene and waits for its first line, so options and the
 * player's name have to be set before it. The tests then tap, wait or press keys, and read from
 * SceneModel which line is current and which lines are in the log. TipsList is the scene that
 * follows each story, so arriving there means that the story has ended. Many tests let the game
 * run longer than a line would last, to prove that something holds the story back.
 */
using System.Numerics;
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Core;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Kit;
using Tarvo.Model;
using Tarvo.Model.Scenario;
using Tarvo.Presenter.Scenario;
using Tarvo.Shared;
using static Tarvo.Data.Master.StorySceneEffectMaster;
using static Tarvo.Data.Master.StorySceneMaster;

namespace Tarvo.Client.Tests.Story;

/// <summary>A story with a choice, read on its screen. No server answers calls.</summary>
public sealed class ReadingTests : IDisposable
{
    /// <summary>
    /// The Start row asks, and the row after it lists the options, one per line, as text, slash and
    /// branch number. Numbered rows are read only in their branch, and the End row is where the
    /// branches meet. "森は深い。" has no number but follows branch 2, so only that branch reads it.
    /// Automatic play passes the empty row by itself, but stops at "@". Tests refer to these rows
    /// by index and by text, so changing their order affects several of them.
    /// </summary>
    static readonly StorySceneMaster[] _rows =
    [
        Row("分かれ道だ。地図にも立て札にも、なにも書いていない。"),
        Row("どっち？", choice: ChoiceKindEnum.Start),
        Row("みぎ/1\nひだり/2"),
        Row("みぎは海。", branch: 1),
        Row("ひだりは森。", branch: 2),
        Row("森は深い。"),
        Row("また会えた。", choice: ChoiceKindEnum.End),
        Row(""),
        Row("@"),
        Row("おしまい。"),
        Row("だれも読まない。"),
    ];

    readonly TestGame _game = new("http://127.0.0.1:9");

    public void Dispose() => _game.Dispose();

    SceneModel Story => _game.Get<SceneModel>();

    /// <summary>
    /// The message doubles as the code, so an effect can be tied to a row by its text. The body
    /// puts a figure on the stage, which UntilFiguresStand then waits for.
    /// </summary>
    static StorySceneMaster Row(string message, int branch = 0, ChoiceKindEnum choice = 0) =>
        new()
        {
            Code = message,
            Message = message,
            BranchNumber = branch,
            ChoiceKind = choice,
            Body1 = "unit_sd_unit_0001_Control",
        };

    void Open(
        StoryEnum.AutoToggleEnum auto = StoryEnum.AutoToggleEnum.OFF,
        StorySceneMaster[]? rows = null,
        StorySceneEffectMaster[]? effects = null
    )
    {
        // The screen loads its pictures through this static loader, so it has to be replaced
        // before the scene opens.
        AddressableLoader.I = new PaintedAssets();
        _game.Get<PlayerConfigModel>().SetScenarioOptionAuto(auto);
        _game.Get<StoryModel>().BuildTutorialScenes(SceneCodes.TipsList, [new() { Code = "story" }], rows ?? _rows, effects, null, null);
        ClientStart.Open(SceneCodes.Scenario);
        _game.Until(() => Story.CurrentStorySceneMaster is not null, "the first line");
    }

    /// <summary>Waits for the figures, which other threads prepare, however many frames that takes.</summary>
    void UntilFiguresStand() => _game.Until(() => !_game.Stage.Scenes.Active.FindAny<CharacterPresenter>()!.Blocked, "the figures");

    /// <summary>
    /// A tap while the figures are still being prepared would be lost, so this waits for them
    /// first. The half second afterwards keeps the next tap from looking like the second half of a
    /// double click.
    /// </summary>
    void TapStage()
    {
        UntilFiguresStand();
        _game.Tap(new Vector2(960, 300));
        _game.Run(.5);
    }

    /// <summary>
    /// The expected text is the start of the log. The chosen option stands there in place of the
    /// question, so "どっち？" is missing. With "ひだり" the log goes through "森は深い。" as well before the
    /// branches meet.
    /// </summary>
    [Theory]
    [InlineData("みぎ", "分かれ道だ。地図にも立て札にも、なにも書いていない。 みぎ みぎは海。 また会えた。")]
    [InlineData("ひだり", "分かれ道だ。地図にも立て札にも、なにも書いていない。 ひだり ひだりは森。 森は深い。 また会えた。")]
    public void A_choice_leads_into_its_branch_and_back(string choice, string read)
    {
        Open();
        _game.Run(3);
        TapStage();
        _game.TapWhenFree(choice);
        // The condition itself taps, so each check reads on by one step until the last line is
        // current.
        _game.Until(
            () =>
            {
                TapStage();
                return Story.CurrentStorySceneMaster?.Message == "おしまい。";
            },
            "the last line"
        );
        Assert.StartsWith(read, string.Join(' ', Story.StorySceneLogMasters.Select(line => line.Message)), StringComparison.Ordinal);
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void In_full_automatic_play_nobody_has_to_tap()
    {
        // SELECT also answers questions by itself. It takes the first option here, since the line
        // of branch 1 comes next.
        Open(StoryEnum.AutoToggleEnum.SELECT);
        _game.UntilSeen("分かれ道だ。地図にも立て札にも、なにも書いていない。");
        _game.UntilSeen("みぎは海。");
        _game.UntilSeen("また会えた。");
        // A line without text waits for the player.
        _game.Run(5);
        Assert.Equal("@", Story.CurrentStorySceneMaster?.Message);
        TapStage();
        _game.UntilSeen("おしまい。");
        _game.Until(() => _game.Get<SceneSetting>().CurrentSceneCode == SceneCodes.TipsList, "what follows");
    }

    /// <summary>
    /// Each name picks a story in the switch below. The last one has no arm of its own and falls to
    /// the default, so a name added here without an arm would silently run that story again.
    /// </summary>
    public static TheoryData<string> OddStories => ["one line", "the meeting point is last", "no first branch", "a choice without options"];

    [Theory, MemberData(nameof(OddStories))]
    public void An_odd_story_reaches_its_end_by_itself(string kind)
    {
        // The question has no text of its own, so automatic play has to get past it without a line
        // to read. In "no first branch" one option lacks a number and the others start at 3. In
        // the default story the row that should hold the options is empty.
        var question = Row("", choice: ChoiceKindEnum.Start);
        Open(
            StoryEnum.AutoToggleEnum.SELECT,
            kind switch
            {
                "one line" => [Row("ひとこと。")],
                "the meeting point is last" =>
                [
                    question,
                    Row("あ/1\nい/2"),
                    Row("あ。", 1),
                    Row("い。", 2),
                    Row("終。", choice: ChoiceKindEnum.End),
                ],
                "no first branch" =>
                [
                    question,
                    Row("番号なし\nう/3\nえ/4"),
                    Row("う。", 3),
                    Row("え。", 4),
                    Row("", choice: ChoiceKindEnum.End),
                ],
                _ => [Row("ひとこと。"), question, Row(""), Row("")],
            }
        );
        _game.Until(() => _game.Get<SceneSetting>().CurrentSceneCode == SceneCodes.TipsList, "what follows");
    }

    [Fact]
    public void A_players_name_is_neither_an_option_nor_a_tag()
    {
        // The name holds a slash with a number and a tag. If it were filled in before the option
        // is split, its "/2" could be taken for the branch. The option has to lead to branch 1 all
        // the same, and the opening bracket is shown as a full-width one, so it starts no tag.
        _game.Get<PlayerDataModel>().Player.Name = "a/2<size=99>";
        Open(
            rows:
            [
                Row("", choice: ChoiceKindEnum.Start),
                Row("<player>です/1\nだれ？/2"),
                Row("ようこそ。", 1),
                Row("さようなら。", 2),
                Row(""),
            ]
        );
        _game.TapWhenFree("a/2＜size=99>です");
        _game.UntilSeen("ようこそ。");
        // The log holds only the answer: the question had no text, and the line on the screen
        // isn't logged yet.
        Assert.Equal("a/2＜size=99>です", Assert.Single(Story.StorySceneLogMasters).Message);
    }

    [Fact]
    public void The_back_key_closes_the_log_and_automatic_play_goes_on()
    {
        var player = _game.Get<PlayerDataModel>().Player;
        player.FinishedTutorialAtText = "2031-01-01T00:00:00+09:00";
        // Setting the text alone isn't enough: this call brings what is derived from it up to
        // date, as loading would.
        player.OnAfterDeserialize();
        Open(StoryEnum.AutoToggleEnum.AUTO);
        _game.TapWhenFree("ログ");
        // Automatic play is on, so only the open log can keep the first line in place for these
        // six seconds.
        _game.Run(6);
        Assert.Same(_rows[0], Story.CurrentStorySceneMaster);
        _game.Press(Key.Escape);
        Assert.False(Story.IsLogOpen);
        _game.TapWhenFree("みぎ");
        Assert.Equal([_rows[0].Message, "みぎ"], Story.StorySceneLogMasters.Select(line => line.Message).Take(2));
    }

    [Fact]
    public void Automatic_play_waits_while_the_player_thinks_about_skipping()
    {
        Open(StoryEnum.AutoToggleEnum.AUTO);
        _game.TapWhenFree("スキップ");
        _game.Run(6);
        Assert.Same(_rows[0], Story.CurrentStorySceneMaster);
        _game.TapWhenFree("続きを読む");
        _game.UntilSeen("みぎ");
    }

    [Fact]
    public void Automatic_play_waits_while_the_window_is_minimised()
    {
        Open(StoryEnum.AutoToggleEnum.AUTO);
        UntilFiguresStand();
        _game.Stage.Pause(true);
        // The pause lasts far longer than a line does, and none of it may count as reading time.
        // Otherwise the line would be gone within the first second after the return.
        _game.Run(20);
        Assert.Same(_rows[0], Story.CurrentStorySceneMaster);
        _game.Stage.Pause(false);
        // The player gets time to read on.
        _game.Run(1);
        Assert.Same(_rows[0], Story.CurrentStorySceneMaster);
        _game.UntilSeen("みぎ");
    }

    [Theory]
    [InlineData("ログ", "閉じる")]
    [InlineData("スキップ", "続きを読む")]
    [InlineData("隠す", "戻す")]
    public void A_story_waits_while_the_player_looks_away_but_never_on_a_dark_screen(string away, string back)
    {
        // The film row has no text and waits 3000 milliseconds. The dusk row darkens the screen
        // for 1200, and the row after it lights it again.
        const string film = "film";
        const string dusk = "dusk";
        Open(
            rows: [new() { Code = film }, Row("おやすみ。"), new() { Code = dusk }, Row("おはよう。"), Row("")],
            effects:
            [
                Screen(film, CommandKeyEnum.TransitionIn, 0),
                Screen(film, CommandKeyEnum.Wait, 3000),
                Screen(dusk, CommandKeyEnum.TransitionOut, 1200),
                Screen("おはよう。", CommandKeyEnum.TransitionIn, 600),
            ]
        );
        _game.TapWhenFree(away);
        // Six seconds are twice the film's wait, so only the player's absence keeps the row
        // current.
        _game.Run(6);
        Assert.Equal(film, Story.CurrentStorySceneMaster?.Code);
        _game.TapWhenFree(back);

        _game.UntilSeen("おやすみ。");
        _game.Run(1);
        TapStage();
        Assert.Equal(dusk, Story.CurrentStorySceneMaster?.Code);
        // TapStage ended half a second after the tap that led here, so about 0.7 of the 1.2
        // seconds of darkening are left. The three seconds that follow outlast it, and the way
        // back must become free to tap although this row leaves the screen dark.
        _game.Tap(away);
        _game.Run(3);
        _game.TapWhenFree(back);
        _game.UntilSeen("おはよう。");

        // The effect finds its row by code, which for rows made by Row is their message.
        static StorySceneEffectMaster Screen(string row, CommandKeyEnum key, int time) =>
            new((int)TargetKindEnum.Screen, (int)key, "", time) { StorySceneCode = row };
    }

    [Fact]
    public void Double_speed_is_switched_by_its_button_and_kept_for_the_next_story()
    {
        _game.Get<PlayerConfigModel>().SetScenarioOption2x(true);
        Open();
        _game.Run(3);
        Assert.True(Story.Is2x);
        // The story opens at double speed, so the first tap turns it off and the second on again.
        // The scene and the saved setting have to change together each time.
        foreach (var isOn in (bool[])[false, true])
        {
            _game.TapWhenFree("2倍速");
            _game.Run(.1);
            Assert.Equal((isOn, isOn), (Story.Is2x, _game.Get<PlayerConfigModel>().IsScenario2x));
        }
    }

    [Fact]
    public void A_wipe_stops_the_story_and_blocks_taps_while_it_covers_the_screen()
    {
        Open();
        _game.Run(3);
        var transition = _game.Stage.Scenes.Active.FindAny<TransitionPresenter>()!;
        // After the wipe out the screen stays covered, so the tap changes nothing and row 0
        // remains. After the wipe in, the same tap reads on to row 1.
        foreach (var (key, line) in new[] { (CommandKeyEnum.TransitionOut, _rows[0]), (CommandKeyEnum.TransitionIn, _rows[1]) })
        {
            var wipe = transition.TransitionTo(new((int)TargetKindEnum.Screen, (int)key, "circle", 1000));
            // After 0.7 seconds the wipe of 1000 milliseconds is still under way.
            _game.Run(.7);
            Assert.True(transition.Blocked);
            _game.Until(() => wipe.IsCompleted, "the end of the wipe");
            TapStage();
            Assert.Same(line, Story.CurrentStorySceneMaster);
        }
    }

    [Fact]
    public void Hiding_the_texts_stops_the_story_until_they_come_back()
    {
        Open(StoryEnum.AutoToggleEnum.AUTO);
        _game.TapWhenFree("隠す");
        _game.Run(6);
        Assert.False(_game.Sees("分かれ道だ。地図にも立て札にも、なにも書いていない。"));
        Assert.Equal("分かれ道だ。地図にも立て札にも、なにも書いていない。", Story.CurrentStorySceneMaster?.Message);
        _game.TapWhenFree("戻す");
        Assert.True(_game.Sees("分かれ道だ。地図にも立て札にも、なにも書いていない。"));
        // Hiding the texts also ends automatic play: the story was opened with AUTO, and the
        // setting is OFF now.
        Assert.Equal(StoryEnum.AutoToggleEnum.OFF, _game.Get<PlayerConfigModel>().IsScenarioAuto);
    }

    [Fact]
    public void A_tap_on_a_line_whose_last_letters_appear_doesnt_leave_it()
    {
        const string line = "ひとつ、ふたつ。";
        Open(rows: [Row("かぞえよう。"), Row(line), Row("おしまい。"), Row("")]);
        _game.Run(3);
        TapStage();
        Assert.Equal((line, true), (Story.CurrentStorySceneMaster?.Message, Story.IsTextAnimation));
        var text = _game.Labels().Single(static label => label.Text == line);
        // The line has 8 letters, so this waits until more than 6 are shown. The tap then arrives
        // just as the text finishes by itself, and it may complete the line but not leave it. Only
        // the tap after that reads on.
        _game.Until(() => text.Shown > line.Length - 2, "the last letters");
        TapStage();
        Assert.Equal((line, false), (Story.CurrentStorySceneMaster?.Message, Story.IsTextAnimation));
        TapStage();
        Assert.Equal("おしまい。", Story.CurrentStorySceneMaster?.Message);
    }

    [Fact]
    public void A_tap_on_the_bare_stage_brings_the_texts_back_without_reading_on()
    {
        Open();
        _game.Run(3);
        var line = Story.CurrentStorySceneMaster;
        // The button's place is kept from before, because its label is gone once the texts are
        // hidden.
        var hide = _game.Labels().Single(static label => label.Text == "隠す").Place;
        var place = hide.ToWorld(hide.Box.Center);
        _game.TapWhenFree("隠す");
        // The rest of a double click.
        _game.Run(.1);
        _game.Tap(place);
        Assert.False(Story.IsUiOn);
        // This tap is spent on bringing the texts back. The line has to stay for two more seconds,
        // and only the next tap leaves it.
        TapStage();
        Assert.True(Story.IsUiOn);
        _game.Run(2);
        Assert.Same(line, Story.CurrentStorySceneMaster);
        TapStage();
        Assert.NotSame(line, Story.CurrentStorySceneMaster);
    }

    [Theory]
    [InlineData("ログ", "閉じる")]
    [InlineData("スキップ", "続きを読む")]
    public void A_double_click_that_leads_back_to_a_story_doesnt_read_on(string away, string back)
    {
        Open();
        _game.Run(3);
        UntilFiguresStand();
        _game.TapWhenFree(away);
        _game.Run(1);
        // The place is remembered because the button disappears with the first tap. The second
        // tap, 0.1 seconds later, then falls on the story and has to be ignored, while the third
        // comes a second later and counts.
        var button = _game.Labels().Last(label => label.Text == back).Place;
        var place = button.ToWorld(button.Box.Center);
        _game.Tap(place);
        _game.Run(.1);
        _game.Tap(place);
        _game.Run(1);
        Assert.Same(_rows[0], Story.CurrentStorySceneMaster);
        _game.Tap(place);
        _game.Run(1);
        Assert.NotSame(_rows[0], Story.CurrentStorySceneMaster);
    }

    [Fact]
    public void A_slow_double_click_on_a_line_answers_no_question_after_it()
    {
        Open();
        _game.Run(3);
        UntilFiguresStand();
        // The first option will appear at this place, but while the first line is current there is
        // only the stage. The first tap leads to the question, and the second, 0.35 seconds later,
        // lands on the option and must not choose it. The third comes a second later and does.
        var firstAnswer = new Vector2(646, 72);
        _game.Tap(firstAnswer);
        _game.Run(.35);
        _game.Tap(firstAnswer);
        _game.Run(1);
        Assert.True(_game.Sees("ひだり"));
        _game.Tap(firstAnswer);
        _game.Run(1);
        Assert.False(_game.Sees("ひだり"));
    }

    [Fact]
    public void Steady_clicks_read_on_after_a_question()
    {
        Open();
        _game.Run(3);
        TapStage();
        _game.TapWhenFree("みぎ");
        // Taps half a second apart have to count as separate clicks after an answer too, or this
        // would never reach the line where the branches meet.
        _game.Until(
            () =>
            {
                TapStage();
                return Story.CurrentStorySceneMaster?.Message == "また会えた。";
            },
            "the end of the choice"
        );
        TapStage();
        Assert.NotEqual("また会えた。", Story.CurrentStorySceneMaster?.Message);
    }

    [Fact]
    public void Clicks_that_come_with_each_picture_of_a_slow_machine_read_on()
    {
        Open(rows: [Row("いち。"), Row("に。"), Row("さん。")]);
        // Each picture takes 0.2 seconds of game time. Press and release are pushed together, and
        // the next click follows one picture later. That is as close as a double click, yet the
        // story has to move on.
        _game.FrameTime = .2;
        var (input, at) = (_game.Stage.Input, _game.Stage.Screen.PixelWidth / 2);
        _game.Until(
            () =>
            {
                input.Push(new WindowEvent(WindowEventKind.PointerDown, at, 300));
                input.Push(new WindowEvent(WindowEventKind.PointerUp, at, 300));
                return Story.CurrentStorySceneMaster?.Message == "に。";
            },
            "the second line",
            realSeconds: 20
        );
    }
}
