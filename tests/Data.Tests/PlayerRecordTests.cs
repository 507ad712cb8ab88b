/*
 * Checks how the player's records are read from JSON and how they behave once masters are attached
 * or newer values arrive. The tests are independent: each one reads or builds its record, calls
 * the method in question and compares the properties. Many cases concern what is missing, such as
 * values that were not sent, empty lists, or levels beyond the end of a table.
 */
using System.Numerics;
using Tarvo.Data.DTO;
using Tarvo.Data.Json;
using Tarvo.Data.Master;

namespace Tarvo.Data.Tests;

public class PlayerRecordTests
{
    /// <summary>
    /// The texts are compared as they stand, so a lost key, another order or a different spelling
    /// fails. The unit_id 9007199254740993 is 2^53 + 1, which would change if it passed through a
    /// double.
    /// </summary>
    [Theory]
    [InlineData(
        typeof(HomeSettingDTO),
        """{"id":1,"player_id":2,"home_background_code":"a","is_random_seal":true,"ReservedHomeBackgroundCode":"a"}"""
    )]
    [InlineData(typeof(SquadUnitDTO), """{"unit_id":9007199254740993,"index":2}""")]
    [InlineData(
        typeof(PlayerDTO),
        """{"id":1,"level":2,"name":"n","display_id":"d","exp":3,"stamina":4,"last_main_quest_code":"q","next_stamina_recovery_at":"","daily_paid_stamina_count":5,"finished_tutorial_at":"2024-05-01T04:00:00+09:00"}"""
    )]
    [InlineData(
        typeof(RewardItem2DTO),
        """{"index":1,"quest_reward_index":2,"main_icon":{"item_code":"i","seal_code":"","unit_code":"","quantity":3,"surplus_quantity":0,"limit_break_count":0,"is_new":true,"is_point_exchange":false,"exchange_items":[{"code":"c","item_code":"j","item_amount":4}]},"drop_kind":7,"isPickup":true,"item_holder_unit_code":"u","is_featured_item":true}"""
    )]
    public void Every_key_is_read_and_written_back(Type type, string json) =>
        Assert.Equal(json, RecordJson.Write(System.Text.Json.JsonSerializer.Deserialize(json, type, RecordJson.Options)!));

    [Fact]
    public void A_profile_without_seals_gets_the_five_slots()
    {
        // An empty list is filled with the five default slots, while a list with one seal stays as
        // it was sent.
        var empty = RecordJson.Read<ProfileDTO>("""{"profile_seals":[]}""");
        var placed = RecordJson.Read<ProfileDTO>("""{"profile_seals":[{"index":3,"seal_code":"s"}]}""");

        Assert.Equal([534, 185, 28, -526, -97], empty.ProfileSeals.Select(seal => seal.XPos));
        var seal = Assert.Single(placed.ProfileSeals);
        seal.SetSealMaster(null, false);
        // Index counts from 0, so index 3 gets the fourth default slot with x = -526.
        seal.ResetPosition();
        seal.PreSave();
        Assert.Equal((-526, -352, 33.01f, "s"), (seal.XPos, seal.YPos, seal.Rotate, seal.SealCode));
    }

    [Fact]
    public void Emblem_values_that_were_not_sent_change_nothing()
    {
        var profile = new ProfileDTO
        {
            EmblemCode = "e1",
            NextEmblemCode = "e2",
            EmblemPoint = 3,
        };
        var sent = RecordJson.Read<EmblemPointDTO>("""{"obtainable_emblem_code":"e3"}""");

        // Only the next code was sent. The current code e1 and the 3 points must survive the two
        // missing values.
        profile.UpdateEmblemCode(sent.CurrentEmblemCode, sent.ObtainableEmblemCode, sent.Point);

        Assert.Equal(("e1", "e3", 3), (profile.EmblemCode, profile.NextEmblemCode, profile.EmblemPoint));
    }

    [Fact]
    public void An_answer_changes_neither_stamina_nor_whether_the_tutorial_runs()
    {
        var player = new PlayerDTO { Stamina = 7 };
        var answer = RecordJson.Read<PlayerDTO>("""{"level":3,"stamina":1,"finished_tutorial_at":"2024-05-01T04:00:00+09:00"}""");

        player.UpdateDTO(answer);

        // The time is expected as written, 04:00. Converted to UTC it would be 19:00 on the day
        // before.
        Assert.Equal(new DateTime(2024, 5, 1, 4, 0, 0), answer.FinishedTutorialAt);
        Assert.Equal((3, 7, answer.FinishedTutorialAtText), (player.Level, player.Stamina, player.FinishedTutorialAtText));
        // UpdateDTO copies the text but not the parsed date, so the player still counts as being
        // in the tutorial until the record is read anew.
        Assert.Null(player.FinishedTutorialAt);
    }

