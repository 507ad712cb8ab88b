using Tarvo.Core.Component;
using Tarvo.Presenter.BattlePass;

namespace Tarvo.View.BattlePass;

/// <summary>The courses, one below the other. They scroll together, so that a level's rewards stay in one column.</summary>
public sealed class MainContentsView : BaseView
{
    static readonly ObjectTemplate _coursePrefab = ObjectTemplate.Of<CoursePresenter>();
    readonly VerticalGroup _column = Ui.Column().Gap(28);
    InfiniteScroll[] _infiniteScrolls = [];
    bool _isFollowing;

    public MainContentsView() => _column.Object.Add(this);

    /// <returns>The courses at their final size, still empty.</returns>
    public IReadOnlyList<CoursePresenter> CreateCourses(int count)
    {
        CoursePresenter[] courses =
        [
            .. Enumerable.Range(0, count).Select(_ => vInstantiate(_coursePrefab, _column).Get<CoursePresenter>()!),
        ];
        _infiniteScrolls = [.. courses.Select(static course => course.List)];
        Stage.Arrange(Object);
        return courses;
    }

    /// <summary>Call it once the courses have been filled and scrolled to where they begin.</summary>
    public void ScrollTogether()
    {
        foreach (var list in _infiniteScrolls)
        {
            PointerTrigger
                .Of(list.Object)
                .WentDown.Subscribe(_ => Array.ForEach(_infiniteScrolls, static each => each.ScrollRect!.StopMovement()));
            list.ScrollRect!.Moved.Subscribe(_ => Follow(list));
        }
    }

    /// <summary>Makes the other lists follow the one that moves, by drag or by wheel, and stops their own movement.</summary>
    void Follow(InfiniteScroll leader)
    {
        if (_isFollowing)
            return;
        _isFollowing = true;
        var offset = leader.ScrollRect!.NormalizedPosition.X;
        foreach (var list in _infiniteScrolls.Where(list => Math.Abs(list.ScrollRect!.NormalizedPosition.X - offset) > 1e-5f))
        {
            list.ScrollRect!.StopMovement();
            list.MovePos(offset);
        }
        _isFollowing = false;
    }
}
