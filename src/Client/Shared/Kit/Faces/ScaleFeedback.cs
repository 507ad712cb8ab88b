using System.Numerics;

namespace Tarvo.Kit;

/// <summary>For whatever can be tapped but has no button's face: rises under the mouse, gives way under the finger and swings back.</summary>
/// <param name="part">What moves, if not the control itself: the window that it fills.</param>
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
            // A size that its owner has given it stays.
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
