/*
 * Builds the layers of the bond animation and the graph of clips that moves them. The states run
 * from TapState to Waiting, which holds until the presenter plays LevelUpState; that one passes to
 * StatusState and then back to Hidden. Clips find their targets by path, so the names given in the
 * constructor have to match the ones in the graph. Before a run the presenter calls Setup and
 * SetImpressionLevel to fill in the texts and hearts, then Show.
 */
using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>
/// The full-screen animation for a new bond level. The unit says its new line and waits for a tap. Then its heart turns into the next one,
/// and the level's reward appears.
/// </summary>
public sealed class ImpressionLevelUpDirectionView : BaseView
{
    public const string TapState = "ImpressionLevelUp_tap";
    public const string LevelUpState = "ImpressionLevelUp2";
    public const string StatusState = "ImpressionLevelUp_status";
    /// <summary>
    /// Seconds into LevelUpState at which the old heart has shrunk to nothing and the burst goes
    /// off. The new heart, the rays and the word are timed from it: the heart starts at 0.90, is
    /// largest at 1.10 and rests at 1.30, within the clip's 1.4 seconds.
    /// </summary>
    const float Beats = .95f;

    /// <summary>Where the figure's feet are while it speaks, and while the heart grows next to it.</summary>
    static readonly Vector2 _speaking = new(0, -130),
        _cheering = new(-340, -170);

    /// <summary>
    /// An empty path means the view itself, and "Level/Before" the part Before in the layer Level.
    /// Hidden sets Line back to full alpha, since LevelUpState has faded it out; without that, a
    /// second run would show no line.
    /// </summary>
    static readonly AnimatorGraph _states = AnimatorGraph.Of(
        new AnimatorState(
            "Hidden",
            new Clip("Hidden", 0).Alpha("", (0, 0)).Alpha("Line", (0, 1)).Alpha("Level", (0, 0)).Alpha("Level/Status", (0, 0))
        ),
        new AnimatorState(
            TapState,
            new Clip(TapState, .9f)
                .Alpha("", (0, 0), (.25f, 1))
                .Position("Figure", new(.1f, _speaking with { X = -1200 }, Ease.OutCubic), new(.6f, _speaking))
                .Scale("Line/Serif", (.25f, 0), (.42f, 1.04f), (.5f, 1)),
            Next: "Waiting"
        ),
        new AnimatorState("Waiting"),
        new AnimatorState(
            LevelUpState,
            new Clip(LevelUpState, 1.4f)
                .Alpha("Line", (0, 1), (.2f, 0))
                .Alpha("Level", (0, 0), (.3f, 1))
                .Position("Figure", new(0, _speaking, Ease.OutCubic), new(.35f, _cheering))
                .Scale("Level/Before", (.25f, 1), (.37f, 1.15f), (.5f, 1), (.62f, 1.25f), (.75f, 1), (Beats, 0))
                .Scale("Level/After", (Beats - .05f, 0), (Beats + .15f, 1.3f), (Beats + .35f, 1))
                .Scale("Level/Rays", (Beats - .05f, 0), (Beats + .3f, 2.2f))
                .Scale("Level/Word", (Beats, 0), (Beats + .2f, 1.12f), (Beats + .32f, 1))
                .Event(Beats, nameof(PlayHearts)),
            Next: StatusState
        ),
        new AnimatorState(
            StatusState,
            new Clip(StatusState, 2)
                .Alpha("Level/Status", (0, 0), (.15f, 1))
                .Scale("Level/Status", (0, .8f), (.18f, 1.04f), (.26f, 1))
                .Rotation("Level/Rays", (0, 0), (2, -30))
                .Alpha("", (1.8f, 1), (2, 0)),
            Next: "Hidden"
        )
    );

    [Inject]
    readonly UnitShareAssets _unitShareAssets;

    readonly Label _nameText = Ui.Text(Type.Heading with { Color = Palette.CoralDeep }, align: TextAlign.MiddleLeft);
    readonly Label _serifText = Ui.Text(Type.Question, align: TextAlign.MiddleLeft);
    readonly Label _passiveDetailText = Ui.Text(Type.Question);
    readonly Image _bondBeforeImage = new() { TakesHits = false };
    readonly Image _bondAfterImage = new() { TakesHits = false };
    readonly ParticleSystem _hearts = Sparkles.Burst(
        Sign.Heart,
        48,
        1300,
        Palette.Coral,
        SKColors.White,
        Palette.Gold,
        Palette.Coral.Light(.5f)
    );
    /// <summary>
    /// A transparent image gives the button a surface to hit, so a tap anywhere on the screen
    /// counts.
    /// </summary>
    readonly CustomButton _tapButton = new CustomButton().With(new Image { Color = SKColors.Transparent });

