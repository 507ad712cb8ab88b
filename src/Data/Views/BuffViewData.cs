/*
 * Copies a buff's texts and flags from its master row, then makes the wording specific to the buff
 * in play. The constructor does all of this, and at most one of the two converters runs. Without a
 * BuffInfo, the general texts stay as they are.
 */
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>A buff as the pause screen describes it. General words in its texts are replaced by the actual element or condition.</summary>
public sealed class BuffViewData
{
    public BuffViewData(BuffMaster buffMaster, BuffInfo? buffInfo = null, ActiveAbilityEffectMaster? effectMaster = null)
    {
        Code = buffMaster.Code;
        Kind = buffMaster.Kind;
        Buff = buffMaster.Buff;
        IconName = buffMaster.IconName;
        Name = buffMaster.Name;
        Description = buffMaster.Description;
        if (buffInfo is null)
            return;
        // An attribute of 2 or more takes precedence, so the target status is then ignored. For a
        // status, the effect's BuffNum is preferred to the stack count.
        if (buffInfo.Attr >= 2)
            ConvertAttributeText(buffInfo.Attr);
        else if (buffInfo.TargetStatusType != 0)
            ConvertTargetStatusText(buffInfo.TargetStatusType, effectMaster?.BuffNum ?? buffInfo.StackCount);
    }

    public string Code { get; }
    public string Name { get; private set; }
    public int Kind { get; }
    public bool Buff { get; }
    public string IconName { get; }
    public string Description { get; private set; }

    void ConvertAttributeText(int attr)
    {
        // An element without a label leaves both texts unchanged.
        if (((UnitEnum.ELEMENT)attr).GetValue<string>("LABEL") is not { } label)
            return;
        Name = Name.Replace("属性", label + "属性");
        Description = Description.Replace("属性", label + "属性");
    }

    void ConvertTargetStatusText(int targetStatusType, int count)
    {
        var status = targetStatusType switch
        {
            42 => "萎縮",
            41 => "脆弱",
            12 => "毒",
            _ => null,
        };
        if (status is null)
            return;
        // For status 12 and count 3, "状態異常" becomes "毒" and "回数" becomes "3回". The count goes only
        // into the name.
        Name = Name.Replace("状態異常", status).Replace("回数", $"{count}回");
        Description = Description.Replace("状態異常", status);
    }
}
