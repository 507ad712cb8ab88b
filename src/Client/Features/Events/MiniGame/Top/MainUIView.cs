/*
 * Lays out the top screen on a 1920 by 1080 area and offers its buttons as observables to
 * MainUIPresenter. The score board and the navigator are made elsewhere and passed in; this view
 * just places them. The start sound is prepared from construction on, and PlayStartSound and
 * IsStartSoundPlaying let the presenter play it and wait for its end. Texts and the name stay
 * empty until the setters are called.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.MiniGameTop;

/// <summary>The game's name and rules at the left, the player's results and the start button at the right.</summary>
public sealed class MainUIView : BaseView
{
    const string Livery = "postage scarlet lemon ribbon";

    readonly CustomButton _startButton = Ui.Primary("スタート", size: 64);
    readonly CustomButton _rereadButton = Ui.Quiet("おはなし", Sign.Book);
    readonly CustomButton _tipsButton = Ui.Quiet("遊びかた", Sign.Info);
    /// <summary>
    /// Has no picture of its own: a transparent area that takes taps.
    /// </summary>
    readonly CustomButton _sdSerifButton = Ui.Touchable(new Image { Color = SKColors.Transparent }.Named("Serif"));
    readonly Label _bestScoreText = Ui.Text(Type.GreatNumber with { Size = 84 });
    readonly Label _termText = Ui.Text(Type.Small);
    readonly CanvasGroup _name = new();
    readonly AudioSource _startSound = new();
    /// <summary>
    /// Starts with the view, so that the clip is normally ready by the time the player presses
    /// start.
    /// </summary>
    readonly Task<AudioClip> _startClip = SynthSounds.Of("decide");

    public MainUIView(SceneObject scoreBoard, SceneObject navigator)
    {
        Place.Stretch();
        // The button's own sound is muted because PlayStartSound plays one after the term has been
        // checked.
        _startButton.SEMute = true;
        navigator.Place.Pin(0, 1).At(90, -812).Pivot = new(0, 1);
        navigator.Place.LocalScale = new(1.1f, 1.1f, 1);
        var results = Ui.Column(
            _bestScoreText.FillAcross().High(110),
            scoreBoard,
            Ui.Rule(520),
            Ui.Field("開催期間", _termText).FillAcross()
        );
        this.Put(
            new CanvasGroup()
                .Around(0, 0, 1920, 1080)
                .Put(
                    _name.Spot(60, 128, 1100, 130),
                    Ui.Panel("強いほうを貼ろう", MiniGameLooks.Chart().Around(0, -14, 400, 350)).Spot(80, 320, 512, 460),
                    Ui.Panel("ヘッドの力").Holding(MiniGameLooks.HeadLegend()).Spot(640, 320, 512, 460),
                    Ui.Panel("ベストスコア").Holding(results).Spot(1220, 176, 640, 520),
                    _rereadButton.Spot(1220, 748, 304, 84),
                    _tipsButton.Spot(1556, 748, 304, 84),
                    _startButton.Spot(1220, 874, 640, 156),
                    _sdSerifButton.Spot(290, 860, 600, 150),
                    navigator,
                    _startSound
                )
        );
    }

    public Observable<Unit> StartButtonObservable => _startButton.Clicked;
    public Observable<Unit> RereadButtonObservable => _rereadButton.Clicked;
    public Observable<Unit> TipsButtonObservable => _tipsButton.Clicked;
    public Observable<Unit> SDSerifButtonObservable => _sdSerifButton.Clicked;
    public bool IsStartSoundPlaying => _startSound.IsPlaying;

    public void PlayStartSound()
    {
        // A clip that is unfinished or failed is skipped, since reading Result would block or
        // throw. IsStartSoundPlaying then stays false, and the start goes on without sound.
        if (_startClip.IsCompletedSuccessfully)
            _startSound.PlayOneShot(_startClip.Result);
    }

    /// <summary>
    /// Adds the lettering to _name without removing an earlier one, so call it once per view.
    /// </summary>
    public void SetName(string name)
    {
        _name.Put(Ui.Lettering(name, Livery, 1080, 130));
        _name.PressOn();
    }

    /// <summary>
    /// A negative score means that there is none, so -1 gives a dash while 0 is shown as a real
    /// score.
    /// </summary>
    public void SetBestScoreText(long bestScore) => _bestScoreText.Text = bestScore < 0 ? "-" : $"{bestScore:N0}";

    public void SetTermText(string termStr) => _termText.Text = termStr;
}
