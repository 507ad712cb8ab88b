/*
 * Checks what QuestPrices reports for a quest: the amount held, the total, and whether the
 * holdings fall short. The buff setting and the holdings are written into the client's models
 * after the title, and the price is read last.
 */
using Tarvo.Client.Tests.Battle;
using Tarvo.Client.Tests.Player;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.Model.Master;

namespace Tarvo.Client.Tests.Quests;

public sealed class QuestPriceTests(ServerFixture server)
{
    const string Training = "quest_work_0001_1";

    /// <summary>The first quest costs 6 stamina, twice as much with the buff; training costs a ticket, with or without.</summary>
    [Theory]
    [InlineData(BattleWays.First, false, 6, 6, false, false)]
    [InlineData(BattleWays.First, false, 5, 6, true, true)]
    [InlineData(BattleWays.First, true, 12, 12, false, false)]
    [InlineData(BattleWays.First, true, 11, 12, false, true)]
    [InlineData(BattleWays.First, true, 5, 12, true, true)]
    [InlineData(Training, true, 1, 1, false, false)]
    [InlineData(Training, true, 0, 1, true, true)]
    public void The_buff_raises_only_the_price_in_stamina(string code, bool isBuffed, int held, int total, bool isShort, bool isTotalShort)
    {
        using var game = new TestGame(server.Address);
        game.PassTitle(server);
        game.Get<AutoBattleSettingSaveModel>().SetUseQuestBuff(isBuffed);
        game.Get<PlayerDataModel>().UpdateStamina(held);
        // The same number goes into stamina and tickets, so held fits whichever of the two the
        // quest costs.
        game.Get<ItemModel>().UpdateItems([new() { ItemCode = DefineValue.TRAINING_TICKET_NORMAL, Quantity = held }]);

        var price = game.Get<QuestPrices>().Of(game.Get<QuestMasterModel>().GetQuestMaster(code));

        // IsShort goes by the price without the buff: 11 held covers 6 but not 12, so just
        // IsTotalShort is true.
        Assert.Equal((held, total, isShort, isTotalShort), (price.Held, price.Total, price.IsShort, price.IsTotalShort));
    }
}
