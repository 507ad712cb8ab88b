/*
 * Builds the panel from two standings, for the total and the best score, and a card for the next
 * reward below them. It keeps no record of its own: the presenter hands in the texts, the missing
 * points and the item, and the clicks of both standings are passed on as observables.
 */
using Tarvo.Art;
using Tarvo.Presenter;

namespace Tarvo.View.AllOutBattleChallenge;

/// <summary>A panel with both scores. It is aligned to the lower edge, since it is shorter without the next reward.</summary>
public sealed class AllOutBattleScoreBoardView : BaseView
{
    readonly Label _advertisementPointLabel = Ui.Text(Type.Number with { Size = 36 }, "", TextAlign.MiddleLeft);
    readonly ContentsRewardIconPresenter _rewardIcon = new();
    readonly Card _nextRewardObject;
    /// <summary>
    /// Both standings are created in the constructor because they take the badges, and a field
    /// initializer can't refer to another instance member.
    /// </summary>
    readonly StandingView _total;
    readonly StandingView _max;

    public AllOutBattleScoreBoardView()
    {
        (_total, _max) = (new("累計スコア", TotalBadge), new("最大スコア", MaxBadge));
        var missing = Ui.Column(Ui.Text(Type.Note, "累計スコアの目玉報酬まで"), _advertisementPointLabel)
            .Gap(2)
            .Aligned(LayoutAlign.MiddleLeft);
        _nextRewardObject = Ui.Card().Holding(Ui.Row(missing.Grow(), _rewardIcon.Sized(88, 88)), new Padding(28, 20, 12, 12)).High(116);
        _nextRewardObject.Tint = Palette.Gold.Light(.62f);
        var sheet = Ui.Panel("スコア")
            .Holding(Ui.Column(_total, Ui.Rule(464), _max, _nextRewardObject).Gap(20), new Padding(48, 48, 60, 44));
        this.With(new VerticalGroup { Align = LayoutAlign.LowerCenter }).Put(sheet).OnScreen(32, 360, 560, 684, LayoutAlign.LowerLeft);
    }

    /// <summary>
    /// Both badges have the same type. What tells them apart is the code of the points master that
    /// the presenter initializes each with.
    /// </summary>
    public BadgePresenter TotalBadge { get; } = new(BadgePresenter.BadgeType.AllOutBattle_NotReceivedRewardFromKind);
    public BadgePresenter MaxBadge { get; } = new(BadgePresenter.BadgeType.AllOutBattle_NotReceivedRewardFromKind);
    public Observable<Unit> TotalRewardButtonObservable => _total.RewardButtonObservable;
    public Observable<Unit> TotalRankingButtonObservable => _total.RankingButtonObservable;
    public Observable<Unit> MaxScoreRewardButtonObservable => _max.RewardButtonObservable;
    public Observable<Unit> MaxScoreRankingButtonObservable => _max.RankingButtonObservable;

    public void SetTexts(AllOutBattleDTO allOutBattleDto)
    {
        // In the record, Score and Rank without "Total" are those of the best score, so they go to
        // the lower standing.
        _total.SetTexts(StandingView.Written(allOutBattleDto.TotalScore), StandingView.Written(allOutBattleDto.TotalRank));
        _max.SetTexts(StandingView.Written(allOutBattleDto.Score), StandingView.Written(allOutBattleDto.Rank));
    }

    /// <summary>
    /// Takes the points still missing. Anything below 1 reads as all rewards received, while 1500
    /// is grouped, as in "1,500Pt".
    /// </summary>
    public void SetAdvertisementPoint(long advertisementPoint) =>
        _advertisementPointLabel.Text = advertisementPoint < 1 ? "全報酬獲得済み" : $"{advertisementPoint:N0}Pt";

    public void SetActiveNextRewardObject(bool isActive) => _nextRewardObject.Object.Active = isActive;

    public void SetRecommendRewardItemIcon(ItemMaster itemMaster)
    {
        // Undoes an earlier HideItemIcon, without which the new item would stay invisible.
        _rewardIcon.Object.Active = true;
        _rewardIcon.Initialize(itemMaster, 0, takesTaps: false);
    }

    public void HideItemIcon() => _rewardIcon.Object.Active = false;
}
