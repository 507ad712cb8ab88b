using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.UnitList;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Raises the unit's level while the player presses the button, and pays with the unit's level material.</summary>
public sealed class LevelUpPresenter : UnitScreenPresenter
{
    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    readonly LevelUpView _view = new();
    UnitDTO? _currentUnit;

    public LevelUpPresenter() => _view.Object.Add(this);

    protected override void Initialize()
    {
        _currentUnit = _sceneModel.SelectedUnit;
        _view.Initialize(_playerDataModel.Player.Level, _currentUnit, GetRawMaterial(_currentUnit).Quantity);
        SelectedUnits.Subscribe(Show).AddTo(this);
        _sceneModel
            .NowEnhancingObservable.Skip(1)
            .Where(static isEnhancing => !isEnhancing)
            .Subscribe(_ => Show(_sceneModel.SelectedUnit))
            .AddTo(this);
        _sceneModel.ReverseLookUpCloseCommand.Subscribe(_ => Show(_currentUnit)).AddTo(this);
        _itemModel.ServerChangedObservable.Subscribe(_ => Show(_sceneModel.SelectedUnit)).AddTo(this);
        // Skipping quests for a material may raise the player's rank.
        _playerDataModel.UpdateLevelExpObservable.Skip(1).Subscribe(_ => Show(_sceneModel.SelectedUnit)).AddTo(this);
        _view.LimitObservable.Subscribe(isLevel => Utility.ShowToast(isLevel ? "レベルが最大です" : GrowthTexts.Shortage, Object.Id));
        _view.LevelUpObservable.Subscribe(LevelUp);
    }

    void Show(UnitDTO? unit)
    {
        // During a step, its material has been paid, but the new level isn't there yet.
        if (_sceneModel.NowEnhancing)
            return;
        _currentUnit = unit;
        _view.PlayerLevel = _playerDataModel.Player.Level;
        _view.UpdateContent(unit, GetRawMaterial(unit).Quantity);
    }

    /// <summary>Returns the material for the unit's levels, with the quantity that the player has.</summary>
    public ItemDTO GetRawMaterial(UnitDTO? unit)
    {
        var code = unit?.LevelRequiredItemMasterDic.Values.FirstOrDefault()?.Values.FirstOrDefault()?.ItemCode;
        if (code is null || _itemMasterModel.GetMasterByCode(code) is not { } master)
            return new();
        var item = _itemModel.GetItemByCode(code) ?? new ItemDTO(master);
        _view.ItemIcon.Initialize(item, 0, raycastTarget: true);
        return item;
    }

    void LevelUp(int levels)
    {
        _sceneModel.CallEnhancement(SceneModel.ENHANCEMENT_KIND.LevelUp, levels, false);
        _sceneModel.EndEnhancement();
    }
}
