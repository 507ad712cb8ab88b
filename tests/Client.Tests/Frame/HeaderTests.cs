/*
 * Sends show, hide and back key requests to `SharedSceneModel` and checks how the header carries
 * them out. The constructor walks from the album to the shop, so that there is a screen to go back
 * to, and removes the shop's header; `AddHeader` later puts in a fresh copy of the template.
 * Requests need frames to take effect, so the tests run or step the game before they look. The two
 * theories at the end use no header and only check which help page belongs to a screen.
 */
using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Client.Tests.Shared;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Frame;

/// <summary>A screen with the header that all screens share, reached from the album.</summary>
public sealed class HeaderTests : IDisposable
{
    readonly ClientGame _game = new(SceneCodes.SealList, isPlain: true);
    readonly SharedSceneModel _model;

    public HeaderTests()
    {
        _game
            .Get<PlayerDataModel>()
            .SetDataAtLogin(new PlayerDTO { FinishedTutorialAtText = "2031-05-01 00:00:00" }, new() { Free = 1_234_567, Paid = 0 });
        // The player was built in code, so the callback that normally follows deserialization has
        // to be called by hand.
        _game.Get<PlayerDataModel>().Player.OnAfterDeserialize();
        _model = _game.Get<SharedSceneModel>();
        _game.Go(SceneCodes.Shop);
        // Each test adds the header when it needs it.
        ShareHeaderPresenter.Find()?.Object.Destroy();
        // A frame passes so that the old header is gone before a test adds its own.
        _game.Step();
    }

    public void Dispose() => _game.Dispose();

    void AddHeader()
    {
        ShareHeaderPresenter.Template.Copy(_game.Stage.Scenes.Find("UICanvas"));
        _game.Run(.5);
    }

    [Fact]
    public void The_header_waits_for_the_screen_and_only_the_last_request_counts()
    {
        // Both requests come before there is a header. They must wait for it, and the second
        // replaces the first, so the header shows the shop's own name and never the earlier title.
        _model.ShowHeader(false, "最初");
        _model.ShowHeader(true, "");
        _game.Run(.5);
        AddHeader();
        Assert.True(_game.Sees("ショップ") && _game.Sees("1,234,567"));
        Assert.False(_game.Sees("最初"));
        // Free and paid gems are shown as one sum, 5 + 7 = 12, and a header already on screen must
        // follow the change.
        _game.Get<PlayerDataModel>().UpdateGem(new() { Free = 5, Paid = 7 });
        _game.Step();
        Assert.True(_game.Sees("12"));
    }

    [Fact]
    public void The_next_screens_header_shows_its_own_title()
    {
        AddHeader();
        _model.ShowHeader(true, "前の");
        _game.Run(.5);
        var old = ShareHeaderPresenter.Find()!.Object;
        old.Destroy();
        _game.Step();
        AddHeader();
        _model.ShowHeader(true, "次の");
        _game.Run(.5);
        Assert.True(old.IsGone && _game.Sees("次の") && !_game.Sees("前の"));
        // No frame runs between hiding and showing, so the later request has to win over a
        // departure that has only just been asked for.
        _model.HideHeader(true, true);
        _model.ShowHeader(true, "すぐまた");
        _game.Run(.5);
        Assert.True(_game.Sees("すぐまた"));
    }

    [Fact]
    public void A_header_that_is_leaving_no_longer_leads_back()
    {
        AddHeader();
        _model.ShowHeader(true);
        _game.Run(.5);
        // The back key stays allowed in this request, so it is the leaving header itself that must
        // ignore the press, even before it is out of sight.
        _model.HideHeader(canUseBackKey: true, includeProfile: true);
        _game.Press(Key.Escape);
        _game.Settle();
        Assert.Equal("Shop", _game.Scenes.ActiveSceneCode);
    }

    [Fact]
    public void An_action_of_the_screen_takes_one_press_of_back_and_the_next_leaves()
    {
        AddHeader();
        _model.ShowHeader(true);
        _model.SetCanUseBackKey(true);
        _game.Run(.5);
        var pressed = 0;
        // The action is used up by the first press. `pressed` is still 1 at the end, when the back
        // key leaves for the album instead.
        _model.SetBackButtonAction(() => pressed++, false);
        _game.Tap(_game.Stage.Scenes.Find("Back")!);
        Assert.Equal((1, "Shop"), (pressed, _game.Scenes.ActiveSceneCode));
        // While the button is blocked the key does nothing. Lifting the block restores the way
        // back without bringing the used action back.
        _model.SetCantUseBackButton(true);
        _game.Press(Key.Escape);
        _game.Settle();
        Assert.Equal("Shop", _game.Scenes.ActiveSceneCode);
        _model.SetCantUseBackButton(false);
        _game.Press(Key.Escape);
        _game.Settle();
        Assert.Equal((1, "SealList"), (pressed, _game.Scenes.ActiveSceneCode));
    }

    [Fact]
    public void The_back_key_goes_to_the_dialog_on_top_and_only_while_the_screen_allows_it()
    {
        var heard = 0;
        // Counts the presses that get past the dialog to the screen. It must stay 0, since the
        // press that closes the dialog may not also count for the screen behind it.
        _model.BackKeyCommand.Subscribe(_ => heard++);
        AddHeader();
        _model.ShowHeader(true);
        _game.Run(.5);
        _game.Tap("1,234,567");
        _game.UntilSeen("ジェムの内訳");
        _game.Run(.3);

        _model.SetCanUseBackKey(false);
        _game.Press(Key.Escape);
        _game.Run(.5);
        Assert.True(_game.Dialogs.IsShowAnyDialog());

        _model.SetCanUseBackKey(true);
        _game.Press(Key.Escape);
        _game.Run(.5);
        Assert.False(_game.Dialogs.IsShowAnyDialog());
        Assert.Equal(0, heard);
    }

    [Fact]
    public void A_tap_on_the_stamina_shows_its_recovery_time_for_two_seconds()
    {
        AddHeader();
        _model.ShowHeader(true);
        _game.Run(.5);
        _game.Tap("0 / 0");
        _game.Run(1.5);
        Assert.True(_game.Sees("全回復まで"));
        // The second tap comes after 1.5 seconds and must not start the two seconds again: at 2.1
        // seconds the text has to be gone.
        _game.Tap("0 / 0");
        _game.Run(.6);
        Assert.False(_game.Sees("全回復まで"));
    }

    [Theory]
    [InlineData("UnitList", "?category=help-cat4")]
    [InlineData("ElementQuestList", "?help=help0901")]
    [InlineData("Home", "?help=")]
    public void Each_screen_has_its_help_page(string screen, string query) => Assert.Equal(query, HelpPages.QueryOf(screen));

    /// <summary>
    /// All cases share the scene `MainQuest`. `OfQuests` combines it with the category, and
    /// `QueryOf` turns the result into the query, so the scene alone would not be enough.
    /// </summary>
    [Theory]
    [InlineData(QuestEnum.CATEGORY.SecondaryMain, "?category=help-cat8")]
    [InlineData(QuestEnum.CATEGORY.Recollection, "?help=help0705")]
    [InlineData(QuestEnum.CATEGORY.Event, "?help=help1004")]
    public void Quests_determine_the_help_page_of_their_screen(QuestEnum.CATEGORY category, string query) =>
        Assert.Equal(query, HelpPages.QueryOf(HelpPages.OfQuests(SceneCodes.MainQuest, category)));
}
