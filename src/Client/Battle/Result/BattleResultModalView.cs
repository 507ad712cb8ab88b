/*
 * Lays out the result page and plays its opening, with the outcome passed in from outside. The
 * constructor builds the contents for victory, defeat and both score pages on one paper, plus the
 * units, the perk row and the buttons. Initialize comes first: it stores the place, fills in the
 * title and time, and hides what must wait. ShowResultAnimation then plays the ground, the sound
 * and the large words, and activates the parts that fit the outcome. Clicks leave as observables,
 * while the labels and states of the buttons are set by the caller.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Presenter.Battle;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

/// <summary>The result fills the screen: the units on the left, a paper with everything else on the right.</summary>
public sealed class BattleResultModalView : BaseView
{
    /// <summary>
    /// ShowResultAnimation picks one of these pairs and uses it twice, for the large banner and for
    /// the smaller heading that stays.
    /// </summary>
    static readonly (string Text, SKColor[] Colors) _won = ("勝利！", [Palette.Coral, Palette.Gold, Palette.Mint]);
    static readonly (string Text, SKColor[] Colors) _lost = ("ざんねん…", [Palette.Haze, Element.Blue.Hue()]);

    /// <summary>
    /// Filled only when the result is shown. The constructor fixes the layer's position, so grounds
    /// added later still lie behind the units and the paper.
    /// </summary>
    readonly SceneObject _grounds = Ui.Layer("Ground");
    readonly SceneObject _words = Ui.Layer("Words");
    readonly Panel _paper = Ui.Panel("");
    readonly VerticalGroup _winResult;
    readonly VerticalGroup _loseResultView;
    /// <summary>
    /// This hint and the next three form two pairs, and a defeat shows one of each: next party or
    /// training, and faster or longer.
    /// </summary>
    readonly VerticalGroup _trainingHint = Hint(Sign.Unit, "ユニットを育てる", "育っていないユニットほど、少ない素材で強くなります。");
    readonly VerticalGroup _nextPartyHint = Hint(Sign.Unit, "次のパーティで挑む", "敵のHPは減ったままなので、続きから挑めます。");
    readonly VerticalGroup _longerHint = Hint(Sign.Seal, "シールを選び直す", "回復や防御のシールがあると、長く戦えます。");
    readonly VerticalGroup _fasterHint = Hint(Sign.Seal, "シールを選び直す", "攻撃・防御・回復のシールがそろうと、早く倒せます。");
    readonly SceneObject _losers = Ui.Layer("Losers");
    readonly HorizontalGroup _perks = Ui.Row().Gap(24).Aligned(LayoutAlign.MiddleRight);
    readonly CanvasGroup _resultView = new CanvasGroup().Named("Buttons").Placed(static p => p.Stretch());
    /// <summary>
    /// Starts invisible and lets clicks through until Cover is called.
    /// </summary>
    readonly CanvasGroup _shade = new() { Alpha = 0, BlocksHits = false };
    readonly Label _clearTimeText = Ui.Text(Type.Heading);
    readonly CustomButton _reportButton = Ui.Quiet("がんばったのは、だれ？", size: 26);
    readonly CustomButton _nextButton = Ui.Primary("次へ", size: 54);
    readonly CustomButton _retryButton = Ui.Secondary("もう一度", size: 40);
    /// <summary>
    /// Loops, so whoever starts it has to call StopLevelUpSound, also when the animation is
    /// skipped.
    /// </summary>
    readonly AudioSource _levelUpSound = new() { Loop = true };
    readonly AudioSource _fanfare = new();
    Tween? _shading;
    ArtSubject _place = ArtSubject.Of("");

    public BattleResultModalView()
    {
        Place.Stretch();
        // PlayerIcon, PlayerBar and the other properties with initializers are ready before the
        // constructor's body runs, although they are declared further down.
        _winResult = Ui.Column(
                Ui.Row(PlayerIcon.Sized(120, 120), PlayerBar).Gap(24),
                ClearedMissions.Grow().FillAcross(),
                Ui.Row(Ui.Glyph(Sign.Clock, 34, Palette.Quiet), Ui.Text(Type.Caption, "クリアタイム"), _clearTimeText)
                    .Aligned(LayoutAlign.MiddleLeft)
                    .FillAcross()
            )
            .Gap(24);
        // The last hint needs no field, because it is shown whenever this column is.
        _loseResultView = Ui.Column(
                Ui.Text(Type.Question, "次はこうしてみよう"),
                _trainingHint,
                _nextPartyHint,
                _longerHint,
                _fasterHint,
                Hint(Sign.Of(Element.Red), "敵に強い属性で挑む", "弱点をつくと、ダメージが大きくなります。")
            )
            .Gap(28);
        // The pages share one column and are switched by activating them, so the active one can
        // grow to fill the paper.
        var contents = Ui.Column(
            _winResult.Grow().FillAcross(),
            _loseResultView.Grow().FillAcross(),
            DamageRankingResult.Grow(),
            AllOutBattleResult.Grow()
        );
        _paper.Holding(contents, new Padding(48, 48, 72, 40));
        _perks.Put(PerkExpInfoView.Heading());
        foreach (var perk in PerkExpInfos)
            _perks.Put(perk);
        _losers.Put(
            Ui.Figure(Cast.Haruno with { Feels = Mood.Sad }, 460).OnScreen(150, 380, 460, 460, LayoutAlign.MiddleCenter),
            Ui.Figure(Cast.Pukuri with { Feels = Mood.Sad }, 240).OnScreen(560, 600, 240, 240, LayoutAlign.MiddleCenter)
        );
        _resultView.Put(
            _reportButton,
            _retryButton.OnScreen(940, 920, 300, 128, LayoutAlign.LowerRight),
            _nextButton.OnScreen(1272, 920, 616, 128, LayoutAlign.LowerRight)
        );
        // Pins to the centre and moves back by half the reference size. With a reference of 1920
        // by 1080, for example, the offset is (-960, -540), which is the lower left corner.
        Winners.Place.Pin(.5f, .5f).At(-Screen.ReferenceWidth / 2, -Screen.ReferenceHeight / 2).Sized(0, 0);
        // The order is the depth: the grounds at the back, then the units, the words, the paper
        // and the buttons. The shade comes last so that it covers them all and can catch their
        // clicks.
        this.With(_levelUpSound)
            .Put(
                new SceneObject("Fanfare").Put(_fanfare),
                _grounds,
                Winners,
                _losers,
                _words,
                _paper,
                _perks.OnScreen(32, 764, 1856, PerkExpInfoView.Height, LayoutAlign.MiddleCenter),
                _resultView,
                _shade.With(Ui.Shade()).Named("Shade").Placed(static p => p.Stretch())
            );
    }

    /// <summary>Creates a piece of advice. It is printed on the paper, so that it doesn't look like a button.</summary>
    static VerticalGroup Hint(string sign, string title, string text) =>
        Ui.Column(
                Ui.Rule(820),
                Ui.Row(
                        Ui.Glyph(sign, 64, Palette.CoralDeep),
                        Ui.Column(Ui.Text(Type.Heading, title), Ui.Text(Type.Caption, text)).Aligned(LayoutAlign.MiddleLeft).Grow()
                    )
                    .Gap(32)
                    .Padded(32, 8)
                    .FillAcross()
            )
            .Gap(28)
            .FillAcross();

    /// <summary>The parent of the units that celebrate. Its origin is the screen's lower left corner, like the field's.</summary>
    public SceneObject Winners { get; } = new("Winners");

    /// <summary>
    /// The row on this page and the presenter share these objects: the view places them, and the
    /// presenter fills and animates them.
    /// </summary>
    public IReadOnlyList<PerkExpInfoPresenter> PerkExpInfos { get; } = PerkExpInfoPresenter.ForParty();
    public PlayerIconPresenter PlayerIcon { get; } = new();
    public BattleResultModalPlayerBarView PlayerBar { get; } = new();
    public BattleResultModalClearedMissionsView ClearedMissions { get; } = new();
    public DamageRankingResultPresenter DamageRankingResult { get; } = new();
    public AllOutBattleResultPresenter AllOutBattleResult { get; } = new();

    public Observable<Unit> onClick_ReportButton => _reportButton.Clicked;
    public Observable<Unit> onClick_NextButton => _nextButton.Clicked;
    public Observable<Unit> onClick_RetryButton => _retryButton.Clicked;
    /// <summary>
    /// Carries the button's id, which the presenter passes on to the toast that gives the reason.
    /// </summary>
    public Observable<int> onClick_RetryButtonNotInteractable =>
        _retryButton.OnPointerClickWhenNotInteractableObservable().Select(_ => _retryButton.Object.Id);

    /// <param name="place">The location of the battle, which is the result's background too.</param>
    public void Initialize(string quest, ArtSubject place, int totalTime, bool isTutorialBattle)
    {
        // Kept because the ground is drawn later, in ShowGround.
        _place = place;
        var time = TimeSpan.FromSeconds(totalTime);
        // 125 seconds become 02:05.
        _clearTimeText.Text = $"{time.Minutes:D2}:{time.Seconds:D2}";
        _paper.Title = quest;
        _reportButton.Object.Active = !isTutorialBattle;
        // Also positions the report button. The presenter may change the visibility afterwards for
        // all-out battles and tournaments.
        SetActiveForRetryButton(!isTutorialBattle);
        // These would otherwise show behind the large words. ShowResultAnimation turns on what the
        // outcome needs.
        _paper.Object.Active = _perks.Object.Active = _losers.Active = _resultView.Object.Active = false;
    }

    /// <summary>Shows victory or defeat in large letters first, then the result.</summary>
    /// <param name="hasNextParty">Whether another party can fight the same enemy, which keeps its damage.</param>
    /// <param name="isOutOfTime">Whether the battle ended because the time ran out.</param>
    public async Task ShowResultAnimation(
        bool win,
        bool hasDamageScore,
        bool showAllOutBattleResult,
        bool hasPerks,
        bool hasNextParty = false,
        bool isOutOfTime = false
    )
    {
        var (text, colors) = win ? _won : _lost;
        // The ground and the sound run beside the banner. Only the banner is awaited, so a slow
        // audio load doesn't hold up the result.
        ShowGround(win);
        PlayFanfare(win ? "se_levelup" : "se_lose").Forget();
        await PlayWords(text, colors);
        if (win)
            _grounds.Put(Sunburst.Of(Palette.Gold.Light(.6f), 1200).OnScreen(-130, -460, 1200, 1200, LayoutAlign.MiddleCenter));
        // Takes the place of the banner, which PlayWords has destroyed by now.
        _words.Put(Ui.Letters(text, win ? 170 : 130, 6, colors).OnScreen(150, win ? 48 : 110, 640, 170, LayoutAlign.MiddleCenter));
        var isPlainWin = win && !hasDamageScore && !showAllOutBattleResult;
        _winResult.Object.Active = isPlainWin;
        // An all-out battle that ended in defeat shows its score page instead of the advice and
        // the sad figures.
        _loseResultView.Object.Active = _losers.Active = !win && !showAllOutBattleResult;
        (_nextPartyHint.Object.Active, _trainingHint.Object.Active) = (hasNextParty, !hasNextParty);
        (_fasterHint.Object.Active, _longerHint.Object.Active) = (isOutOfTime, !isOutOfTime);
        (DamageRankingResult.Object.Active, AllOutBattleResult.Object.Active) = (hasDamageScore, showAllOutBattleResult);
        _perks.Object.Active = isPlainWin && hasPerks;
        // Depends on the perk row's state set just above. The row starts at 764, so the paper ends
        // at 80 + 652 = 732 with it, and at 80 + 800 = 880 without it, still above the buttons at
        // 920.
        _paper.OnScreen(940, 80, 948, _perks.Object.ActiveSelf ? 652 : 800, LayoutAlign.MiddleCenter);
        _paper.Object.Active = _resultView.Object.Active = true;
        // The three slides are started but not awaited, so the caller can go on while they run.
        _ = _paper.SlideIn(48, 0);
        _ = _perks.SlideIn(0, -48, .04f);
        _ = _resultView.SlideIn(0, -48, .08f);
    }

    /// <summary>Shows the location of the battle from another side, under confetti or in the dark.</summary>
    void ShowGround(bool win)
    {
        var ground = new CanvasGroup { Alpha = 0 }.Placed(static p => p.Stretch());
        ground.Put(Ui.Backdrop(_place.Land, _place.Seed, .24f, win ? .4f : .56f, .74f));
        // Confetti goes into the words layer, in front of the units. The dark tint belongs to the
        // ground, so it fades in together with it.
        if (win)
            _words.Put(Confetti());
        else
            ground.Put(new Image { Color = Palette.Night.Fade(.62f), TakesHits = false }.Placed(static p => p.Stretch()));
        _grounds.Put(ground);
        // Unscaled, so the fade doesn't depend on the game's time scale.
        _ = ground.FadeTo(1, .3f).Unscaled();
    }

    /// <summary>
    /// The emitter is as wide as the reference screen and pinned to its top centre, so the pieces
    /// fall across the whole page. A burst of 24 and a rate of 45 over a duration of 3 make about
    /// 24 + 135 = 159 pieces.
    /// </summary>
    static ParticleSystem Confetti() =>
        new ParticleSystem(
            new()
            {
                Burst = 24,
                Rate = 45,
                Duration = 3,
                Life = 3.5f,
                Speed = 200,
                Direction = 270,
                Spread = 120,
                Gravity = -90,
                Size = .9f,
                Area = new(Screen.ReferenceWidth, 60),
                Colors = [Palette.Gold, Palette.Coral, Palette.Mint, SKColors.White],
                Shape = Shape.Svg("M-14-8H14V8H-14Z"),
            }
        )
        {
            TakesHits = false,
            Unscaled = true,
        }.Placed(static p => p.Pin(.5f, 1).Sized(0, 0));

    /// <summary>Darkens the result under a dialog. It has to do so itself, since it fills the screen.</summary>
    public void Cover(bool isCovered)
    {
        // Stops a fade that is still running, so that quick changes don't leave two of them
        // working on the same alpha.
        _shading?.Kill();
        // Takes effect at once rather than after the fade, so no click reaches the buttons while
        // the page darkens.
        _shade.BlocksHits = isCovered;
        _shading = _shade.FadeTo(isCovered ? 1 : 0, .15f).Unscaled();
    }

    async Task PlayWords(string text, SKColor[] colors)
    {
        var words = Ui.Letters(text, 280, 6, colors).Named("Banner").With(new CanvasGroup());
        // Each pair is a time and a value. The words shrink from 2.2 times their size, settle at 1
        // by .36, hold until 1.1, then shrink and fade out by 1.25.
        var player = new ClipPlayer(
            new Clip("Banner", 1.25f)
                .Scale("", (0, 2.2f), (.18f, .92f), (.28f, 1.06f), (.36f, 1), (1.1f, 1), (1.25f, .7f))
                .Alpha("", (0, 0), (.1f, 1), (1.1f, 1), (1.25f, 0))
        )
        {
            // Nothing calls play: the clip starts when the words are put on the page below.
            PlaysOnEnable = true,
            Unscaled = true,
        };
        _words.Put(words.With(player));
        // Keeps the caller waiting until the clip ends, and gives up if the view is gone.
        await Wait.While(() => player.IsPlaying, Gone);
        words.Object.Destroy();
    }

    async Task PlayFanfare(string sound) => _fanfare.PlayOneShot(await LoadAudioAsset(sound));

    public void SetNextButton(string label) => _nextButton.Say(label);

    /// <summary>
    /// A disabled button still reports clicks through onClick_RetryButtonNotInteractable, so the
    /// player can learn the reason.
    /// </summary>
    public void SetRetryButton(bool isInteractable) => _retryButton.Interactable = isInteractable;

    /// <summary>Without the retry button, the report button moves next to the one that continues.</summary>
    public void SetActiveForRetryButton(bool isActive)
    {
        _retryButton.Object.Active = isActive;
        // Keeps a gap of 32 either way. Beside retry, the button ends at 576 + 332 = 908, and
        // retry starts at 940. Without retry, it ends at 908 + 332 = 1240, and the next button
        // starts at 1272.
        _reportButton.OnScreen(isActive ? 576 : 908, 952, 332, 96, LayoutAlign.LowerRight);
    }

    /// <summary>
    /// Loaded on creation, well before the bars fill, so that the sound can start together with
    /// them.
    /// </summary>
    protected override void OnCreated() => LoadLevelUpSound().Forget();

    async Task LoadLevelUpSound() => _levelUpSound.Clip = await LoadAudioAsset("se_count");

    public void PlayLevelUpSound() => _levelUpSound.Play();

    public void StopLevelUpSound() => _levelUpSound.Stop();
}
