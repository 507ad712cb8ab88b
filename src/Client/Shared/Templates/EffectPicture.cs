using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Shared;

/// <summary>Plays a painted effect from the moment it is shown.</summary>
sealed class EffectPicture : Renderer
{
    readonly LiveEffect _effect;
    float _time;

    public EffectPicture(LiveEffect effect)
    {
        _effect = effect;
        TakesHits = false;
        Place.Sized(300, 300);
    }

    public override float Bleed => 300;

    protected override void OnEnabled() => _time = 0;

    protected override void OnFrame() => Change(ref _time, _time + Time.Delta);

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        if (alpha >= 1)
        {
            _effect.Draw(canvas, _time);
            return;
        }
        using var veil = new SKPaint { ColorF = new SKColorF(1, 1, 1, alpha) };
        canvas.SaveLayer(veil);
        _effect.Draw(canvas, _time);
        canvas.Restore();
    }
}
