namespace Mirel.Engine;

/// <summary>
/// Guesses from the kinds of characters where a Japanese phrase begins: after punctuation or a space, and where a word in kanji, katakana
/// or Latin letters follows a particle or the ending of a verb. Lines that end there read better than lines that are merely full.
/// </summary>
static class Phrases
{
    const string Stops = "、。，！？!?…」』）)を";
    const string Openers = "「『（(【";

    /// <summary>Without the kana that can end the first half of a compound, as in 受け取る.</summary>
    const string Endings = "のにはがとでもへてたるいなくらばやかだずむぶす";

    /// <summary>Particles after which お or ご begins a polite word even in kana. After others it may be part of a word: におい, 寝すごす.</summary>
    const string SureParticles = "のでは";

    /// <summary>Call this only where <see cref="LineBreaking.MayBreak"/> allows a break.</summary>
    /// <param name="next">The character after <paramref name="after"/>; 0 at the end.</param>
    public static bool Begins(int before, int after, int next) =>
        LineBreaking.IsSpace(before)
        || IsIn(Stops, before)
        || IsIn(Openers, after)
        || (IsIn(Endings, before) && (!IsHiragana(after) || IsPolite(before, after, next)));

    static bool IsPolite(int before, int after, int next) =>
        after is 'お' or 'ご' && next != 0 && (!IsHiragana(next) || IsIn(SureParticles, before));

    static bool IsIn(string set, int character) => character <= char.MaxValue && set.Contains((char)character);

    static bool IsHiragana(int character) => character is >= 'ぁ' and <= 'ゟ';
}
