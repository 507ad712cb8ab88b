using System.Globalization;

namespace Tarvo.Server;

/// <summary>A time in which the server answers no calls, and says until when.</summary>
public sealed record Maintenance(DateTimeOffset Begin, DateTimeOffset End)
{
    /// <summary>For so long the server still hears how something ended that was under way.</summary>
    static readonly TimeSpan _farewell = TimeSpan.FromMinutes(5);

    public bool IsOn(DateTimeOffset now, bool isParting = false) => Begin + (isParting ? _farewell : default) <= now && now < End;

    /// <summary>Reads "2026-12-28T02:00/2026-12-28T06:00"; times without an offset are the machine's.</summary>
    public static bool TryParse(string text, out Maintenance? maintenance)
    {
        maintenance =
            text.Split('/') is [var begin, var end] && Read(begin) is { } from && Read(end) is { } to && from < to ? new(from, to) : null;
        return maintenance != null;
    }

    static DateTimeOffset? Read(string text) =>
        DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var time) ? time : null;
}
