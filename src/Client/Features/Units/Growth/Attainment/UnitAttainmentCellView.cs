using Tarvo.Model;

namespace Tarvo.View;

/// <summary>The stars of a step and all its benefits. It is as high as its text.</summary>
public sealed class UnitAttainmentCellView : BaseView
{
    readonly Stars _stars = Ui.Stars(1, 1, 44);
    readonly Label _infoText = Ui.Text(Type.Description);

    public UnitAttainmentCellView() =>
        Ui.Card().Holding(Ui.Row(Ui.Row(_stars).Aligned(LayoutAlign.MiddleLeft).Wide(272), _infoText.Grow())).With(this);

    /// <param name="before">Null for the first cell.</param>
    public void Initialize(UnitAttainmentStatusMaster? before, UnitAttainmentStatusMaster after, IEnumerable<ItemMaster> itemMasters)
    {
        _stars.Count = _stars.Of = after.AttainmentCount;
        _infoText.Text = AttainmentDescriptionMessages.CreateDescriptionText(before, after, itemMasters, isDetail: true).TrimEnd();
    }
}
