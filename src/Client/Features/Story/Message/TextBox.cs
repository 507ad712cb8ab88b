using Mirel.Engine;

namespace Tarvo.View.Scenario;

/// <summary>A frame with a text, and with the name of who says it.</summary>
public sealed class TextBox : Component
{
    /// <summary>Longer texts are set smaller, down to this.</summary>
    const float SmallestText = 24;

    readonly Ribbon? _name;
    readonly float _textSize;

    /// <param name="name">None where nobody speaks.</param>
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

    public void SetMessage(string message)
    {
        (MessageText.Text, MessageText.FontSize) = (message, _textSize);
        while (MessageText.FontSize > SmallestText && MessageText.PreferredHeight > MessageText.Place.Size.Y)
            MessageText.FontSize -= 2;
    }
}
