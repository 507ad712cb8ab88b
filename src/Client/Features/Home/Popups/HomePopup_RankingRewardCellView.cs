/*
 * Lays out a card with the ranking's name and the rank on the left, and a grid of reward icons
 * above the title on the right. The cell's presenter sets the texts, switches the title on or off,
 * and calls CreateIcon for each reward.
 */
using Tarvo.Art;
using Tarvo.Presenter.Shared;

namespace Tarvo.View.Home;

/// <summary>The player's rank in a ranking next to its rewards, with a title below them.</summary>
public sealed class HomePopup_RankingRewardCellView : BaseView
{
    /// <summary>
    /// A fifth icon starts the second row.
    /// </summary>
    const int IconsInRow = 4;

    static readonly ObjectTemplate _scrollItem = ObjectTemplate.Of<RewardListIconPresenter>();

    readonly Label _rankingKindText = Ui.Text(Type.Heading);
    readonly Label _rankingText = Ui.Text(Type.GreatNumber with { Color = Palette.CoralDeep });
    readonly GridGroup _scrollContent = Ui.Grid(IconsInRow, RewardListIconPresenter.Width, RewardListIconPresenter.Height, 4);
    readonly SceneObject _title;

    public HomePopup_RankingRewardCellView(SceneObject title)
    {
        // The presenter makes the title's object; the view only places it and switches it.
        _title = title;
        var place = Ui.Column(_rankingKindText, _rankingText).Wide(320);
        Ui.Card().Holding(Ui.Row(place, Ui.Column(_scrollContent, title).Grow()).Gap(24)).Object.Add(this);
    }

    public void SetRanking(string kind, int ranking) => (_rankingKindText.Text, _rankingText.Text) = (kind, $"{ranking}位");

    public void SetTitleActive(bool isActive) => _title.Active = isActive;

    public RewardListIconPresenter CreateIcon() => _scrollItem.Copy<RewardListIconPresenter>(_scrollContent);
}
