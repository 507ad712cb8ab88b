/*
 * Joins the player's progress on a mission with the master rows that describe it. The progress is
 * deserialized or starts from a bare mission code, and SetMaster attaches the rows afterwards.
 * Until then both masters are null and the reward list is empty.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>The player's progress on a mission.</summary>
public sealed class MissionDTO : Record
{
    /// <summary>
    /// Marks this constructor for the deserializer, which then fills in the properties that have
    /// public setters.
    /// </summary>
    [JsonConstructor]
    public MissionDTO() { }

    /// <summary>Creates a mission for which the server hasn't reported any progress.</summary>
    public MissionDTO(string missionCode) => MissionCode = missionCode;

    public string MissionCode { get; set; } = "";
    public int KindAmount { get; set; }
    public string ExpiredAt { get; set; } = "";

    /// <summary>Whether the mission is achieved.</summary>
    public bool Cleared { get; set; }

    /// <summary>Whether the reward has been claimed.</summary>
    public bool Completed { get; set; }
    public bool Expired { get; set; }

    public MissionMaster? MissionMaster { get; private set; }
    public MissionCategoryMaster? MissionCategoryMaster { get; private set; }
    public IReadOnlyList<MissionRewardItemMaster> MissionRewardItemMasters { get; private set; } = [];

    public bool IsCollection => IsOf(MissionEnum.CATEGORY_KIND.Collection);
    public bool IsPanel => IsOf(MissionEnum.CATEGORY_KIND.PanelMission);

    public void SetMaster(
        MissionMaster? missionMaster,
        MissionCategoryMaster? missionCategoryMaster,
        IReadOnlyList<MissionRewardItemMaster> missionRewardItemMasters
    )
    {
        MissionMaster = missionMaster;
        MissionCategoryMaster = missionCategoryMaster;
        MissionRewardItemMasters = missionRewardItemMasters;
    }

    /// <summary>
    /// A missing category row gives false for every kind, because null never equals an enum value.
    /// IsCollection and IsPanel are therefore both false before SetMaster.
    /// </summary>
    bool IsOf(MissionEnum.CATEGORY_KIND kind) => MissionCategoryMaster?.Kind == kind;
}
