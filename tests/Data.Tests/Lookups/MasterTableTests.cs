/*
 * Exercises MasterModel, MasterTable and MasterIndex through Shelf, a small model with one table
 * and three indexes. MastersSetup swaps in the new rows and then rebuilds the indexes one after
 * another in the order of their declaration, which becomes visible when a duplicate key interrupts
 * it. The tests share no state, as xUnit creates a new _shelf for each of them.
 */
using Tarvo.Data.Master;
using Tarvo.Model.Master;

namespace Tarvo.Data.Tests.Master;

/// <summary>The behaviour that all lookups share: loading tables, and finding rows by their indexes.</summary>
public sealed class MasterTableTests
{
    sealed class Shelf : MasterModel
    {
        public readonly MasterTable<TagMaster> Tags;
        public readonly MasterIndex<string, TagMaster> ByCode;
        public readonly MasterIndex<string, IReadOnlyList<TagMaster>> ByName;
        public readonly MasterIndex<string, IReadOnlyDictionary<string, TagMaster>> ByNameAndCode;

        public Shelf()
        {
            Tags = Table<TagMaster>();
            // ByName is declared before the two indexes with unique codes. The duplicate key test
            // relies on this order, so moving these lines changes its result.
            ByName = Tags.ByParent(r => r.Name);
            ByCode = Tags.ByKey(r => r.Code);
            ByNameAndCode = Tags.ByParent(r => r.Name, r => r.Code);
        }
    }

    static TagMaster Tag(string code, string name) => new() { Code = code, Name = name };

    readonly Shelf _shelf = new();

    [Fact]
    public void Indexes_keep_the_order_of_the_table()
    {
        _shelf.MastersSetup([Tag("2", "a"), Tag("1", "b"), Tag("3", "a")]);

        Assert.Equal(["2", "1", "3"], _shelf.ByCode.Map.Keys);
        // Groups stand in the order in which their names first appear, and the rows within a group
        // keep their table order.
        Assert.Equal(["a", "b"], _shelf.ByName.Map.Keys);
        Assert.Equal(["2", "3"], _shelf.ByName.Get("a")!.Select(r => r.Code));
        // Both indexes lead to the same row object and not to copies.
        Assert.Same(_shelf.ByCode.Get("3"), _shelf.ByNameAndCode.Get("a")!["3"]);
    }

    [Fact]
    public void A_table_replaces_the_earlier_one_unless_it_is_empty()
    {
        _shelf.MastersSetup([Tag("1", "a")]);
        // A load builds a new map and leaves the old one as it was. Whoever holds this reference
        // goes on seeing row "1" after later loads.
        var seenByABattle = _shelf.ByCode.Map;
        _shelf.MastersSetup([Tag("2", "b")]);
        // An empty list, null and rows of a type without a table all leave row "2" in place.
        _shelf.MastersSetup(new List<TagMaster>());
        _shelf.MastersSetup<TagMaster>(null);
        _shelf.MastersSetup([new BuffMaster()]);

        Assert.Equal(["2"], _shelf.Tags.Rows.Select(r => r.Code));
        Assert.Equal(["2"], _shelf.ByCode.Map.Keys);
        Assert.Equal(["1"], seenByABattle.Keys);
    }

    [Fact]
    public void A_duplicate_key_stops_the_setup_at_once()
    {
        _shelf.MastersSetup([Tag("1", "a")]);
        var fault = Assert.Throws<InvalidDataException>(() => _shelf.MastersSetup([Tag("2", "b"), Tag("2", "c")]));

        Assert.Contains("\"2\"", fault.Message);
        // Nothing is rolled back after the exception. The rows and ByName are already new, while
        // ByCode, where the clash arose, and ByNameAndCode after it still show the old table.
        Assert.Equal(2, _shelf.Tags.Rows.Count);
        Assert.Equal(["b", "c"], _shelf.ByName.Map.Keys);
        Assert.Equal(["1"], _shelf.ByCode.Map.Keys);
        Assert.Equal(["a"], _shelf.ByNameAndCode.Map.Keys);
    }

    [Fact]
    public void A_miss_is_logged_once()
    {
        using var world = new World();
        // A table also works without a model, in which case Set loads it directly.
        var index = new MasterTable<TagMaster>();
        var strict = index.ByKey(r => r.Code, nullMisses: true);
        index.Set([Tag("", "nameless")]);
        _shelf.MastersSetup([Tag("", "nameless")]);

        Assert.Null(_shelf.ByCode.Get("x", Miss.Error("code=", " missing")));
        // A default index treats null as the empty key and finds the nameless row. With
        // nullMisses, as in strict, null finds nothing and the empty key still works.
        Assert.Equal("nameless", _shelf.ByCode.Get(null)?.Name);
        // An empty key returns null here without a search or a message, even though a nameless row
        // exists. Hence "x" leaves the sole line in the log.
        Assert.Null(_shelf.ByCode.GetUnlessEmpty("", Miss.Error("code=", " missing")));
        Assert.Null(strict.Get(null));
        Assert.NotNull(strict.Get(""));
        Assert.Equal(["Error: code=x missing"], world.Lines);
    }
}
