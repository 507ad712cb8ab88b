/*
 * Checks lookups for item boxes, item sources, gacha, mission panels, tips, subscriptions and
 * scene music. Each test loads small tables into a model and follows the links between them, such
 * as item to reward to box, or subscription to item. Misses are a main concern: depending on the
 * method, one gives null, an empty collection or a default row, with or without a message. The
 * _world field collects the messages and, for tips, also supplies the number that is drawn.
 */
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Json;
using Tarvo.Data.Master;
using Tarvo.Model.Master;

namespace Tarvo.Data.Tests.Master;

public sealed class EconomyLookupTests : IDisposable
{
    readonly World _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Boxes_for_an_item_come_by_priority_and_faulty_rows_are_skipped()
    {
        var model = new ItemBoxMasterModel();
        model.MastersSetup<ItemBoxMaster>([
            Box("A", 20, ItemBoxMaster.KIND.AutoUse),
            Box("B", 10, ItemBoxMaster.KIND.AutoUse),
            Box("C", 5, ItemBoxMaster.KIND.Random),
        ]);
        // Each character of the string becomes one row. Reward "r?" points to a box that does not
        // exist, and the item row "r!" added next points to a reward that does not exist. Both
        // breaks in the chain must be skipped without an exception or a message.
        model.MastersSetup<ItemBoxRewardMaster>([
            .. "ABC?".Select(box => new ItemBoxRewardMaster { Code = $"r{box}", ItemBoxCode = $"{box}" }),
        ]);
        model.MastersSetup<ItemBoxRewardItemMaster>([
            .. "ABC?!".Select(box => new ItemBoxRewardItemMaster { ItemBoxRewardCode = $"r{box}", ItemCode = "x" }),
        ]);
        // The reverse lookup joins boxes, rewards and reward items, so it is built after all three
        // tables are loaded.
        model.CreateReverseLookupDic();

        // Box C also contains the item but is Random, so it is absent here. The AutoUse boxes come
        // in ascending priority: B with 10, then A with 20.
        Assert.Equal(["B", "A"], model.ItemBoxRewardItemReverseLookupDic["x"]);
        // This lookup covers boxes of each kind and keeps their table order, so C is included and
        // A leads.
        Assert.Equal(["A", "B", "C"], model.GetItemBoxMastersByRewardItemCode("x")!.Select(box => box.Code));
        // For an unknown item this method returns null, while the next one returns an empty
        // collection. Callers of the two need different checks.
        Assert.Null(model.GetItemBoxMastersByRewardItemCode("y"));
        Assert.Empty(model.GetItemBoxRewardMastersByItemCode("y")!);
        Assert.Equal(["rA"], model.GetItemBoxRewardItemMastersByItemBoxMasterCode("A")!.Keys);
        Assert.Empty(_world.Lines);

        static ItemBoxMaster Box(string code, int priority, ItemBoxMaster.KIND kind) =>
            new()
            {
                Code = code,
                Priority = priority,
                Kind = kind,
            };
    }

    [Fact]
    public void Only_an_empty_table_forgets_where_items_can_be_had()
    {
        var model = new ReverseLookupMasterModel();
        model.MastersSetup<ReverseLookupMaster>([new() { ItemCode = "x", QuestInfos = [new() { Code = "q" }] }]);
        // Null leaves the loaded rows alone, whereas the empty list further down clears them. This
        // differs from the shared table behaviour, where an empty list changes nothing.
        model.MastersSetup<ReverseLookupMaster>(null);
        Assert.Equal("q", Assert.Single(model.GetQuestInfoMastersByItemCode("x")!).Code);
        model.MastersSetup<ReverseLookupMaster>([]);
        Assert.Null(model.GetQuestInfoMastersByItemCode("x"));
    }

    [Fact]
    public void Each_gacha_lookup_reports_a_miss_in_its_own_way()
    {
        var model = new GachaMasterModel();
        // The first tab has no code and must not appear in TabMasters.
        model.MastersSetup<GachaTabMaster>([new(), new() { Code = "tab" }]);
        model.MastersSetup<GachaStepMaster>([new() { GachaCode = "g", Count = 1 }]);
        Assert.Equal("tab", Assert.Single(model.TabMasters).Code);
        // Gacha "g" has steps but none with count 2. That returns null without a message, unlike
        // the unknown gacha "h" below.
        Assert.Null(model.GetGachaStepMaster("g", 2));
        Assert.Null(model.GetGachaTransitionMasters("g"));
        Assert.Empty(_world.Lines);

        // The results are ignored here because the messages are what counts. This one call logs
        // two errors, the first from the lookup of all steps and the second from its own miss.
        model.GetGachaStepMaster("h", 1);
        model.GetGachaCeilingMaster("h");
        model.GetGachaMastersByTabCode("tab");
        Assert.Equal(
            [
                "Error: GachaMasterModel.GetGachaStepMasters: gacha_master_code=h のガチャステップマスターが見つかりません",
                "Error: GachaMasterModel.GetGachaStepMaster: gacha_master_code=h のガチャステップマスターが見つかりません",
                "Warning: GachaMasterModel.GetGachaCeilingMaster: ceiling_code=h のガチャ天井マスターが見つかりません",
                "Error: <color=\"yellow\">GachaMasterModel.GetGachaMastersByTabCode: tabCode=tab のガチャマスターが見つかりません</color>",
            ],
            _world.Lines
        );
    }

