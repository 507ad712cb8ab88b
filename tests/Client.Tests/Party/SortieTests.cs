/*
 * Tests the checks before a sortie on the models alone, in a HeadlessGame without screens or a
 * server. The constructor builds the whole state by hand, and its order matters: the masters come
 * first, then the units that look them up, then the squads that look up the units. Some tests ask
 * IsViolated about a single rule, others put a quest into the scene with SetQuest and ask
 * FindFault for the fault that is reported.
 */
using Mirel.Engine;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.PartyEdit;
using Tarvo.Shared;
using Kind = Tarvo.Data.Enum.Shared.QuestEnum.RULE_KIND;

namespace Tarvo.Client.Tests.Party;

/// <summary>Which parties may set out. Four units: a red and a blue one in the main party, the same in the first sub party.</summary>
public sealed class SortieTests : IDisposable
{
    readonly HeadlessGame _game = new();

    public SortieTests()
    {
        ClientStart.Prepare();
        // The player's limit equals the cost of the four units, 4 × 10 = 40, so the party is just
        // allowed by it, and a fault about cost must come from the quest.
        Get<PlayerMasterModel>().MastersSetup<PlayerLevelStatusMaster>([new() { Level = 1, MaxPartyCost = 40 }]);
        Get<PlayerDataModel>().SetDataAtLogin(new PlayerDTO { Level = 1 }, new());
        Get<UnitMasterModel>()
            .MastersSetup<UnitMaster>([
                new()
                {
                    Code = "red",
                    Cost = 10,
                    Rarity = 3,
                    ElementType = UnitEnum.ELEMENT.Red,
                },
                new()
                {
                    Code = "blue",
                    Cost = 10,
                    Rarity = 1,
                    ElementType = UnitEnum.ELEMENT.Blue,
                },
            ]);
        // The stars are 4, 2, 3 and 1, so two of the units have fewer than 3.
        Get<UnitModel>().SetUnitsAtLogin([Unit(1, "red", 4), Unit(2, "blue", 2), Unit(3, "red", 3), Unit(4, "blue", 1)]);
        foreach (var unit in Get<UnitModel>().Units)
            unit.SetMaster(Get<UnitMasterModel>().GetUnitMaster(unit.UnitCode)!, [], new Dictionary<int, PerkRarityMaster>());
        Party.AutoSetParty(new PartyDTO("", [Squad(0, 1, 2), Squad(1, 3, 4)], []));
        // Puts the unit itself into each place that the squads so far name by ID. Indexes are cast
        // to the enums, so squad 0 is the main party.
        foreach (var squad in Party.EditParty!.Squads)
        foreach (var place in squad.SquadUnits)
            Party.SetUnit(
                (PartyEnum.PARTY_INDEX)squad.Index,
                (PartyEnum.POSITION_INDEX)place.Index,
                Get<UnitModel>().GetUnitByID(place.UnitID)
            );
    }

    PartyModel Party => Get<PartyModel>();

    T Get<T>()
        where T : class => _game.Stage.Shared.Get<T>();

    public void Dispose() => _game.Dispose();

    static UnitDTO Unit(long id, string code, int stars) =>
        new()
        {
            Id = id,
            UnitCode = code,
            AttainmentCount = stars,
        };

    /// <summary>
    /// The order of the IDs gives the places: Squad(1, 3, 4) puts unit 3 in place 0 and unit 4 in
    /// place 1 of squad 1.
    /// </summary>
    static SquadDTO Squad(int index, params long[] units) =>
        new(index, 0, [.. units.Select((unit, place) => new SquadUnitDTO(unit, place))]);

    /// <summary>
    /// Each pair of cases lies on either side of a bound. The total cost is 40, so a limit of 40
    /// holds and 39 is violated. Two units are blue, so a minimum of 2 holds and 3 doesn't.
    /// UNIT_CODE_INCLUDE accepts 1 red unit where UNIT_CODE_ALL_INCLUDE accepts 2: there is one in
    /// the main party and two in both parties together. A kind without a known meaning isn't
    /// violated.
    /// </summary>
    [Theory]
    [InlineData(Kind.TOTAL_COST_BELOW, 0, "", 40, false)]
    [InlineData(Kind.TOTAL_COST_BELOW, 0, "", 39, true)]
    [InlineData(Kind.UNIT_CODE_INCLUDE, 0, "red", 1, false)]
    [InlineData(Kind.UNIT_CODE_INCLUDE, 0, "red", 0, true)]
    [InlineData(Kind.UNIT_CODE_ALL_INCLUDE, 0, "red", 2, false)]
    [InlineData(Kind.UNIT_CODE_ALL_INCLUDE, 0, "red", 1, true)]
    [InlineData(Kind.UNIT_RARITY_EQUAL, 3, "", 2, false)]
    [InlineData(Kind.UNIT_ATTAINMENT_COUNT_BELOW, 3, "", 2, false)]
    [InlineData(Kind.UNIT_ATTAINMENT_COUNT_BELOW, 3, "", 1, true)]
    [InlineData(Kind.UNIT_ATTRIBUTE_ABOVE, (int)UnitEnum.ELEMENT.Blue, "", 2, false)]
    [InlineData(Kind.UNIT_ATTRIBUTE_ABOVE, (int)UnitEnum.ELEMENT.Blue, "", 3, true)]
    [InlineData((Kind)999, 0, "", 0, false)]
    public void Rules_count_units(Kind kind, int value, string code, int amount, bool isViolated)
    {
        var rule = new QuestRuleMaster
        {
            Kind = kind,
            KindValue = value,
            KindCode = code,
            KindAmount = amount,
        };
        Assert.Equal(isViolated, Get<SortieChecks>().IsViolated(rule));
    }

    /// <summary>
    /// The party costs 40. An amount of 0 doesn't act as a limit of zero and gives no fault, 41
    /// leaves room, and 39 is exceeded by one.
    /// </summary>
    [Theory]
    [InlineData(0, null)]
    [InlineData(41, null)]
    [InlineData(39, "Cost Over")]
    public void A_quests_own_cost_limit_replaces_the_players(int amount, string? fault)
    {
        SetQuest(new QuestRuleMaster { Kind = Kind.TOTAL_COST_BELOW, KindAmount = amount });

        Assert.Equal(fault, Get<SortieChecks>().FindFault()?.Title);
    }

    [Fact]
    public void Without_a_main_party_no_rule_is_checked()
    {
        SetQuest(
            new QuestRuleMaster
            {
                Kind = Kind.UNIT_CODE_INCLUDE,
                KindCode = "nobody",
                KindAmount = 1,
            }
        );
        Assert.Equal("Violation Rule", Get<SortieChecks>().FindFault()?.Title);
        // The rule is still unfulfilled after this, yet the fault changes. The empty main party is
        // thus reported ahead of the rules.
        Party.EditParty!.Squads[0].ResetUnits();
        Assert.Equal("MainPartyEmpty", Get<SortieChecks>().FindFault()?.Title);
    }

    void SetQuest(QuestRuleMaster rule)
    {
        var scene = Get<SceneModel>();
        scene.SetQuestMaster(new QuestMaster { Code = "quest" });
        // Assigned after SetQuestMaster, so the rule and the flag hold whatever that call leaves
        // in them. The flag has to agree with the rule's kind.
        scene.QuestRuleMasters = [rule];
        scene.HasCostLimitRule = rule.Kind == Kind.TOTAL_COST_BELOW;
    }
}
