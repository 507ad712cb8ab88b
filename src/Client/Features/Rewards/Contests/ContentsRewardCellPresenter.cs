/*
 * Turns a reward row into calls on its cell view, looking up each item's master to choose between
 * title and icon.
 */
using Tarvo.Interface;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A goal with its rewards. A title is shown in full, everything else as icons.</summary>
public sealed class ContentsRewardCellPresenter : BasePresenter, IScrollItem
{
    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly PlayerMasterModel _playerMasterModel;

    readonly ContentsRewardCellView _view = new();
    RewardRow? _row;

    public ContentsRewardCellPresenter() => _view.Object.Add(this);

    public void UpdateItem(object itemData, int index)
    {
        // Other data, or the row already shown, leaves the cell as it is.
        if (itemData is not RewardRow row || row == _row)
            return;
        _row = row;
        // Must come before the rewards, since it hides those of the previous row.
        _view.UpdateScore(row.Goal.ToFormatWithCommas(), row.IsReached);
        // Counts icons alone, so a title or unknown item leaves no gap: title, item, item uses
        // icons 0 and 1.
        var icons = 0;
        foreach (var (code, amount) in row.Rewards)
        {
            if (_itemMasterModel.GetMasterByCode(code) is not { } item)
                continue;
            if (item.Kind == ItemMaster.ITEM_KIND.Title)
            {
                _view.TitleItem.SetDataByMaster(_playerMasterModel.GetTitleMaster(item.KindCode));
                _view.SetActiveTitleItem(true);
            }
            else
                _view.UpdateItemIcon(icons++).Initialize(item, amount);
        }
    }
}
