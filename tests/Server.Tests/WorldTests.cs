/*
 * Builds a game world from the server's services and checks that its tables agree with each other
 * and with what the client expects of them. The tables are read in two ways: as typed rows through
 * _world, and as JSON by column name through _tables, which suits rules that run over many tables
 * at once. xUnit makes a new instance for each test, so the world and the list of faults start
 * fresh every time. Most tests add a message to _faults for each broken rule and must end with
 * Report, which turns that list into a failure. The tests of the calendar and of the stories
 * assert directly and stop at their first failure.
 */
using System.Text.Json;
using System.Text.RegularExpressions;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Json;
using Tarvo.Data.Master;
using Tarvo.Server.Content;

namespace Tarvo.Server.Tests;

/// <summary>Rules for the tables. Otherwise a client would fail to load them, or to show something.</summary>
public sealed class WorldTests : IDisposable
{
    // Tables by their keys; a row is read by its column names, as a client does.
    readonly GameWorld _world;
    /// <summary>
    /// A table that the world doesn't list has no entry here. Code that uses the indexer therefore
    /// throws for it, while GetValueOrDefault with an empty list treats it as a table without rows.
    /// </summary>
    readonly Dictionary<string, List<Row>> _tables;
    /// <summary>
    /// Kept only so that Dispose can release it after the test; the world was created together with
    /// it.
    /// </summary>
    readonly Microsoft.Extensions.DependencyInjection.ServiceProvider _services;
    /// <summary>
    /// Faults are collected instead of asserted one by one, so that a single run shows many of
    /// them. A test that adds to this list without calling Report afterwards would pass.
    /// </summary>
    readonly List<string> _faults = [];

    sealed record Row(JsonElement Json)
    {
        /// <summary>
        /// A missing column and a JSON null both read as an empty string. Rules can thus ask any
        /// row for any column, join columns that only some tables have, or pass "" as the column
        /// name. The price is that a misspelt column name doesn't throw.
        /// </summary>
        public string this[string column] => Json.TryGetProperty(column, out var value) ? value.ToString() : "";

        /// <summary>
        /// Unlike the indexer, this throws if the column is missing or isn't a number, so use it
        /// only on tables whose rows all have the column.
        /// </summary>
        public int Int(string column) => Json.GetProperty(column).GetInt32();
    }

    /// <summary>
    /// Runs before each test, since xUnit creates the class anew for every one.
    /// </summary>
    public WorldTests()
    {
        (_services, _world) = TestWorld.Create();
        // The rows are written to JSON and parsed again, which gives the column names that the
        // rules use. Each JsonElement reads from its JsonDocument, so the documents can't be
        // disposed here while the rows are in use. Two tables of the same name would make
        // ToDictionary throw.
        _tables = _world.Tables.ToDictionary(
            table => table.Name,
            table => JsonDocument.Parse(RecordJson.WriteBytes(table.Rows)).RootElement.EnumerateArray().Select(row => new Row(row)).ToList()
        );
    }

    /// <summary>
    /// The loop covers the code of each table that has one. The lines after it cover columns by
    /// which a row is also looked up, alone or together with a parent column.
    /// </summary>
    [Fact]
    public void Keys_are_unique()
    {
        // The first row stands for its whole table: if it has a code column, all the rows are
        // checked. An empty table is passed over.
        foreach (var (name, rows) in _tables)
            if (rows.Count > 0 && rows[0].Json.TryGetProperty("code", out _))
                Unique(name, "code");
        // Seals without a unit have an empty unit_code. They are left out, or they would count as
        // duplicates of one another.
        Unique("seal_masters", "unit_code", isOptional: true);
        foreach (var table in new[] { "equipment_masters", "bond_masters" })
            Unique(table, "unit_code");
        Unique("gain_effect_masters", "seal_code");
        Unique("quest_required_item_masters", "quest_code");
        Unique("all_out_battle_quest_masters", "quest_code");
        Unique("quest_revised_status_masters", "quest_category_code");
        Unique("reverse_lookup_masters", "item_code");
        Unique("login_bonus_reward_item_masters", "login_bonus_schedule_code");
        Unique("unit_attribute_masters", "kind");
        Unique("tutorial_navigator_masters", "kind_state");
        Unique("player_level_status_masters", "level");
        Unique("perk_level_masters", "level");
        Unique("perk_rarity_masters", "rarity");
        Unique("seal_book_volume_masters", "volume");
        // A kind_code may occur again under another kind, because the pair is what must be unique.
        // Items without a kind_code are left out.
        UniqueIn("item_masters", "kind", "kind_code", isOptional: true);
        UniqueIn("quest_group_masters", "category_code", "title"); // locks name a quest by its group
        UniqueIn("unit_level_status_masters", "unit_code", "level");
        UniqueIn("unit_attainment_status_masters", "unit_code", "attainment_count");
        UniqueIn("unit_evolution_status_masters", "unit_code", "evolution_count");
        UniqueIn("seal_level_status_masters", "seal_code", "level");
        UniqueIn("seal_limit_break_status_masters", "seal_code", "limit_break_count");
        Report();
    }