    /// <summary>
    /// A kind of gem that was not sent counts as -1: 10 - 1 = 9, and with both missing -1 - 1 = -2.
    /// </summary>
    [Theory]
    [InlineData("""{"paid":10}""", 9)]
    [InlineData("{}", -2)]
    [InlineData("""{"free":5,"paid":10}""", 15)]
    public void Gems_that_were_not_sent_show_in_the_total(string json, int total) =>
        Assert.Equal(total, RecordJson.Read<GemDTO>(json).TotalGem);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_fourth_squad_is_created_with_its_first_unit(bool hasEmptySquad)
    {
        PartyDTO party = new("k", [new(0, 1, [new(5, 0)])], [new(0, 0)]);
        // Inserted at the front, so the squad has to be found by its Index and not by its place in
        // the list.
        if (hasEmptySquad)
            party.Squads.Insert(0, new(3, 0, []));

        // The first unit put into the empty squad makes its position, 2, the leader's. The second
        // unit at position 1 leaves the leader alone.
        party.UpdateUnitID(3, 2, 77);
        party.UpdateUnitID(3, 1, 78);

        var squad = Assert.Single(party.Squads, squad => squad.Index == 3);
        Assert.Equal([0, 78, 77, 0], squad.SquadUnits.Select(unit => unit.UnitID));
        Assert.Equal(2, squad.LeaderIndex);
        Assert.True(party.IsDeckNullOrEmpty());
        // Squad 1 is missing as well, but it is not created on demand as squad 3 is.
        Assert.Throws<InvalidOperationException>(() => party.UpdateUnitID(1, 0, 1));
    }

    [Theory]
    [InlineData(12, 6, "a10", 4, 2, 4)]
    [InlineData(3, 1, "a3", 1, 0, 2)]
    public void A_seal_beyond_its_tables_shows_their_last_rows(int level, int breaks, string ability, int normal, int extra, int next)
    {
        // The table has rows for 0 to 4 limit breaks, so SetMaster gets a count within them; the
        // full count follows below.
        var seal = new SealDTO { Level = level, LimitBreakCount = Math.Min(breaks, 4) };
        seal.SetMaster(
            new(),
            [],
            [.. Enumerable.Range(0, 5).Select(count => new SealLimitBreakStatusMaster { LimitBreakCount = count })],
            [],
            [],
            [.. Enumerable.Range(1, 10).Select(row => new ActiveAbilityMaster { Code = $"a{row}" })],
            new Dictionary<string, TagMaster>()
        );

        // Level 12 is past the ten ability rows and gives a10, and after 4 limit breaks the next
        // row is still 4. Level 3 with one break gives a3 and row 2.
        Assert.Equal((ability, next), (seal.NowActiveAbilityMaster.Code, seal.NextLimitBreakMaster.LimitBreakCount));
        seal.LimitBreakCount = breaks;
        // The first four breaks are normal and the rest extra, so 6 splits into 4 and 2.
        Assert.Equal((normal, extra), (seal.GetNormalLimitBreakCount(), seal.GetExLimitBreakCount()));
    }

    /// <summary>
    /// A row stock of 0 means no limit, so a remaining stock of 0 is sold out only if the row sets
    /// one. The goods are free in all cases because one of the two prices is 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0, false, false)]
    [InlineData(3, 0, true, true)]
    [InlineData(3, 1, false, true)]
    public void Only_limited_goods_sell_out(int rowStock, int stock, bool soldOut, bool firstTimeOnly)
    {
        var goods = new ShopItemDTO { Stock = stock, IsRandom = true };
        goods.SetUpMasters(
            new(),
            new ShopRandomItemMaster { Stock = rowStock },
            null,
            null,
            [new() { ItemAmount = 0 }, new() { ItemAmount = 5 }],
            [],
            null
        );

        Assert.Equal((soldOut, firstTimeOnly, true), (goods.IsSoldOut, goods.IsFirstTimeOnly, goods.IsFree));
    }

    [Fact]
    public void A_product_is_new_up_to_the_exact_moment()
    {
        var until = new DateTime(2024, 5, 1);
        var row = RecordJson.Read<PaymentMaster>("""{"is_new_until":"2024-05-01T00:00:00+09:00"}""");
        PaymentDTO payment = new(row, [], null, null, [], null, []);

        // The end is inclusive: the product is new at that moment and no longer one tick, 100
        // nanoseconds, later.
        Assert.True(payment.IsNew(until));
        Assert.False(payment.IsNew(until.AddTicks(1)));
        Assert.False(payment.IsHot(until));
    }

    [Fact]
    public void Home_seals_keep_what_is_being_edited()
    {
        var seal = new HomeSealDTO { Index = 2, SealCode = "s" };
        seal.ResetPosition();
        // With reserved: true the values being edited stay: the position from ResetPosition is
        // kept, and "s" is not copied into ReservedSealCode.
        seal.SetMaster(null, null, reserved: true);

        Assert.Equal((new Vector2(6.5f, 1.5f), "", false), (seal.ReservedPosition, seal.ReservedSealCode, seal.IsResetPosition));
    }
}
