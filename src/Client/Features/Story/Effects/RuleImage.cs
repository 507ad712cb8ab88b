using SkiaSharp;

namespace Tarvo.View.Scenario;

/// <summary>A black cover that dissolves along a greyscale image, the rule: its darkest areas first.</summary>
public sealed class RuleImage : Graphic
{
    /// <summary>The width of the soft edge, as a share of the greyscale.</summary>
    const float Softness = .08f;

    Func<SKRect, SKShader>? _rule;
    float _threshold;

    /// <summary>Null dissolves the whole cover evenly.</summary>
    public Func<SKRect, SKShader>? Rule
    {
        get => _rule;
        set => Change(ref _rule, value);
    }

    /// <summary>At 0 all is covered, at 1 nothing.</summary>
    public float Threshold
    {
        get => _threshold;
        set => Change(ref _threshold, value);
    }

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        if (_threshold >= 1)
            return;
        if (_rule is null)
        {
            using var even = new SKPaint { ColorF = new(0, 0, 0, alpha * (1 - _threshold)) };
            canvas.DrawRect(box, even);
            return;
        }
        // Make all colours black. The alpha rises with the grey value, beyond the threshold.
        var matrix = new float[20];
        (matrix[15], matrix[19]) = (1 / Softness, 1 - _threshold * (1 + Softness) / Softness);
        using var rule = _rule(box);
        using var cut = SKColorFilter.CreateColorMatrix(matrix);
        using var black = rule.WithColorFilter(cut);
        using var paint = new SKPaint { Shader = black, ColorF = new(0, 0, 0, alpha) };
        canvas.DrawRect(box, paint);
    }
}
