/*
 * Shows a button with a small count on its corner and passes the clicks on; when it may be used is
 * decided by FacesRefreshButtonPresenter.
 */
using Tarvo.Shared;

namespace Tarvo.View.AllOutBattle;

/// <summary>The button that redraws faces, with the number of redraws left.</summary>
public sealed class FacesRefreshButtonView : BaseView
{
    readonly CustomButton _facesRefreshButton = Ui.Secondary("再抽選", size: 24);
    readonly Label _facesRefreshCountLabel = Ui.Text(Type.Tag);

    public FacesRefreshButtonView() =>
        this.Put(
            _facesRefreshButton.Placed(static p => p.Stretch()),
            _facesRefreshCountLabel.Placed(static p => p.Pin(1, 1).At(16, 16).Sized(44, 30))
        );

    public Observable<Unit> OnClickFacesRefreshButtonAsObservable => _facesRefreshButton.Clicked;

    /// <summary>
    /// Switches the whole object, so the count disappears together with the button.
    /// </summary>
    public void SetButtonActive(bool isActive) => Object.Active = isActive;

    /// <summary>
    /// Only blocks the button, which stays visible with its count.
    /// </summary>
    public void SetButtonIntaractable(bool isIntaractable) => _facesRefreshButton.Interactable = isIntaractable;

    public void SetFacesRefreshCount(int count) => _facesRefreshCountLabel.Text = $"{count}";
}
