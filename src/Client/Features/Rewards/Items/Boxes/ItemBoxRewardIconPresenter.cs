using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Data;
using Tarvo.Shared;
using Tarvo.View;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>One of the contents that a box offers.</summary>
public sealed class ItemBoxRewardIconPresenter : BasePresenter
{
    public const float Size = 128;

    readonly SealIconPresenter _sealIconPresenter = new();
    readonly ItemIconPresenter _itemIconPresenter = new();
    readonly Sticker _selectObj = SelectMark.Make(48);
    readonly Sticker _edge = SelectMark.Edge();
    readonly CustomButton _button;
    ItemBoxItemViewData? _choice;

    public ItemBoxRewardIconPresenter()
    {
        _button = Ui.Touchable(new Image { Color = SKColors.Transparent });
        _button.Place.Stretch();
        _selectObj.Place.Pin(1, 1).At(8, 8);
        _edge.Place.Stretch(-2, -2, -2, -2);
        _button.Put(
            _edge.Hidden(),
            _sealIconPresenter.Shown(SealIconView.Size, Size),
            _itemIconPresenter.Shown(ItemIconView.Size, Size),
            _selectObj.Hidden()
        );
        Place.Sized(Size, Size);
        Object.Put(_button);
    }

    public Observable<ItemBoxItemViewData> OnClickItemDataObservable =>
        _button.Clicked.Select(_ => _choice).OfType<ItemBoxItemViewData?, ItemBoxItemViewData>();

    public void SetData(ItemBoxItemViewData choice)
    {
        _choice = choice;
        (_sealIconPresenter.Object.Active, _itemIconPresenter.Object.Active) = (choice.SealMaster is not null, choice.SealMaster is null);
        if (choice.SealMaster is { } seal)
        {
            _sealIconPresenter.SetData(seal, isUnknown: false);
            // The tap chooses; the panel beside the list tells more.
            _sealIconPresenter.Initialize(isBlocksRaycasts: false, enableButton: false);
        }
        else if (choice.ItemMaster is { } item)
            _itemIconPresenter.Initialize(item.AssetName, choice.Quantity, raycastTarget: false);
    }

    /// <param name="isChosen">Otherwise the selected one is only looked at, and gets no tick.</param>
    public void SetSelectObj(ItemBoxItemViewData? selected, bool isChosen)
    {
        _edge.Object.Active = selected is not null && selected == _choice;
        _selectObj.Object.Active = _edge.Object.Active && isChosen;
    }
}
