/*
 * Animates the displayed points towards the current ones and draws them on three bars.
 * UpdateSpecialAbilityPoint stores the target and starts UpdateDisplayPoint, which waits while the
 * display is locked and then calls Show in each frame. Show publishes the displayed value and
 * refreshes the bars, the text and the frames from it. The target therefore runs ahead of the
 * display, and IsAppliedCurrentPointToDisplay tells when they meet.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.Battle;

/// <summary>Three bars that fill one after the other. A full one gets a star and a golden frame, all three a rainbow.</summary>
public sealed class SpecialAbilityPointView : BaseView
{
    const float WAIT_TIME = .5f;
    const int Segments = 3;
    const float Left = 140;
    const float Step = 230;
    const float BarWidth = 210;

    readonly Gauge[] _gauges = Each(static x => new Gauge(0, Palette.GoldDeep).Spot(x, 5, BarWidth, 24));
    readonly Sticker[] _frameObjects = Each(static x => Frame(x, BarWidth, Palette.Gold.Light(.3f), Palette.Gold));
    readonly Sticker[] _particles = Each(static x => Star().Spot(x + BarWidth / 2 - 22, -6, 44, 44));
    /// <summary>
    /// Spans all bars and the gaps between them: 2 * 230 + 210 = 670.
    /// </summary>
    readonly Sticker _maxGaugeObject = Frame(Left, (Segments - 1) * Step + BarWidth, Rarity.UR.Foil());
    readonly Label _pointText = Ui.Text(Type.OnPicture with { Size = 30 }, "0%", TextAlign.MiddleRight);
    readonly AudioSource _audioSource = new();
    /// <summary>
    /// Publishes the values on the way too, not just the target. The presenter passes them to the
    /// model, so what can be spent follows the gauge.
    /// </summary>
    readonly ReactiveProperty<float> _displayingPoint = new(0);
    CancellationTokenSource? _cancellationTokenSource;
    float _currentPoint;
    float _currentDeltaTime;
    /// <summary>
    /// The index of the last full bar, or -1 if none is full.
    /// </summary>
    int _currentExclamationIndex = -1;
    bool _isMax;
    AudioClip? _gaugeUpSE;
    AudioClip? _gaugeMaxSE;

    public SpecialAbilityPointView()
    {
        var name = Ui.Text(Type.OnPicture with { Size = 22 }, "奥義ポイント", TextAlign.MiddleLeft);
        this.With(_audioSource).Sized(916, 34).Put(name.Spot(0, 0, 126, 34), _pointText.Spot(824, 0, 92, 34));
        foreach (var frame in _frameObjects)
            this.Put(frame.Hidden());
        this.Put(_maxGaugeObject.Named("Max").Hidden());
        for (var i = 0; i < Segments; i++)
            this.Put(_gauges[i], _particles[i].Hidden());
    }

    /// <summary>Whether new points have to wait before they are shown.</summary>
    public bool IsLockUpdateDisplay { get; set; }
    public float DisplayingPoint => _displayingPoint.Value;
    /// <summary>
    /// Exact equality works because the animation ends by showing the target itself.
    /// </summary>
    public bool IsAppliedCurrentPointToDisplay => _currentPoint == DisplayingPoint;
    public Observable<float> OnDisplaySpecialAbilityPointObservable => _displayingPoint;

    /// <summary>
    /// Makes one part per bar, at the left edges 140, 370 and 600.
    /// </summary>
    static T[] Each<T>(Func<float, T> make) => [.. Enumerable.Range(0, Segments).Select(i => make(Left + i * Step))];

    static Sticker Frame(float x, float width, params SKColor[] hues) =>
        new Sticker((hues[0], "point frame"), (c, r) => c.DrawPath(Shape.Round(r.Grow(8), r.Height), Ink.Across(r, hues)), 10)
            .Named("Frame")
            .Spot(x, 5, width, 24);

    static Sticker Star() =>
        new("point star", static (c, r) => c.Sticker(Shape.Star(r.MidX, r.MidY, r.Width / 2), Ink.Fill(Palette.Gold), 4, 2), 14);

    protected override void OnCreated() => LoadSounds().Forget();

    /// <summary>
    /// The sounds arrive together, after both loads have finished, since the fields are assigned in
    /// one step.
    /// </summary>
    async Task LoadSounds() => (_gaugeUpSE, _gaugeMaxSE) = (await LoadAudioAsset("se_count"), await LoadAudioAsset("se_star"));

    void PlayUpSE() => _audioSource.PlayOneShot(_gaugeUpSE, .4f);

    void PlayMaxSE() => _audioSource.PlayOneShot(_gaugeMaxSE, .6f);

    public void UpdateSpecialAbilityPoint(float currentPoint, int maxPoint)
    {
        // An unchanged value must not restart the animation or its sound.
        if (currentPoint == _currentPoint)
            return;
        // Has to be compared before the next line overwrites the old target.
        var isRising = currentPoint > _currentPoint;
        (_currentPoint, _currentDeltaTime) = (currentPoint, 0);
        UpdateDisplayPoint(maxPoint, isRising, Tasks.Renew(ref _cancellationTokenSource, Gone).Token).Forget();
    }

    async Task UpdateDisplayPoint(int maxPoint, bool isRising, CancellationToken token)
    {
        // The target is already stored while this waits; only the display is held back.
        if (IsLockUpdateDisplay)
            await Wait.While(() => IsLockUpdateDisplay, token);
        if (isRising)
            PlayUpSE();
        while (_currentDeltaTime < WAIT_TIME)
        {
            // Starts from the value displayed last, not from where the animation began, so the
            // steps build on each other. Halfway through the time, one frame covers half of the
            // gap that is left.
            Show(float.Lerp(DisplayingPoint, _currentPoint, _currentDeltaTime / WAIT_TIME), maxPoint);
            _currentDeltaTime += Time.Delta;
            await Wait.NextFrame(token);
        }
        // The loop ends before the ratio reaches 1, so this sets the exact target.
        Show(_currentPoint, maxPoint);
    }

    void Show(float point, int maxPoint)
    {
        // The points for one bar, such as 1000 for a maximum of 3000. At least 1, since the
        // methods below divide by it.
        var perMaxPoint = Math.Max(1, maxPoint / Segments);
        (_displayingPoint.Value, _isMax) = (point, point >= maxPoint);
        UpdateDisplayGauge(perMaxPoint, point);
        UpdateDisplayNum(point);
        UpdateExclamation(perMaxPoint);
    }

    void UpdateDisplayGauge(int perMaxPoint, float point)
    {
        foreach (var (index, gauge) in _gauges.Index())
        {
            // With 1000 per bar, 1500 points give 1.5, .5 and -.5: the first bar is full, the
            // second half full and the third empty.
            gauge.Value = (point - index * perMaxPoint) / perMaxPoint;
            var isFull = gauge.Value >= 1;
            (gauge.Hue, _particles[index].Object.Active) = (isFull ? Palette.Gold : Palette.GoldDeep, isFull);
        }
    }

    /// <summary>
    /// Ten points make one percent, rounded down, so 1234 shows as 123%. Relies on Show having set
    /// _isMax before.
    /// </summary>
    void UpdateDisplayNum(float point) =>
        (_pointText.Text, _maxGaugeObject.Object.Active) = (_isMax ? "Max" : $"{(int)(point / 10)}%", _isMax);

    /// <summary>Sets all frames, since a slow machine may fill a whole bar in one step.</summary>
    void UpdateExclamation(int perMaxPoint)
    {
        // The index of the last full bar: with 1000 per bar, 999 gives -1, 1999 gives 0 and 3000
        // gives 2. The cap keeps points above the maximum within the arrays.
        var reached = Math.Min(Segments, (int)DisplayingPoint / perMaxPoint) - 1;
        // Only a rise is celebrated, and only once for the highest bar, even if several fill in
        // one step.
        if (reached > _currentExclamationIndex)
        {
            PlayMaxSE();
            _ = _particles[reached].Fall();
        }
        // Also follows a drop, so a bar that was spent plays its sound again when it refills.
        _currentExclamationIndex = reached;
        foreach (var (index, frame) in _frameObjects.Index())
            frame.Object.Active = index <= reached;
    }
}
