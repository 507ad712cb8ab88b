using Tarvo.Data.Battle.EventInfo;
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>An ability that a unit can use in this battle.</summary>
public sealed class BattleActiveAbilityDTO(ActiveAbilityMaster master)
{
    public ActiveAbilityMaster ActiveAbilityMaster { get; } = master;

    /// <summary>The remaining cooldown.</summary>
    public int LeftMsec { get; private set; }
    public int ConsumedSpecialPoint { get; private set; } = master.ReduceSpecialPoint;

    /// <summary>How many more times the ability can be used before it transforms, as a text.</summary>
    public string CountUntilTransform { get; private set; } = "";
    public bool IsTransformCountVisible { get; private set; } = true;

    public string Code => ActiveAbilityMaster.Code;
    public string Name => ActiveAbilityMaster.Name;
    public int CoolTime => ActiveAbilityMaster.RecastSec;
    public string IconName => ActiveAbilityMaster.IconName;
    public string Description => ActiveAbilityMaster.Description;
    public string GroupCode => ActiveAbilityMaster.GroupCode;

    /// <summary>Sets the remaining time, or subtracts from it.</summary>
    public void SetLeftMsec(int time, bool overwriting) => LeftMsec = overwriting ? time : LeftMsec - time;

    public void SetConsumedSpecialPoint(float reduceSpecialPointRatio) =>
        ConsumedSpecialPoint = (int)(ActiveAbilityMaster.ReduceSpecialPoint * reduceSpecialPointRatio);

    /// <summary>-1 leaves the text unchanged.</summary>
    public void SetCountUntilTransform(int countUntilTransform)
    {
        if (countUntilTransform != -1)
            CountUntilTransform = $"あと{countUntilTransform}回";
    }

    public void SetTransformCountVisible(bool isVisible) => IsTransformCountVisible = isVisible;

    /// <summary>Whether the unit has enough stacks of every buff that the ability requires.</summary>
    public bool CompleteTerms(IReadOnlyList<BuffInfo> buffInfos) =>
        !ActiveAbilityMaster.HaveTerms
        || ActiveAbilityMaster.RequiredBuffCodes.All(code =>
            buffInfos.Where(buff => buff.BuffCode == code).Sum(buff => buff.StackCount) >= ActiveAbilityMaster.RequiredBuffAmount
        );
}
