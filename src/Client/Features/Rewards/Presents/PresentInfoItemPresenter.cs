/*
 * Connects one reusable cell of the present list to the present it currently shows. The list calls
 * UpdateItem whenever the cell gets a row; Draw then fills the icon presenter that suits the
 * item's kind, ShowIcon hides the others, and the view writes the texts. The three icon presenters
 * are created once and kept, so nothing is built during scrolling.
 */
using Tarvo.Core.Component;
using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

public sealed class PresentInfoItemPresenter : BasePresenter, IScrollItem
{
    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly Purse _purse;

    readonly PresentInfoItemView _view = new();
    readonly ItemIconPresenter _itemIconPresenter = new();
    readonly UnitIconPresenter _unitIconPresenter = new();
    readonly SealIconPresenter _sealIconPresenter = new();

    public PresentInfoItemPresenter()
    {
        _view.Object.Add(this);
        // All three icons sit in the same place, each brought to the same size in its own way, as
        // their own sizes and margins differ.
        _view.PutIcons(
            _itemIconPresenter.Sized(PresentInfoItemView.IconSize, PresentInfoItemView.IconSize),
            _unitIconPresenter.ShownAt(PresentInfoItemView.IconSize),
            _sealIconPresenter.Shown(SealIconView.Size, PresentInfoItemView.IconSize)
        );
    }

    public ScrollText ScrollText => _view.ScrollText;
    public Observable<PresentDTO> ReceiveButtonObservable => _view.ReceiveButtonObservable;

    public void SetInfiniteScroll(InfiniteScroll scroll) => _view.SetInfiniteScroll(scroll);

    /// <summary>
    /// The list passes its rows as plain objects; the cast holds because
    /// PresentBoxDialogView.UpdateItems gives it only PresentDTO.
    /// </summary>
    public void UpdateItem(object itemData, int index)
    {
        var present = (PresentDTO)itemData;
        ShowIcon(Draw(present.ItemMaster));
        _view.UpdateItem(present, index);
    }

    /// <returns>The icon for the present; null if its item is unknown.</returns>
    BasePresenter? Draw(ItemMaster? master)
    {
        switch (master?.Kind)
        {
            case null:
                return null;
            case ItemMaster.ITEM_KIND.Seal:
                _sealIconPresenter.SetData(_sealMasterModel.GetSealMaster(master.KindCode), isUnknown: false);
                _sealIconPresenter.Initialize();
                return _sealIconPresenter;
            // A unit without master data fails this condition and reaches the default case, where
            // it is drawn as an ordinary item.
            case ItemMaster.ITEM_KIND.Unit when _unitMasterModel.GetUnitMaster(master.KindCode) is { } unit:
                _unitIconPresenter.SetIconWithMaster(unit);
                return _unitIconPresenter;
            default:
                _itemIconPresenter.Initialize(_purse.RecordOf(master), !master.IsBattlePassExp);
                return _itemIconPresenter;
        }
    }

    void ShowIcon(BasePresenter? shown)
    {
        // Icons from the cell's previous present are switched off here too. With null, no icon
        // matches and the place stays empty.
        foreach (var icon in (BasePresenter[])[_itemIconPresenter, _unitIconPresenter, _sealIconPresenter])
            icon.Object.Active = icon == shown;
    }
}
