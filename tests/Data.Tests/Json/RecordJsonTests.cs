/*
 * Checks the JSON rules that the records rely on, using two small record types nested in one
 * another. Reading fills properties by key and then runs OnAfterDeserialize, inner records first;
 * writing leaves derived values out. Filling an existing object changes only what the document
 * names.
 */
using System.Text.Json.Serialization;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Json;
using Record = Tarvo.Data.Json.Record;

namespace Tarvo.Data.Tests.Json;

public sealed class RecordJsonTests
{
    sealed class Shelf : Record
    {
        public string Code { get; init; } = "";
        /// <summary>
        /// The defaults differ from zero so that a test can tell a value kept from the constructor
        /// from one reset by null.
        /// </summary>
        public int LeftCount { get; init; } = -1;
        public UnitEnum.KIND UnitKind { get; init; } = UnitEnum.KIND.Blow;

        /// <summary>
        /// An explicit name replaces the snake_case key that would otherwise be formed from the
        /// property name.
        /// </summary>
        [JsonPropertyName("isPickup")]
        public bool IsPickup { get; set; }
        public DateTime? Never { get; init; }
        public Book First { get; init; } = new();
        public Book? Maybe { get; init; }
        public IReadOnlyList<Book> Books { get; init; } = [];
        /// <summary>
        /// Having no setter, this is neither read nor written: the book_count of 9 in the test is
        /// ignored.
        /// </summary>
        public int BookCount => Books.Count;
        public IReadOnlyList<string> AllTags { get; private set; } = [];

        /// <summary>
        /// This needs the Tags of each book, so the books' own hooks must have run before; in the
        /// opposite order the list would be empty.
        /// </summary>
        public override void OnAfterDeserialize() => AllTags = [.. Books.SelectMany(book => book.Tags)];
    }

    sealed class Book : Record
    {
        [JsonPropertyName("tags")]
        public string TagsText { get; init; } = "";
        public int PageCount { get; init; } = 10;

        /// <summary>
        /// Tags is derived from TagsText, whose key is "tags", and must stay out of the JSON so
        /// that the two don't claim the same key.
        /// </summary>
        [JsonIgnore]
        public IReadOnlyList<string> Tags { get; private set; } = [];

        public override void OnAfterDeserialize() => Tags = Comma.Codes(TagsText);
    }

    [Fact]
    public void Every_key_is_read_and_values_are_derived_from_the_inside_out()
    {
        var shelf = RecordJson.Read<Shelf>(
            """{"code":"a","left_count":3,"unit_kind":4,"isPickup":true,"unknown":{"x":[1]},"books":[{"tags":"x,,y"},{"tags":"z","page_count":2}],"book_count":9}"""
        );

        Assert.Equal(("a", 3, UnitEnum.KIND.Magic, true), (shelf.Code, shelf.LeftCount, shelf.UnitKind, shelf.IsPickup));
        Assert.Equal([10, 2], shelf.Books.Select(book => book.PageCount));
        // "x,,y" and "z" join to four entries, the empty one included.
        Assert.Equal(["x", "", "y", "z"], shelf.AllTags);
        Assert.Null(shelf.Maybe);
    }

    /// <summary>
    /// An explicit null acts like a missing key, even for properties that can't hold null.
    /// </summary>
    [Theory]
    [InlineData("{}")]
    [InlineData("""{"code":null,"left_count":null,"unit_kind":null,"isPickup":null,"first":null,"books":null}""")]
    public void Missing_keys_and_nulls_leave_the_constructors_values(string json)
    {
        var shelf = RecordJson.Read<Shelf>(json);

        Assert.Equal(("", -1, UnitEnum.KIND.Blow, false), (shelf.Code, shelf.LeftCount, shelf.UnitKind, shelf.IsPickup));
        Assert.Equal(10, shelf.First.PageCount);
        Assert.Empty(shelf.Books);
    }

    [Fact]
    public void A_record_that_is_filled_in_place_keeps_what_the_document_lacks()
    {
        var config = new SystemConfig();
        config.SetBgmVolume(10);
        config.SetSeVolume(20);

        RecordJson.Fill(config, """{"_seVolume":30,"_isPreloadSealAsset":true,"_isPreloadSealAsset2":false}""");

        // The volume of 10 stays because the document doesn't name it. The preload setting follows
        // the key ending in 2, not the one without it, which is true here.
        Assert.Equal((10, 30, false), (config.BgmVolume, config.SeVolume, config.IsPreloadSealAsset));
    }

    [Fact]
    public void Only_the_keys_are_written_in_declared_order()
    {
        var shelf = new Shelf { Code = "棚", Books = [new Book { TagsText = "x" }] };

        // Null properties such as Never and Maybe are omitted, defaults are written, and the
        // Japanese character isn't escaped.
        Assert.Equal(
            """{"code":"棚","left_count":-1,"unit_kind":1,"isPickup":false,"first":{"tags":"","page_count":10},"books":[{"tags":"x","page_count":10}]}""",
            RecordJson.Write(shelf)
        );
    }
}
