namespace Tarvo.Data;

/// <summary>Names of values that are kept directly in the preference store.</summary>
public static class PreferenceKey
{
    /// <summary>A comma list of subscription codes, each joined to its end date by "|".</summary>
    public const string EXPIRED_SUBSCRIPTIONS = "EXPIRED_SUBSCRIPTIONS";
}
