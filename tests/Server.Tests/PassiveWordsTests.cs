/*
 * Holds the Japanese text of passive abilities against the numbers that Muster.Plan produces. Each
 * test plans a battle without the ability, switches on just that ability, and plans the same
 * line-up again. Compare then parses the text, applies its percentages to the first plan's figures
 * and expects to find the second plan's. The tests work on the units and seals of one newcomer's
 * state, which InitializeAsync prepares and the tests change in place, so the plan without the
 * ability has to be made first.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Players;
using Tarvo.Server.Api;
using Tarvo.Server.Battle;
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Tests;

/// <summary>Compares the descriptions of leader, link and talent abilities with everybody's stats at the start of a battle.</summary>
public sealed partial class PassiveWordsTests : IAsyncLifetime
{
    /// <summary>
    /// A leader's place that no unit takes, so the squad goes without a leader. Plan numbers the
    /// places from 0 up to the count of units minus one, which has to stay below this.
    /// </summary>
    const int Nobody = 99;

    /// <summary>
    /// The order has to match FiguresOf, because a position here is used as an index there. The
    /// first four are raised in proportion, the last two by adding.
    /// </summary>
    static readonly string[] _figures = ["最大HP", "攻撃力", "回復力", "敏捷性", "会心率", "防御率"];

    TestServer _server = null!;
    Call _call = null!;

    List<UnitDTO> Units => _call.State.Get<UnitsSection>().Units;
    List<SealDTO> Seals => _call.State.Get<SealsSection>().Seals;

    /// <summary>Its groups: the condition, the units that benefit, the stat, and the percentage.</summary>
    [GeneratedRegex(@"(サブパーティでは、|エースのとき、|)([^。]*)の([^。の]+)を(\d+)%上げる。")]
    private static partial Regex Sentence();

    public async ValueTask InitializeAsync()
    {
        _server = await TestServer.Start();
        // The newcomer's own units and seals are thrown away, so that the state holds just one
        // unit for each hero and no seal that could set off a link.
        _call = _server.Get<ApiDispatcher>().Newcomer();
        (_call.State.Get<UnitsSection>().Units, _call.State.Get<SealsSection>().Seals) = ([], []);
        _call.State.GiveUnits(_call.World, Enumerable.Range(1, Heroes.All.Count).Select(Codes.Unit));
    }

    public ValueTask DisposeAsync() => _server.DisposeAsync();

    /// <summary>
    /// The squads cover what Holds tells apart: the main squad, an ordinary sub-party and the ace
    /// squad.
    /// </summary>
    [Theory]
    [InlineData(PartyBuilder.MainSquad)]
    [InlineData(1)]
    [InlineData(PartyBuilder.AceSquad)]
    public void Leaders_help_the_units_that_they_name(int squad) =>
        Assert.All(Units, leader =>
            Compare(TextOf(leader.LeaderAbilityCode), leader, squad, Plan(leader, squad), Plan(leader, squad, leads: true))
        );

    [Fact]
    public void Talents_help_their_owner()
    {
        // A talent is an ability that is neither a leader's nor named in the tag table, since
        // those named there belong to links.
        var (unit, links) = (Units[0], _call.World.Rows<PassiveAbilityTagMaster>().Select(row => row.PassiveAbilityCode).ToHashSet());
        var before = Plan(unit, 0);
        Assert.All(_call.World.Rows<PassiveAbilityMaster>().Where(row => !row.Leader && !links.Contains(row.Code)), talent =>
        {
            // Replaces the list instead of adding to it, so talents don't pile up from one round
            // to the next.
            unit.PerkPassiveAbilityCodes = [talent.Code];
            Compare(talent.Description, unit, 0, before, Plan(unit, 0));
        });
    }

    [Fact]
    public void Links_help_every_party()
    {
        var before = Plan(Units[0], 0);
        Assert.All(_call.World.Rows<PassiveAbilityTagMaster>().GroupBy(row => row.PassiveAbilityCode), link =>
        {
            // Without this, the seals of the previous link would stay and could keep it active.
            // Distinct below is for seals that are picked for more than one tag.
            Seals.Clear();
            _call.State.GiveSeals(
                link.SelectMany(row => _call.World.Of<SealTagMaster>(tag => tag.TagCode, row.TagCode).Take(row.RequireNum))
                    .Select(tag => tag.SealCode)
                    .Distinct()
            );
            var linked = Plan(Units[0], 0);
            Assert.Contains(link.Key, linked.Links);
            // The seals chosen for one link may complete others too, so the texts of all active
            // links are taken together.
            Compare(string.Concat(linked.Links.Select(TextOf)), Units[0], 0, before, linked);
        });
    }

    string TextOf(string ability) => _call.World.Get<PassiveAbilityMaster>(ability).Description;

    /// <summary>Plans a battle with everybody, spread over three parties, and this unit in the given one.</summary>
    BattlePlan Plan(UnitDTO unit, int squad, bool leads = false)
    {
        var squads = Enumerable.Range(0, 4).Select(index => new SquadDTO(index, leads && index == squad ? 0 : Nobody, [])).ToList();
        squads[squad].SquadUnits.Add(new(unit.Id, 0));
        // The remainder is always below AceSquad, so the ace squad holds nobody but a unit that is
        // tested there. Places start at 1 because the tested unit has place 0, also as leader.
        foreach (var (index, other) in Units.Where(other => other != unit).Index())
            squads[index % PartyBuilder.AceSquad].SquadUnits.Add(new(other.Id, 1 + index));
        var party = new PartyDTO("", squads, [.. Seals.Select((seal, place) => new PartyDeckSealDTO(seal.Id, place))]);
        return Muster.Plan(_call, _call.World.Get<QuestMaster>(Chapters.QuestCode(1, 1)), party, isBuffed: false);
    }

    void Compare(string text, UnitDTO owner, int squad, BattlePlan before, BattlePlan after)
    {
        var sentences = Sentence().Matches(text);
        // The matches have to make up the whole text, so a sentence in unexpected wording fails
        // here instead of being skipped. An empty text passes and then demands unchanged figures.
        Assert.Equal(text, string.Concat(sentences));
        foreach (var (old, now) in before.Heroes.Zip(after.Heroes))
        {
            var expected = FiguresOf(old);
            foreach (var part in sentences.Select(sentence => sentence.Groups))
            {
                var (figure, percent) = (
                    Array.IndexOf(_figures, part[3].Value),
                    int.Parse(part[4].Value, CultureInfo.InvariantCulture) / 100.0
                );
                // Several sentences on one stat compound: 100 raised twice by 10% gives 110, then
                // 121. A stat that isn't in _figures has index -1 and throws here.
                if (Holds(part[1].Value) && IsNamed(part[2].Value, old))
                    // Chances and 防御率 are ratios already.
                    expected[figure] += figure < 4 ? expected[figure] * percent : percent;
            }
            // Allows a fifth of a percent, so 10 for an expected 5000, but at least .001 for small
            // ratios.
            Assert.All(FiguresOf(now).Zip(expected), pair => Assert.Equal(pair.Second, pair.First, Math.Max(.001, pair.Second / 500)));
        }

        bool Holds(string when) =>
            when.Length == 0
            || (when[0] == 'エ' ? squad == PartyBuilder.AceSquad : squad is not (PartyBuilder.MainSquad or PartyBuilder.AceSquad));

        // Looks for the group labels that occur in the phrase and requires the hero to have each
        // of them. A phrase without any label thus fits everybody within its reach, which is the
        // owner's squad unless it ends in 味方全員.
        bool IsNamed(string whom, Fighter hero) =>
            whom == "自身"
                ? hero.UnitID == owner.Id
                : (whom.EndsWith("味方全員", StringComparison.Ordinal) || hero.Squad == squad)
                    && Units.SelectMany(unit => GroupsOf(unit.UnitCode)).Where(whom.Contains).All(GroupsOf(hero.Code).Contains);
    }

    string[] GroupsOf(string hero)
    {
        var unit = _call.World.Get<UnitMaster>(hero);
        return
        [
            .. new Enum[] { unit.PositionType, unit.Kind, unit.ElementType, unit.Category }.Select(group =>
                group.GetValue<string>("LABEL")!
            ),
        ];
    }

    static double[] FiguresOf(Fighter hero) => [hero.MaxHp, hero.Offense, hero.Intellect, hero.Agility, hero.CriticalChance, hero.Defense];
}
