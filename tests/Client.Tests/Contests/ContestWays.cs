using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Battle;
using Tarvo.Client.Tests.Home;

namespace Tarvo.Client.Tests.Contests;

/// <summary>Moves between a contest's screen, its stories and its battles.</summary>
static class ContestWays
{
    /// <summary>The usual Wednesday is day 2 of its round.</summary>
    public static ServerFixture OnDay(int day) => ServerFixture.At(ServerFixture.Noon.AddDays(day - 2));

    /// <summary>Opens an event directly, as if its story had been read.</summary>
    public static void OpenEvent(this HomeGame game, ServerFixture server, string eventCode, SceneCodes screen)
    {
        game.Get<Model.EventOpenSaveModel>().AddStoryCode("story_" + eventCode);
        game.Wait(game.Get<Tarvo.Shared.EventEntranceModel>().Open(game.Scenes, server.World.Get<Data.Master.EventMaster>(eventCode)));
        game.WaitForScreen(screen);
        game.Run(2);
    }

    /// <summary>Sets both clocks, the server's and the client's.</summary>
    public static void PassTo(this HomeGame game, ServerFixture server, DateTime time)
    {
        server.Now = new(time, server.Now.Offset);
        Data.ServerTime.Set(time);
    }

    public static void CloseTips(this HomeGame game)
    {
        game.Until(() => game.Dialogs.IsShowAnyDialog(), "the tips");
        game.Run(1);
        game.Save("contest-tips");
        while (!game.Sees("閉じる"))
        {
            var buttons = game.Dialogs.AllDisplayDialogs[^1].GetAllInChildren<Tarvo.Shared.CustomButton>();
            game.Tap(buttons.MaxBy(static button => button.Place.ToWorld(button.Place.Box.Center).X)!.Object);
            game.Run(.5);
        }

        game.TapThrough("閉じる");
        game.Run(1);
    }

    public static void TapBesideDialog(this HomeGame game)
    {
        game.Tap(new System.Numerics.Vector2(20, Screen.ReferenceHeight / 2));
        game.Idle();
    }

    public static void Hold(this HomeGame game, SceneObject thing)
    {
        var at = thing.Place.ToWorld(thing.Place.Box.Center);
        game.Stage.Input.Push(new WindowEvent(WindowEventKind.PointerDown, at.X, Screen.ReferenceHeight - at.Y));
        game.Run(1.5);
        game.Stage.Input.Push(new WindowEvent(WindowEventKind.PointerUp, at.X, Screen.ReferenceHeight - at.Y));
        game.Idle();
    }

    /// <summary>Lets the game fill the party.</summary>
    public static void FillParty(this HomeGame game)
    {
        game.Run(1);
        while (game.Sees("閉じる"))
            game.TapThrough("閉じる");
        game.TapThrough("おまかせ", "編成する");
        game.Run(1);
    }

    /// <summary>Taps the first reward button, and closes everything that it shows.</summary>
    public static void TakeRewards(this HomeGame game)
    {
        game.Tap(game.Find<View.StandingView>().RewardButton.Object);
        game.TapOn(() => game.Sees("閉じる"));
        game.Save("contest-rewards");
        game.TapThrough("閉じる");
    }

    /// <summary>Returns home as after a restart, with all data loaded again.</summary>
    public static void ComeAgain(this HomeGame game)
    {
        game.Given(static _ => { });
        game.Go(SceneCodes.Home);
        game.TapOn(() => !game.Dialogs.IsShowAnyDialog());
    }

    public static void GoBackTo(this HomeGame game, SceneCodes screen)
    {
        game.Idle();
        game.Press(Key.Escape);
        game.WaitForScreen(screen);
        game.Run(1);
    }

    /// <summary>Goes from a contest to home, by way of the quest hub if the player came through it.</summary>
    public static void GoBackHome(this HomeGame game) =>
        game.Until(
            () =>
            {
                if (game.Scenes?.CurrentSceneCode == SceneCodes.Home)
                    return true;
                game.Press(Key.Escape);
                game.Run(1);
                return false;
            },
            "home",
            60
        );

    public static void WaitForScreen(this HomeGame game, SceneCodes screen)
    {
        game.Until(() => game.Scenes?.CurrentSceneCode == screen, $"{screen}");
        game.Settle();
    }

    public static void SkipStoryTo(this HomeGame game, SceneCodes screen)
    {
        game.UntilSeen("スキップ", 60);
        TapUntil(game, screen, "スキップする", "スキップ");
        game.Settle();
    }

    public static void SetOut(this HomeGame game) => TapUntil(game, SceneCodes.Battle, "閉じる", "出発");

    public static void SetOutAllOut(this HomeGame game) => TapUntil(game, SceneCodes.AllOutBattle, "閉じる", "進む", "出撃", "選ぶ");

    public static void LeaveBattleTo(this HomeGame game, SceneCodes screen) => TapUntil(game, screen, BattleWays.Onward);

    /// <summary>Keeps tapping the first of these buttons that is on the screen, until the next screen is there.</summary>
    static void TapUntil(HomeGame game, SceneCodes screen, params string[] buttons)
    {
        game.Until(
            () =>
            {
                if (game.Scenes?.ActiveSceneCode == $"{screen}")
                    return true;
                if (
                    game.Scenes is { IsLoading: false }
                    && game.Labels().LastOrDefault(label => buttons.Contains(label.Text) && game.IsFree(label.Object)) is { } button
                )
                    game.Tap(button.Object);
                game.Run(.4);
                return false;
            },
            $"{screen}",
            120
        );
        game.Until(() => game.Scenes is { IsLoading: false });
    }
}
