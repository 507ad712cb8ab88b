/*
 * Holds a weighted table of API calls and draws one at a time for LoadPlayer.Play, which sends it.
 * Each entry is a function, so a body that needs a unit or seal is built at the moment of drawing,
 * from the records that the player was last told of. Next chooses by weight; Grow and Code turn a
 * random record into the fields of a request.
 */
using Tarvo.Server.Content;

namespace Tarvo.Load;

/// <summary>The calls that players make, and how often.</summary>
static class Wishes
{
    public sealed record Wish(string Method, string Path, object? Body = null);

    /// <summary>
    /// LoadPlayer.Create passes these codes to Enrich, which sets the amount of each to 100,000, so
    /// that the calls that use them up can succeed.
    /// </summary>
    public static readonly string[] Riches = [Codes.UnitCoin, Codes.SealCoin, Codes.SkillNote, Codes.TeaLeaves, Codes.GachaTicket];

    static readonly string _quest = Chapters.QuestCode(1, 1);

    /// <summary>
    /// Weights count only in relation to their sum, which is 96 here: Grow with 12 makes up one
    /// call in eight, a battle with 1 one in 96. A new entry makes the others rarer.
    /// </summary>
    static readonly (int Weight, Func<LoadPlayer, Wish> Make)[] _all =
    [
        (8, _ => new("GET", "players/enter_home")),
        (5, _ => new("GET", "units")),
        (5, _ => new("GET", "seals")),
        (5, _ => new("GET", "missions")),
        (5, _ => new("GET", "quests")),
        (5, _ => new("GET", "presents")),
        (4, _ => new("GET", "parties?quest_code=" + _quest)),
        (4, _ => new("GET", "messages?channel=1&room_id=1")),
        (2, _ => new("GET", "shops/shop_list")),
        (1, _ => new("GET", "gachas?exchange_point=False")),
        (12, Grow),
        (8, player => new("POST", "seals/level_up", new { seal_code = Code(player, "seals"), add_level = 1 })),
        (6, player => new("POST", "units/update_favorite", new { unit_id = player.Any("units").GetProperty("id").GetInt64() })),
        (6, _ => new("POST", "gachas/multiple_pick", new { gacha_button_code = GachaContent.ButtonOf(GachaContent.Everybody, 10) })),
        (4, _ => new("POST", "gachas/multiple_pick", new { gacha_button_code = GachaContent.ButtonOf(GachaContent.SealBag, 1) })),
        (3, _ => new(
                "POST",
                "shops/purchase_item",
                new
                {
                    shop_item_code = "shop_0001_item_0000_0011",
                    quantity = 1,
                    is_random = false,
                }
            )),
        (3, _ => new("POST", "missions/complete_all", new { category_code = MissionPages.Beginner })),
        (2, _ => new("POST", "presents/receive_all", new { mission_category_code = "", order_type = "asc" })),
        (3, _ => new("POST", "players/profiles/update_comment", new { comment = "走りまわっています！" })),
        (2, _ => new("POST", "collection_book")),
        (1, _ => new(
                "POST",
                "battles/start",
                new
                {
                    party_kind = 0,
                    quest_code = _quest,
                    unit_ids = Array.Empty<long>(),
                    is_use_quest_buff = false,
                }
            )),
        (2, _ => new(
                "POST",
                "messages",
                new
                {
                    channel = 1,
                    room_id = 1,
                    content = LoadPlayer.Greeting,
                    stamp_code = "",
                }
            )),
    ];

    public static Wish Next(Random random, LoadPlayer player)
    {
        // The lot lies between 0 and 95, and each weight is taken off until it falls below zero. A
        // lot of 10 becomes 2 after the first entry and -3 after the second, which is chosen. As
        // the lot is less than the sum, First finds an entry. The lambda changes the lot, so the
        // entries must be visited once and in order.
        var lot = random.Next(_all.Sum(wish => wish.Weight));
        return _all.First(wish => (lot -= wish.Weight) < 0).Make(player);
    }

    /// <summary>Raises a unit by one level.</summary>
    static Wish Grow(LoadPlayer player)
    {
        var unit = player.Any("units");
        int Now(string key) => unit.GetProperty(key).GetInt32();
        // The first ability speaks for its whole list; an empty list throws.
        int First(string list) => unit.GetProperty(list)[0].GetProperty("level").GetInt32();
        // Only the level rises; the other growth values are sent back as last reported, so the
        // request asks for a single step.
        return new(
            "POST",
            "units/reinforce",
            new
            {
                unit_id = unit.GetProperty("id").GetInt64(),
                level = Now("level") + 1,
                attainment_count = Now("attainment_count"),
                evolution_count = Now("evolution_count"),
                normal_ability_level = First("normal_active_abilities"),
                special_ability_level = First("special_active_abilities"),
                equipment_code = "",
                equipment_level = 0,
                bond_level = Now("bond_level"),
                total_power_sync = true,
                use_item_box = false,
            }
        );
    }

    /// <summary>
    /// Drops the plural's last letter to get the field name: "seals" becomes "seal_code".
    /// </summary>
    static string Code(LoadPlayer player, string list) => player.Any(list).GetProperty(list[..^1] + "_code").GetString()!;
}
