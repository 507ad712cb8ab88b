/*
 * Holds the neighbours' script and picks what they say next. The script is written as text blocks,
 * which Lines parses into Line records once, when the static fields are initialised. AnswerTo
 * replies to a player's message and NextTalk starts a conversation; both leave the choice to
 * Fresh, which compares the candidates with the messages their caller passes in. Nothing is
 * remembered here between calls, so variety depends on that history being complete and oldest
 * first.
 */
using Tarvo.Server.World;

namespace Tarvo.Server.Chat;

/// <summary>
/// The neighbours' lines. A line is "name：words", or a stamp's name in brackets; {0} is the player who gets the answer. Each neighbour has
/// a way of speaking: ほしねこ is lively, なみのすけ an old salt, ゆきびより gentle, もりこ knows everything, あめ屋 sells, and くもうさぎ has only just started.
/// </summary>
static class Smalltalk
{
    /// <summary>
    /// A line has either words or a stamp, not both. The stamp is kept by name, and Neighbours
    /// looks up its code when the line is said.
    /// </summary>
    public sealed record Line(Rivals.Rival Who, string Words, string Stamp);

    /// <summary>Half of the conversations fit into this many messages, so the others can still come in any order.</summary>
    const int Remembered = 20;

    /// <summary>If a message has several topics, the first one here gets the answer.</summary>
    static readonly (string[] Words, IReadOnlyList<Line> Answers)[] _topics =
    [
        (
            ["はじめまして", "初心者", "始めた", "はじめた"],
            Lines(
                """
                ほしねこ：{0}さん、ようこそ！　広場のベンチ、あいてるよ！
                くもうさぎ：わあ、おなじだ！　わたしも始めたばかりです、{0}さん。
                なみのすけ：よう来たのう、{0}どの。まずは桟橋で腕だめしじゃ。
                """
            )
        ),
        (
            ["おはよう", "こんにちは", "こんばんは", "やあ", "ただいま", "よろしく"],
            Lines(
                """
                ほしねこ：{0}さん、やっほー！　今日もぺたぺた日和だね！
                ゆきびより：いらっしゃい、{0}さん。お茶、いれたところですよ。
                あめ屋：へい、いらっしゃい！　あ、お客さんじゃなくて{0}さんか。
                なみのすけ：おお、{0}どの。いい風が吹いとるぞ。
                """
            )
        ),
        (
            ["おやすみ", "落ちます", "またね", "またあした", "ばいばい"],
            Lines(
                """
                ゆきびより：おやすみなさい、{0}さん。いい星が見られますように。
                ほしねこ：[またあした]
                くもうさぎ：{0}さん、またね！　わたしは、あと五分だけ……。
                """
            )
        ),
        (
            ["ありがと", "感謝", "助かった", "たすかった"],
            Lines(
                """
                もりこ：どういたしまして。知識は、貼って広めるものですから。
                ほしねこ：えへへ、いいってことよ！
                あめ屋：お礼は、りんごあめ一本で。……冗談ですよ？
                """
            )
        ),
        (
            ["ガチャ", "引いた", "出た", "当たった"],
            Lines(
                """
                ほしねこ：なになに、だれが出たの！？
                くもうさぎ：いいなあ……。わたしは、昨日も今日もパンの夢でした。
                あめ屋：引く前に耳をすますと、ページの音がするんですよ。しません？
                もりこ：ポイントの交換も、お忘れなく。200で仲間が選べます。
                """
            )
        ),
        (
            ["負け", "勝てない", "倒せない", "ボス", "強い"],
            Lines(
                """
                もりこ：属性を見直してみては？　赤は緑に、緑は青に、青は赤に強いです。
                なみのすけ：後衛にいやし手を入れてみい。長い航海には、薬箱が要る。
                ゆきびより：シールのリンク、試してみました？　同じテーマを3枚です。
                ほしねこ：だいじょうぶ！　わたしなんて、金庫に七回のまれたよ！
                """
            )
        ),
        (
            ["シール", "アルバム", "図鑑", "かさね"],
            Lines(
                """
                ゆきびより：わたしは、貼る前にいちど、光にすかして見ます。きれいですよ。
                もりこ：図鑑がうまると、全員の力が上がります。集めて損はありません。
                ほしねこ：{0}さんのいちばんのお気に入り、プロフィールで見せて！
                """
            )
        ),
        (
            ["イベント", "夜市", "お祭り", "祭り"],
            Lines(
                """
                あめ屋：木札は期間中に使いきってくださいね。終わると、ただの焚きつけです。
                ほしねこ：太鼓の音がすると、しっぽが勝手に動いちゃう。
                なみのすけ：祭りの夜は、クラゲまで浮かれとるわい。
                """
            )
        ),
        (
            ["かわいい", "好き", "推し", "すき"],
            Lines(
                """
                くもうさぎ：わかります！　わたしは、ねぼうする天使さんが他人と思えなくて。
                ほしねこ：わかるー！　三時間は語れる！
                ゆきびより：好きなものの話をしている人は、いい声になりますね。
                """
            )
        ),
        (
            ["？", "?", "教えて", "どうやって", "どこ"],
            Lines(
                """
                もりこ：画面の名前のとなりの「？」に、くわしく書いてありますよ。
                なみのすけ：わしにわかるのは、風向きと、昼めしの時間だけじゃ。
                ほしねこ：うーん……もりこさん、出番です！
                くもうさぎ：それ、わたしも知りたいです、{0}さん！
                """
            )
        ),
    ];

