/*
 * Plays the bond of a unit on the unit screen, from the quest that opens it to the last level,
 * with trips to other scenes and refusals by the server. Most tests begin with Friends, which
 * opens the bond dialog at a given level, and Listen carries them past the line that follows a
 * gift. A new level shows in the client at once but reaches the server only when the player moves
 * on, which is why tests compare screen.Selected with screen.OnServer().
 */
using Mirel.Engine;
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Client.Tests.Battle;
using Tarvo.Client.Tests.Contests;
using Tarvo.Client.Tests.Frame;
using Tarvo.Data.Shared;
using Tarvo.Model;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Client.Tests.Units;

public sealed class BondTests(ServerFixture server)
{
    /// <summary>
    /// A level of 0 or more makes UnitScreen win the hero's bond quest too, so the button opens the
    /// dialog with gifts instead of the quest. The caller must dispose the screen.
    /// </summary>
    UnitScreen Friends(int level = 0)
    {
        var screen = new UnitScreen(server, growth: now => now with { Bond = level });
        screen.Game.TapThrough("絆");
        return screen;
    }

    /// <summary>Taps through the unit's line and the new heart, until the bond dialog is back.</summary>
    static void Listen(UnitScreen screen, int level, bool byBackKey = false)
    {
        var game = screen.Game;
        game.UntilSeen("クリックで次へ");
        game.Save("bond-line");
        // The message is looked up by level, so the line of another level fails here.
        Assert.True(game.Sees(screen.Selected.BondDialogMasterDic[level].Message));
        if (byBackKey)
            game.Press(Key.Escape);
        else
            game.Tap("クリックで次へ");
        // The heart has no text to wait for, so a fixed time is run before the picture is taken.
        game.Run(2);
        game.Save("bond-heart");
        game.Until(game.Dialogs.IsShowAnyDialog, "the bond dialog");
        game.Idle();
    }

    [Fact]
    public void The_heros_own_quest_opens_the_bond()
    {
        // Without a growth function the bond stays closed, and the button leads to the quest that
        // opens it.
        using var screen = new UnitScreen(server);
        var game = screen.Game;
        game.TapThrough("絆");
        game.Save("bond-quest");
        Assert.True(game.Sees("弱点"));
        game.Tap("パーティへ");
        game.Until(() => game.Scenes.CurrentSceneCode == SceneCodes.PartyEdit, "the party");
        game.Settle();
        // This dialog may or may not come up over the party, so it is closed only if it is there.
        if (game.Sees("閉じる"))
            game.TapThrough("閉じる");
        game.Tap("出発");
        game.UntilResult();
        game.TapOn(() => screen.State.IsBondOpenDirection || game.Sees("贈る"));
        game.UntilSeen("贈る");
        // Winning opens the bond at level 0, in the client and on the server alike.
        Assert.Equal((UnitScreen.Hero, 0, 0), (screen.Selected.UnitCode, screen.Selected.BondLevel, screen.OnServer().Bond));
        Assert.False(screen.State.PlayBondOpenDirection);
    }

    [Fact]
    public void A_closed_quest_says_what_opens_it()
    {
        // The records are cleared by the last change UnitScreen makes to the player, so no quest
        // counts as won when the game begins.
        using var screen = new UnitScreen(server, player => player.Get<QuestsSection>().Records.Clear());
        Assert.True(screen.SeesToast("絆", $"/{Chapters.All[0].Quests[1].Title}をクリアで解放"));
    }

    [Fact]
    public void A_friend_who_gets_closer_has_something_to_say_and_says_it_again()
    {
        using var screen = Friends(4);
        var game = screen.Game;
        game.Save("bond");
        game.Tap("贈る");
        Listen(screen, 5);
        // The gift has raised the client's level to 5, while the server still holds 4 because the
        // dialog is open.
        Assert.Equal((5, 4), (screen.Selected.BondLevel, screen.OnServer().Bond));

        game.TapThrough("セリフ・クエスト");
        game.Save("bond-lines");
        game.Tap("絆Lv2セリフ");
        Listen(screen, 2, byBackKey: true);
        Assert.True(game.Sees("絆Lv1セリフ"));
        // The first step back closes the list of lines, the second the bond dialog, which sends
        // the level. A third would leave the unit screen.
        screen.Back();
        screen.Back();
        Assert.Equal((5, SceneCodes.UnitList), (screen.OnServer().Bond, game.Scenes.CurrentSceneCode));
    }

    [Fact]
    public void A_line_for_a_later_level_stays_unsaid()
    {
        using var screen = Friends();
        screen.Game.TapThrough("セリフ・クエスト");
        Assert.True(screen.SeesToast("絆Lv1セリフ", "絆Lv1で解放されます"));
    }

