/*
 * Holds the story scripts as text and ties those of the chapters to quests. There are two ways out
 * of this class: OfChapters gives Tale records, whose quest and flags TaleContent.Fill turns into
 * codes and conditions, while the string constants have no quest and are added there one by one
 * under fixed codes. Either way the text ends in ScriptReader.AddScenes, so a change of wording
 * needs no other change, but a change of Quest or After also changes the story's code.
 */
namespace Tarvo.Server.Content;

/// <summary>Short stories between the quests, in the format of <see cref="ScriptReader"/>.</summary>
static partial class Tales
{
    /// <param name="Quest">The quest that it belongs to.</param>
    public sealed record Tale(string Title, string Quest, bool After, string Script)
    {
        /// <summary>Whether the quest consists of nothing but the story.</summary>
        public bool IsQuest { get; init; }
    }

    /// <summary>
    /// Each read builds a new list, so callers should keep it rather than read it in a loop. No two
    /// tales may share both Quest and After, since TaleContent.CodeOf makes the code from just
    /// these: the two tales of Secret have one quest and differ only by the ending _after. The
    /// order sets the rows' numbers, not when a tale plays, so Growing can stand last although it
    /// belongs to 1-3.
    /// </summary>
    public static IReadOnlyList<Tale> OfChapters => [.. Sea, .. Woods, .. Valley, .. Snow, .. Night, .. Secret, Growing];

    /// <summary>
    /// ウィスタ explains the rules of the game here: demon beats angel, charm beats demon, angel beats
    /// charm, the stronger sticker goes on top, and a head goes on any of them. The text is fixed,
    /// so it has to be changed by hand along with those rules.
    /// </summary>
    public const string MiniGame = """
        meadow bgm_081
        コンペト(Panic)：たいへん！　天使と悪魔とお守りのシールが、台紙の取りあいをしてる！
        [voice chirp, enter Top]
        ぷくり(Panic)：ぷくっ、ぷくっ！
        ウィスタ(Happy)：おちついて。悪魔は天使に、お守りは悪魔に、天使はお守りに勝つ。強いほうを、上から貼るんです。
        [sound stick]
        コンペト(Question)：ぺたっ。……じゃあ、この、ヘッドのシールは？
        ウィスタ：どれにでも貼れて、いいことが起きます。これ、手品師のひみつ。
        [voice chirp, jump]
        ぷくり(Happy)：ぷくー！
        コンペト(Happy)：よし、時間いっぱい、ぺたぺたするよ！
        """;

    /// <summary>
    /// Fill adds it to the event shelf without a condition, so Add writes no StoryConditionMaster
    /// row for it.
    /// </summary>
    public const string Tower = """
        night spire bgm_story
        ウィスタ(Question)：この塔、昨日まで、なかった気がするんですけど。
        トンカ：星がはがれると、空が少し遠くなる。だから、だれかが塔をのばすんだ。
        ナギ：だれかって、だれ？
        [act Other]
        トンカ(Happy)：上までのぼれば、わかるさ。はしごより、ずっと長いぞ。
        """;

    /// <summary>
    /// Asks whether the player has received today's present, so it only makes sense with
    /// KIND.After, behind the login bonus. Fill passes no days, which leaves both dates empty, and
    /// so it has no season.
    /// </summary>
    public const string Welcome = """
        meadow bgm_story
        [voice chirp, jump]
        ぷくり(Happy)：ぷくっ！
        ハルノ(Happy)：<player>さん、今日のプレゼント、受け取った？　毎日ひとつ、ぷくりが拾ってくるんだよ。
        [enter Right]
        ミモザ(Happy)：しかも、お代はいらないの。うちの店より、気前がいいんだから！
        [enter Left]
        トネリ(Question)：足あとを追いかけたこともあるよ。……空の途中で、消えてた。
        ナギ：どこで拾うのかは、だれも知らない。……明日も、見にきてあげて。
        """;

    /// <summary>
    /// Goes with KIND.Before and the days of the night market, so it is limited to the same period
    /// as the fair it invites to. The promise that clearing 1-3 is enough is plain text and has to
    /// agree with what really opens the fair.
    /// </summary>
    public const string Invitation = """
        room night bgm_story
        [sound page]
        ――窓のすきまに、金色の封筒がはさまっていました。
        [enter Left]
        ミモザ(Happy)：「星ふる夜市」からのお手紙！　今夜も、うちの店、出てるからね！
        ミモザ：「1-3」をクリアした人なら、だれでも遊べるの。
        ハルノ(Happy)：行こう、<player>さん！　はぐれないでね。
        """;

