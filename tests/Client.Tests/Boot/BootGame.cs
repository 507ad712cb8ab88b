using System.Numerics;
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Boot;

/// <summary>The whole game from its first frame on, played by what a player sees.</summary>
class BootGame : TestGame
{
    public BootGame(string serverAddress, string? folder = null)
        : base(serverAddress, folder)
    {
        AwaitsAnswers = true;
        ClientStart.Open();
    }

    public string Screen => Stage.Scenes.Active.FindAny<Tarvo.Shared.SceneManager>()?.ActiveSceneCode ?? "";
    public bool IsHome => Screen == nameof(SceneCodes.Home) && !Mirel.MVRP.SceneLoadingManager.IsLoading;

    public void ToTitle()
    {
        UntilSeen("はじめる", 90);
        Run(0.5);
    }

    /// <summary>Waits for a button and presses it.</summary>
    public void Press(string text)
    {
        UntilSeen(text);
        Run(0.4);
        Tap(text);
    }

    /// <summary>Agrees to whatever the start asks, and takes the login bonus.</summary>
    public void Agree()
    {
        if (Screen == nameof(SceneCodes.LoginBonus))
        {
            Run(1);
            Tap(new Vector2(4, 540));
        }
        foreach (var yes in (string[])["同意する", "はい"])
            if (Texts().Contains(yes))
            {
                Run(0.4);
                Tap(yes);
                Until(() => !Texts().Contains(yes));
            }
    }

    /// <summary>Takes the login bonuses between the title screen and home, and skips their stories.</summary>
    public void TakeBonuses()
    {
        if (Get<Model.Scenario.SceneModel>() is { CurrentStorySceneMaster: { } line } story && line.StoryCode.StartsWith("story_login"))
        {
            LoginStories.Add(line.StoryCode);
            Wait(story.EndScenario(isTutorial: false));
        }
        if (Screen != nameof(SceneCodes.LoginBonus))
            return;
        Run(0.5);
        if (Sees("今日のプレゼント"))
            Tap("OK");
        else if (Sees("クリックで次へ"))
            Tap(new System.Numerics.Vector2(960, 40));
    }

    /// <summary>The stories that were skipped on the way home.</summary>
    public List<string> LoginStories { get; } = [];

    public void ToHome()
    {
        ToTitle();
        Tap("はじめる");
        GoHome();
    }

    public void GoHome()
    {
        Until(
            () =>
            {
                Agree();
                TakeBonuses();
                return IsHome;
            },
            "home",
            180
        );
        Run(0.5);
    }
}
