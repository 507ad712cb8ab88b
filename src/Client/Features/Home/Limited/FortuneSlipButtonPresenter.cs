using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>The luck of the day: opens the small gacha that its row names.</summary>
public sealed class FortuneSlipButtonPresenter : BasePresenter, IHomeButtonPresenter
{
    [Inject]
    readonly ItemGachaDialogModel _itemGachaDialogModel;

    readonly SideButton _view = new(Sign.Slip, "おみくじ");
    HomeButtonMaster _master = new();

    public FortuneSlipButtonPresenter()
    {
        _view.Object.Add(this);
        _view.Button.Clicked.Subscribe(_ => OnClickGachaButton().Forget());
    }

    public void Initialize(HomeButtonMaster master) => _master = master;

    Task OnClickGachaButton() =>
        !LimitedTimeButtonsPresenter.IsInPeriod(_master)
            ? ShowSimpleDialog(ItemGachaDialogModel.Refusal("このボタンは表示期間外です"))
            : _itemGachaDialogModel.Open(_dialogManager, _master.ActionCode);
}
