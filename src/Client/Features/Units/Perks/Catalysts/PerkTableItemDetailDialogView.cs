/*
 * Lays out the catalyst dialog: icon, name, owned quantity and description on top, the perk list
 * below them and a close button at the bottom. Initialize fills the upper part from the item,
 * while the presenter fills PerkList separately.
 */
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

public sealed class PerkTableItemDetailDialogView : DialogView
{
    readonly Image _iconImage = new Image { TakesHits = false }.Sized(152, 152);
    readonly Label _nameText = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly Label _quantityText = Ui.Text(Type.Number);
    readonly CatalystDescriptionView _description = new();
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public PerkTableItemDetailDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        var about = Ui.Column(
            Ui.Row(_nameText.Grow(), Ui.Text(Type.Caption, "所持数"), _quantityText).FillAcross(),
            _description.FillAcross()
        );
        Body(
            Ui.Dialog(
                "触媒の詳細",
                1000,
                Ui.Row(_iconImage, about.Gap(8).Grow()).Gap(28).Wide(PerkTableItemDetailContentView.Width),
                PerkList,
                Ui.Buttons(_closeButton)
            )
        );
    }

    /// <summary>
    /// Created by its initializer, which runs before the constructor body that places it. It is 16
    /// wider than its rows: 840 + 16 = 856.
    /// </summary>
    public ContentListViewPresenter PerkList { get; } = new(PerkTableItemDetailContentView.Width + 16, 456);
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void Initialize(ItemDTO item)
    {
        // The image isn't awaited, so the texts below are set without waiting for it.
        SetImage(_iconImage, item.ItemMaster.AssetName).Forget();
        SetItemDetailData(item.ItemMaster.Name, item.Quantity, item.ItemMaster.Description);
    }

    public void SetItemDetailData(string name, int quantity, string description)
    {
        (_nameText.Text, _quantityText.Text) = (name, $"{quantity:N0}");
        _description.Show(description);
    }
}
