using Tab = Tarvo.Data.Enum.Scene.ProfileEnum.CONFIG_TYPE;

namespace Tarvo.Model;

/// <summary>
/// The choice of the unit, title and icon frame that represent the player. An item is a <see cref="UnitDTO"/> in one of its forms, a
/// <see cref="TitleDTO"/> or an <see cref="IconFrameDTO"/>. The current one is always the profile's, so it changes only once the server has
/// accepted another.
/// </summary>
public sealed class ProfileConfigDialogModel
{
    [Inject]
    readonly ProfileModel _profileModel;

    [Inject]
    readonly UnitModel _unitModel;

    readonly Signal _selectCommand = new();

    public Tab DialogType { get; private set; }
    public object? SelectItem { get; private set; }
    public Observable<Unit> SelectCommand => _selectCommand;

    public object? CurrentItem =>
        DialogType switch
        {
            Tab.Title => _profileModel.GetTitleByCode(Profile.TitleCode),
            Tab.IconFrame => _profileModel.GetIconFrameByCode(Profile.IconFrameCode),
            _ => _unitModel.GetUnitByCode(Profile.UnitCode) is { } unit ? InForm(unit, Profile.FavoriteUnitVariation) : null,
        };

    public bool IsChanged => !IsSame(SelectItem, CurrentItem);

    ProfileDTO Profile => _profileModel.Profile;

    /// <summary>Switches to a tab and selects its current item.</summary>
    public void Initialize(Tab type)
    {
        DialogType = type;
        SetSelectItem(CurrentItem);
    }

    public void SetSelectItem(object? item)
    {
        SelectItem = item;
        _selectCommand.Send();
    }

    /// <summary>Saves the selected item. Only the frame can be none.</summary>
    /// <exception cref="ConnectionErrorException">The request failed, and the profile is unchanged.</exception>
    public Task Save() =>
        SelectItem switch
        {
            UnitDTO unit => _profileModel.UpdateUnit(unit.UnitCode, unit.Variation),
            TitleDTO title => _profileModel.UpdateTitle(title.TitleCode),
            IconFrameDTO frame => _profileModel.UpdateIconFrame(frame.IconFrameCode),
            _ => DialogType == Tab.IconFrame ? _profileModel.UpdateIconFrame("") : Task.CompletedTask,
        };

    public IReadOnlyList<TitleDTO> GetTitles() =>
        [.. _profileModel.Titles.Where(static title => title.TitleMaster is not null).OrderBy(static title => title.TitleMaster.SortOrder)];

    public IReadOnlyList<IconFrameDTO> GetIconFrames() =>
        [.. _profileModel.IconFrames.Where(static frame => frame.IconFrameMaster is not null).OrderByDescending(static frame => frame.ID)];

    /// <summary>Returns each unit in each of its forms: the selected one first, then the favourite.</summary>
    public IReadOnlyList<UnitDTO> GetFilteredUnitsWithVariation(IEnumerable<UnitDTO> units) =>
        [
            .. units
                .SelectMany(static unit => unit.UnitMaster.Variations.Select(form => InForm(unit, form)))
                .OrderByDescending(unit => IsSame(unit, SelectItem))
                .ThenByDescending(unit => (unit.UnitCode, unit.Variation) == (Profile.UnitCode, Profile.FavoriteUnitVariation)),
        ];

    static bool IsSame(object? a, object? b) =>
        a is UnitDTO one && b is UnitDTO other ? (one.UnitCode, one.Variation) == (other.UnitCode, other.Variation) : a == b;

    /// <summary>Returns a copy for another form, so that the owned record stays as it is.</summary>
    static UnitDTO InForm(UnitDTO unit, UnitEnum.VARIATION form)
    {
        if (unit.Variation == form)
            return unit;
        var copy = unit.DeepCopy();
        copy.UpdateVariation(form);
        return copy;
    }
}
