using System.Globalization;

namespace Tarvo.Server;

/// <summary>A period in which the server answers no calls, except to say when it ends.</summary>
public sealed record Maintenance(DateTimeOffset Begin, DateTimeOffset End)
{
    /// <summary>How long after the beginning clients can still report the end of what was under way.</summary>
    static readonly TimeSpan _farewell = TimeSpan.FromMinutes(5);

    public bool IsOn(DateTimeOffset now, bool isParting = false) => Begin + (isParting ? _farewell : default) <= now && now < End;

    /// <summary>Parses "2026-12-28T02:00/2026-12-28T06:00". Times without an offset are in the machine's time zone.</summary>
    public static bool TryParse(string text, out Maintenance? maintenance)
    {
        maintenance =
            text.Split('/') is [var begin, var end] && Read(begin) is { } from && Read(end) is { } to && from < to ? new(from, to) : null;
        return maintenance != null;
    }

    static DateTimeOffset? Read(string text) =>
        DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal, out var time) ? time : null;
}
