using Tarvo.View.Shop;
using OverLimitItem = Tarvo.Data.UnitSealBuyConfirmationDialogData.OverLimitItem;

namespace Tarvo.Presenter.Shop;

/// <summary>A unit's special ability or a seal's limit break before and after a purchase, and what surplus copies become.</summary>
public sealed class OverLimitItemInfoPresenter : BasePresenter
{
    readonly GoodsIcon _icon = new(OverLimitItemInfoView.IconSize, takesTaps: false);
    readonly OverLimitItemInfoView _view;

    public OverLimitItemInfoPresenter()
    {
        _view = new(_icon);
        _view.Object.Add(this);
    }

    public void Initialize(OverLimitItem item)
    {
        _icon.Show(item.Target);
        _view.Initialize(item);
    }
}
