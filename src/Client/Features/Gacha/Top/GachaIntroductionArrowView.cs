/*
 * Places a left and a right arrow at the same height, exposes their clicks, and shows or hides the
 * two together.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

public sealed class GachaIntroductionArrowView : BaseView
{
    readonly CustomButton _leftButton = Ui.IconButton(Sign.Back, Act.Quiet, 60);
    readonly CustomButton _rightButton = Ui.IconButton(Sign.Next, Act.Quiet, 60);

    public GachaIntroductionArrowView()
    {
        Place.Stretch();
        _leftButton.SeTypeValue = _rightButton.SeTypeValue = CustomButton.SE_TYPE.SELECT;
        // Each arrow is 60 wide, so the left one ends at 428 + 60 = 488 and leaves 412 free before
        // the right one at 900.
        this.Put(
            _leftButton.OnScreen(428, 471, 60, 60, LayoutAlign.MiddleCenter),
            _rightButton.OnScreen(900, 471, 60, 60, LayoutAlign.MiddleCenter)
        );
    }

    public Observable<Unit> OnClickLeftButton => _leftButton.Clicked;
    public Observable<Unit> OnClickRightButton => _rightButton.Clicked;

    public void SetVisibleButtons(bool isVisible) => _leftButton.Object.Active = _rightButton.Object.Active = isVisible;
}
