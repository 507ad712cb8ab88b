using Mirel.Engine;

namespace Tarvo.View;

/// <summary>The sign of a grade, or one step towards the next.</summary>
public sealed class EvolutionStatusIconView : SignIconView
{
    public EvolutionStatusIconView(float size)
        : base(size, size) { }

    public void SetSprite(Sprite sprite) => _iconImage.Sprite = sprite;
}
