/*
 * Checks the paging and sorting of the seal album on the client's models alone, with no server
 * started. Fill sets the sort order to the seal number and then hands the album a run of numbered
 * seals, from which it works out its turns and the one it opens at. The tests read those counts
 * from the scene model. The sorting test bypasses the album and calls SealBookFilterSort.Order
 * directly.
 */
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.SealPictorialBook;
using Kind = Tarvo.Data.Enum.Scene.FilterSortEnum.SORT_KIND;
using Pair = System.Collections.Generic.KeyValuePair<Tarvo.Data.Master.SealMaster, Tarvo.Data.DTO.SealDTO?>;

namespace Tarvo.Client.Tests.Seals;

public sealed class SealBookPageTests : IDisposable
{
    readonly TestGame _game = new("http://127.0.0.1:9");

    SceneModel Book => _game.Get<SceneModel>();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// An id of 0 stands for a seal that the player does not own, which the album receives as a
    /// master without a SealDTO.
    /// </summary>
    static Pair Seal(int number, long id = 0, int rarity = 0) =>
        new(
            new SealMaster
            {
                Code = $"seal_{number}",
                SortOrder = number,
                Rarity = rarity,
            },
            id == 0 ? null : new SealDTO { Id = id, SealCode = $"seal_{number}" }
        );

    void Fill(int count)
    {
        // The filter and sort settings come before the seals, so that they already apply when the
        // album is filled.
        _game
            .Get<FilterSortModel>()
            .SetFilterSetting(
                FilterSortEnum.FILTER_TARGET_CATEGORY.SealPictorialBook,
                Mirel.MVRP.SceneCodes.SealPictorialBook,
                Kind.Number
            );
        _game.Get<FilterSortModel>().SetSortKind(Kind.Number);
        Book.SetSeals([.. Enumerable.Range(1, count).Select(number => Seal(number))]);
    }

    /// <summary>
    /// A full turn holds 24 seals, so the 25th needs a second one. An empty album has turn 0 of 0,
    /// not 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(24, 1, 1)]
    [InlineData(25, 2, 1)]
    public void Twenty_four_seals_are_visible_at_once(int seals, int turns, int first)
    {
        Fill(seals);
        Assert.Equal((turns, first, turns == 0), (Book.MaxTurnCount, Book.CurrentTurnCount, Book.MaxTurnCountZero));
    }

    [Fact]
    public void Turning_pages_ends_at_the_covers()
    {
        // 90 seals need 4 turns, as three hold only 72. Five steps on from turn 3 stop at 4, and
        // five back stop at 1.
        Fill(90);
        Book.SetTurnCount(3);
        Book.NextPage(5);
        Assert.Equal((4, false, true), (Book.CurrentTurnCount, Book.IsCanNextTurnPage, Book.IsCanPrevTurnPage));
        // Turn 4 starts at seal 73 and holds the last 90 - 72 = 18, in six lines of three.
        Assert.Equal([3, 3, 3, 3, 3, 3], Book.GetLines(4).Lines.Select(static line => line.Count));
        Book.BackPage(5);
        Assert.Equal(1, Book.CurrentTurnCount);
    }

    [Fact]
    public void The_album_opens_at_the_chosen_seal()
    {
        // The seal is chosen before the album is filled, and filling uses the choice. Two turns
        // hold 48 seals, so number 49 is on the third. Number 99 is not among the 60, so the album
        // opens at turn 1.
        Book.SelectSeal(Seal(49).Key, forReverseLookup: false);
        Fill(60);
        Assert.Equal(3, Book.CurrentTurnCount);
        Book.SelectSeal(Seal(99).Key, forReverseLookup: false);
        Fill(60);
        Assert.Equal(1, Book.CurrentTurnCount);
    }

    [Theory]
    [InlineData(Kind.Obtaining, false, "3 2 1 4")]
    [InlineData(Kind.Obtaining, true, "2 3 4 1")]
    [InlineData(Kind.Rarity, true, "2 4 1 3")]
    [InlineData(Kind.Level, true, "1 2 3 4")]
    public void Owned_seals_come_first_and_equals_keep_their_order(Kind kind, bool descending, string expected)
    {
        // By obtaining, the owned seals 3 (id 10) and 2 (id 20) go by id and come before 1 and 4
        // in both directions. By rarity, ownership does not count: 2 and 4 lead, and equals stay
        // in the given order. No level is set, so that sort changes nothing.
        Pair[] seals = [Seal(1), Seal(2, id: 20, rarity: 2), Seal(3, id: 10), Seal(4, rarity: 2)];
        Assert.Equal(
            expected,
            string.Join(' ', SealBookFilterSort.Order(seals, kind, descending).Select(static pair => pair.Key.SortOrder))
        );
    }
}
