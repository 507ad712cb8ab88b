/*
 * Turns a row of the bond list into the texts and lock state of its view. BondStatusMaster must be
 * set; without a passive ability the reward text is empty.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A level of the bond in a content list.</summary>
public sealed class UnitBondStatusCellPresenter : BasePresenter, IListViewContentPresenter
{
    readonly UnitBondStatusCellView _view = new();

    public UnitBondStatusCellPresenter() => _view.Object.Add(this);

    public void UpdateItem(object itemData, int index)
    {
        var row = (UnitBondListViewContentData)itemData;
        _view.Initialize(row.BondStatusMaster!.Level, row.PassiveAbilityMaster?.Description ?? "", row.IsLock);
    }
}
