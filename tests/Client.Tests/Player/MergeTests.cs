/*
 * Runs every named call against the server and compares the client's models with those of a second
 * client that has just logged in. All joins the dictionaries of calls, and Calls feeds their names
 * to two theories: in one the call works, in the other a false token makes it throw and the models
 * must stay as they were. Provide first gives the player what the calls cost or require.
 * PlayerSnapshot turns the models into text for these comparisons. A separate test covers a
 * favourite mark set between local growth and its refusal.
 */
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Client.Tests.Player;

/// <summary>
/// After any call, the client holds the same data as after a new login. Otherwise the game would show one thing until the next start, and
/// another afterwards.
/// </summary>
public sealed partial class MergeTests(ServerFixture server)
{
    /// <summary>
    /// The unit and the seal that most calls work on. Provide hands out the pieces of these two, so
    /// another choice here changes the provided items along with the calls.
    /// </summary>
    static readonly string _unit = Codes.Unit(1);
    static readonly string _seal = Codes.Seal(1);

    /// <summary>
    /// Each entry has to change something that PlayerSnapshot writes, since the test asserts that
    /// the snapshots before and after differ.
    /// </summary>
    static readonly Dictionary<string, Func<TestGame, Task>> _calls = new()
    {
        ["favourite unit"] = game => game.Get<UnitModel>().UpdateFavorite(Unit(game)),
        ["growth"] = async game =>
        {
            var units = game.Get<UnitModel>();
            var items = game.Get<ItemModel>();
            // Each Enhancement changes the unit on the client only and returns what the item model
            // then takes into account. Nothing is sent before CallEnhancementAPI, whose answer
            // finally sets the items.
            items.UpdateQuantity(units.Enhancement(Unit(game), new() { Level = 2 }));
            items.UpdateQuantity(units.Enhancement(Unit(game), new() { Attainment = 1, Equipment = 1 }));
            items.UpdateQuantityWithItemBox(units.Enhancement(Unit(game), new() { Evolution = 1 }));
            items.UpdateQuantity(units.Enhancement(Unit(game), new() { Ability = 1 }));
            items.UpdateQuantity(units.Enhancement(Unit(game), new() { SpecialAbility = 1 }));
            items.UpdateQuantity(units.Enhancement(Unit(game), new() { Bond = 1 }));
            items.UpdateItems(await units.CallEnhancementAPI(Unit(game), false, true, true));
        },
        ["seal level"] = game => game.Get<SealModel>().LevelUp(Seal(game), 3),
        ["seal limit break"] = game => game.Get<SealModel>().LimitBreak(Seal(game), 1),
        ["favourite seal"] = game => game.Get<SealModel>().UpdateFavorite(Seal(game)),
        ["item box"] = async game =>
        {
            var opened = await new ItemProxy(game.Get<ItemModel>()).OpenBox("item_box_0002", 2, "item_box_0002_3");
            game.Get<ItemModel>().UpdateItems(opened.Items);
        },
        ["present"] = async game =>
        {
            // The id comes from the fetched list, so the list has to be there first.
            await game.Get<PresentBoxModel>().GetPresents();
            await game.Get<PresentBoxModel>().Receive(game.Get<PresentBoxModel>().Presents[0].Id, "");
        },
        ["all presents"] = game => game.Get<PresentBoxModel>().ReceiveAll(true, ""),
        ["new formation"] = async game => await game.Get<PartyPresetModel>().SetPartyPresets(await Formation(game)),
        ["formation saved over another"] = async game =>
        {
            var presets = game.Get<PartyPresetModel>();
            // Two formations are saved so that an update or a new name that reached the wrong one
            // would show.
            await presets.SetPartyPresets(await Formation(game));
            await presets.SetPartyPresets(await Formation(game));
            await presets.UpdatePartyPreset(new("", [], []), presets.PartyPresets[0]);
            await presets.UpdatePresetName(presets.PartyPresets[0].ID, "青いやつ");
        },
        ["formation deleted"] = async game =>
        {
            var presets = game.Get<PartyPresetModel>();
            await presets.SetPartyPresets(await Formation(game));
            // The second formation must survive the deletion of the first.
            await presets.SetPartyPresets(await Formation(game));
            await presets.DeletePartyPreset(presets.PartyPresets[0].ID);
        },
        ["decks"] = async game =>
        {
            // Each of the three decks gets its own change: index 1 new seals, index 2 a new name,
            // index 0 the deletion. Deleting comes last, because it could shift the indexes of the
            // others.
            var decks = game.Get<DeckModel>();
            await decks.CreateDeck(Deck(game));
            await decks.CreateDeck(Deck(game));
            await decks.CreateDeck(Deck(game));
            // The first slot gets the seal id 0, the rest keep their seals.
            await decks.UpdateDeck(decks.DeckPresets[1].Id, [new(0, 0), .. Deck(game).Skip(1)]);
            await decks.UpdateDeckName(decks.DeckPresets[2].Id, "朝の札");
            await decks.DeleteDeck(decks.DeckPresets[0].Id);
        },
    };