    public ImpressionLevelUpDirectionView()
    {
        var evening = Ui.Backdrop("meadow dusk flowers fireflies", ground: .6f);
        // Catches taps that would otherwise reach the screen behind the animation.
        evening.TakesHits = true;
        var glow = new Sticker(
            "bond-dusk",
            static (c, r) => c.DrawRect(r, Ink.Down(r, Palette.Night.Fade(.85f), Palette.Wine.Fade(.85f), Palette.Coral.Fade(.85f))),
            0
        )
        {
            Fineness = .25f,
        };
        var serif = Ui.Panel()
            .Holding(Ui.Column(_nameText.FillAcross(), _serifText.Grow().FillAcross()).Gap(4), new Padding(64, 64, 36, 36));
        var status = Ui.Panel()
            .Holding(Ui.Column(Ui.Text(Type.Caption, "絆パッシブスキル"), _passiveDetailText).Gap(8), new Padding(48, 48, 24, 24));
        var figure = new SDViewerPresenter();
        figure.Place.LocalScale = new(2.6f);
        var line = Ui.Layer("Line", At(serif.Sized(1400, 250), "Serif", 0, -290));
        // Rays, hearts and both bond icons share one centre, so the new heart grows where the old
        // one vanished.
        var level = Ui.Layer(
            "Level",
            glow.Placed(static p => p.Stretch()),
            At(Sunburst.Of(Palette.Gold.Light(.4f)), "Rays", 260, 90),
            At(_hearts, "Hearts", 260, 90),
            At(_bondBeforeImage.Sized(380, 380), "Before", 260, 90),
            At(_bondAfterImage.Sized(380, 380), "After", 260, 90),
            At(Ui.Letters("絆レベルアップ！", 92, 5, Palette.Gold), "Word", 0, 400),
            At(status.With(new CanvasGroup()).Sized(1100, 180), "Status", 0, -350)
        );
        // Alpha curves for the layers, the status panel and the view itself work on a CanvasGroup,
        // which is why those four have one.
        line.Add(new CanvasGroup());
        level.Add(new CanvasGroup());
        _tapButton.Put(At(Ui.Text(Type.Caption, "クリックで次へ").Sized(300, 44).Bobbing(), "Prompt", 520, -364)).Hidden().Place.Stretch();
        this.With(new Canvas { OverridesSorting = true, SortingOrder = AttainmentUpAnimationView.Order })
            .With(new CanvasGroup())
            .With(Animator);
        // The tap button comes last, above the other parts, and is hidden until the presenter asks
        // for a tap.
        this.Put(evening.Placed(static p => p.Stretch()), level, At(figure, "Figure", _speaking.X, _speaking.Y), line, _tapButton)
            .Hidden()
            .Place.Stretch();

        static Component At(Component part, string name, float x, float y) => part.Named(name).Placed(p => p.At(x, y));
    }

    public Animator Animator { get; } = new(_states);
    public Observable<Unit> TapButtonObservable => _tapButton.Clicked;

    /// <summary>A level without a line or a reward shows none.</summary>
    public void Setup(UnitDTO unit, int targetLevel)
    {
        _nameText.Text = unit.UnitMaster.Name;
        _serifText.Text = unit.BondDialogMasterDic.GetValueOrDefault(targetLevel)?.Message ?? "";
        // The reward is looked up in two steps: the level gives a kindCode, and the code gives the
        // passive skill's description. If either is missing, the text stays empty.
        var gift = unit.BondStatusMasterDic.GetValueOrDefault(targetLevel)?.kindCode ?? "";
        _passiveDetailText.Text = unit.NormalPassiveAbilityMasterDic.GetValueOrDefault(gift)?.Description ?? "";
    }

    public void SetImpressionLevel(int currentImpressionLevel)
    {
        // Level 4 shows the hearts of 3 and 4. Level 0 shows its own twice, as there is none below
        // it.
        _bondBeforeImage.Sprite = _unitShareAssets.GetBondIconImage(Math.Max(0, currentImpressionLevel - 1));
        _bondAfterImage.Sprite = _unitShareAssets.GetBondIconImage(currentImpressionLevel);
    }

    public void Show() => Object.Active = true;

    public void Hide() => Object.Active = false;

    public void SetTapButton(bool activate) => _tapButton.Object.Active = activate;

    public void PlayDirectionStartSE() => this.PlaySound("heal").Forget();

    public void PlayLevelUpSE() => this.PlaySound("charge").Forget();

    /// <summary>Completes when the new heart appears.</summary>
    public Task WaitAnimation()
    {
        // Turns the event's time into a share of the clip, to compare it with the state's: 0.95 of
        // 1.4 seconds is about 0.68. The wait also ends once another state is current, so
        // LevelUpState has to be started before the call.
        var clip = Animator.FindClip(LevelUpState)!;
        return Wait.Until(
            () => Animator.Current() is var now && (!now.Is(LevelUpState) || now.Time >= clip.Events[0].Time / clip.Length),
            Gone
        );
    }

    /// <summary>Called by the clip.</summary>
    public void PlayHearts()
    {
        _hearts.Play();
        this.PlaySound("rainbow").Forget();
    }
}
