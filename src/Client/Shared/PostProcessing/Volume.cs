using SkiaSharp;

namespace Tarvo.Shared;

/// <summary>Effects that fade in and out together. Their weight goes from none (0) to the values set here (1).</summary>
public sealed class Volume
{
    /// <summary>Called when the weight has changed.</summary>
    internal Action? Changed;

    public float Weight
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Changed?.Invoke();
        }
    }

    public Film? Film { get; init; }
    public Noise? Noise { get; init; }
    public Flare? Flare { get; init; }

    /// <summary>Covers the picture with a colour, such as black, white or red.</summary>
    public SKColor? Veil { get; init; }

    public ValueTween<float> FadeTo(float weight, float seconds) => Tweens.To(() => Weight, w => Weight = w, weight, seconds);
}