    [Fact]
    public void The_last_level_needs_its_gold_leaf_and_is_the_last()
    {
        using var screen = Friends(9);
        screen.Game.TapThrough("贈る");
        screen.Game.Tap("使う");
        Listen(screen, 10);
        screen.Game.Save("bond-max");
        // From level 9 the gift leads to 10, where the button for another one must be gone.
        Assert.False(screen.Game.Sees("贈る"));
    }

    /// <summary>
    /// With the 10 paid gems, the first case owns Gems - 1 and is one short; the second owns Gems +
    /// 5 and keeps 5.
    /// </summary>
    [Theory]
    [InlineData(BondContent.Gems - 11, false)]
    [InlineData(BondContent.Gems - 5, true)]
    public void A_level_that_costs_gems_takes_free_and_paid_ones_and_the_display_follows(int freeGems, bool isEnough)
    {
        using var screen = new UnitScreen(server, growth: static now => now with { Bond = BondContent.GemLevel });
        var (game, purse) = (screen.Game, screen.Game.Get<Model.PlayerDataModel>());
        game.OnServer(player => (player.Get<ItemsSection>().FreeGems, player.Get<ItemsSection>().PaidGems) = (freeGems, 10));
        // The game has already begun when the server's figures are changed, so the client's purse
        // is set to the same ones.
        purse.UpdateGem(new() { Free = freeGems, Paid = 10 });
        game.TapThrough("絆");
        game.Save("bond-gems");
        Assert.True(game.Sees($"所持 {freeGems + 10}"));
        // SeesToast taps the button in both cases. With enough gems the tap must bring up the
        // question below and no toast.
        Assert.Equal(!isEnough, screen.SeesToast("贈る", "不足しています"));
        if (!isEnough)
            return;
        // The levels before cost none, and a habitual click would spend them.
        game.UntilSeen("「ジェム」は、\n貴重なアイテムです");
        game.Save("bond-gems-question");
        game.TapWhenFree("使う");
        Listen(screen, BondContent.GemLevel + 1);
        screen.Back();
        // The server has the level once the dialog is closed, and the purse has followed: Gems + 5
        // less Gems leaves 5.
        Assert.Equal((BondContent.GemLevel + 1, 5), (screen.OnServer().Bond, purse.Gem.TotalGem));
    }

    [Fact]
    public void A_player_who_sets_out_from_the_list_of_lines_finds_it_open_again()
    {
        using var screen = Friends();
        var game = screen.Game;
        game.TapThrough("セリフ・クエスト", "出発");
        game.Tap("パーティへ");
        game.Until(() => game.Scenes.CurrentSceneCode == SceneCodes.PartyEdit, "the party");
        game.Settle();
        // The detour opens a second unit screen, which must neither show nor use up the dialog
        // remembered for the first.
        LookAtTheBondAgain(screen);
        game.Wait(game.Scenes.LoadPrevScene());
        game.UntilSeen("絆Lv1セリフ");
        Assert.Equal(UnitScreen.Hero, screen.Selected.UnitCode);
    }

    [Fact]
    public void After_a_trip_for_a_gift_the_player_returns_to_the_places_and_then_to_the_bond()
    {
        using var screen = Friends();
        var game = screen.Game;
        screen.TapMaterial();
        game.UntilSeen("入手できる場所");
        game.Save("bond-places");
        // The text is kept so that the same place can be tapped again after the return.
        var place = game.Texts().Where(text => text.StartsWith("【メインクエスト", StringComparison.Ordinal)).ElementAt(1);
        game.Tap(place);
        game.UntilSeen("ストーリーへ");
        game.TapWhenFree("ストーリーへ");
        game.SkipStoryTo(SceneCodes.PartyEdit);
        game.TapWhenFree("閉じる");
        game.Idle();
        LookAtTheBondAgain(screen);
        game.Wait(game.Scenes.LoadPrevScene());
        game.UntilSeen("入手できる場所");
        game.Settle();
        game.Idle();
        game.Save("bond-places-again");
        game.Tap(place);
        game.UntilSeen("ストーリーへ");
        game.Idle();
        // The bond dialog is open again by now, but must stay hidden under the list of places.
        Assert.False(game.Sees("贈る"));
        screen.Back();

        // One step back has closed the place's own dialog. This one closes the list and uncovers
        // the bond dialog, and the next closes that, still on the unit screen.
        screen.Back();
        Assert.True(game.Sees("贈る") && !game.Sees("入手できる場所"));
        screen.Back();
        Assert.False(game.Dialogs.IsShowAnyDialog());
        Assert.Equal((UnitScreen.Hero, SceneCodes.UnitList), (screen.Selected.UnitCode, game.Scenes.CurrentSceneCode));
    }

