using System.Numerics;
using Tarvo.Art;

namespace Tarvo.View;

/// <summary>A short text about a gain, which rises from a random position in its parent.</summary>
public sealed class EnhancedDiffView : BaseView
{
    const float Duration = 1.5f;
    const float MoveEndPosY = 72;
    const float LineHeight = 36;

    /// <summary>A text that gives way disappears within this fraction of the rise.</summary>
    const float Leaving = .08f;

    readonly Label _diffLabel = Ui.Text(Type.Tag with { Size = 24, Color = Palette.Gold, Shrink = false });

    /// <summary>The text contains only the stat and its gain. Without the arrow, that reads like the stat's value.</summary>
    readonly Sticker _arrow = Ui.Glyph(Sign.Arrow, 26);
    readonly CanvasGroup _group = new();

    float _part;
    float _end = 1;

    public EnhancedDiffView() => _diffLabel.Sized(240, 44).With(this).With(_group).Put(_arrow);

    /// <param name="line">The text's line, from the top. Texts that rise together each have their own, so that all can be read.</param>
    public void SetStartPosition(int line, int lines)
    {
        var random = Stage.Current.Random;
        Place.AnchorMin = Place.AnchorMax = new Vector2(random.NextSingle(), lines > 1 ? .5f : random.NextSingle());
        Place.AnchoredPosition = new(0, ((lines - 1) / 2f - line) * LineHeight);
        _group.Alpha = 0;
    }

    /// <summary>Makes room for the texts of the next step.</summary>
    public void GiveWay() => _end = Math.Min(_end, _part + Leaving);

    public void SetDiffText(string diffText)
    {
        _diffLabel.Text = diffText;
        _arrow.Place.At(_diffLabel.PreferredWidth / 2 + 26, 0).LocalRotation = new(0, 0, diffText.Contains('-') ? 180 : 0);
    }

    /// <summary>Completes when the text has risen and faded.</summary>
    public async Task PlayTween()
    {
        var from = Place.AnchoredPosition;
        (_part, _end) = (0, 1);
        await Tweens.To(static () => 0f, Show, 1, Duration).Ease(Ease.Linear).With(this);

        void Show(float part)
        {
            _part = part;
            Place.AnchoredPosition = from + new Vector2(0, MoveEndPosY * Ease.OutCubic.At(part));
            Place.LocalScale = new Vector3(.6f + .4f * Ease.OutBack.At(Math.Min(1, part * 7)));
            _group.Alpha = Math.Clamp((_end - part) * (_end < 1 ? 1 / Leaving : 5), 0, 1);
        }
    }
}
