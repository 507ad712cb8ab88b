using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

public sealed class ItemDetailDialogView : DialogView
{
    public const float IconSize = 180;

    readonly SceneObject _itemIconParent = new("Icon");
    readonly Label _itemName = Ui.Text(Type.Heading with { Size = 36, Wrap = true }, "", TextAlign.MiddleLeft);
    readonly Label _currentAmountText = Ui.Text(Type.Small with { Color = Palette.Quiet }, "", TextAlign.MiddleLeft);
    readonly Label _description = Ui.Text(Type.Body, "", TextAlign.TopLeft);
    readonly CustomButton _closeButton = Ui.Quiet("とじる");

    public ItemDetailDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _itemIconParent.Place.Pin(0, 1).Sized(IconSize, IconSize).At(64, -72);
        Body(
            Ui.Dialog("アイテム", 960, 680, Ui.Buttons(_closeButton))
                .Put(
                    _itemIconParent,
                    _itemName.Spot(276, 76, 620, 96),
                    _currentAmountText.Spot(276, 180, 620, 48),
                    _description.Spot(72, 284, 816, 210)
                )
        );
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    internal void PutIcon(SceneObject icon) => _itemIconParent.Put(icon);

    /// <param name="currentAmount">None for what isn't counted.</param>
    public void Initialize(string itemName, string description, int? currentAmount)
    {
        (_itemName.Text, _description.Text) = (itemName, description);
        _currentAmountText.Text = currentAmount is { } amount ? $"持っている数　{amount:N0}" : "";
    }
}
