/*
 * Binds a mission to a reusable list row and reports clicks on its info button. BonusOf, which the
 * mission dialog's presenter uses too, skips rewards without a master and makes each tuple
 * nullable before LastOrDefault; so a mission with no fitting reward gives null, not an empty
 * tuple.
 */
using Tarvo.Interface;
using Tarvo.Model.Master;
using Tarvo.View.Shared.CollectionBonus;

namespace Tarvo.Presenter.Shared.CollectionBonus;

/// <summary>A mission of the album, with its bonus for all units.</summary>
public sealed class MissionListItemPresenter : BasePresenter, IScrollItem
{
    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    readonly MissionListItemView _view = new();
    MissionDTO? _currentData;

    public MissionListItemPresenter() => _view.Object.Add(this);

    /// <summary>
    /// The mission is looked up at the click, so a reused row reports the one it shows now. OfType
    /// drops clicks that come before any data.
    /// </summary>
    public Observable<MissionDTO> onClickInfo => _view.OnClick_InfoButton.Select(_ => _currentData).OfType<MissionDTO?, MissionDTO>();

    public void UpdateItem(object itemData, int index)
    {
        var mission = _currentData = (MissionDTO)itemData;
        _view.UpdateItem(
            mission.MissionMaster?.Name ?? "",
            mission.KindAmount,
            mission.MissionMaster?.KindAmount ?? 0,
            BonusOf(_itemMasterModel, mission)
        );
    }

    /// <summary>Returns the last reward that isn't experience for the album itself.</summary>
    public static (ItemMaster Item, int Amount)? BonusOf(ItemMasterModel masters, MissionDTO mission) =>
        mission
            .MissionRewardItemMasters.Select(reward => (Item: masters.GetMasterByCode(reward.ItemCode), reward.Amount))
            .Where(static bonus => bonus.Item is { Kind: not ItemMaster.ITEM_KIND.CollectionBookExp })
            .Select(static bonus => ((ItemMaster, int)?)(bonus.Item!, bonus.Amount))
            .LastOrDefault();
}
