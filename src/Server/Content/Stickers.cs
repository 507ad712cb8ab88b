/*
 * Keeps the sticker album as one fixed list, from which other content takes its seals by number.
 * No entry stores its own number: it is the index in the list plus one, so moving or removing an
 * entry changes what later numbers mean. ChapterContent walks the list, picks stickers by family
 * and hands their numbers out as drops of the quests.
 */
using Family = Tarvo.Data.Enum.Share.SealEnum.UNIT_CATEGORY;
using Kind = Tarvo.Data.Enum.Share.SealEnum.KIND;
using Rarity = Tarvo.Data.Enum.Share.SealEnum.RARITY;

namespace Tarvo.Server.Content;

/// <summary>
/// The seals: stickers that hold a small piece of the islands. New ones go to the end: their place is their number. A head
/// seal may show a hero, by number; each hero has at most one.
/// </summary>
static class Stickers
{
    /// <summary>
    /// Hero is a hero's number, not the sticker's: the fourth sticker shows hero 5 and the last one
    /// hero 7. The default 0 means that no hero is shown, as heroes count from 1.
    /// </summary>
    public sealed record Sticker(string Name, string Kana, Family Family, Kind Kind, Rarity Rarity, string About, int Hero = 0);

    /// <summary>
    /// Families need not stay together: the list begins with heads, and yet its last entry is a
    /// head again, because it was added at the end and so has number 22. Put among the other heads,
    /// it would have made the first angel 6 instead of 5 and shifted the drops that
    /// ChapterContent.SealsOfQuests deals out by position.
    /// </summary>
    public static readonly IReadOnlyList<Sticker> All =
    [
        new("綴り手ハルカ", "つづりてはるか", Family.Head, Kind.Offense, Rarity.SR, "最初のページに貼られた一枚。", 1),
        new("灯台守ソウタ", "とうだいもりそうた", Family.Head, Kind.Defense, Rarity.SR, "灯りは今夜も消えない。", 2),
        new("薬売りミツバ", "くすりうりみつば", Family.Head, Kind.Intellect, Rarity.SR, "四枚目の葉はおまけです。", 3),
        new("仕立て屋シオン", "したてやしおん", Family.Head, Kind.Special, Rarity.SSR, "影の寸法、測ります。", 5),
        new("雲ぬいの天使", "くもぬいのてんし", Family.Angel, Kind.Offense, Rarity.R, "ほどけた雲をちくちく縫う。"),
        new("朝刊の天使", "ちょうかんのてんし", Family.Angel, Kind.Intellect, Rarity.R, "よい知らせだけを配りたい。"),
        new("消しゴムの天使", "けしごむのてんし", Family.Angel, Kind.Defense, Rarity.R, "まちがいを、なかったことにしてくれる。"),
        new("栞の天使", "しおりのてんし", Family.Angel, Kind.Special, Rarity.SR, "続きは、また明日。"),
        new("虹刷りの天使", "にじずりのてんし", Family.Angel, Kind.Offense, Rarity.SSR, "七色の版を一度も違えたことがない。"),
        new("インク壺の悪魔", "いんくつぼのあくま", Family.Devil, Kind.Offense, Rarity.R, "大事なページほど、こぼしたくなる。"),
        new("しめきりの悪魔", "しめきりのあくま", Family.Devil, Kind.Special, Rarity.R, "足音だけが近づいてくる。"),
        new("折りぐせの悪魔", "おりぐせのあくま", Family.Devil, Kind.Defense, Rarity.R, "ページの角が気になってしかたない。"),
        new("うわさの悪魔", "うわさのあくま", Family.Devil, Kind.Intellect, Rarity.SR, "ここだけの話を、島じゅうで。"),
        new("真夜中の悪魔", "まよなかのあくま", Family.Devil, Kind.Offense, Rarity.SSR, "夜食をすすめる声がやさしい。"),
        new("貝がらのお守り", "かいがらのおまもり", Family.Amulet, Kind.Defense, Rarity.R, "耳にあてると、帰り道が聞こえる。"),
        new("松ぼっくりのお守り", "まつぼっくりのおまもり", Family.Amulet, Kind.Offense, Rarity.R, "転んでも、かならず立つ。"),
        new("しずくのお守り", "しずくのおまもり", Family.Amulet, Kind.Intellect, Rarity.R, "泣いた日の分だけ、光る。"),
        new("歯車のお守り", "はぐるまのおまもり", Family.Amulet, Kind.Special, Rarity.SR, "止まった時間をそっと押す。"),
        new("一番星のお守り", "いちばんぼしのおまもり", Family.Amulet, Kind.Intellect, Rarity.SSR, "願いごとは、ひとつだけ覚えている。"),
        new("紙ふうせん", "かみふうせん", Family.Helper, Kind.Intellect, Rarity.R, "息を吹きこむと、少しだけ軽くなる。"),
        new("迷子の手紙", "まいごのてがみ", Family.NextGen, Kind.Special, Rarity.SR, "宛名がにじんで、まだ旅の途中。"),
        new("白紙の歌姫", "はくしのうたひめ", Family.Head, Kind.Intellect, Rarity.UR, "歌い出しは、いつも「おはよう」。", 7),
    ];
}
