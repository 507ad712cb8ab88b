/*
 * Fades a single button in, keeps it usable for a while and fades it out again. ShowActiveButton
 * runs this cycle as one sequence, and the field that holds the sequence also tells whether a
 * cycle is running.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Home;

/// <summary>The button that brings the others back. It only appears for a moment after a tap, to keep the picture free.</summary>
public sealed class UIActiveView : BaseView
{
    const float Fade = .15f;
    const float Usable = 2;

    readonly CanvasGroup _uiActiveButtonCanvasGroup = new() { Alpha = 0 };
    readonly CustomButton _uiActiveButton = Ui.Secondary("戻す", Sign.Back);
    Sequence? _activeButtonSequence;

    public UIActiveView()
    {
        Place.Stretch();
        _uiActiveButton.With(_uiActiveButtonCanvasGroup);
        this.Put(_uiActiveButton.OnScreen(1608, 28, 280, 84, LayoutAlign.UpperRight));
    }

    public Observable<Unit> ActiveObservable => _uiActiveButton.Clicked;

    public void ShowActiveButton()
    {
        // A tap during a cycle neither restarts nor prolongs it. A cycle lasts .15 + 2 + .15 =
        // 2.3.
        if (_activeButtonSequence is not null)
            return;
        var group = _uiActiveButtonCanvasGroup;
        group.Alpha = 0;
        SetUsable(false);
        _activeButtonSequence = new Sequence()
            .Append(group.FadeTo(1, Fade))
            .Call(() => SetUsable(true))
            .Interval(Usable)
            .Call(() => SetUsable(false))
            .Append(group.FadeTo(0, Fade))
            .Call(() => _activeButtonSequence = null)
            .With(this);
    }

    void SetUsable(bool isUsable) => _uiActiveButtonCanvasGroup.Interactable = _uiActiveButtonCanvasGroup.BlocksHits = isUsable;

    protected override void OnDisabled()
    {
        _activeButtonSequence?.Kill();
        // If a cut-off cycle left this set, ShowActiveButton would return early from then on.
        _activeButtonSequence = null;
    }
}
