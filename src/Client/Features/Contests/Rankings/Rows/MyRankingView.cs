/*
 * Draws the player's own row as a gold card with a tag at its right end. Initialize and
 * SetPlayerData both go through Show, without an entry for the dashes and with one for the real
 * values, so both states are formatted in one place.
 */
using Tarvo.Art;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.View;

/// <summary>The player's own row above a ranking.</summary>
public class MyRankingView : RankedPlayerView
{
    public MyRankingView()
    {
        (_card.Chosen, _card.Tint) = (true, Palette.Gold.Light(.5f));
        _end.Put(Ui.Text(Type.Tag with { Size = 26, Plate = Palette.CoralDeep }, "あなた"));
    }

    /// <summary>Shows dashes, as for a player without a rank.</summary>
    public virtual void Initialize(ProfileDTO profile, Kind kind)
    {
        // Comes before Show, because an override of RoundText may replace the caption that is set
        // here.
        SetKind(kind);
        _nameLabel.Text = profile.PlayerName;
        Show(null, kind, 0);
    }

    public void SetPlayerData(RankingDTO rankingDTO, Kind kind, int maxLevel) => Show(rankingDTO, kind, maxLevel);

    void Show(RankingDTO? row, Kind kind, int maxLevel)
    {
        SetRankIcon(row?.Rank ?? 0);
        _rankingLabel.Text = RankText(row?.Rank);
        // A tournament's value is one less than the round shown: 4 becomes "5 Ｒ". Without a row
        // the sum stays null, which gives "- Ｒ".
        _valueLabel.Text = kind switch
        {
            Kind.TowerProcess => row is null ? "- 階" : RankingTexts.Floor(row.Level, maxLevel),
            Kind.TotalPower => Number(row?.Value),
            Kind.Tournament => RoundText(row?.Value + 1),
            _ => $"{Number(row?.Value)} pt",
        };
    }

    protected static string Number(long? value) => value is { } known ? RankingTexts.Grouped(known) : "-";

    static string RankText(int? rank) => rank is null ? "- 位" : $"{rank} 位";

    protected virtual string RoundText(long? round) => $"{Number(round)} Ｒ";
}
