using Tarvo.Data;
using Tarvo.Model;
using Tarvo.Model.Master;

namespace Tarvo.Client.Tests.Player;

/// <summary>A client that talks to an <see cref="AnswerBook"/>, at noon on a Wednesday.</summary>
public abstract class ProgressTest : IAsyncLifetime
{
    TestGame? _game;

    protected AnswerBook Server { get; private set; } = null!;

    /// <summary>Created by the test itself, since the thread that creates a game becomes its main thread.</summary>
    protected TestGame Game => _game ??= Start();

    public async ValueTask InitializeAsync() => Server = await AnswerBook.Open();

    public ValueTask DisposeAsync()
    {
        _game?.Dispose();
        return Server.DisposeAsync();
    }

    TestGame Start()
    {
        var game = new TestGame(Server.Address);
        game.Stage.Shared.Use<ITutorialMasterSetter>(new NoTutorial());
        ServerTime.Set(new(2031, 5, 14, 12, 0, 0));
        game.Get<PlayerDataModel>().SetDataAtLogin(new() { ID = 7 }, new() { Free = 10, Paid = 0 });
        return game;
    }

    sealed class NoTutorial : MasterModel, ITutorialMasterSetter;

    protected T Get<T>()
        where T : class => Game.Get<T>();

    /// <summary>Fills master tables from a document as the game downloads it.</summary>
    protected void Tables(string json) => Get<MastersAggregationModel>().Setup(System.Text.Encoding.UTF8.GetBytes(json));

    protected T Call<T>(Task<T> call) => Game.Wait(call);

    protected void Call(Task call) => Game.Wait(call);

    /// <summary>Counts the values of a stream from now on.</summary>
    protected static Func<int> Count<T>(R3.Observable<T> stream)
    {
        var count = 0;
        R3.ObservableSubscribeExtensions.Subscribe(stream, _ => count++);
        return () => count;
    }
}
