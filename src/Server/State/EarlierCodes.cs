/*
 * Maps old numbered codes to present ones, such as shop_0002_3 to shop_0002_item_0000_0023. The
 * text in Lists is parsed once into a dictionary from each beginning to its endings, and a number
 * is the place of an ending in its list, counted from 1. Renew looks up a single code there, and
 * EarlierFiles passes goods, missions, stories and steps of points through it. All joins the same
 * beginnings and endings for callers that need the whole set. Nothing here changes the dictionary
 * after it is built.
 */
using System.Globalization;

namespace Tarvo.Server.State;

/// <summary>
/// Goods, missions, stories and steps of points were once numbered by their places in lists. These are those lists, for files that still
/// have such numbers. Never add or remove anything here. Daily counts are left out, and so are the tailor's goods, since whatever a player
/// owns is sold out anyway.
/// </summary>
static class EarlierCodes
{
    /// <summary>The beginnings of the codes in one or several lists, and the present endings, in the order of the numbers.</summary>
    const string Lists = """
        shop_0002_: item_ticket_star item_0000_0051 item_0000_0023 item_perk_table_0002 item_perk_table_0003 item_perk_table_0004
            item_box_0001 item_0000_0035 item_seal_0000_0107 item_ticket_charm;
        shop_0003_: item_unit_0015 piece_unit_0015 item_title_0007 item_0000_0051 item_ticket_luck item_0000_0041 item_box_0001
            item_0000_0011 item_0000_0012 item_shop_lantern_1;
        shop_0004_: item_title_0009 item_0000_0051 item_0000_0011 item_0000_0031 item_box_0003;
        shop_0005_: item_unit_0039 piece_unit_0039 item_title_0008 item_0000_0051 item_ticket_luck item_0000_0041 item_box_0001
            item_0000_0011 item_0000_0012;
        shop_0007_: item_unit_0037 piece_unit_0037 item_title_0016 item_0000_0051 item_ticket_luck item_0000_0041 item_box_0001
            item_0000_0011 item_0000_0012;
        shop_0008_: item_unit_0033 piece_unit_0033 item_title_0015 item_0000_0051 item_ticket_luck item_0000_0041 item_box_0001
            item_0000_0011 item_0000_0012;
        shop_0009_: item_ticket_star item_0000_0031 item_0000_0051;
        shop_0010_: item_event_0001_lantern_1 item_event_0001_lantern_2 item_event_0001_lantern_3 item_event_0001_lantern_4
            item_event_0001_lantern_5;
        shop_0011_: item_event_0002_lantern_1 item_event_0002_lantern_2 item_event_0002_lantern_3 item_event_0002_lantern_4
            item_event_0002_lantern_5;
        shop_0012_: item_event_0005_lantern_1 item_event_0005_lantern_2 item_event_0005_lantern_3 item_event_0005_lantern_4
            item_event_0005_lantern_5;
        shop_0013_: item_event_0006_lantern_1 item_event_0006_lantern_2 item_event_0006_lantern_3 item_event_0006_lantern_4
            item_event_0006_lantern_5;
        shop_0014_: item_event_0004_lantern_1 item_event_0004_lantern_2 item_event_0004_lantern_3 item_event_0004_lantern_4
            item_event_0004_lantern_5;
        shop_0015_: item_event_0008_lantern_1 item_event_0008_lantern_2 item_event_0008_lantern_3 item_event_0008_lantern_4
            item_event_0008_lantern_5;
        mission_beginner_: immediately__0_1 questcount__0_1 questcount__0_5 unitlevelup__0_1 unitlevelup__0_10 seallevelup__0_1
            eventgacha__0_1 editprofile__0_1 clearcount__0_6;
        mission_weekly_: loginday__0_5 questcount__0_10 questcount__0_30 seallevelup__0_10 battleenemycount__0_100 usestamina__0_400;
        mission_long_: playerlevel__0_5 playerlevel__0_10 playerlevel__0_20 playerlevel__0_40 playerlevel__0_80 unitcount__0_5
            unitcount__0_10 unitcount__0_25 unitlevel__0_10 unitlevel__0_30 questkind__0_10 questkind__0_30 accountlink__0_1 chat__0_1
            collectionbooklevel__0_20 collectionbooklevel__0_50 collectionbooklevel__0_100 towerbreakthrough_tower_0001_10_1
            seallevelup__0_10 story_story_unit_0001_0_1 questkind_quest_01_0011_0_1 questkind_quest_02_0010_0_1 questkind_quest_03_0010_0_1
            questkind_quest_04_0010_0_1 questkind_quest_05_0010_0_1;
        mission_event_: questcount__0_5 questcount__0_20 eventitem_item_0000_0061_0_20;
        mission_event_0005_: eventitem_item_event_0005_coin_0_200 eventitem_item_event_0005_coin_0_1000 questcount__0_5 questcount__0_20;
        mission_event_0006_: eventitem_item_event_0006_coin_0_200 eventitem_item_event_0006_coin_0_1000 questcount__0_5 questcount__0_20;
        mission_campaign_: eventgacha__0_10 eventgacha__0_30;
        mission_seal_1_: seallevel__0_2 seallevelup__0_3;
        mission_seal_2_: seallevel__5_3 seallimitbreak__0_1;
        mission_panel_1_: questcount__0_3 unitlevelup__0_5 seallevelup__0_5 usestamina__0_50 eventgacha__0_10 battleenemycount__0_20
            questkind__0_5 unitlevel__0_10 playerlevel__0_5 clearcount__0_9;
        mission_panel_2_: questcount__0_20 unitlevel__0_20 unitcount__0_12 usestamina__0_300 seallevel__5_5 battleenemycount__0_150
            questkind__0_20 seallimitbreak__0_1 playerlevel__0_15 clearcount__0_9;
        mission_panel_3_: loginday__0_3 questcount__0_15 usestamina__0_200 battleenemycount__0_100 eventgacha__0_10 questcount__0_40
            usestamina__0_600 battleenemycount__0_300 loginday__0_7 clearcount__0_9;
        mission_pass_weekly_: questcount__0_10 questcount__0_30 battleenemycount__0_150 unitlevelup__0_5 eventgacha__0_5;
        mission_festival_pass_total_: questcount__0_10 questcount__0_30 eventitem_item_event_0001_coin_0_300
            eventitem_item_event_0001_coin_0_1500;
        mission_album_: collectionbooklevel__0_5 collectionbooklevel__0_15 collectionbooklevel__0_30 collectionbooklevel__0_60
            collectionbooklevel__0_120 seallevel__5_1 seallevel__5_10 seallevel__5_40 seallimitbreak__1_1 seallimitbreak__1_10
            seallimitbreak__1_40 seallevel__10_1 seallevel__10_10 seallevel__10_30 sealexbreak__1_1 sealexbreak__1_5 sealexbreak__1_20;
        story_main_: quest_01_0001 quest_01_0005_after quest_01_0010_after quest_01_0011 quest_02_0001 quest_02_0005_after
            quest_02_0010_after quest_03_0001 quest_03_0005_after quest_03_0010_after quest_04_0001 quest_04_0005_after quest_04_0010_after
            quest_05_0001 quest_05_0005_after quest_05_0010_after quest_second_0001_ex quest_second_0001_ex_after quest_01_0003_after;
        story_tower_0001_: floor_10 floor_10_after floor_50 floor_50_after;
        all_out_battle_0001_best_ all_out_battle_0002_best_: at_10000 at_100000 at_500000 at_1200000 at_2000000;
        all_out_battle_0001_total_ all_out_battle_0002_total_: at_50000 at_250000 at_1000000 at_2500000 at_5000000 at_10000000 at_20000000;
        damage_0001_points_ damage_0002_points_ damage_0003_points_ damage_0004_points_: at_5000 at_20000 at_50000 at_100000 at_200000
            at_350000 at_600000;
        event_0001_points_ event_0002_points_ event_0005_points_ event_0006_points_: at_100 at_300 at_600 at_1000 at_2000 at_4000 at_8000;
        tournament_0001_points_ tournament_0002_points_: at_1 at_2 at_3 at_5 at_10 at_20 at_40
        """;

