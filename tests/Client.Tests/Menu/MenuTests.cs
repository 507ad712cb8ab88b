using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.View.Home;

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

    void Settled(string text)
    {
        _game.UntilSeen(text);
        _game.Run(.5);
    }

    [Fact]
    public void HelpIsReadInsideTheGameAndClosingLeadsBackToTheMenu()
    {
        OpenMenu();
        _game.Tap("ヘルプ");
        Settled("さがしているのは");
        _game.Tap("はじめに");
        Settled("ヘルプの目次");
        _game.Press(Key.Escape);
        _game.Until(() => !_game.Sees("ヘルプの目次"));
        _game.Run(.5);
        _game.Tap("利用規約");
        Settled("第1条");
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void AnArticleThatWasReadIsNoLongerNew()
    {
        var notices = _game.Get<Model.Shared.NoticeDialogModel>();
        _game.Tap("お知らせ");
        Settled("5月");
        var unread = notices.GetNewCmsIdParm();
        _game.Tap("NEW");
        Settled("お知らせの一覧");
        Assert.True(notices.GetNewCmsIdParm().Length < unread.Length);
        _game.Tap("お知らせの一覧");
        Settled("5月");
    }

    [Fact]
    public void SettingsHoldAtOnceAndAreSaved()
    {
        var config = _game.Get<SystemConfigModel>();
        OpenMenu();
        _game.Tap("設定");
        Settled("効果音");
        _game.Tap("表示");
        _game.Tap(_game.Stage.Scenes.Active.Roots.Select(root => root.FindDeep("なめらかな動き")).First(thing => thing is not null)!);
        Assert.Equal(60, Device.Current.TargetFrameRate);
        _game.Tap(_game.Labels().Last(label => label.Text == "とじる").Object);
        _game.Until(() => !_game.Sees("なめらかな動き"));
        config.SetCurrentFPS(30);
        config.Load();
        Assert.Equal(60, config.SystemConfig.CurrentFPS);
        Assert.Equal(0, SystemConfigModel.ConvertDecibel(100, false));
    }

    [Fact]
    public void TheAccountIsTiedToWordsOnAPageThatLeadsBackIntoTheGame()
    {
        var host = new AccessPointDTO { QuillonHost = new() { FrontendHost = server.Address } };
        _game.Get<AccessPointModel>().SetAccessPoint(host, false);
        OpenMenu();
        _game.Tap("データ連携");
        Settled("ひらく");
        _game.Tap("ひらく");
        Settled("書きとめました");
        _game.Tap("書きとめました");
        Settled("データ連携に成功しました。");
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void TheMenuLeadsToScreensAndIsGoneThen()
    {
        OpenMenu();
        _game.Tap("ヒント");
        _game.Until(() => _game.Scenes?.ActiveSceneCode == nameof(SceneCodes.TipsList), "the tips");
        _game.Settle();
        Assert.False(_game.Sees("バトル設定"));
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }
}
