/*
 * Wins a quest, asks for another try on the result screen and checks the message that refuses it.
 * Each case prepares the player on the server so that the first battle can start and the second
 * can't, for lack of stamina, tickets or remaining tries. The quest is chosen through the models,
 * and the party, battle and result are then played by tapping. The stamina case goes on to show
 * that the same button works once stamina is back.
 */
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Client.Tests.Battle;

/// <summary>A won quest that can't be fought again says why.</summary>
public sealed class RetryTests(ServerFixture server)
{
    const string Secret = "quest_work_0001_6";

    /// <summary>
    /// A single ticket is enough for the first battle but not for a second. Two earlier wins leave
    /// room for one more, and this battle's win then reaches the limit.
    /// </summary>
    [Theory]
    [InlineData(BattleWays.First, 9, 0, "スタミナが不足しています")]
    [InlineData(Secret, 1, 0, "挑戦に必要なアイテムが不足してます")]
    [InlineData(Secret, 9, 2, "挑戦回数が上限に達しています")]
    public void The_button_says_what_is_missing(string quest, int tickets, int winsToday, string reason)
    {
        using var game = HomeGame.OfVeteran(server, player =>
        {
            player.Open(server.World, quest);
            player.RaiseUnits(server.World, 60);
            player.Get<ItemsSection>().Amounts[DefineValue.TRAINING_TICKET_EX] = tickets;
            player.Get<TalliesSection>().Counts[quest, "2031-05-14"] = winsToday;
        });
        var party = game.Get<Model.PartyEdit.SceneModel>();
        party.SetQuestMaster(game.Get<QuestMasterModel>().GetQuestMaster(quest));
        party.SetQuest(game.Get<QuestModel>().GetQuestByCode(quest));
        game.Go(SceneCodes.PartyEdit);
        game.Run(1);
        // The first visit may show a tip.
        if (game.Sees("閉じる"))
            game.TapThrough("閉じる");
        game.TapThrough("おまかせ", "編成する");
        game.Tap("出発");
        game.UntilStatus(Model.Battle.CoreModel.STATUS.LOOP);
        // Taken away only once the battle runs, because setting out needs stamina too.
        game.OnServer(player => player.Get<PlayerSection>().AddStamina(-GameRules.MaxStamina, server.Now));
        game.UntilSeen("次へ", 180);
        game.Run(4);
        game.TapOn(() => game.Dialogs.GetDisplayDialogCount() == 1 && game.Sees("もう一度"));

        game.Tap("もう一度");

        game.UntilSeen(reason);
        game.Run(.2);
        game.Save($"battle-retry-{tickets}-{winsToday}");
        Assert.True(game.Sees("報酬へ"));

        if (quest != BattleWays.First)
            return;
        // Stamina recovers while the player looks at the result.
        game.Get<PlayerDataModel>().UpdateStamina(GameRules.NaturalStamina);
        game.Run(1);
        game.Tap("もう一度");
        game.Until(() => game.Scenes?.CurrentSceneCode == SceneCodes.PartyEdit, "the party");
    }
}
