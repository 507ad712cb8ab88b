/*
 * Builds a list of passive abilities and serves it in pages. Initialize fills the list, either
 * with the abilities that share a tag with the given seal or, without a seal, with those in the
 * tag dictionary that have a master. The paging methods only move the page number, which observers
 * follow, and GetPageItems cuts a slice from the list.
 */
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The links that a seal can be part of, or all links, page by page.</summary>
public sealed class LinkEffectListDialogModel : BaseModel
{
    public const int LIMIT_PER_PAGE = 50;

    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    readonly ReactiveProperty<int> _currentPage = new(0);
    IReadOnlyList<PassiveAbilityMaster> _filteredPassiveAbilityMasters = [];

    public SealDTO? TargetSeal { get; private set; }
    public int AbilityTotalCount => _filteredPassiveAbilityMasters.Count;
    /// <summary>
    /// Rounds up: 50 links give 1 page, 51 give 2, and none give 0.
    /// </summary>
    public int MaxPage => (AbilityTotalCount + LIMIT_PER_PAGE - 1) / LIMIT_PER_PAGE;

    /// <summary>Counted from 0.</summary>
    public int CurrentPage => _currentPage.Value;
    public Observable<int> CurrentPageObservable => _currentPage;

    /// <param name="targetSeal">Null for all links.</param>
    public void Initialize(SealDTO? targetSeal)
    {
        TargetSeal = targetSeal;
        SetupPageData();
    }

    void SetupPageData()
    {
        if (TargetSeal is { } seal)
        {
            // One shared tag is enough for a match; a seal without tags gets an empty list.
            var tags = (seal.TagMasterDic?.Values ?? []).Select(static tag => tag.Code).ToHashSet();
            var codes = _passiveAbilityMasterModel
                .PassiveAbilityTagDic.Values.Where(row => tags.Contains(row.TagCode))
                .Select(static row => row.PassiveAbilityCode)
                .ToHashSet();
            _filteredPassiveAbilityMasters =
            [
                .. _passiveAbilityMasterModel
                    .PassiveAbilityMasters.Where(master => codes.Contains(master.Code))
                    .DistinctBy(static m => m.Code),
            ];
        }
        else
            _filteredPassiveAbilityMasters =
            [
                .. _passiveAbilityMasterModel
                    .PassiveAbilityTagDicWithAbilityCodeAsPriKey.Keys.Select(_passiveAbilityMasterModel.GetMaster)
                    .OfType<PassiveAbilityMaster>(),
            ];
        // Set after the list is replaced, so observers of the page read the new links.
        _currentPage.Value = 0;
    }

    public IReadOnlyList<PassiveAbilityMaster> GetPageItems(int index) =>
        [.. _filteredPassiveAbilityMasters.Skip(index * LIMIT_PER_PAGE).Take(LIMIT_PER_PAGE)];

    /// <summary>
    /// Stops at the last page; the inner Max keeps an empty list at page 0 instead of -1.
    /// </summary>
    public void PageCountUp() => _currentPage.Value = Math.Min(CurrentPage + 1, Math.Max(0, MaxPage - 1));

    public void PageCountDown() => _currentPage.Value = Math.Max(CurrentPage - 1, 0);
}
