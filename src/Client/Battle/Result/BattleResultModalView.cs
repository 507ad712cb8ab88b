using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

/// <summary>The result fills the screen: the winners on the left, the paper with everything on the right.</summary>
public sealed class BattleResultModalView : BaseView
{
    static readonly (string Text, SKColor[] Colors) _won = ("勝利！", [Palette.Coral, Palette.Gold, Palette.Mint]);
    static readonly (string Text, SKColor[] Colors) _lost = ("ざんねん…", [Palette.Haze, Element.Blue.Hue()]);

    readonly SceneObject _grounds = Ui.Layer("Ground");
    readonly SceneObject _words = Ui.Layer("Words");
    readonly Panel _clearResultView = Ui.Panel("");
    readonly SceneObject _winResult = Ui.Layer("Win");
    readonly SceneObject _loseResultView = Ui.Layer("Lose");
    readonly SceneObject _resultView = Ui.Layer("Buttons");
    readonly Label _clearTimeText = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly CustomButton _reportButton = Ui.Quiet("だれが がんばった？", size: 26);
    readonly CustomButton _nextButton = Ui.Primary("つぎへ", size: 54);
    readonly CustomButton _retryButton = Ui.Secondary("もう一度", size: 40);
    readonly Sticker _rankUp = Ui.Letters("ランクアップ！", 110, 5, Palette.Gold, Palette.Coral);
    readonly AudioSource _levelUpSound = new() { Loop = true };
    readonly AudioSource _fanfare = new();

    public BattleResultModalView()
    {
        Place.Stretch();
        PlayerIcon.Spot(48, 72, 120, 120);
        PlayerBar.Spot(200, 72, 700, 120);
        ClearedMissions.Spot(48, 226, 852, 392);
        var clock = Ui.Glyph(Sign.Clock, 34, Palette.Quiet);
        _winResult.Put(
            PlayerIcon,
            PlayerBar,
            ClearedMissions,
            clock.Spot(52, 662, 34, 34),
            _clearTimeText.Spot(100, 654, 300, 50),
            _reportButton.Spot(540, 640, 360, 76)
        );
        var hints = Ui.Column(
            Ui.Text(Type.Heading, "つぎは こうしてみよう").Sized(820, 60),
            Hint(Sign.Unit, "ユニットを 育てる"),
            Hint(Sign.Seal, "シールを えらびなおす"),
            Hint(Sign.Of(Element.Red), "てきに 強い 属性で いどむ")
        );
        hints.Spacing = 18;
        hints.Place.Stretch(48, 60, 48, 80);
        _loseResultView.Put(hints);
        DamageRankingResult.Place.Stretch(48, 60, 48, 80);
        AllOutBattleResult.Place.Stretch(48, 60, 48, 80);
        _clearResultView.Put(_winResult, _loseResultView, DamageRankingResult, AllOutBattleResult);
        _resultView.Put(
            _retryButton.OnScreen(940, 904, 300, 144, LayoutAlign.LowerRight),
            _nextButton.OnScreen(1272, 904, 616, 144, LayoutAlign.LowerRight)
        );
        _rankUp.With(new CanvasGroup { BlocksHits = false });
        this.With(_levelUpSound)
            .Put(
                new SceneObject("Fanfare").Put(_fanfare),
                _grounds,
                _words,
                _clearResultView.OnScreen(940, 96, 948, 754, LayoutAlign.MiddleRight),
                _resultView,
                _rankUp.OnScreen(60, 300, 820, 120, LayoutAlign.MiddleLeft).Hidden()
            );
    }

    static Card Hint(string sign, string text)
    {
        var mark = Ui.Glyph(sign, 48, Palette.CoralDeep);
        var words = Ui.Text(Type.Heading, text, TextAlign.MiddleLeft);
        mark.Place.Pin(0, .5f).At(32, 0);
        words.Place.Stretch(116, 0, 32, 0);
        return Ui.Card(mark, words).Sized(840, 116);
    }

