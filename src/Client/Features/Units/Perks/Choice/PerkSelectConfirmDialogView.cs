/*
 * Lays out the question, the perk's cell, a note that choosing again means resetting all perks of
 * the unit, and the buttons. The view only passes clicks on; its presenter fills the cell and
 * gives each click its meaning.
 */
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

public sealed class PerkSelectConfirmDialogView : DialogView
{
    readonly CustomButton _closeButton = Ui.CloseMark();
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("付与する");

    public PerkSelectConfirmDialogView() =>
        Body(
            Ui.Dialog(
                "天啓の確認",
                1040,
                Ui.Text(Type.Question, "この天啓を付与しますか？"),
                AbilityCell,
                Ui.Text(Type.Caption, "選び直すには、このユニットの天啓をすべてリセットします。"),
                Ui.Buttons(_cancelButton, _decideButton),
                _closeButton
            )
        );

    /// <summary>
    /// The initializer runs before the constructor's body, so the layout can already place the
    /// cell.
    /// </summary>
    public GrantPerkStatusCellPresenter AbilityCell { get; } = new();
    public Observable<Unit> OnClickCloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> OnClickCancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> OnClickDecideButtonObservable => _decideButton.Clicked;
}