    /// <summary>
    /// Players' files refer to things by these codes. If this fails, something new was put before something old, or a mission or a step now
    /// asks for something else: players could then complete it, and be paid for it, again.
    /// </summary>
    [Fact]
    public void Players_belongings_keep_their_codes()
    {
        // The last entry of each list that only grows at its end, with a number of four digits.
        (string Table, string Code, string Name)[] numbered =
        [
            ("item_masters", "item_unit_0040", "ヨミテ"),
            ("item_masters", "item_seal_0000_0120", "雪あそびのぷくり"),
            ("item_masters", "item_title_0016", "一番星を見た人"),
            ("item_masters", "item_icon_frame_0006", "星くずの額縁"),
            ("item_masters", "item_profile_bg_0006", "お祭りの台紙"),
            ("item_masters", "item_logo_0006", "星ふる夜市"),
            ("item_masters", "item_home_bg_0006", "星のよく見える屋根"),
            ("item_masters", "item_stamp_word_0012", "スタンプ「あと五分……」"),
            ("item_masters", "item_emblem_0006", "虹のバッジ"),
            ("passive_ability_masters", "perk_0006_1", "石あたま"),
            ("journey_masters", "journey_0011", "書庫の虫ぼし"),
            ("tower_masters", "tower_0003", "たそがれの塔"),
            ("quest_group_masters", "chapter_0005", "星のはがれた夜"),
            ("quest_group_masters", "grudge_0005", "ホウロの延滞者名簿"),
            ("shop_masters", "shop_0015", "浜の提灯屋"),
            // The rewards of quests and towers don't depend on the length of those lists.
            ("quest_drop_item_masters", "quest_05_0010_d1", "item_seal_0000_0107"),
            ("mission_reward_item_masters", "mission_tower_0003_100_001", "item_seal_0000_0078"),
        ];
        // Holds the codes of all tables together, so the checks below find a code no matter which
        // table it stands in.
        var codes = _tables.Values.SelectMany(rows => rows).Select(row => row["code"]).ToHashSet();
        foreach (var (table, code, name) in numbered)
        {
            // Only the columns that the table has add to the joined text, as the others read as
            // "". A row of item_masters is thus compared by its name, and a row of
            // quest_drop_item_masters by its item_code.
            if (_tables[table].Find(row => row["code"] == code) is not { } row || (row["name"] + row["title"] + row["item_code"]) != name)
            {
                _faults.Add($"{code} isn't {name} any more: what is new goes behind it, and new seals take an edition of their own");
                continue;
            }

            // Raises the last number of four digits by one, if it stands at the end or just before
            // an underscore and a single digit: item_unit_0040 becomes item_unit_0041, and
            // perk_0006_1 becomes perk_0007_1. In quest_05_0010_d1 and mission_tower_0003_100_001
            // nothing matches, so the code stays the same and the next line skips it. If the
            // raised code exists, the list has grown and the entry above must move on to its new
            // end, or later changes there would go unnoticed.
            var next = Regex.Replace(code, @"\d{4}(?=(_\d)?$)", number => $"{int.Parse(number.Value) + 1:D4}");
            if (next != code && codes.Contains(next))
                _faults.Add($"{next} is new: name the last of its list here in place of {code}");
        }

        // Remove what has ended for good from this list. It stays in EarlierCodes, where the places count.
        _faults.AddRange(State.EarlierCodes.All.Where(code => !codes.Contains(code)).Select(code => $"{code} is gone"));
        // By now the list also holds each earlier code that no table has any more.
        Report();
    }

