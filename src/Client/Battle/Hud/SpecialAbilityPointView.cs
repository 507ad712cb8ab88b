using Mirel.Engine;
using R3;
using Tarvo.Art;

namespace Tarvo.View.Battle;

/// <summary>Three bars that fill one after the other.</summary>
public sealed class SpecialAbilityPointView : BaseView
{
    const float WAIT_TIME = .5f;
    const float Width = 700;
    const float Gap = 14;

    readonly Gauge[] _gauges = [new(0, Palette.Gold), new(0, Palette.Gold), new(0, Palette.Gold)];
    readonly Sticker[] _particles;
    readonly Label _pointText = Ui.Text(Type.OnPicture with { Size = 26 }, "0%", TextAlign.MiddleRight);
    readonly AudioSource _audioSource = new();
    readonly ReactiveProperty<float> _displayingPoint = new(0);
    CancellationTokenSource? _cancellationTokenSource;
    float _currentPoint;
    float _currentDeltaTime;
    int _reachedSegments;
    AudioClip? _gaugeUpSE;
    AudioClip? _gaugeMaxSE;

    public SpecialAbilityPointView()
    {
        Place.Sized(916, 34);
        var name = Ui.Text(Type.OnPicture with { Size = 22 }, "奥義ポイント", TextAlign.MiddleLeft);
        name.Place.Pin(0, .5f).Sized(114, 34);
        _pointText.Place.Pin(1, .5f).Sized(84, 34);
        this.With(_audioSource).Put(name, _pointText);
        var width = (Width - Gap * (_gauges.Length - 1)) / _gauges.Length;
        _particles = [.. _gauges.Select(static _ => Ui.Glyph(Sign.Star, 30, Palette.Gold))];
        for (var i = 0; i < _gauges.Length; i++)
        {
            _gauges[i].Place.Pin(0, .5f).At(126 + i * (width + Gap), 0).Sized(width, 14);
            _particles[i].Place.Pin(0, .5f).At(126 + i * (width + Gap) + width - 18, 0);
            this.Put(_gauges[i], _particles[i].Hidden());
        }
    }

    /// <summary>While it is locked, new points wait to be shown.</summary>
    public bool IsLockUpdateDisplay { get; set; }
    public bool IsAppliedCurrentPointToDisplay => _currentPoint == _displayingPoint.Value;
    public Observable<float> OnDisplaySpecialAbilityPointObservable => _displayingPoint;

    protected override void OnCreated() => LoadSounds().Forget();

    async Task LoadSounds() => (_gaugeUpSE, _gaugeMaxSE) = (await LoadAudioAsset("se_count"), await LoadAudioAsset("se_star"));

    public void UpdateSpecialAbilityPoint(float currentPoint, int maxPoint)
    {
        if (currentPoint == _currentPoint)
            return;
        if (currentPoint > _currentPoint)
            _audioSource.PlayOneShot(_gaugeUpSE, .4f);
        (_currentPoint, _currentDeltaTime) = (currentPoint, 0);
        UpdateDisplayPoint(maxPoint, Tasks.Renew(ref _cancellationTokenSource, Gone).Token).Forget();
    }

    async Task UpdateDisplayPoint(int maxPoint, CancellationToken token)
    {
        if (IsLockUpdateDisplay)
            await Wait.While(() => IsLockUpdateDisplay, token);
        while (_currentDeltaTime < WAIT_TIME)
        {
            _displayingPoint.Value += (_currentPoint - _displayingPoint.Value) * Math.Min(1, 2 * _currentDeltaTime);
            Draw(maxPoint);
            _currentDeltaTime += Time.Delta;
            await Wait.NextFrame(token);
        }
        _displayingPoint.Value = _currentPoint;
        Draw(maxPoint);
    }

    void Draw(int maxPoint)
    {
        var (point, segment) = (_displayingPoint.Value, Math.Max(1, maxPoint / _gauges.Length));
        for (var i = 0; i < _gauges.Length; i++)
        {
            _gauges[i].Value = (point - i * segment) / segment;
            _particles[i].Object.Active = point >= (i + 1) * segment;
        }
        _pointText.Text = point >= maxPoint ? "Max" : $"{(int)(point / 10)}%";
        var reached = (int)point / segment;
        if (reached > _reachedSegments)
            _audioSource.PlayOneShot(_gaugeMaxSE, .6f);
        _reachedSegments = reached;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _cancellationTokenSource?.Cancel();
    }
}
