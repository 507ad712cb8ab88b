/*
 * Rebuilds the row of tabs whenever it is enabled, leaving out those without an available gacha,
 * and switches on the one that is current in GachaSceneModel.
 */
using Tarvo.Model;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>Shows a tab for each kind of gacha that is available.</summary>
public sealed class GachaTypeTabPresenter : BasePresenter
{
    [Inject]
    readonly GachaSceneModel _sceneModel;

    readonly GachaTypeTabView _view = new();

    public GachaTypeTabPresenter() => _view.Object.Add(this);

    protected override void OnEnabled()
    {
        // Tabs from the last time would otherwise stay beside the new ones.
        _view.Clear();
        foreach (var tab in _sceneModel.GetGachaTabMasters())
            if (_sceneModel.GetAvailableGachaMastersWithTabCode(tab.Code)?.Any() == true)
                _view.CreateTabItem().Initialize(tab, _view.ToggleGroup, tab.Code == _sceneModel.CurrentTabCode);
    }
}
