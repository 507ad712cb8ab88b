/*
 * Animates the party's ability points towards their latest value and draws them as stacked bars of
 * 1000 points each. UpdateSpecialAbilityPoint only records the target and restarts the clock;
 * OnFrame then moves DisplayingPoint for half a second and redraws the bars, the frame and the
 * text from it. Sounds and bursts for full bars follow the displayed points, not the actual ones,
 * so they fit what is on the screen.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.AllOutBattle;

/// <summary>A gauge of many bars that fill on top of each other, with the number of full ones. Its frame gets richer.</summary>
public sealed class SpecialAbilityPointView : BaseView
{
    const int ONE_GAUGE_POINT = 1000;
    const float WAIT_TIME = .5f;

    static readonly SKColor[] _hues = [Palette.Gold, Palette.Mint, Element.Blue.Hue(), Element.Purple.Hue(), Palette.Coral];

    readonly Gauge _gauge = new(0, _hues[0]) { Alpha = 0 };
    readonly Gauge _gaugeBG = new();
    readonly Sticker _firstGaugeFrameObject = Frame(Palette.Dusk, Palette.Dusk);
    readonly Sticker _secondGaugeFrameObject = Frame(Palette.Gold, Palette.GoldDeep);
    readonly Sticker _lastGaugeFrameObject = Frame(Palette.Coral, Palette.Gold, Palette.Mint, Element.Blue.Hue(), Element.Purple.Hue());
    readonly Label _pointText = Ui.Text(Type.OnPicture, "", TextAlign.MiddleRight);
    readonly Label _countText = Ui.Text(Type.Great with { Size = 32 });
    readonly AudioSource _audioSource = new();
    readonly ReactiveProperty<float> _displayingPoint = new(0);
    AudioClip? _gaugeUpSE;
    AudioClip? _gaugeMaxSE;
    float _currentPoint;
    /// <summary>
    /// Seconds since the points last changed, or null while the gauge is at rest and needs no
    /// redrawing.
    /// </summary>
    float? _currentDeltaTime;
    int _maxPoint;
    /// <summary>
    /// This and _isMax hold what was last drawn, so that the next redraw can tell when a bar has
    /// just become full.
    /// </summary>
    int _fullBars;
    bool _isMax;

    public SpecialAbilityPointView()
    {
        var star = new Sticker("bar count", static (c, r) =>
            c.Sticker(Shape.Star(r.MidX, r.MidY, 28, 8, .78f), Ink.Fill(Palette.Coral), 4, 2)
        );
        this.With(_audioSource)
            .Sized(916, 34)
            .Put(
                Ui.Text(Type.OnPicture with { Size = 22 }, "奥義ポイント", TextAlign.MiddleLeft).Spot(-20, 0, 138, 34),
                _firstGaugeFrameObject,
                _secondGaugeFrameObject.Hidden(),
                _lastGaugeFrameObject.Hidden(),
                _gaugeBG.Spot(190, 8, 622, 18),
                _gauge.Spot(190, 8, 622, 18),
                star.Spot(122, -13, 60, 60),
                _countText.Spot(122, -13, 60, 60),
                _pointText.Spot(826, 0, 90, 34)
            );
    }

    /// <summary>The points on the screen, on their way to the party's actual points.</summary>
    public float DisplayingPoint
    {
        get => _displayingPoint.Value;
        set => _displayingPoint.Value = value;
    }

    public Observable<float> OnDisplaySpecialAbilityPointObservable => _displayingPoint;

    static Sticker Frame(params SKColor[] hues) =>
        new Sticker((hues[0], "bar frame"), (c, r) => c.DrawPath(Shape.Round(r, r.Height / 2), Ink.Across(r, hues)), 2).Spot(
            160,
            -2,
            662,
            38
        );

    protected override void OnCreated() => LoadSounds().Forget();

    async Task LoadSounds() => (_gaugeUpSE, _gaugeMaxSE) = (await LoadAudioAsset("se_count"), await LoadAudioAsset("se_star"));

    public void UpdateSpecialAbilityPoint(float currentPoint, int maxPoint)
    {
        if (currentPoint == _currentPoint)
            return;
        // Only a gain makes a sound; spending points moves the gauge silently.
        if (currentPoint > _currentPoint)
            _audioSource.PlayOneShot(_gaugeUpSE, .4f);
        (_currentPoint, _maxPoint, _currentDeltaTime) = (currentPoint, maxPoint, 0);
    }

    protected override void OnFrame()
    {
        // Pulses between .6 and 1, about once a second, also while the points are at rest.
        if (_secondGaugeFrameObject.Object.ActiveSelf)
            _secondGaugeFrameObject.Alpha = .8f + .2f * MathF.Sin(6 * (float)Time.SinceSceneLoad);
        if (_currentDeltaTime is not { } passed)
            return;
        var isOver = passed >= WAIT_TIME;
        // Starts from the displayed value at each frame, not from the one at the start, so the
        // steps catch up faster and a new target midway causes no jump. Once the time is over, the
        // exact value is set, and one last redraw follows.
        DisplayingPoint = isOver ? _currentPoint : float.Lerp(DisplayingPoint, _currentPoint, passed / WAIT_TIME);
        _currentDeltaTime = isOver ? null : passed + Time.Delta;
        UpdateDisplayGauge(DisplayingPoint);
        UpdateDisplayNum();
    }

    void UpdateDisplayGauge(float point)
    {
        // With a maximum of 10000, third is 3: the plain frame stays up to 3 full bars, the gold
        // one follows from 4, and the last one appears at 10000.
        var (full, third, isMax) = ((int)point / ONE_GAUGE_POINT, _maxPoint / ONE_GAUGE_POINT / 3, point >= _maxPoint);
        _firstGaugeFrameObject.Object.Active = full <= third;
        _secondGaugeFrameObject.Object.Active = full > third && !isMax;
        _lastGaugeFrameObject.Object.Active = isMax;

        // At the maximum the last full bar is shown instead of an empty next one. At 2500 of
        // 10000, full is 2, so the third hue fills to .5 over a full bar of the second. Adding the
        // length before subtracting 1 keeps the index from going negative at bar 0, where the
        // background is empty anyway.
        var bar = isMax ? Math.Max(0, full - 1) : full;
        (_gauge.Value, _gauge.Hue) = (isMax ? 1 : point / ONE_GAUGE_POINT - full, _hues[bar % _hues.Length]);
        (_gaugeBG.Value, _gaugeBG.Hue) = (bar > 0 ? 1 : 0, _hues[(bar + _hues.Length - 1) % _hues.Length]);
        _countText.Text = full > 0 ? $"{full}" : "";

        // One burst, even if several bars fill in the same frame. Since the stored count also
        // falls, a bar that is spent and filled again bursts again.
        if (full > _fullBars)
            PlayGaugeEffect();
        if (isMax && !_isMax)
            _audioSource.PlayOneShot(_gaugeMaxSE, .6f);
        (_fullBars, _isMax) = (full, isMax);
    }

    /// <summary>
    /// One full bar is 100%, so 2500 points read as 250%. Relies on _isMax, which
    /// UpdateDisplayGauge has to set first.
    /// </summary>
    void UpdateDisplayNum() => _pointText.Text = _isMax ? "Max" : $"{(int)(DisplayingPoint / 10)}%";

    /// <summary>A star bursts from the count.</summary>
    void PlayGaugeEffect()
    {
        var burst = Ui.Glyph(Sign.Star, 60, Palette.Gold.Light(.5f)).Spot(122, -13, 60, 60);
        this.Put(burst);
        // Within .4 seconds the star grows to three times its size and fades out, and is then
        // destroyed, so that bursts don't pile up.
        Tweens
            .To(static () => 0f, share => (burst.Place.LocalScale, burst.Alpha) = (new(1 + 2 * share), 1 - share), 1, .4f)
            .With(burst)
            .OnComplete(() => burst.Object.Destroy());
    }
}
