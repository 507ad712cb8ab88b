using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The player's value and rank in one category of a contest, with buttons for its rewards and its ranking.</summary>
public sealed class StandingView : BaseView
{
    readonly Label _valueText = Ui.Text(Type.GreatNumber with { Size = 48 }, "-", TextAlign.MiddleRight);
    readonly Label _rankText = Ui.Text(Type.Number with { Color = Palette.CoralDeep }, "-", TextAlign.MiddleRight);
    readonly CustomButton _rankingButton = Ui.Secondary("ランキング", Sign.Podium, 26);

    public StandingView(string name, BadgePresenter rewardBadge, bool isRanked = true)
    {
        var rank = Ui.Row(_rankText, Ui.Text(Type.Caption, "位")).Gap(6);
        var lines = Ui.Column(
            Ui.Field(name, rank.Hidden(!isRanked)).FillAcross().High(36),
            // Without a ranking button, the reward button's badge is right below the value, so keep some distance.
            Ui.Row(_valueText.Grow().High(52)).Padded(new Padding(0, isRanked ? 0 : 36, 0, 0)).FillAcross(),
            Ui.Row(RewardButton.Marked(rewardBadge).Grow().High(64), _rankingButton.Grow().High(64).Hidden(!isRanked))
                .Gap(28)
                .Padded(new Padding(0, 0, 10, 4))
                .FillAcross()
        );
        this.With(new VerticalGroup()).Put(lines.Gap(6).FillAcross()).FillAcross();
    }

    public CustomButton RewardButton { get; } = Ui.Gold("報酬", Sign.Gift, 26);
    public Observable<Unit> RewardButtonObservable => RewardButton.Clicked;
    public Observable<Unit> RankingButtonObservable => _rankingButton.Clicked;

    /// <summary>Formats a number. 0 becomes a dash.</summary>
    public static string Written(long number) => number == 0 ? "-" : $"{number:N0}";

    public void SetTexts(string value, string rank) => (_valueText.Text, _rankText.Text) = (value, rank);
}
