using System.Buffers;

namespace Mirel.Engine;

/// <summary>
/// Decides where a Japanese line may break: between any two kanji or kana. But closing marks, small kana and the long-vowel sign never
/// begin a line, opening marks never end one, and Latin words and numbers stay whole.
/// </summary>
static class LineBreaking
{
    static readonly SearchValues<char> _neverFirst = SearchValues.Create(
        "、。，．・：；？！゛゜ヽヾゝゞ々ー）］｝〕〉》」』】〙〗〟’”»°′″℃％‰¢…‥〜～"
            + "ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶ｡｣､･ｰﾞﾟｧｨｩｪｫｬｭｮｯ"
            + ",.!?:;)]}%／/"
    );

    static readonly SearchValues<char> _neverLast = SearchValues.Create("（［｛〔〈《「『【〘〖〝‘“«([{￥¥＄$£＃#＋±｢");
    static readonly SearchValues<char> _inseparable = SearchValues.Create("…‥―—─");

    public static bool IsSpace(int character) => character is ' ' or '\t' or '\u3000';

    public static bool MayBreak(int before, int after)
    {
        if (IsSpace(after) || IsMark(after) || before == 0x200D)
            return false;
        if (IsSpace(before))
            return true;
        if (Has(_neverLast, before) || Has(_neverFirst, after))
            return false;
        if (before == after && Has(_inseparable, before))
            return false;
        return !(IsLatin(before) && IsLatin(after));
    }

    /// <summary>Joins letters with their accents, and kana with their voicing marks: some systems write them as two characters.</summary>
    public static string Joined(string text)
    {
        if (!text.AsSpan().ContainsAnyInRange('\u0300', '\u036F') && !text.AsSpan().ContainsAny('\u3099', '\u309A'))
            return text;
        try
        {
            return text.Normalize();
        }
        catch (ArgumentException)
        {
            // Half a surrogate pair, left by careless cutting. Show it as it is.
            return text;
        }
    }

    static bool Has(SearchValues<char> set, int character) => character <= char.MaxValue && set.Contains((char)character);

    static bool IsLatin(int character) => character is > ' ' and < 0x250 and not '-';

    /// <summary>Whether it is an accent, a joiner, or a selector for a variant of the character before it.</summary>
    public static bool IsMark(int character) =>
        character
            is 0x200D
                or (>= 0x300 and <= 0x36F)
                or 0x3099
                or 0x309A
                or (>= 0xFE00 and <= 0xFE0F)
                or (>= 0xE0100 and <= 0xE01EF)
                or (>= 0x1F3FB and <= 0x1F3FF);
}
