/*
 * Checks that calls and local changes don't spoil one another: two calls at once, squads edited
 * beside a deck, two presents taken together, and a party stripped of used units. Calls that
 * should overlap are started without waiting, and game.Wait collects each outcome later. The last
 * test never logs in and works on PartyModel alone.
 */
using Tarvo.Model;

namespace Tarvo.Client.Tests.Player;

public sealed class OutcomeTests(ServerFixture server)
{
    const string Quest = "quest_01_0001";

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Two_calls_at_once_keep_their_own_outcome(bool refusedFirst)
    {
        using var game = new TestGame(server.Address);
        game.PassTitle(server);
        var (units, presets) = (game.Get<UnitModel>(), game.Get<PartyPresetModel>());

        // Exactly one deletion is started, either before the update or after it, because ??= acts
        // only while refused is null.
        var refused = refusedFirst ? presets.DeletePartyPreset(12345) : null;
        var accepted = units.UpdateFavorite(units.Units[0]);
        refused ??= presets.DeletePartyPreset(12345);

        Assert.True(game.Wait(accepted));
        Assert.True(units.Units[0].IsFavorite);
        Assert.Throws<ConnectionErrorException>(() => game.Wait(refused));
    }

    /// <summary>Otherwise the battle would use another party than the one on the screen.</summary>
    [Fact]
    public void Squads_changed_beside_a_deck_are_still_saved()
    {
        using var game = new TestGame(server.Address);
        game.PassTitle(server);
        var parties = game.Get<PartyModel>();
        game.Wait(parties.GetParty(Quest));
        // The place must hold a unit at first, or the 0 at the end would prove nothing.
        Assert.NotEqual(0, parties.GetSquad(0)!.GetUnit(0)!.UnitID);

        parties.UpdateUnitID(0, 0, 0);
        game.Wait(parties.SetPartyDeck(Quest));
        game.Wait(parties.AutoSetDeck(Quest, -1, false));
        parties.UpdateDisplayDeck(parties.EditParty!.PartySeals);
        // The second save stands in for the battle's start: it ends after the first.
        parties.SetParty(Quest);
        game.Wait(parties.SetParty(Quest));

        // Fetches the party again, so that the checks see what was saved and not the client's own
        // edits.
        game.Wait(parties.GetParty(Quest));
        Assert.Equal(0, parties.GetSquad(0)!.GetUnit(0)!.UnitID);
        Assert.False(parties.IsEditPartySealNullOrEmpty);
    }

    [Fact]
    public void A_present_is_not_taken_while_another_is()
    {
        using var game = new TestGame(server.Address);
        game.PassTitle(server);
        var presents = game.Get<PresentBoxModel>();
        game.Wait(presents.GetPresents());
        var waiting = presents.TotalCount;

        var first = presents.Receive(presents.Presents[0].Id, "");
        // Starts while the first is unfinished. It must end with null, not an exception, and the
        // count of presents falls by one only.
        var second = presents.Receive(presents.Presents[1].Id, "");

        Assert.Null(game.Wait(second));
        Assert.NotNull(game.Wait(first));
        Assert.Equal(waiting - 1, game.Get<NotificationModel>().PresentCount);
    }

    [Fact]
    public void A_party_loses_units_that_have_fought_and_keeps_its_shape()
    {
        using var game = new TestGame(server.Address);
        var parties = game.Get<PartyModel>();
        parties.AutoSetParty(new("", [new(0, 0, [new(7, 0), new(8, 1)])], [new(1, 0), new(2, 1), new(3, 2), new(4, 3), new(5, 4)]));

        parties.SetAllOutBattleUsedParties([new() { UsedUnitIDs = [8], UsedSealIDs = [2, 4] }]);
        parties.ExcludeUsedUnitAndSeal();

        // Seals 2 and 4 go and the rest move up, with zeros keeping five slots. Units don't move
        // up: 8 leaves a 0 in its place.
        Assert.Equal([1, 3, 5, 0, 0], parties.EditParty!.PartySeals.Select(slot => slot.SealID));
        Assert.Equal([7, 0], parties.GetSquad(0)!.SquadUnits.Select(place => place.UnitID));

        parties.UpdateUnitID(1, 0, 9);
        parties.UpdateUnitID(0, 3, 9);
        parties.UpdateUnitID(3, 2, 9);
        // Unit 9 was placed three times but is found once, so the party never holds it twice.
        Assert.Equal([7, 0, 0, 0, 9, 0], parties.EditParty.Squads.SelectMany(squad => squad.SquadUnits).Select(place => place.UnitID));
    }
}
