/*
 * Compares the party on screen with the one in the server's player state after resets, presets,
 * refused saves, lost responses and repeated visits. Most tests drive the editor through PartyGame
 * and end in AssertServerHoldsWhatIsShown, which reads the server's state directly. Others use
 * HomeGame to enter with a particular quest or a relayed connection. To provoke a failure, a test
 * changes one side behind the other's back, and the order of that change and the next tap decides
 * what is being tested.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Battle;
using Tarvo.Client.Tests.Contests;
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Net;
using Tarvo.Data.DTO;
using Tarvo.Data.Json;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Server.State;
using PartyIndex = Tarvo.Data.Enum.Shared.PartyEnum.PARTY_INDEX;
using Position = Tarvo.Data.Enum.Shared.PartyEnum.POSITION_INDEX;

namespace Tarvo.Client.Tests.Party;

/// <summary>The party editor shows what the server has stored.</summary>
public sealed class SavedPartyTests(ServerFixture server)
{
    /// <summary>
    /// Compares the usual party, stored under "quest", in three steps: the units in use, the squads
    /// with their places, and the seals.
    /// </summary>
    static void AssertServerHoldsWhatIsShown(PartyGame party)
    {
        PartyDTO held = null!;
        // The callback hands the party out through the captured variable, which is therefore set
        // before the comparisons read it.
        party.Game.OnServer(player => held = player.Get<PartiesSection>().Parties["quest"]);
        // The server marks an empty place with ID 0 and the client with null, so both are left out
        // before the IDs are compared in order.
        Assert.Equal(
            held.Squads.SelectMany(squad => squad.SquadUnits).Select(place => place.UnitID).Where(id => id != 0),
            party.Party.PartyUnits.OfType<UnitDTO>().Select(unit => unit.Id)
        );
        Assert.Equal(RecordJson.Write(held.Squads), RecordJson.Write(party.Party.EditParty!.Squads));
        Assert.Equal(RecordJson.Write(held.PartySeals), RecordJson.Write(party.Party.Party!.PartySeals));
    }

    [Fact]
    public void A_reset_is_kept()
    {
        using var party = new PartyGame(server);
        party.Game.TapThrough("リセット", "からにする");
        party.Game.Idle();
        party.Game.Save("party-empty");

        Assert.All(party.Party.PartyUnits, Assert.Null);
        Assert.True(party.Party.IsEditPartySealNullOrEmpty);
        AssertServerHoldsWhatIsShown(party);
    }

    [Fact]
    public void The_next_player_on_the_device_doesnt_see_the_deck_of_the_last()
    {
        using var party = new PartyGame(server);
        var game = party.Game;
        // The editor has been open already, so the models hold the first player's deck at the
        // moment the login changes. That is what must not show up for the next player.
        game.Get<LoginIdModel>().SetupUUID("");
        game.Given(static player => player.GiveSeals(["seal_0000_0001"]));
        game.Go(SceneCodes.SealList);
        game.TapThrough("デッキ一覧");
        Assert.False(game.Sees("現在のデッキ"));
    }

    [Fact]
    public void A_double_click_saves_a_preset_once()
    {
        using var party = new PartyGame(server);
        party.Game.TapThrough("プリセット");
        var place = party.Game.Labels().Last(static label => label.Text == "保存").Place;
        // The point is taken once, so the second tap goes to the same spot a tenth of a second
        // later, whatever is there by then. Two saves would leave two presets.
        var button = place.ToWorld(place.Box.Center);
        party.Game.Tap(button);
        party.Game.Run(.1);
        party.Game.Tap(button);
        party.Game.Idle();
        Assert.Single(party.Game.Get<PartyPresetModel>().PartyPresets);
    }

    [Theory]
    [InlineData("パーティ")]
    [InlineData("シールデッキ")]
    public void A_preset_has_the_name_that_the_player_wrote(string tab)
    {
        using var party = new PartyGame(server);
        var game = party.Game;
        game.TapThrough("プリセット", tab, "保存", "名前");
        // The name looks like a markup tag, so it would vanish or end a colour if it were read as
        // one. The list must show it letter for letter.
        game.Find<View.InputDialogView>().ChangeText("</color>");
        game.TapThrough("決定");
        Assert.Contains(game.Labels(), static label => label.Layout.Text == "</color>");
        game.TapThrough("消す");
        // Inside the question the name stands amid other text, and its "<" appears as the
        // full-width "＜": "</color>" becomes "＜/color>".
        Assert.Contains(game.Labels(), static label => label.Layout.Text == "「＜/color>」を消しますか？");
    }

    [Fact]
    public void A_preset_leaves_the_place_of_a_unit_that_is_gone_empty()
    {
        using var party = new PartyGame(server);
        party.Game.TapThrough("おまかせ");
        party.Game.Save("party-auto");
        party.Game.TapThrough("編成する");
        party.Game.Save("party");
        party.Game.TapThrough("敵の情報");
        party.Game.Save("party-enemies");
        party.Game.TapThrough("閉じる", "プリセット");
        party.Game.Save("party-no-presets");
        party.Game.TapThrough("保存");
        // Changes the client's copy after the save, so that the preset names a unit the player
        // doesn't own. The first unit of the first squad is the front place of the main party,
        // which is checked below.
        party.Game.Get<PartyPresetModel>().PartyPresets[0].Squads[0].SquadUnits[0].UnitID = 987654;
        party.Game.TapThrough("使う", "変える", "くわしく");
        party.Game.Save("party-preset-detail");

        Assert.Null(party.UnitAt(PartyIndex.Main, Position.Front));
        AssertServerHoldsWhatIsShown(party);
    }

    [Fact]
    public void A_saved_deck_leaves_the_place_of_a_seal_that_is_gone_empty()
    {
        using var party = new PartyGame(server);
        party.Game.TapThrough("おまかせ", "編成する", "プリセット", "シールデッキ", "保存");
        party.Game.Get<DeckModel>().DeckPresets[0].PartySeals[1].SealID = 987654;

        party.Game.TapThrough("使う", "変える");

        // Expects slot 1 and no other to be empty. It thus checks both that the missing seal is
        // dropped and that the rest of the deck is still applied around it.
        Assert.Equal([1], party.Party.Party!.PartySeals.Where(slot => slot.SealID == 0).Select(slot => slot.Index));
        AssertServerHoldsWhatIsShown(party);
    }

    [Fact]
    public void A_refused_save_leaves_the_squads_as_the_player_wants_them_and_is_tried_again()
    {
        using var party = new PartyGame(server);
        party.Game.Tolerate(nameof(ConnectionErrorException));
        var front = party.UnitAt(PartyIndex.Main, Position.Front)!;
        party.Drag(PartyIndex.Main, Position.Front, PartyIndex.Ace, Position.Front);
        party.Game.Save("party-picker");
        // The Ace squad takes the unit that was dragged into it as its leader.
        Assert.Equal(front, party.Party.LeaderDic[PartyIndex.Ace]);
        UnitDTO? missing = null;
        // Removes the unit on the server while the client still shows it, so the next save is
        // refused. The unit is kept in a variable in the same step, because it has to be given
        // back before the second attempt.
        party.Game.OnServer(player =>
            player.Get<UnitsSection>().Units.Remove(missing = player.Get<UnitsSection>().Units.Find(unit => unit.Id == front.Id)!)
        );

        party.Tap("決定");

        Assert.True(party.Game.Sees("この編成は保存できません。"));
        party.Tap("OK");
        // The refusal must not undo the drag: the unit stays where the player put it, and the
        // later save sends that same arrangement.
        Assert.Equal(front.Id, party.UnitAt(PartyIndex.Ace, Position.Front)?.Id);
        party.Game.OnServer(player => player.Get<UnitsSection>().Units.Add(missing!));
        party.Game.Wait(party.Party.SetParty(party.QuestCode));
        AssertServerHoldsWhatIsShown(party);
    }

    /// <summary>The editor removes spent units from the party by itself, and the server must know before the battle.</summary>
    [Fact]
    public void Spent_units_and_seals_are_no_longer_in_the_servers_party_when_it_sets_out()
    {
        using var party = new PartyGame(server);
        // Both IDs are noted before the exclusion takes them out of the party.
        var (unit, seal) = (party.UnitAt(PartyIndex.Main, Position.Back)!.Id, party.Party.Party!.PartySeals[1].SealID);
        party.Party.SetAllOutBattleUsedParties([new() { UsedUnitIDs = [unit], UsedSealIDs = [seal] }]);
        party.Party.ExcludeUsedUnitAndSeal();
        // The calls above go straight to the model, past the screen, so the party is marked as
        // changed by hand before it sets out.
        party.Party.IsChangeAllParty = true;

        party.Tap("出発");

        Assert.True(party.Game.Sees("開始する"));
        Assert.DoesNotContain(party.Party.Party.PartySeals, slot => slot.SealID == seal);
        AssertServerHoldsWhatIsShown(party);
    }

    /// <summary>
    /// From the editor, the player can reach the same quest again: by a unit, and the places where its materials are found.
    /// </summary>
    [Fact]
    public void A_party_that_was_changed_on_a_second_visit_is_shown_when_the_first_reopens()
    {
        using var party = new PartyGame(server);
        party.Game.Go(SceneCodes.UnitList);
        party.Game.Wait(party.Party.GetParty(party.QuestCode));
        party.Game.Go(SceneCodes.PartyEdit);
        party.Game.TapThrough("リセット", "からにする");
        // The visits are stacked as editor, unit list, editor. Two steps back lead to the first
        // editor, which had been showing the party from before the reset.
        party.Game.GoBackTo(SceneCodes.UnitList);
        party.Game.GoBackTo(SceneCodes.PartyEdit);

        Assert.All(party.Party.PartyUnits, Assert.Null);
        AssertServerHoldsWhatIsShown(party);
    }

    /// <summary>From the editor, the player went to a quest without rules. The server has switched to its party, but the client hasn't.</summary>
    [Fact]
    public async Task A_party_for_rules_doesnt_replace_the_usual_one_after_a_lost_response()
    {
        // The relay sits between client and server, so that an answer can be spoiled after the
        // server has acted on the request. It is declared before the game and so disposed after
        // it.
        await using var relay = await Relay.Start(server.Address);
        using var game = HomeGame.OfVeteran(server, address: relay.Address);
        game.Tolerate(nameof(ConnectionErrorException));
        game.Wait(game.Get<PartyModel>().GetParty(BattleWays.First));
        var usual = RecordJson.Write(game.Get<PartyModel>().Party!.Squads);
        game.GoToParty(server.World.Rows<QuestMaster>().First(static quest => quest.RuleCodesText == "rule_small").Code);
        game.TapThrough("おまかせ", "編成する");
        game.Go(SceneCodes.UnitList);
        // Refuses just the answers to "/parties" and lets the others through.
        relay.Spoil = static answer => answer.Path.EndsWith("/parties") ? answer.Refuse("届きません") : Task.CompletedTask;
        // Not waited for, because this request is meant to fail. The test goes on when the message
        // is on screen.
        game.Get<PartyModel>().GetParty(BattleWays.First).Forget();
        game.UntilSeen("届きません");
        relay.Spoil = null;
        game.Run(.5);
        game.TapThrough("OK");

        game.GoBackTo(SceneCodes.PartyEdit);
        // The client still shows the party for rules here. If this reset went to the party that
        // the server has switched to, the usual one would be emptied, and the last check would
        // find it changed.
        game.TapThrough("リセット", "からにする");

        game.Wait(game.Get<PartyModel>().GetParty(BattleWays.First));
        Assert.Equal(usual, RecordJson.Write(game.Get<PartyModel>().Party!.Squads));
    }

    /// <summary>"Back" first confirms the choice, as its button does, and only then leaves the screen.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_choice_is_kept_when_the_player_goes_back(bool isLeader)
    {
        using var party = new PartyGame(server);
        party.Tap("おまかせ");
        party.Tap("編成する");
        var front = party.UnitAt(PartyIndex.Main, Position.Front)!;
        if (isLeader)
        {
            party.Tap("リーダー");
            party.TapSlot(PartyIndex.Main, Position.Back);
        }
        else
        {
            party.TapSlot(PartyIndex.Main, Position.Front);
            party.Tap("外す");
        }

        party.Game.Press(Key.Escape);
        party.Game.Idle();

        Assert.Equal((SceneCodes.PartyEdit, true), (party.Game.Scenes.CurrentSceneCode, party.Game.Sees("出発")));
        // A new leader leaves the front unit in its place, so PlaceOf gives a value in the true
        // case. In the false case the unit was taken out, and PlaceOf gives null.
        Assert.Equal(isLeader, party.PlaceOf(front) is not null);
        AssertServerHoldsWhatIsShown(party);
        party.Game.Press(Key.Escape);
        party.Game.Settle();
        Assert.Equal(SceneCodes.Home, party.Game.Scenes.CurrentSceneCode);
    }

    [Theory]
    [InlineData(1, "/2")]
    [InlineData(3, "本日はもう挑戦できません")]
    public void Repetitions_keep_to_the_daily_limit(int clears, string shown)
    {
        const string hard = "quest_hard_0001_1";
        using var game = HomeGame.OfVeteran(server, player => Players.Veteran.Win(player, server.World, hard));
        // Sets the client's count directly instead of clearing the quest that often. One clear
        // still leaves the choice of repetitions, with "/2" on screen, while three leave none.
        game.Get<QuestModel>().GetQuestByCode(hard)!.DailyClearCount = clears;
        game.GoToParty(hard);

        game.Tap("くりかえし");

        game.Until(() => game.Sees(shown), shown);
        game.Run(.4);
        game.Save($"party-repeat-{clears}");
    }

    /// <summary>While a quest is repeated, dialogs close by themselves.</summary>
    [Fact]
    public void A_cancelled_repetition_is_over()
    {
        using var game = HomeGame.OfVeteran(server);
        game.GoToParty(BattleWays.First);
        game.Tap("くりかえし");
        game.TapWhenFree("やめる");
        game.Idle();
        Assert.False(game.Get<AutoBattleModel>().IsAutoBattle);
    }
}