    public PlayerIconPresenter PlayerIcon { get; } = new();
    public BattleResultModalPlayerBarView PlayerBar { get; } = new();
    public BattleResultModalClearedMissionsView ClearedMissions { get; } = new();
    public DamageRankingResultView DamageRankingResult { get; } = new();
    public AllOutBattleResultView AllOutBattleResult { get; } = new();

    public Observable<Unit> onClick_ReportButton => _reportButton.Clicked;
    public Observable<Unit> onClick_NextButton => _nextButton.Clicked;
    public Observable<Unit> onClick_RetryButton => _retryButton.Clicked;
    public Observable<int> onClick_RetryButtonNotInteractable =>
        _retryButton.OnPointerClickWhenNotInteractableObservable().Select(_ => _retryButton.Object.Id);

    public void Initialize(string quest, int totalTime, bool isTutorialBattle)
    {
        var time = TimeSpan.FromSeconds(totalTime);
        _clearTimeText.Text = $"{time.Minutes:D2}:{time.Seconds:D2}";
        _clearResultView.Title = quest;
        _reportButton.Object.Active = !isTutorialBattle;
        SetActiveForRetryButton(!isTutorialBattle);
        _clearResultView.Object.Active = _resultView.Active = false;
    }

    /// <summary>Ends when the great word has been read.</summary>
    public async Task ShowResultAnimation(bool win, bool hasDamageScore, bool showAllOutBattleResult)
    {
        var (text, colors) = win ? _won : _lost;
        _grounds.Put(win ? Ui.Backdrop(Land.Dusk, 9, .25f, .7f, .62f) : Ui.Backdrop(Land.Night, 4, .2f, .74f, .7f));
        PlayFanfare(win ? "se_levelup" : "se_debuff").Forget();
        await PlayWords(text, colors);
        _words.Put(Ui.Letters(text, win ? 200 : 130, 6, colors).OnScreen(win ? 170 : 90, 96, 640, 200));
        (_winResult.Active, _loseResultView.Active) = (win && !hasDamageScore && !showAllOutBattleResult, !win && !showAllOutBattleResult);
        (DamageRankingResult.Object.Active, AllOutBattleResult.Object.Active) = (hasDamageScore, showAllOutBattleResult);
        _clearResultView.Object.Active = _resultView.Active = true;
        _ = _clearResultView.SlideIn(48, 0);
    }

    async Task PlayWords(string text, SKColor[] colors)
    {
        var words = Ui.Letters(text, 280, 6, colors).Named("Banner").With(new CanvasGroup());
        var player = new ClipPlayer(
            new Clip("Banner", 1.25f)
                .Scale("", (0, 2.2f), (.18f, .92f), (.28f, 1.06f), (.36f, 1), (1.1f, 1), (1.25f, .7f))
                .Alpha("", (0, 0), (.1f, 1), (1.1f, 1), (1.25f, 0))
        )
        {
            PlaysOnEnable = true,
            Unscaled = true,
        };
        _words.Put(words.With(player));
        await Wait.While(() => player.IsPlaying, Gone);
        words.Object.Destroy();
    }

    async Task PlayFanfare(string sound) => _fanfare.PlayOneShot(await LoadAudioAsset(sound));

    public async Task ShowRankUp(CancellationToken token)
    {
        _rankUp.Object.Active = true;
        _ = _rankUp.Fall();
        PlayFanfare("se_levelup").Forget();
        if (await Wait.Delay(1300, token: token).OrCancelled())
        {
            _rankUp.Object.Active = false;
            token.ThrowIfCancellationRequested();
        }
        await _rankUp.PeelOff();
        _rankUp.Object.Active = false;
    }

    public void SetRetryButton(bool isInteractable) => _retryButton.Interactable = isInteractable;

    public void SetActiveForRetryButton(bool isActive) => _retryButton.Object.Active = isActive;

    public void AutoButtonClick() => _nextButton.OnPointerClick(new PointerEvent());

    public void PlayLevelUpSound() => StartLevelUpSound().Forget();

    async Task StartLevelUpSound()
    {
        _levelUpSound.Clip = await LoadAudioAsset("se_count");
        _levelUpSound.Play();
    }

    public void StopLevelUpSound() => _levelUpSound.Stop();
}
