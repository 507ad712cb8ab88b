/*
 * Opens the stamina recovery dialog for a player with a chosen number of gems and taps the gem
 * row. One test checks which refusal wins when several apply, the other a successful purchase.
 * Expected amounts come from the game's own config, so they follow changes to it.
 */
using Mirel.MVRP.Data;
using Tarvo.Client.Tests.Home;
using Tarvo.Model;
using Tarvo.Server.State;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Quests;

/// <summary>Stamina for gems.</summary>
public sealed class RecoveryTests(ServerFixture server)
{
    HomeGame Recovering(int gems)
    {
        // Paid gems are set to 0, so the free ones alone make up the total.
        var game = new HomeGame(server, given: player =>
            (player.Get<ItemsSection>().FreeGems, player.Get<ItemsSection>().PaidGems) = (gems, 0)
        );
        _ = game.Dialogs.Show(new DialogData(), SharedDialogs.RecoveryItemSelect);
        game.UntilSeen("時間で回復する分は、もういっぱいです");
        game.Idle();
        return game;
    }

    static void TapGems(HomeGame game) =>
        game.Tap(game.Find<Tarvo.View.Shared.RecoverySelectItemView>().Object.GetInChildren<CustomButton>()!.Object);

    /// <summary>
    /// The first case breaks all three rules, the second the last two and the third just the gems,
    /// which proves the order.
    /// </summary>
    [Theory]
    [InlineData(1, 0, "スタミナ上限を超えるため")]
    [InlineData(0, 0, "本日のスタミナ回復回数上限")]
    [InlineData(0, 1, "ジェムが不足しています")]
    public void The_ceiling_is_mentioned_before_the_daily_limit_and_that_before_the_gems(int overCeiling, int purchasesLeft, string told)
    {
        using var game = Recovering(gems: 0);
        var (player, config) = (game.Get<PlayerDataModel>().Player, game.Get<ApplicationConfigModel>().Config);
        // MaxStamina - PaidStamina is the highest value that still leaves room for a purchase; 1
        // more goes over the ceiling.
        player.Stamina = config.MaxStamina - config.PaidStamina + overCeiling;
        player.DailyPaidStaminaCount = config.PaidStaminaLimitPerDay - purchasesLeft;

        TapGems(game);

        game.UntilSeen(told);
    }

    [Fact]
    public void Gems_buy_stamina_and_their_row_shows_what_is_left()
    {
        using var game = Recovering(gems: 1000);
        var (data, config) = (game.Get<PlayerDataModel>(), game.Get<ApplicationConfigModel>().Config);
        var before = data.Player.Stamina;
        game.Save("recovery");

        TapGems(game);
        game.TapWhenFree("回復する");
        game.UntilSeen("回復しました");
        game.Idle();
        game.Save("recovery-complete");
        game.TapThrough("OK");

        Assert.Equal(before + config.PaidStamina, data.Player.Stamina);
        Assert.True(game.Sees($"所持数 {1000 - config.PaidStaminaGem}"));
    }
}
