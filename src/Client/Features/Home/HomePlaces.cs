namespace Tarvo.View.Home;

/// <summary>
/// The areas of the home screen that buttons cover: a rail at each side and a band along the lower edge. The rest is free for the player's
/// seals and figures.
/// </summary>
static class HomePlaces
{
    public sealed record Area(float X, float Y, float Width, float Height, LayoutAlign Side);

    const float RailHeight = 5 * SideButton.Height + 16;

    public static readonly Area LeftRail = new(32, 192, ButtonRail.Width, RailHeight, LayoutAlign.UpperLeft);
    public static readonly Area RightRail = new(1888 - ButtonRail.Width, 132, ButtonRail.Width, RailHeight, LayoutAlign.UpperRight);
    public static readonly Area LeftBanner = new(32, 760, BannerCarouselView.Width, BannerCarouselView.Height, LayoutAlign.LowerLeft);
    public static readonly Area RightBanner = LeftBanner with { X = 396 };

    /// <summary>Both carousels.</summary>
    public static readonly Area Banners = LeftBanner with { Width = RightBanner.X + RightBanner.Width - LeftBanner.X };

    /// <summary>The buttons for the current event and the quests.</summary>
    public static readonly Area Ways = new(1124, 760, 764, 156, LayoutAlign.LowerRight);

    public static T At<T>(this T part, Area area)
        where T : Component => part.OnScreen(area.X, area.Y, area.Width, area.Height, area.Side);
}
