namespace Tarvo.Art;

/// <summary>Colours laid over a whole live figure: each channel is multiplied, then added to; then the figure fades.</summary>
public readonly record struct FigureTint(SKColor Multiply, SKColor Add, float Opacity = 1)
{
    public static readonly FigureTint None = new(SKColors.White, SKColors.Empty);
}
