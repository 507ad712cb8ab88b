using Mirel.Engine;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.UnitList;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Brings the selected unit closer to the player, level by level. It has something to say each time.</summary>
public sealed class UnitImpressionLevelUpDialogPresenter : BaseDialogPresenter
{
    static readonly ObjectTemplate _lineDialog = ObjectTemplate.Of<ImpressionLevelUpDirectionPresenter>();

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    [Inject]
    readonly ReverseLookupDialogModel _reverseLookupDialogModel;

    readonly UnitImpressionLevelUpDialogView _view;
    bool _requiredItemEnough;

    public UnitImpressionLevelUpDialogPresenter()
        : this(new UnitImpressionLevelUpDialogView()) { }

    UnitImpressionLevelUpDialogPresenter(UnitImpressionLevelUpDialogView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        if (_sceneModel.SelectedUnit is { } unit)
            _view.Initialize(unit);
        _view.SendButtonObservable.Subscribe(_ => Send());
        _view.LineObservable.Subscribe(Say);
        _sceneModel.ReverseLookUpCloseCommand.Subscribe(_ => Show()).AddTo(this);
        Show();
    }

    /// <summary>What has grown is known to the server before anything else happens.</summary>
    public override async Task<ButtonMode> WaitButton()
    {
        var button = await base.WaitButton();
        await _sceneModel.CallEnhancementAPI(false, false);
        return button;
    }

    void Show()
    {
        if (_sceneModel.SelectedUnit is not { } unit)
            return;
        var isMax = unit.BondLevelMasterDic.Keys.DefaultIfEmpty(0).Max() <= unit.BondLevel;
        _view.UpdateImpressionLevel(Math.Max(0, unit.BondLevel), isMax);
        var needed = isMax
            ? []
            : unit.GetBondLevelRequiredItems(unit.BondLevel + 1)
                .Select(cost => (Item: ItemOf(cost.Key), Amount: cost.Value, IsBoxUsed: false))
                .ToArray();
        _requiredItemEnough = !isMax && needed.All(static cost => cost.Item.Quantity >= cost.Amount);
        _view.UpdateRequirements(needed, (item, amount) => ShowWhereToGet(item, amount).Forget());
        _view.SetSendButtonInteractable(_requiredItemEnough);
        ShowLevels(unit);
    }

    ItemDTO ItemOf(string code) => _itemModel.GetItemByCode(code) ?? new ItemDTO(_itemMasterModel.GetMasterByCode(code)!);

    void ShowLevels(UnitDTO unit)
    {
        _view.ClearLevels();
        foreach (var level in unit.BondDialogMasterDic.Keys.Union(unit.BondStatusMasterDic.Keys).Order())
            _view.AddLevel(level, GiftOf(unit, level), unit.BondLevel < level);
    }

    string GiftOf(UnitDTO unit, int level) =>
        unit.BondStatusMasterDic.GetValueOrDefault(level) is { Kind: StatusType.BOND_STATUS.Passive } status
            ? _passiveAbilityMasterModel.GetMaster(status.kindCode)?.Description ?? ""
            : "";

    void Send()
    {
        if (!_requiredItemEnough)
        {
            Utility.ShowToast(GrowthTexts.Shortage, Object.Id);
            return;
        }
        _sceneModel.CallEnhancement(SceneModel.ENHANCEMENT_KIND.BondUp, 1, false);
        _sceneModel.EndEnhancement();
        Show();
        Say(_sceneModel.SelectedUnit!.BondLevel);
    }

    void Say(int level)
    {
        if (_sceneModel.SelectedUnit is not { } unit)
            return;
        if (unit.BondLevel < level)
            Utility.ShowToast($"絆Lv{level}で解放されます", Object.Id);
        else
            ShowDialog(new BondLineDialogData { Unit = unit, Level = level }, _lineDialog);
    }

    async Task ShowWhereToGet(ItemDTO item, int amount)
    {
        await _sceneModel.CallEnhancementAPI(false, false);
        await _reverseLookupDialogModel.Initialize(item, amount);
        if (IsGone)
            return;
        _reverseLookupDialogModel.SetCommandActions(() => Answer(ButtonMode.CLOSE), null, null);
        ShowModelDialog(_reverseLookupDialogModel, callBack: () =>
        {
            _reverseLookupDialogModel.SetCommandActions(null, null, null);
            _sceneModel.OnNextReverseLookUpDialog();
        });
    }
}
