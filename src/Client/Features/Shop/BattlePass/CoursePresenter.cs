/*
 * Groups a course's rewards by level, feeds the groups to a recycling list, and shows one featured
 * group in a separate cell. Initialize comes first and only once, since it creates the cells and
 * subscribes to them. When scrolling gives a cell another level, its CurrentLevel changes and the
 * featured cell is chosen anew. UpdateCourse redraws states and the purchase button without
 * touching the groups.
 */
using Tarvo.Core.Component;
using Tarvo.View.BattlePass;

namespace Tarvo.Presenter.BattlePass;

/// <summary>A course: a cell for each level with rewards, and beside them the next featured level.</summary>
public sealed class CoursePresenter : BattlePassPresenter
{
    readonly LevelCellPresenter _pickUpLevelCellPresenter = new();
    readonly List<LevelCellPresenter> _levelCellPresenters = [];
    readonly CourseView _view;
    /// <summary>
    /// Ascending by level, and no group is empty, so group[0] can be read for the level.
    /// </summary>
    List<BattlePassRewardItemMaster[]> _levelGroups = [];
    bool _isPaid;

    public CoursePresenter()
    {
        _view = new(_pickUpLevelCellPresenter.Hidden());
        _view.Object.Add(this);
    }

    public InfiniteScroll List => _view.List;

    public void Initialize(BattlePassCourseMaster courseMaster)
    {
        _isPaid = courseMaster.IsPaid;
        _levelGroups =
        [
            .. _sceneModel
                .RewardsOf(courseMaster)
                .GroupBy(static row => row.Level)
                .OrderBy(static group => group.Key)
                .Select(static group => group.ToArray()),
        ];
        _view.SetTitle(courseMaster.Name, _isPaid);
        _view.OnPurchaseButtonClicked.Subscribe(_ => PurchasePaidPass());
        _pickUpLevelCellPresenter.Initialize(courseMaster);
        List.Fill(ObjectTemplate.Of<LevelCellPresenter>(), cell => _levelCellPresenters.Add(cell.Get<LevelCellPresenter>()!));
        foreach (var cell in _levelCellPresenters)
        {
            cell.Initialize(courseMaster);
            // Skips the value that is sent on subscribing, which is still 0 here. Subscribing
            // before UpdateItemData lets the first real levels through.
            cell.CurrentLevel.Skip(1).Subscribe(_ => UpdatePickUpLevelCellPresenter());
        }
        List.UpdateItemData(_levelGroups);
        UpdateCourse();
    }

    /// <summary>
    /// A level without rewards gives -1, which becomes 0 and moves to the first cell.
    /// </summary>
    public void UpdatePosition(int level) => List.MoveAt(Math.Max(0, _levelGroups.FindIndex(group => group[0].Level == level)));

    public void UpdateCourse()
    {
        _view.SetPurchaseButton(_isPaid, _sceneModel.CanBuyCourse);
        _levelCellPresenters.ForEach(static cell => cell.UpdateStates());
        _pickUpLevelCellPresenter.UpdateStates();
    }

    /// <summary>Shows the next featured level, or keeps the last one. The list's last two cells are at and beyond its edge.</summary>
    void UpdatePickUpLevelCellPresenter()
    {
        // With 12 as the highest level in any cell, levels above 10 qualify. The groups are
        // sorted, so Find returns the nearest featured one.
        var highest = _levelCellPresenters.Max(static cell => cell.CurrentLevel.Value);
        if (_levelGroups.Find(group => group[0].Level > highest - 2 && group[0].IsPickup) is not { } target)
            return;
        _pickUpLevelCellPresenter.Object.Active = true;
        _pickUpLevelCellPresenter.UpdateItem(target, 0);
    }
}
