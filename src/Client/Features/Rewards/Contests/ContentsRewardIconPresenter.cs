/*
 * Shows one reward through whichever of three stacked icons fits its kind. The constructor puts
 * all three in the same square and hides them, and Initialize activates exactly one before it
 * fills it. A repeated call can therefore change the kind of reward without leaving the previous
 * icon visible.
 */
using Tarvo.Model;
using Tarvo.Model.Master;

namespace Tarvo.Presenter;

/// <summary>A possible reward: a seal, a unit, or an item with its amount. A tap shows its details.</summary>
public sealed class ContentsRewardIconPresenter : BasePresenter
{
    const float Size = 104;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    readonly SealIconPresenter _sealIcon = new();
    readonly UnitIconPresenter _unitIcon = new();
    readonly ItemIconPresenter _itemIcon = new();

    public ContentsRewardIconPresenter()
    {
        foreach (var icon in (Component[])[_sealIcon, _unitIcon, _itemIcon])
            Object.Put(icon.Placed(static place => place.Stretch()).Hidden());
        this.Sized(Size, Size);
    }

    /// <param name="itemAmount">0 shows no number.</param>
    /// <param name="takesTaps">Whether items take taps. Seals always do.</param>
    public void Initialize(ItemMaster itemMaster, int itemAmount, bool takesTaps = true)
    {
        // The lookup runs only for the matching kind, because KindCode is read as a seal code in
        // one case and a unit code in the other. If the master is not found, the result stays null
        // and the item icon is activated instead.
        var seal = itemMaster.IsSeal ? _sealMasterModel.GetSealMaster(itemMaster.KindCode) : null;
        var unit = itemMaster.IsUnit ? _unitMasterModel.GetUnitMaster(itemMaster.KindCode) : null;
        (_sealIcon.Object.Active, _unitIcon.Object.Active, _itemIcon.Object.Active) = (
            seal is not null,
            unit is not null,
            seal is null && unit is null
        );
        if (seal is not null)
        {
            _sealIcon.Initialize();
            _sealIcon.SetData(seal, isUnknown: false);
        }
        else if (unit is not null)
            _unitIcon.SetIconWithMaster(unit);
        else if (_itemModel.GetItemByCode(itemMaster.Code) is { } item)
            _itemIcon.Initialize(item, itemAmount, raycastTarget: takesTaps);
    }
}
