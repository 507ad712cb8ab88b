using System.Globalization;
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The filters of the lists.</summary>
public sealed class FilterMasterModel : MasterModel
{
    /// <summary>The volume filter's value for seals of the Extra volume.</summary>
    public const string EXTRA_NUMBER_TEXT = "1001";

    /// <summary>The volume filter's value for seals of the Collab volume.</summary>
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

    /// <summary>Returns a list's filters in display order.</summary>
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

    /// <summary>Whether a seal has the chosen property, given by its number or by its label among the filter's values.</summary>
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
