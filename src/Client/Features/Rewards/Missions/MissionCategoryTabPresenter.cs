/*
 * Connects a category of missions to its tab view. The owner calls Initialize once the tab exists,
 * then listens to ClickTabObservable and sets the badge, check mark and lock from outside. While
 * the lock is on, its button covers the toggle, so a tap shows a toast instead of selecting the
 * tab.
 */
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>The tab of a category of missions, or of a panel.</summary>
public sealed class MissionCategoryTabPresenter : BasePresenter
{
    readonly MissionCategoryTabView _view = new();
    MissionCategoryMaster? _category;

    public MissionCategoryTabPresenter()
    {
        _view.Object.Add(this);
        _view.LockButtonObservable.Subscribe(_ => Utility.ShowToast("前提のパネルミッションをクリアすると解放されます", Object.Id, .5f));
    }

    public bool IsLock { get; private set; }

    /// <summary>Sent when the tab is selected.</summary>
    public Observable<MissionCategoryMaster> ClickTabObservable =>
        _view.ToggleObservable.Where(static isOn => isOn).Select(_ => _category).OfType<MissionCategoryMaster?, MissionCategoryMaster>();

    public void Initialize(MissionCategoryMaster category, ToggleGroup group, bool isOn)
    {
        _category = category;
        _view.Initialize(category.Name, group, isOn);
        if (category.Kind == Data.Enum.Shared.MissionEnum.CATEGORY_KIND.Seal)
            _view.SetArt(category.TabAssetName).Forget();
    }

    /// <summary>
    /// Keeps IsLock and the visible lock in step.
    /// </summary>
    public void SetLock(bool isLock) => _view.SetLock(IsLock = isLock);

    public void SetDone(bool isDone) => _view.SetDone(isDone);

    public void UpdateAchieve(bool isAchieved) => _view.SetAttention(isAchieved);

    /// <summary>
    /// Unlike the initial state passed to Initialize, a change made here is reported through
    /// ClickTabObservable.
    /// </summary>
    public void SetToggleOn(bool isOn) => _view.SetToggleOn(isOn);

    public async Task OpenTabAsync()
    {
        // The lock mark is a child of the lock button, so unlocking first would hide the
        // animation.
        await _view.PlayOpen();
        SetLock(false);
    }
}
