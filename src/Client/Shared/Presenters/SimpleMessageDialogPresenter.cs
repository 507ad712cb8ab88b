/*
 * Shows the buttons that its data asks for and turns the first press into a ButtonMode. Initialize
 * stores the stream that closes the dialog from outside, so it must run before WaitButton, which
 * merges that stream with the buttons. A subclass can pass its own view to the protected
 * constructor.
 */
using Mirel.Interface;
using Mirel.MVRP.Data;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A message. It returns the first button that the player presses.</summary>
public class SimpleMessageDialogPresenter : Component, IDialogPresenter
{
    protected readonly SimpleMessageDialogView _simpleMessageDialogView;
    Observable<Unit>? _closeFromOutSide;

    public SimpleMessageDialogPresenter()
        : this(new SimpleMessageDialogView()) { }

    protected SimpleMessageDialogPresenter(SimpleMessageDialogView view)
    {
        _simpleMessageDialogView = view;
        view.Object.Add(this);
    }

    /// <summary>
    /// Changes the data it gets: the outside stream moves into this dialog, so the same data shown
    /// again has none unless it is set anew.
    /// </summary>
    public virtual void Initialize(DialogData? targetData)
    {
        var data = (SimpleMessageDialogData)targetData!;

        // Buttons can combine flags: with YES | NO, this is true for those two and false for OK.
        bool Offers(ButtonMode button) => data.Buttons.HasFlag(button);
        _simpleMessageDialogView.Initialize(
            data,
            Offers(ButtonMode.OK),
            Offers(ButtonMode.YES),
            Offers(ButtonMode.NO),
            Offers(ButtonMode.DECIDE),
            Offers(ButtonMode.CANCEL)
        );
        // Each stream closes only one dialog.
        (_closeFromOutSide, data.CloseByOutSide) = (data.CloseByOutSide, null);
    }

    public async Task<ButtonMode> WaitButton()
    {
        var view = _simpleMessageDialogView;
        // Without an outside stream, Never keeps that branch silent. If Gone is cancelled before
        // any press, the wait ends with an exception and not with a button.
        return await Observable
            .Merge(
                view.onClick_CloseButton.Select(static _ => ButtonMode.CLOSE),
                view.onClick_OKButton.Select(static _ => ButtonMode.OK),
                view.onClick_YesButton.Select(static _ => ButtonMode.YES),
                view.onClick_NoButton.Select(static _ => ButtonMode.NO),
                view.onClick_DecideButton.Select(static _ => ButtonMode.DECIDE),
                view.onClick_CancelButton.Select(static _ => ButtonMode.CANCEL),
                (_closeFromOutSide ?? Observable.Never<Unit>()).Select(static _ => ButtonMode.CLOSE_FROM_OUTSIDE)
            )
            .FirstAsync(Gone);
    }

    public void ShowAnimation() => _simpleMessageDialogView.ShowAnimation();

    public Task HideAnimation() => _simpleMessageDialogView.HideAnimation();

    public void OnShowOverredLayer() { }

    public void OnHideOverredLayer() { }
}
