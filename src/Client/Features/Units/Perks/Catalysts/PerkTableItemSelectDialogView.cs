/*
 * Builds the catalyst dialog from a recycling list of rows and a card for the selected catalyst.
 * The card has two states, details or a prompt, and SetItemDetailActive switches between them. The
 * view keeps no selection of its own: on each change its presenter calls UpdateView,
 * SetItemDetailActive and SetData together.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The player's catalysts on the left, the selected one on the right.</summary>
public sealed class PerkTableItemSelectDialogView : DialogView
{
    /// <summary>
    /// Shared by the list and the card, so that both panes are equally high.
    /// </summary>
    const float Height = 400;

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(28);
    readonly EmptyNote _noneItemObj = Ui.Empty("触媒を持っていません。\nショップやおつかいで\n手に入ります。");

    readonly Label _nameText = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly Label _promptText = Ui.Text(Type.Caption, "使う触媒を選びましょう");
    readonly CatalystDescriptionView _description = new();
    readonly CustomButton _detailButton = Ui.Secondary("出る天啓を見る", size: 26);
    readonly CustomButton _decideButton = Ui.Primary("決定");
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly VerticalGroup _itemDetail;

    public PerkTableItemSelectDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _infiniteScroll.Sized(PerkTableItemListItemView.Width, Height).Put(_noneItemObj).InTray(8);
        _infiniteScroll.ScrollItemOffset = new(0, 28);
        _itemDetail = Ui.Column(Ui.Row(ItemIcon, _nameText.Grow()).Gap(24).FillAcross(), Ui.Rule(520), _description.FillAcross()).Gap(24);
        // The details and the prompt both grow, but SetItemDetailActive leaves only one of them
        // active, above the detail button.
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

    public ItemIconPresenter ItemIcon { get; } = new();

    public Observable<Unit> DetailButtonObservable => _detailButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    /// <summary>
    /// These two report taps on a disabled button, which lets the presenter tell the player to
    /// choose a catalyst first.
    /// </summary>
    public Observable<Unit> DetailButtonNotInteractableObservable => _detailButton.OnPointerClickWhenNotInteractableObservable();
    public Observable<Unit> DecideButtonNotInteractableObservable => _decideButton.OnPointerClickWhenNotInteractableObservable();

    /// <summary>Creates as many rows as it takes to cover the list.</summary>
    public void CreateScrollItems(Action<PerkTableItemListItemPresenter> setUp) =>
        _infiniteScroll.Fill(ObjectTemplate.Of<PerkTableItemListItemPresenter>(), row => setUp(row.Get<PerkTableItemListItemPresenter>()!));

    /// <summary>
    /// Each array is one row. Entries beyond HorizontalCount would not appear, because a row asks
    /// only for as many as it has icons.
    /// </summary>
    public void UpdateItemData(IEnumerable<ItemDTO[]> rows) => _infiniteScroll.UpdateItemData(rows);

    public void SetActiveNoneItemObj(bool isActive) => _noneItemObj.Object.Active = isActive;

    /// <summary>
    /// Covers the decide button only; the detail button follows SetItemDetailActive, so a new
    /// selection needs both calls.
    /// </summary>
    public void UpdateView(bool isItemSelect) => _decideButton.Interactable = isItemSelect;

    public void SetItemDetailActive(bool isActive)
    {
        _detailButton.Interactable = _itemDetail.Object.Active = isActive;
        _promptText.Object.Active = !isActive;
    }

    public void SetData(string name, string description)
    {
        _nameText.Text = name;
        _description.Show(description);
    }
}
