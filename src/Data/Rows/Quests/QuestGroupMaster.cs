/*
 * Describes a quest group: its category, its order, the quest that opens it, the groups it is
 * linked to and its period. The dates, the seal codes and the asset names are computed from the
 * deserialized texts on each read, so no step is needed after loading. IsOpen and
 * GetRemainTimeText both rest on the computed dates.
 */
namespace Tarvo.Data.Master;

/// <summary>A chapter: quests that are shown together in a list or on a map.</summary>
public sealed class QuestGroupMaster : Record
{
    public int ID { get; init; }
    public string Code { get; init; } = "";
    public string CategoryCode { get; init; } = "";
    public string ChapterTitle { get; init; } = "";
    public string Title { get; init; } = "";
    public int SortOrder { get; init; }
    public string ReleaseQuestCode { get; init; } = ""; // empty if there is no such condition
    public string ParentQuestGroupCode { get; init; } = ""; // empty for a top-level group
    public string NextQuestGroupCode { get; init; } = "";

    [JsonPropertyName("pick_up_seal_codes")]
    public string PickUpSealCodesText { get; init; } = "";

    public string AssetName { get; init; } = "";
    public string MapAssetName { get; init; } = "";
    public string MapBgmName { get; init; } = "";

    [JsonPropertyName("map_transition_name")]
    public string MapTransitionSuffix { get; init; } = "";

    [JsonPropertyName("beginning_at")]
    public string BeginningAtText { get; init; } = "";

    [JsonPropertyName("end_at")]
    public string EndAtText { get; init; } = "";

    public bool HaveCampaignSD { get; init; }
    public bool IsExcludeGroupList { get; init; }

    /// <summary>Null, not empty, if the group features no seals.</summary>
    public IReadOnlyList<string>? PickupSealCodes => PickUpSealCodesText.Length == 0 ? null : Comma.Codes(PickUpSealCodesText);

    public string QuestListTitleAssetName => "quest_list_title_" + AssetName;

    public string QuestListBGAssetName => "btn_quest_list_bg_" + AssetName;

    /// <summary>
    /// Built from Code, whereas the two names above are built from AssetName.
    /// </summary>
    public string CampaignSDAssetName => $"unit_sd_{Code}_Control";

    /// <summary>
    /// An empty suffix stays empty, so that no bare prefix is taken for an asset name; forest gives
    /// transition_forest. The JSON key map_transition_name belongs to the suffix, hence JsonIgnore
    /// here.
    /// </summary>
    [JsonIgnore]
    public string MapTransitionName => MapTransitionSuffix.Length == 0 ? "" : "transition_" + MapTransitionSuffix;

    [JsonIgnore]
    public DateTime BeginningAt => BeginningAtText.ToDateTime(DateTime.MinValue);

    /// <summary>
    /// A group without an end gets the latest date and so stays open.
    /// </summary>
    [JsonIgnore]
    public DateTime EndAt => EndAtText.ToDateTime(DateTime.MaxValue);

    /// <summary>
    /// Judges the period only; ReleaseQuestCode and any other condition have to be checked
    /// separately.
    /// </summary>
    public bool IsOpen => Period.IsNow(BeginningAt, EndAt);

    public string GetRemainTimeText(DateTime now) => Period.RemainingText(EndAt, now);
}
