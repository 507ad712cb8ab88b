using Tarvo.View.UnitList;

namespace Tarvo.Presenter.UnitList;

/// <summary>The tabs of the enhancement menus. Enhancements are sent when the player switches to another menu or unit.</summary>
public sealed class MenuTabsPresenter : UnitScreenPresenter
{
    readonly MenuTabItemPresenter[] _menuTabItemPresenters =
    [
        .. Enum.GetValues<MenuKind.MENU>().Select(static kind => new MenuTabItemPresenter(kind)),
    ];
    readonly MenuTabsView _view;
    UnitDTO? _currentUnit;

    /// <summary>Whether the next change of the menu follows a change of the unit, which has already sent the enhancements.</summary>
    bool _skipEnhancementFlag;

    public MenuTabsPresenter() => (_view = new([.. _menuTabItemPresenters.Select(static tab => tab.View.Toggle)])).Object.Add(this);

    protected override void Initialize()
    {
        _sceneModel.SelectedMenuKindObservable.Subscribe(_ => OnChangeMenu()).AddTo(this);
        SelectedUnits.Subscribe(OnChangeUnit).AddTo(this);
    }

    void OnChangeMenu()
    {
        if (!_skipEnhancementFlag)
            _sceneModel.TrySendEnhancement().Forget();
        _skipEnhancementFlag = false;
        SetEquipmentLockInfo();
    }

    void OnChangeUnit(UnitDTO unit)
    {
        if (_currentUnit is not null && _currentUnit.Id != unit.Id)
            _sceneModel.TrySendEnhancement().Forget();
        _currentUnit = unit;
        var isLock = unit.CurrentEquipment is null;
        _menuTabItemPresenters[(int)MenuKind.MENU.Equipment].SetLock(isLock);
        if (isLock && _sceneModel.SelectedMenuKind == MenuKind.MENU.Equipment)
        {
            _skipEnhancementFlag = true;
            _view.ChangeToggleFocus();
        }
        SetEquipmentLockInfo();
    }

    /// <summary>The hint blinks in the menu in which the player can unlock the equipment.</summary>
    void SetEquipmentLockInfo()
    {
        if (_currentUnit is not { CurrentEquipment: null })
            _view.HideInfo();
        else if (_sceneModel.SelectedMenuKind != MenuKind.MENU.Attainment)
            _view.StopInfoBlink();
        else
            _view.SetInfoBlink(1, 0);
    }
}
