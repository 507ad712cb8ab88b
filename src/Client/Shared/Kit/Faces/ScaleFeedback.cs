using System.Numerics;

namespace Tarvo.Kit;

/// <summary>Animates controls without a <see cref="ButtonFace"/>: they grow under the mouse, shrink when pressed and bounce back.</summary>
/// <param name="part">The component to scale, if not the control itself, such as the window that it fills.</param>
sealed class ScaleFeedback(Control control, Component? part = null) : ControlFeedback
{
    readonly Component _part = part ?? control;
    const float Pressed = .96f;

    ValueTween<float>? _release;
    bool _down;
    float _scale = 1;

    public override void Show(ControlState state)
    {
        var down = state == ControlState.Pressed;
        if (down == _down)
        {
            // Keep a scale that the owner has set.
            if (!down && _part.Place.LocalScale.X == _scale)
                Scale(1);
            return;
        }
        _down = down;
        _release?.Kill();
        if (down || !control.IsLive)
            Scale(down ? Pressed : 1);
        else
            _release = Tweens
                .To(() => 0f, Scale, 1, .15f)
                .Curve(static t => Pressed + (1 - Pressed) * t + .06f * MathF.Sin(t * MathF.PI))
                .Unscaled()
                .With(control);
    }

    void Scale(float by)
    {
        _scale = by * Hover.ScaleOf(control);
        _part.Place.LocalScale = new Vector3(_scale, _scale, 1);
    }
}
