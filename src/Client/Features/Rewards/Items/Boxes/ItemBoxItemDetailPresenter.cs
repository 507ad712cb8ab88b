/*
 * Follows the selection in ItemBoxDialogModel and shows its panel only for a plain item. Seals are
 * left to ItemBoxSealDetailPresenter, so at most one of the two panels is visible.
 */
using Tarvo.Model.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Shows the details of a box's selected content if that is an item.</summary>
public sealed class ItemBoxItemDetailPresenter : BasePresenter
{
    [Inject]
    readonly ItemBoxDialogModel _model;
    readonly ItemIconPresenter _itemIconPresenter = new();
    readonly ItemBoxItemDetailView _view;

    public ItemBoxItemDetailPresenter()
    {
        _view = new(_itemIconPresenter.Sized(ItemBoxContentView.IconSize, ItemBoxContentView.IconSize));
        _view.Object.Add(this);
    }

    public void Initialize() => _model.SelectItemObservable.Subscribe(OnSelect).AddTo(this);

    void OnSelect(ItemBoxItemViewData? choice)
    {
        // No selection fails the pattern as well, and hides the panel.
        Object.Active = choice is { SealMaster: null, ItemMaster: not null };
        if (choice is not { SealMaster: null, ItemMaster: { } item })
            return;
        _itemIconPresenter.Initialize(item.AssetName, 0, raycastTarget: false);
        _view.SetItem(item, _model.SelectedItemQuantity);
    }
}
