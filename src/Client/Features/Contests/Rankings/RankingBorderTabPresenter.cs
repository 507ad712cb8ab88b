/*
 * Links a tab to its border, so that a listener learns from each toggle event which border is
 * meant. Initialize must run before anyone subscribes, because it makes the view create its
 * toggle.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The tab of a border, named after its last place.</summary>
public sealed class RankingBorderTabPresenter : BasePresenter
{
    readonly RankingBorderTabView _view = new();
    ContentsRankingBorderMaster _border = null!;

    public RankingBorderTabPresenter() => _view.Object.Add(this);

    /// <summary>
    /// The border is read when an event arrives, not when the stream is subscribed to.
    /// </summary>
    public Observable<(bool IsOn, ContentsRankingBorderMaster Border)> OnBorderToggleObservable =>
        _view.OnBorderToggleObservable.Select(isOn => (isOn, _border));

    public void Initialize(ContentsRankingBorderMaster contentsRankingBorderMaster, bool isOn, ToggleGroup? toggleGroup)
    {
        _border = contentsRankingBorderMaster;
        _view.Initialize($"{_border.RankMax}", isOn, toggleGroup);
    }
}
