/*
 * Sets an item's name and icon once, then shows its amount again after each server change.
 */
using Tarvo.Model;
using Tarvo.View.EventMap;

namespace Tarvo.Presenter.EventMap;

/// <summary>Shows how many of an event's item the player has.</summary>
public sealed class ContentsItemCountPresenter : BasePresenter
{
    readonly ContentsItemCountView _view = new();

    [Inject]
    readonly ItemModel _itemModel;

    public ContentsItemCountPresenter() => _view.Object.Add(this);

    public void Initialize(string itemCode)
    {
        if (_itemModel.GetItemByCode(itemCode)?.ItemMaster is not { } item)
            return;
        _view.SetItemName(item.Name);
        _view.SetItemIcon(item.AlphaAssetName).Forget();
        // The prepended value shows the amount at once. Each change looks the item up anew, and a
        // missing one counts as 0.
        _itemModel
            .ServerChangedObservable.Prepend(Unit.Default)
            .Subscribe(_ => _view.SetCurrentCount(_itemModel.GetItemByCode(itemCode)?.Quantity ?? 0))
            .AddTo(this);
    }
}
