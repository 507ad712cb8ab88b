/*
 * Lays out the redraw dialog and hands the presenter its button clicks as observables, plus
 * setters for what changes while it is open. The presenter fills the row with one CreateSelectItem
 * call per face, then updates the count, the warning and the decide button together whenever the
 * selection changes. The view holds no selection state, so what it shows is as current as the last
 * setter call.
 */
using Tarvo.Presenter.AllOutBattle;
using Tarvo.Shared;

namespace Tarvo.View.AllOutBattle;

/// <summary>The faces side by side, and the number of redraws that would be left.</summary>
public sealed class SpecialAbilityUnitSelectDialogView : DialogView
{
    readonly HorizontalGroup _itemParent = Ui.Row().Gap(48).Padded(0, 12);
    readonly Label _remainingNumLabel = Ui.Text(Type.Number with { Size = 40 });
    readonly Label _warningText = Ui.Text(Type.Warning);
    readonly CustomButton _noButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("再抽選する");

    public SpecialAbilityUnitSelectDialogView() =>
        Body(
            Ui.Dialog(
                "奥義の再抽選",
                1080,
                Ui.Text(Type.Body, "控えと入れかえるユニットを選んでください。"),
                _itemParent,
                Ui.Card().Holding(Ui.Field("残り回数（ひとりにつき1回）", _remainingNumLabel)),
                _warningText.FillAcross().High(36),
                Ui.Buttons(_noButton, _decideButton)
            )
        );

    public Observable<Unit> NoButtonObservable => _noButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;

    public SpecialAbilityUnitSelectItemPresenter CreateSelectItem() =>
        ObjectTemplate.Of<SpecialAbilityUnitSelectItemPresenter>().Copy<SpecialAbilityUnitSelectItemPresenter>(_itemParent);

    /// <summary>
    /// The first number is what would be left, not what is selected: with 3 redraws and 1 face
    /// selected, the presenter passes 2 and 3, and the label reads "2/3".
    /// </summary>
    public void SetRemainingNum(int selectCount, int maxSelectCount) => _remainingNumLabel.Text = $"{selectCount}/{maxSelectCount}";

    /// <summary>An empty text keeps its line, so that the faces don't move under the pointer.</summary>
    public void SetWarningText(string text) => _warningText.Text = text;

    public void SetDecideActive(bool isActive) => _decideButton.Interactable = isActive;
}
