/*
 * Checks how the client moves between scenes: the history behind the way back, requests that
 * arrive during a change, and failures on the way. Each test starts a game on Home. Go and Back
 * carry out a whole move, while a bare LoadScene returns a task, so that a test can act in the
 * middle of the change and then Wait for it. Wait rethrows the task's failure; Until and UntilSeen
 * run the game until a condition holds.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Loading;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Shared;

public sealed class SceneChangeTests : IDisposable
{
    readonly ClientGame _game = new(SceneCodes.Home, isPlain: true);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Every_screen_opens_and_can_be_left()
    {
        foreach (var code in Enum.GetValues<SceneCodes>())
        {
            // Going Home first means that a failure belongs to the one screen just opened, not to
            // the pair of screens before it.
            _game.Go(SceneCodes.Home);
            if (code == SceneCodes.Home)
                continue;
            _game.Go(code);
            Assert.Equal(code.ToString(), _game.Scenes.ActiveSceneCode);
            Assert.True(_game.Sees(_game.Scenes.GetTitleName()), $"{code} doesn't say its name.");
        }
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Theory]
    [InlineData(SceneCodes.UnitList, SceneCodes.Shop)]
    [InlineData(SceneCodes.AssetTest, SceneCodes.EventMap)]
    [InlineData(SceneCodes.UnitList, SceneCodes.Scenario)]
    public void The_way_back_leads_over_one_screen_or_two(SceneCodes b, SceneCodes c)
    {
        _game.Go(b);
        _game.Go(c);
        _game.Back();
        // The history holds the screens behind the current one. From Home over UnitList to Shop,
        // Back() lands on UnitList with only Home left. After another move to Shop, Back(1) passes
        // over UnitList and lands on Home with nothing left.
        Assert.Equal((b, 1), (_game.Scenes.CurrentSceneCode, _game.Setting.SceneHistories.Count));
        _game.Go(c);
        _game.Back(1);
        Assert.Equal((SceneCodes.Home, 0), (_game.Scenes.CurrentSceneCode, _game.Setting.SceneHistories.Count));
        // With an empty history, going back logs an error and ends on Home instead of throwing.
        _game.Back();
        Assert.Contains("pageCountが履歴数を超えているためHomeに戻ります", _game.LinesOf(LogLevel.Error));
        Assert.Equal("Home", _game.Scenes.ActiveSceneCode);
    }

    [Fact]
    public void Home_starts_a_new_history()
    {
        _game.Go(SceneCodes.Shop, value: "event_1");
        _game.Go(SceneCodes.Gacha);
        _game.Back(1);
        // The value handed over on the way to the shop is still the target event after two steps
        // back.
        Assert.Equal("event_1", _game.Stage.Shared.Get<AssetLoaderModel>().TargetEventCode);
        _game.Go(SceneCodes.Shop);
        _game.Go(SceneCodes.AssetTest);
        _game.Go(SceneCodes.Home);
        Assert.Empty(_game.Setting.SceneHistories);
    }

    [Fact]
    public void During_a_scene_change_taps_and_other_changes_are_ignored()
    {
        // Neither task is awaited, so the second request arrives while the first is under way. It
        // gets a finished task at once and its scene is dropped.
        var first = _game.Scenes.LoadScene(SceneCodes.Shop);
        var second = _game.Scenes.LoadScene(SceneCodes.Gacha);
        Assert.True(second.IsCompleted);
        Assert.False(_game.Scenes.CustomTimingAddPrevSceneRequiredData());
        var middle = _game.Stage.Screen.Size / 2;
        // Guard comes first in the hit list while the scene changes, so it receives the tap
        // instead of the screen beneath; it must be gone afterwards.
        Assert.Equal("Guard", _game.Stage.Input.Under(middle)[0].Name);
        _game.Wait(first);
        Assert.DoesNotContain(_game.Stage.Input.Under(middle), thing => thing.Name == "Guard");
        Assert.Equal(SceneCodes.Shop, _game.Scenes.CurrentSceneCode);
    }

    [Fact]
    public void The_title_is_never_refused()
    {
        var first = _game.Scenes.LoadScene(SceneCodes.AssetTest);
        // Unlike the request for Gacha above, one for the title is kept during a change and
        // carried out once the first scene is done.
        _game.Scenes.LoadScene(SceneCodes.Title).Forget();
        _game.Wait(first);
        _game.Until(() => _game.Stage.Scenes.Active.Name == "Title");
        _game.Settle();
    }

    [Fact]
    public void A_scene_that_cannot_be_built_leads_to_the_title_and_the_player_is_told()
    {
        // The builder captures this variable, so setting it to false later lets the same
        // registration succeed.
        var isBroken = true;
        _game.Stage.Scenes.Register("AssetTest", scene =>
        {
            if (isBroken)
                throw new InvalidOperationException("broken");
            SceneSkeleton.Build(scene);
        });
        // Wait doesn't throw here: a builder's failure is handled within the change, which ends on
        // the title.
        _game.Wait(_game.Scenes.LoadScene(SceneCodes.AssetTest));
        _game.UntilSeen("開けませんでした");
        _game.Settle();
        Assert.Equal("Title", _game.Scenes.ActiveSceneCode);
        _game.Tap("OK");
        _game.Run(0.5);
        isBroken = false;
        _game.Go(SceneCodes.AssetTest);
        // Only the new scene may be loaded; neither the title nor remains of the failed attempt
        // stay beside it.
        Assert.Equal(["AssetTest"], _game.Stage.Scenes.Loaded.Select(s => s.Name));
    }

    [Fact]
    public void A_change_that_fails_before_anything_is_torn_down_frees_the_taps_and_leads_to_the_title()
    {
        _game.Scenes.AddSceneExitHandler((_, _) => throw new InvalidOperationException("broken"));
        // An exit handler's failure does reach the caller, in contrast to a builder's. The loading
        // flag has to be free by then, or the OK button below couldn't be tapped.
        Assert.Throws<InvalidOperationException>(() => _game.Wait(_game.Scenes.LoadScene(SceneCodes.Shop)));
        Assert.False(_game.Scenes.IsLoading);
        _game.UntilSeen("開けませんでした");
        _game.Run(0.3);
        _game.Tap("OK");
        _game.Until(() => _game.Stage.Scenes.Active.Name == "Title");
        _game.Settle();
    }

    [Fact]
    public void A_failure_reported_during_a_scene_change_is_shown_on_the_next_screen()
    {
        // Time is stopped on purpose, to show that the way to the title sets the scale back to 1.
        Time.Scale = 0;
        var change = _game.Scenes.LoadScene(SceneCodes.AssetTest);
        Tarvo.Shared.DialogManager.ShowSimpleNetworkErrorMessage().Forget();
        // A second report while the first is waiting is dropped; it may appear neither on the next
        // screen nor on the title.
        Tarvo.Shared.DialogManager.ShowSimpleNetworkErrorMessage("second", "second").Forget();
        _game.Wait(change);
        _game.Until(() => _game.Stage.Scenes.Active.Name == "AssetTest" && _game.Sees("通信エラー"));
        _game.Run(0.5);
        Assert.False(_game.Sees("second"));
        _game.Tap("OK");
        _game.Until(() => _game.Stage.Scenes.Active.Name == "Title");
        Assert.Equal(1, Time.Scale);
        _game.Settle();
        Assert.False(_game.Sees("second"));
    }

    /// <summary>On a full disk, the game and its server fail together.</summary>
    [Fact]
    public void A_failure_leads_to_the_title_even_while_a_full_disk_is_reported()
    {
        // The disk notice stays unanswered, so the error has to open beside it and its OK must
        // still work.
        _game.Stage.Shared.Get<DiskNotice>().Tell();
        _game.UntilSeen(DiskNotice.Title);
        Tarvo.Shared.DialogManager.ShowSimpleNetworkErrorMessage("エラー").Forget();
        _game.UntilSeen("エラー");
        _game.Run(0.5);
        _game.Tap("OK");
        _game.Until(() => _game.Stage.Scenes.Active.Name == "Title");
        _game.Settle();
    }

    [Fact]
    public void The_title_screen_opens_even_without_an_answer_to_the_last_report()
    {
        _game.Get<PlayerModel>().SetTotalPower(1);
        _game.Go(SceneCodes.Title);
        Assert.Equal("Title", _game.Scenes.ActiveSceneCode);
    }
}
