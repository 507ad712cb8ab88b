/*
 * Drives home as a player sees it: its labels, the ways to other screens, the dialogs above it,
 * the back key and the background picture. Each test taps, drags or presses keys through HomeGame,
 * lets frames run, and then looks at texts, dialogs or positions. The waits between the steps
 * matter, because screens and dialogs need some frames to open or close.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.View.Home;

namespace Tarvo.Client.Tests.Home;

public sealed class HomeScreenTests(ServerFixture server) : IDisposable
{
    /// <summary>
    /// The test framework makes a new instance of this class for each case, so no case sees the
    /// game of another.
    /// </summary>
    readonly HomeGame _game = new(server);

    /// <summary>
    /// This can still fail a test that has passed, because HomeGame checks the error log on
    /// disposal.
    /// </summary>
    public void Dispose() => _game.Dispose();

    [Fact]
    public void Home_shows_who_the_player_is_and_every_way_leads_out_and_back()
    {
        // HomeGame's constructor can return before home is initialized, if a dialog shows up
        // first.
        _game.Until(() => _game.Home.Initialized, "the server's answer");
        _game.Run(0.3);
        var player = _game.Get<PlayerDataModel>();
        Assert.True(_game.Sees($"ランク {player.Player.Level}"));
        Assert.True(_game.Sees($"{player.Gem.TotalGem:N0}"));
        (string Label, SceneCodes To)[] ways =
        [
            ("クエスト", SceneCodes.QuestList),
            ("ユニット ユニット強化", SceneCodes.UnitList),
            ("ユニット 天啓付与", SceneCodes.PerkGrant),
            ("おつかい", SceneCodes.Journey),
            ("シール", SceneCodes.SealList),
            ("シール図鑑", SceneCodes.SealPictorialBook),
            ("ガチャ", SceneCodes.Gacha),
            ("ショップ", SceneCodes.Shop),
        ];
        foreach (var (label, to) in ways)
        {
            // A space separates taps: "ユニット 天啓付与" taps ユニット and then 天啓付与, while "シール" is a single
            // tap.
            _game.TapThrough(label.Split(' '));
            Assert.Equal(to, _game.Scenes.CurrentSceneCode);
            // Some screens show tips on the first visit.
            foreach (var tip in _game.Dialogs.AllDisplayDialogs)
                _game.Wait(_game.Dialogs.HideAsync(tip));
            _game.Wait(_game.Scenes.LoadPrevScene());
            _game.Settle();
            Assert.Equal(SceneCodes.Home, _game.Scenes.CurrentSceneCode);
        }
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Theory]
    [InlineData("お知らせ")]
    [InlineData("プレゼント")]
    [InlineData("ミッション")]
    [InlineData("Chat")]
    [InlineData("Menu")]
    public void Everything_that_opens_over_home_closes_again(string name)
    {
        // A name that can be read on the screen leads to a Button; any other is taken as the name
        // of an object below HomeView.
        if (_game.Sees(name))
            _game.Tap(_game.Stage.Scenes.Find(name)!.GetInChildren<Button>()!.Object);
        else
            _game.Tap(_game.Find<HomeView>().Object.FindDeep(name)!);
        _game.Until(() => _game.Dialogs.IsShowAnyDialog());
        _game.Run(0.5);
        // The dialog may be up while its calls are still running, so the key waits until none is
        // left.
        _game.Until(() => _game.Get<ServerConfigModel>().NowPlayingAppLoaders.Count == 0, "the server's answer");
        _game.Press(Key.Escape);
        _game.Run(0.5);
        Assert.False(_game.Dialogs.IsShowAnyDialog());
    }

    [Fact]
    public void The_back_key_asks_before_the_game_ends()
    {
        // The refusal comes first: both answers are given in the same game, and QuitRequested must
        // still be false after it.
        foreach (var (answer, ends) in new[] { ("続ける", false), ("終わる", true) })
        {
            _game.Press(Key.Escape);
            _game.Run(0.5);
            _game.Tap(answer);
            _game.Run(0.5);
            Assert.Equal(ends, _game.Device.QuitRequested);
        }
    }

    [Fact]
    public void A_tap_on_the_bare_picture_brings_the_buttons_back()
    {
        _game.Tap(_game.Find<HomeView>().Object.FindDeep("PictureAlone")!);
        // After this time the button 戻す has gone as well, and only a tap on the picture makes it
        // appear again.
        _game.Run(3.5);
        Assert.False(_game.Sees("クエスト"));
        Assert.False(_game.Sees("戻す"));
        _game.Tap(new System.Numerics.Vector2(960, 900));
        _game.Run(0.3);
        _game.Tap("戻す");
        _game.Run(0.5);
        Assert.True(_game.Sees("クエスト"));
        Assert.False(_game.Sees("戻す"));
    }

    [Theory]
    [InlineData(900, 500)]
    [InlineData(-900, -500)]
    public void The_background_can_be_dragged_but_never_off_the_screen(float x, float y)
    {
        _game.Until(() => _game.Find<HomeBGView>().AnchorRightTop is not null);
        _game.Step(3);
        var from = new System.Numerics.Vector2(960, 820);
        // Three drags of half the distance add up to one and a half times it. A whole one from
        // (960, 820) by (900, 500) would end at y = 1320, outside a screen 1080 high; half of it
        // ends at (1410, 1070).
        for (var i = 0; i < 3; i++)
            _game.Drag(from, from + new System.Numerics.Vector2(x, y) / 2);
        var view = _game.Find<HomeBGView>();
        var (corner, other) = (view.AnchorLeftBottom!.Place.Position, view.AnchorRightTop!.Place.Position);
        // A picture that can't be moved at all would pass the check of its corners.
        Assert.NotEqual(0, view.Place.Position.X);
        // The screen reaches 9.6 by 5.4 world units from its middle, which is 960 by 540 at 100 to
        // the unit. The picture's corners must lie on or beyond that, less 0.01 for rounding.
        Assert.True(corner.X <= -9.59f && corner.Y <= -5.39f && other.X >= 9.59f && other.Y >= 5.39f, $"{corner} {other}");
        // The seals' positions are relative to this.
        Assert.Equal(view.Place.Position.X, view.BgMoveProperty.Value.X);
    }
}
