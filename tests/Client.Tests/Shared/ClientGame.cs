using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Shared;

/// <summary>The whole client on the screen that a test begins with. By default, no server answers its calls.</summary>
sealed class ClientGame : TestGame
{
    /// <param name="first">The screen that the test begins with.</param>
    /// <param name="isPlain">Whether every screen is an empty page, for tests of what happens between them.</param>
    /// <param name="register">Adds the test's own screens to the catalog.</param>
    public ClientGame(
        SceneCodes first = SceneCodes.Title,
        string serverAddress = "http://127.0.0.1:9",
        bool isPlain = false,
        Action<ScreenCatalog>? register = null
    )
        : base(serverAddress)
    {
        var catalog = ScreenCatalog.Current;
        foreach (var code in Enum.GetValues<SceneCodes>().Where(code => isPlain || catalog.PlanOf(code) is null))
            catalog.Replace(code, new ScreenPlan(code, [ObjectTemplate.Of<EmptyPage>()]));
        register?.Invoke(catalog);
        ClientStart.Open(first);
        Settle();
    }

    public SceneSetting Setting => Stage.Shared.Get<SceneSetting>();

    public Tarvo.Shared.SceneManager Scenes => Stage.Scenes.Active.FindAny<Tarvo.Shared.SceneManager>()!;

    public Tarvo.Shared.DialogManager Dialogs => Stage.Scenes.Active.FindAny<Tarvo.Shared.DialogManager>()!;

    /// <summary>Waits until the screen is open and accepts taps.</summary>
    public void Settle()
    {
        Until(
            () => !Mirel.MVRP.SceneLoadingManager.IsLoading && Scenes is { IsLoading: false, EndPreTransitionAnimation: true },
            "the screen"
        );
        Run(0.5);
    }

    public void Go(SceneCodes code, bool addHistory = true, string value = "")
    {
        Wait(Scenes.LoadScene(code, addHistory, sceneValue: value));
        Settle();
    }

    public void Back(int pageCount = 0)
    {
        Wait(Scenes.LoadPrevScene(pageCount));
        Settle();
    }
}
