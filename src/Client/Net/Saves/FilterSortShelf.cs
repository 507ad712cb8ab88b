using Mirel.MVRP;

namespace Tarvo.Model;

/// <summary>The settings for one family of lists: the current one, and those of the screens that the player can return to.</summary>
sealed class FilterSortShelf(Func<List<FilterSortSetting>> settings)
{
    List<FilterSortSetting> _previous = [];

    public FilterSortSetting? Current { get; private set; }

    /// <summary>Selects a list's setting. Returns true if the list had none yet and one was created.</summary>
    public bool Select(FilterSortEnum.FILTER_TARGET_CATEGORY category, SceneCodes sceneCode, FilterSortEnum.SORT_KIND sortKind)
    {
        var found = Find(category, sceneCode);
        var setting = found ?? new(category, sceneCode, sortKind, orderByDescending: true);
        if (found is null)
            settings().Add(setting);
        if (Current is not null)
        {
            // The player has come full circle: forget the older settings.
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

    /// <summary>Looks up the settings again after a load, which has replaced their objects.</summary>
    public void Refresh()
    {
        Current = Current is null ? null : Renewed(Current);
        _previous = _previous.ConvertAll(Renewed);
    }

    FilterSortSetting Renewed(FilterSortSetting old) => Find(old.Category, old.SceneCode) ?? old;

    FilterSortSetting? Find(FilterSortEnum.FILTER_TARGET_CATEGORY category, SceneCodes sceneCode) =>
        settings().Find(setting => setting.Category == category && setting.SceneCode == sceneCode);
}
