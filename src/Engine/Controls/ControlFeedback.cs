using SkiaSharp;

namespace Mirel.Engine;

/// <summary>Shows a control's state on another part.</summary>
public abstract class ControlFeedback
{
    public abstract void Show(ControlState state);
}

/// <summary>Tints a text or picture.</summary>
public sealed class TintFeedback(Graphic target) : ControlFeedback
{
    public SKColorF Normal { get; init; } = new(1, 1, 1);
    public SKColorF Highlighted { get; init; } = new(.97f, .97f, .97f);
    public SKColorF Pressed { get; init; } = new(.78f, .78f, .78f);
    public SKColorF Disabled { get; init; } = new(.78f, .78f, .78f, .5f);

    public override void Show(ControlState state) =>
        target.Color = state switch
        {
            ControlState.Highlighted => Highlighted,
            ControlState.Pressed => Pressed,
            ControlState.Disabled => Disabled,
            _ => Normal,
        };
}

/// <summary>Puts another sprite into an image; states without one keep the normal one.</summary>
public sealed class SpriteFeedback(Image target, Sprite normal) : ControlFeedback
{
    public Sprite? Highlighted { get; init; }
    public Sprite? Pressed { get; init; }
    public Sprite? Selected { get; init; }
    public Sprite? Disabled { get; init; }

    public override void Show(ControlState state) =>
        target.Sprite = state switch
        {
            ControlState.Highlighted => Highlighted,
            ControlState.Pressed => Pressed,
            ControlState.Selected => Selected,
            ControlState.Disabled => Disabled,
            _ => null,
        } ?? normal;
}
