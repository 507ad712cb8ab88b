using Tarvo.Model;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>The gachas of the current tab, the most important first.</summary>
public sealed class GachaTabPresenter : BasePresenter
{
    [Inject]
    readonly GachaSceneModel _model;

    [Inject]
    readonly ItemModel _itemModel;

    readonly GachaTabView _view = new();
    bool _initialized;

    public GachaTabPresenter() => _view.Object.Add(this);

    protected override void OnEnabled()
    {
        if (!_initialized)
            _view.ScrollViewInitialize();
        _initialized = true;
        _model.OnChangeGachaTabCodeObservable.Skip(1).Subscribe(code => OnChangeTabCode(code ?? "")).WhileEnabled(this);
        // Some gachas are offered only to who has their ticket.
        _itemModel.ServerChangedObservable.Subscribe(_ => UpdateScrollView()).WhileEnabled(this);
        UpdateScrollView();
    }

    public void UpdateScrollView()
    {
        // No tab is chosen while nothing is on offer.
        if (!_initialized || _model.CurrentTabCode is null)
            return;
        var gachas = (_model.GetAvailableGachaMastersWithTabCode(_model.CurrentTabCode) ?? [])
            .OrderByDescending(static gacha => gacha.Priority)
            .ToList<GachaMaster>();
        _view.UpdateItemData(gachas);
        if (_model.CurrentGachaMaster is { } selected && gachas.FindIndex(gacha => gacha.Code == selected.Code) is >= 0 and var index)
            _view.MoveAt(index);
    }

    public void OnChangeTabCode(string tabCode)
    {
        _model.SelectCurrentGachaMasterByTabCode(tabCode);
        UpdateScrollView();
    }
}
