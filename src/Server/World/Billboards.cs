using Tarvo.Server.Content;
using Go = Tarvo.Data.Enum.Shared.TransitionEnum.TYPE;

namespace Tarvo.Server.World;

/// <summary>
/// The home screen's banners: limited gachas, the open fairs, the season's battle pass, a shop, and an invitation to send feedback.
/// </summary>
static class Billboards
{
    /// <param name="Hero">The number of the hero in the picture. A gacha has a banner of its own instead.</param>
    /// <param name="To">The target of a tap, in the terms of its kind; empty for the support form.</param>
    public sealed record Billboard(string Code, string Words, int Hero, string Land, Go Leads, string To, BannerEnum.POSITION Place)
    {
        /// <summary>The address of its picture on this server.</summary>
        public string Path => $"/banners/{Code}.png";

        /// <summary>When it opened; empty if it is always there.</summary>
        public string Begin { get; init; } = "";
    }

    public static IEnumerable<Billboard> On(GameWorld world, DateTimeOffset now)
    {
        var draws = world
            .Rows<GachaMaster>()
            .Where(gacha => !Lotteries.All.Any(lottery => lottery.Code == gacha.Code && lottery.Pool == Lotteries.Pool.Luck))
            .Where(gacha => gacha.EndAtText.Length > 0 && now.IsWithin(gacha.BeginningAtText, gacha.EndAtText));
        foreach (var gacha in draws)
            yield return new(gacha.Code, gacha.Name, 0, "", Go.Gacha, gacha.Code, BannerEnum.POSITION.left)
            {
                Begin = gacha.BeginningAtText,
            };
        var running = world
            .Rows<EventSectionMaster>()
            .Where(section => section.IsChallenge && now.IsWithin(section.BeginningAt, section.EndAt));
        foreach (var fair in Fairs.All)
            if (running.FirstOrDefault(section => section.EventCode == fair.Code) is { } section)
                yield return new(fair.Code, fair.Name, fair.Friends[0], fair.Land, Go.Event, fair.Code, BannerEnum.POSITION.left)
                {
                    Begin = section.BeginningAt,
                };
        foreach (var pass in world.Rows<BattlePassMaster>().Where(pass => now.IsWithin(pass.BeginningAt, pass.EndAt)))
        {
            var (hero, land) = PassContent.HostOf(pass.Code);
            yield return new(pass.Code, pass.Title, hero, land, Go.BattlePass, pass.Code, BannerEnum.POSITION.left);
        }
        foreach (var shop in world.Rows<ShopMaster>().Take(1))
            yield return new(shop.Code, shop.Name, 11, "shore pier stall bunting", Go.Shop, shop.Code, BannerEnum.POSITION.right);
        yield return new("letters", "ご感想募集中", 7, "meadow", Go.WebviewWithToken, "", BannerEnum.POSITION.right);
    }
}