    /// <summary>
    /// Follows references by the names of their columns, so a new column that ends in "_code" is
    /// checked without a change here, provided that its name leads to its table. Only columns at
    /// the top of a row are looked at, not those inside nested objects.
    /// </summary>
    [Fact]
    public void Every_code_has_its_row()
    {
        // A column that ends in "_code" refers to the table with the name before that. The exceptions are listed here.
        var elsewhere = new Dictionary<string, string>
        {
            ["category_code@quest_group_masters"] = "quest_category_masters",
            ["category_code@mission_masters"] = "mission_category_masters",
            ["release_quest_code"] = "quest_masters",
            ["parent_quest_group_code"] = "quest_group_masters",
            ["next_quest_group_code"] = "quest_group_masters",
            ["mission_group_code"] = "quest_mission_group_masters",
            ["active_ability_code"] = "active_ability_masters",
            ["unit_level_status_code"] = "unit_level_status_masters",
            ["require_category_code"] = "mission_category_masters",
            ["contents_ranking_code"] = "contents_ranking_masters",
            ["ranking_border_code"] = "contents_ranking_border_masters",
            ["release_quest_stage_code"] = "quest_stage_masters",
            ["effect_group_code"] = "event_effect_group_masters",
            ["battle_effect_table_code"] = "event_battle_effect_table_masters",
            ["drop_effect_table_code"] = "event_drop_effect_table_masters",
            ["start_story_code"] = "story_masters",
            ["target_item_code"] = "event_effect_target_item_masters",
        };
        var codes = _tables.ToDictionary(table => table.Key, table => table.Value.Select(row => row["code"]).ToHashSet());
        // A shop_item_code may name a row of either table, so both sets of codes count as known.
        // The union changes the set of shop_item_masters in this dictionary only, not the table.
        codes["shop_item_masters"].UnionWith(codes["shop_random_item_masters"]);
        foreach (var (name, rows) in _tables)
        foreach (var row in rows)
        foreach (var column in row.Json.EnumerateObject().Where(column => column.Name.EndsWith("_code", StringComparison.Ordinal)))
        {
            var value = column.Value.ToString();
            // Units of this rule are single rows, but this code stands for the GroupCode that
            // several rows share. Contents_are_complete looks those rows up.
            if (column.Name == "tower_quest_table_code")
                continue; // it names a group of rows, which another test counts
            // The most specific entry wins: first the column within this table, then the column
            // anywhere, then the name itself. So category_code in mission_masters leads to
            // mission_category_masters, while unit_code has no entry and becomes unit_masters.
            var target = elsewhere.GetValueOrDefault($"{column.Name}@{name}")
                ?? elsewhere.GetValueOrDefault(column.Name)
                ?? column.Name[..^"_code".Length] + "_masters";
            // An empty value means that there is no reference. A value is also passed over if its
            // target isn't the name of a table, so a column that needs another target has to be
            // entered in the dictionary above.
            if (value.Length > 0 && codes.TryGetValue(target, out var known) && !known.Contains(value))
                _faults.Add($"{name} {row["code"]}: {column.Name} {value} is not in {target}");
        }

        // A quest without enemies has a story to read.
        var read = _world
            .Rows<StoryConditionMaster>()
            .Where(row => row.Kind == StoryEnum.CONDITION_KIND.StoryQuest)
            .Select(row => row.KindCode)
            .ToHashSet();
        // Quests that a story condition names are exempt. For the others, splitting an empty text
        // still gives one empty group, so a quest that lists no enemies at all is looked up under
        // "" and reported as well, unless some member has an empty group code.
        foreach (var quest in _tables["quest_masters"].Where(quest => !read.Contains(quest["code"])))
        foreach (var group in quest["enemy_group_codes"].Split(','))
            if (!_world.Rows<EnemyGroupMemberMaster>().Any(member => member.EnemyGroupCode == group))
                _faults.Add($"quest {quest["code"]} has no enemies in {group}");
        Report();
    }

