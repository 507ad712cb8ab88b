/*
 * Describes a ranking, its period and the labels that go with its kind. The labels are attributes
 * on the members of KIND, while the row stores the kind as an int that is cast where it is needed.
 * The period arrives as text and is parsed once, in OnAfterDeserialize, so BeginningDate and
 * EndDate are meaningful only after that call.
 */
namespace Tarvo.Data.Master;

/// <summary>A ranking over a period.</summary>
public sealed class ContentsRankingMaster : Record
{
    /// <summary>The labels are the ranked value, the text before the rank in a list, and the end of the reward pop-up's title.</summary>
    public enum KIND
    {
        /// <summary>
        /// An empty label is declared, not left out, so each kind has all three keys; a new kind
        /// should declare them too.
        /// </summary>
        [EnumObjectValue("LABEL", "獲得スコア")]
        [EnumObjectValue("RANKING_CONTENT_LABEL", "")]
        [EnumObjectValue("RANKING_REWARD_POPUP_LABEL", "")]
        AccumulatedPoints = 0,

        [EnumObjectValue("LABEL", "ダメージ")]
        [EnumObjectValue("RANKING_CONTENT_LABEL", "")]
        [EnumObjectValue("RANKING_REWARD_POPUP_LABEL", "")]
        AccumulatedDamage = 1,

        [EnumObjectValue("LABEL", "コレクションブック")]
        [EnumObjectValue("RANKING_CONTENT_LABEL", "")]
        [EnumObjectValue("RANKING_REWARD_POPUP_LABEL", "")]
        CollectionBook = 2,

        [EnumObjectValue("LABEL", "踏破階層")]
        [EnumObjectValue("RANKING_CONTENT_LABEL", "")]
        [EnumObjectValue("RANKING_REWARD_POPUP_LABEL", "")]
        TowerProcess = 3,

        [EnumObjectValue("LABEL", "総戦力")]
        [EnumObjectValue("RANKING_CONTENT_LABEL", "")]
        [EnumObjectValue("RANKING_REWARD_POPUP_LABEL", "ランキング")]
        TotalPower = 4,

        [EnumObjectValue("LABEL", "最大スコア")]
        [EnumObjectValue("RANKING_CONTENT_LABEL", "")]
        [EnumObjectValue("RANKING_REWARD_POPUP_LABEL", "順位")]
        MaxScoreAllOutBattle = 5,

        [EnumObjectValue("LABEL", "累計スコア")]
        [EnumObjectValue("RANKING_CONTENT_LABEL", "")]
        [EnumObjectValue("RANKING_REWARD_POPUP_LABEL", "順位")]
        TotalScoreAllOutBattle = 6,

        [EnumObjectValue("LABEL", "バトルラッシュ")]
        [EnumObjectValue("RANKING_CONTENT_LABEL", "")]
        [EnumObjectValue("RANKING_REWARD_POPUP_LABEL", "順位")]
        Tournament = 7,

        /// <summary>
        /// Only the two mini game kinds have a text before the rank, which tells the overall
        /// ranking from the daily one.
        /// </summary>
        [EnumObjectValue("LABEL", "総合")]
        [EnumObjectValue("RANKING_CONTENT_LABEL", "総合")]
        [EnumObjectValue("RANKING_REWARD_POPUP_LABEL", "ランキング")]
        MiniGameThree = 1001,

        [EnumObjectValue("LABEL", "本日の")]
        [EnumObjectValue("RANKING_CONTENT_LABEL", "本日の")]
        [EnumObjectValue("RANKING_REWARD_POPUP_LABEL", "ランキング")]
        MiniGameThreeDaily = 1002,
    }

    public long Id { get; init; }
    public string Code { get; init; } = "";
    /// <summary>
    /// Holds a number of KIND. The kinds that ContentsPointMaster.KIND also has carry the same
    /// numbers there, such as 7 for Tournament.
    /// </summary>
    public int Kind { get; init; }
    public string KindCode { get; init; } = "";
    public string LogoAssetName { get; init; } = "";
    public string BeginningAt { get; init; } = "";
    public string EndAt { get; init; } = "";

    [JsonIgnore]
    public DateTime BeginningDate { get; private set; }

    /// <summary>
    /// DateTime.MinValue until OnAfterDeserialize has run, so a row built by hand looks as if it
    /// had ended.
    /// </summary>
    [JsonIgnore]
    public DateTime EndDate { get; private set; }

    /// <summary>
    /// The cast accepts numbers that KIND lacks, and these give false: 1002 is daily, 1001 and 5000
    /// are not.
    /// </summary>
    public bool IsDailyRanking() => (KIND)Kind == KIND.MiniGameThreeDaily;

    public override void OnAfterDeserialize()
    {
        // The fallbacks are opposite extremes, so a ranking without a start has already begun and
        // one without an end stays open.
        BeginningDate = Period.Lenient(BeginningAt, DateTime.MinValue);
        EndDate = Period.Lenient(EndAt, DateTime.MaxValue);
    }
}
