using Mirel.MVRP.Model;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>A piece of equipment, and the level that the player chooses for it.</summary>
public sealed class EquipmentLevelUpDialogModel : DialogModel
{
    readonly ReactiveProperty<int> _level = new(0);

    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<EquipmentLevelUpDialogPresenter>();

    public EquipmentDTO EquipmentDTO { get; private set; } = new();

    /// <summary>The materials for the step from each level to the next.</summary>
    public IReadOnlyDictionary<int, IReadOnlyDictionary<string, EquipmentRequiredItemMaster>> RequiredItemDic { get; private set; } =
        new Dictionary<int, IReadOnlyDictionary<string, EquipmentRequiredItemMaster>>();
    public int MaxLevel { get; private set; }
    public Observable<int> LevelObservable => _level;

    public int Level
    {
        get => _level.Value;
        set => _level.Value = value;
    }

    /// <summary>The materials for all steps up to the chosen level together, by item code.</summary>
    public IEnumerable<(string ItemCode, int Amount)> Costs =>
        RequiredItemDic
            .Where(step => step.Key >= EquipmentDTO.Level && step.Key < Level)
            .SelectMany(static step => step.Value.Values)
            .GroupBy(static row => row.ItemCode, static (code, rows) => (code, rows.Sum(static row => row.ItemAmount)));

    public void Initialize(
        EquipmentDTO dto,
        IReadOnlyDictionary<int, IReadOnlyDictionary<string, EquipmentRequiredItemMaster>> requiredItemDic
    )
    {
        (EquipmentDTO, RequiredItemDic, MaxLevel) = (dto, requiredItemDic, dto.EquipmentStatusMasters[^1].Level);
        Level = Math.Min(dto.Level + 1, MaxLevel);
    }
}
