/*
 * Fills the view with the points, then starts the base class's animation, which destroys the
 * object at its end, so each hit needs a new copy.
 */
using Tarvo.View.MiniGame;
using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.Presenter.MiniGame;

/// <summary>The points of a hit.</summary>
public sealed class FloatScoreTextPresenter : FloatingPresenter
{
    readonly FloatScoreTextView _view = new();

    public FloatScoreTextPresenter() => _view.Object.Add(this);

    public void Initialize(long score, SCORE_COLOR_TYPE colorType)
    {
        _view.Initialize(score, colorType);
        Float("ScoreTextFloating", new(-30, 150));
    }
}
