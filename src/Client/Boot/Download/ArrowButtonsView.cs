/*
 * Places the two arrow buttons and exposes their taps as streams, so that the presenter alone
 * decides what a tap does.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Download;

public sealed class ArrowButtonsView : BaseView
{
    readonly CustomButton _leftButton = Ui.IconButton(Sign.Back, Act.Secondary, 96);
    readonly CustomButton _rightButton = Ui.IconButton(Sign.Next, Act.Secondary, 96);

    public ArrowButtonsView()
    {
        Place.Stretch();
        // Both keep 176 from their edge of a screen 1920 wide: 1648 + 96 + 176 = 1920.
        this.Put(
            _leftButton.OnScreen(176, 372, 96, 96, LayoutAlign.MiddleCenter),
            _rightButton.OnScreen(1648, 372, 96, 96, LayoutAlign.MiddleCenter)
        );
    }

    public Observable<Unit> LeftButtonObservable => _leftButton.Clicked;
    public Observable<Unit> RightButtonObservable => _rightButton.Clicked;
}
