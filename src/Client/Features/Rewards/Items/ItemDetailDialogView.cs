/*
 * Builds the item dialog around an empty column, into which the presenter puts the item's info
 * through PutInfo. Either way of closing arrives as one observable, so the presenter handles a
 * single event.
 */
using Tarvo.Shared;

namespace Tarvo.View.Shared;

public sealed class ItemDetailDialogView : DialogView
{
    readonly VerticalGroup _itemDetailInfoParent = Ui.Column();
    readonly Label _description = Ui.Text(Type.Description);
    readonly Card _descriptionCard = Ui.Card();
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public ItemDetailDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        CloseButtonObservable = this.TapsOutside().Merge(_closeButton.Clicked);
        Body(
            Ui.Dialog("アイテム", 880, _itemDetailInfoParent.FillAcross(), _descriptionCard.Holding(_description), Ui.Buttons(_closeButton))
        );
    }

    /// <summary>Sent by the close button, or on a tap outside the dialog.</summary>
    public Observable<Unit> CloseButtonObservable { get; }

    internal void PutInfo(Component info) => _itemDetailInfoParent.Put(info.FillAcross());

    /// <summary>
    /// An empty description hides the whole card, not just its text.
    /// </summary>
    public void SetDescription(string description) =>
        (_description.Text, _descriptionCard.Object.Active) = (description, description.Length > 0);
}
