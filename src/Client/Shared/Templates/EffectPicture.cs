using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Shared;

/// <summary>Plays a painted effect from its start whenever it is enabled.</summary>
sealed class EffectPicture : Renderer
{
    /// <summary>No effect reaches farther than this, in units from its middle.</summary>
    static readonly SKRect _room = new(-1500, -1500, 1500, 1500);

    readonly LiveEffect _effect;
    float _time;
    SKPicture? _moment;
    float _momentAt;

    public EffectPicture(LiveEffect effect)
    {
        _effect = effect;
        TakesHits = false;
        Place.Sized(300, 300);
    }

    protected override void OnEnabled() => _time = 0;

    protected override void OnFrame() => Change(ref _time, _time + Time.Delta);

    protected override void OnDestroyed()
    {
        _moment?.Dispose();
        _moment = null;
    }

    /// <summary>Records the current frame once, which also tells how far it reaches.</summary>
    SKPicture Moment()
    {
        if (_moment is not null && _momentAt == _time)
            return _moment;
        _moment?.Dispose();
        using var recorder = new SKPictureRecorder();
        _effect.Draw(recorder.BeginRecording(_room, useRTree: true), _time);
        _momentAt = _time;
        return _moment = recorder.EndRecording();
    }

    protected override SKRect Covered(SKRect box) => Moment().CullRect;

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        if (alpha >= 1)
        {
            canvas.DrawPicture(Moment());
            return;
        }
        using var veil = new SKPaint { ColorF = new SKColorF(1, 1, 1, alpha) };
        canvas.DrawPicture(Moment(), veil);
    }
}