    /// <summary>
    /// A unit or a seal is spread over many tables that refer back to it. Every_code_has_its_row
    /// finds references that lead nowhere; this test looks the other way, for rows that ought to
    /// refer to something and are absent.
    /// </summary>
    [Fact]
    public void Units_and_seals_are_complete()
    {
        foreach (var unit in _world.Rows<UnitMaster>())
        {
            // One row in each table is enough here; whether the levels or counts are without gaps
            // isn't checked. The last entry means that each unit needs a seal of its own.
            Need(
                unit.Code,
                "unit_code",
                "unit_battle_in_animation_masters",
                "unit_battle_out_animation_masters",
                "unit_battle_result_animation_masters",
                "unit_level_status_masters",
                "unit_attainment_status_masters",
                "unit_evolution_status_masters",
                "unit_normal_ability_masters",
                "unit_special_ability_masters",
                "bond_masters",
                "seal_masters"
            );
            // Ordinary and special abilities are both looked up in the same table.
            foreach (var ability in unit.InitialActiveAbilityCodes.Concat(unit.InitialSpecialAbilityCodes))
                if (_world.Find<ActiveAbilityMaster>(ability) == null)
                    _faults.Add($"{unit.Code} lacks {ability}");
        }

        foreach (var seal in _world.Rows<SealMaster>())
        {
            Need(seal.Code, "seal_code", "seal_level_status_masters", "seal_limit_break_status_masters", "seal_tag_masters");
            // All is also true for an empty table, so without any volumes each seal would be
            // reported.
            if (_world.Rows<SealVolumeMaster>().All(volume => volume.Volume != seal.Volume))
                _faults.Add($"{seal.Code} is in no volume");
            // The name of each tag has to occur within one of the seal's search words, with the
            // same case. It may be a part of a longer word, but it may not be spread over two of
            // them.
            foreach (
                var word in _world.Of<SealTagMaster>(row => row.SealCode, seal.Code).Select(row => _world.Get<TagMaster>(row.TagCode).Name)
            )
                if (!seal.SearchWords.Any(text => text.Contains(word, StringComparison.Ordinal)))
                    _faults.Add($"{seal.Code} isn't found by {word}, which a link asks for");
        }

        // An ability passes if at least one of its effects has a play type from 1 to 3. One that
        // has no effects fails too, because Any is false for an empty list.
        foreach (var ability in _world.Rows<ActiveAbilityMaster>())
            if (
                !_world
                    .Of<ActiveAbilityEffectMaster>(row => row.ActiveAbilityCode, ability.Code)
                    .Any(row => row.AssetPlayType is >= 1 and <= 3)
            )
                _faults.Add($"{ability.Code} shows nothing");
        // Goes by the values of the enum, so a kind that is added there needs an ability before
        // this passes.
        foreach (var kind in Enum.GetValues<ActiveAbilityMaster.Kind>())
            if (_world.Rows<ActiveAbilityMaster>().All(row => row.AbilityKind != (int)kind))
                _faults.Add($"no ability of kind {kind}");
        foreach (
            var table in new[]
            {
                "bond_masters",
                "bond_level_masters",
                "bond_level_required_masters",
                "bond_status_masters",
                "bond_dialog_masters",
            }
        )
            if (!_tables.ContainsKey(table))
                _faults.Add($"{table} is empty");
        // Levels of bonds count from 0, and the order of the rows doesn't matter. Levels 0, 1, 3
        // are compared with 0, 1, 2 and fail; a level that occurs twice fails in the same way.
        foreach (var group in _world.Rows<BondLevelMaster>().GroupBy(row => row.GroupCode))
            if (!group.Select(row => row.Level).Order().SequenceEqual(Enumerable.Range(0, group.Count())))
                _faults.Add($"{group.Key} has a gap");
        Report();
    }

