/*
 * Turns a perk row into the texts and plate of its cell, setting all of them for each row so that
 * a reused cell shows nothing of the row before.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A perk, or an empty slot for one, in a content list.</summary>
public sealed class UnitPerkStatusCellPresenter : BasePresenter, IListViewContentPresenter
{
    readonly UnitPerkStatusCellView _view = new();

    public UnitPerkStatusCellPresenter() => _view.Object.Add(this);

    public void UpdateItem(object itemData, int index)
    {
        var row = (UnitPerkListViewContentData)itemData;
        // The description is held back until the slot is both unlocked and released. A missing
        // perk also ends as empty text, which the view takes for an empty slot.
        var description = row is { IsLock: false, IsReleased: true } ? row.PassiveAbilityMaster?.Description : null;
        _view.Initialize(row.Level, description ?? "", row.IsLock, row.IsReleased);
        _view.UpdateDecoration(row.PassiveAbilityMaster?.Rarity ?? -1);
    }
}
