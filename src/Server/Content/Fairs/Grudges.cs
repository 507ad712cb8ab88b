using Rule = Tarvo.Data.Enum.Shared.QuestEnum.RULE_KIND;

namespace Tarvo.Server.Content;

/// <summary>The returning bosses of the story's chapters, in order.</summary>
static class Grudges
{
    /// <param name="Role">What the boss is at home. Its quests are named after that, since the title is shown before them.</param>
    /// <param name="Waves">The waves of the boss's two helpers, then of the boss. The last one represents the quest.</param>
    /// <param name="Script">Played at the first visit.</param>
    public sealed record Grudge(string Title, string Role, string About, string Land, string[] Waves, string Script)
    {
        /// <summary>Whether the first box opens all harder stages at once.</summary>
        public bool OpensAll { get; init; }

        /// <summary>The boss's rule for parties in its hardest stage; null if it can be beaten only once there.</summary>
        public Terms? Terms { get; init; }
    }

    /// <param name="Value">The element, or the kind of weapon, that is counted.</param>
    /// <param name="Hero">The number of the hero who has to be in the party.</param>
    public sealed record Terms(string Words, Rule Kind, int Amount, int Value = 0, int Hero = 0);

    public static readonly Grudge[] All =
    [
        new(
            "ザブンのおかわり",
            "海の主",
            "「もう一枚だけ、なめさせて」。海の主が、また口を開けた。",
            "sea storm breaker",
            ["7 9 7 / 7 31", "9 37 9 / 9 9 21", "7 9 / 4"],
            """
            shore bgm_story
            ウィスタ(Question)：海のむこうに、岩が三つ浮いています。
            トンカ：ザブンだ。子分をふたり連れて、宝箱に鎖までかけてやがる。
            ナギ：錠は三つ。ひとりに勝つたび、ひとつはずれるみたい。
            ウィスタ(Happy)：どこから挑んでもいいんですね。箱が開いたら、もっと強いザブンにも会えますよ。
            """
        )
        {
            Terms = new("青属性のユニットは4人まで", Rule.UNIT_ATTRIBUTE_BELOW, 4, (int)UnitEnum.ELEMENT.Blue),
        },
        new(
            "パラリの続編",
            "森の竜",
            "「続きが読みたい」。ないなら書こう、と竜は言った。",
            "woods dusk inkwell tome",
            ["17 8 17 / 5 5", "20 15 20 / 3 3 15", "8 20 / 16"],
            """
            woods_dusk bgm_story
            [sound page]
            ナギ：パラリから手紙だよ。「続編を書いた。きみたちが負ける話だ」。
            ウィスタ(Panic)：全三巻、と書いてあります！
            トンカ：上等だ。一巻の箱を開けりゃ、残りの二巻はどっちから読んでもいいんだろ。
            """
        )
        {
            OpensAll = true,
            Terms = new("魔術のユニットが1人以上必要です", Rule.UNIT_KIND_ABOVE, 1, (int)UnitEnum.KIND.Magic),
        },
        new(
            "ロウザンの棚おろし",
            "谷の大番頭",
            "帳簿が一枚あわない。大番頭は、勝つまで店を閉めないつもりだ。",
            "valley night lanterns stall",
            ["25 11 25 / 24 24", "18 22 18 / 11 11 25", "25 24 / 26"],
            """
            valley night candles stars bgm_story
            ――谷じゅうのろうそくが、夜どおし燃えています。
            トンカ：ロウザンの帳簿に「貸し、一敗」とあるそうだ。取り立てにくるぞ。
            ナギ(Happy)：じゃあ、二敗に書きかえてあげよう。
            """
        )
        {
            Terms = new("パーティの合計コストは130まで", Rule.TOTAL_COST_BELOW, 130),
        },
        new(
            "ドドウの二度寝",
            "雪山の竜",
            "春まで眠るはずだった。寝返りひとつで、山がひとつ動く。",
            "snow boulder",
            ["21 37 21 / 19 19", "33 19 33 / 21 21 31", "21 37 / 28"],
            """
            snow bgm_story
            [uncover 400, shake 1400, sound rumble]
            ウィスタ(Question)：地鳴りでしょうか。ずいぶん規則正しいですけど。
            トンカ：ドドウのいびきだ。夢のなかで、この前の続きをやってるらしい。
            ナギ(Panic)：寝ぼけてるほうが強いなんて、聞いてないよ！
            """
        )
        {
            // She joins the player in his chapter.
            Terms = new("ハクアが必要です", Rule.UNIT_CODE_ALL_INCLUDE, 1, Hero: 21),
        },
        new(
            "ホウロの延滞者名簿",
            "夜の館長",
            "名簿のいちばん上に、なぜかきみの名前がある。",
            "library starless tome clock",
            ["13 20 13 / 20", "34 36 34 / 36 23", "20 20 / 32"],
            """
            library starless bgm_story
            [sound page]
            ウィスタ：夜の図書館から督促状です。返却期限を、百年すぎているそうです。
            ナギ(Question)：百年？　まだ生まれてないよ。
            トンカ：館長は、遊び相手がほしいだけさ。顔を見せにいこう。
            """
        ),
    ];
}
