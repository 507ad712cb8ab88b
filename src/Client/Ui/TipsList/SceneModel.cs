using Tarvo.Model.Master;

namespace Tarvo.Model.TipsList;

/// <summary>The player's page in the list of tips. The menu resets it before each visit.</summary>
public sealed class SceneModel : BaseModel
{
    public const int MIN_PAGE_COUNT = 0;

    [Inject]
    readonly TipsMasterModel _tipsMasterModel;

    readonly Signal<int> _changeTips = new();

    public int PageCount { get; private set; }
    public int MaxPageCount { get; private set; }
    public bool IsInitialized { get; private set; }
    public bool IsMin => PageCount == MIN_PAGE_COUNT;
    public bool IsMax => MaxPageCount == PageCount + 1;

    /// <summary>Sends the new page.</summary>
    public R3.Observable<int> ChangeTipsCommand => _changeTips;

    public void Initialize()
    {
        MaxPageCount = _tipsMasterModel.WithInPeriodTipsMasters.Count;
        if (PageCount >= MaxPageCount)
            PageCount = MIN_PAGE_COUNT;
        IsInitialized = true;
    }

    public void ResetInitializedFlag() => (IsInitialized, PageCount) = (false, MIN_PAGE_COUNT);

    public void IncrementPage() => GoTo(PageCount + 1);

    public void DecrementPage() => GoTo(PageCount - 1);

    /// <summary>Continues at the other end. Does nothing if there are no tips.</summary>
    void GoTo(int page)
    {
        if (MaxPageCount == 0)
            return;
        PageCount = (page + MaxPageCount) % MaxPageCount;
        _changeTips.Send(PageCount);
    }
}
