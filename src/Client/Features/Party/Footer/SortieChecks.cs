using Tarvo.Model.Master;

namespace Tarvo.Model.PartyEdit;

/// <summary>Whether the parties may set out for the quest as they are.</summary>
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

    /// <summary>The first reason why not; none when they may.</summary>
    public (string Title, string Text)? FindFault()
    {
        if (Enum.GetValues<PartyEnum.PARTY_INDEX>().Sum(_partyModel.GetPartyCost) > CostLimit)
            return ("Cost Over", "合計コストがオーバーしています");
        if (_sceneModel.QuestMaster is { } quest && quest.EndAt < ServerTime.Now)
            return ("Quest End", "このクエストは終了しました");
        if (_partyModel.GetSquad((int)PartyEnum.PARTY_INDEX.Main)?.SquadUnits.Exists(static place => place.UnitID != 0) != true)
            return ("MainPartyEmpty", "メインパーティを編成してください");
        if (_sceneModel.QuestRuleMasters.Any(IsViolated))
            return ("Violation Rule", "ルールを満たしていないため出撃できません");
        return null;
    }

    /// <summary>A quest's own limit takes the place of the player's.</summary>
    int CostLimit =>
        _sceneModel.RuleCostLimit is >= 1 and var limit
            ? limit
            : _playerMasterModel.GetPlayerLevelStatusMaster(_playerDataModel.Player.Level)?.MaxPartyCost ?? 0;

    /// <summary>One rule looks at the main squad alone, all others at everybody.</summary>
    public bool IsViolated(QuestRuleMaster rule)
    {
        List<int> counts =
        [
            .. Enum.GetValues<PartyEnum.PARTY_INDEX>()
                .Select(index => _partyModel.GetSquad((int)index) is { } squad ? Count(rule, squad) : 0),
        ];
        var (total, amount) = (counts.Sum(), rule.KindAmount);
        return rule.Kind switch
        {
            QuestEnum.RULE_KIND.UNIT_CODE_INCLUDE => counts[(int)PartyEnum.PARTY_INDEX.Main] != amount,
            // Without an amount the limit of the player's level holds.
            QuestEnum.RULE_KIND.TOTAL_COST_BELOW => amount >= 1 && total > amount,
            QuestEnum.RULE_KIND.UNIT_RARITY_BELOW
            or QuestEnum.RULE_KIND.UNIT_ATTAINMENT_COUNT_BELOW
            or QuestEnum.RULE_KIND.UNIT_ATTRIBUTE_BELOW
            or QuestEnum.RULE_KIND.UNIT_CATEGORY_BELOW
            or QuestEnum.RULE_KIND.UNIT_KIND_BELOW => total > amount,
            QuestEnum.RULE_KIND.UNIT_CODE_ALL_INCLUDE
            or QuestEnum.RULE_KIND.UNIT_RARITY_EQUAL
            or QuestEnum.RULE_KIND.UNIT_ATTAINMENT_COUNT_EQUAL
            or QuestEnum.RULE_KIND.UNIT_ATTRIBUTE_EQUAL
            or QuestEnum.RULE_KIND.UNIT_CATEGORY_EQUAL
            or QuestEnum.RULE_KIND.UNIT_KIND_EQUAL => total != amount,
            QuestEnum.RULE_KIND.UNIT_RARITY_ABOVE
            or QuestEnum.RULE_KIND.UNIT_ATTAINMENT_COUNT_ABOVE
            or QuestEnum.RULE_KIND.UNIT_ATTRIBUTE_ABOVE
            or QuestEnum.RULE_KIND.UNIT_CATEGORY_ABOVE
            or QuestEnum.RULE_KIND.UNIT_KIND_ABOVE => total < amount,
            _ => false,
        };
    }

    int Count(QuestRuleMaster rule, SquadDTO squad)
    {
        UnitDTO[] units =
        [
            .. squad
                .SquadUnits.Where(static place => place.UnitID != 0)
                .Select(place => _unitModel.GetUnitByID(place.UnitID))
                .OfType<UnitDTO>(),
        ];
        var value = rule.KindValue;
        return rule.Kind switch
        {
            QuestEnum.RULE_KIND.TOTAL_COST_BELOW => units.Sum(static unit => unit.GetCost()),
            QuestEnum.RULE_KIND.UNIT_CODE_INCLUDE or QuestEnum.RULE_KIND.UNIT_CODE_ALL_INCLUDE => units.Any(unit =>
                unit.UnitCode == rule.KindCode
            )
                ? 1
                : 0,
            >= QuestEnum.RULE_KIND.UNIT_RARITY_BELOW and <= QuestEnum.RULE_KIND.UNIT_RARITY_ABOVE => units.Count(unit =>
                unit.UnitMaster.Rarity == value
            ),
            >= QuestEnum.RULE_KIND.UNIT_ATTAINMENT_COUNT_BELOW and <= QuestEnum.RULE_KIND.UNIT_ATTAINMENT_COUNT_ABOVE => units.Count(unit =>
                unit.AttainmentCount >= value
            ),
            >= QuestEnum.RULE_KIND.UNIT_ATTRIBUTE_BELOW and <= QuestEnum.RULE_KIND.UNIT_ATTRIBUTE_ABOVE => units.Count(unit =>
                (int)unit.UnitMaster.ElementType == value
            ),
            >= QuestEnum.RULE_KIND.UNIT_CATEGORY_BELOW and <= QuestEnum.RULE_KIND.UNIT_CATEGORY_ABOVE => units.Count(unit =>
                (int)unit.UnitMaster.Category == value
            ),
            >= QuestEnum.RULE_KIND.UNIT_KIND_BELOW and <= QuestEnum.RULE_KIND.UNIT_KIND_ABOVE => units.Count(unit =>
                (int)unit.UnitMaster.Kind == value
            ),
            _ => 0,
        };
    }
}
