using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.View;

/// <summary>The player's own row above a ranking with borders. It can show a difficulty, and counts a tournament in floors.</summary>
public sealed class MyRankingBorderView : MyRankingView
{
    public override void Initialize(ProfileDTO profile, Kind kind)
    {
        base.Initialize(profile, kind);
        ShowDifficulty(null);
    }

    public void SetPlayerData(RankingDTO rankingDTO, Kind kind, int maxLevel, string? difficultyText)
    {
        SetPlayerData(rankingDTO, kind, maxLevel);
        ShowDifficulty(difficultyText);
    }

    protected override string RoundText(long? round)
    {
        _captionLabel.Text = RankingTexts.WordOf(Kind.Tournament);
        return round is null ? "- 階" : $"{Number(round)}階";
    }

    void ShowDifficulty(string? text) =>
        (_difficultyLabel.Text, _difficultyLabel.Object.Active) = (text ?? "", !string.IsNullOrEmpty(text));
}
