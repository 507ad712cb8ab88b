/*
 * Checks how parties of squads and decks of seals are proposed, judged by a quest's rules, saved
 * and shared between quests. Some tests go through the API as a logged-in player. Others take a
 * newcomer's call from ApiDispatcher, shape its units and seals in the state, and run PartyBuilder
 * on it directly. In both, an id of 0 marks an empty place, and the position in a list is the
 * place in the squad or deck. Each test starts its own server, so what one of them saves can't
 * reach another.
 */
using System.Text.Json;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Share;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Players;
using Tarvo.Server.Api;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Tests;

public class PartiesTests
{
    /// <summary>
    /// An ordinary quest without a party of its own, used wherever the quest itself doesn't matter.
    /// </summary>
    static readonly string _quest = Chapters.QuestCode(1, 1);

    [Fact]
    public async Task A_new_player_has_a_party_to_fight_with()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();

        var party = await player.Get($"parties?quest_code={_quest}");

        Assert.Equal(3, party["squads"].GetArrayLength());
        // Empty places are 0 and a repeated unit counts once, so this asks for four different
        // units in the first squad. The seals below are counted in the same way.
        Assert.Equal(4, Ids(party["squads.0.squad_units"], "unit_id").Distinct().Count(id => id > 0));
        Assert.Equal(5, Ids(party["party_seals"], "seal_id").Distinct().Count(id => id > 0));
    }

    /// <summary>Each kind of content has its own party, which is still empty when the player first gets there.</summary>
    [Theory]
    [InlineData(QuestEnum.TYPE.Tower, 12)]
    [InlineData(QuestEnum.TYPE.Tournament, 12)]
    [InlineData(QuestEnum.TYPE.DamageRanking, 12)]
    [InlineData(QuestEnum.TYPE.AllOutBattle, 12)]
    public async Task A_contest_starts_with_all_units_that_can_fight(QuestEnum.TYPE kind, int fighters)
    {
        await using var server = await TestServer.Start();
        var call = server.Get<ApiDispatcher>().Newcomer();
        call.State.MakeVeteran(call.World);
        // Clears whatever was saved, so that PartyFor has to fill a new party. One that was left
        // empty would count 0 fighters.
        call.State.Get<PartiesSection>().Parties.Clear();

        var party = call.PartyFor(call.World.Rows<QuestMaster>().First(quest => quest.QuestType == kind));

        Assert.Equal(fighters, call.MembersOf(party).Count);
    }

    [Fact]
    public async Task The_leader_of_a_proposed_squad_is_part_of_it()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Raise(10, 6);

        var party = await player.Ok("POST", "parties/auto_set_parties", new { quest_code = _quest, extra_squad = true });

        foreach (var squad in party["squads"].EnumerateArray())
            if (Ids(squad.GetProperty("squad_units"), "unit_id") is var units && units.Any(id => id != 0))
                Assert.NotEqual(0, units[squad.GetProperty("leader_index").GetInt32()]);
    }

    /// <summary>
    /// Uses only the units that a newcomer starts with. There is nothing to assert: the test fails
    /// if CheckEntry throws for one of the proposed parties.
    /// </summary>
    [Fact]
    public async Task Even_a_new_player_can_follow_the_rules_of_errands()
    {
        await using var server = await TestServer.Start();
        var call = server.Get<ApiDispatcher>().Newcomer();

        foreach (var chapter in Enumerable.Range(1, Chapters.All.Count))
        foreach (var quest in call.World.Of<QuestMaster>(row => row.QuestGroupCode, Byways.GroupOf(chapter)))
            call.CheckEntry(quest, new PartyDTO("", PartyBuilder.Squads(call, quest, UnitEnum.ELEMENT.All, true, false), []));
    }

    [Fact]
    public async Task A_proposed_party_may_enter_and_has_a_full_main_squad_under_every_rule()
    {
        await using var server = await TestServer.Start();
        var call = server.Get<ApiDispatcher>().Newcomer();
        call.State.MakeVeteran(call.World);

        // One quest stands for each different set of rules, as the proposal is judged by those.
        // Quests without rules join to an empty text and are represented once too.
        foreach (var quest in call.World.Rows<QuestMaster>().DistinctBy(quest => string.Join(',', quest.RuleCodes)))
        foreach (var element in Enum.GetValues<UnitEnum.ELEMENT>())
        {
            var party = new PartyDTO("", PartyBuilder.Squads(call, quest, element, withSubs: true, withAce: true), []);

            call.CheckEntry(quest, party);
            var sizes = call.MembersOf(party).CountBy(member => member.Index).ToDictionary();
            // The counts are looked up by squad, so a main squad that lacks a unit or an ace squad
            // with two would fail, and a squad without members would throw.
            Assert.Equal((4, 1), (sizes[PartyBuilder.MainSquad], sizes[PartyBuilder.AceSquad]));
        }
    }

    [Theory]
    // Two are in the middle and blue, like the first healer. The one in front helps only the front.
    [InlineData(UnitEnum.ELEMENT.Blue, "アイネ", "ミナモ", "アイネ")]
    // Both in the middle fight with magic, as the healer does, whose bonus to healing power doesn't help them.
    [InlineData(UnitEnum.ELEMENT.Purple, "ツヅリ", "ツヅリ", "コナユ", "ヨミテ")]
    public async Task A_proposed_squad_is_led_by_the_unit_that_helps_most_of_it(
        UnitEnum.ELEMENT element,
        string leader,
        params string[] names
    )
    {
        await using var server = await TestServer.Start();
        var call = server.Get<ApiDispatcher>().Newcomer();
        // The named units join those that a newcomer already has, so the builder chooses among
        // both. The expected leader is listed among the names as well, which is why it appears
        // twice in the data.
        call.State.GiveUnits(call.World, call.World.Rows<UnitMaster>().Where(row => names.Contains(row.Name)).Select(row => row.Code));

        // No quest means no rules, so only the element and the strength of the units decide.
        var main = PartyBuilder.Squads(call, null, element, withSubs: false, withAce: false)[0];

        var unit = call.State.Get<UnitsSection>().Units.Single(unit => unit.Id == main.GetUnit(main.LeaderIndex)!.UnitID);
        Assert.Equal(leader, call.World.Get<UnitMaster>(unit.UnitCode).Name);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(30, false)]
    public async Task A_beginner_of_the_chosen_element_replaces_only_beginners(int level, bool isChosen)
    {
        await using var server = await TestServer.Start();
        var call = server.Get<ApiDispatcher>().Newcomer();
        var units = call.State.Get<UnitsSection>().Units;
        // Has to come before the next unit is given, so that this one remains a beginner. At level
        // 1 the others are beginners too and give way to the chosen element; at level 30 they keep
        // their places.
        units.ForEach(unit => (UnitGrowth.Of(unit) with { Level = level }).Apply(call.World, unit));
        call.State.GiveUnits(call.World, Codes.Unit(19));

        var main = PartyBuilder.Squads(call, null, UnitEnum.ELEMENT.Purple, withSubs: false, withAce: false)[0];

        // The list is the one in the state, so its last entry is the unit that was just given.
        Assert.Equal(isChosen, main.SquadUnits.Exists(place => place.UnitID == units[^1].Id));
    }

    [Fact]
    public async Task A_beginner_is_never_the_ace_among_grown_units()
    {
        await using var server = await TestServer.Start();
        var call = server.Get<ApiDispatcher>().Newcomer();
        call.State.GiveUnits(call.World, call.World.Rows<UnitMaster>().Select(row => row.Code));
        var born = call.State.Get<UnitsSection>().Units.ToLookup(unit => call.World.Get<UnitMaster>(unit.UnitCode).HasAceAbility);
        // Raises only the units without an ace ability. Those that have one stay as they were
        // given, so the test shows that growth outweighs the ability.
        foreach (var unit in born[false])
            (UnitGrowth.Of(unit) with { Level = 30 }).Apply(call.World, unit);

        // The ace squad is found at its fixed index even though no sub squads were asked for.
        var ace = PartyBuilder.Squads(call, null, UnitEnum.ELEMENT.All, withSubs: false, withAce: true)[PartyBuilder.AceSquad];

        Assert.Contains(born[false], unit => unit.Id == ace.GetUnit(ace.LeaderIndex)!.UnitID);
    }

    [Theory]
    [InlineData(20, false)]
    [InlineData(1, true)]
    public async Task A_healer_is_the_ace_only_among_beginners(int levelOfOthers, bool isHealer)
    {
        await using var server = await TestServer.Start();
        var call = server.Get<ApiDispatcher>().Newcomer();
        call.State.GiveUnits(call.World, call.World.Rows<UnitMaster>().Select(row => row.Code));
        var units = call.State.Get<UnitsSection>().Units;
        // Healers are at level 30 in both cases. Against others at level 20 they still aren't
        // chosen, in spite of their lead of ten levels; against others at level 1 they are.
        foreach (var unit in units)
            (UnitGrowth.Of(unit) with { Level = IsHealer(unit) ? 30 : levelOfOthers }).Apply(call.World, unit);

        var ace = PartyBuilder.Squads(call, null, UnitEnum.ELEMENT.All, withSubs: false, withAce: true)[PartyBuilder.AceSquad];

        Assert.Equal(isHealer, IsHealer(units.Single(unit => unit.Id == ace.GetUnit(ace.LeaderIndex)!.UnitID)));

        bool IsHealer(UnitDTO unit) => call.World.Get<UnitMaster>(unit.UnitCode).PositionType == UnitEnum.POSITION.Back;
    }

    [Fact]
    public async Task A_proposed_deck_prefers_grown_seals_to_rare_beginners()
    {
        await using var server = await TestServer.Start();
        var call = server.Get<ApiDispatcher>().Newcomer();
        call.State.GiveSeals(call.World.Rows<SealMaster>().Select(row => row.Code));
        var rare = call
            .State.Get<SealsSection>()
            .Seals.Select(seal => (Seal: seal, Row: call.World.Get<SealMaster>(seal.SealCode)))
            .Where(entry => entry.Row.Rarity == (int)SealEnum.RARITY.SSR)
            .ToLookup(entry => entry.Row.Kind, entry => entry.Seal);
        // Each kind gets one place, and the fifth goes to the best seal that is left.
        var grown = rare.Select(kind => kind.First()).Append(rare[SealEnum.KIND.Defense].ElementAt(2)).ToList();
        grown.ForEach(seal => seal.Level = 6);

        var deck = PartyBuilder.Deck(call, null, kind: -1, []);

        // Both sides are sorted by id, so only the choice of seals counts and not their places.
        Assert.Equal(grown.Select(seal => seal.Id).Order(), deck.Select(place => place.SealID).Order());
    }

    [Fact]
    public async Task A_proposed_deck_keeps_everybody_on_the_field()
    {
        await using var server = await TestServer.Start();
        var call = server.Get<ApiDispatcher>().Newcomer();
        call.State.GiveSeals(call.World.Rows<SealMaster>().Select(row => row.Code));
        var seals = call.State.Get<SealsSection>().Seals;
        // Against a strong enemy no other seal does as much, even if it has grown a little.
        string[] best = ["味方全体の最大HPを", "し、倒れた味方を"];
        var keepers = seals.Where(seal => best.Any(TextOf(seal).Contains)).Select(seal => seal.Id).ToHashSet();
        // Raises every seal but the keepers, so a builder that went by level alone would leave the
        // keepers out.
        foreach (var seal in seals.Where(seal => !keepers.Contains(seal.Id)))
            seal.Level = 6;

        var deck = PartyBuilder.Deck(call, null, kind: -1, []);

        // Three of the five places must go to the keepers in spite of their lower level.
        Assert.Equal(3, deck.Count(place => keepers.Contains(place.SealID)));

        // The description belongs to the ability and not to the seal, and is reached through the
        // row for the seal's first level.
        string TextOf(SealDTO seal) =>
            call
                .World.Get<ActiveAbilityMaster>(
                    call.World.Of<SealLevelStatusMaster>(row => row.SealCode, seal.SealCode)[0].ActiveAbilityCode
                )
                .Description;
    }

    [Fact]
    public async Task The_strongest_unit_of_a_required_kind_is_chosen()
    {
        await using var server = await TestServer.Start();
        var call = server.Get<ApiDispatcher>().Newcomer();
        var units = call.State.Get<UnitsSection>().Units;
        units.ForEach(unit => (UnitGrowth.Of(unit) with { Level = 30 }).Apply(call.World, unit));
        // A beginner in the middle uses magic too, like the healer at the back.
        call.State.GiveUnits(call.World, Codes.Unit(19));
        var quest = call.World.Rows<QuestMaster>().First(quest => quest.RuleCodes.Contains("rule_one_light"));

        var main = PartyBuilder.Squads(call, quest, UnitEnum.ELEMENT.All, withSubs: true, withAce: false)[0];

        Assert.Contains(units.Single(unit => unit.UnitCode == Codes.Unit(2)).Id, main.SquadUnits.Select(place => place.UnitID));
    }

    [Fact]
    public async Task A_required_beginner_keeps_nobody_from_the_main_squad()
    {
        await using var server = await TestServer.Start();
        var call = server.Get<ApiDispatcher>().Newcomer();
        call.State.MakeVeteran(call.World);
        var rule = call.World.Rows<QuestRuleMaster>().First(rule => rule.Kind == QuestEnum.RULE_KIND.UNIT_CODE_ALL_INCLUDE);
        // Single also makes sure that the veteran owns the required unit, and owns it once.
        var wanted = call.State.Get<UnitsSection>().Units.Single(unit => unit.UnitCode == rule.KindCode);
        (UnitGrowth.Of(wanted) with { Level = 1 }).Apply(call.World, wanted);
        var quest = call.World.Rows<QuestMaster>().First(quest => quest.RuleCodes.Contains(rule.Code));

        var squads = PartyBuilder.Squads(call, quest, UnitEnum.ELEMENT.All, withSubs: true, withAce: true);

        // The required unit must be in the party, but in the third squad, where it takes no place
        // from a stronger one in the first.
        Assert.Contains(wanted.Id, squads[2].SquadUnits.Select(place => place.UnitID));
    }

    [Fact]
    public async Task One_ace_takes_the_field_and_is_stronger_there_than_as_a_leader_of_others()
    {
        await using var server = await TestServer.Start();

        // Slashes separate the squads of a plan. In the first plan unit 16 leads alone; in the
        // second it shares the fourth squad with unit 12, and the last hero on the field must be
        // 16 and not 12.
        var (leading, ace) = (server.Plan(_quest, 10, "16").Heroes[0], server.Plan(_quest, 10, "1 / 2 / 3 / 16 12").Heroes[^1]);

        Assert.Equal(Codes.Unit(16), ace.Code);
        // Compares the same unit in both roles: with 100 as a leader, it must have between 120 and
        // 131 as the ace.
        Assert.InRange(ace.Might / leading.Might, 1.2, 1.31);
    }

    [Theory]
    [InlineData(12, 40, true)]
    [InlineData(12, 1, false)]
    public async Task Two_units_that_belong_together_form_a_link(int one, int other, bool areLinked)
    {
        await using var server = await TestServer.Start();
        // Seal ids begin at 1 while the index begins at 0. All seals that belong to either of the
        // two units go into the deck.
        var seals = Stickers.All.Index().Where(seal => seal.Item.Hero == one || seal.Item.Hero == other).Select(seal => seal.Index + 1);

        // The false case passes with any number of links other than one.
        Assert.Equal(areLinked, server.Plan(_quest, 1, "1", [.. seals]).Heroes[0].Links.Count == 1);
    }

    [Fact]
    public async Task A_party_stays_as_it_was_sent_and_is_shared_by_ordinary_quests()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var units = Ids((await player.Get($"parties?quest_code={_quest}"))["squads.0.squad_units"], "unit_id");

        // Only the second squad is sent, with its leader in the last place and two gaps. The call
        // replaces the whole party, so the first squad must come back empty, and the gaps must not
        // be closed.
        await player.Ok(
            "POST",
            "parties/set_parties",
            new { quest_code = _quest, squads = new[] { Squad(1, 3, units[0], 0, 0, units[3]) } }
        );
        // One seal is put into the last place, and the four before it must come back as 0.
        await player.Ok("POST", "parties/set_deck", new { quest_code = _quest, party_seals = new[] { new { seal_id = 2, index = 4 } } });

        // Reads the party through another ordinary quest than the one it was saved for, which
        // proves that the two share it.
        var party = await player.Get($"parties?quest_code={Chapters.QuestCode(1, 2)}");
        Assert.Equal([0, 0, 0, 0], Ids(party["squads.0.squad_units"], "unit_id"));
        Assert.Equal([units[0], 0, 0, units[3]], Ids(party["squads.1.squad_units"], "unit_id"));
        Assert.Equal(3, party["squads.1.leader_index"].GetInt32());
        Assert.Equal([0, 0, 0, 0, 2], Ids(party["party_seals"], "seal_id"));
    }

    [Fact]
    public async Task Impossible_parties_are_refused()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var units = Ids((await player.Get($"parties?quest_code={_quest}"))["squads.0.squad_units"], "unit_id");
        // In this order: an id that isn't among the player's units, a unit in a place that doesn't
        // suit it, one unit in two squads, the same squad twice, a squad index above 3 and a
        // leader index above 3.
        object[][] parties =
        [
            [Squad(0, 0, 99, 0, 0, 0)],
            [Squad(0, 0, units[3], 0, 0, 0)],
            [Squad(0, 0, units[0], 0, 0, 0), Squad(1, 0, units[0], 0, 0, 0)],
            [Squad(0, 0, 0, 0, 0, 0), Squad(0, 0, 0, 0, 0, 0)],
            [Squad(4, 0, 0, 0, 0, 0)],
            [Squad(0, 4, 0, 0, 0, 0)],
        ];

        // A request that names no squads at all is refused as well.
        Assert.Equal(AppStatus.Dialog, (await player.Post("parties/set_parties", new { quest_code = _quest })).Status);
        foreach (var squads in parties)
            Assert.Equal(AppStatus.Dialog, (await player.Post("parties/set_parties", new { quest_code = _quest, squads })).Status);
        // The same seal can't take two places of a deck.
        Assert.Equal(
            AppStatus.Dialog,
            (
                await player.Post(
                    "parties/set_deck",
                    new { quest_code = _quest, party_seals = new[] { new { seal_id = 1, index = 0 }, new { seal_id = 1, index = 1 } } }
                )
            ).Status
        );
    }

    [Fact]
    public async Task A_proposed_deck_is_filled_around_the_seals_that_stay()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // The seal that stays is in the second place, so the proposal has to fill around it and
        // not just behind it.
        var kept = new[] { new { seal_id = 3, index = 1 } };

        var proposed = await player.Ok(
            "POST",
            "deck_presets/auto_select",
            new
            {
                kind = 0,
                current_deck = kept,
                quest_code = (string?)null,
            }
        );

        // The kept seal must be in its old place, and the count below shows that it wasn't
        // proposed a second time elsewhere.
        Assert.Equal(3, proposed["party_seals.1.seal_id"].GetInt64());
        Assert.Equal(5, Ids(proposed["party_seals"], "seal_id").Distinct().Count(id => id > 0));
        var chosen = await player.Ok(
            "POST",
            "parties/auto_set_parties",
            new
            {
                quest_code = _quest,
                attribute_kind = 0,
                special = false,
                extra_squad = true,
            }
        );
        // Asking for the extra squad gives four squads, where the starting party has three.
        Assert.Equal(4, chosen["squads"].GetArrayLength());
    }

    [Fact]
    public async Task After_a_start_in_a_tower_with_rules_the_other_towers_get_the_best_party()
    {
        const string small = "quest_tower_0002_table_1_1";
        const string tall = "quest_tower_0001_table_1_1";

        var within = await SquadsAfter(small);

        // The three comparisons belong together: coming back restores the party of the first
        // tower, the other tower doesn't take that party over, and what it gets is the same as if
        // the first had never been visited.
        Assert.Equal(within, await SquadsAfter(small, tall, small));
        Assert.NotEqual(within, await SquadsAfter(small, tall));
        Assert.Equal(await SquadsAfter(tall), await SquadsAfter(small, tall));

        // Starts a new server for each sequence and returns the squads of the last quest. They are
        // compared as raw JSON, so unit ids, places and leaders must be the same on separate
        // servers.
        static async Task<string> SquadsAfter(params string[] quests)
        {
            await using var server = await TestServer.Start();
            var player = await server.Player();
            await server.Raise(10, 20);
            var squads = "";
            foreach (var quest in quests)
            {
                var party = await player.Get($"parties?quest_code={quest}");
                // Neither tower may greet the player with a notice that the party can't enter.
                Assert.Equal("", party["dialog_message"].GetString() ?? "");
                squads = party["squads"].GetRawText();
            }
            return squads;
        }
    }

    [Fact]
    public async Task A_party_that_rules_asked_for_stays_with_them()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Raise(10, 20);
        var quests = server.Get<ApiDispatcher>().Newcomer().World.Rows<QuestMaster>();
        // Matches the whole text of the rules, so a quest that has further rules isn't taken.
        // First throws if there is no such quest.
        string Ruled(string rules) => quests.First(quest => quest.QuestType == QuestEnum.TYPE.List && quest.RuleCodesText == rules).Code;
        var (ruled, milder) = (Ruled("rule_small,rule_no_fire"), Ruled("rule_small"));
        async Task<(string Squads, string Notice)> Party(string quest)
        {
            var party = await player.Get($"parties?quest_code={quest}");
            return (party["squads"].GetRawText(), party["dialog_message"].GetString() ?? "");
        }
        // Arranges a party under the milder rule only. The stricter quest is then offered it too,
        // and must say that units of the red element can't take part.
        await player.Ok("POST", "parties/auto_set_parties", new { quest_code = milder });
        Assert.Equal("いまのパーティでは出発できません。\n・赤属性のユニットは参加できません", (await Party(ruled)).Notice);
        await Party(_quest);
        // Prefers red units, so the party for ordinary quests is sure to break the rule against
        // them. The notice on the ruled quest depends on that below.
        await player.Ok("POST", "parties/auto_set_parties", new { quest_code = _quest, attribute_kind = (int)UnitEnum.ELEMENT.Red });
        var usual = await Party(_quest);

        // The player never arranged the party that was here before, so it isn't kept.
        var seen = await Party(ruled);
        Assert.Equal((usual.Squads, true), (seen.Squads, seen.Notice.Length > 0));
        // One that was arranged only in part is, even though it still breaks the rules.
        var units = Ids((await player.Get($"parties?quest_code={ruled}"))["squads.0.squad_units"], "unit_id");
        // Leaves the first place empty and lets the second lead. Even so it counts as arranged by
        // the player, so from now on the ruled quest keeps it apart from the ordinary one.
        await player.Ok("POST", "parties/set_parties", new { quest_code = ruled, squads = new[] { Squad(0, 1, [0, .. units[1..]]) } });
        var begun = await Party(ruled);
        Assert.Equal(usual, await Party(_quest));
        Assert.Equal((begun, true), (await Party(ruled), begun.Notice.Length > 0));
        // A proposal for the ruled quest replaces the incomplete party there, and must leave the
        // ordinary one alone.
        await player.Ok("POST", "parties/auto_set_parties", new { quest_code = ruled });
        var arranged = await Party(ruled);

        Assert.NotEqual(usual, arranged);
        // Two rounds, with the ruled quest read twice in a row, make sure that merely looking at a
        // party never moves it to another quest. The quest with the milder rule goes on sharing
        // the ordinary party.
        for (var time = 0; time < 2; time++)
        {
            Assert.Equal(usual.Squads, (await Party(milder)).Squads);
            Assert.Equal(arranged, await Party(ruled));
            Assert.Equal(arranged, await Party(ruled));
            Assert.Equal(usual, await Party(_quest));
        }

        // A party is saved for the quest that the call names, even if another one was requested last.
        await Party(ruled);
        await player.Ok("POST", "parties/auto_set_parties", new { quest_code = _quest, attribute_kind = (int)UnitEnum.ELEMENT.Red });
        Assert.Equal(arranged, await Party(ruled));

        async Task<string> Deck(string quest) => (await player.Get($"parties?quest_code={quest}"))["party_seals"].GetRawText();
        var deck = await Deck(ruled);
        await player.Ok("POST", "parties/set_deck", new { quest_code = ruled, party_seals = Array.Empty<object>() });
        // Squads are kept apart, but decks aren't: emptying the deck on the ruled quest also
        // changes the one that the ordinary quest shows.
        Assert.NotEqual(deck, await Deck(_quest));
    }

    [Fact]
    public async Task Formations_and_decks_are_saved_under_names()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var squads = new[] { Squad(0, 0, 0, 0, 0, 0) };
        var decks = new[] { new { seal_id = 1, index = 0 } };
        await player.Ok("POST", "party_presets/create_party", new { squads });
        // The reply has the newest formation first, so this is the id of the second one.
        var second = (await player.Ok("POST", "party_presets/create_party", new { squads }))["user_data.party_presets.0.id"].GetInt64();
        var deck = (await player.Ok("POST", "deck_presets", new { decks }))["user_data.deck_presets.0.id"].GetInt64();

        await player.Ok("POST", "party_presets/update_party_name", new { preset_id = second, name = "いざ" });
        await player.Ok("POST", "deck_presets/update_deck_name", new { preset_id = deck, name = "守り" });
        // A name of 13 characters is too long and is refused, so the earlier name has to survive
        // until the login below.
        Assert.Equal(
            AppStatus.Dialog,
            (await player.Post("deck_presets/update_deck_name", new { preset_id = deck, name = "とても長い名前のデッキです" })).Status
        );
        // Ids are given in sequence, so the one before the second belongs to the first formation.
        // Single below shows that only that one was deleted.
        await player.Ok("POST", "party_presets/delete_party", new { preset_id = second - 1 });

        var login = await player.Login();
        Assert.Equal("いざ", Assert.Single(login["user_data.party_presets"].EnumerateArray()).GetProperty("name").GetString());
        Assert.Equal("守り", Assert.Single(login["user_data.deck_presets"].EnumerateArray()).GetProperty("name").GetString());
        // One formation is left and takes the name with number 2, so a new one that was numbered
        // by the count alone would repeat it. It must get number 3.
        await player.Ok("POST", "party_presets/update_party_name", new { preset_id = second, name = "編成2" });
        var third = await player.Ok("POST", "party_presets/create_party", new { squads });
        Assert.Equal("編成3", third["user_data.party_presets.0.name"].GetString());
        // One deck exists already and the loop adds 19, which makes 20. The next one has to be
        // refused.
        for (var count = 1; count < 20; count++)
            await player.Ok("POST", "deck_presets", new { decks });
        Assert.Equal(AppStatus.Dialog, (await player.Post("deck_presets", new { decks })).Status);
    }

    /// <summary>
    /// Builds a squad as the client sends it. A unit's place follows from its position in the
    /// arguments, and 0 leaves that place empty.
    /// </summary>
    static object Squad(int index, int leader, params long[] units) =>
        new
        {
            index,
            leader_index = leader,
            squad_units = units.Select((unit, position) => new { unit_id = unit, index = position }),
        };

    /// <summary>
    /// Keeps the order of the list, so an index into the result is also a place in the squad or
    /// deck.
    /// </summary>
    static long[] Ids(JsonElement list, string name) => [.. list.EnumerateArray().Select(place => place.GetProperty(name).GetInt64())];
}
