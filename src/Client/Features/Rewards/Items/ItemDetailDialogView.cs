using Mirel.Engine;
using R3;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

public sealed class ItemDetailDialogView : DialogView
{
    public const float IconSize = 180;

    readonly LayoutElement _itemIconParent = RewardLayout.IconRoom(IconSize);
    readonly Label _itemName = Ui.Text(Type.Question with { LineSpacing = 6 }, "", TextAlign.MiddleLeft);
    readonly Label _currentAmountText = Ui.Text(Type.Number);
    readonly HorizontalGroup _currentAmountObject;
    readonly Label _description = Ui.Text(Type.Description);
    readonly Card _descriptionCard = Ui.Card();
    readonly CustomButton _closeButton = Ui.Quiet("とじる");

    public ItemDetailDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        CloseButtonObservable = this.TapsOutside().Merge(_closeButton.Clicked);
        _currentAmountObject = Ui.Field("持っている数", _currentAmountText);
        var item = Ui.Row(_itemIconParent, Ui.Column(_itemName.FillAcross(), _currentAmountObject).Grow()).Gap(32);
        Body(Ui.Dialog("アイテム", 880, item, _descriptionCard.Holding(_description), Ui.Buttons(_closeButton)));
    }

    /// <summary>The button, or a tap beside the dialog.</summary>
    public Observable<Unit> CloseButtonObservable { get; }

    internal void PutIcon(SceneObject icon) => _itemIconParent.Put(icon);

    /// <param name="currentAmount">None for what isn't counted.</param>
    public void Initialize(string itemName, string description, int? currentAmount)
    {
        (_itemName.Text, _description.Text, _currentAmountText.Text) = (itemName, description, $"{currentAmount:N0}");
        (_currentAmountObject.Object.Active, _descriptionCard.Object.Active) = (currentAmount is not null, description.Length > 0);
    }
}
