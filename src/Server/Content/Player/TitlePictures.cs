namespace Tarvo.Server.Content;

/// <summary>The pictures of the title screen on special days. On all others, it shows the one that comes with the program.</summary>
static class TitlePictures
{
    public sealed record Picture(string AssetName, string Land, Days Days);

    /// <summary>The night market ends with fireworks.</summary>
    public static readonly IReadOnlyList<Picture> All = [new("title_bg_market", "market night lanterns fireworks", (11, 14))];

    /// <returns>Empty for the one that comes with the program.</returns>
    public static string At(DateTimeOffset now)
    {
        var week = now.GameWeek().Begin();
        return All.FirstOrDefault(picture => picture.Days.Begin(week) <= now && now < picture.Days.End(week))?.AssetName ?? "";
    }
}
