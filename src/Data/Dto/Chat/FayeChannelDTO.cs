/*
 * Describes a public chat channel by host, number and load; channel 3, for example, is shown as
 * "CH 3".
 */
namespace Tarvo.Data.DTO;

/// <summary>A channel that is open to everyone.</summary>
public sealed class FayeChannelDTO : Record
{
    public enum Traffic
    {
        None = 0,
        Comfortable = 1,
        Budy = 2,
        Full = 3,
    }

    public string Host { get; init; } = "";
    public int Channel { get; init; }

    /// <summary>
    /// The property can't share the name of its nested enum, so the key is given here.
    /// </summary>
    [JsonPropertyName("traffic")]
    public Traffic TrafficType { get; init; }
    public string ChannelName => $"CH {Channel}";
}
