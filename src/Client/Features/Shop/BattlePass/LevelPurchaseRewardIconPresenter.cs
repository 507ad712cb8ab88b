/*
 * Fills one cell of the reward list with an item and its amount. The list reuses cells, so
 * UpdateItem may run many times on one instance.
 */
using Tarvo.Interface;
using Tarvo.Presenter.Shop;
using Tarvo.View.BattlePass;

namespace Tarvo.Presenter.BattlePass;

/// <summary>A reward of the levels that the player can buy, with its amount below.</summary>
public sealed class LevelPurchaseRewardIconPresenter : BasePresenter, IScrollItem
{
    readonly GoodsIcon _icon = new(LevelPurchaseRewardIconView.Size, takesTaps: true);
    readonly LevelPurchaseRewardIconView _view;
    ItemMaster? _shown;

    public LevelPurchaseRewardIconPresenter()
    {
        _view = new(_icon);
        _view.Object.Add(this);
    }

    public void UpdateItem(object itemData, int index)
    {
        // Unboxing needs exactly this tuple type; another one throws.
        var (item, amount) = ((ItemMaster, int))itemData;
        _view.SetNum(amount);
        // The icon is redrawn only for a different item, but the amount above is set each time, as
        // it grows with the levels chosen.
        if (item != _shown)
            _icon.Show(_shown = item);
    }
}
