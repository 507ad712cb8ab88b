using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Model;
using Tarvo.Presenter;

namespace Tarvo.Client.Tests.Party;

public sealed class PartyEditTests(ServerFixture server) : IDisposable
{
    readonly HomeGame _game = new(server);

    public void Dispose() => _game.Dispose();

    void Shot(string name)
    {
        _game.Run(1);
        _game.SavePicture($"/tmp/fparty/{name}.png");
    }

    void Tap(string label)
    {
        _game.Tap(label);
        _game.Run(.7);
    }

    [Fact]
    public void Look()
    {
        _game.TapAndSettle("パーティ");
        _game.Run(1.5);
        Tap("とじる");
        Shot("edit");
        var slots = _game.Find<Tarvo.View.PartyEdit.PartyEditMainView>().Object.GetAllInChildren<UnitParentPresenter>();
        _game.Tap(slots[1].Object);
        Shot("select");
        Tap("決定");
        Tap("隊長");
        Shot("leader");
        Tap("もどる");
        Tap("おまかせ");
        Shot("auto");
        Tap("編成する");
        _game.Run(1);
        Shot("edit2");
        Tap("てき情報");
        Shot("enemies");
        Tap("とじる");
        Tap("プリセット");
        Shot("presets");
        Tap("ほぞん");
        _game.Run(1);
        Shot("presets2");
        Tap("くわしく");
        Shot("preset-detail");
        Tap("とじる");
        Tap("とじる");
        Tap("編集");
        Shot("deck");
        Tap("つながり一覧");
        Shot("links");
        Tap("シール");
        Shot("link");
        File.WriteAllLines("/tmp/fparty/log.txt", _game.LinesOf(LogLevel.Error));
    }
}
