using Mirel.MVRP;

namespace Tarvo.Model;

/// <summary>The settings of one family of lists: the one in use, and those of the screens that the player can go back to.</summary>
sealed class FilterSortShelf(Func<List<FilterSortSetting>> settings)
{
    List<FilterSortSetting> _previous = [];

    public FilterSortSetting? Current { get; private set; }

    /// <summary>True when the list had no setting yet and got one.</summary>
    public bool Select(FilterSortEnum.FILTER_TARGET_CATEGORY category, SceneCodes sceneCode, FilterSortEnum.SORT_KIND sortKind)
    {
        var found = Find(category, sceneCode);
        var setting = found ?? new(category, sceneCode, sortKind, orderByDescending: true);
        if (found is null)
            settings().Add(setting);
        if (Current is not null)
        {
            // Coming round in a circle: there is nothing to go back to.
            if (_previous.Contains(Current))
                _previous.Clear();
            _previous.Insert(0, Current);
        }
        Current = setting;
        return found is null;
    }

    public void Back()
    {
        Current = _previous.FirstOrDefault();
        if (Current is not null)
            _previous.RemoveAt(0);
    }

    /// <summary>After the settings were read anew, the old objects stand for nothing.</summary>
    public void Refresh()
    {
        Current = Current is null ? null : Renewed(Current);
        _previous = _previous.ConvertAll(Renewed);
    }

    FilterSortSetting Renewed(FilterSortSetting old) => Find(old.Category, old.SceneCode) ?? old;

    FilterSortSetting? Find(FilterSortEnum.FILTER_TARGET_CATEGORY category, SceneCodes sceneCode) =>
        settings().Find(setting => setting.Category == category && setting.SceneCode == sceneCode);
}
