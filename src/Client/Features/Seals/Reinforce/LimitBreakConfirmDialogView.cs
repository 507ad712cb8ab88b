/*
 * Lays out three before-and-after rows above two buttons. The constructor builds the fixed layout,
 * and Initialize writes the row texts from the dialog data. Clicks leave as observables, which
 * LimitBreakConfirmDialogPresenter ties to its answers.
 */
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Compares a seal before and after a limit break.</summary>
public sealed class LimitBreakConfirmDialogView : DialogView
{
    readonly Label _limitBreakText = Ui.Text(Type.Heading);
    readonly Label _maxLevelText = Ui.Text(Type.Heading);
    readonly Label _masterSealText = Ui.Text(Type.Heading);
    readonly CustomButton _decideButton = Ui.Primary("限界突破");
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");

    public LimitBreakConfirmDialogView()
    {
        _cancelButton.SeTypeValue = CustomButton.SE_TYPE.CANCEL;
        var changes = Ui.Column(
                Ui.Field("限界突破の回数", _limitBreakText),
                Ui.Field("レベルの上限", _maxLevelText),
                Ui.Field("素材の所持数", _masterSealText)
            )
            .Gap(24);
        Body(Ui.Dialog("限界突破", 860, Ui.Card().Holding(changes), Ui.Buttons(_cancelButton, _decideButton)));
    }

    public Observable<Unit> OnClick_DecideButton => _decideButton.Clicked;
    public Observable<Unit> OnClick_CancelButton => _cancelButton.Clicked;

    public void Initialize(SealReinforceLimitBreakConfirmDialogData data)
    {
        var seal = data.TargetSeal;
        _limitBreakText.Text = $"LimitBreak {seal.LimitBreakCount} -> {seal.LimitBreakCount + data.LimitBreakCount}";
        // Without a current limit break master the left side stays blank; the next master has to
        // exist.
        _maxLevelText.Text = $"MaxLevel {seal.NowLimitBreakMaster?.MaxLevel} -> {seal.NextLimitBreakMaster.MaxLevel}";
        // The amount left is worked out here for display only: 5 owned at a cost of 2 reads 5 ->
        // 3. Without a limit break item the cost counts as 0.
        _masterSealText.Text =
            $"MasterSeal {data.PlayerMasterSealCount} -> {data.PlayerMasterSealCount - (seal.NextItemLimitBreak?.ItemAmount ?? 0)}";
    }
}
