using System.Numerics;

namespace Tarvo.View.Scenario;

/// <summary>A frame with a text and the speaker's name.</summary>
public sealed class TextBox : Component
{
    /// <summary>The smallest font size for a text that doesn't fit.</summary>
    const float SmallestText = 24;

    /// <summary>How far the options of a choice reach into the text.</summary>
    const float OptionsHeight = 76;

    readonly Ribbon? _name;
    readonly float _textSize;
    bool _hasOptions;

    /// <param name="name">Null for a frame without a speaker.</param>
    public TextBox(Label text, Ribbon? name = null)
    {
        Place.Stretch();
        (MessageText, _name, _textSize) = (text.Named("Text"), name?.Named("Name"), text.FontSize);
    }

    public Label MessageText { get; }

    public void SetName(string name)
    {
        if (_name is null)
            return;
        _name.Title = name;
        _name.Object.Active = name.Length > 0;
    }

    public void SetMessage(string message, bool hasOptions)
    {
        MessageText.Text = message;
        if (hasOptions != _hasOptions)
            MessageText.Place.OffsetMin += new Vector2(0, hasOptions ? OptionsHeight : -OptionsHeight);
        (_hasOptions, MessageText.FontSize) = (hasOptions, _textSize);
        while (MessageText.FontSize > SmallestText && MessageText.PreferredHeight > MessageText.Place.Size.Y)
            MessageText.FontSize -= 2;
    }
}
