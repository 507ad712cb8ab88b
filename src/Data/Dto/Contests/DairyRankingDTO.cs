using System.Globalization;

namespace Tarvo.Data.DTO;

/// <summary>The player's result on one day.</summary>
public sealed class DairyRankingDTO : Record
{
    public int Rank { get; init; }
    public long Score { get; init; }
    public string Date { get; init; } = "";

    /// <summary>Midnight of that day; the earliest date if the text isn't one.</summary>
    [JsonIgnore]
    public DateTime DateTime { get; private set; }

    public override void OnAfterDeserialize() =>
        DateTime = System.DateTime.TryParseExact(Date, "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            ? date
            : default;
}
