using SkiaSharp;

namespace Tarvo.View;

/// <summary>The icon of a grade, half as bright until the grade is reached.</summary>
public sealed class EvolutionStatusIconView(float size) : SignIconView(size, size)
{
    static readonly SKColor DEFAULT_COLOR = SKColors.White;
    static readonly SKColor NOT_AWAKE_COLOR = new(128, 128, 128);

    public void SetSprite(Sprite sprite) => _iconImage.Sprite = sprite;

    public void SetImageColor(bool isAwake) => _iconImage.Color = isAwake ? DEFAULT_COLOR : NOT_AWAKE_COLOR;
}
