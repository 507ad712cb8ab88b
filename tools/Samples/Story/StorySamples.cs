/*
 * Registers the story screen at different lines of one short script, with effects, the log, the
 * wipes and the skip button. A Sample builds the rows and commands, loads them into the story
 * model from the wanted line on, and only then puts up the screen. An optional action runs later
 * through Go, once the scene model has a current line, and drives the model as a player's taps
 * would.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Scenario;
using Tarvo.View.Scenario;
using static Tarvo.Data.Master.StorySceneEffectMaster;

namespace Tarvo.Shared;

sealed class StorySamples : ISampleSource
{
    public void AddSamples()
    {
        Samples.Add("story", static () => new Sample(0));
        Samples.Add("story-film", static () => new Sample(0, effects: [Screen(CommandKeyEnum.ScreenColor, CommandValueEnum.Film)]));
        Samples.Add("story-focus", static () => new Sample(0, effects: [Screen(CommandKeyEnum.FadeIn, CommandValueEnum.Focus)]));
        Samples.Add("story-long", static () => new Sample(1));
        Samples.Add("story-narration", static () => new Sample(2));
        Samples.Add("story-shout", static () => new Sample(3));
        Samples.Add("story-choice", static () => new Sample(4, Ask));
        // Moves on three times before opening the log, so that it has earlier lines to list. The
        // text animation flag is cleared again before each step, not just once.
        Samples.Add("story-log", static () => new Sample(0, static model =>
            {
                for (var i = 0; i < 3; i++)
                {
                    model.SetIsTextAnimation(false);
                    model.NextScene(true);
                }
                model.OnClickLogButton();
            }));
        foreach (var rule in (string[])["side", "peel", "circle"])
            Samples.Add($"story-wipe-{rule}", () => new Sample(0, _ => WipeHalfway(rule)));
        Samples.Add("story-skip", static () => new Sample(0, static model => model.OnClickSkipButton()));
    }

    static void Ask(SceneModel model)
    {
        model.OnClickSendMessageButton();
        model.SetIsTextAnimation(false);
        model.NextScene(true);
    }

    /// <summary>
    /// Needs an active scene that already holds a TransitionView, as the result is used without a
    /// null check. Running it through Go gives the screen time to appear.
    /// </summary>
    static void WipeHalfway(string rule) => Stage.Current.Scenes.Active.FindAny<TransitionView>()!.TransitionTo(rule, .6f, 0).Forget();

    /// <summary>
    /// The value travels as the enum's number in text form, not as its name.
    /// </summary>
    static StorySceneEffectMaster Screen(CommandKeyEnum key, CommandValueEnum value) =>
        new()
        {
            StorySceneCode = "0",
            TargetKind = TargetKindEnum.Screen,
            CommandKey = key,
            CommandValue = $"{(int)value}",
        };

    /// <summary>
    /// The number is both the scene code and the switch for special cases: 0 has no third body, 2
    /// is narration, 3 uses the big font and 5 starts the choice. The body is 1 to 3 for a speaking
    /// character and 0 for rows without a speaker.
    /// </summary>
    static StorySceneMaster Row(int number, string speaker, int body, string message) =>
        new()
        {
            Code = $"{number}",
            Body1 = "unit_sd_unit_0001_Control",
            Body2 = "R:unit_sd_unit_0002_Control",
            Body3 = number > 0 ? "enemy_sd_enemy_0004_Control" : "",
            SpeakerBodyNumber = body,
            ActionBody = body,
            SpeakerName = speaker,
            Message = message,
            BgAssetName = "battle_bg_shore",
            ChoiceKind = number == 5 ? StorySceneMaster.ChoiceKindEnum.Start : 0,
            TextBoxKind =
                number == 2 ? StorySceneMaster.TextBoxKindEnum.Narration
                : number == 3 ? StorySceneMaster.TextBoxKindEnum.BigFont
                : StorySceneMaster.TextBoxKindEnum.Default,
        };

    /// <summary>
    /// The line is an index into both the rows and the feelings, so it must be 0 to 4, although
    /// there are eight rows.
    /// </summary>
    sealed class Sample(int line, Action<SceneModel>? then = null, params StorySceneEffectMaster[] effects) : Component
    {
        [Inject]
        readonly StoryModel _storyModel;

        [Inject]
        readonly SceneModel _sceneModel;

        protected override void OnCreated()
        {
            Place.Stretch();
            StorySceneMaster[] rows =
            [
                Row(0, "ハルノ", 1, "わ、わ、星がはがれてる！　一枚、二枚……たくさん！"),
                Row(
                    1,
                    "白紙の海の灯台を百年まもる波のみ竜ザブン",
                    3,
                    "……だって、きらきらして、おいしそうだったんだ。返したら、また海が暗くなる。暗いのは、いやだ。だから、もう少しだけ、おなかの中で光っていてほしかった。ひとつだけ、ひとつだけでいいから、明日の朝まで貸しておいてくれないか？"
                ),
                Row(2, "", 0, "その夜、空から、ぺりっ、と音がしました。"),
                Row(3, "ハルノ", 1, "待ってえええええ！"),
                Row(
                    4,
                    "ナギ",
                    2,
                    "ザブンは、まだおなかをすかせている。夜が明けるまで、あと少しだ。ぼくは灯台に戻るけれど、きみは、どうする？"
                ),
                Row(5, "", 0, ""),
                Row(6, "", 0, "いっしょに行く/1\n灯台に残る/2\nぷくりに、もう一度だけ、ていねいに聞いてみる/3"),
                Row(7, "", 0, ""),
            ];
            // One entry for each possible starting line, in the same order as the rows. The 0 in
            // the middle belongs to the narration, which has no speaker.
            CommandValueEnum[] feelings =
            [
                CommandValueEnum.Panic,
                CommandValueEnum.Disappointe,
                0,
                CommandValueEnum.Angry,
                CommandValueEnum.QuestionR,
            ];
            // The transition and the icon carry the code of the starting line, so they apply to
            // the first row shown. The caller's effects come before them.
            StorySceneEffectMaster[] commands =
            [
                .. effects,
                new()
                {
                    StorySceneCode = $"{line}",
                    TargetKind = TargetKindEnum.Screen,
                    CommandKey = CommandKeyEnum.TransitionIn,
                },
                new()
                {
                    StorySceneCode = $"{line}",
                    TargetKind = TargetKindEnum.Body,
                    CommandKey = CommandKeyEnum.EmotIcon,
                    CommandValue = $"{(int)feelings[line]}",
                },
            ];
            _storyModel.BuildTutorialScenes(SceneCodes.Home, [new() { Code = "story" }], rows[line..], commands, null, null);
            this.Put(new StoryScreen());
            if (then is not null)
                Go(then).Forget();
        }

        async Task Go(Action<SceneModel> act)
        {
            // The action would find no current line if it ran at once. The extra frames let the
            // screen catch up, and Gone ends both waits when the sample closes.
            await Wait.Until(() => _sceneModel.CurrentStorySceneMaster is not null, Gone);
            await Wait.Frames(3, Gone);
            act(_sceneModel);
        }
    }
}
