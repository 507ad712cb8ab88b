using Element = Tarvo.Data.Enum.Shared.UnitEnum.ELEMENT;
using Weapon = Tarvo.Data.Enum.Shared.UnitEnum.KIND;

namespace Tarvo.Server.Content;

/// <summary>
/// What comes out of smudged pages. New ones go to the end: their place is their number. Strength 1 is what a beginner meets;
/// a battle multiplies the figures by the level of its quest.
/// </summary>
static class Monsters
{
    public sealed record Monster(
        string Name,
        Element Element,
        double Strength,
        string Attack,
        string About,
        Weapon Weakness,
        bool Boss = false
    );

    public static readonly IReadOnlyList<Monster> All =
    [
        new("にじみ", Element.Blue, 1, "ぽたぽた", "こぼれたインクが歩きだしたもの。", Weapon.Blow),
        new("かすれ", Element.Black, 1, "ひっかき書き", "最後まで書いてもらえなかった線。", Weapon.Slash),
        new("しわくちゃ", Element.Yellow, 1.2, "まるめこみ", "捨てられた下書き。自信がない。", Weapon.Stab),
        new("こげあと", Element.Red, 1.4, "火の粉ふうじ", "読まれずに燃えた手紙の名残。", Weapon.Magic),
        new("ふせん虫", Element.Green, 1.1, "はりつき", "大事なことほど、かくしてしまう。", Weapon.Slash),
        new("紙魚の王", Element.Purple, 4, "物語を食べる", "結末ばかりを食べて太った、書庫の主。", Weapon.Illusion, Boss: true),
    ];

    public static Monster Of(string enemyCode) => All[int.Parse(enemyCode[^4..], System.Globalization.CultureInfo.InvariantCulture) - 1];
}
