/*
 * Holds the tutorial's script as two independent lists, and turns one story at a time into rows.
 * LessonContent.Fill reads Talks in order and numbers the steps from 1, so inserting or moving an
 * entry renumbers the steps after it. It splits a step at line breaks and parses each line as
 * star, then bracketed hint, then name, then words; a line without words throws. Any full-width
 * colon ends a name, so spoken text can't contain one. "(Out)" slides a speaker out only after an
 * earlier line of the same step brought him in, as with ナギ in the second step; otherwise he slides
 * in.
 */
namespace Tarvo.Server.Content;

/// <summary>The tutorial on the islands: three stories, and ハルノ's lines at each step between them.</summary>
static class Lessons
{
    /// <summary>In the format of <see cref="Tales"/>.</summary>
    public static readonly IReadOnlyList<(string Title, string Script)> Stories =
    [
        (
            "紙の舟にのって",
            """
            shore night pier boat bgm_sea
            [loop surf, sound land]
            ――折り紙の舟が、こつん、と桟橋に当たりました。
            [enter Right]
            ハルノ(Question)：あれ？　お客さん？　こんな時間に、めずらしい！
            ナギ：舟がぬれている。ずいぶん遠くから来たんだね。
            [jump, sound jump]
            ハルノ(Happy)：ようこそ、白紙の海へ！　わたしはハルノ。はがれたものを、貼る人！
            ナギ：ぼくはナギ。このくにの夜空では、ときどき星がはがれて、落ちてくるんだ。
            [sound star]
            ハルノ(Happy)：その光をシールにうつして、集めてるの。きみも、いっしょにどう？
            [enter Bottom, voice chirp, shake 700, sound rumble, music fadeout]
            ぷくり(Panic)：ぷくくっ！
            ナギ(Question)：……海のほうで、なにか動いた。ふたりとも、下がって。
            [act Other, filter Focus 0, sound swing]
            ハルノ：だいじょうぶ。見てて、シールってこう使うの！
            """
        ),
        (
            "はじめての相談",
            """
            shore night pier boat bgm_sea
            [loop surf, act Joy]
            ハルノ(Happy)：ふう！　どう？　星の光をうつしたシールは、みんなの力になるんだよ。
            ナギ：でも、まだ向こうに残っている。クラゲが、星を一枚のみこんだんだ。
            [enter Top, sound land]
            トネリ：近道なら、まかせて！　……たぶん、こっちだ。
            [enter Right, sound jump]
            ミモザ(Happy)：わたしも行くー！　お店は、となりの猫にまかせてきた！
            ハルノ：四人そろったね。じゃあ、だれがどこに立つか、決めてくれる？
            [enter Left, voice coo]
            ぷくり(Happy)：ぷくっ！
            """
        ),
        (
            "最初の一枚",
            """
            shore dawn stars bgm_sea
            [loop surf, sound star]
            トネリ(Happy)：あった！　星のかけらだ。ほら、きみの足もと！
            ハルノ：そっと拾って。まだ、あたたかいから。……ほら、光がうつっていく。
            [flash White 1200, sound seal]
            ――かけらの光が、まっしろな紙の上で、小さな絵になりました。
            ミモザ(Happy)：シールだ！　とれたての、ぴっかぴか！
            ナギ：それは、きみの一枚だ。拾った人が、最初に貼ることになっている。
            [jump, sound page]
            ハルノ(Happy)：図鑑を開いて。まっさらなページに、ぺたっ、とね！
            """
        ),
    ];

    /// <summary>The rows of a single story.</summary>
    public static Tables TablesOfStory(int index, DateTimeOffset now)
    {
        // The index counts from 0, unlike the steps of the talks, and one outside the list throws
        // here, before any row is made. The tables are new for each call, so the rows of one story
        // never mix with those of another or with the tables that LessonContent fills.
        var (tables, (title, script)) = (new Tables(now), Stories[index]);
        // The code counts from 1 and is padded to four digits: index 0 gives story_tutorial_0001
        // and index 2 gives story_tutorial_0003. It depends only on the position in the list, so
        // reordering the stories puts other text under the same codes.
        TaleContent.Add(tables, $"story_tutorial_{index + 1:D4}", TaleContent.MainShelf, title, script);
        // Add puts its rows into the tables it is given, so they have to be returned only after
        // that call.
        return tables;
    }

    /// <summary>
    /// The lines of each step, from 1. ハルノ speaks unless a name comes before a colon; after a name with "(Out)", the speaker leaves. A star
    /// points at the subject of the step, "[code]" shows a picture of the hints, and "／" breaks the line.
    /// </summary>
    public static readonly IReadOnlyList<string> Talks =
    [
        """
            まずは、わたしたちの番！／そこで見ててね。
            ありがと、ナギ！　次はシールの出番。／並べておくと、ひとりでに力を貸してくれるの。
            力がたまった！　いくよ、とっておきの奥義！
            """,
        $"""
            出かける前に、パーティを決めよう。
            *これから会う相手は「敵の情報」でわかるよ。／今日は、青いクラゲと緑のカニ！
            [{LessonContent.ElementTips}]ナギ：属性には、相性がある。／赤は緑に、緑は青に、青は赤に強いんだ。
            ナギ(Out)：――先に行って、／灯りをつけておくからねー！
            *だれを連れていくか迷ったら、／「おまかせ」を押してみて。
            *クラゲの青に強いのは……そう、「緑」！
            *これでよし。「編成する」を押してね。
            """,
        """
            トネリ：いい並びだ！／前で守って、まんなかで攻めて、後ろでいやす。
            トネリ(Out)：――先頭は、まかせろー！／……おーい、クラゲは、どっちだー？
            *じゃあ、「出発」！
            """,
        """
            みんな、自分で考えて動くよ。／きみは、どっしり見ていて。
            ここぞというときだけ、／声をかけてくれればいいの。
            """,
        """
            *ぷくり：ぷくっ、ぷくくっ！／（いま、シールが力を貸してくれたよ！）
            """,
        """
            *「奥義ポイント」が、ひとつたまったね！／これで奥義が出せるよ。
            *緑のカニには、赤のわたしの出番！／下にある顔を上へ引っぱって、離してみて。
            """,
        """
            ここが、シール図鑑。／集めた星を、みんなここに貼っていくの。
            *これが、さっききみが拾った一枚。／空いているところも、いつかいっぱいにしようね！
            """,
        """
            そういえば、まだ名前を聞いてなかった！
            なんて呼べばいい？
            """,
        """
            さん、だね。／うん、いい名前！
            これからよろしくね。／星は、まだまだたくさん落ちてるよ！
            """,
        """
            ここが、きみのホーム。／旅は、いつもここからはじまるよ。
            *まずは仲間をさがそう。／「ガチャ」を押してみて。
            """,
        """
            ガチャを引くと、／新しい仲間や、シールに会えるの。
            *最初の10回は、わたしからのプレゼント！
            """,
        """
            にぎやかになったね！／仲間もシールも、連れていってあげて。
            「プレゼント」も届いてるから、／あとで開けてみてね。
            *続きは「クエスト」から。／だいじょうぶ。はがれたら、また貼ろう！
            """,
    ];
}
