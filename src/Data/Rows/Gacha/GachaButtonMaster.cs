using Tarvo.Data.DTO;

namespace Tarvo.Data.Master;

/// <summary>A draw button of a gacha, with the costs and the reset hours of the free or discounted draw.</summary>
public sealed class GachaButtonMaster : Record
{
    public enum KIND
    {
        None = 0,
        PaidOne = 1,
        Limit = 2,
    }

    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string GachaCode { get; init; } = "";
    public string GachaStepCode { get; init; } = "";
    public int BuyLimit { get; init; }
    public int DailyGachaCount { get; init; }

    /// <summary>The hours of the day (0 to 23) at which the discounted draw is available again, separated by commas.</summary>
    public string ResetTimeStrings { get; init; } = "";

    public string Comment { get; init; } = "";
    public string AssetName { get; init; } = "";
    public IReadOnlyList<GachaButtonRequiredMaster> Requires { get; init; } = [];
    public IReadOnlyList<GachaButtonRequiredMaster> FirstRequires { get; init; } = [];
    public KIND Kind { get; init; }

    /// <summary>The item groups that the button draws from. Attached once the pick rows are loaded.</summary>
    [JsonIgnore]
    public IReadOnlyList<GachaPickMaster> PickMasters { get; set; } = [];

    /// <summary>The cost of the first draw, if it differs from the others.</summary>
    public GachaButtonRequiredMaster? FirstRequire => FirstRequires.FirstOrDefault();

    public int PickCount => PickMasters.Sum(p => p.Count);
    public bool IsPaidone => Kind == KIND.PaidOne;

    public bool IsFree() => FirstRequire?.ItemAmount == 0 || Requires.Count == 0 || Requires.Any(r => r.ItemAmount == 0);

    /// <summary>Whether the first draw is free now. Without reset hours, it is free only once.</summary>
    public bool isFree(GachaDTO? gacha) => FirstRequire?.ItemAmount == 0 && ExceedResetTime(gacha?.LastDiscountPickedAt);

    /// <summary>Whether the player can draw at the first draw's price now.</summary>
    public bool isDiscount(GachaDTO? gacha) => gacha is null || (FirstRequire is not null && ExceedResetTime(gacha.LastDiscountPickedAt));

    /// <summary>Whether a reset hour has passed since the date.</summary>
    public bool ExceedResetTime(DateTime? date) => date is null || LastReset(ServerTime.Now) > date;

    /// <summary>
    /// Returns when the first draw's price last became available again; null without reset hours, since it is then available only once.
    /// </summary>
    public DateTime? LastReset(DateTime now) => ConvertResetTime(now).Cast<DateTime?>().Max();

    /// <summary>Returns the most recent occurrence of each reset hour.</summary>
    public IReadOnlyList<DateTime> ConvertResetTime(DateTime now) =>
        [
            .. Comma
                .Numbers(ResetTimeStrings)
                .Select(hour => now.Date.AddHours(hour))
                .Select(reset => reset > now ? reset.AddDays(-1) : reset),
        ];
}
