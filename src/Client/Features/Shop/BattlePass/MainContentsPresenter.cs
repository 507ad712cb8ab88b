using Mirel.Engine;
using R3;
using Tarvo.Core.Component;
using Tarvo.Data;

namespace Tarvo.Presenter.BattlePass;

/// <summary>The courses of a pass below each other. They scroll together, so that a level's rewards stay in one column.</summary>
public sealed class MainContentsPresenter : BattlePassPresenter
{
    readonly VerticalGroup _column = Ui.Column().Gap(28);
    readonly List<CoursePresenter> _courses = [];
    bool _isFollowing;

    public MainContentsPresenter() => _column.Object.Add(this);

    public void Initialize()
    {
        var masters = _sceneModel.BattlePassCourseMasters;
        _courses.AddRange(masters.Select(_ => ObjectTemplate.Of<CoursePresenter>().Copy(_column).Get<CoursePresenter>()!));
        Stage.Arrange(Object);
        foreach (var (course, master) in _courses.Zip(masters))
        {
            course.Initialize(master);
            course.UpdatePosition(_sceneModel.Level);
        }
        foreach (var list in _courses.Select(static course => course.List))
        {
            PointerTrigger
                .Of(list.Object)
                .WentDown.Subscribe(_ => _courses.ForEach(static course => course.List.ScrollRect!.StopMovement()));
            list.ScrollRect!.Moved.Subscribe(_ => Follow(list));
        }
    }

    public void UpdateCourses() => _courses.ForEach(static course => course.UpdateCourse());

    /// <summary>Whichever list moves leads, by drag or by wheel; the others give up their own glide.</summary>
    void Follow(InfiniteScroll leader)
    {
        if (_isFollowing)
            return;
        _isFollowing = true;
        var offset = leader.ScrollRect!.NormalizedPosition.X;
        foreach (var list in _courses.Select(static course => course.List))
            if (Math.Abs(list.ScrollRect!.NormalizedPosition.X - offset) > 1e-5f)
            {
                list.ScrollRect.StopMovement();
                list.MovePos(offset);
            }
        _isFollowing = false;
    }
}
