/*
 * Extends the ranking list dialog with a fixed tab for the top and a way to add more.
 * RankingBorderDialogPresenter creates a tab for each border and puts it into the fixed tab's
 * toggle group, which ties them together as one choice.
 */
using Tarvo.Presenter;
using Tarvo.Shared;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.View;

/// <summary>A ranking with a tab for its top and one for each border further down.</summary>
public sealed class RankingBorderDialogView : RankingListDialogView
{
    readonly CustomToggle _defaultRankingTab;

    public RankingBorderDialogView()
        : this(Ui.Tab("トップ").Wide(RankingBorderTabView.Width)) { }

    /// <summary>
    /// This second constructor exists because the same toggle must go to the base class and into
    /// the field, and a field can't be read in a base call.
    /// </summary>
    RankingBorderDialogView(CustomToggle defaultRankingTab)
        : base(new MyRankingBorderPresenter(new()), defaultRankingTab) => _defaultRankingTab = defaultRankingTab;

    public Observable<bool> OnDefaultRankingTabObservable => _defaultRankingTab.Changed;

    public ToggleGroup? RankingTabGroup => _defaultRankingTab.Group;

    public void Initialize(Kind kind, string prefixDialogTitle) =>
        _panel.Title = $"{prefixDialogTitle}{RankingTexts.WordOf(kind)}ランキング";

    /// <summary>
    /// Returns a copy that is in the tab row but still without text or group, so the caller must
    /// call Initialize on it.
    /// </summary>
    public RankingBorderTabPresenter CreateRankingBorderToggle() =>
        ObjectTemplate.Of<RankingBorderTabPresenter>().Copy<RankingBorderTabPresenter>(_rankingTabRoot);
}
