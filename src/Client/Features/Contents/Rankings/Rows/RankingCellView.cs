/*
 * Fills one row of a ranking with a rank, a name and a value whose wording depends on the
 * ranking's kind. Initialize has to come first: it keeps the kind that SetRanking later reads to
 * choose the unit, and it puts placeholders into the labels until a ranking arrives. The party
 * button only passes its clicks on, so the owner of the row decides what they do and whether the
 * button is shown.
 */
using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Shared;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.View;

/// <summary>A ranked player in the list, with the button that shows their parties.</summary>
public sealed class RankingCellView : RankedPlayerView
{
    readonly CustomButton _partyButton = Ui.Secondary("編成", size: 26);
    Kind _kind;

    public RankingCellView() => _end.Put(_partyButton.Sized(144, 72));

    public Observable<Unit> OnClickPartyButtonAsObservable => _partyButton.Clicked;

    public void Initialize(Kind kind)
    {
        SetKind(_kind = kind);
        _rankingLabel.Text = _nameLabel.Text = _valueLabel.Text = _difficultyLabel.Text = RankingTexts.Placeholder;
        _difficultyLabel.Object.Active = kind is Kind.MaxScoreAllOutBattle or Kind.TotalScoreAllOutBattle;
        SetRankIcon(0);
    }

    /// <param name="maxLevel">The last floor of a tower.</param>
    /// <param name="questDifficulty">That of an all-out score.</param>
    public void SetRanking(RankingDTO rankingDTO, int maxLevel, string? questDifficulty)
    {
        (_rankingLabel.Text, _nameLabel.Text) = ($"{rankingDTO.Rank} 位", rankingDTO.PlayerName);
        SetRankIcon(rankingDTO.Rank);
        _difficultyLabel.Text = questDifficulty ?? RankingTexts.Placeholder;
        var value = RankingTexts.Grouped(rankingDTO.Value);
        // Depends on the kind kept by Initialize. A tower shows its level instead of the value,
        // and a tournament counts from 1, so a value of 2 reads "3 Ｒ".
        _valueLabel.Text = _kind switch
        {
            Kind.TowerProcess => RankingTexts.Floor(rankingDTO.Level, maxLevel),
            Kind.Tournament => $"{rankingDTO.Value + 1} Ｒ",
            Kind.TotalPower => value,
            Kind.MiniGameThree or Kind.MiniGameThreeDaily => $"{value} pt",
            _ => $"{value} Pt",
        };
    }

    public void SetActivePartyButton(bool isActive) => _partyButton.Object.Active = isActive;
}
