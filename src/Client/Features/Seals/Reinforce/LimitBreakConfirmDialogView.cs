using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Before and after of a limit break.</summary>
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
        Body(
            Ui.Dialog(
                "限界突破",
                860,
                520,
                _limitBreakText.Spot(80, 84, 700, 64),
                Ui.Rule(600).Spot(130, 152, 600, 3),
                _maxLevelText.Spot(80, 160, 700, 64),
                Ui.Rule(600).Spot(130, 228, 600, 3),
                _masterSealText.Spot(80, 236, 700, 64),
                Ui.Buttons(_cancelButton, _decideButton)
            )
        );
    }

    public Observable<Unit> OnClick_DecideButton => _decideButton.Clicked;
    public Observable<Unit> OnClick_CancelButton => _cancelButton.Clicked;

    public void Initialize(SealReinforceLimitBreakConfirmDialogData data)
    {
        var seal = data.TargetSeal;
        _limitBreakText.Text = $"LimitBreak {seal.LimitBreakCount} -> {seal.LimitBreakCount + data.LimitBreakCount}";
        _maxLevelText.Text = $"MaxLevel {seal.NowLimitBreakMaster?.MaxLevel} -> {seal.NextLimitBreakMaster.MaxLevel}";
        _masterSealText.Text =
            $"MasterSeal {data.PlayerMasterSealCount} -> {data.PlayerMasterSealCount - (seal.NextItemLimitBreak?.ItemAmount ?? 0)}";
    }
}