    /// <summary>
    /// Goes through AddReward, which also adds an item that points to the story's code. The text
    /// speaks of a first page and leaves the next one blank, so it needs no knowledge of any other
    /// tale.
    /// </summary>
    public const string Diary = """
        room bgm_story
        [sound page]
        ――ノートの最初のページに、まるい足あとがひとつ。
        [voice chirp, enter Top]
        ぷくり(Shy)：ぷく……。
        ハルノ(Question)：これ、ぷくりの日記？　字じゃなくて、シールで書いてある！
        [sound stick]
        ハルノ(Happy)：おひさまと、お魚と、それから……<player>さん！　いちばん大きいよ。
        [voice chirp, jump]
        ぷくり(Happy)：ぷくっ！
        [sound page]
        ――次のページは、まだまっしろです。
        """;

    /// <summary>Tells beginners what nothing else does: units have to grow, and drawn ones have to be put into the party.</summary>
    static Tale Growing =>
        new(
            "のびざかり",
            Chapters.QuestCode(1, 3),
            true,
            """
            shore stars bgm_sea
            [loop surf, jump]
            ハルノ(Happy)：ガチャで来てくれた仲間も、パーティに入れてあげてね。「ユニット」で育てると、みんな、もっと強くなるよ！
            [voice chirp, jump]
            ぷくり(Happy)：ぷくっ！
            """
        );

    /// <summary>
    /// The last tale is a quest of its own: Fill tests IsQuest before After, so 1-11 gets the
    /// condition StoryQuest, although After false alone would make it BeforeBattle. In the first
    /// script, a line that starts with ？ is an answer to choose, the lines below it are the reply,
    /// and a bare ？ ends the choice. What follows that mark has to fit every answer.
    /// </summary>
    static Tale[] Sea =>
        [
            new(
                "ぺりっ、と鳴った夜",
                Chapters.QuestCode(1, 1),
                false,
                """
                shore night lighthouse pier starfall peeled bgm_sea
                [loop surf, sound peel]
                ――その夜、空から、ぺりっ、と音がしました。
                [film falling_stars, wait 3500]
                ――
                [enter Right]
                ハルノ(Panic)：わ、わ、星がはがれてる！　一枚、二枚……たくさん！
                ナギ(Disappointe)：白紙の海に落ちていく。あのままだと、朝までに光が消えてしまう。
                [enter Top, voice chirp, sound land, shake 400]
                ぷくり(Happy)：ぷくっ！
                ハルノ(Question)：ぷくり！　また星をくっつけてきたの？　ぴかぴかだよ！
                ナギ：こんなに落ちるのは、はじめてだ。ぜんぶシールにうつさないと。
                ハルノ(Happy)：じゃあ、決まり！　<player>さん、いっしょに行こう。拾って、貼って、空に返すんだ！
                ？うん、行こう！
                [jump, sound jump]
                ハルノ(Happy)：そうこなくっちゃ！　のりとはさみは、わたしが持つね。
                ？夜の海は、ちょっとこわい
                ナギ：だいじょうぶ。灯台が、ずっと背中を照らしている。
                [voice chirp, jump]
                ぷくり(Happy)：ぷくぷく！
                ハルノ(Happy)：ぷくりも光るって。ほら、もうこわくない！
                ？
                ――こうして、星を拾う旅がはじまりました。
                """
            ),
            new(
                "砂の城のあるじ",
                Chapters.QuestCode(1, 5),
                true,
                """
                shore sandcastle bgm_sea
                [loop surf]
                ミモザ：この砂のお城、ずっとだれかを待ってるみたい。
                トネリ(Question)：立て札があるよ。「すぐもどる」。……日づけは、百年前だ。
                [clear, filter Film 600]
                ――百年前。小さな手が、最後の塔を、ぽんぽんとたたきました。「すぐもどるからね」。
                [unfilter Film 600]
                ハルノ：ねえ、シールを一枚、門に貼っていこうよ。
                ミモザ(Happy)：留守番の灯りだね。いいね、おまけでもう一枚！
                [still sand_castle, sound star]
                ――波が引くと、砂の城は、少しだけ胸をはって見えました。
                """
            ),
            new(
                "竜のおなかの星",
                Chapters.QuestCode(1, 10),
                true,
                """
                sea night lighthouse bgm_sea
                [uncover 200, sound rumble, shake 900, enter Bottom]
                波のみ竜ザブン(Disappointe)：げふっ。……だって、きらきらして、おいしそうだったんだ。
                ハルノ：おなか、冷たかったでしょう。星は、なめるものじゃないよ。
                波のみ竜ザブン(Question)：……返したら、また海が暗くなる。暗いのは、いやだ。
                ナギ：それなら、灯台を使って。一晩じゅう、きみの海を照らすから。
                [act Joy]
                波のみ竜ザブン(Happy)：……ほんと？　じゃあ、返す。はい。ちょっと、べたべただけど。
                [effect seal:0:120 seal, voice coo]
                ぷくり(Shy)：ぷく……。
                [wait 600, exit Bottom, sound fall]
                波のみ竜ザブン：
                ナギ(Question)：一枚だけ、白い紙がまじってる。……「もう少しだけ」？
                ハルノ(Pelloq)：星が言ってる。次は森だって。ページをめくる音のするほうへ！
                """
            ),
            new(
                "灯台の夜ふかし",
                Chapters.QuestCode(1, 11),
                false,
                """
                cape night lighthouse bgm_story
                [loop surf]
                ――灯台のふもとに、明るくなった海が広がっています。
                ナギ(Happy)：ザブンが、寝ている。おなかを上にして。
                [voice coo]
                ぷくり(Shy)：ぷく……すう……。
                ハルノ：ねえ、ナギ。森の星は、どうして本の中に落ちたんだろう？
                ナギ(Question)：読みかけの本は、口を開けているからね。星も、続きが気になったのかもしれない。
                [think]
                ハルノ：（続きが気になる星、かあ……。）
                [cover 1400, music fadeout]
                ――
                [place shore dawn stars, uncover 1400, music bgm_sea]
                ハルノ(Happy)：それ、すごくわかる。……よし、朝になったら出発！
                ナギ：もう朝だよ、ハルノ。
                """
            )
            {
                IsQuest = true,
            },
        ];

