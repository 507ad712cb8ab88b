using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Shared;

namespace Tarvo.View.SealPictorialBook;

/// <summary>Buttons beside the album, for one turn or several. A swipe or the mouse wheel turns a page too.</summary>
public sealed class TurnPageView : BaseView
{
    const string FarBack = "M0-12L-11 0L0 12M13-12L2 0L13 12";
    const string FarNext = "M0-12L11 0L0 12M-13-12L-2 0L-13 12";

    readonly CustomButton _previousButton = Ui.IconButton(Sign.Back, Act.Quiet);
    readonly CustomButton _nextButton = Ui.IconButton(Sign.Next, Act.Quiet);
    readonly CustomButton _previousSkipButton = Ui.IconButton(FarBack, Act.Quiet);
    readonly CustomButton _nextSkipButton = Ui.IconButton(FarNext, Act.Quiet);
    readonly Swipe _swipe = new();
    readonly Wheel _wheel = new();

    public TurnPageView()
    {
        foreach (var button in (CustomButton[])[_previousButton, _nextButton, _previousSkipButton, _nextSkipButton])
            // The page has a sound of its own.
            button.SeTypeValue = CustomButton.SE_TYPE.NONE;
        this.With(_swipe)
            .Put(
                _previousSkipButton.Named("FarBack").OnScreen(32, 766, 76, 76, LayoutAlign.MiddleCenter),
                _previousButton.Named("Back").OnScreen(32, 860, 76, 76, LayoutAlign.MiddleCenter),
                _nextSkipButton.Named("FarNext").OnScreen(1812, 766, 76, 76, LayoutAlign.MiddleCenter),
                _nextButton.Named("Next").OnScreen(1812, 860, 76, 76, LayoutAlign.MiddleCenter)
            );
    }

    public Observable<Unit> PreviousObservable => _previousButton.Clicked.Merge(_swipe.RightSwipeObservable).Merge(Notches(away: true));
    public Observable<Unit> NextObservable => _nextButton.Clicked.Merge(_swipe.LeftSwipeObservable).Merge(Notches(away: false));
    public Observable<Unit> PreviousSkipObservable => _previousSkipButton.Clicked;
    public Observable<Unit> NextSkipObservable => _nextSkipButton.Clicked;

    /// <summary>Turns one page at a time while the wheel spins, so that the player can see each of them.</summary>
    Observable<Unit> Notches(bool away) =>
        _wheel.Turned.Where(notches => notches != 0 && notches > 0 == away).AsUnitObservable().FirstOfEach(.3f);

    /// <summary>Lets the wheel turn pages wherever the pointer is over this object.</summary>
    public void ListenToWheel(SceneObject book)
    {
        book.Add(new Image { Color = SkiaSharp.SKColors.Transparent });
        book.Add(_wheel);
    }

    public void PlaySwipeSe() => this.PlaySound("page").Forget();

    public void UpdateChangePageButton(int turnCount, int maxTurnCount)
    {
        _previousButton.Interactable = _previousSkipButton.Interactable = maxTurnCount > 0 && turnCount > 1;
        _nextButton.Interactable = _nextSkipButton.Interactable = maxTurnCount > 0 && turnCount < maxTurnCount;
    }

    sealed class Wheel : Component, IWheel
    {
        /// <summary>Seconds without wheel events after which a new swipe on a touchpad begins.</summary>
        const double Rest = .15;

        double _steppedAt;

        public Signal<float> Turned { get; } = new();

        /// <summary>A swipe on a touchpad sends fractions of a notch and goes on by itself, but turns only one page.</summary>
        public void OnWheel(PointerEvent e)
        {
            var now = Time.UnscaledNow;
            var isStroke = now < _steppedAt + Rest && Math.Abs(e.WheelToStart) < 1;
            _steppedAt = now;
            if (!isStroke)
                Turned.Send(e.WheelToStart);
        }
    }
}
