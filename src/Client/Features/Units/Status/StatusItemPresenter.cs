/*
 * Turns a stat of a unit or of equipment into the data that a StatusItemView shows. The SetStatus
 * overloads for units and equipment work out the value, difference and bonus, then pass them to
 * the last overload, which picks the view method for the enum type. The static methods can be used
 * without a row, and Table arranges many rows in a grid.
 */
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A row of stats of a unit or equipment. T is <see cref="StatusType.TYPE"/> or <see cref="StatusType.OTHER_TYPE"/>.</summary>
public sealed class StatusItemPresenter : BasePresenter
{
    readonly StatusItemView _view;

    public StatusItemPresenter()
        : this(hasDifference: true) { }

    public StatusItemPresenter(bool hasDifference) => (_view = new(hasDifference)).Object.Add(this);

    /// <summary>Arranges rows in columns of equal width, line by line.</summary>
    public static VerticalGroup Table(int columns, IEnumerable<StatusItemPresenter> items)
    {
        var table = Ui.Column().Gap(0).FillAcross();
        foreach (var line in items.Chunk(columns))
        {
            var row = Ui.Row().Gap(24).FillAcross();
            // Runs over all columns, not just the items of the line, so that a short last line is
            // filled up. Five items in two columns give lines of 2, 2 and 1, and the last gets a
            // spacer that keeps its item at half the width.
            for (var i = 0; i < columns; i++)
                row.Put(i < line.Length ? line[i].Wide(0).Grow() : Ui.Spacer().Wide(0));
            table.Put(row);
        }
        return table;
    }

    /// <summary>
    /// The order changes here: the modified value comes before the collection value in the
    /// parameters but after it in ViewData, where the collection value becomes CorrectionValue. All
    /// are int, so the compiler won't notice a swap.
    /// </summary>
    public static StatusItemView.ViewData<T> CreateViewData<T>(
        T statusType,
        int baseValue,
        int modifiedValue,
        int collectionValue,
        bool isDetail,
        bool isEquipment
    )
        where T : struct, Enum =>
        new(statusType, baseValue, collectionValue, modifiedValue, StatusText.IsPercentage(statusType), isDetail, isEquipment);

    /// <summary>
    /// No unit counts as 0, so an empty slot can be shown like any other.
    /// </summary>
    public static int GetStatusValue<T>(T statusType, UnitDTO? unit)
        where T : struct, Enum => unit is null ? 0 : StatusText.Of(statusType, unit);

    /// <param name="level">Below 0 for the equipment's own level.</param>
    public static int GetStatusValue<T>(T statusType, EquipmentDTO? equipment, int level)
        where T : struct, Enum => equipment is not null && statusType is StatusType.TYPE type ? equipment.GetDisplayStatus(type, level) : 0;

    public void SetStatus<T>(T statusType, UnitDTO? baseUnit, int modifiedValue, bool isDetail)
        where T : struct, Enum
    {
        var value = GetStatusValue(statusType, baseUnit);
        // For a basic stat the bonus is read from the unit's additional status, or 0 if it has
        // none. For the other stats the whole value counts as bonus.
        var bonus = statusType is StatusType.TYPE type ? baseUnit?.AdditionalUnitStatus?.GetDisplayStatus(type) ?? 0 : value;
        SetStatus(statusType, value, modifiedValue, bonus, isDetail, isEquipment: false);
    }

    /// <summary>With a second piece of equipment, shows that one's value and its difference from the first.</summary>
    public void SetStatus<T>(T statusType, EquipmentDTO? baseEquipment, EquipmentDTO? modifiedEquipment, bool isDetail, int level)
        where T : struct, Enum
    {
        var before = GetStatusValue(statusType, baseEquipment, level);
        // With 120 before and 150 after, the row shows 150 and +30. Without a second piece both
        // are equal, so no difference shows. If only the first is missing, it counts as 0 and the
        // whole value is the gain.
        var after = modifiedEquipment is null ? before : GetStatusValue(statusType, modifiedEquipment, level);
        SetStatus(statusType, after, after - before, 0, isDetail, isEquipment: true);
    }

    public void SetStatus<T>(T statusType, int baseValue, int modifiedValue, int collectionValue, bool isDetail, bool isEquipment)
        where T : struct, Enum
    {
        // The view takes only these two enum types, so the pattern recovers the concrete type from
        // T. Another enum satisfies the constraint but leaves the row unchanged.
        if (statusType is StatusType.OTHER_TYPE other)
            _view.SetOtherStatus(CreateViewData(other, baseValue, modifiedValue, collectionValue, isDetail, isEquipment));
        else if (statusType is StatusType.TYPE type)
            _view.SetStatus(CreateViewData(type, baseValue, modifiedValue, collectionValue, isDetail, isEquipment));
    }
}