    /// <summary>
    /// The owl's question in 2-5 has three answers, and both wrong ones quote the right one,
    /// 「続きが気になるから」, so a new wording has to be entered in all three branches. ハルノ and シオリ take it
    /// up again after the bare ？, whatever was chosen. The three years without a flower in 2-1
    /// return in the owl's praise and prepare the blossom of 2-10.
    /// </summary>
    static Tale[] Woods =>
        [
            new(
                "だれも読み終えない森",
                Chapters.QuestCode(2, 1),
                false,
                """
                woods bgm_story
                [uncover 400, shout, near, sound page]
                シオリ：止まりなさい！
                トネリ(Happy)：ただいま、副長！　近道したら、ひと月かかっちゃった。
                シオリ：見回りは、朝のうちに終わる予定でした。……お客さまですか。
                シオリ：ここは栞の森。読みかけの本が、木になる森です。
                ハルノ(Question)：木になる？　じゃあ、読み終わったら？
                シオリ(Disappointe)：花がさきます。……もう三年、だれも見ていませんが。
                ナギ：みんな、途中で本を閉じてしまうんだね。
                [tint Black 800, sound swing]
                シオリ(Angry)：栞がぬかれるのです。どこまで読んだか、わからなくなる。犯人は、羽のある、大きな影。
                """
            ),
            new(
                "ふくろうの答え",
                Chapters.QuestCode(2, 5),
                true,
                """
                woods night fireflies bgm_story
                よふかしふくろう(Question)：最後の問いじゃ。人はなぜ、夜ふかしをする？
                ？昼寝をしたから
                [sound error]
                よふかしふくろう(Disappointe)：それは、わしじゃ。正解は「続きが気になるから」。
                ？続きが気になるから
                [sound decide, jump]
                よふかしふくろう(Happy)：正解！　三年めにして、はじめての正解じゃ！
                ？おなかがすいたから
                [sound error]
                よふかしふくろう(Angry)：食べたら寝なさい。正解は「続きが気になるから」。
                ？
                ハルノ(Happy)：わかる！　もう一ページだけ、ってやつだ！
                ヨイノ：ふふん。それ、あたしの専門。……ふあ。
                シオリ：続きが気になる。それなのに、この森では、だれも先へ進めない。
                [act Anger, near]
                シオリ(Angry)：やはり、許せません。
                """
            ),
            new(
                "最後のページ",
                Chapters.QuestCode(2, 10),
                true,
                """
                woods dusk bookmarks pages bgm_dusk
                栞ぬき竜パラリ(Disappointe)：だって、読み終わったら、いなくなるだろう。物語のみんなが。
                シオリ：……それで、栞をぬいたのですか。終わらせないために。
                [far, act Sad, music fadeout]
                栞ぬき竜パラリ(Disappointe)：最後のページが、こわいんだ。
                ハルノ：じゃあ、いっしょに読もう。こわいところは、声を合わせて。
                [still blossom, sound heal, music bgm_story]
                ――その日、森でいちばん古い木に、小さな花がさきました。
                [far]
                栞ぬき竜パラリ(Happy)：……終わったのに、いなくならない。ここに、いる。
                シオリ：ええ。だから、もう一度読めるのです。
                [sound page]
                ――最後のページの裏に、知らない字で、ひとこと。「もう少しだけ」。
                """
            ),
        ];
}
