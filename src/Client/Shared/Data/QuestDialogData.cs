/*
 * Groups the data objects that quest, event, campaign and ranking dialogs receive. Each only
 * carries values: some lists are required by a constructor and can't be replaced afterwards, while
 * others start empty and are set by the caller.
 */
using Mirel.MVRP.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;

namespace Tarvo.Data;

public sealed class CampaignDialogData : DialogData
{
    /// <summary>
    /// Starts as an empty list, so a reader can loop over it without a null check.
    /// </summary>
    public IReadOnlyList<CampaignMaster> CampaignMasters { get; set; } = [];
    public bool DisableButton { get; set; }
}

public sealed class EventSelectDialogData : DialogData
{
    public IReadOnlyList<EventMaster> EventMasters { get; set; } = [];
    public bool IsBeforeEvent { get; set; }
}

/// <summary>The parties of a ranked player.</summary>
public sealed class ContentsRankingPartyDialogData(IReadOnlyList<RankingPartyDTO> rankingPartyDTOs) : DialogData
{
    /// <summary>
    /// Keeps the caller's list itself, not a copy.
    /// </summary>
    public IReadOnlyList<RankingPartyDTO> RankingPartyDTOs { get; } = rankingPartyDTOs;
}

/// <summary>Parties of others that cleared a quest.</summary>
public sealed class QuestClearPartyListDialogData : DialogData
{
    public IReadOnlyList<QuestClearParty> QuestClearParties { get; set; } = [];
}

/// <summary>Which parties a quest admits.</summary>
public sealed class QuestRuleListDialogData(IReadOnlyList<QuestRuleMaster> questRuleMasters) : DialogData
{
    public IReadOnlyList<QuestRuleMaster> QuestRuleMasters { get; } = questRuleMasters;
}

public sealed class PanelMissionDialogData : DialogData
{
    public string PanelMissionGroupCode { get; set; } = "";
}
