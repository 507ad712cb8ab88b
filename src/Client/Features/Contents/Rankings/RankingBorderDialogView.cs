/*
 * Extends the shared ranking list with a tab for the top and, through CreateRankingBorderToggle,
 * one for each border its presenter asks for.
 */
using Mirel.Engine;
using R3;
using Tarvo.Shared;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.View;

/// <summary>A ranking with a tab for its top and one for each border further down.</summary>
public sealed class RankingBorderDialogView : RankingListDialogView
{
    const float TabWidth = 200;

    readonly CustomToggle _defaultRankingTab;

    /// <summary>
    /// The tab is made here because the base constructor and the field must receive the same one.
    /// </summary>
    public RankingBorderDialogView()
        : this(Ui.Tab("トップ").Wide(TabWidth)) { }

    RankingBorderDialogView(CustomToggle defaultRankingTab)
        : base(new MyRankingBorderView(), defaultRankingTab) => _defaultRankingTab = defaultRankingTab;

    public Observable<bool> OnDefaultRankingTabObservable => _defaultRankingTab.Changed;

    public void Initialize(Kind kind, string prefixDialogTitle) =>
        _panel.Title = $"{prefixDialogTitle}{RankingTexts.WordOf(kind)}ランキング";

    /// <returns>The changes of the new tab.</returns>
    public Observable<bool> CreateRankingBorderToggle(int lastRank)
    {
        var tab = Ui.Tab($"{lastRank}位").Wide(TabWidth);
        _rankingTabRoot.Put(tab);
        // Sharing the top tab's group makes the tabs exclusive, so turning one on turns the
        // previous one off.
        tab.Group = _defaultRankingTab.Group;
        return tab.Changed;
    }
}
