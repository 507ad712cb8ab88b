/*
 * Puts a side button on the home screen that opens an item gacha. LimitedTimeButtonsPresenter
 * hands over the models and the master row after creation; the row's action code then picks the
 * gacha.
 */
using Tarvo.Art;
using Tarvo.Model;
using Tarvo.Presenter.Shared;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>The daily fortune slip: opens the item gacha that its row names.</summary>
public sealed class FortuneSlipButtonPresenter : BasePresenter, IHomeButtonPresenter
{
    readonly SideButton _view = new(Sign.Slip, Palette.GoldDeep, "おみくじ");
    HomeButtonMaster _master = new();
    HomeButtonModels? _homeButtonModels;

    public FortuneSlipButtonPresenter()
    {
        _view.Object.Add(this);
        _view.Button.Clicked.Subscribe(_ => OnClickGachaButton().Forget());
    }

    public void Initialize(HomeButtonMaster master) => _master = master;

    public void SetButtonModels(IHomeButtonModels models) => _homeButtonModels = models as HomeButtonModels;

    /// <summary>
    /// Checks the period again on each click, since the screen may stay open after the button has
    /// expired. Without fitting models, a click does nothing.
    /// </summary>
    Task OnClickGachaButton() =>
        !LimitedTimeButtonsPresenter.IsInPeriod(_master)
            ? ShowSimpleDialog(ItemGachaEntrance.Refusal("このボタンは表示期間外です"))
            : _homeButtonModels?.OpenItemGacha(_dialogManager, _master.ActionCode) ?? Task.CompletedTask;
}
