using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.UnitList;

namespace Tarvo.Presenter;

/// <summary>Another star for the unit, for pieces of it.</summary>
public sealed class AttainmentUpPresenter : GrowthMenuPresenter
{
    protected override SceneModel.ENHANCEMENT_KIND Kind => SceneModel.ENHANCEMENT_KIND.AttainmentUp;

    protected override GrowthStep Read(UnitDTO unit)
    {
        var now = $"スター {unit.AttainmentCount}";
        if (unit.AttainmentStatusMasterDic.GetValueOrDefault(unit.AttainmentCount + 1) is not { } next)
            return new() { Now = now };
        return new()
        {
            Now = now,
            Next = $"スター {next.AttainmentCount}",
            Description = Describe(unit, next),
            ActionLabel = "スターを ふやす",
            Costs = Sum(unit.CurrentAttainmentRequiredItemMasters),
            Preview = Preview(),
        };
    }

    string Describe(UnitDTO unit, UnitAttainmentStatusMaster next)
    {
        var lines = new List<string>();
        if (next.PassiveAbilityCodes.Count > 0)
            lines.Add("あたらしい パッシブ能力を おぼえる");
        foreach (var reward in unit.AttainmentRewardItemMasterDic.GetValueOrDefault(next.Code) ?? [])
            if (_itemMasterModel.GetMasterByCode(reward.ItemCode) is { } item)
                lines.Add(item.IsEquipment ? $"専用装備「{item.Name}」が 手に入る" : $"{item.Name}を もらえる");
        return string.Join('\n', lines);
    }
}