    /// <summary>
    /// A semicolon parts the lists, and a colon parts a list's beginnings from its endings. Several
    /// beginnings before one colon each get an entry with the same endings: damage_0001_points_ and
    /// damage_0004_points_ both have at_5000 at place 1. The array index is the number less 1, so
    /// an ending added or removed in the middle would give later numbers another meaning without
    /// any error. A beginning that occurs twice makes ToDictionary throw, and the class then can't
    /// be used at all. No beginning may end in a digit, or Renew would cut it too short to find it
    /// here.
    /// </summary>
    static readonly Dictionary<string, string[]> _things = Lists
        .Split(';')
        .Select(list => list.Split(':'))
        .SelectMany(list => Words(list[0]).Select(beginning => (beginning, Words(list[1]))))
        .ToDictionary();

    /// <summary>The present codes of everything that had a number.</summary>
    public static IEnumerable<string> All => _things.SelectMany(list => list.Value.Select(thing => list.Key + thing));

    /// <returns>The present code; a code that isn't in the lists stays as it is.</returns>
    public static string Renew(string code)
    {
        // Cuts off the digits at the end; what is left must be a known beginning. For
        // mission_weekly_4 that is mission_weekly_, place 4 is index 3, and the result is
        // mission_weekly_seallevelup__0_10. A present code may end in digits too, but
        // mission_weekly_loginday__0_5 leaves mission_weekly_loginday__0_, which is no beginning,
        // so renewing a code twice changes nothing more. A code also comes back as it was if it
        // has no number, one too large for an int, 0, or a place past the end of its list, since
        // ElementAtOrDefault gives null for an index outside the array.
        var beginning = code.TrimEnd([.. "0123456789"]);
        return
            _things.TryGetValue(beginning, out var things)
            && int.TryParse(code.AsSpan(beginning.Length), CultureInfo.InvariantCulture, out var place)
            && things.ElementAtOrDefault(place - 1) is { } thing
            ? beginning + thing
            : code;
    }

    /// <summary>
    /// Splits at white space of any kind, as a null separator does, so a list in the text above may
    /// run over several lines. Dropping empty entries matters as much: line breaks and indentation
    /// would otherwise yield empty words and push later endings to higher places. The cast picks
    /// the overload for characters, since a bare null fits several.
    /// </summary>
    static string[] Words(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
}
