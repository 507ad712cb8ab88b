using Mirel.Engine;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.UnitList;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>
/// The base of the menus in which a unit grows step by step: shows what the next step brings and takes, and takes it when the player can
/// pay. A menu says which step it is about.
/// </summary>
public abstract class GrowthMenuPresenter : BasePresenter
{
    const int RareItem = 4;
    const double ShowMilliseconds = 700;

    [Inject]
    protected readonly SceneModel _sceneModel;

    [Inject]
    protected readonly ItemModel _itemModel;

    [Inject]
    protected readonly ItemMasterModel _itemMasterModel;

    [Inject]
    protected readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    [Inject]
    readonly AbilityDetailDialogModel _abilityDetailDialogModel;

    [Inject]
    readonly ReverseLookupDialogModel _reverseLookupDialogModel;

    protected readonly GrowthMenuView _view = new();
    GrowthStep? _step;

    protected GrowthMenuPresenter()
    {
        _view.Object.Add(this);
        _view.ActionButtonObservable.Subscribe(_ => OnAction());
        _view.AbilityObservable.Subscribe(OnClickAbilityDetail);
    }

    protected abstract SceneModel.ENHANCEMENT_KIND Kind { get; }
    protected virtual bool IsSpecial => false;

    protected abstract GrowthStep Read(UnitDTO unit);

    protected override void OnEnabled()
    {
        _sceneModel.SelectedUnitObservable.Subscribe(_ => Show()).WhileEnabled(this);
        _sceneModel.NowEnhancingObservable.Skip(1).Subscribe(_ => Show()).WhileEnabled(this);
        _sceneModel.ReverseLookUpCloseCommand.Subscribe(_ => Show()).WhileEnabled(this);
        _itemModel.ServerChangedObservable.Subscribe(_ => Show()).WhileEnabled(this);
    }

    protected void Show()
    {
        // While a step is taken, unit and items don't fit each other.
        if (_sceneModel.NowEnhancing || _sceneModel.SelectedUnit is not { } unit)
            return;
        _step = Read(unit);
        _view.Show(unit, _step, CanPay(_step.Costs));
        _view.ShowRequirements(
            [.. _step.Costs.Select(cost => (ItemOf(cost.Key), cost.Value, IsBoxUsed(cost.Key, cost.Value)))],
            (item, amount) => ShowWhereToGet(item, amount).Forget()
        );
        OnShown(unit);
    }

    protected virtual void OnShown(UnitDTO unit) { }

    protected UnitDTO? Preview() => _sceneModel.GetPreview(Kind, IsSpecial);

    protected static IReadOnlyDictionary<string, int> Sum(IEnumerable<ItemAmountMaster>? costs) =>
        (costs ?? [])
            .GroupBy(static cost => cost.ItemCode)
            .ToDictionary(static item => item.Key, static item => item.Sum(c => c.ItemAmount));

    protected IReadOnlyList<ActiveAbilityMaster> Abilities(IEnumerable<string> codes) =>
        [.. _activeAbilityMasterModel.GetActiveAbilityMasters(codes).OfType<ActiveAbilityMaster>()];

    /// <summary>An item the player never had counts as none.</summary>
    ItemDTO ItemOf(string code) => _itemModel.GetItemByCode(code) ?? new ItemDTO(_itemMasterModel.GetMasterByCode(code)!);

    protected virtual bool CanPay(IReadOnlyDictionary<string, int> costs) =>
        costs.All(cost => (_itemModel.GetItemByCode(cost.Key)?.Quantity ?? 0) >= cost.Value);

    protected virtual bool IsBoxUsed(string itemCode, int amount) => false;

    // --- the step

    void OnAction()
    {
        if (_step is not { IsMax: false } step || _sceneModel.NowEnhancing)
            return;
        if (!CanPay(step.Costs))
            Utility.ShowToast(step.Shortage, Object.Id);
        else if (step.Costs.Keys.Select(ItemOf).Any(static item => item.ItemMaster is { IsCurrency: false, Rarity: >= RareItem }))
            ShowYesNoMessage("確認", "めずらしい素材を つかいます。\nよろしいですか？", () => Grow().Forget()).Forget();
        else
            Grow().Forget();
    }

    protected virtual void BeforeGrowth() { }

    async Task Grow()
    {
        BeforeGrowth();
        try
        {
            _sceneModel.CallEnhancement(Kind, 1, IsSpecial);
            this.PlaySound("levelup").Forget();
            await Wait.Delay(ShowMilliseconds, token: Gone);
        }
        finally
        {
            _sceneModel.EndEnhancement();
        }
    }

    // --- more about it

    /// <summary>It may lead to another screen: what has grown is sent first.</summary>
    async Task ShowWhereToGet(ItemDTO item, int amount)
    {
        await _sceneModel.CallEnhancementAPI(false, false);
        await _reverseLookupDialogModel.Initialize(item, amount);
        if (!IsGone)
            ShowModelDialog(_reverseLookupDialogModel, callBack: _sceneModel.OnNextReverseLookUpDialog);
    }

    void OnClickAbilityDetail(string groupCode)
    {
        _abilityDetailDialogModel.AbilityGroupCode = groupCode;
        _abilityDetailDialogModel.AbilityDetailType = AbilityDetailDialogView.AbilityDetailType.UnitActiveAbilityDetail;
        _abilityDetailDialogModel.DialogTitle = _activeAbilityMasterModel
            .GetActiveAbilityMastersByGroupCode(groupCode)
            ?.FirstOrDefault()
            ?.Name
            ?? "";
        ShowModelDialog(_abilityDetailDialogModel);
    }
}
