/*
 * Walks through the header menu to the pages, dialogs and screens behind it, and tries the news,
 * the night market and the seal search as well. xUnit makes a new instance for each test, so each
 * has its own HomeGame, which Dispose ends. A typical step taps a label and then calls Settled
 * with a text of the next page before it taps again. Where something must be saved or remembered,
 * the test asks the model, often after loading it anew.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Client.Tests.Home;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;
using Tarvo.View.Home;
using Tarvo.View.Shared;

namespace Tarvo.Client.Tests.Menu;

public sealed class MenuTests(ServerFixture server) : IDisposable
{
    readonly HomeGame _game = new(server);

    public void Dispose() => _game.Dispose();

    void OpenMenu()
    {
        _game.Tap(_game.Find<HeaderMenuView>().Object.FindDeep("Menu")!);
        Settled("メニュー");
    }

    /// <summary>
    /// UntilSeen returns as soon as the text is there; the extra half second lets the page come to
    /// rest and keeps the next tap from counting as a double click.
    /// </summary>
    void Settled(string text)
    {
        _game.UntilSeen(text);
        _game.Run(.5);
    }

    [Fact]
    public void Help_opens_inside_the_game_and_closing_it_leads_back_to_the_menu()
    {
        OpenMenu();
        _game.Tap("ヘルプ");
        Settled("さがしているのは");
        _game.Tap("はじめに");
        Settled("ヘルプの目次");
        // A double click there doesn't follow a link in the contents.
        _game.Find<WebPageView>().ReadingPlace = 0;
        _game.Run(.5);
        var contents = _game.Labels().Last(static label => label.Text == "ヘルプの目次").Place;
        // The point is worked out before the first tap, because the second must hit the same spot
        // after another page has replaced this one.
        var place = contents.ToWorld(contents.Box.Center);
        _game.Tap(place);
        _game.UntilSeen("さがしているのは");
        // Follows without a pause, as the second half of a double click. The start page must still
        // be there afterwards, though a link may lie under this point.
        _game.Tap(place);
        Settled("さがしているのは");
        _game.Tap("はじめに");
        Settled("ヘルプの目次");
        _game.Press(Key.Escape);
        _game.Until(() => !_game.Sees("ヘルプの目次"));
        _game.Run(.5);
        // Tapped without opening the menu again, which proves that closing the help led back to
        // it.
        _game.Tap("利用規約");
        Settled("第1条");
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void A_page_reappears_after_a_message_has_covered_it()
    {
        OpenMenu();
        _game.Tap("利用規約");
        Settled("第1条");
        // Not waited for: the answer comes only with the tap on OK below, so waiting here would
        // never end.
        ActiveScene.Ask(new() { MessageText = "すこし お待ちください", Buttons = DialogData.ButtonMode.OK }).Forget();
        Settled("すこし お待ちください");
        // The page's view is really gone while the message is up, so seeing its text again below
        // means that it was brought back.
        Assert.Null(_game.Stage.Scenes.Active.FindAny<View.WebPageView>());
        _game.Tap("OK");
        Settled("第1条");
    }

    [Fact]
    public void An_article_that_was_read_is_no_longer_new()
    {
        var notices = _game.Get<NotificationModel>();
        // Leaves a single unread article, so that reading one must empty the list. At least one
        // has to be unread at the start.
        notices.SetUnreadNoticeIds([notices.UnreadNoticeIds![0]]);
        _game.Tap("お知らせ");
        Settled("5月");
        _game.Tap("NEW");
        Settled("お知らせの一覧");
        Assert.Empty(notices.UnreadNoticeIds!);
        _game.Tap("お知らせの一覧");
        Settled("5月");
        // The model has already forgotten the article; this checks that the list on the page has
        // lost its mark too.
        var page = _game.Stage.Scenes.Active.FindAny<View.WebPageView>()!.Object;
        Assert.DoesNotContain(page.GetAllInChildren<Label>(), static label => label.Text.Contains("NEW"));
    }

    [Fact]
    public void Settings_apply_at_once_and_are_saved()
    {
        var config = _game.Get<SystemConfigModel>();
        OpenMenu();
        _game.Tap("設定");
        Settled("効果音");
        _game.Tap("表示");
        // FindDeep gives null for roots without the switch, so the first real hit is taken; First
        // throws if there is none.
        _game.Tap(_game.Stage.Scenes.Active.Roots.Select(root => root.FindDeep("なめらかな動き")).First(thing => thing is not null)!);
        Assert.Equal(60, Device.Current.TargetFrameRate);
        _game.Tap(_game.Labels().Last(label => label.Text == "閉じる").Object);
        _game.Until(() => !_game.Sees("なめらかな動き"));
        // Changes the value in memory only. Load then brings back 60, which proves that closing
        // the dialog had saved it.
        config.SetCurrentFPS(30);
        config.Load();
        Assert.Equal(60, config.SystemConfig.CurrentFPS);
        Assert.Equal(0, SystemConfigModel.ConvertDecibel(100, false));
    }

    [Fact]
    public void Settings_are_kept_when_the_program_ends_while_their_dialog_is_open()
    {
        OpenMenu();
        _game.Tap("設定");
        Settled("効果音");
        _game.Tap(_game.Find<SoundConfigView>().Object.GetInChildren<Slider>()!.Object);
        var config = _game.Get<SystemConfigModel>();
        var volume = config.SystemConfig.BgmVolume;
        // Guards the comparison at the end: had the tap left the default volume, that would pass
        // without anything being saved.
        Assert.NotEqual(SystemConfig.DEFAULT_VOLUME, volume);
        // Destroying the roots ends everything with the dialog still open, so no closing button
        // can do the saving. ToArray is needed because the set of roots changes during the loop.
        foreach (var root in _game.Stage.Scenes.Active.Roots.ToArray())
            root.Destroy();
        _game.Step();
        config.Load();
        Assert.Equal(volume, config.SystemConfig.BgmVolume);
    }

    [Fact]
    public void A_page_links_the_account_to_a_code_and_leads_back_into_the_game()
    {
        // Sends the account page to the test server; this must be set before the menu opens the
        // page.
        var host = new AccessPointDTO { QuillonHost = new() { FrontendHost = server.Address } };
        _game.Get<AccessPointModel>().SetAccessPoint(host, false);
        OpenMenu();
        _game.Tap("データ連携");
        Settled("開く");
        _game.Tap("開く");
        Settled("書きとめました");
        _game.Tap("書きとめました");
        Settled("データ連携に成功しました。");
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void The_menu_leads_to_screens_and_then_closes()
    {
        OpenMenu();
        _game.Tap("ヒント");
        _game.Until(() => _game.Scenes?.ActiveSceneCode == nameof(SceneCodes.TipsList), "the tips");
        _game.Settle();
        // A label of the menu; its absence shows that the menu closed along with the change of
        // screen.
        Assert.False(_game.Sees("バトル設定"));
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void The_unit_group_closes_before_the_menu_and_locks_the_button_of_the_current_screen()
    {
        _game.TapThrough("ユニット", "ユニット強化");
        if (_game.Dialogs.IsShowAnyDialog()) // tips
        {
            _game.Press(Key.Escape);
            _game.Idle();
        }
        _game.Tap(_game.Find<Presenter.Shared.MenuButtonPresenter>().Object);
        Settled("メニュー");
        // The menu is the topmost dialog only now. The reference is kept because the unit group
        // opens above it, while the checks below still need the menu's own buttons.
        var menu = _game.Dialogs.AllDisplayDialogs[^1];
        var units = menu.FindDeep("UnitButton")!;
        _game.Tap(units);
        // Taps a point and not the object, so it hits whatever lies there by now, as the second
        // half of a real double click would.
        _game.Tap(units.Place.ToWorld(units.Place.Box.Center)); // the rest of a double click
        Settled("天啓付与");
        _game.Save("menu-group");
        Assert.False(menu.FindDeep("UnitListButton")!.Get<CustomButton>()!.Interactable);
        // The open group covers the rest of the menu. One Escape must close only the group, after
        // which the same button is free again.
        Assert.False(_game.IsFree(menu.FindDeep("設定")!));
        _game.Press(Key.Escape);
        _game.Idle();
        Assert.False(_game.Sees("天啓付与"));
        Assert.True(_game.IsFree(menu.FindDeep("設定")!));
    }

    [Fact]
    public void The_guide_finishes_before_the_night_market_opens()
    {
        _game.Get<EventOpenSaveModel>().AddEventCode(Server.Content.Fairs.NightMarket);
        _game.Get<EventOpenSaveModel>().AddStoryCode("story_" + Server.Content.Fairs.NightMarket);
        _game.Save("home-event-button");
        _game.Tap(_game.Find<View.MenuMainButtonsView>().Object.FindDeep("CurrentEvent")!);
        _game.Run(.3);
        // Shortly after the tap nothing is loading yet, but taps are blocked: the guide still has
        // the screen, and the event opens only when she is done.
        Assert.False(_game.Scenes.IsLoading);
        Assert.True(ScreenHolds.Current.BlocksTaps);
        _game.Until(() => _game.Scenes?.CurrentSceneCode == SceneCodes.EventMap, "the event");
        _game.Settle();
        // Matches only the start and end of the label, so any number of days will do.
        _game.Until(() => _game.Texts().Any(text => text.StartsWith("あと") && text.EndsWith('日')), "the days that are left");
        _game.Run(4);
        _game.Save("event-remaining-days");
    }

    [Fact]
    public void A_search_word_that_was_reset_can_be_searched_for_again()
    {
        _game.TapThrough("シール");
        var settings = _game.Get<FilterSortModel>();
        // The same word is searched for twice, with a reset in between that must leave the setting
        // empty; the second search would fail if the old word still counted as current.
        Search();
        _game.TapThrough("絞る");
        _game.Save("filter");
        _game.TapThrough("リセット", "決定");
        Assert.Equal("", settings.GetFilterSortSetting(false)!.SearchWord);
        Search();

        void Search()
        {
            _game.Tap(_game.Find<View.FilterSortView>().Object.FindDeep("SearchCover")!);
            _game.Step(3);
            _game.Type("ハル");
            _game.Save("search");
            // The first click only ends the typing.
            _game.Tap(new System.Numerics.Vector2(70, 1014));
            _game.Idle();
            // Had the click also reached what lies under it, the game could have left the list.
            Assert.Equal(SceneCodes.SealList, _game.Scenes.CurrentSceneCode);
            Assert.Equal("ハル", settings.GetFilterSortSetting(false)!.SearchWord);
            Assert.False(_game.Sees("Enter"));
        }
    }
}
