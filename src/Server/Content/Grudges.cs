/*
 * Describes the returning bosses as fixed data: texts, land, waves and a scene for each. It holds
 * no logic, and everything that reads All shares the same arrays.
 */
namespace Tarvo.Server.Content;

/// <summary>The bosses of the story's chapters, in their order, as they come back.</summary>
static class Grudges
{
    /// <param name="Waves">Of the boss's two helpers, then of the boss. Who comes last stands for the quest.</param>
    /// <param name="Script">Played at the first visit.</param>
    public sealed record Grudge(string Title, string About, string Land, string[] Waves, string Script)
    {
        /// <summary>The first box opens all harder stages at once.</summary>
        public bool OpensAll { get; init; }
    }

    /// <summary>
    /// Each entry has three wave strings, and their order matters: the two helpers stand before the
    /// boss. Within a string the order matters too, since the last number stands for the quest,
    /// such as 31 in "7 9 7 / 7 31". OpensAll stays false unless an entry sets it, as only the
    /// second does. The closing quotes of a script set how much indentation is cut from its lines,
    /// so a line that starts further left does not compile.
    /// </summary>
    public static readonly Grudge[] All =
    [
        new(
            "ザブンのおかわり",
            "「もう一枚だけ、なめさせて」。海の主が、また口を開けた。",
            "sea storm breaker",
            ["7 9 7 / 7 31", "9 37 9 / 9 9 21", "7 9 / 4"],
            """
            shore bgm_story
            ウィスタ(Question)：海のむこうに、岩が三つ浮いています。
            トンカ：ザブンだ。子分をふたり連れて、宝箱に鎖までかけてやがる。
            ナギ：鎖は三本。ひとりに勝つたび、一本はずれるみたい。
            ウィスタ(Happy)：どこから挑んでもいいんですね。箱が開いたら、もっと強いザブンにも会えますよ。
            """
        ),
        new(
            "パラリの続編",
            "「続きが読みたい」。ないなら書こう、と竜は言った。",
            "woods dusk inkwell tome",
            ["17 8 17 / 5 5", "20 15 20 / 3 3 15", "8 20 / 16"],
            """
            woods_dusk bgm_story
            ナギ：パラリから手紙だよ。「続編を書いた。きみたちが負ける話だ」。
            ウィスタ(Panic)：全三巻、と書いてあります！
            トンカ：上等だ。一巻の箱を開けりゃ、残りの二巻はどっちから読んでもいいんだろ。
            """
        )
        {
            OpensAll = true,
        },
        new(
            "ロウザンの棚おろし",
            "帳簿が一枚あわない。大番頭は、勝つまで店を閉めないつもりだ。",
            "valley ember lanterns stall",
            ["25 11 25 / 24 24", "18 22 18 / 11 11 25", "25 24 / 26"],
            """
            valley_ember bgm_story
            ――谷じゅうのろうそくが、夜どおし燃えています。
            トンカ：ロウザンの帳簿に「貸し、一敗」とあるそうだ。取り立てにくるぞ。
            ナギ(Happy)：じゃあ、二敗に書きかえてあげよう。
            """
        ),
        new(
            "ドドウの二度寝",
            "春まで眠るはずだった。寝返りひとつで、山がひとつ動く。",
            "snow ice boulder",
            ["21 37 21 / 19 19", "33 19 33 / 21 21 31", "21 37 / 28"],
            """
            snow bgm_story
            ウィスタ(Question)：地鳴りでしょうか。ずいぶん規則正しいですけど。
            トンカ：ドドウのいびきだ。夢のなかで、この前の続きをやってるらしい。
            ナギ(Panic)：寝ぼけてるほうが強いなんて、聞いてないよ！
            """
        ),
        new(
            "ホウロの延滞者名簿",
            "名簿のいちばん上に、なぜかきみの名前がある。",
            "library starless tome clock",
            ["13 20 13 / 20", "34 36 34 / 36 23", "20 20 / 32"],
            """
            library night bgm_story
            ウィスタ：夜の図書館から督促状です。返却期限を、百年すぎているそうです。
            ナギ(Question)：百年？　まだ生まれてないよ。
            トンカ：館長は、遊び相手がほしいだけさ。顔を見せにいこう。
            """
        ),
    ];
}
