/*
 * Wraps one 64 by 64 icon button, passes on its clicks, and lets SetActive hide the button while
 * the view's own object stays active.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The button that opens a screen's tips.</summary>
public sealed class TipsButtonView : BaseView
{
    readonly CustomButton _tipsButton = Ui.IconButton(Sign.Info, Act.Quiet, 64);

    public TipsButtonView()
    {
        _tipsButton.Place.Stretch();
        this.Put(_tipsButton).Sized(64, 64);
    }

    public Observable<Unit> TipsButtonObservable => _tipsButton.Clicked;

    public void SetActive(bool isActive) => _tipsButton.Object.Active = isActive;
}
