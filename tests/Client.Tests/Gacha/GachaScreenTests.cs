using Mirel.Engine;
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Player;
using Tarvo.Model;
using Tarvo.Server.State;
using static Tarvo.Model.GachaResultSceneModel;

namespace Tarvo.Client.Tests.Gacha;

/// <summary>A player who draws, from the home screen to the result and back.</summary>
public sealed class GachaScreenTests(ServerFixture server) : IDisposable
{
    readonly HomeGame _game = new(server, given: GiveGems);

    static void GiveGems(PlayerState player)
    {
        player.Get<ItemsSection>().FreeGems = 5000;
        player
            .Get<GachasSection>()
            .Ceilings.AddRange([
                new()
                {
                    Id = 1,
                    GachaCeilingCode = "gacha_0002_ceiling",
                    Point = 250,
                },
                new()
                {
                    Id = 2,
                    GachaCeilingCode = "gacha_0004_ceiling",
                    Point = 30,
                },
            ]);
    }

    GachaResultSceneModel Result => _game.Get<GachaResultSceneModel>();

    public void Dispose() => _game.Dispose();

    void Enter()
    {
        _game.TapAndSettle("ガチャ");
        _game.Until(() => _game.Get<GachaSceneModel>().CurrentGachaMaster is not null, "the gachas");
        _game.Run(.5);
        _game.Run(.5);
    }

    void GreetAll()
    {
        for (var i = 0; Result.State != StateEnum.ShowButtons && i < 200; i++)
        {
            if (_game.Sees("タップで つぎへ"))
                _game.Tap(new System.Numerics.Vector2(300, 500));
            _game.Run(.3);
        }
        _game.Run(1);
    }

    [Fact]
    public void TenDrawsArePaidPresentedAndCanBeRepeated()
    {
        Enter();
        _game.Press(Key.Escape);
        _game.Run(.5);
        var model = _game.Get<GachaSceneModel>();
        model.SelectCurrentGachaMaster(model.GetAvailableGachaMasters().First(static gacha => gacha.Code == "gacha_0002"));
        _game.Run(1);
        _game.Save("top");
        var before = _game.Get<PlayerDataModel>().Gem.TotalGem;
        _game.Tap(_game.Find<View.Gacha.GachaButtonsView>().Object.FindDeep("gacha_0002_x10")!);
        _game.UntilSeen("ガチャを ひく");
        _game.Run(.5);
        _game.Save("confirm");
        _game.Tap("ひく");
        _game.Until(() => Result.State == StateEnum.OpenBox, "the box");
        _game.Run(1.5);
        _game.Save("box");
        Assert.True(_game.Sees("タップで あける"));
        _game.Tap("タップで あける");
        _game.Run(1.6);
        _game.Save("burst");
        _game.Until(() => Result.State == StateEnum.AlignDravels, "the packets");
        _game.Run(2);
        _game.Save("packets");
        _game.Tap("スキップ");
        GreetAll();
        _game.Save("result");
        Assert.Equal(10, Result.GachaResultPicks.Count);
        Assert.Equal(before - 1200, _game.Get<PlayerDataModel>().Gem.TotalGem);
        Assert.True(_game.Sees("もう一度 ひく"));
        _game.TapAndSettle("もどる");
        Assert.Equal("Gacha", _game.Scenes.ActiveSceneCode);

        _game.Tap("提供割合");
        _game.UntilSeen("ガチャの履歴");
        _game.Save("detail");
        _game.Find<View.Shared.SimpleWebViewDialogView>().Object.GetInChildren<ScrollView>()!.NormalizedPosition = default;
        _game.Run(.5);
        _game.Tap("ガチャの履歴");
        _game.Until(
            () => _game.Find<View.Gacha.LogDialogView>().Object.GetInChildren<View.Gacha.LogListItemView>() is not null,
            "the history"
        );
        _game.Run(.5);
        _game.Save("log");
    }

    [Fact]
    public void PointsBuyAnItem()
    {
        Enter();
        var model = _game.Get<GachaSceneModel>();
        // Points of a gacha that has ended became an item on the way in.
        Assert.Contains("交換Ptの変換", _game.Texts());
        _game.Save("expired");
        _game.Press(Key.Escape);
        _game.Run(.5);
        model.SelectCurrentGachaMaster(model.GetAvailableGachaMasters().First(static gacha => gacha.Code == "gacha_0002"));
        _game.Run(.5);
        Assert.True(_game.Sees("250 Pt"));
        _game.Tap("ポイント交換");
        _game.Run(1);
        _game.Save("exchange");
        _game.Find<View.Gacha.PointExchangeDialogView>().Object.GetInChildren<ScrollView>()!.NormalizedPosition = default;
        _game.Run(.3);
        _game.Tap(_game.Find<Presenter.Gacha.ExchangeItemListItemPresenter>().Object.FindDeep("交換")!);
        _game.UntilSeen("交換の確認");
        _game.Run(.5);
        _game.Save("exchange-confirm");
        _game.Tap("交換する");
        _game.UntilSeen("交換しました");
        _game.Run(.5);
        _game.Save("exchange-result");
        _game.Tap("OK");
        _game.UntilSeen("240/10");
        _game.Run(.5);
        _game.Tap("とじる");
        _game.Run(.5);
        Assert.True(_game.Sees("240 Pt"));
    }

    [Fact]
    public void AHeroForPointsIsGreetedLikeADrawnOne()
    {
        Enter();
        _game.Press(Key.Escape);
        _game.Run(.5);
        var model = _game.Get<GachaSceneModel>();
        model.SelectCurrentGachaMaster(model.GetAvailableGachaMasters().First(static gacha => gacha.Code == "gacha_0002"));
        _game.Run(.5);
        _game.Tap("ポイント交換");
        _game.Run(1);
        _game.Tap(_game.Find<Presenter.Gacha.ExchangeCharacterListItemPresenter>().Object.FindDeep("交換")!);
        _game.UntilSeen("交換の確認");
        _game.Run(.5);
        _game.Tap("交換する");
        _game.Until(() => Result.State == StateEnum.OpenBox, "the box");
        _game.Run(.5);
        _game.Tap("スキップ");
        GreetAll();
        _game.Save("result-points");
        Assert.Single(Result.GachaResultPicks);
        Assert.False(_game.Sees("もう一度 ひく"));
    }
}
