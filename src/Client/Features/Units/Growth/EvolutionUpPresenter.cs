/*
 * Works out how many boost steps the player can pay for and shows the chosen number with its cost.
 * The number lives in the scene model and the box setting in the player config; button and toggle
 * handlers write there and then call Show. Read brings the number into range and builds the step,
 * and OnShown passes the result to the amount view. Reachable sets the upper limit by asking
 * CanPay, which counts boxes when the setting is on.
 */
using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.UnitList;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Boosts the unit by as many steps at once as the player has material for, with that in boxes if the player likes.</summary>
public sealed class EvolutionUpPresenter : GrowthMenuPresenter
{
    [Inject]
    readonly PlayerConfigModel _playerConfigModel;

    [Inject]
    readonly ItemBoxMasterModel _itemBoxMasterModel;

    readonly EvolutionAmountView _amountView = new();

    public EvolutionUpPresenter()
    {
        _view.SetExtra(_amountView);
        _amountView.ChangeObservable.Subscribe(Change);
        // The first value is dropped, so it neither writes to the config nor redraws.
        _amountView.AutoUseToggleObservable.Skip(1).Subscribe(OnAutoUse).AddTo(this);
    }

    protected override SceneModel.ENHANCEMENT_KIND Kind => SceneModel.ENHANCEMENT_KIND.EvolutionUp;

    protected override GrowthStep Read(UnitDTO unit)
    {
        var now = Rank(unit, unit.EvolutionCount);
        // Without a row for the next count the unit is at its maximum, and only the present rank
        // is filled in.
        if (!unit.EvolutionStatusMasterDic.ContainsKey(unit.EvolutionCount + 1))
            return new() { Now = now };
        // Stock or unit may have changed since the number was chosen. At count 3 with 5 reachable,
        // a stored 4 becomes 2. If nothing can be paid, the number is still 1, so the next step
        // and its cost are shown. Either way the target has a row.
        _sceneModel.SetCurrentAddLevel(Math.Clamp(_sceneModel.CurrentAddLevel, 1, Math.Max(1, Reachable(unit) - unit.EvolutionCount)));
        var target = unit.EvolutionCount + _sceneModel.CurrentAddLevel;
        return new()
        {
            Now = now,
            Next = Rank(unit, target),
            ActionLabel = "ブーストする",
            Costs = unit.GetEvolutionRequiredItems(target),
            Preview = Preview(),
        };
    }

    /// <summary>The grade, and how far it is filled.</summary>
    static string Rank(UnitDTO unit, int count)
    {
        // The count needs a row of its own. If counts 3 to 5 share a grade, count 4 reads as 2/3.
        var grade = unit.EvolutionStatusMasterDic[count].Grade;
        var steps = unit.EvolutionStatusMasterDic.Values.Where(row => row.Grade == grade).ToArray();
        return $"{(UnitEnum.EVOLUTION_GRADE)grade}  {steps.Count(row => row.EvolutionCount <= count)}/{steps.Length}";
    }

    protected override void OnShown(UnitDTO unit)
    {
        var isMax = !unit.EvolutionStatusMasterDic.ContainsKey(unit.EvolutionCount + 1);
        _amountView.SetActive(!isMax);
        _amountView.Show(
            _sceneModel.CurrentAddLevel,
            _sceneModel.CurrentAddLevel > 1,
            unit.EvolutionCount + _sceneModel.CurrentAddLevel < Reachable(unit),
            _playerConfigModel.IsAutoUseItemBox
        );
    }

    /// <summary>
    /// Returns an evolution count, not a number of steps; callers subtract the present count. It
    /// stops at the first target that has no row or can't be paid, so it returns the present count
    /// if even the next step is too dear.
    /// </summary>
    int Reachable(UnitDTO unit)
    {
        var count = unit.EvolutionCount;
        while (unit.EvolutionStatusMasterDic.ContainsKey(count + 1) && CanPay(unit.GetEvolutionRequiredItems(count + 1)))
            count++;
        return count;
    }

    void Change(EvolutionAmountView.Change change)
    {
        if (_sceneModel.SelectedUnit is not { } unit)
            return;
        // The result may fall outside the range, such as 0 for Highest when nothing can be paid.
        // Read clamps it.
        _sceneModel.SetCurrentAddLevel(
            change switch
            {
                EvolutionAmountView.Change.Lowest => 1,
                EvolutionAmountView.Change.Less => _sceneModel.CurrentAddLevel - 1,
                EvolutionAmountView.Change.More => _sceneModel.CurrentAddLevel + 1,
                _ => Reachable(unit) - unit.EvolutionCount,
            }
        );
        Show();
    }

    void OnAutoUse(bool isOn)
    {
        // Stored before Show, because CanPay and IsBoxUsed read the setting from the config.
        _playerConfigModel.SetIsAutoUseItemBox(isOn);
        Show();
    }

    /// <summary>
    /// Passes on the same setting by which CanPay judged the cost.
    /// </summary>
    protected override void BeforeGrowth() => _sceneModel.SetIsUseItemBox(_playerConfigModel.IsAutoUseItemBox);

    /// <summary>
    /// An item owned in full gives false, even if the player has boxes for it.
    /// </summary>
    protected override bool IsBoxUsed(string itemCode, int amount) =>
        _playerConfigModel.IsAutoUseItemBox && Missing(itemCode, amount) > 0 && BoxesOf(itemCode).Any(static box => box.Quantity > 0);

    /// <summary>Each missing item takes one box; a box that several items could come from is opened once.</summary>
    protected override bool CanPay(IReadOnlyDictionary<string, int> costs)
    {
        if (!_playerConfigModel.IsAutoUseItemBox)
            return base.CanPay(costs);
        // Counts the boxes already assigned, across all costs of this call. With 3 boxes that suit
        // both A and B, and 2 missing of each, A takes 2, B gets 1, and the result is false.
        var opened = new Dictionary<string, int>();
        foreach (var (code, amount) in costs)
        {
            var missing = Missing(code, amount);
            foreach (var box in missing > 0 ? BoxesOf(code) : [])
            {
                // Never negative, since no more is assigned than the box has left. Once nothing is
                // missing, further boxes add 0.
                var taken = Math.Min(missing, box.Quantity - opened.GetValueOrDefault(box.ItemCode));
                opened[box.ItemCode] = opened.GetValueOrDefault(box.ItemCode) + taken;
                missing -= taken;
            }
            if (missing > 0)
                return false;
        }
        return true;
    }

    /// <summary>
    /// An item the player has no entry for counts as 0. A surplus is negative: needing 5 and owning
    /// 8 gives -3, so callers test for more than 0.
    /// </summary>
    int Missing(string itemCode, int amount) => amount - (_itemModel.GetItemByCode(itemCode)?.Quantity ?? 0);

    /// <summary>
    /// Yields the boxes marked for automatic use, lowest Priority value first. An unknown reward
    /// gives an empty sequence, and OfType drops boxes for which the player has no item.
    /// </summary>
    IEnumerable<ItemDTO> BoxesOf(string itemCode) =>
        (_itemBoxMasterModel.GetItemBoxMastersByRewardItemCode(itemCode) ?? [])
            .Where(static box => box.IsAutoUse)
            .OrderBy(static box => box.Priority)
            .Select(box => _itemModel.GetItemByCode(box.Code))
            .OfType<ItemDTO>();
}
