/*
 * Plays the way from home to a quest: skipping a won quest and refilling stamina with bread, and
 * opening a material quest with a ticket. The server's state is changed first, then the client's
 * items are matched to it, and the rest goes through taps. xUnit creates the class anew for each
 * test, so each has its own game, which Dispose ends.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Client.Tests.Quests;

public sealed class QuestRoadTests(ServerFixture server) : IDisposable
{
    readonly HomeGame _game = new(server);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_won_quest_is_skipped_and_bread_restores_the_stamina()
    {
        // Stamina is set together with the time it is counted from, so that recovery over time
        // starts at a known moment.
        _game.OnServer(state =>
        {
            (state.Get<PlayerSection>().Stamina, state.Get<PlayerSection>().StaminaSince) = (7, ServerFixture.Noon);
            state.Get<ItemsSection>().Amounts[Bread] = 2;
            Win(state, 3);
        });
        // The game is already running when the server's state changes, so its own item model has
        // to be given the same amount.
        _game.Get<ItemModel>().UpdateItems([new() { ItemCode = Bread, Quantity = 2 }]);
        GoToFirstChapter();

        _game.TapWhenFree("1-3");
        _game.TapWhenFree("スキップ");
        _game.TapWhenFree("スキップする");
        _game.UntilSeen("スキップ完了");
        _game.SeeRewards();
        _game.TapWhenFree("スキップ完了");
        // The skip costs 6 of the 7 stamina.
        Assert.Equal(1, Stamina);

        // That isn't enough to play it again.
        _game.TapWhenFree("1-3");
        _game.TapWhenFree("パーティへ");
        _game.TapWhenFree("回復する");
        _game.TapWhenFree("使う");
        _game.TapWhenFree("回復する");
        _game.TapWhenFree("OK");
        // One bread adds 60 to the 1 that was left.
        Assert.Equal(61, Stamina);
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void A_ticket_opens_a_material_quest()
    {
        _game.OnServer(state =>
        {
            state.Get<ItemsSection>().Amounts[DefineValue.TRAINING_TICKET_NORMAL] = 1;
            Win(state, 2);
        });
        _game.Get<ItemModel>().UpdateItems([new() { ItemCode = DefineValue.TRAINING_TICKET_NORMAL, Quantity = 1 }]);
        _game.TapAndSettle("クエスト");
        _game.TapWhenFree("素材クエスト");
        _game.Settle();
        _game.Idle();
        _game.Save("works");
        _game.TapThrough("しおり拾い");
        _game.Save("works-list");
        _game.TapWhenFree("しおり拾い　見習い");
        _game.TapWhenFree("パーティへ");
        _game.Until(() => _game.Scenes.CurrentSceneCode == SceneCodes.PartyEdit, "the party editor");
        _game.Settle();
        // Back to the list of quests, and from there to the kinds of work.
        foreach (var text in new[] { "しおり拾い　見習い", "のり炊き" })
        {
            _game.Press(Key.Escape);
            _game.Settle();
            _game.Idle();
            Assert.True(_game.Sees(text));
        }
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    void GoToFirstChapter()
    {
        _game.TapAndSettle("クエスト");
        _game.TapWhenFree("メインクエスト");
        _game.TapWhenFree("第1部へ");
        _game.Settle();
        _game.TapWhenFree("第1章");
        _game.Settle();
        Assert.Equal(SceneCodes.MainQuest, _game.Scenes.CurrentSceneCode);
    }

    const string Bread = "item_0000_0041";

    /// <summary>
    /// Reads the client's model, so the asserts cover what the game shows rather than the server's
    /// state.
    /// </summary>
    int Stamina => _game.Get<PlayerDataModel>().Player.Stamina;

    /// <summary>Wins the first quests of the first chapter, with all their stars.</summary>
    void Win(PlayerState state, int count) =>
        state.Win(server.World, [.. Enumerable.Range(1, count).Select(place => Chapters.QuestCode(1, place))]);
}