    /// <summary>The calls of all parts of the game.</summary>
    static Dictionary<string, Func<TestGame, Task>> All => _calls.Concat(_economy).Concat(_quests).Concat(_battles).ToDictionary();

    /// <summary>
    /// Only the names go to the theories; each test looks up its delegate in All.
    /// </summary>
    public static TheoryData<string> Calls => [.. All.Keys];

    [Theory]
    [MemberData(nameof(Calls))]
    public void The_client_holds_what_a_login_would_bring(string call)
    {
        using var game = new TestGame(server.Address);
        game.PassTitle(server);
        // Provide goes with the second pass, and the snapshot follows it, so its gifts belong to
        // the state before the call.
        game.PassTitle(server, Provide);
        var before = PlayerSnapshot.Of(game);

        game.Wait(All[call](game));
        // Few answers include the progress of missions: the game fetches it when it shows them.
        if (!_missionTellers.Contains(call))
            game.Wait(game.Get<MissionModel>().GetMissions(true));

        var after = PlayerSnapshot.Of(game);
        // Without this check, a call that did nothing would pass the comparison below.
        Assert.NotEqual(before, after);
        // The same folder lets the second client log in as the same player.
        using var restarted = new TestGame(server.Address, game.Folder);
        restarted.PassTitle(server);
        PlayerSnapshot.AssertSame(PlayerSnapshot.Of(restarted), after);
        // The snapshot blanks the card's total power, so it is compared here: the freshly fetched
        // card against the sum that the running client works out.
        Assert.Equal(restarted.Get<ProfileModel>().Profile.TotalPower, game.Get<UnitModel>().GetTotalPower());
    }

    [Theory]
    [MemberData(nameof(Calls))]
    public void A_refused_call_changes_nothing_and_tells_its_caller(string call)
    {
        using var game = new TestGame(server.Address);
        game.PassTitle(server);
        game.PassTitle(server, Provide);
        var before = PlayerSnapshot.Of(game);
        // The token is spoilt only now, since the logins above need the real one.
        game.Get<ServerConfigModel>().SetAdditionalHeader("Token", "nobody's");

        // Any exception will do: the models throw their own kinds, Need throws
        // InvalidOperationException.
        Assert.ThrowsAny<Exception>(() => game.Wait(All[call](game)));

        PlayerSnapshot.AssertSame(before, PlayerSnapshot.Of(game));
    }

    [Fact]
    public void A_favourite_mark_outlasts_growth_that_is_undone()
    {
        using var game = new TestGame(server.Address);
        game.PassTitle(server);
        var units = game.Get<UnitModel>();
        // This level exists only on the client when the favourite mark is saved. The refusal must
        // take back the level without restoring the unit as it was before the mark.
        units.Enhancement(Unit(game), new() { Level = 1 });
        game.Wait(units.UpdateFavorite(Unit(game)));
        game.Get<ServerConfigModel>().SetAdditionalHeader("Token", "nobody's");

        Assert.ThrowsAny<Exception>(() => game.Wait(units.CallEnhancementAPI(Unit(game), false, true, true)));

        // The level is 1 again, while the mark that the server accepted is still there.
        Assert.Equal((1, true), (Unit(game).Level, Unit(game).IsFavorite));
    }

    /// <summary>Gives the player enough for whatever a call costs.</summary>
    void Provide(PlayerState player)
    {
        player.Get<PlayerSection>().Level = 10;
        var unit = player.Get<UnitsSection>().Units[0];
        // Its perk points wait for an awakening.
        (unit.BondLevel, unit.PerkPoint) = (0, 100);
        var items = player.Get<ItemsSection>();
        string[] codes =
        [
            Codes.UnitCoin,
            Codes.SealCoin,
            Codes.SkillNote,
            Codes.Whetstone,
            Codes.TeaLeaves,
            Codes.PieceOf(_unit),
            Codes.PieceOf(_seal),
            "item_box_0001",
            "item_box_0002",
        ];
        foreach (var code in codes)
            items.Amounts[code] = 5000;
        ProvideEconomy(player);
        ProvideQuests(player);
    }

    /// <summary>
    /// Looks the unit up anew each time, so callers get the record that the model holds at that
    /// moment. The player must own the unit.
    /// </summary>
    static UnitDTO Unit(TestGame game) => game.Get<UnitModel>().GetUnitByCode(_unit)!;

    static SealDTO Seal(TestGame game) => game.Get<SealModel>().GetSealByCode(_seal)!;

    static async Task<PartyDTO> Formation(TestGame game)
    {
        // Party is read only after this fetch, which is why it is taken as non-null.
        await game.Get<PartyModel>().GetParty("quest_01_0001");
        return game.Get<PartyModel>().Party!;
    }

    /// <summary>
    /// Numbers the first five seals from 0 as slots. With fewer seals the deck is just shorter.
    /// </summary>
    static List<PartyDeckSealDTO> Deck(TestGame game) =>
        [.. game.Get<SealModel>().Seals.Take(5).Select((seal, index) => new PartyDeckSealDTO(seal.Id, index))];
}
