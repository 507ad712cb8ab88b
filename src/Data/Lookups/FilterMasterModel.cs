using System.Globalization;
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>What the lists can be filtered by.</summary>
public sealed class FilterMasterModel : MasterModel
{
    /// <summary>The value of the volume filter that stands for the seals of the Extra volume.</summary>
    public const string EXTRA_NUMBER_TEXT = "1001";

    /// <summary>The value of the volume filter that stands for the seals of the Collab volume.</summary>
    public const string COLLAB_NUMBER_TEXT = "1002";

    readonly MasterTable<FilterMaster> _masters;
    readonly MasterTable<FilterAttributeMaster> _attributeMasters;
    readonly MasterIndex<FilterSortEnum.FILTER_TARGET_CATEGORY, IReadOnlyList<FilterMaster>> _categoryMasterDic;
    IReadOnlyDictionary<string, List<FilterAttributeMaster>> _sortedAttributeMasters =
        new Dictionary<string, List<FilterAttributeMaster>>();

    public FilterMasterModel()
    {
        _masters = Table<FilterMaster>();
        _attributeMasters = Table<FilterAttributeMaster>();
        _categoryMasterDic = _masters.ByParent(r => r.Category);
        _attributeMasters.Then(Sort);
    }

    public IReadOnlyList<FilterMaster> Masters => _masters.Rows;
    public IReadOnlyList<FilterAttributeMaster> AttributeMasters => _attributeMasters.Rows;

    /// <summary>The filters of a list in the order in which they are shown.</summary>
    public IReadOnlyList<FilterAttributeMaster>? GetMasterByCategory(FilterSortEnum.FILTER_TARGET_CATEGORY category)
    {
        var master = _categoryMasterDic.Get(
            category,
            Miss.Error(
                "FilterMasterModel.GetMasterByCategory: category=",
                " のフィルターマスターが見つかりません\nNo row of the filter table names this list."
            )
        );
        if (master is null)
            return null;
        return _sortedAttributeMasters.TryGetValue(master[0].Code, out var attributes) ? attributes : [];
    }

    /// <summary>Whether a seal is of the chosen kind, which is named by its number or by its label among the filter's values.</summary>
    public bool IsOnFilter(
        IReadOnlyList<FilterAttributeMaster>? filterMasters,
        FilterSortEnum.FILTER_KIND kind,
        string element,
        SealMaster sealMaster
    )
    {
        if (!int.TryParse(element, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var chosen))
            chosen = filterMasters?.FirstOrDefault(r => r.Kind == kind)?.Values.ToList().IndexOf(element) ?? -1;
        return chosen == (int)sealMaster.Kind;
    }

    void Sort(IReadOnlyList<FilterAttributeMaster> attributes) =>
        _sortedAttributeMasters = attributes
            .OrderBy(r => r.Order)
            .GroupBy(r => r.FilterCode)
            .ToDictionary(filter => filter.Key, filter => filter.ToList());
}
