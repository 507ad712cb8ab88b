using System.Globalization;

namespace Tarvo.Core.Component;

/// <summary>A text field for names and search words, without spaces, control characters and surrogates.</summary>
public class RichTextInputFieldWrapper : TextField
{
    /// <summary>Sent whenever the on-screen keyboard closes.</summary>
    public Observable<Unit> TouchScreenKeyboardActiveStateObservable => KeyboardClosed;

    public RichTextInputFieldWrapper() => Filters.Add(ValidateChar);

    /// <summary>Allows spaces, for fields that take whole sentences.</summary>
    public void AllowSpaces()
    {
        Filters.Clear();
        Filters.Add(static (text, at, letter) => letter is ' ' or '　' ? letter : ValidateChar(text, at, letter));
    }

    /// <summary>Allows only characters that can be displayed everywhere, without the joiners that an emoji leaves behind.</summary>
    public void KeepDisplayable() =>
        Filters.Add(
            static (_, _, letter) =>
                char.GetUnicodeCategory(letter) != UnicodeCategory.Format && letter.ToString().RemoveNotDisplayableString().Length > 0
                    ? letter
                    : '\0'
        );

    public static char ValidateChar(string text, int charIndex, char addChar) => TextFilters.Plain(text, charIndex, addChar);
}