    [Fact]
    public void Everything_that_the_client_names_itself_exists()
    {
        // Exactly one item of each of these kinds may exist, so a second one fails just as a
        // missing one does.
        foreach (var kind in new[] { 1, 2, 3, 41 })
            if (_tables["item_masters"].Count(item => item.Int("kind") == kind) != 1)
                _faults.Add($"there must be one item of kind {kind}");
        foreach (var code in new[] { "item_0000_0003", "item_0000_0022", "item_0000_0023", "item_0000_0061" })
            if (_world.Find<ItemMaster>(code) == null)
                _faults.Add($"no item {code}");
        // Pairs the start of a table's name with the kind of the items that grant its rows. For
        // ("unit", 301), each row of unit_masters needs an item of kind 301 whose kind_code is the
        // code of that row. A new unit, seal or title therefore always comes with an item.
        foreach (
            var (table, kind) in new[]
            {
                ("unit", 301),
                ("seal", 302),
                ("title", 402),
                ("icon_frame", 401),
                ("logo", 404),
                ("home_background", 451),
            }
        )
        foreach (var row in _tables[table + "_masters"])
            if (!_tables["item_masters"].Any(item => item.Int("kind") == kind && item["kind_code"] == row["code"]))
                _faults.Add($"no item grants {row["code"]}");
        if (_world.Rows<BGMMaster>().Count(music => music.isDefault) != 1)
            _faults.Add("one piece of music must be the default");
        if (_tables["filter_attribute_masters"].All(filter => filter.Int("kind") != 202))
            _faults.Add("no filter by the role of seals");
        if (_world.Rows<QuestCategoryMaster>().All(category => category.Category != QuestEnum.CATEGORY.Main))
            _faults.Add("no main story");
        // Player levels start at 1, not at 0 as bonds do, and they aren't sorted first: the rows
        // themselves must stand in rising order.
        var levels = _world.Rows<PlayerLevelStatusMaster>().Select(row => row.Level);
        if (!levels.SequenceEqual(Enumerable.Range(1, levels.Count())))
            _faults.Add("player levels have a gap");
        // Only groups that have a row in this table are checked. Those must have the progress
        // values 1, 2 and 3, once each.
        foreach (var group in _tables["quest_group_achievement_masters"].GroupBy(row => row["quest_group_code"]))
            if (!group.Select(row => row.Int("progress")).Order().SequenceEqual([1, 2, 3]))
                _faults.Add($"{group.Key} needs three star boxes");
        foreach (var order in _world.Rows<SealOrderMaster>())
            if (!int.TryParse(order.Code[^4..], out _))
                _faults.Add($"{order.Code} must end in four digits");
        // For these tables an empty end counts as already over, so even something that should stay
        // open needs a date. The tables may be absent, hence the empty list in their place.
        foreach (
            var table in new[]
            {
                "event_section_masters",
                "regular_section_masters",
                "battle_pass_masters",
                "campaign_masters",
                "home_button_masters",
            }
        )
        foreach (var row in _tables.GetValueOrDefault(table) ?? [])
            if (row["end_at"].Length == 0)
                _faults.Add($"{table} {row["code"]} is over without an end");
        // The dates are compared as text, which gives the right order only while both are written
        // in the same form with the largest unit first. An end equal to the beginning is a fault
        // too. Rows without an end are skipped, and a missing beginning sorts before any end.
        foreach (var (table, rows) in _tables)
        foreach (var row in rows)
            if (row["end_at"].Length > 0 && string.CompareOrdinal(row["end_at"], row["beginning_at"]) <= 0)
                _faults.Add($"{table} {row["code"]} ends before it begins");
        Report();
    }

