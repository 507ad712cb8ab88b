using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;
using Tarvo.Model;
using Tarvo.Model.UnitList;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Opens the menus in which the selected unit grows. What has grown in one is sent when the player turns to another.</summary>
public sealed class MenuContentPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly ReverseLookupDialogModel _reverseLookupDialogModel;

    readonly MenuContentView _view = new(
        new AttainmentUpPresenter(),
        new EvolutionUpPresenter(),
        new ActiveAbilityLevelUpPresenter(),
        new LimitBreakPresenter(),
        new EquipmentsPresenter()
    );
    readonly ReactiveProperty<bool> _isOpen = new(false);

    public MenuContentPresenter() => _view.Object.Add(this);

    public Observable<bool> IsOpenObservable => _isOpen;

    public void Toggle() => SetOpen(!_isOpen.Value);

    void SetOpen(bool isOpen)
    {
        _isOpen.Value = isOpen;
        _view.SetActive(isOpen);
    }

    /// <summary>Called by the screen once its models are ready.</summary>
    public void Initialize()
    {
        _sceneModel.SelectedMenuKindObservable.Subscribe(OnChangeMenu).AddTo(this);
        _sceneModel.SelectedUnitObservable.Subscribe(OnChangeUnit).AddTo(this);
        _view.MenuObservable.Subscribe(_sceneModel.SetMenuKind);
        SetOpen(_sceneModel.ShowReverseLookUpDialog);
        if (_sceneModel.ShowReverseLookUpDialog)
            ReOpenReverseLookup().Forget();
        _sceneModel.ResetFirstSelectUnitWithFlag();
    }

    /// <summary>The player comes back from a place where something was to be had.</summary>
    async Task ReOpenReverseLookup()
    {
        await _reverseLookupDialogModel.ReOpen();
        if (!IsGone)
            ShowModelDialog(_reverseLookupDialogModel, callBack: _sceneModel.OnNextReverseLookUpDialog);
    }

    void OnChangeMenu(MenuKind.MENU kind)
    {
        _sceneModel.CallEnhancementAPI(false, false).Forget();
        _view.ShowMenu(kind);
    }

    void OnChangeUnit(UnitDTO? unit)
    {
        if (unit is null)
            return;
        var isLock = unit.CurrentEquipment is null;
        _view.SetLock(MenuKind.MENU.Equipment, isLock);
        if (isLock && _sceneModel.SelectedMenuKind == MenuKind.MENU.Equipment)
            _sceneModel.SetMenuKind(MenuKind.MENU.LimitBreak);
    }
}
