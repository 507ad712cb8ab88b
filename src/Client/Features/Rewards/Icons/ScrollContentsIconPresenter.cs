/*
 * Fills one cell of a recycled list with either a seal or an item. The constructor builds both
 * icons into the same view, and UpdateItem fills the one that fits the data, then lets the view
 * show it and hide the other.
 */
using Tarvo.Core.Component;
using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>An item or a seal in a list of contents.</summary>
public sealed class ScrollContentsIconPresenter : BasePresenter, IScrollItem
{
    public const float Size = 108;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    readonly ItemIconPresenter _itemIconPresenter = new();
    readonly SealIconPresenter _sealIconPresenter = new();
    readonly ScrollContentsIconView _view;

    public ScrollContentsIconPresenter()
    {
        _itemIconPresenter.Sized(Size, Size);
        _sealIconPresenter.Shown(SealIconView.Size, Size);
        _view = new ScrollContentsIconView(_sealIconPresenter, _itemIconPresenter);
        _view.Put(_sealIconPresenter, _itemIconPresenter).Sized(Size, Size);
        _view.Object.Add(this);
    }

    public void SetInfiniteScroll(InfiniteScroll scroll) => _view.SetInfiniteScroll(scroll);

    public void UpdateItem(object itemData, int index)
    {
        _view.UpdateItem(index);
        // The list's data must be boxed pairs of exactly (ItemMaster, int). Anything else throws
        // here.
        var (master, count) = ((ItemMaster, int))itemData;
        // Seals ignore the count. An item without a record gets a new one made from its master.
        if (master.IsSeal)
        {
            _sealIconPresenter.SetData(_sealMasterModel.GetSealMaster(master.KindCode), isUnknown: false);
            _sealIconPresenter.Initialize();
        }
        else
            _itemIconPresenter.Initialize(_itemModel.GetItemByCode(master.Code) ?? new ItemDTO(master), count, true);
        // Needed on each update, since the cell may have shown the other kind before.
        _view.SetActiveIconObject(master.IsSeal);
    }
}