    [Fact]
    public void Contents_are_complete()
    {
        // Floors and bosses are numbered separately, each from 1, because the kind is part of the
        // key. The rows must already stand in that order.
        foreach (var table in _world.Rows<TowerQuestTableMaster>().GroupBy(row => (row.GroupCode, row.Kind)))
            if (!table.Select(row => row.Index).SequenceEqual(Enumerable.Range(1, table.Count())))
                _faults.Add($"{table.Key} has a gap");
        foreach (var tower in _world.Rows<TowerMaster>())
        {
            var tables = _world.Of<TowerQuestGroupMaster>(row => row.GroupCode, tower.QuestTableGroupCode);
            if (tower.OpenDays.Count == 0 || tables.Min(row => row.FromLevel) != 1)
                _faults.Add($"{tower.Code} can't be entered");
            // Both kinds have to be there. A TowerQuestTableCode without any rows gives no kinds
            // at all and is reported here, which makes up for the column that
            // Every_code_has_its_row leaves out.
            foreach (var table in tables)
                if (
                    _world
                        .Of<TowerQuestTableMaster>(row => row.GroupCode, table.TowerQuestTableCode)
                        .Select(row => row.Kind)
                        .Distinct()
                        .Count() != 2
                )
                    _faults.Add($"{table.Code} needs floors and a boss");
        }

        // Shops alone don't count as something to do. An event without any contents is reported as
        // well, since All is true for an empty list.
        foreach (var fair in Fairs.All)
            if (
                _world
                    .Of<EventContentsMaster>(row => row.EventCode, fair.Code)
                    .All(row => row.Kind is (int)EventContentsMaster.KIND.Shop or (int)EventContentsMaster.KIND.BuffShop)
            )
                _faults.Add(
                    $"{fair.Code} has nothing to do: contests stand in TournamentContent, DamageChallengeContent and AllOutContent"
                );

        // The home screen finds an event's open rewards by the content that its points belong to.
        foreach (var row in _world.Rows<EventContentsMaster>().Where(row => row.Kind == (int)EventContentsMaster.KIND.ContentsPoint))
        {
            // The points name the content that they belong to in their own KindCode. Some row of
            // contents in the same event must have that KindCode too.
            var about = _world.Get<ContentsPointMaster>(row.KindCode).KindCode;
            if (_world.Of<EventContentsMaster>(other => other.EventCode, row.EventCode).All(other => other.KindCode != about))
                _faults.Add($"{row.EventCode}: nobody is told of rewards for {row.KindCode}, since its contents don't name {about}");
        }

        // These rows refer to others by a code, whose table depends on the row's kind.
        var codes = _tables.SelectMany(table => table.Value.Select(row => row["code"])).Where(code => code.Length > 0).ToHashSet();
        // All codes are in one set, so a match shows that something has this code, not that it
        // fits the kind of the row.
        foreach (
            var table in new[]
            {
                "event_contents_masters",
                "regular_contents_masters",
                "contents_point_masters",
                "contents_ranking_masters",
                "story_condition_masters",
                "quest_pick_up_masters",
                "campaign_content_masters",
            }
        )
        foreach (var row in _tables.GetValueOrDefault(table) ?? [])
            if (row["kind_code"].Length > 0 && !codes.Contains(row["kind_code"]))
                _faults.Add($"{table} {row["code"]}: nothing is called {row["kind_code"]}");

        // Items that only come back from journeys have no place to which the player can be sent.
        string[] strays = [Codes.ItemOf(Codes.Seal(Stickers.LostLetter)), Codes.PieceOf(Codes.Seal(Stickers.LostLetter))];
        foreach (var place in _world.Rows<ReverseLookupMaster>().Where(place => !strays.Contains(place.ItemCode)))
            if (place.QuestInfos.Count + place.QuestGroupAchievementInfos.Count + place.SealGachaInfos.Count == 0)
                _faults.Add($"{place.ItemCode} is to be had nowhere");
        var first = _world.Of<QuestMaster>(row => row.QuestGroupCode, Chapters.GroupCode(1)).Select(quest => quest.Code).ToHashSet();
        // The items that quests of the first chapter drop. For each of them that has a lookup
        // entry, the list must offer at least one of those quests, which a new player can reach.
        var early = _world
            .Rows<QuestDropItemMaster>()
            .Where(drop => first.Contains(drop.QuestCode))
            .Select(drop => drop.ItemCode)
            .ToHashSet();
        foreach (var place in _world.Rows<ReverseLookupMaster>().Where(place => early.Contains(place.ItemCode)))
            if (!place.QuestInfos.Any(quest => first.Contains(quest.Code)))
                _faults.Add($"{place.ItemCode} sends newcomers to locked quests only");
        // Quests for materials open one after the other, and the first of them early.
        foreach (
            var quest in _world
                .Rows<QuestMaster>()
                .Where(quest => quest.SortOrder == 1 && quest.QuestGroupCode.StartsWith("work_", StringComparison.Ordinal))
        )
        foreach (var drop in _world.Of<QuestDropItemMaster>(row => row.QuestCode, quest.Code))
            if (!_world.Of<ReverseLookupMaster>(row => row.ItemCode, drop.ItemCode)[0].QuestInfos.Any(place => place.Code == quest.Code))
                _faults.Add($"{drop.ItemCode} is also to be had in {quest.Code}");
        // Only rewards that are paid on every win count. ToDictionary throws if a quest pays coins
        // by two such rows, so a quest may have just one.
        var coins = _world
            .Of<QuestClearRewardMaster>(row => row.ItemCode, Codes.UnitCoin)
            .Where(reward => !reward.FirstOnlyFlag)
            .ToDictionary(reward => reward.QuestCode, reward => reward.ItemAmount);
        // Keeps the order of the lookup list, as that order is what is being tested. Quests with
        // an end date are left out, so they may stand anywhere in it.
        var pays = _world
            .Rows<ReverseLookupMaster>()
            .First(place => place.ItemCode == Codes.UnitCoin)
            .QuestInfos.Where(quest => coins.ContainsKey(quest.Code) && _world.Find<QuestMaster>(quest.Code)!.EndAtText.Length == 0)
            .Select(quest => coins[quest.Code])
            .ToArray();
        // Equal amounts may follow one another: 300, 200, 200 passes, but 200, 300 fails.
        if (!pays.SequenceEqual(pays.OrderDescending()))
            _faults.Add($"The best places for coins don't come first: {string.Join(", ", pays)}");
        // The client leaves out quests that were won, so every other first win must be on a list that has room, or that holds nothing else.
        foreach (
            var place in _world
                .Rows<ReverseLookupMaster>()
                .Where(place => place.QuestInfos.Count < 12 || place.QuestInfos.All(quest => quest.IsFirstClear))
        )
        foreach (var reward in _world.Of<QuestClearRewardMaster>(row => row.ItemCode, place.ItemCode))
            if (
                _world.Find<QuestMaster>(reward.QuestCode) is { TryLimitCount: 0, EndAtText: "", QuestType: not QuestEnum.TYPE.Tower }
                && !place.QuestInfos.Any(quest => quest.Code == reward.QuestCode)
            )
                _faults.Add($"{place.ItemCode} is also to be had in {reward.QuestCode}");
        // Otherwise players who want more copies of a hero would be sent past the gacha that features them.
        foreach (var lottery in Lotteries.All)
        foreach (var hero in lottery.Featured.Select(number => Codes.PieceOf(Codes.Unit(number))))
            if (
                _world
                    .Of<ReverseLookupMaster>(row => row.ItemCode, hero)[0]
                    .SealGachaInfos.TakeWhile(gacha => gacha.Code != GachaContent.Everybody)
                    .All(gacha => gacha.Code != lottery.Code)
            )
                _faults.Add($"{hero} is looked for in {lottery.Code} last");
        foreach (var stage in _world.Rows<QuestStageMaster>())
            Need(stage.Code, "quest_stage_code", "quest_stage_content_masters", "quest_stage_reward_masters");
        // A story needs at least two scene rows.
        foreach (var story in _world.Rows<StoryMaster>())
            if (_world.Of<StorySceneMaster>(row => row.StoryCode, story.Code).Count < 2)
                _faults.Add($"{story.Code} tells nothing");
        // Exactly one row is required, so each quest needs an entry for its price.
        foreach (var quest in _world.Rows<QuestMaster>())
            if (_world.Of<QuestRequiredItemMaster>(row => row.QuestCode, quest.Code).Count != 1)
                _faults.Add($"{quest.Code} has no price");
        Report();
    }

