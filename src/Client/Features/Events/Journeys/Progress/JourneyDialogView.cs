/*
 * Builds the whole panel once in the constructor; Initialize then fills it for one journey with
 * its title, background, prospects and walking party. Pictures and figures load in the background,
 * so the window can appear before they do. Initialize leaves Timer alone: whoever opens the dialog
 * sets and starts it, and also acts on the two button streams.
 */
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A window with the walking party, above what the journey may bring.</summary>
public sealed class JourneyDialogView : DialogView
{
    const float _unitMoveAmplitude = 14;
    const float _unitMoveDuration = .5f;

    readonly Panel _panel = Ui.Panel("おつかい").Sized(1480, 950);
    readonly Image _backgroundImage = new() { TakesHits = false };
    readonly JourneyPartyView _party = new(step: 270, scale: 1.5f);
    readonly JourneyProspectsPresenter _prospects = new();
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly CustomButton _cancelButton = Ui.Secondary("呼び戻す");

    public JourneyDialogView()
    {
        _backgroundImage.Place.Sized(1368, 770).At(0, 90);
        _party.Place.At(0, -190);
        Body(
            _panel.Put(
                Ui.Window(26, _backgroundImage, _party).Spot(56, 76, 1368, 460),
                Timer.Spot(1140, 96, 264, 60),
                _prospects.Spot(56, 568, 1368, 204),
                Ui.Buttons(_closeButton, _cancelButton).Spot(56, 804, 1368, ButtonRow.Height)
            )
        );
    }

    public JourneyCountDownTimerView Timer { get; } = new();
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;

    public void Initialize(JourneyDTO journey, IReadOnlyList<UnitDTO> organizedUnits)
    {
        _panel.Title = journey.Master?.Title ?? "";
        if (journey.Master is { BackgroundAssetName: { Length: > 0 } background })
            SetImage(_backgroundImage, background).Forget();
        _prospects.Initialize(journey);
        // Called before any figure exists: the party remembers the motion and gives it to each
        // figure as it loads.
        _party.PlayMotion(JourneyPartyView.Walk);
        _party.CreateSDs(organizedUnits.Select(static unit => unit.UnitMaster.SDName)).Forget();
        // CreateSDs adds the holders before its first await, so they are here already although the
        // figures aren't. Each starts at a random point in its half-second slide, or the party
        // would bob in step.
        foreach (var place in _party.UnitParents)
            place.SlideY(_unitMoveAmplitude, _unitMoveDuration).Ease(Ease.InOutSine).Loops(-1, LoopKind.BackAndForth).Elapsed =
                Stage.Current.Random.NextSingle() * _unitMoveDuration;
    }

    public void HideSDRelatedObjects() => _party.Hidden();
}
