/*
 * Lays out the player's rank and score side by side over a card and a background that depends on
 * the border reached. Initialize comes first, since it sets the caption and unit for the kind as
 * well as the dashes; SetPlayerData then replaces just the two numbers. The background is set
 * separately through SetRankingBG, so it doesn't depend on either call.
 */
using Tarvo.Data.Container;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.View;

/// <summary>The player's rank and score over the whole period, in the colour of the ranking border.</summary>
public sealed class MyRankingOverallView : BaseView
{
    [Inject]
    readonly RankingShareAssets _rankingShareAssets;

    readonly Image _rankingBg = new() { TakesHits = false };
    readonly Label _rankingValueLabel = Ui.Text(Type.GreatNumber with { Size = 84 });
    readonly Label _scoreTypeLabel = Ui.Text(Type.Small);
    readonly Label _scoreValueLabel = Ui.Text(Type.GreatNumber);
    readonly Label _scoreUnitLabel = Ui.Text(Type.Heading);

    public MyRankingOverallView()
    {
        var row = Ui.Row(
            Ui.Column(Ui.Text(Type.Small, "総合順位"), Ui.Row(_rankingValueLabel, Ui.Text(Type.Heading, "位")).Gap(0).High(100))
                .Gap(0)
                .Wide(400),
            Ui.Column(_scoreTypeLabel, Ui.Row(_scoreValueLabel, _scoreUnitLabel).Gap(0).High(100)).Gap(0).Wide(560)
        );
        // The three layers share one area, so their order matters: the card lies at the back, then
        // the border's background, then the texts.
        foreach (var layer in (Component[])[Ui.Card(), _rankingBg, row])
            this.Put(layer.Placed(static place => place.Stretch()));
        this.Sized(1116, 210);
    }

    /// <summary>Shows dashes, as for a player without a rank.</summary>
    public void Initialize(Kind kind)
    {
        _rankingValueLabel.Text = _scoreValueLabel.Text = "- ";
        _scoreTypeLabel.Text = kind is Kind.MiniGameThree or Kind.MiniGameThreeDaily ? "最大獲得スコア" : RankingTexts.CaptionOf(kind);
        _scoreUnitLabel.Text = kind switch
        {
            Kind.TowerProcess => "階",
            Kind.Tournament => "Ｒ",
            Kind.TotalPower or Kind.CollectionBook => "",
            _ => "pt",
        };
    }

    /// <summary>
    /// Relies on Initialize having set the unit for the same kind. A maxLevel of 0 switches off the
    /// check for the top of the tower. With a maxLevel of 50, a tower score of 51 reads "最上"
    /// followed by the unit "階", while 50 is still shown as a number. Tournament scores are shown
    /// one higher than stored, so 4 appears as 5.
    /// </summary>
    public void SetPlayerData(DairyRankingDTO rankingDTO, Kind kind, int maxLevel)
    {
        var score = rankingDTO.Score;
        _rankingValueLabel.Text = $"{rankingDTO.Rank} ";
        _scoreValueLabel.Text =
            kind == Kind.TowerProcess && maxLevel != 0 && score > maxLevel
                ? "最上"
                : $"{RankingTexts.Grouped(kind == Kind.Tournament ? score + 1 : score)} ";
    }

    /// <param name="index">The index of the player's border; -1 for none.</param>
    public void SetRankingBG(int index) =>
        _rankingBg.Object.Active = (_rankingBg.Sprite = _rankingShareAssets.GetRankingBorderBg(index)) is not null;
}
