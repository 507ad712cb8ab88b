/*
 * Lays out the dialog with a seal's icon and name on the left and the places to get it on the
 * right. The presenter fills the seal through SetSeal, drives the list through Places, and treats
 * both close signals alike.
 */
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.SealPictorialBook;

/// <summary>Lists where to get a seal of the album.</summary>
public sealed class ReverseLookupForPictorialBookDialogView : DialogView
{
    const float Width = 1500;
    const float Height = 720;
    const float ListTop = 72;

    readonly CustomButton _close = new OutsideButton();
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly SealIconView _sealIcon = new();
    readonly Label _nameText = Ui.Text(Type.Heading with { Size = 34 });

    public ReverseLookupForPictorialBookDialogView()
    {
        this.Put(_close.Named("Outside"));
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        Body(
            Ui.Dialog("入手できる場所", Width, Height, Ui.Buttons(_closeButton))
                .Put(
                    _sealIcon.Spot(76, 92, 320, 320),
                    _nameText.Spot(56, 428, 360, 56),
                    Places.InTray(8, 12).Spot(444, ListTop, 992, Height - ListTop - ButtonRow.Height - 88)
                )
        );
    }

    /// <summary>
    /// Created by its initializer before the constructor body runs, which already places it in the
    /// panel.
    /// </summary>
    public ReverseLookupPresenter Places { get; } = new();

    /// <summary>Sent on a tap outside the dialog.</summary>
    public Observable<Unit> CloseObservable => _close.Clicked;
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void SetSeal(SealMaster? master, bool isOwned)
    {
        // A null master leaves the name empty.
        _nameText.Text = master?.Name ?? "";
        _sealIcon.SetData(master, isUnknown: !isOwned).Forget();
    }

    /// <summary>
    /// Lets the presenter reset the animation before it shows the dialog again.
    /// </summary>
    public void CallInitAnimation() => InitAnimation();
}
