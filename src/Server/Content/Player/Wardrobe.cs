/*
 * Holds fixed lists of decorations as tuples, with no logic of its own. An entry carries its texts
 * and, depending on the list, words or a rarity for its look. Hero numbers in Words and Faces
 * count from 1, as StickerContent does when it looks up a sticker's hero, and StickerContent reads
 * Faces to decide which seals bring a stamp.
 */
using Tarvo.Art;

namespace Tarvo.Server.Content;

/// <summary>What players decorate themselves with: titles, frames, cards, logos, stamps and rooms. Add new ones at the end.</summary>
static class Wardrobe
{
    /// <summary>
    /// About tells players in words how a title is earned, but the entry holds no condition that
    /// code could check. If the condition changes, the text must be changed by hand. The second to
    /// sixth titles follow chapters 1 to 5, and their Foil rises from R to UR.
    /// </summary>
    public static readonly IReadOnlyList<(string Name, string About, string Motif, Rarity Foil)> Titles =
    [
        ("星の貼り手", "はじめてシールを貼った人におくられる称号。", "shooting-star", Rarity.R),
        ("波を照らした人", "第1章をすべてクリアした証。", "lighthouse", Rarity.R),
        ("最後まで読む人", "第2章をすべてクリアした証。", "open-book", Rarity.SR),
        ("蝋をとかした手", "第3章をすべてクリアした証。", "candle", Rarity.SR),
        ("朝を連れてきた人", "第4章をすべてクリアした証。", "snowflake", Rarity.SSR),
        ("余白の友だち", "第5章をすべてクリアした証。", "blank-page", Rarity.UR),
        ("夜市の常連", "星ふる夜市で、店番を覚えてしまった人。", "lantern", Rarity.SR),
        ("みつろうの指", "みつろう祭で、百本灯した人。", "bee", Rarity.SR),
        ("どんとこい", "岩に「いい一発だ」と言わせた人。", "boulder", Rarity.SSR),
        ("塔のてっぺん", "星読みの塔で、いちばん高い窓を開けた人。", "tower", Rarity.UR),
        ("シールはかせ", "シール図鑑のすみずみまで知っている人。", "bookmark", Rarity.SSR),
        ("二度寝の名人", "あと五分を、だれよりも上手に使う人。", "pillow", Rarity.R),
        ("のり壺の友", "ふたの合言葉を教えてもらった人。", "glue-pot", Rarity.R),
        ("雲ぬい名人", "ほどけた雲を、きれいに縫った人。", "sewn-cloud", Rarity.SR),
        ("早起きインク", "朝いちばんに、ペンを持つ人。", "ink-pot", Rarity.R),
        ("一番星を見た人", "一番星に「見てたよ」と言ってあげた人。", "first-star", Rarity.SSR),
    ];

    /// <summary>
    /// Name and About are both strings, so the compiler won't notice if they are swapped. Nothing
    /// in an entry describes the look of its frame.
    /// </summary>
    public static readonly IReadOnlyList<(string Name, string About)> Frames =
    [
        ("木の額縁", "素朴な木の額縁。"),
        ("波もようの額縁", "ときどき、潮のにおいがする。"),
        ("若葉の額縁", "春になると、少しのびる。"),
        ("みつろうの額縁", "ひなたに置かないこと。"),
        ("雪の額縁", "さわっても、とけない。"),
        ("星くずの額縁", "暗いところで、そっと光る。"),
    ];

    /// <summary>
    /// Land is a row of words with spaces between them, as in Rooms: "market drum lanterns" holds
    /// three. Keep it last, since all three fields are strings.
    /// </summary>
    public static readonly IReadOnlyList<(string Name, string About, string Land)> Cards =
    [
        ("空色の台紙", "晴れた日の色。", "clouds"),
        ("夕焼けの台紙", "帰り道の色。", "meadow dusk road"),
        ("真夜中の台紙", "ひみつの話をする色。", "roofs constellations"),
        ("白紙の台紙", "これから、なんでも貼れる。", "shore pencil boat"),
        ("森の台紙", "木もれ日つき。", "woods"),
        ("お祭りの台紙", "太鼓の音がしそう。", "market drum lanterns"),
    ];

    /// <summary>
    /// Each Livery has four words, of which the first is the motif. The hyphen in "shooting-star"
    /// keeps it a single word. Names may recur in other lists: 星の貼り手 is a title as well as a logo,
    /// so a name alone doesn't identify an item.
    /// </summary>
    public static readonly IReadOnlyList<(string Name, string About, string Livery)> Logos =
    [
        ("星の貼り手", "旅のはじまりに押すスタンプ。", "shooting-star indigo gold askew"),
        ("白紙の海", "波の形のロゴ。", "wave indigo aqua leaning"),
        ("栞の森", "木もれ日の形のロゴ。", "tree green lime ribbon"),
        ("みつろうの谷", "蜂の形のロゴ。", "bee brown gold plaque"),
        ("ひつじ雲の雪原", "くしゃみの形のロゴ。", "snowflake teal paper brush"),
        ("星ふる夜市", "提灯の形のロゴ。", "lantern wine gold plaque"),
    ];

    /// <summary>The land that a room shows is part of its asset's name.</summary>
    public static readonly IReadOnlyList<(string Name, string Land)> Rooms =
    [
        ("灯台のある岬", "cape lighthouse"),
        ("ひだまりの原っぱ", "meadow tree flowers"),
        ("夕暮れの書庫", "library dusk"),
        ("提灯横丁の二階", "balcony"),
        ("雪あかりの小屋", "snow night cabin snowfall"),
        ("星のよく見える屋根", "roofs telescope constellations"),
    ];

    /// <summary>Stamps with words, and their speaker: a hero by number, or 0 for ぷくり. Those in <see cref="Faces"/> have no words.</summary>
    public static readonly IReadOnlyList<(string Text, int Hero, Mood Mood)> Words =
    [
        ("よろしく！", 1, Mood.Wink),
        ("ありがとう", 10, Mood.Joy),
        ("やったね！", 4, Mood.Joy),
        ("ごめんね", 7, Mood.Sad),
        ("おつかれさま", 13, Mood.Calm),
        ("ぺったん！", 8, Mood.Shout),
        ("まかせて", 2, Mood.Cool),
        ("たすけて〜", 39, Mood.Panic),
        ("ぷくっ！", 0, Mood.Joy),
        ("またあした", 3, Mood.Smile),
        ("すごい！", 18, Mood.Gasp),
        ("あと五分……", 5, Mood.Calm),
    ];

    /// <summary>Numbers of the heroes who have a stamp.</summary>
    public static readonly int[] Faces = [1, 2, 4, 5, 12, 21, 25, 29, 32, 39];
}
