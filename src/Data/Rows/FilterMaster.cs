namespace Tarvo.Data.Master;

/// <summary>The filter set of one list.</summary>
public sealed class FilterMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";

    [JsonPropertyName("category")]
    public string CategoryText { get; init; } = "";

    /// <summary>The list that the set belongs to; the unit list when the row names none that exists.</summary>
    [JsonIgnore]
    public FilterSortEnum.FILTER_TARGET_CATEGORY Category { get; private set; }

    public override void OnAfterDeserialize() =>
        Category = System
            .Enum.GetValues<FilterSortEnum.FILTER_TARGET_CATEGORY>()
            .FirstOrDefault(c => c.GetValue<string>("CATEGORY") == CategoryText);
}

/// <summary>One filter of a filter set.</summary>
public sealed class FilterAttributeMaster : Record
{
    public string Code { get; init; } = "";
    public string FilterCode { get; init; } = "";
    public int Order { get; init; }
    public FilterSortEnum.FILTER_KIND Kind { get; init; }
    public string Label { get; init; } = "";

    [JsonPropertyName("values")]
    public string ValuesText { get; init; } = "";

    /// <summary>The values on offer; one empty value when the row names none.</summary>
    [JsonIgnore]
    public IReadOnlyList<string> Values => ValuesText.Split(',');
}
