namespace Mirel.Engine;

/// <summary>
/// Guesses from the kinds of letters where a Japanese phrase begins: after a mark or a space, and where a word in kanji, katakana or
/// Latin letters follows a particle or the ending of a verb. Lines that end there read better than lines that are merely full.
/// </summary>
static class Phrases
{
    const string Stops = "、。，！？!?…」』）)を";
    const string Openers = "「『（(【";

    /// <summary>Without the kana on which the first half of a compound ends, as in 受け取る.</summary>
    const string Endings = "のにはがとでもへてたるいなくらばやかだずむぶす";

    /// <summary>Only asked where <see cref="LineBreaking.MayBreak"/> allows a break.</summary>
    public static bool Begins(int before, int after) =>
        LineBreaking.IsSpace(before)
        || IsIn(Stops, before)
        || IsIn(Openers, after)
        || (IsIn(Endings, before) && (!IsHiragana(after) || after is 'お' or 'ご'));

    static bool IsIn(string set, int character) => character <= char.MaxValue && set.Contains((char)character);

    static bool IsHiragana(int character) => character is >= 'ぁ' and <= 'ゟ';
}