    [Fact]
    public void A_click_beside_a_message_reaches_no_dialog_beneath()
    {
        using var screen = Friends();
        var game = screen.Game;
        // Taken while nothing covers the button, since the check at the end asks about this very
        // object.
        var gift = game.Labels().Last(static label => label.Text == "贈る").Object;
        screen.TapMaterial();
        game.UntilSeen("入手できる場所");
        game.Idle();
        game.Tap(game.Texts().Where(text => text.StartsWith("【メインクエスト", StringComparison.Ordinal)).ElementAt(1));
        game.UntilSeen("ストーリーへ");
        game.Idle();
        screen.Back();
        // The bond dialog has reopened with the list of places, but is still beneath it.
        game.Dialogs.ShowSimpleMessage("確認", "まだ開いていません。", DialogData.ButtonMode.OK).Forget();
        game.Idle();
        Assert.False(game.IsFree(gift));
    }

    [Fact]
    public void After_a_trip_for_gems_the_player_still_sees_how_many_there_are()
    {
        using var screen = new UnitScreen(server, growth: static now => now with { Bond = BondContent.GemLevel });
        var game = screen.Game;
        game.TapThrough("絆");
        game.Tap(screen.All<Tarvo.View.MaterialSlotView>().Last().Object);
        game.UntilSeen("入手できる場所");
        game.Idle();
        game.TapPlace(
            game.Get<ReverseLookupDataModel>().ReverseLookupInfoViewDataList.First(static place => place.PlaceKind == PLACE_KIND.STAR)
        );
        game.Settle();
        game.Wait(game.Scenes.LoadPrevScene());
        game.UntilSeen("入手できる場所");
        // SkipWhile stops at the label "所持数" itself, so element 1 is the text after it: the total,
        // with separators for thousands.
        Assert.Equal(
            $"{game.Get<PlayerDataModel>().Gem.TotalGem:N0}",
            game.Texts().SkipWhile(static text => text != "所持数").ElementAt(1)
        );
    }

    /// <summary>
    /// Opens the bond dialog on the unit screen that the party leads to, and goes back. A dialog that was open on the first unit screen
    /// reopens only there.
    /// </summary>
    static void LookAtTheBondAgain(UnitScreen screen)
    {
        // Must be called on the party screen and ends there, so the caller's next LoadPrevScene
        // leads to the first unit screen.
        var game = screen.Game;
        game.Wait(game.Scenes.EnterScene(SceneCodes.UnitList));
        game.Settle();
        game.Idle();
        Assert.False(game.Dialogs.IsShowAnyDialog());
        screen.State.ForceSetUnit(game.Get<UnitModel>().GetUnitByCode(UnitScreen.Hero));
        game.TapThrough("絆");
        Assert.True(game.Sees("贈る") && !game.Sees("絆Lv1セリフ"));
        screen.Back();
        game.Wait(game.Scenes.LoadPrevScene());
        game.Settle();
        game.Idle();
    }

    [Theory]
    [InlineData("close", false)]
    [InlineData("material", true)]
    [InlineData("quest", true)]
    public void A_refused_level_is_undone_and_no_dialog_is_stuck(string occasion, bool staysOpen)
    {
        using var screen = Friends();
        var game = screen.Game;
        // Only the server loses the items. The client still counts them and lets the gift through,
        // so the refusal comes when the level is sent.
        game.OnServer(player => player.Get<ItemsSection>().Amounts.Clear());
        game.Tap("贈る");
        Listen(screen, 1);
        // Each of these three moves sends the level: closing the dialog, asking where a material
        // is found, and setting out for a quest.
        if (occasion == "close")
            game.Tap("閉じる");
        else if (occasion == "material")
            screen.TapMaterial();
        else
        {
            game.TapThrough("セリフ・クエスト", "出発");
            game.Tap("パーティへ");
        }
        screen.CloseRefusal();

        Assert.Equal((0, SceneCodes.UnitList), (screen.Selected.BondLevel, game.Scenes.CurrentSceneCode));
        // After a close no dialog may remain. The other two moves are called off, which leaves
        // just the bond dialog, back at level 0 with level 1 still to unlock.
        Assert.Equal(staysOpen ? 1 : 0, game.Dialogs.GetDisplayDialogCount());
        Assert.Equal(staysOpen, game.Sees("Lv1で解放"));
    }
}
