using Tarvo.Server.World;

namespace Tarvo.Server.Content;

/// <summary>Where the title screen is set on special days. On all others it shows the picture that the program brings along.</summary>
static class TitlePictures
{
    public sealed record Picture(string AssetName, string Land, Days Days);

    /// <summary>The night market ends with fireworks.</summary>
    public static readonly IReadOnlyList<Picture> All = [new("title_bg_market", "market night lanterns fireworks", (11, 14))];

    /// <returns>Empty for the program's own.</returns>
    public static string At(DateTimeOffset now)
    {
        var week = now.GameWeek().Begin();
        return All.FirstOrDefault(picture => picture.Days.Begin(week) <= now && now < picture.Days.End(week))?.AssetName ?? "";
    }
}
