/*
 * Lays out two rows of stars, the material card and three buttons. It decides nothing itself: the
 * presenter sets the counts and the cost, and turns the button streams into answers.
 */
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The stars before and after, and the material.</summary>
public sealed class AttainmentUpDialogView : DialogView
{
    /// <summary>
    /// The count of 1 is just a start value that SetStars overwrites.
    /// </summary>
    readonly Stars _currentStars = Ui.Stars(1, 1, 56);
    readonly Stars _nextStars = Ui.Stars(1, 1, 56);
    readonly RawMaterialItemPresenter _material = new();
    readonly CustomButton _closeButton = Ui.CloseMark();
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("解放する");

    public AttainmentUpDialogView()
    {
        Body(
            Ui.Dialog(
                "スター解放",
                960,
                Ui.BeforeAfter(_currentStars, _nextStars),
                Ui.Card().Holding(_material),
                Ui.Buttons(_cancelButton, _decideButton),
                _closeButton
            )
        );
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;

    public void SetStars(int currentCount, int nextCount)
    {
        // Count and Of get the same number, so going from 3 to 4 compares 3 of 3 with 4 of 4 and
        // not with the unit's maximum.
        _currentStars.Count = _currentStars.Of = currentCount;
        _nextStars.Count = _nextStars.Of = nextCount;
    }

    /// <summary>
    /// Both arguments must concern the same item; the presenter ensures this by finding the cost
    /// through the material's code.
    /// </summary>
    public void Initialize(ItemAmountMaster cost, ItemDTO material) => _material.Initialize(cost, material);
}
