/*
 * Creates one course for each course master of the pass, fills it and moves it to the player's
 * level. The view links the scrolling of the courses only after that.
 */
using Tarvo.View.BattlePass;

namespace Tarvo.Presenter.BattlePass;

/// <summary>The courses of a pass, which open at the player's current level.</summary>
public sealed class MainContentsPresenter : BattlePassPresenter
{
    readonly MainContentsView _view = new();
    IReadOnlyList<CoursePresenter> _courses = [];

    public MainContentsPresenter() => _view.Object.Add(this);

    public void Initialize()
    {
        var masters = _sceneModel.BattlePassCourseMasters;
        _courses = _view.CreateCourses(masters.Count);
        // Pairs courses and masters by position.
        foreach (var (course, master) in _courses.Zip(masters))
        {
            course.Initialize(master);
            course.UpdatePosition(_sceneModel.Level);
        }
        // Comes last, so that setting each course's starting position doesn't move the others.
        _view.ScrollTogether();
    }

    public void UpdateCourses()
    {
        foreach (var course in _courses)
            course.UpdateCourse();
    }
}
