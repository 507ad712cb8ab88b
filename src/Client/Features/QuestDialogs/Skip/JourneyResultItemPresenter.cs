/*
 * Adds a unit's picture to a result row and leaves the rewards, number and experience to the base
 * class.
 */
using SkiaSharp;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>The rewards that one unit has brought from a journey.</summary>
public sealed class JourneyResultItemPresenter : SkipResultItemPresenter
{
    readonly JourneyResultItemView _view;

    public JourneyResultItemPresenter()
        : this(new JourneyResultItemView()) { }

    /// <summary>
    /// Base class and field share one view, so both fill the same row.
    /// </summary>
    JourneyResultItemPresenter(JourneyResultItemView view)
        : base(view) => _view = view;

    public void Initialize(
        UnitMaster unitMaster,
        IReadOnlyList<RewardItem2DTO> rewardItems,
        int num,
        int exp,
        bool isGreatSuccess,
        SKColor greatSuccessColor
    )
    {
        // Not awaited, so the rewards don't wait for the picture.
        _view.SetUnitIcon(unitMaster).Forget();
        InitializeForJourney(rewardItems, num, exp, isGreatSuccess, greatSuccessColor);
    }
}