    /// <summary>
    /// Answers for a text in which no topic's word occurs, so they have to fit anything.
    /// </summary>
    static readonly IReadOnlyList<Line> _others = Lines(
        """
        ほしねこ：ほうほう。それでそれで？
        なみのすけ：ふむ。若いのに、深いことを言うのう。
        ゆきびより：ふふ。{0}さんらしいですね。
        あめ屋：その話、りんごあめ三本ぶんの値打ちがありますよ。
        くもうさぎ：メモしました！　……あれ、ペンのインクが出てない。
        もりこ：興味ぶかいですね。栞をはさんでおきます。
        """
    );

    /// <summary>
    /// Answers to a message with a stamp, whichever stamp it is.
    /// </summary>
    static readonly IReadOnlyList<Line> _stamps = Lines(
        """
        ほしねこ：[ぺったん！]
        ゆきびより：[よろしく！]
        くもうさぎ：[すごい！]
        あめ屋：[ぷくっ！]
        """
    );

    /// <summary>The neighbours' conversations among themselves.</summary>
    public static readonly IReadOnlyList<IReadOnlyList<Line>> Talks =
    [
        Lines(
            """
            くもうさぎ：あの、星って、どっちが表ですか？
            もりこ：光っているほうです。
            くもうさぎ：両方光ってます……。
            なみのすけ：なら、好きなほうが表じゃ。
            """
        ),
        Lines(
            """
            ほしねこ：塔の十三階で、自分の影に負けた。
            もりこ：それは「わすれんぼ影」です。だれの影か、自分でも思い出せないとか。
            ほしねこ：じゃあ、わたしの影かも。つまり、わたしが強すぎたってこと？
            ゆきびより：そういうことに、しておきましょう。
            """
        ),
        Lines(
            """
            あめ屋：りんごあめ、あと一本！　あと一本だよ！
            なみのすけ：その「あと一本」、朝から聞いとるぞ。
            あめ屋：毎回、ちがう一本です。
            """
        ),
        Lines(
            """
            ゆきびより：ナギさんの灯台に、お茶を持っていきました。
            ほしねこ：絆レベル上がった？
            ゆきびより：ええ。泳げないこと、こっそり教えてくれました。
            もりこ：それは、ここで言ってはいけないのでは。
            ゆきびより：……あ。
            """
        ),
        Lines(
            """
            くもうさぎ：のり壺のふたが、開きません！
            なみのすけ：合言葉は言うたか？
            くもうさぎ：「ひらけ」？
            なみのすけ：「ぺったん」じゃ。
            くもうさぎ：開きました！
            """
        ),
        Lines(
            """
            もりこ：リンクの研究が進みました。同じテーマの3枚は、となり同士でなくても働きます。
            ほしねこ：さすが、もりこ先生！
            もりこ：なお、研究に使ったおやつ代は、あめ屋さんに請求します。
            あめ屋：なんで！？
            """
        ),
        Lines(
            """
            ほしねこ：おつかいに出した仲間が、歌いながら帰ってきた。
            ゆきびより：大成功ですね。
            ほしねこ：歌詞が、ずっと「ぷくっ」なの。頭からはなれない。
            あめ屋：[ぷくっ！]
            """
        ),
        Lines(
            """
            なみのすけ：今夜の風なら、島がもうひとつ見えるかもしれん。
            くもうさぎ：島って、動くんですか？
            なみのすけ：動くとも。紙じゃからな。
            """
        ),
        Lines(
            """
            ゆきびより：今日の無料ガチャ、もう引きました？
            ほしねこ：あっ、忘れてた！
            くもうさぎ：わたしも。教えてくれて助かります。
            もりこ：いま引いてきました。また、のり壺でした。
            """
        ),
    ];

