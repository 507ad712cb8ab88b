using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Player;
using Tarvo.Model;
using Tarvo.Server.State;
using static Tarvo.Model.GachaResultSceneModel;

namespace Tarvo.Client.Tests.Gacha;

/// <summary>A player who draws, from the home screen to the result and back.</summary>
public sealed class GachaScreenTests(ServerFixture server) : IDisposable
{
    readonly HomeGame _game = new(server, before: game =>
    {
        game.Wait(server.Get<PlayerStore>().Change(game.Get<PlayerDataModel>().Player.ID, GiveGems));
        game.PassTitle(server);
    });

    static void GiveGems(PlayerState player) => player.Get<ItemsSection>().FreeGems = 5000;

    GachaResultSceneModel Result => _game.Get<GachaResultSceneModel>();

    public void Dispose() => _game.Dispose();

    void Enter()
    {
        _game.TapAndSettle("ガチャ");
        _game.Until(() => _game.Get<GachaSceneModel>().CurrentGachaMaster is not null, "the gachas");
        _game.Run(.5);
        if (_game.Sees("とじる"))
            _game.Tap("とじる");
        _game.Run(.5);
    }

    void Picture(string name)
    {
        if (Environment.GetEnvironmentVariable("GACHA_PICTURES") is { } folder)
            _game.SavePicture(Path.Combine(folder, name + ".png"));
    }

    [Fact]
    public void TenDrawsArePaidPresentedAndCanBeRepeated()
    {
        Enter();
        _game.Get<GachaSceneModel>().SetGachaTabCode("gacha_tab_heroes");
        var model = _game.Get<GachaSceneModel>();
        model.SelectCurrentGachaMaster(model.GetAvailableGachaMasters().First(static gacha => gacha.Code == "gacha_0002"));
        _game.Run(1);
        Picture("top");
        var before = _game.Get<PlayerDataModel>().Gem.TotalGem;
        _game.Tap(_game.Find<View.Gacha.GachaButtonsView>().Object.FindDeep("gacha_0002_x10")!);
        _game.UntilSeen("ガチャを ひく");
        _game.Run(.5);
        Picture("confirm");
        _game.Tap("ひく");
        _game.Until(() => Result.State == StateEnum.OpenBox, "the box");
        _game.Run(1.5);
        Picture("box");
        Assert.True(_game.Sees("タップで あける"));
        _game.Tap("タップで あける");
        _game.Run(1.6);
        Picture("burst");
        _game.Until(() => Result.State == StateEnum.AlignDravels, "the packets");
        _game.Run(2);
        Picture("packets");
        _game.Tap("スキップ");
        for (var i = 0; Result.State != StateEnum.ShowButtons && i < 200; i++)
        {
            if (_game.Sees("タップで つぎへ"))
                _game.Tap(new System.Numerics.Vector2(300, 500));
            _game.Run(.3);
        }
        _game.Run(1);
        Picture("result");
        Assert.Equal(10, Result.GachaResultPicks.Count);
        Assert.Equal(before - 1200, _game.Get<PlayerDataModel>().Gem.TotalGem);
        Assert.True(_game.Sees("もう一度 ひく"));
        _game.TapAndSettle("もどる");
        Assert.Equal("Gacha", _game.Scenes.ActiveSceneCode);
    }
}
