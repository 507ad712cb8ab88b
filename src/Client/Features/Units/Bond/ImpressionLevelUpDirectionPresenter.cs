using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.Data.Enum.Scene;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shown when a bond has grown, and whenever the player wants to hear those words again.</summary>
public sealed class ImpressionLevelUpDirectionPresenter : BaseDialogPresenter
{
    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    readonly ImpressionLevelUpDirectionView _view;

    public ImpressionLevelUpDirectionPresenter()
        : this(new ImpressionLevelUpDirectionView()) { }

    ImpressionLevelUpDirectionPresenter(ImpressionLevelUpDirectionView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.TapButtonObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        if (data is not BondLineDialogData line)
            return;
        var gift = line.Unit.BondStatusMasterDic.GetValueOrDefault(line.Level) is { Kind: StatusType.BOND_STATUS.Passive } status
            ? _passiveAbilityMasterModel.GetMaster(status.kindCode)?.Description ?? ""
            : "";
        _view.Setup(line.Unit, line.Level, gift);
        this.PlaySound("levelup").Forget();
    }
}
