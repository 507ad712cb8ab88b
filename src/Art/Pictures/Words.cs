/*
 * Supplies the text for a picture: the subject's own label if it has one, otherwise an entry from
 * a list, chosen by the subject's seed.
 */
namespace Tarvo.Art;

/// <summary>Default words for pictures that have none.</summary>
static class Words
{
    static readonly string[] _fairs =
    [
        "星ふる夜市",
        "潮騒まつり",
        "紙ふぶきの日",
        "灯台の夜",
        "ひつじ雲市",
        "みつろう祭",
        "白紙の海",
        "栞の森",
    ];
    static readonly string[] _names =
    [
        "白紙の旅人",
        "星の貼り手",
        "桟橋の英雄",
        "夜市の常連",
        "紙の騎士",
        "のり壺の友",
        "雲ぬい名人",
        "栞の守り人",
    ];
    static readonly string[] _calls = ["次はここ！", "いまだけ！", "新しい話", "もうすぐ！", "おすすめ", "新しい！"];
    static readonly string[] _hints =
    [
        "同じテーマのシールを並べると、力が増えます。",
        "弱点の属性で攻めると、ダメージが増えます。",
        "スタミナは、時間がたつと元に戻ります。",
        "顔を上へ引っぱると、奥義が出せます。",
        "前衛の仲間が、敵の攻撃を受け止めます。",
        "星を3つ集めて、ごほうびをもらおう。",
    ];

    public static string Fair(this ArtSubject s) => Or(s, "fair", _fairs);

    public static string Name(this ArtSubject s) => Or(s, "name", _names);

    public static string Call(this ArtSubject s) => Or(s, "call", _calls);

    public static string Hint(this ArtSubject s) => Or(s, "hint", _hints);

    /// <summary>
    /// An empty label counts as missing, but null would throw. The key in lot goes into the choice
    /// along with the seed, so that lists of equal length, such as fairs and names, needn't use the
    /// same position.
    /// </summary>
    static string Or(ArtSubject s, string lot, string[] words) => s.Label.Length > 0 ? s.Label : words[Lot.Pick(s.Seed, lot, words.Length)];
}
