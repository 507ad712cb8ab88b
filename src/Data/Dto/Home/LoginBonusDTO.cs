/*
 * Holds the player's progress in one login bonus and parses its end date after deserialization.
 */
namespace Tarvo.Data.DTO;

public sealed class LoginBonusDTO : Record
{
    public string LoginBonusCode { get; init; } = "";
    public int PreviousReceiveDay { get; init; }

    [JsonPropertyName("expired_at")]
    public string ExpiredAtText { get; init; } = "";

    /// <summary>The latest date if the bonus never ends.</summary>
    [JsonIgnore]
    public DateTime ExpiredAt { get; private set; } = DateTime.MaxValue;

    /// <summary>
    /// Passes the latest date as the fallback, so that comparisons with the current time need no
    /// null check.
    /// </summary>
    public override void OnAfterDeserialize() => ExpiredAt = ExpiredAtText.ToDateTime(DateTime.MaxValue);
}
