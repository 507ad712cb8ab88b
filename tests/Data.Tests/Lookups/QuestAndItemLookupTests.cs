/*
 * Tests the lookups of ItemMasterModel and QuestMasterModel on small tables written out in the
 * tests. A test creates its own model, fills it through MastersSetup and then asks it, so no state
 * is shared. The mission count also needs CreateMasterDic once the tables are in; the other
 * lookups here answer right after MastersSetup. The item test reads the logged errors from a
 * World.
 */
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model.Master;

namespace Tarvo.Data.Tests.Master;

public sealed class QuestAndItemLookupTests
{
    [Fact]
    public void Items_are_found_by_what_they_stand_for()
    {
        using var world = new World();
        var items = new ItemMasterModel();
        items.MastersSetup([
            Item("gem1", ItemMaster.ITEM_KIND.FreeGem),
            Item("gem2", ItemMaster.ITEM_KIND.FreeGem),
            Item("hp", ItemMaster.ITEM_KIND.CollectionHp),
            Item("book", ItemMaster.ITEM_KIND.CollectionBookExp),
            Item("story", ItemMaster.ITEM_KIND.Story, "s1"),
        ]);

        // Two rows are free gems and the first one wins. No row is a stamina item, which gives
        // null and no log line.
        Assert.Equal(("gem1", null), (items.FreeGemItemMaster?.Code, items.StaminaItemMaster));
        Assert.Equal(["hp"], items.CollectionStatusUpItemCodes);
        Assert.Equal("story", items.GetItemMasterByKindCode(ItemMaster.ITEM_KIND.Story, "s1")?.Code);
        Assert.Null(items.GetItemMasterByKindCode(ItemMaster.ITEM_KIND.Story, "s2"));
        // The gem rows have an empty KindCode, so "x" matches none of them. The message for this
        // kind leaves the kind code out, unlike the one for Story.
        Assert.Null(items.GetItemMasterByKindCode(ItemMaster.ITEM_KIND.FreeGem, "x"));
        // An empty code gives null without an error, which is why only two lines are expected
        // below.
        Assert.Null(items.GetMasterByCode(""));
        Assert.Equal(
            [
                "Error: ItemMasterModel.GetItemMasterByKindCode: kind=Story kindCode=s2 のアイテムマスターが見つかりません",
                "Error: ItemMasterModel.GetItemMasterByKindCode: kind=FreeGem のアイテムマスターが見つかりません",
            ],
            world.Lines
        );

        static ItemMaster Item(string code, ItemMaster.ITEM_KIND kind, string kindCode = "") =>
            new()
            {
                Code = code,
                Kind = kind,
                KindCode = kindCode,
            };
    }

    [Fact]
    public void A_mission_group_counts_for_each_quest_that_names_it()
    {
        var quests = new QuestMasterModel();
        quests.MastersSetup<QuestMissionMaster>([
            .. "123".Select(code => new QuestMissionMaster { Code = $"{code}", MissionGroupCode = "m" }),
        ]);
        quests.MastersSetup<QuestMaster>([
            .. "abc".Select(code => new QuestMaster
            {
                Code = $"{code}",
                QuestGroupCode = "g",
                MissionGroupCode = code == 'c' ? "" : "m",
            }),
        ]);
        quests.MastersSetup<QuestGroupMaster>([new() { Code = "g" }, new() { Code = "empty" }]);
        // The tables are complete here, yet the count is 0 until CreateMasterDic has linked them.
        Assert.Equal(0, quests.GetMissionCountByGroupCode("g"));
        quests.CreateMasterDic();

        // Quests a and b both name group m with its three missions, so g counts 2 * 3 = 6; quest c
        // names no group and adds nothing. A group without quests and an unknown group both give
        // 0.
        Assert.Equal(
            (6, 0, 0),
            (quests.GetMissionCountByGroupCode("g"), quests.GetMissionCountByGroupCode("empty"), quests.GetMissionCountByGroupCode("x"))
        );
    }

    [Fact]
    public void One_unknown_rule_leaves_the_others_in_force()
    {
        var quests = new QuestMasterModel();
        quests.MastersSetup<QuestRuleMaster>([new() { Code = "a" }, new() { Code = "b" }]);
        // The result follows the order of the request and keeps repeats: b, x, a, b becomes b, a,
        // b, as only the unknown x is dropped.
        Assert.Equal(["b", "a", "b"], quests.GetRuleMasters(["b", "x", "a", "b"]).Select(r => r.Code));
        Assert.Empty(quests.GetRuleMasters(null));
    }

    [Fact]
    public void The_first_hard_quest_belongs_to_a_top_group_of_the_main_story()
    {
        var quests = new QuestMasterModel();
        quests.MastersSetup<QuestCategoryMaster>([
            new() { Code = "main", Category = QuestEnum.CATEGORY.Main },
            new() { Code = "second", Category = QuestEnum.CATEGORY.SecondaryMain },
        ]);
        quests.MastersSetup<QuestGroupMaster>([
            new()
            {
                Code = "child",
                CategoryCode = "main",
                ParentQuestGroupCode = "top",
            },
            new() { Code = "other", CategoryCode = "second" },
            new() { Code = "top", CategoryCode = "main" },
        ]);
        // Quest 1 drops out because its group has a parent, quest 2 because its category is
        // SecondaryMain. Quest 3 is the first that passes both conditions, although its group is
        // the last row.
        quests.MastersSetup([Hard("1", "child"), Hard("2", "other"), Hard("3", "top")]);

        Assert.Equal("3", quests.GetFirstHardQuestMaster()?.Code);

        static QuestMaster Hard(string code, string group) =>
            new()
            {
                Code = code,
                QuestGroupCode = group,
                QuestType = QuestEnum.TYPE.Hard,
            };
    }

    [Fact]
    public void A_map_object_is_unlocked_by_its_own_quest_or_that_of_the_map_behind_it()
    {
        var quests = new QuestMasterModel();
        quests.MastersSetup<QuestGroupMaster>([new() { Code = "g", ReleaseQuestCode = "far" }]);

        // The group offers "far", but the object's own release quest takes precedence.
        Assert.Equal(
            "own",
            quests.GetReleaseQuestCode(
                new()
                {
                    Kind = 1,
                    KindCode = "g",
                    ReleaseQuestCode = "own",
                }
            )
        );
        Assert.Equal("far", quests.GetReleaseQuestCode(new() { Kind = 1, KindCode = "g" }));
        // KindCode is looked up as a quest group for kind 1 but not for kind 2, so the same code g
        // finds nothing here.
        Assert.Null(quests.GetReleaseQuestCode(new() { Kind = 2, KindCode = "g" }));
        Assert.Null(quests.GetReleaseQuestCode(null));
    }
}
