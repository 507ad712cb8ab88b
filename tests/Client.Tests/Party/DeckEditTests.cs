/*
 * Checks how DeckEditDialogModel fills, closes up and compares a deck of five places, in a
 * HeadlessGame that holds seals 1 to 7. An ID of 0 is an empty place. SetOriginalDeck loads the
 * deck to start from, and IsModified compares the edited one with it.
 */
using Mirel.Engine;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Party;

public sealed class DeckEditTests : IDisposable
{
    readonly HeadlessGame _game = new();
    readonly DeckEditDialogModel _deck;

    public DeckEditTests()
    {
        ClientStart.Prepare();
        _game.Stage.Shared.Get<SealModel>().SetSealsAtLogin([.. Enumerable.Range(1, 7).Select(id => new SealDTO { Id = id })]);
        _deck = _game.Stage.Shared.Get<DeckEditDialogModel>();
    }

    public void Dispose() => _game.Dispose();

    static List<PartyDeckSealDTO> Seals(params long[] ids) => [.. ids.Select((id, index) => new PartyDeckSealDTO(id, index))];

    /// <summary>
    /// A step is a sign and a seal ID: "-1 +1" takes seal 1 out and then puts it back. Empty text
    /// changes nothing.
    /// </summary>
    void Change(string steps)
    {
        foreach (var step in steps.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var seal = _game.Stage.Shared.Get<SealModel>().GetSealById(long.Parse(step[1..]))!;
            if (step[0] == '+')
                _deck.Add(seal);
            else
                _deck.Remove(seal);
        }
    }

    /// <summary>
    /// From 1 0 2 0 0, "+4" fills the gap and "-1" moves seal 2 to the front. "-1 +1" ends as 2 1,
    /// which counts as modified because the order differs.
    /// </summary>
    [Theory]
    [InlineData("+4", "1 4 2 0 0", true)]
    [InlineData("-1", "2 0 0 0 0", true)]
    [InlineData("-1 +1", "2 1 0 0 0", true)]
    [InlineData("", "1 0 2 0 0", false)]
    public void New_seals_fill_gaps_and_the_others_close_up(string steps, string expected, bool isModified)
    {
        _deck.SetOriginalDeck(new PartyDeckPresetDTO(Seals(1, 0, 2, 0, 0)));
        Change(steps);
        Assert.Equal(expected, string.Join(' ', _deck.EditDeckSeals.Select(seal => seal.Id)));
        Assert.Equal(isModified, _deck.IsModified());
    }

    [Fact]
    public void Only_a_party_may_go_without_seals()
    {
        _deck.ClearTransitionHistory();
        _deck.AddHistoryPartyEdit();
        _deck.SetOriginalDeckBySeals([]);
        Assert.False(_deck.IsDeckSealNotEnough());
        // The deck is still empty: only the newer history entry turns the answer around.
        _deck.AddHistoryDeckList();
        Assert.True(_deck.IsDeckSealNotEnough());
        // A seal that the player no longer has leaves its place empty.
        _deck.SetOriginalDeck(new PartyDeckPresetDTO(Seals(99, 3)));
        Assert.Equal([0, 3, 0, 0, 0], _deck.EditDeckSeals.Select(seal => seal.Id));
    }
}
