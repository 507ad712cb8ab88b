namespace Tarvo.Presenter;

/// <summary>The optional filters that each list offers.</summary>
public static class OtherFilterItems
{
    /// <param name="category">Which list: 0 and 3 hold units, 1 seals, 2 the seal album.</param>
    public static IReadOnlyList<string> Of(int category) =>
        category switch
        {
            0 or 3 => GetConvertedStringListFromOtherFilterItems<FilterSortEnum.UNIT_LIST_OTHER_FILTER_KIND>(),
            1 => GetConvertedStringListFromOtherFilterItems<FilterSortEnum.SEAL_LIST_OTHER_FILTER_KIND>(),
            2 => GetConvertedStringListFromOtherFilterItems<FilterSortEnum.SEAL_PICTORIAL_BOOK_OTHER_FILTER_KIND>(),
            _ => [],
        };

    /// <summary>Returns the names of the filters with the same values.</summary>
    static IReadOnlyList<string> GetConvertedStringListFromOtherFilterItems<T>()
        where T : struct, Enum =>
        [.. Enum.GetValues<T>().Select(static kind => ((FilterSortEnum.OTHER_FILTER)(int)(object)kind).ToString())];
}
