namespace Tarvo.Data.Master;

/// <summary>The filter set of one list.</summary>
public sealed class FilterMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";

    [JsonPropertyName("category")]
    public string CategoryText { get; init; } = "";

    /// <summary>The list that the set belongs to; the unit list if the text names no valid one.</summary>
    [JsonIgnore]
    public FilterSortEnum.FILTER_TARGET_CATEGORY Category { get; private set; }

    public override void OnAfterDeserialize() =>
        Category = System
            .Enum.GetValues<FilterSortEnum.FILTER_TARGET_CATEGORY>()
            .FirstOrDefault(c => c.GetValue<string>("CATEGORY") == CategoryText);
}
