using Tarvo.Model.Master;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.Model;

/// <summary>Looks up details that only some rankings show.</summary>
public sealed class RankingLookups
{
    [Inject]
    readonly TowerMasterModel _towerMasterModel;

    [Inject]
    readonly AllOutBattleMasterModel _allOutBattleMasterModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    /// <summary>The last floor of the ranked tower; 0 in other rankings.</summary>
    public int MaxLevel(Kind kind, string referenceCode) =>
        kind == Kind.TowerProcess ? Math.Max(0, _towerMasterModel.GetMaster(referenceCode)?.MaxLevel ?? 0) : 0;

    /// <summary>The difficulty on which an all-out score was made.</summary>
    public string? DifficultyOf(RankingDTO row) =>
        row.QuestCode.Length > 0 && _allOutBattleMasterModel.GetAllOutBattleQuestMasterByCode(row.QuestCode) is { } difficulty
            ? _questMasterModel.GetQuestMaster(difficulty.QuestCode)?.Description
            : null;
}
