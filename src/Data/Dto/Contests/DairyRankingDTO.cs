using System.Globalization;

namespace Tarvo.Data.DTO;

/// <summary>The result of one day.</summary>
public sealed class DairyRankingDTO : Record
{
    public int Rank { get; init; }
    public long Score { get; init; }
    public string Date { get; init; } = "";

    /// <summary>Midnight of that day; the earliest date where the text is none.</summary>
    [JsonIgnore]
    public DateTime DateTime { get; private set; }

    public override void OnAfterDeserialize() =>
        DateTime = System.DateTime.TryParseExact(Date, "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            ? date
            : default;
}
