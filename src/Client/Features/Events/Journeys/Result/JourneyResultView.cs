/*
 * Lays out the result screen and leaves all timing to its presenter, which passes in the unit
 * panels. Initialize must come first: it sets the texts, picks the success lettering and hides
 * spare panels, and Celebrate relies on that choice. The counting sound runs between
 * PlayLevelUpSound and StopLevelUpSound. OfferLeaving comes last and widens the tap area from the
 * button to the whole screen.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;
using Tarvo.View.Battle;

namespace Tarvo.View;

/// <summary>The results over the homecoming: success, the guide's line, a bar at each unit's feet, and the player's bar below.</summary>
public sealed class JourneyResultView : BaseView
{
    readonly CustomButton _nextButton = Ui.Primary("次へ", size: 46);
    readonly CustomButton _animationTrigger = Ui.Touchable(new Image { Color = SKColors.Transparent });
    readonly Label _serifText = Ui.Text(Type.Body with { Size = 28 });
    readonly Label _questNameText = Ui.Text(Type.Great with { Size = 44 });
    readonly Sticker _successObj = Ui.Letters("成功！", 150, colors: Palette.Mint).Named("Success");
    readonly Sticker _greatSuccessObj = Ui.Letters("大成功！", 170, 5, Palette.Gold, Palette.Coral).Named("GreatSuccess");
    readonly ParticleSystem _confetti = new(
        new()
        {
            Burst = 70,
            Life = 1.8f,
            Speed = 900,
            Size = 34,
            Colors = [Palette.Coral, Palette.Gold, Palette.Mint],
            Shape = Shape.Star(0, 0, .5f),
        }
    )
    {
        PlaysOnEnable = false,
    };
    /// <summary>
    /// Loops for as long as the bars fill, so each start needs a StopLevelUpSound.
    /// </summary>
    readonly AudioSource _levelUpSound = new() { Loop = true };
    /// <summary>
    /// Starts being made along with the view, to be ready by the time the bars move.
    /// </summary>
    readonly Task<AudioClip> _levelUpClip = SynthSounds.Of("count");
    readonly Image _shade = Ui.Shade();
    readonly SceneObject[] _perkPanels;

    public JourneyResultView(SceneObject[] perkPanels)
    {
        _perkPanels = perkPanels;
        Place.Stretch();
        // Both letterings share one spot, since Initialize shows just one of them.
        _successObj.Place.At(0, 350);
        _greatSuccessObj.Place.At(0, 350);
        _confetti.Place.At(0, 350);
        // The gap between unit panels is the step less a panel's width, which puts their centers
        // exactly one step apart.
        var table = new SceneObject("Table").Put(
            _confetti,
            _questNameText.Spot(360, 28, 1200, 60),
            _successObj,
            _greatSuccessObj,
            Ui.Card(_serifText.Placed(static p => p.Stretch(24, 12, 24, 12))).Spot(40, 340, 420, 150),
            PerkExpInfoView.Heading().Spot(350, 780, 88, PerkExpInfoView.Height),
            Ui.Row(perkPanels).Gap(JourneyDirectionView.Step - PerkExpInfoView.Width).Spot(450, 780, 1400, PerkExpInfoView.Height),
            Ui.Card(PlayerBar).Spot(480, 936, 780, 120),
            _nextButton.Spot(1450, 940, 400, 110)
        );
        table.Place.Sized(1920, 1080);
        // The trigger and the shade start hidden; OfferLeaving shows the first and SetCovered the
        // second.
        this.Put(
            _animationTrigger.Placed(static p => p.Stretch()).Hidden(),
            table,
            _shade.Placed(static p => p.Stretch()).Hidden(),
            _levelUpSound
        );
    }

    public BattleResultModalPlayerBarView PlayerBar { get; } = new();
    /// <summary>
    /// Merges both sources, so a listener can't tell them apart. Until OfferLeaving, only the
    /// button can send.
    /// </summary>
    public Observable<Unit> NextButtonObservable => _nextButton.Clicked.Merge(_animationTrigger.Clicked);

    public void Initialize(string questName, string serif, bool greatSuccess, int unitCount)
    {
        (_questNameText.Text, _serifText.Text) = (questName, serif);
        (_successObj.Object.Active, _greatSuccessObj.Object.Active) = (!greatSuccess, greatSuccess);
        // For a party of two, panels 0 and 1 are shown and the rest hidden.
        foreach (var (index, panel) in _perkPanels.Index())
            panel.Active = index < unitCount;
    }

    public void Celebrate()
    {
        // The lettering that Initialize left active serves as the record of a great success. An
        // ordinary success gets neither confetti nor sound.
        if (!_greatSuccessObj.Object.ActiveSelf)
            return;
        _confetti.Play();
        this.PlaySound("levelup").Forget();
    }

    /// <summary>Makes a tap anywhere leave the screen.</summary>
    public void OfferLeaving()
    {
        _animationTrigger.Object.Active = true;
        _nextButton.Say("終わる");
    }

    /// <summary>Darkens the view while a dialog is open over it.</summary>
    public void SetCovered(bool isCovered) => _shade.Object.Active = isCovered;

    public void PlayLevelUpSound()
    {
        // If the clip isn't ready or has failed, the bars fill in silence; reading Result now
        // could block the screen or throw.
        if (!_levelUpClip.IsCompletedSuccessfully)
            return;
        _levelUpSound.Clip = _levelUpClip.Result;
        _levelUpSound.Play();
    }

    public void StopLevelUpSound() => _levelUpSound.Stop();
}
