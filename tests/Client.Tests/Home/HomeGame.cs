using Mirel.Engine;
using Mirel.MVRP;
using Mirel.MVRP.View;
using Tarvo.Client.Tests.Player;
using Tarvo.Core;
using Tarvo.Kit;
using Tarvo.Model.Home;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Home;

/// <summary>A new player of the real server who has just come home. Pictures are painted on the spot.</summary>
sealed class HomeGame : TestGame
{
    public HomeGame(ServerFixture server, string? address = null, Action<HomeGame>? before = null)
        : base(address ?? server.Address)
    {
        this.PassTitle(server);
        AddressableLoader.I = new PaintedAssets();
        before?.Invoke(this);
        ClientStart.Open(SceneCodes.Home);
        Settle();
        PutNewsAway();
    }

    /// <summary>The news greet whoever comes home. Tests are about what lies beneath.</summary>
    void PutNewsAway()
    {
        Until(() => Home.Initialized, "what waits at home");
        Run(0.5);
        if (!Dialogs.AllDisplayDialogs.Any(dialog => dialog.Get<Presenter.Shared.NoticeDialogPresenter>() is not null))
            return;
        Press(Key.Escape);
        Until(() => Dialogs.AllDisplayDialogs.Count == 0, "an empty screen");
    }

    public SceneModel Home => Get<SceneModel>();

    public Tarvo.Shared.SceneManager Scenes => Stage.Scenes.Active.FindAny<Tarvo.Shared.SceneManager>()!;

    public Tarvo.Shared.DialogManager Dialogs => Stage.Scenes.Active.FindAny<Tarvo.Shared.DialogManager>()!;

    public T Find<T>()
        where T : class => Stage.Scenes.Active.Roots.Select(root => root.GetInChildren<T>(inactive: true)).First(part => part is not null)!;

    /// <summary>Until the screen is there and takes taps.</summary>
    public void Settle()
    {
        Until(
            () => !Mirel.MVRP.SceneLoadingManager.IsLoading && Scenes is { IsLoading: false, EndPreTransitionAnimation: true },
            "the screen"
        );
        Run(0.5);
    }

    public void TapAndSettle(string label)
    {
        Tap(label);
        Settle();
    }
}
