using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.View;

/// <summary>The texts for each kind of ranking.</summary>
public static class RankingTexts
{
    public const string Placeholder = "-----";

    /// <summary>The name of the ranked value in the titles of the border dialog and the calendar.</summary>
    public static string WordOf(Kind kind) =>
        kind switch
        {
            Kind.AccumulatedPoints => "ポイント",
            Kind.AccumulatedDamage => "ダメージ",
            Kind.TowerProcess or Kind.Tournament => "到達階数",
            Kind.MaxScoreAllOutBattle => "最大スコア",
            Kind.TotalScoreAllOutBattle => "累計スコア",
            _ => "",
        };

    /// <summary>The caption above a value.</summary>
    public static string CaptionOf(Kind kind) =>
        kind switch
        {
            Kind.CollectionBook => "コレクターランク",
            Kind.TotalPower => "総戦力",
            Kind.Tournament => "到達Ｒ数",
            Kind.MiniGameThree or Kind.MiniGameThreeDaily => "獲得スコア",
            _ => WordOf(kind),
        };

    public static string NoDataOf(Kind kind) =>
        kind == Kind.TowerProcess ? "※ランキングの集計は1日1回5:10頃に行われます" : "※ランキングの参加者がいません";

    /// <param name="maxLevel">0 for a tower without a top.</param>
    public static string Floor(int level, int maxLevel) => maxLevel != 0 && level > maxLevel ? "最上階" : $"{level} 階";

    public static string Grouped(long value) => value.ToString("N0", System.Globalization.CultureInfo.InvariantCulture);
}
