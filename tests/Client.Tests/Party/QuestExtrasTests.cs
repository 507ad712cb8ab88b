/*
 * Checks what a quest's circumstances add to the party editor: a fair's monster and coins, the
 * messages about a tower's rules, and the help page that suits the quest. Both tests start a
 * server set to a particular day with ContestWays.OnDay and play as a veteran. The quest is picked
 * from the server's own master rows by its properties, and the checks follow it from the editor
 * towards the battle.
 */
using Tarvo.Client.Tests.Battle;
using Tarvo.Client.Tests.Contests;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Party;

/// <summary>Details that the party editor shows about a quest, besides its own enemies.</summary>
public sealed class QuestExtrasTests
{
    [Fact]
    public void The_monster_of_a_fair_is_announced_fights_and_leaves_coins()
    {
        using var server = ContestWays.OnDay(2);
        var quest = server.World.Rows<QuestMaster>().First(row => row is { QuestType: QuestEnum.TYPE.Hard, IsBoss: false }).Code;
        using var game = HomeGame.OfVeteran(server, player => player.Win(server.World, quest));
        var (monster, coin) = (Codes.Enemy(Fairs.All[0].Monster), Fairs.CoinOf(Fairs.NightMarket));
        // A player who has no such coins yet may lack the item altogether, which counts as 0. The
        // check at the end is relative, so 0 must become 10.
        var coins = game.Get<ItemModel>().GetItemByCode(coin)?.Quantity ?? 0;
        game.GoToParty(quest);
        game.TapThrough("おまかせ", "編成する", "敵の情報");
        game.Save("party-fair-monster");
        Assert.True(game.Sees("イベント"));

        game.TapThrough("閉じる");
        game.Tap("出発");
        // The enemies are read only after the battle has reached its loop, when BattleStartDTO is
        // there.
        game.UntilStatus(CoreModel.STATUS.LOOP);
        game.Save("battle-fair-monster");
        Assert.Contains(game.Get<CoreModel>().BattleStartDTO!.Enemies, enemy => enemy.EnemyUnitCode == monster);
        game.PassResult();

        Assert.Equal(coins + 10, game.Get<ItemModel>().GetItemByCode(coin)?.Quantity);
    }

    [Fact]
    public void A_party_that_breaks_the_rules_cant_set_out_and_the_player_is_told_once()
    {
        using var server = ContestWays.OnDay(2);
        var towers = server.World.Rows<QuestMaster>().Where(row => row.QuestType == QuestEnum.TYPE.Tower).ToList();
        using var game = HomeGame.OfVeteran(server);
        var scene = game.Get<Model.PartyEdit.SceneModel>();
        // Loads a party through a tower without rules first. The quest is then exchanged in the
        // scene's model, before the editor opens and reads it.
        game.Wait(game.Get<PartyModel>().GetParty(towers.First(row => row.RuleCodes.Count == 0).Code));

        scene.SetQuestMaster(towers.First(row => row.RuleCodes.Contains("rule_small")));
        game.Go(Mirel.MVRP.SceneCodes.PartyEdit);
        game.Save("party-message");

        Assert.Contains(game.Texts(), text => text.Contains("基礎スター（仲間になったときの★）が3のユニットは参加できません"));
        game.TapThrough("閉じる");
        game.Tap("出発");
        game.Until(() => game.Sees("ルールを満たしていないため出撃できません"), "the reason");
        game.Save("party-rule");
        // The message is cleared once it has been shown, so opening the editor again has nothing
        // to repeat.
        Assert.Equal("", game.Get<PartyModel>().Party!.DialogMessage);

        Assert.Equal("?category=help-cat11", HelpPages.QueryOf("PartyEdit"));
        // The help query depends on the scene's current quest, not just on the screen's name: the
        // same "PartyEdit" now leads to another page.
        scene.SetQuestMaster(server.World.Rows<QuestMaster>().First(row => row.IsAllOutBattle));
        Assert.Equal("?help=help1005", HelpPages.QueryOf("PartyEdit"));
    }
}
