/*
 * Holds the category, scene, sort order, chosen filters and search word of one list in a form that
 * can be written to JSON and read back. When loading, the serializer calls the parameterless
 * constructor and then fills the properties through their setters. Code that makes a new setting
 * uses the other constructor, which starts with no filters and an empty search word.
 */
using System.Text.Json.Serialization;
using Mirel.MVRP;
using Tarvo.Data.Json;

namespace Tarvo.Data;

/// <summary>The player's filter and sort order for one list, saved on the device.</summary>
public sealed class FilterSortSetting : Record
{
    [JsonConstructor]
    public FilterSortSetting() { }

    public FilterSortSetting(
        FilterSortEnum.FILTER_TARGET_CATEGORY category,
        SceneCodes sceneCode,
        FilterSortEnum.SORT_KIND sortKind,
        bool orderByDescending
    )
    {
        Category = category;
        SceneCode = sceneCode;
        SortKind = sortKind;
        OrderByDescending = orderByDescending;
    }

    public FilterSortEnum.FILTER_TARGET_CATEGORY Category { get; set; }

    /// <summary>
    /// The explicit JSON names tie saved data to these strings, so changing one would orphan values
    /// already stored under it.
    /// </summary>
    [JsonPropertyName("sceneCode")]
    public SceneCodes SceneCode { get; set; }

    [JsonPropertyName("selectedFilters")]
    public List<FilterElement> SelectedFilters { get; set; } = [];

    [JsonPropertyName("sortKind")]
    public FilterSortEnum.SORT_KIND SortKind { get; set; }

    [JsonPropertyName("orderByDescending")]
    public bool OrderByDescending { get; set; }

    [JsonPropertyName("searchWord")]
    public string SearchWord { get; set; } = "";

    /// <summary>One chosen value of a filter.</summary>
    public sealed class FilterElement : Record
    {
        [JsonConstructor]
        public FilterElement() { }

        public FilterElement(FilterSortEnum.FILTER_KIND kind, string element)
        {
            Kind = kind;
            Element = element;
        }

        public FilterSortEnum.FILTER_KIND Kind { get; set; }
        public string Element { get; set; } = "";
    }
}
