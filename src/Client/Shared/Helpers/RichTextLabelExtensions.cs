/*
 * Fits a label's text to its width, and reads the height that the label prefers.
 */
namespace Tarvo.Shared;

public static class RichTextLabelExtensions
{
    const string ELLIPSIS = "…";

    /// <summary>Returns the label's text, cut to its width with an ellipsis if necessary.</summary>
    public static string OmissionTextWidth(this Label label)
    {
        var (text, width) = (label.Text, label.Place.Size.X);
        bool Fits(string shown) => label.Measure(shown).X < width;

        // Counts the leading characters that fit, measuring one more on each pass. An empty text
        // skips the loop and is returned as it is.
        var length = 0;
        while (length < text.Length && Fits(text[..(length + 1)]))
            length++;
        if (length == text.Length)
            return text;
        if (length > 0 && !Fits(text[..length] + ELLIPSIS))
            length--;
        return text[..length] + ELLIPSIS;
    }

    public static float GetRenderedHeight(this Label label) => label.PreferredHeight;
}
