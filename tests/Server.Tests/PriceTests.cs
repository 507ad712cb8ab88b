/*
 * Sends requests that a new player can't afford, hasn't earned or has malformed, and lets the test
 * server's Refuses helper check the outcome. One theory covers missions, draws, shops, payments
 * and battle passes, with a fresh server for each row, so no row depends on another.
 */
namespace Tarvo.Server.Tests;

/// <summary>Purchases, draws and rewards that the server must refuse.</summary>
public class PriceTests
{
    /// <summary>
    /// Neighbouring rows often differ in a single value, to reach different checks: an unknown
    /// code, a missing field, a number where a text belongs, a ceiling item of another gacha, or a
    /// quantity of 1, then -1. For pass levels, 0 and 999 try both ends of the range. A new
    /// endpoint that takes payment or gives rewards can be covered by adding a row.
    /// </summary>
    [Theory]
    [InlineData("missions/complete", """{"mission_code":"mission_daily_questcount__0_1"}""")]
    [InlineData("missions/complete", """{"mission_code":"nothing"}""")]
    [InlineData("missions/complete", "{}")]
    [InlineData("missions/complete_all", """{"category_code":"mission_weekly"}""")]
    [InlineData("gachas/multiple_pick", """{"gacha_button_code":"gacha_0001_x10"}""")]
    [InlineData("gachas/multiple_pick", """{"gacha_button_code":"gacha_0004_x1"}""")]
    [InlineData("gachas/multiple_pick", """{"gacha_button_code":5}""")]
    [InlineData("gachas/point_trade", """{"gacha_code":"gacha_0001","gacha_ceiling_item_code":"gacha_0001_ceiling_item_0000_0061"}""")]
    [InlineData("gachas/point_trade", """{"gacha_code":"gacha_0001","gacha_ceiling_item_code":"gacha_0002_ceiling_item_0000_0061"}""")]
    [InlineData("shops/purchase_item", """{"shop_item_code":"shop_0001_item_0000_0011","quantity":1,"is_random":false}""")]
    [InlineData("shops/purchase_item", """{"shop_item_code":"shop_0001_item_0000_0011","quantity":-1,"is_random":false}""")]
    [InlineData("shops/purchase_item", """{"shop_item_code":"shop_0001_item_0000_0011","quantity":1,"is_random":true}""")]
    [InlineData("shops/purchase_item", """{"shop_item_code":"nothing","quantity":1,"is_random":false}""")]
    [InlineData("shops/buy_stamina", """{"count":1}""")]
    [InlineData("shops/buy_stamina", """{"count":0}""")]
    [InlineData("shops/add_stamina_by_item", """{"item_code":"item_0000_0011","count":1}""")]
    [InlineData("shops/add_stamina_by_item", """{"item_code":"item_0000_0041","count":1}""")]
    [InlineData("payments/prepare", """{"payment_code":"nothing"}""")]
    [InlineData("battle_passes/purchase_level", """{"battle_pass_code":"battle_pass_0001","will_level":2}""")]
    [InlineData("battle_passes/purchase_level", """{"battle_pass_code":"battle_pass_0001","will_level":0}""")]
    [InlineData("battle_passes/purchase_level", """{"battle_pass_code":"battle_pass_0001","will_level":999}""")]
    [InlineData("battle_passes/receive_rewards", """{"battle_pass_code":"nothing"}""")]
    public async Task A_refusal_changes_nothing(string path, string parameters)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // Attributes accept only constants, so the body is written as JSON text. Parsing it to an
        // element sends it with its fields and types as written, which a typed object couldn't do
        // for the empty body or the numeric code.
        await server.Refuses(player, path, System.Text.Json.JsonDocument.Parse(parameters).RootElement);
    }
}
