/*
 * Shows a speaker beside their message, and measures in advance how tall that row must be. LineOf
 * is static, so heights can be worked out without a view.
 */
namespace Tarvo.View.Scenario;

/// <summary>A speaker and their text.</summary>
public sealed class LogContentView : BaseScrollItemView
{
    const float SpeakerWidth = 320;
    const float MessageWidth = 1010;
    const float Lowest = 64;
    const float Gap = 22;

    static readonly TextStyle _speakerStyle = Type.Heading with { Size = 26, Wrap = true, Align = TextAlign.TopRight };
    static readonly TextStyle _messageStyle = Type.Body with { Size = 28, Align = TextAlign.TopLeft, LineSpacing = 10 };

    readonly Label _speaker = Ui.Text(_speakerStyle);
    readonly Label _message = Ui.Text(_messageStyle);

    public LogContentView()
    {
        this.Sized(1400, Lowest);
        this.Put(_speaker.Spot(0, 8, SpeakerWidth, Lowest), _message.Spot(360, 6, MessageWidth, Lowest));
    }

    /// <summary>
    /// Measures with the same styles and widths as the labels; if they differed, text could overlap
    /// the next row. A taller text of 100 gives 122, while one of 30 gives 52 and is raised to 64.
    /// </summary>
    public static LogLine LineOf(StorySceneLogMaster entry)
    {
        var speaker = new TextLayout(entry.SpeakerName, _speakerStyle, SpeakerWidth).Height;
        var message = new TextLayout(entry.Message, _messageStyle, MessageWidth).Height;
        return new(entry, Math.Max(Lowest, Math.Max(speaker, message) + Gap));
    }

    public void Show(string speaker, string message) => (_speaker.Text, _message.Text) = (speaker, message);
}