    [Fact]
    public void Everything_that_can_be_owned_is_given_by_something()
    {
        // Things that a new player owns from the start, and points, which aren't given as items.
        string[] own =
        [
            HomeContent.FirstBackground,
            HomeContent.FirstFrame,
            HomeContent.FirstLogo,
            HomeContent.FirstProfile,
            HomeContent.FirstTitle,
            .. _world.Rows<StampMaster>().Where(stamp => stamp.IsDefault.Length > 0).Select(stamp => stamp.Code),
        ];
        // These are item codes already, so they join the set as they are, while the things in own
        // first go through Codes.ItemOf.
        string[] counted = [EmblemContent.Point, PerkContent.BattleExpItem];
        // Parts of table names, not whole names: "drop_item" finds quest_drop_item_masters, and
        // "reward_item" finds login_bonus_reward_item_masters. A new table that gives items needs
        // one of these parts in its name or an entry here, or its items will be reported as given
        // by nothing.
        string[] giving = ["reward_item", "clear_reward", "point_reward", "stage_reward", "drop_item", "gacha_item", "emblem"];
        var given = _tables
            .Where(table => giving.Any(table.Key.Contains))
            .SelectMany(table => table.Value.SelectMany(row => ItemsIn(row.Json)))
            .Concat(own.Select(Codes.ItemOf))
            .Concat(counted)
            .ToHashSet();

        // A second copy of a unit or a seal turns into its piece.
        foreach (var item in _world.Rows<ItemMaster>())
            if (!given.Contains(item.Code) && !(item.Code == Codes.PieceOf(item.KindCode) && given.Contains(Codes.ItemOf(item.KindCode))))
                _faults.Add($"nothing gives {item.Code} {item.Name}");
        Report();

        // Goes down through lists and objects at any depth, because a row may hold its items in
        // nested columns. The value of an item_code is taken and not searched further; plain texts
        // and numbers give nothing.
        static IEnumerable<string> ItemsIn(JsonElement json) =>
            json.ValueKind switch
            {
                JsonValueKind.Array => json.EnumerateArray().SelectMany(ItemsIn),
                JsonValueKind.Object => json.EnumerateObject()
                    .SelectMany(column => column.NameEquals("item_code") ? [column.Value.ToString()] : ItemsIn(column.Value)),
                _ => [],
            };
    }

