using Tarvo.View.UnitList;

namespace Tarvo.Presenter.UnitList;

/// <summary>The tabs of the ways to grow. What has grown is sent when the player turns to another menu or another unit.</summary>
public sealed class MenuTabsPresenter : UnitScreenPresenter
{
    readonly MenuTabItemPresenter[] _menuTabItemPresenters =
    [
        .. Enum.GetValues<MenuKind.MENU>().Select(static kind => new MenuTabItemPresenter(kind)),
    ];
    readonly MenuTabsView _view;
    UnitDTO? _currentUnit;

    /// <summary>The next change of the menu follows a change of the unit, which has sent already.</summary>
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

    /// <summary>The hint blinks where the player can do something about it.</summary>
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
