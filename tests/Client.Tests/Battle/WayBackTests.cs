/*
 * Sends the player into a battle from different places and checks the screen they return to. Each
 * test first visits some other map, event or tower, because the models remember the last one
 * looked at, and the way back must not follow that memory. Most steps are taps on what a player
 * sees; EnterMap and the tower models take short cuts to a state that would need many taps. Each
 * test starts its own server on a chosen day, since the day decides which events are open.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Contests;
using Tarvo.Client.Tests.Events;
using Tarvo.Client.Tests.Frame;
using Tarvo.Client.Tests.Home;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Server.Content;

namespace Tarvo.Client.Tests.Battle;

/// <summary>A battle returns the player to where they came from, whatever they have looked at before.</summary>
public sealed class WayBackTests
{
    /// <summary>Both quests have a story afterwards. On day 14 another fair shows its results.</summary>
    [Theory]
    [InlineData(2, "")]
    [InlineData(14, Fairs.LampNight)]
    public void A_battle_reached_from_the_bag_leads_back_to_it(int day, string fair)
    {
        using var server = ContestWays.OnDay(day);
        using var game = HomeGame.OfVeteran(server, player =>
            player.Win(server.World, fair.Length > 0 ? Fairgoing.QuestsOf(fair, 1, 5) : [])
        );
        var quest = fair.Length > 0 ? Fairs.QuestOf(fair, 1, 5) : Chapters.QuestCode(3, 5);
        // A look at the first map comes before the bag, so that there is a wrong place to which
        // the battle could return.
        EnterMap(game, 1);
        game.Go(SceneCodes.Home);
        game.Go(SceneCodes.ItemList);
        game.LookUpQuest(quest);
        game.TapWhenFree("パーティへ");
        game.WaitForScreen(SceneCodes.PartyEdit);
        game.FillParty();
        game.SetOut();

        game.PassResult();
        game.SkipStoryTo(SceneCodes.ItemList);

        // The bag has to come back with the dialog of places open, just as the player left it.
        // Escape then closes that dialog, so that going back leaves the screen itself.
        Assert.True(game.Sees("入手できる場所"));
        game.Press(Key.Escape);
        game.Idle();
        game.GoBackTo(SceneCodes.Home);
    }

    [Fact]
    public void A_battle_leads_back_to_its_own_map_after_a_look_at_another()
    {
        using var server = ContestWays.OnDay(2);
        using var game = HomeGame.OfVeteran(server);
        game.TapThrough("クエスト", "回想");
        game.Go(SceneCodes.Home);
        EnterMap(game, 2);
        game.TapWhenFree("2-10");
        game.TapWhenFree("パーティへ");
        game.WaitForScreen(SceneCodes.PartyEdit);
        // The party screen for 2-10 stays behind this visit to the first map. Returning to it and
        // setting out must still lead to the second map.
        EnterMap(game, 1);
        game.GoBackTo(SceneCodes.PartyEdit);
        game.FillParty();
        game.SetOut();

        // This quest opens a chapter. The player came without the list of chapters, and last looked at the one of other tales.
        game.PassResult();
        game.SkipStoryTo(SceneCodes.MainQuest);

        Assert.True(game.Sees("2-10"));
        game.GoBackTo(SceneCodes.Home);
    }

    [Fact]
    public void An_all_out_battle_leads_back_to_its_event_after_a_look_at_an_ended_tournament()
    {
        using var server = ContestWays.OnDay(5);
        using var game = HomeGame.OfVeteran(server);
        // Marks this kind of tip as seen, so that it doesn't come up over the event's screen.
        game.Get<TipsOpenSaveModel>().AddTipsKind(Data.Enum.Share.TipsEnum.TIPS_KIND.AllOutBattle);
        game.OpenEvent(server, Fairs.AllOut, SceneCodes.AllOutBattleChallenge);
        game.TapThrough("よいしょ級", "模擬戦", "はじめる");
        game.WaitForScreen(SceneCodes.PartyEdit);
        game.FillParty();
        // Opens another event while the party is waiting, which changes the event last looked at.
        game.OpenEvent(server, Fairs.Tournament, SceneCodes.Tournament);
        game.GoBackTo(SceneCodes.PartyEdit);
        game.SetOutAllOut();

        game.UntilSeen("合計", 120);

        game.LeaveBattleTo(SceneCodes.AllOutBattleChallenge);
    }

    /// <summary>Each tower has its own switch for climbing on to the next floor.</summary>
    [Fact]
    public void A_party_for_one_tower_keeps_it_after_a_look_at_another()
    {
        using var server = ContestWays.OnDay(2);
        using var game = HomeGame.OfVeteran(server);
        var towers = game.Get<TowerSceneModel>();
        string[] codes = [TowerContent.CodeOf(1), TowerContent.CodeOf(2)];
        // Marks both towers' opening stories as seen; otherwise a story could come between the
        // player and the tower's screen.
        foreach (var code in codes)
            game.Get<TowerOpenSaveModel>().AddStoryCode(server.World.Get<Data.Master.TowerMaster>(code).StartStoryCode);
        towers.SelectTower(codes[0]);
        game.Go(SceneCodes.TowerDetail);
        game.TapWhenFree("挑戦する");
        game.WaitForScreen(SceneCodes.PartyEdit);
        towers.SelectTower(codes[1]);
        game.Go(SceneCodes.TowerDetail);
        // Gives the second tower a selected level as well, so that both the tower and the level
        // have to be put back on return.
        towers.SelectLevel(1);

        game.GoBackTo(SceneCodes.PartyEdit);

        // The level is compared with the current level of whatever tower is selected, so the
        // tower's code is checked beside it.
        Assert.Equal((codes[0], towers.SelectedTower!.CurrentLevel), (towers.SelectedTowerCode, towers.SelectedLevel));
    }

    /// <summary>
    /// Enters the chapter's map directly instead of through the menus, then taps away any dialogs
    /// that open with it. On return the map is free for the next tap.
    /// </summary>
    static void EnterMap(HomeGame game, int chapter)
    {
        game.Wait(game.Scenes.EnterScene(SceneCodes.MainQuest, Chapters.GroupCode(chapter)));
        game.Settle();
        game.TapOn(() => !game.Dialogs.IsShowAnyDialog());
    }
}
