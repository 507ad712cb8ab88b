using Tarvo.Interface;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>One of the contents that a box offers.</summary>
public sealed class ItemBoxRewardIconPresenter : BasePresenter, IScrollItem
{
    readonly SealIconPresenter _sealIconPresenter = new();
    readonly ItemIconPresenter _itemIconPresenter = new();
    readonly ItemBoxRewardIconView _view;
    ItemBoxItemViewData? _choice;
    ItemBoxItemViewData? _selected;
    bool _isChosen;

    public ItemBoxRewardIconPresenter()
    {
        _view = new(_sealIconPresenter, _itemIconPresenter);
        _view.Object.Add(this);
    }

    public Observable<ItemBoxItemViewData> OnClickItemDataObservable =>
        _view.ClickObservable.Select(_ => _choice).OfType<ItemBoxItemViewData?, ItemBoxItemViewData>();

    public void UpdateItem(object itemData, int index)
    {
        if (itemData is not ItemBoxItemViewData choice || choice == _choice)
            return;
        _choice = choice;
        ShowMark();
        (_sealIconPresenter.Object.Active, _itemIconPresenter.Object.Active) = (choice.SealMaster is not null, choice.SealMaster is null);
        if (choice.SealMaster is { } seal)
        {
            _sealIconPresenter.SetData(seal, isUnknown: false);
            // A tap selects the content. The panel beside the list shows its details.
            _sealIconPresenter.Initialize(isBlocksRaycasts: false, enableButton: false);
        }
        else if (choice.ItemMaster is { } item)
            _itemIconPresenter.Initialize(item.AssetName, choice.Quantity, raycastTarget: false);
    }

    /// <param name="isChosen">Whether the selection is the player's choice. Otherwise it is only viewed, and gets no tick.</param>
    public void SetSelectObj(ItemBoxItemViewData? selected, bool isChosen)
    {
        (_selected, _isChosen) = (selected, isChosen);
        ShowMark();
    }

    void ShowMark() => _view.SetSelectObj(hasEdge: _selected == _choice, hasTick: _selected == _choice && _isChosen);
}