    [Fact]
    public void Panels_follow_their_display_order()
    {
        var model = new MissionMasterModel();
        model.MastersSetup<MissionPanelGroupMaster>([new() { Code = "g" }]);
        // "first" and "second" share display order 1 and keep their table order, and "last"
        // follows with 9 although it is loaded first.
        model.MastersSetup<MissionPanelMaster>([Panel("last", 9), Panel("first", 1), Panel("second", 1)]);
        model.MastersSetup<MissionCategoryMaster>([
            new() { Code = "first", Kind = MissionEnum.CATEGORY_KIND.PanelMission },
            new() { Code = "second", Kind = MissionEnum.CATEGORY_KIND.Seal },
            new() { Code = "last", Kind = MissionEnum.CATEGORY_KIND.PanelMission },
        ]);

        Assert.Equal("second", model.GetNextPanelMaster("first")?.Code);
        Assert.Equal("last", model.GetNextPanelMaster("second")?.Code);
        Assert.Null(model.GetNextPanelMaster("last"));
        // The category of panel "second" is of kind Seal, so it is dropped. It still counts as a
        // panel in the lookups above.
        Assert.Equal(["first", "last"], model.GetMissionCategoryMastersByPanelGroupCode("g").Select(row => row.Code));
        Assert.Empty(_world.Lines);

        // The panel code doubles as the category code, which links each panel to the category of
        // the same name.
        static MissionPanelMaster Panel(string code, int order) =>
            new()
            {
                Code = code,
                GroupCode = "g",
                DisplayOrder = order,
                MissionCategoryCode = code,
            };
    }

    [Theory]
    [InlineData("", 0, "A")]
    [InlineData("", 1, "B")]
    [InlineData("", 3, "B")]
    [InlineData("", 4, "C")]
    [InlineData("", 9, "C")]
    [InlineData("event", 0, "C")]
    [InlineData("event", 5, "C")]
    [InlineData("other", 0, null)]
    public void Tips_are_drawn_by_weight(string kindCode, int lot, string? code)
    {
        var model = new TipsMasterModel();
        // With no kind code, A, B and C are drawn with weights 1, 3 and 6. Number 0 falls to A, 1
        // to 3 to B, and 4 to 9 to C. "half" has an end but no beginning and is never drawn here,
        // and "over" ended one second before noon.
        model.MastersSetup<TipsMaster>([
            Tip("""{"code":"C","weight":6,"kind_code":"event","beginning_at":"2024-04-01T00:00:00","end_at":"2024-05-01T12:00:00"}"""),
            Tip("""{"code":"A","weight":1,"sort_order":2}"""),
            Tip("""{"code":"B","weight":3,"sort_order":1}"""),
            Tip("""{"code":"half","weight":5,"end_at":"2024-06-01T00:00:00"}"""),
            Tip("""{"code":"over","weight":5,"beginning_at":"2024-04-01T00:00:00","end_at":"2024-05-01T11:59:59"}"""),
        ]);
        // Lot sets the number that the draw will use, which makes the weighted choice repeatable.
        _world.Lot = lot;

        Assert.Equal(code, model.GetTipsMaster(kindCode)?.Code);
        // Rows without a sort order come first in table order, then B with 1 and A with 2. "half"
        // is listed here although it takes no part in the draw.
        Assert.Equal(["C", "half", "B", "A"], model.WithInPeriodTipsMasters.Select(tip => tip.Code));
        Assert.Empty(model.GetTipsMastersWithinDeadline());

        static TipsMaster Tip(string json) => RecordJson.Read<TipsMaster>(json);
    }

    [Fact]
    public void A_subscription_knows_its_item_and_tolerates_a_missing_row()
    {
        var items = new ItemMasterModel();
        // The item is found by its KindCode, which holds the subscription code, and not by its own
        // code.
        items.MastersSetup<ItemMaster>([new() { Code = "other" }, new() { Code = "i", KindCode = "s" }]);
        var model = new SubscriptionMasterModel();
        SharedAttribute.Fill(model, _ => items);
        model.MastersSetup<SubscriptionMaster>([new() { Code = "s" }]);

        var subscription = new SubscriptionDTO { SubscriptionCode = "s" };
        // The method returns nothing to check. It writes the subscription row and its item into
        // the DTO that is passed in.
        model.SetSubscriptionMaster(subscription);
        Assert.Equal("i", subscription.SubscriptionItemMaster?.Code);

        var unknown = new SubscriptionDTO { SubscriptionCode = "" };
        // A code without a row must not throw. Both properties simply end up null.
        model.SetSubscriptionMaster(unknown);
        Assert.Null(unknown.SubscriptionMaster);
        Assert.Null(unknown.SubscriptionItemMaster);
    }

    [Fact]
    public void A_scene_without_music_uses_the_default()
    {
        var model = new BGMMasterModel();
        // Before any rows are loaded there is no default either, so the result is null.
        Assert.Null(model.GetMaster("Home"));
        model.MastersSetup<BGMMaster>([
            new() { Code = "Home" },
            new() { Code = "a", isDefault = true },
            new() { Code = "b", isDefault = true },
        ]);
        // A scene with its own row gets that row. "Gacha" has none and null names no scene, so
        // both get "a", the first of the two rows marked as default.
        Assert.Equal(["Home", "a", "a"], new[] { "Home", "Gacha", null }.Select(scene => model.GetMaster(scene)?.Code));
    }
}
