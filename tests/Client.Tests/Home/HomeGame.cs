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
    public HomeGame(ServerFixture server, string? address = null, Action<HomeGame>? before = null, bool isGreeted = false)
        : base(address ?? server.Address)
    {
        this.PassTitle(server);
        AddressableLoader.I = PaintedAssets.Shared;
        before?.Invoke(this);
        ClientStart.Open(SceneCodes.Home);
        Settle();
        if (!isGreeted)
            PutGreetingsAway();
    }

    /// <summary>News and missions greet whoever comes home. Most tests are about what lies beneath.</summary>
    void PutGreetingsAway()
    {
        Until(() => Home.Initialized || Dialogs.IsShowAnyDialog(), "what waits at home");
        if (!Home.Initialized)
            return;
        for (var quiet = 0; quiet < 2; quiet++)
        {
            Run(0.5);
            if (!Dialogs.IsShowAnyDialog())
                continue;
            Press(Key.Escape);
            quiet = -1;
        }
    }

    /// <summary>Through everything that a grant presents, to its end.</summary>
    /// <param name="left">How many dialogs were open before.</param>
    public void SeeRewards(int left = 1)
    {
        Until(() => Dialogs.GetDisplayDialogCount() > left, "the rewards");
        for (var step = 0; Dialogs.GetDisplayDialogCount() > left; step++)
        {
            Assert.True(step < 60, string.Join(" / ", Texts()));
            Run(0.5);
            if (Sees("タップで つぎへ"))
                Tap(new System.Numerics.Vector2(960, 540));
            else if (Texts().Contains("OK"))
                Tap("OK");
        }
        Run(0.5);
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
