using System.Text;

namespace Tarvo.Model;

/// <summary>Describes the benefits of another star.</summary>
public static class AttainmentDescriptionMessages
{
    public const string StatusLabelMessage = "ステータスアップ";
    const string CostLabelMessage = "コスト";
    const string PassiveLabelMessage = "パッシブスキルを習得";
    const string GetItemLabelMessage = "を獲得";
    const string ReleaseEquipmentLabelMessage = "専用装備を解放\n";
    const string ReleaseEquipmentLabelMessagePrefix = "専用装備「";
    const string ReleaseEquipmentLabelMessageSuffix = "」を解放";

    /// <summary>Returns a line for each benefit, each with its line feed; empty for a star that only raises stats.</summary>
    /// <param name="before">Null for the first step that is listed.</param>
    /// <param name="isDetail">Whether to name the equipment, and to mention that the stats rise as well.</param>
    public static string CreateDescriptionText(
        UnitAttainmentStatusMaster? before,
        UnitAttainmentStatusMaster after,
        IEnumerable<ItemMaster> itemMasters,
        bool isDetail
    )
    {
        var text = new StringBuilder();
        if (after.ReduceCost - (before?.ReduceCost ?? 0) is >= 1 and var reduction)
            text.Append($"{CostLabelMessage} -{reduction}\n");
        if (after.PassiveAbilityCodes.Count > 0)
            text.Append(PassiveLabelMessage).Append('\n');
        foreach (var item in itemMasters)
            text.Append(CreateItemRewardText(item, isDetail));
        if (isDetail)
            text.Append(StatusLabelMessage).Append('\n');
        return text.ToString();
    }

    public static string CreateItemRewardText(ItemMaster itemMaster, bool isDetail) =>
        !itemMaster.IsEquipment ? $"{itemMaster.Name}{GetItemLabelMessage}\n"
        : isDetail ? $"{ReleaseEquipmentLabelMessagePrefix}{itemMaster.Name}{ReleaseEquipmentLabelMessageSuffix}\n"
        : ReleaseEquipmentLabelMessage;
}
