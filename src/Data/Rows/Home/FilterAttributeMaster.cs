namespace Tarvo.Data.Master;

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

    /// <summary>The available values; one empty value if there are none.</summary>
    [JsonIgnore]
    public IReadOnlyList<string> Values => ValuesText.Split(',');
}
