using Tarvo.Model.UnitList;

namespace Tarvo.Presenter;

/// <summary>The selected unit's stats in a menu, each with its gain from the menu's next step.</summary>
public sealed class StatusPresenter : BasePresenter
{
    static readonly StatusType.TYPE[] _types = StatusType.GetTypesWithoutMP();

    [Inject]
    readonly SceneModel _sceneModel;

    readonly StatusItemPresenter[] _statusItemPresenters = [.. _types.Select(static _ => new StatusItemPresenter())];

    MenuKind.MENU _currentMenuKind;

    public StatusPresenter() => StatusItemPresenter.Table(2, _statusItemPresenters).With(this);

    /// <summary>Called by the menus whenever their next step changes.</summary>
    public void Initialize()
    {
        _currentMenuKind = _sceneModel.SelectedMenuKind;
        SetStatusProcess();
    }

    public void SetStatusProcess()
    {
        if (_sceneModel.SelectedUnit is not { } unit)
            return;
        var modified = GetModifiedStatusDic(unit);
        foreach (var (type, item) in _types.Zip(_statusItemPresenters))
            item.SetStatus(type, unit, modified?[type] ?? 0, isDetail: true);
    }

    /// <returns>The gain of each displayed stat from the next step; null if there is no step.</returns>
    Dictionary<StatusType.TYPE, int>? GetModifiedStatusDic(UnitDTO unit) =>
        _sceneModel.GetNextUnit(_currentMenuKind) is { } next
            ? _types.ToDictionary(static type => type, type => next.GetDisplayTotalStatus(type) - unit.GetDisplayTotalStatus(type))
            : null;
}
