using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>The mascot and a sentence, for an empty list. Outside a row or column it fills its parent.</summary>
public sealed class EmptyNote : Component
{
    static readonly Creature _mascot = Cast.Pukuri;

    readonly Label _sentence;

    public EmptyNote(string sentence, bool onPaper)
    {
        _sentence = Ui.Text(onPaper ? Type.Body with { Color = Palette.Quiet } : Type.OnPicture with { Size = 30, Wrap = true }, sentence);
        var column = new VerticalGroup
        {
            Spacing = 20,
            Align = LayoutAlign.MiddleCenter,
            Padding = 16,
        };
        this.With(column).Put(Ui.Figure(_mascot, 170), _sentence).Named("Empty").FillAcross();
        Place.Stretch();
    }

    public string Text
    {
        get => _sentence.Text;
        set => _sentence.Text = value;
    }
}
