/*
 * Holds the scripts that TowerContent.Fill turns into stories, each played before or after the
 * fight on a tenth floor of the first tower.
 */
namespace Tarvo.Server.Content;

/// <summary>The stories on the way up the first tower.</summary>
static class TowerTales
{
    /// <summary>
    /// Floor and After together make a story's code, so a pair may appear only once. Floor must be
    /// 10, 20, 30, 40 or 50: divided by ten it picks the quest table, and the first tower has five.
    /// The title and script are passed on unchanged.
    /// </summary>
    public static readonly (int Floor, bool After, string Title, string Script)[] All =
    [
        (
            10,
            false,
            "踊り場の番人",
            """
            tower night starfall bgm_story
            ウィスタ(Question)：十階の踊り場で、だれかが寝ています。
            トンカ：番人だな。起こさないように、そっと……
            [shake 700, sound rumble]
            ナギ(Panic)：ごめん。しっぽ、踏んじゃった。
            """
        ),
        (
            10,
            true,
            "羽根のおくりもの",
            """
            tower night starfall bgm_story
            ナギ：番人さん、羽根を一枚くれたよ。
            トンカ：ここから上は空気がうすい。一日にのぼれる階には、かぎりがあるんだ。
            ウィスタ(Happy)：くたびれたら、その羽根で、もうひとがんばりですね。
            """
        ),
        (
            50,
            false,
            "いちばん高い窓",
            """
            tower night starfall bgm_story
            トンカ：この扉のむこうが、てっぺんだ。
            [sound hammer]
            ウィスタ(Question)：石を積む音がします。まだ、塔をのばしているんでしょうか。
            ナギ：会いにいこう。もう星に届くよって、教えてあげなきゃ。
            """
        ),
        (
            50,
            true,
            "星に手が届く",
            """
            tower night starfall bgm_story
            ――窓を開けると、はがれかけた星が、すぐそこでゆれていました。
            [sound stick]
            ナギ(Happy)：ぺったん。……ほら、くっついた！
            トンカ：これで今夜は、館長も塔をのばさずに眠れるな。
            """
        ),
    ];
}
