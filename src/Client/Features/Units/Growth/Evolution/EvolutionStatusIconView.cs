using Mirel.Engine;
using SkiaSharp;

namespace Tarvo.View;

/// <summary>A sign that is grey until what it stands for has been reached.</summary>
public sealed class EvolutionStatusIconView : SignIconView
{
    static readonly SKColor DEFAULT_COLOR = SKColors.White;
    static readonly SKColor NOT_AWAKE_COLOR = new(128, 128, 128);

    public EvolutionStatusIconView(float size)
        : base(size, size) { }

    public void SetSprite(Sprite sprite) => _iconImage.Sprite = sprite;

    public void SetImageColor(bool isAwake) => _iconImage.Color = isAwake ? DEFAULT_COLOR : NOT_AWAKE_COLOR;
}
