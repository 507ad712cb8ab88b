/*
 * Holds the heroes as one fixed list of immutable records, which the content builders turn into
 * table rows. Nothing is computed here, but the fields decide much elsewhere: the role picks bond
 * gifts and talents, the stars set the first star row and the place of the bond quest, and the
 * element picks the inks that upgrades cost. BondContent makes a unit code from the index in the
 * list plus one, so inserting, removing or moving an entry renumbers the heroes after it, along
 * with the codes built on them.
 */
using Element = Tarvo.Data.Enum.Shared.UnitEnum.ELEMENT;
using Kin = Tarvo.Data.Enum.Shared.UnitEnum.CATEGORY;
using Role = Tarvo.Data.Enum.Shared.UnitEnum.POSITION;
using Weapon = Tarvo.Data.Enum.Shared.UnitEnum.KIND;

namespace Tarvo.Server.Content;

/// <summary>
/// The people of the paper islands, who can be met, drawn and grown. New ones go to the end: their place is their number.
/// Stars (1 to 3) are rarity at birth. Every hero has a strike, an art and a finale.
/// </summary>
static class Heroes
{
    /// <summary>
    /// The entries pass these by position, and seven of them are strings, so two swapped texts
    /// still compile. About becomes the description of the hero's item, and Title goes to the
    /// hero's bond quest group.
    /// </summary>
    public sealed record Hero(
        string Name,
        string Kana,
        string Title,
        Element Element,
        Role Role,
        Weapon Weapon,
        Kin Kin,
        int Stars,
        string Strike,
        string Art,
        string Finale,
        string About
    );

    /// <summary>
    /// The first hero has index 0 and so unit number 1; the eighth has index 7 and number 8.
    /// BondContent collects the roles from this list, so a hero with a role not used before also
    /// brings a new group of bond gifts.
    /// </summary>
    public static readonly IReadOnlyList<Hero> All =
    [
        new(
            "ハルカ",
            "はるか",
            "はじまりの綴り手",
            Element.Red,
            Role.Center,
            Weapon.Slash,
            Kin.Head,
            1,
            "朱筆の一閃",
            "書き出しの勇気",
            "一行目は燃える",
            "白紙の海へ最初に漕ぎ出した少女。失くした物語の続きを、自分の足で探している。"
        ),
        new(
            "ソウタ",
            "そうた",
            "岬の灯台守見習い",
            Element.Blue,
            Role.Front,
            Weapon.Blow,
            Kin.Amulet,
            1,
            "櫂の一撃",
            "波よけの構え",
            "満ち潮の大盾",
            "嵐の夜も灯りを絶やさない。泳げないことは、まだ誰にも言っていない。"
        ),
        new(
            "ミツバ",
            "みつば",
            "四つ葉の薬売り",
            Element.Green,
            Role.Back,
            Weapon.Magic,
            Kin.Helper,
            1,
            "若葉つぶて",
            "ひとさじの薬",
            "みどりの夜明け",
            "苦い薬ほど甘い声で売る商売上手。本当に困っている人からは、お代をとらない。"
        ),
        new(
            "コハク",
            "こはく",
            "蜜ろう細工師",
            Element.Yellow,
            Role.Center,
            Weapon.Stab,
            Kin.Angel,
            1,
            "蜂針突き",
            "蜜の足どり",
            "金色の追い風",
            "ろうそくの火を見つめると、昨日の夢が見えるという。朝は弱い。"
        ),
        new(
            "シオン",
            "しおん",
            "宵闇の仕立て屋",
            Element.Purple,
            Role.Back,
            Weapon.Illusion,
            Kin.Devil,
            2,
            "影縫い",
            "夜会のまじない",
            "月を裁つ鋏",
            "破れた影をつくろう仕立て屋。寸法を測るまなざしは少しこわい。"
        ),
        new(
            "クロエ",
            "くろえ",
            "烏羽の郵便屋",
            Element.Black,
            Role.Front,
            Weapon.Slash,
            Kin.Devil,
            2,
            "烏の爪",
            "黒羽の外套",
            "差出人のない夜",
            "どんな宛先にも必ず届ける。返事を待たずに去るのは、泣き顔を見たくないから。"
        ),
        new(
            "ユキノ",
            "ゆきの",
            "白紙の歌い手",
            Element.White,
            Role.Back,
            Weapon.Magic,
            Kin.Angel,
            3,
            "息白の調べ",
            "雪解けの歌",
            "まっさらな朝",
            "歌うたび、紙の島に新しい朝が刷り上がる。自分の名前だけは、歌にしない。"
        ),
        new(
            "レンゲ",
            "れんげ",
            "火の粉踊り",
            Element.Red,
            Role.Front,
            Weapon.Blow,
            Kin.NextGen,
            3,
            "火祭りの拳",
            "熱気のまわし",
            "千輪の大花火",
            "祭りの先頭はゆずらない。踊り終えるとすぐ眠る。"
        ),
    ];
}