    /// <summary>On every day something is open, something ends soon, and something is over.</summary>
    [Fact]
    public void Something_is_open_something_ends_soon_and_something_is_over()
    {
        var clock = new TestClock();
        // The clock moves on before the next world is created, so each round tests tables that
        // were made for another week.
        for (var week = 0; week < 4; week++, clock.Now = clock.Now.AddDays(7))
        {
            var (services, world) = TestWorld.Create(clock);
            using var _ = services;
            var fairs = world.Rows<EventSectionMaster>().Where(section => section.Kind == (int)EventSectionMaster.KIND.Challenge).ToList();
            // One world has to hold from two days before its clock's time to three days after it,
            // not only at the moment when it was made.
            for (var day = -2; day < 4; day++)
            {
                var now = clock.Now.DateTime.AddDays(day);
                var open = fairs.Where(fair => fair.BeginningAtDateTime <= now && now <= fair.EndAtDateTime).ToList();
                var maps = open.Select(fair => world.Get<EventMaster>(fair.EventCode).Kind);
                // Being open isn't enough: one of the open events must be of a kind with a map.
                Assert.Contains(maps, kind => kind is EventMaster.EVENT_TYPE.layerMap or EventMaster.EVENT_TYPE.adventure);
                Assert.Contains(open, fair => fair.EndAtDateTime < now.AddDays(7));
                // Looks through all the events instead of the open ones, as something that is over
                // can't be among those.
                Assert.Contains(fairs, fair => fair.EndAtDateTime < now);
            }
        }
    }

    /// <summary>
    /// xUnit calls this after each test, also after one that failed.
    /// </summary>
    public void Dispose() => _services.Dispose();

    /// <summary>
    /// Reports each table in which no row has this code in the column. A table that is absent is
    /// reported in the same way as one without a matching row.
    /// </summary>
    void Need(string code, string column, params string[] tables)
    {
        foreach (var table in tables)
            if (!_tables.TryGetValue(table, out var rows) || rows.All(row => row[column] != code))
                _faults.Add($"{code} has no row in {table}");
    }

    /// <summary>
    /// An empty parent column reads as "" in each row, so all rows fall under the same parent and
    /// the column must be unique in the whole table.
    /// </summary>
    void Unique(string table, string column, bool isOptional = false) => UniqueIn(table, "", column, isOptional);

    void UniqueIn(string table, string parent, string column, bool isOptional = false)
    {
        // Groups rows by parent and value, and a group of more than one row is a fault. Two
        // players' levels of 5 have the key ("", "5"), and Trim removes the space that the empty
        // parent leaves, which gives "level 5 is there 2 times". A table that is absent has no
        // duplicates and passes.
        foreach (
            var key in (_tables.GetValueOrDefault(table) ?? [])
                .Where(row => !isOptional || row[column].Length > 0)
                .GroupBy(row => (row[parent], row[column]))
                .Where(rows => rows.Count() > 1)
        )
            _faults.Add($"{table}: {column} {$"{key.Key.Item1} {key.Key.Item2}".Trim()} is there {key.Count()} times");
    }

    /// <summary>
    /// Shows at most 40 faults, so more may turn up once those are gone. It has to be the last step
    /// of a test, since faults added later are not seen.
    /// </summary>
    void Report() => Assert.True(_faults.Count == 0, string.Join('\n', _faults.Take(40)));

    /// <summary>
    /// Keeps the stories a full trial of the stage: each text box, each kind of choice and each
    /// sort of asset below must occur in some scene. The first check works both ways, so it also
    /// fails once a story uses the one command that is expected to be unused.
    /// </summary>
    [Fact]
    public void The_stories_use_everything_that_their_stage_can_do()
    {
        var lines = _world.Rows<StorySceneMaster>();
        // The stage ignores this one.
        Assert.Equal(
            [StorySceneEffectMaster.CommandKeyEnum.BodyColor],
            Unused(_world.Rows<StorySceneEffectMaster>().Select(static effect => effect.CommandKey))
        );
        Assert.Empty(Unused(lines.Select(static line => line.TextBoxKind)));
        Assert.Empty(Unused(lines.Select(static line => line.ChoiceKind)));
        Assert.Contains(lines, static line => line.Perspective == StorySceneMaster.PerspectiveEnum.Near);
        Assert.Contains(lines, static line => line.Perspective == StorySceneMaster.PerspectiveEnum.Far);
        Assert.Contains(lines, static line => line.StillAssetName.Length > 0);
        Assert.Contains(lines, static line => line.MovieAssetName.Length > 0);
        Assert.Contains(lines, static line => line.SeAssetNamesText.Length > 0);
        Assert.Contains(lines, static line => line.VoiceAssetName.Length > 0);

        // Returns the values of the enum that don't occur in the given rows. A value added to an
        // enum therefore fails the test until a story uses it.
        static IEnumerable<T> Unused<T>(IEnumerable<T> used)
            where T : struct, Enum => Enum.GetValues<T>().Except(used);
    }
}
