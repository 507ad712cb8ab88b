/*
 * Adds the short stories that are told along a fair's map, before or after its battles. The table
 * holds each story with its fair, stage, quest and moment. Fill turns each into a call of
 * TaleContent.Add, with the scene taken from the fair's prologue and the target code built by
 * Fairs, so stage and quest numbers here must follow the lists there.
 */
using When = Tarvo.Data.Enum.Shared.StoryEnum.CONDITION_KIND;

namespace Tarvo.Server.Content;

/// <summary>The stories on the way through a fair. All of them take place where the fair's prologue does.</summary>
sealed class FairTales : IContent
{
    /// <param name="Quest">The place of its quest in the stage; 0 for a story that opens the stage's map.</param>
    sealed record Tale(string Fair, int Stage, int Quest, When When, string Title, string Lines);

    /// <summary>
    /// Stages and quests count from 1. Stories with Quest 0 go with When.MapEvent, since they hang
    /// on the stage and not on a quest. The last one names quest 4 of a stage for which Fairs lists
    /// three battles: it's a quest of its own, after them, with When.StoryQuest.
    /// </summary>
    static readonly Tale[] _all =
    [
        new(
            Fairs.NightMarket,
            2,
            0,
            When.MapEvent,
            "広場の落としもの",
            """
            キンカ：横丁をぬけたら、星くず広場。帰りそびれた星は、みんなここに集まるの。
            ハルノ(Question)：あの星、泣いてるよ。帰る空を、忘れちゃったのかな。
            ミモザ：夜が明けるまでに送ってあげないと、ただの金平糖になっちゃう。
            [jump, sound hammer]
            マツリ(Happy)：じゃあ太鼓で呼ぼう！　空のほうから、迎えに来てもらおう！
            """
        ),
        new(
            Fairs.WaxFeast,
            1,
            1,
            When.BeforeBattle,
            "蜂のあとについて",
            """
            ハニカ：蜜のありかは、蜂が知ってる。……追いこしたら、だめ。
            ピヨル(Question)：追いこしたら、どうなるの？
            ミツバ：道案内の役が、ピヨルさんに回ってきます。
            ピヨル(Panic)：ぜんたーい、ゆっくり進めっ！
            """
        ),
        new(
            Fairs.WaxFeast,
            1,
            3,
            When.BeforeBattle,
            "お弁当のゆくえ",
            """
            ネコヤ：お昼にしよう。……あれ。お弁当が、歩いてる。
            ミツバ：茸さんたちですね。ひと口あげたら、箱ごと気に入ったみたいで。
            ハニカ(Shy)：……あの箱に、集めた蜜も入ってる。
            [shake 300, sound jump]
            ピヨル(Panic)：まてーっ！　それは、ろうそくのぶんだーっ！
            """
        ),
        new(
            Fairs.WaxFeast,
            2,
            0,
            When.MapEvent,
            "大鍋の番",
            """
            ミツバ：ひと晩ねかせたみつろうを、今日は大鍋でとかします。
            ネコヤ(Happy)：火の番、やる。火のそばで、じっとしてる係でしょ。
            ハニカ：……この前もそう言って、しっぽの先が、ろうそくになった。
            ピヨル：見張りの見張りは、ぼくにまかせて！
            """
        ),
        new(
            Fairs.WaxFeast,
            3,
            0,
            When.MapEvent,
            "百の灯り",
            """
            ミツバ：できました。ちょうど百本。日がくれたら、谷じゅうに並べましょう。
            ピヨル(Question)：ぜんぶ灯すと、なにが起きるの？
            ハニカ(Shy)：……空から見ると、谷が大きな花になる。蜂たちへの、お礼。
            ピヨル(Happy)：よーし、一本も消さないぞ。ぜんたーい、そーっと進めっ！
            """
        ),
        new(
            Fairs.LampNight,
            1,
            5,
            When.AfterBattle,
            "おかえり、灯り",
            """
            アマネ：灯りは、家出ではなかったのですね。消えた灯台へ、火を分けに走っていただけ。
            ソラマ(Happy)：お返事、来ました！　「こちらも明るくなりました」って！
            [flash White 800, sound star]
            ナギ：じゃあ、こっちは一回、ゆっくりまたたこう。おやすみ、の合図だよ。
            """
        ),
        new(
            Fairs.RainyLibrary,
            2,
            3,
            When.AfterBattle,
            "めでたし、めでたし",
            """
            ツヅリ(Happy)：つかまえた！　「めでたし」、ちょっとあったかい。
            ヨミテ(Question)：でも、ふたつあるよ。どっちが本物？
            シオリ：どちらもです。ふたつ並べて、はじめてお話が終わるんですよ。
            """
        ),
        new(
            Fairs.RainyLibrary,
            2,
            4,
            When.StoryQuest,
            "あとがき",
            """
            シオリ：本がかわくまで、あとひと晩。ページは、ゆっくりめくってくださいね。
            ヨミテ(Question)：あれ？　「めでたし」が、ひとつ多くない？
            ツヅリ(Shy)：バケツの底に残ってたの。どの本の子か、わからなくて。
            [sound stick]
            シオリ(Happy)：では、今日の日記に貼りましょう。ちょうど、ひとつ足りなかったんです。
            """
        ),
    ];

    public void Fill(Tables tables)
    {
        foreach (var tale in _all)
        {
            // The prologue's first line sets the scene, such as "market lanterns starfall
            // bgm_081", so it must stay first there. The stories themselves start with speech and
            // carry no scene line. First throws if no fair has the tale's code.
            var place = Fairs.All.First(fair => fair.Code == tale.Fair).Prologue.Split('\n')[0];
            // Stage 2, quest 0 of event_0001 gives event_0001_stage_2; stage 1, quest 3 of
            // event_0002 gives quest_event_0002_stage_1_3.
            var at = tale.Quest == 0 ? Fairs.GroupOf(tale.Fair, tale.Stage) : Fairs.QuestOf(tale.Fair, tale.Stage, tale.Quest);
            // The story's code comes from its target alone, so two stories at one place, say
            // before and after the same battle, would get the same code.
            TaleContent.Add(tables, "story_" + at, TaleContent.EventShelf, tale.Title, $"{place}\n{tale.Lines}", tale.When, at);
        }
    }
}
