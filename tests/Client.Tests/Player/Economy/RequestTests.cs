/*
 * Compares the exact text of requests with what the server expects, and checks that requests
 * without a change are not sent at all. A table maps each path to a call and its expected text;
 * the theory takes the paths from it, sets an empty answer and demands exactly one request. New
 * requests are covered by adding an entry to that table.
 */
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Model;

namespace Tarvo.Client.Tests.Player;

/// <summary>Requests whose format is easy to get wrong: texts that look like numbers, missing values, whole records.</summary>
public sealed class RequestTests : ProgressTest
{
    /// <summary>
    /// The key serves as the path to answer, the path expected in the request and the name of the
    /// test case. The text is compared character by character, so the order of the fields and the
    /// form of numbers matter: a favorite unit's variation is the text "0", while a decoration's is
    /// the number 0. DateTime.MinValue stands for no date and is written as null for both year and
    /// month.
    /// </summary>
    static readonly Dictionary<string, (Func<TestGame, Task> Call, string Text)> _calls = new()
    {
        ["payments"] = (game => Payments(game).GetPayments(DateTime.MinValue), """{"year":null,"month":null}"""),
        ["payments/prepare"] = (game => Payments(game).Prepare("p", 2001, 7), """{"payment_code":"p","year":2001,"month":7}"""),
        ["shops/purchase_item"] = (
            game => new ShopProxy(game.Get<PlayerModel>()).PurchaseItem("s", 2, true),
            """{"shop_item_code":"s","quantity":2,"is_random":true}"""
        ),
        ["gachas"] = (game => game.Get<GachaModel>().Get(false, true), "?exchange_point=True"),
        ["players/profiles/update_favorite_unit_code"] = (
            game => game.Get<ProfileModel>().UpdateUnit("u", UnitEnum.VARIATION.ORIGINAL),
            """{"favorite_unit_code":"u","favorite_unit_variation":"0"}"""
        ),
        ["players/profiles/update_decorations"] = (
            game => game.Get<ProfileModel>().UpdateDecorations("b", [new(0, 302, "s", 1.5f, -2, 90, 1, true, default)]),
            """{"profile_background_code":"b","profile_decorations":[{"index":0,"kind":302,"kind_code":"s","x_pos":1.5,"y_pos":-2,"rotate":90,"scale":1,"is_reverse":true,"variation":0}]}"""
        ),
        ["homes/update_seals"] = (
            game =>
            {
                var home = game.Get<HomeModel>();
                // The id 5 must not appear in the request, where a seal is known by its index. The
                // missing code becomes an empty text rather than null, and the position is the one
                // that ResetPosition gives.
                home.SetHomeSeals([new() { Id = 5, Index = 3 }]);
                home.ResetPosition();
                return home.SaveSealSetting();
            },
            """{"is_random_seal":"0","home_seals":[{"index":3,"seal_code":"","x_pos":-4.2,"y_pos":1.5}]}"""
        ),
        ["perk"] = (
            game =>
            {
                var perks = game.Get<PerkGrantModel>();
                perks.UpdatePerkUnitData([new() { Index = 0, UnitId = 4 }]);
                // The edit starts from a copy of the saved party, so this comes after the data and
                // before the change. Only slot 1 changes, but the request lists slot 0 as well.
                perks.InitializePerkUnits();
                perks.UpdateUnitID(1, 9);
                return perks.SetPerkGrantUnits();
            },
            """{"perk_party":[{"index":0,"unit_id":4},{"index":1,"unit_id":9}]}"""
        ),
    };

    public static TheoryData<string> Calls => [.. _calls.Keys];

    static PaymentProxy Payments(TestGame game) => new(game.Get<PlayerModel>());

    [Theory]
    [MemberData(nameof(Calls))]
    public void Requests_are_written_as_the_server_reads_them(string path)
    {
        Server.Answers[path] = """{"user_data":{}}""";

        Call(_calls[path].Call(Game));

        var request = Assert.Single(Server.Requests);
        Assert.Equal((path, _calls[path].Text), (request.Path, request.Text));
    }

    [Fact]
    public void Unchanged_values_are_not_sent()
    {
        var perks = Get<PerkGrantModel>();
        perks.UpdatePerkUnitData([new() { Index = 0, UnitId = 4 }, new() { Index = 1, UnitId = 9 }]);
        perks.InitializePerkUnits();
        // The two units trade places and trade back, ending at 4 and 9 as they began. What counts
        // is the difference from the saved party, not that edits were made.
        perks.UpdateUnitID(0, 9);
        perks.UpdateUnitID(1, 4);
        perks.UpdateUnitID(0, 4);
        perks.UpdateUnitID(1, 9);
        Call(perks.SetPerkGrantUnits());

        Get<PartyModel>().AutoSetParty(new PartyDTO("", [new(0, 0, [new(4, 0)])], []));
        Call(Get<PartyModel>().SetParty("q"));
        Call(Get<PlayerModel>().UpdateTotalPower());

        Assert.Empty(Server.Requests);
    }
}
