/*
 * Checks which parties PartyRules accepts under a quest's rules. Each case builds the rules from a
 * single master row and a cost limit, makes its units with the Member helper, and compares the
 * answer of Accept with the expected one.
 */
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Server.World;

namespace Tarvo.Server.Tests;

public class PartyRulesTests
{
    /// <summary>
    /// Both units have rarity 3, so the first four cases turn on the count alone: BELOW admits one
    /// unit but not two against an amount of 1, EQUAL refuses one against 2, and ABOVE admits two
    /// against 1.
    /// </summary>
    [Theory]
    [InlineData(QuestEnum.RULE_KIND.UNIT_RARITY_BELOW, 3, 1, "0:a", true)]
    [InlineData(QuestEnum.RULE_KIND.UNIT_RARITY_BELOW, 3, 1, "0:a 1:b", false)]
    [InlineData(QuestEnum.RULE_KIND.UNIT_RARITY_EQUAL, 3, 2, "0:a", false)]
    [InlineData(QuestEnum.RULE_KIND.UNIT_RARITY_ABOVE, 3, 1, "0:a 1:b", true)]
    [InlineData(QuestEnum.RULE_KIND.UNIT_ATTAINMENT_COUNT_ABOVE, 2, 1, "0:b", true)]
    [InlineData(QuestEnum.RULE_KIND.UNIT_ATTAINMENT_COUNT_ABOVE, 2, 1, "0:a", false)]
    [InlineData(QuestEnum.RULE_KIND.UNIT_ATTRIBUTE_ABOVE, 10, 1, "0:a", true)]
    [InlineData(QuestEnum.RULE_KIND.UNIT_CODE_INCLUDE, 0, 1, "1:a", false)]
    [InlineData(QuestEnum.RULE_KIND.UNIT_CODE_INCLUDE, 0, 0, "1:a", true)]
    [InlineData(QuestEnum.RULE_KIND.UNIT_CODE_ALL_INCLUDE, 0, 1, "1:a", true)]
    [InlineData((QuestEnum.RULE_KIND)61, 0, 3, "0:a", true)]
    public void Rules_count_the_units_that_they_are_about(QuestEnum.RULE_KIND kind, int value, int amount, string party, bool accepted)
    {
        var units = new Dictionary<string, PartyRules.Member>
        {
            ["a"] = Member("a", UnitEnum.ELEMENT.Red, 0),
            ["b"] = Member("b", UnitEnum.ELEMENT.Blue, 3),
        };
        var rules = new PartyRules(
            [
                new QuestRuleMaster
                {
                    Kind = kind,
                    KindCode = "a",
                    KindValue = value,
                    KindAmount = amount,
                },
            ],
            100
        );

        // "1:b" becomes unit b with the number 1; the number has to be a single digit.
        Assert.Equal(accepted, rules.Accept([.. party.Split(' ').Select(place => (units[place[2..]], place[0] - '0'))]));
    }

    /// <summary>
    /// Two members of 10 each make 20. An amount of 0 leaves the player's limit in force, and a
    /// total equal to the limit still passes; 19 refuses the party despite a limit of 100, and 20
    /// admits it despite one of 10.
    /// </summary>
    [Theory]
    [InlineData(0, 20, true)]
    [InlineData(19, 100, false)]
    [InlineData(20, 10, true)]
    public void A_rule_about_cost_replaces_the_players_limit(int amount, int playersBound, bool accepted)
    {
        var rules = new PartyRules(
            [new QuestRuleMaster { Kind = QuestEnum.RULE_KIND.TOTAL_COST_BELOW, KindAmount = amount }],
            playersBound
        );

        Assert.Equal(accepted, rules.Accept([(Member("a", 0, 0), 0), (Member("b", 0, 0), 0)]));
    }

    static PartyRules.Member Member(string code, UnitEnum.ELEMENT element, int stars) =>
        new(new UnitDTO { UnitCode = code, AttainmentCount = stars }, new UnitMaster { Rarity = 3, ElementType = element }, 10, 0);
}
