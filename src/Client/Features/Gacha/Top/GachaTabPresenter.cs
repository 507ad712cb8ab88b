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
    List<GachaMaster> _gachas = [];
    bool _initialized;

    public GachaTabPresenter() => _view.Object.Add(this);

    protected override void OnEnabled()
    {
        if (!_initialized)
            _view.ScrollViewInitialize();
        _initialized = true;
        _model.OnChangeGachaTabCodeObservable.Skip(1).Subscribe(code => OnChangeTabCode(code ?? "")).WhileEnabled(this);
        _itemModel.ServerChangedObservable.Subscribe(_ => ShowNewOffers()).WhileEnabled(this);
        UpdateScrollView();
    }

    public void UpdateScrollView()
    {
        // No tab is selected if no gacha is available.
        if (!_initialized || _model.CurrentTabCode is null)
            return;
        _gachas = Offered().OrderByDescending(static gacha => gacha.Priority).ToList<GachaMaster>();
        _view.UpdateItemData(_gachas);
        if (_model.CurrentGachaMaster is { } selected && _gachas.FindIndex(gacha => gacha.Code == selected.Code) is >= 0 and var index)
            _view.MoveAt(index);
    }

    public void OnChangeTabCode(string tabCode)
    {
        _model.SelectCurrentGachaMasterByTabCode(tabCode);
        UpdateScrollView();
    }

    /// <summary>Updates the list if a ticket has made a gacha available. One without tickets left stays until the player leaves.</summary>
    void ShowNewOffers()
    {
        if (_model.CurrentTabCode is not null && Offered().Except(_gachas).Any())
            UpdateScrollView();
    }

    IEnumerable<GachaMaster> Offered() => _model.GetAvailableGachaMastersWithTabCode(_model.CurrentTabCode) ?? [];
}
