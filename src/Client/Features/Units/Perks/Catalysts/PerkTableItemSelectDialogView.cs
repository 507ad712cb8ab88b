using Mirel.Engine;
using R3;
using Tarvo.Core.Component;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The catalysts that the player owns on the left, the marked one on the right.</summary>
public sealed class PerkTableItemSelectDialogView : DialogView
{
    const float Height = 440;

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(28);
    readonly EmptyNote _noneItemObj = Ui.Empty("触媒を持っていません。\nショップや旅で手に入ります。");
    readonly ItemIconPresenter _itemIcon = new();
    readonly Label _nameText = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly Label _promptText = Ui.Text(Type.Caption, "使う触媒を選びましょう");
    readonly CatalystDescriptionView _description = new();
    readonly CustomButton _detailButton = Ui.Secondary("出る天啓を見る", size: 26);
    readonly CustomButton _decideButton = Ui.Primary("決定");
    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly VerticalGroup _itemDetail;

    public PerkTableItemSelectDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _infiniteScroll.Sized(PerkTableItemListItemView.Width, Height).Put(_noneItemObj);
        _itemDetail = Ui.Column(Ui.Row(_itemIcon, _nameText.Grow()).Gap(24).FillAcross(), Ui.Rule(520), _description.FillAcross()).Gap(24);
        var detail = Ui.Column(_itemDetail.Grow().FillAcross(), _promptText.Grow(), _detailButton.Sized(340, 68));
        Body(
            Ui.Dialog(
                "触媒を選ぶ",
                1260,
                Ui.Row(_infiniteScroll, Ui.Card().Holding(detail, new Padding(28, 28, 28, 32)).Wide(580).High(Height)).Gap(52),
                Ui.Buttons(_closeButton, _decideButton)
            )
        );
    }

    public Observable<Unit> DetailButtonObservable => _detailButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> DetailButtonNotInteractableObservable => _detailButton.OnPointerClickWhenNotInteractableObservable();
    public Observable<Unit> DecideButtonNotInteractableObservable => _decideButton.OnPointerClickWhenNotInteractableObservable();

    /// <summary>Makes as many rows as cover the list.</summary>
    public void CreateScrollItems(Action<PerkTableItemListItemPresenter> setUp) =>
        _infiniteScroll.Fill(ObjectTemplate.Of<PerkTableItemListItemPresenter>(), row => setUp(row.Get<PerkTableItemListItemPresenter>()!));

    public void UpdateItemData(IEnumerable<ItemDTO[]> rows) => _infiniteScroll.UpdateItemData(rows);

    public void SetActiveNoneItemObj(bool isActive) => _noneItemObj.Object.Active = isActive;

    /// <param name="item">The marked catalyst, if there is one.</param>
    public void UpdateView(ItemMaster? item)
    {
        _decideButton.Interactable = _detailButton.Interactable = _itemDetail.Object.Active = item is not null;
        _promptText.Object.Active = item is null;
        if (item is null)
            return;
        _itemIcon.Initialize(item, item.AssetName, 0, raycastTarget: false);
        _nameText.Text = item.Name;
        _description.Show(item.Description);
    }
}
