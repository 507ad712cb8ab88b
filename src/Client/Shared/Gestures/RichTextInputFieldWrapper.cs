using System.Globalization;

namespace Tarvo.Core.Component;

/// <summary>A field for names and search words: no spaces, no controls, no characters of two units.</summary>
public class RichTextInputFieldWrapper : TextField
{
    /// <summary>Fires once each time the keyboard is given back.</summary>
    public Observable<Unit> TouchScreenKeyboardActiveStateObservable => KeyboardClosed;

    public RichTextInputFieldWrapper() => Filters.Add(ValidateChar);

    /// <summary>Sentences have spaces, which names and search words don't.</summary>
    public void AllowSpaces()
    {
        Filters.Clear();
        Filters.Add(static (text, at, letter) => letter is ' ' or '　' ? letter : ValidateChar(text, at, letter));
    }

    /// <summary>Names hold only what can be seen everywhere. The joiners that an emoji leaves behind would take up room, too.</summary>
    public void KeepDisplayable() =>
        Filters.Add(
            static (_, _, letter) =>
                char.GetUnicodeCategory(letter) != UnicodeCategory.Format && letter.ToString().RemoveNotDisplayableString().Length > 0
                    ? letter
                    : '\0'
        );

    public static char ValidateChar(string text, int charIndex, char addChar) => TextFilters.Plain(text, charIndex, addChar);
}