    /// <summary>
    /// Answers still contain {0} here, since only AnswerTo fills in a name. The list is built anew
    /// on each access.
    /// </summary>
    public static IEnumerable<Line> All =>
        [.. _topics.SelectMany(topic => topic.Answers), .. _others, .. _stamps, .. Talks.SelectMany(talk => talk)];

    /// <param name="said">The room's messages, oldest first.</param>
    public static Line AnswerTo(MessageDTO message, IReadOnlyList<MessageDTO> said, Random random)
    {
        // A stamp decides before any text. Otherwise the order of _topics does: "おはよう！ガチャ引いた？"
        // contains words of three topics and gets a greeting, and the question marks come last so
        // that a question about a known theme gets that theme's answer. If nothing matches,
        // FirstOrDefault gives a tuple whose Answers is null, the pattern fails, and _others is
        // used.
        var answers =
            message.StampCode.Length > 0 ? _stamps
            : _topics.FirstOrDefault(topic => topic.Words.Any(message.Content.Contains)) is { Answers: { } known } ? known
            : _others;
        // The name has to be filled in before Fresh compares, because the room's messages contain
        // the finished text. The same answer to a player of another name therefore counts as new.
        return Fresh(
            answers.Select(line => line with { Words = line.Words.Replace("{0}", message.PlayerName) }),
            line => line,
            said,
            random
        );
    }

    /// <param name="said">The room's messages, oldest first.</param>
    public static IReadOnlyList<Line> NextTalk(IReadOnlyList<MessageDTO> said, Random random) =>
        Fresh(Talks, static talk => talk[0], said, random);

    /// <summary>Picks one that hasn't been said lately, at random; if there is none, the one said longest ago.</summary>
    static T Fresh<T>(IEnumerable<T> choices, Func<T, Line> opening, IReadOnlyList<MessageDTO> said, Random random)
    {
        // Players' messages count towards this limit too. Neighbours appends up to six openings
        // from any room to the history, so for a conversation these take the last places and leave
        // at least 14 to the room's own messages.
        var lately = said.TakeLast(Remembered).Select(static message => message.Content).ToList();
        // Shuffle works in place, so it gets a copy; Talks itself must keep its order.
        T[] shuffled = [.. choices];
        random.Shuffle(shuffled);
        // LastIndexOf gives -1 for words not said lately, which beats any real index, and among
        // equals the first in shuffled order wins. With indexes 7, -1 and -1, one of the last two
        // is picked at random; with 7, 2 and 15, the one at 2. The choices must not be empty, or
        // the result is null.
        return shuffled.MinBy(choice => lately.LastIndexOf(opening(choice).Words))!;
    }

    /// <summary>
    /// Each line of the text needs a full-width colon, and only the first one splits, so words may
    /// contain more. Lines must end in a bare \n: a \r would stay in the words and shift the cut at
    /// a stamp's closing bracket.
    /// </summary>
    static IReadOnlyList<Line> Lines(string text) =>
        [
            .. text.Split('\n')
                .Select(line => line.Split('：', 2))
                .Select(parts =>
                {
                    // The name must be exactly that of a rival. First throws otherwise, and as
                    // this runs in static initialisers, one misspelt name makes the whole class
                    // unusable.
                    var (who, words) = (Rivals.All.First(rival => rival.Name == parts[0]), parts[1]);
                    // "[またあした]" becomes the stamp またあした without its brackets, which must equal the
                    // Name of a StampMaster row.
                    return words[0] == '[' ? new Line(who, "", words[1..^1]) : new Line(who, words, "");
                }),
        ];
}
