using Tarvo.Model.Master;

namespace Tarvo.Model.PartyEdit;

/// <summary>Checks whether the parties can set out for the quest.</summary>
public sealed class SortieChecks
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    [Inject]
    readonly PlayerMasterModel _playerMasterModel;

    /// <summary>Returns the first reason why they can't; null if they can.</summary>
    public (string Title, string Text)? FindFault()
    {
        if (CostLeft < 0)
            return ("Cost Over", "合計コストがオーバーしています");
        if (_sceneModel.QuestMaster is { } quest && quest.EndAt < ServerTime.Now)
            return ("Quest End", "このクエストは終了しました");
        if (_partyModel.GetSquad((int)PartyEnum.PARTY_INDEX.Main)?.SquadUnits.Exists(static place => place.UnitID != 0) != true)
            return ("MainPartyEmpty", "メインパーティを編成してください");
        if (_sceneModel.QuestRuleMasters.Any(IsViolated))
            return ("Violation Rule", "ルールを満たしていないため出撃できません");
        return null;
    }

    /// <summary>How much further units may cost. Negative if the squads cost too much.</summary>
    public int CostLeft => CostLimit - Enum.GetValues<PartyEnum.PARTY_INDEX>().Sum(_partyModel.GetPartyCost);

    /// <summary>The quest's own limit, or else that of the player's level.</summary>
    int CostLimit =>
        _sceneModel.RuleCostLimit is >= 1 and var limit
            ? limit
            : _playerMasterModel.GetPlayerLevelStatusMaster(_playerDataModel.Player.Level)?.MaxPartyCost ?? 0;

    public bool IsViolated(QuestRuleMaster rule)
    {
        var squads = Enum.GetValues<PartyEnum.PARTY_INDEX>();
        // Without an amount, the limit of the player's level applies.
        if (rule.Kind == QuestEnum.RULE_KIND.TOTAL_COST_BELOW)
            return rule.KindAmount >= 1 && squads.SelectMany(UnitsOf).Sum(static unit => unit.GetCost()) > rule.KindAmount;
        var count = squads.Sum(index =>
            UnitsOf(index).Count(unit => rule.Counts(unit, unit.UnitMaster, index == PartyEnum.PARTY_INDEX.Main))
        );
        return rule.IsAboutUnits && (count < rule.Bounds.Least || count > rule.Bounds.Most);
    }

    IEnumerable<UnitDTO> UnitsOf(PartyEnum.PARTY_INDEX index) =>
        (_partyModel.GetSquad((int)index)?.SquadUnits ?? []).Select(place => _unitModel.GetUnitByID(place.UnitID)).OfType<UnitDTO>();
}
