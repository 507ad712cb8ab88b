/*
 * Ends calls by hand in `ServerConfigModel` and checks what follows: the overlay, the dialog and
 * the scene the player lands in. `ResetResponseData` starts a call and raises the overlay,
 * `SetResponseData` ends it with a kind, a message and an address, and `End` does both. The tests
 * then run the game until the dialog is up, confirm it and let the scene change settle. The access
 * point test differs, as it sends its requests through `SystemModel` and counts them in the log.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Shared;
using Tarvo.Model;
using Tarvo.View.Loading;
using static Tarvo.Model.ServerConfigModel;

namespace Tarvo.Client.Tests.Frame;

/// <summary>Every way in which a call can end. The player is in the shop.</summary>
public sealed class CallReactionTests : IDisposable
{
    readonly ClientGame _game = new(SceneCodes.Shop, isPlain: true);
    readonly ServerConfigModel _calls;

    public CallReactionTests()
    {
        _calls = _game.Get<ServerConfigModel>();
        _calls.SetResponseKind(RESPONSE_STATUS_KIND.SUCCESS);
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The number of the kind goes into the message, so a test can look for the text of its own
    /// failure. The check between start and end makes each use of this helper prove that a starting
    /// call raises the overlay.
    /// </summary>
    void End(RESPONSE_STATUS_KIND kind, string url = "/api/v2/shops")
    {
        _calls.ResetResponseData();
        Assert.True(OverlayLoadingManager.IsShown);
        _calls.SetResponseData(kind, "お知らせ", $"その {(int)kind}", url);
    }

    [Fact]
    public void The_overlay_covers_the_game_while_a_call_runs_and_as_long_as_the_caller_wants()
    {
        End(RESPONSE_STATUS_KIND.SUCCESS);
        Assert.False(OverlayLoadingManager.IsShown);
        _calls.ResetResponseData();
        // The caller takes over the hiding after the call has begun. The same success that removed
        // the overlay above must now leave it up.
        _calls.CancelAutoHideLoading();
        _calls.SetResponseData(RESPONSE_STATUS_KIND.SUCCESS, "", "", "/api/v2/shops");
        Assert.True(OverlayLoadingManager.IsShown);
    }

    [Fact]
    public void The_star_turns_in_the_middle_or_beside_a_bar_that_says_how_far_it_is()
    {
        _calls.ResetResponseData();
        _game.Step();
        var star = OverlayLoadingManager.I!.LoadingAnimationObject!.Children.Single();
        // Measures the star anew at each call and accepts a centre less than 60 away from x = 960.
        bool IsInTheMiddle() => star.Place.ToWorld(star.Place.Box.Center).X is > 900 and < 1020;
        Assert.True(IsInTheMiddle());

        var bar = new AssetLoaderView();
        _game.Stage.Scenes.Active.Place(new Canvas().Put(bar));
        _game.Step(2);
        Assert.False(IsInTheMiddle());

        // The star has to notice by itself that the bar is gone; nothing tells the overlay.
        bar.Object.Destroy();
        _game.Step(2);
        Assert.True(IsInTheMiddle());
    }

    /// <summary>
    /// The scale starts at 2. The first three kinds bring it back to 1, while a new master version
    /// leads to the title too but keeps 2. The last two cases differ only in the address: closed
    /// contents lead home, except when the login call reports them.
    /// </summary>
    [Theory]
    [InlineData(RESPONSE_STATUS_KIND.BASE_ERROR, "/api/v2/shops", "Title", 1f)]
    [InlineData(RESPONSE_STATUS_KIND.NETWORK_ERROR, "/api/v2/shops", "Title", 1f)]
    [InlineData(RESPONSE_STATUS_KIND.DIALOG_ERROR_WITH_LOAD_TITLE, "/api/v2/shops", "Title", 1f)]
    [InlineData(RESPONSE_STATUS_KIND.UPDATE_MASTER_VERSION, "/api/v2/shops", "Title", 2f)]
    [InlineData(RESPONSE_STATUS_KIND.DIALOG_ERROR, "/api/v2/shops", "Shop", 2f)]
    [InlineData(RESPONSE_STATUS_KIND.UPDATE_RELEASE_VERSION, "/api/v2/shops", "Shop", 2f)]
    [InlineData(RESPONSE_STATUS_KIND.CONTENTS_CLOSED, "/api/v2/shops", "Home", 2f)]
    [InlineData(RESPONSE_STATUS_KIND.CONTENTS_CLOSED, "/api/v2/users/login", "Shop", 2f)]
    public void A_failure_is_reported_and_leads_to_where_the_game_can_go_on(
        RESPONSE_STATUS_KIND kind,
        string url,
        string screen,
        float speed
    )
    {
        Time.Scale = 2;
        End(kind, url);
        Assert.False(OverlayLoadingManager.IsShown);
        _game.Run(.5);
        Assert.True(_game.Sees($"その {(int)kind}"));
        // The dialog alone must not move the player; the scene changes only after OK.
        Assert.Equal("Shop", _game.Scenes.ActiveSceneCode);
        _game.Tap("OK");
        _game.Settle();
        Assert.Equal((screen, speed), (_game.Scenes.ActiveSceneCode, Time.Scale));
        Assert.False(_game.Sees($"その {(int)kind}"));
    }

    [Fact]
    public void Two_failures_are_reported_once_and_lead_to_the_title_once()
    {
        End(RESPONSE_STATUS_KIND.BASE_ERROR);
        // No frame runs between the two failures, so the second arrives before the player could
        // have confirmed the first. One dialog may remain, and a single OK has to be enough for
        // both.
        End(RESPONSE_STATUS_KIND.NETWORK_ERROR);
        _game.Run(1);
        Assert.Equal(("Shop", 1), (_game.Scenes.ActiveSceneCode, _game.Dialogs.GetDisplayDialogCount()));
        _game.Tap("OK");
        _game.Settle();
        Assert.Equal("Title", _game.Scenes.ActiveSceneCode);
    }

    [Fact]
    public void A_call_that_fails_between_two_scenes_is_reported_in_the_next()
    {
        _game.Wait(_game.Scenes.LoadScene(SceneCodes.AssetTest));
        _calls.ResetResponseData();
        // The call starts first and must still be open when the active scene has no scene manager.
        // Only a failure in that gap shows that the report is held back until the next scene can
        // display it.
        _game.Until(() => _game.Stage.Scenes.Active.FindAny<Tarvo.Shared.SceneManager>() is null);
        _calls.SetResponseData(RESPONSE_STATUS_KIND.BASE_ERROR, "お知らせ", "とちゅうで", "/api/v2/shops");
        _game.UntilSeen("とちゅうで");
        Assert.False(OverlayLoadingManager.IsShown);
    }

    [Fact]
    public void A_refusal_that_disappears_with_its_screen_is_reported_in_the_next()
    {
        End(RESPONSE_STATUS_KIND.DIALOG_ERROR);
        var told = $"その {(int)RESPONSE_STATUS_KIND.DIALOG_ERROR}";
        _game.UntilSeen(told);
        // The scene changes while the dialog is still unconfirmed, so the message would be lost if
        // it weren't shown again.
        _game.Wait(_game.Scenes.LoadScene(SceneCodes.AssetTest));
        _game.Settle();
        _game.UntilSeen(told);
        Assert.Equal("AssetTest", _game.Scenes.ActiveSceneCode);
        _game.Run(.5);
        _game.Tap("OK");
        _game.Run(.5);
        // This kind leads nowhere, so after OK the message is gone and the player stays in the new
        // scene.
        Assert.Equal((false, "AssetTest"), (_game.Sees(told), _game.Scenes.ActiveSceneCode));
    }

    [Fact]
    public void The_access_point_is_requested_until_it_answers()
    {
        // The result is not awaited, because the request goes on for as long as the access point
        // fails and each retry needs a tap from the loop below.
        _game.Get<SystemModel>().UpdateAccessPoint(false).Forget();
        for (var i = 0; i < 3; i++)
        {
            _game.Until(() => _game.Dialogs.GetDisplayDialogCount() == 1);
            _game.Run(.5);
            // Counted before the tap, so that a higher number can only come from the retry.
            var calls = Calls();
            _game.Tap("リトライ");
            _game.Until(() => Calls() > calls, "the next call");
        }
        Assert.Equal("200003", _game.Get<ClientErrorHandlingModel>().ClientErrorCode);
        _game.UntilSeen("(CE200003)");

        // Counts requests by the info lines of the log that contain their path, so the test
        // depends on calls being logged at that level.
        int Calls() => _game.LinesOf(LogLevel.Info).Count(static line => line.Contains("/systems/access_points"));
    }
}
