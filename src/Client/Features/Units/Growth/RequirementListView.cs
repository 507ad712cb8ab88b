/*
 * Lists the things that a step takes in a scrolling column. The constructor makes a fixed set of
 * rows and keeps the parts of each that change; Show refills them on each call and hides those
 * that it does not need.
 */
using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>What a step takes: each thing with its name, how much the player has and how much is needed.</summary>
public sealed class RequirementListView : BaseView
{
    /// <summary>
    /// Show reads at most this many entries, so a longer list needs a higher number here.
    /// </summary>
    const int Slots = 6;
    /// <summary>
    /// The icon's 84 plus a margin of 4 above and below.
    /// </summary>
    const float RowHeight = 92;
    const float IconSize = 84;

    readonly (SceneObject Row, ItemIconPresenter Icon, Label Name, Label Owned, Label Needed)[] _rows;

    public RequirementListView(float width)
    {
        var column = Ui.Column().Named("Rows");
        (column.Spacing, column.Padding) = (8, new Padding(0, 0, 8, 8));
        _rows = [.. Enumerable.Range(0, Slots).Select(_ => MakeRow(column, width - 40))];
        var scroll = Ui.Scroll(column);
        scroll.Place.Stretch();
        this.Put(scroll);
    }

    static (SceneObject, ItemIconPresenter, Label, Label, Label) MakeRow(VerticalGroup column, float width)
    {
        var (row, icon) = (new SceneObject("Requirement"), new ItemIconPresenter());
        var name = Ui.Text(Type.Small, align: TextAlign.MiddleLeft);
        var owned = Ui.Text(Type.Number, align: TextAlign.MiddleRight);
        var needed = Ui.Text(Type.Number with { Color = Palette.Quiet }, align: TextAlign.MiddleLeft);
        // The owned amount is aligned right and ends at 254, the needed one is aligned left and
        // starts at 260, so together they read like "3 / 5".
        row.Put(
            icon.Spot(4, 4, IconSize, IconSize),
            name.Spot(104, 4, width - 108, 42),
            owned.Spot(104, 46, 150, 40),
            needed.Spot(260, 46, width - 264, 40)
        );
        row.Place.Sized(width, RowHeight);
        column.Put(row);
        return (row, icon, name, owned, needed);
    }

    /// <param name="onClick">Somebody wants to know where to get it.</param>
    public void Show(IReadOnlyList<(ItemDTO Item, int Amount, bool IsBoxUsed)> needed, Action<ItemDTO, int> onClick)
    {
        // Runs over the rows, not the entries, so that rows filled by a longer list before are
        // hidden.
        for (var i = 0; i < Slots; i++)
        {
            var slot = _rows[i];
            slot.Row.Active = i < needed.Count;
            if (i >= needed.Count)
                continue;
            // Declared inside the loop, so each click action keeps the item and amount of its own
            // row.
            var (item, amount, isBoxUsed) = needed[i];
            slot.Icon.Initialize(item, 0, raycastTarget: true);
            slot.Icon.SetUseItemBoxIconActive(isBoxUsed);
            slot.Icon.SetClickAction(() => onClick(item, amount));
            slot.Name.Text = item.ItemMaster.Name;
            slot.Owned.Text = Utility.QuantityTextFormatter(item.Quantity);
            // With 3 of 5 owned the number is coral, but plum if a box is used to cover the rest.
            slot.Owned.Color = item.Quantity < amount && !isBoxUsed ? Palette.CoralDeep : Palette.Plum;
            slot.Needed.Text = $"/ {amount:N0}";
        }
    }
}
