using Tarvo.Shared;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.View;

/// <summary>A ranked player in a list, with the button that shows their parties. Each kind of ranking formats the value itself.</summary>
public abstract class RankedCellView : RankedPlayerView
{
    readonly CustomButton _partyButton = Ui.Secondary("編成", size: 26);

    protected RankedCellView() => _end.Put(_partyButton.Sized(144, 72));

    protected Kind RankingKind { get; private set; }

    public Observable<Unit> OnClickPartyButtonAsObservable => _partyButton.Clicked;

    public virtual void Initialize(Kind kind)
    {
        SetKind(RankingKind = kind);
        _rankingLabel.Text = _nameLabel.Text = _valueLabel.Text = RankingTexts.Placeholder;
        SetRankIcon(0);
    }

    public void SetActivePartyButton(bool isActive) => _partyButton.Object.Active = isActive;

    protected void SetRow(RankingDTO rankingDTO, string value)
    {
        (_rankingLabel.Text, _nameLabel.Text, _valueLabel.Text) = ($"{rankingDTO.Rank} 位", rankingDTO.PlayerName, value);
        SetRankIcon(rankingDTO.Rank);
    }
}
