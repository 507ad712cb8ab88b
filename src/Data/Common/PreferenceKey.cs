namespace Tarvo.Data;

/// <summary>Keys of values that are stored directly in the preferences.</summary>
public static class PreferenceKey
{
    /// <summary>A comma-separated list of subscription codes, each followed by "|" and its end date.</summary>
    public const string EXPIRED_SUBSCRIPTIONS = "EXPIRED_SUBSCRIPTIONS";
}
