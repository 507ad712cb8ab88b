using Tarvo.Data.Master;

namespace Tarvo.Model;

/// <summary>Says in words what another star brings.</summary>
public static class AttainmentDescriptionMessages
{
    public const string StatusLabel = "ステータスアップ";

    /// <param name="before">None for the first step that is listed.</param>
    /// <param name="isDetail">Names the equipment, and mentions that figures rise as well.</param>
    public static string CreateDescriptionText(
        UnitAttainmentStatusMaster? before,
        UnitAttainmentStatusMaster after,
        IEnumerable<ItemMaster> itemMasters,
        bool isDetail
    )
    {
        var lines = new List<string>();
        if (after.ReduceCost - (before?.ReduceCost ?? 0) is >= 1 and var reduction)
            lines.Add($"コスト -{reduction}");
        if (after.PassiveAbilityCodes.Count > 0)
            lines.Add("パッシブスキルを習得");
        lines.AddRange(itemMasters.Select(item => CreateItemRewardText(item, isDetail)));
        if (isDetail)
            lines.Add(StatusLabel);
        return string.Join('\n', lines);
    }

    public static string CreateItemRewardText(ItemMaster itemMaster, bool isDetail) =>
        !itemMaster.IsEquipment ? $"{itemMaster.Name}を獲得"
        : isDetail ? $"専用装備「{itemMaster.Name}」を解放"
        : "専用装備を解放";
}
