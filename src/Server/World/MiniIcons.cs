using Tarvo.Server.Content;
using Go = Tarvo.Data.Enum.Shared.TransitionEnum.TYPE;

namespace Tarvo.Server.World;

/// <summary>The small round links below the banners of the home screen.</summary>
static class MiniIcons
{
    public sealed record Icon(string AssetName, string Words, int Hero, Go Leads, string To);

    public static readonly IReadOnlyList<Icon> All =
    [
        new("mini_icon_festival", "星まつり", PassContent.HostOf(PassContent.Festival).Hero, Go.BattlePass, PassContent.Festival),
        new("mini_icon_gems", "おトク", 11, Go.Payment, ""),
    ];

    /// <summary>A link to a battle pass is shown only while the pass is open.</summary>
    public static IEnumerable<HomeMiniIconMaster> On(GameWorld world, DateTimeOffset now) =>
        All.Where(icon =>
                icon.Leads != Go.BattlePass
                || world.Get<BattlePassMaster>(icon.To) is var pass && now.IsWithin(pass.BeginningAt, pass.EndAt)
            )
            .Select(
                (icon, order) =>
                    new HomeMiniIconMaster
                    {
                        AssetName = icon.AssetName,
                        Action = icon.Leads,
                        ActionCode = icon.To,
                        SortOrder = order,
                    }
            );
}
