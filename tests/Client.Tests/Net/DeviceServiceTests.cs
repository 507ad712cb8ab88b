using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Core;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Json;
using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Net;

public sealed class DeviceServiceTests : IDisposable
{
    /// <summary>
    /// Wall-clock time at +09:00, the offset that Player writes into the recovery time, so that the
    /// two can be subtracted directly.
    /// </summary>
    static readonly DateTime _noon = new(2031, 5, 14, 12, 0, 0);
    readonly TestGame _game = new("");

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Builds a player whose next point is due the given number of seconds after _noon, not after
    /// the current time: 120 gives "2031-05-14T12:02:00+09:00". Zero gives an empty text, which
    /// means that no recovery is pending.
    /// </summary>
    static PlayerDTO Player(int stamina, int secondsToNext)
    {
        var player = new PlayerDTO { ID = 1, Stamina = stamina };
        player.NextStaminaRecoveryAtText = secondsToNext == 0 ? "" : $"{_noon.AddSeconds(secondsToNext):s}+09:00";
        return player;
    }

    [Fact]
    public void Stamina_counts_up_and_stops_when_it_is_full()
    {
        ServerTime.Set(_noon);
        var config = """{"max_recover_stamina":50,"recover_stamina_interval_seconds":300}""";
        _game.Get<ApplicationConfigModel>().SetConfig(RecordJson.Read<ApplicationConfigDTO>(config));
        var (player, stamina) = (_game.Get<PlayerDataModel>(), _game.Get<StaminaModel>());
        var text = ("", "");
        using var texts = stamina.OnChangeTextObservable.Subscribe(t => text = t);
        // Fetched for its effect: creating the manager starts the counting, and the result isn't
        // needed.
        _game.Get<StaminaManager>();

        player.SetDataAtLogin(Player(10, 120), new GemDTO());
        _game.Step(2);
        // 40 of 50 points are missing. The first comes after 120 seconds and the other 39 after
        // 300 each, so it takes 120 + 11,700 = 11,820 seconds, or 3 hours and 17 minutes, until
        // stamina is full.
        Assert.Equal(("02分00秒", "03時間17分00秒"), text);
        Assert.Equal(10, stamina.Stamina);

        // Three points have recovered while the game was away.
        ServerTime.Set(_noon.AddSeconds(121 + 600));
        // Now 721 seconds have passed, and points fell due at 120, 420 and 720. The next is due at
        // 1,020, which leaves 299 seconds, or 4:59; 36 more intervals of 300 make 11,099 seconds
        // until full, or 3:04:59.
        _game.Step(5);
        Assert.Equal(13, stamina.Stamina);
        Assert.Equal(("04分59秒", "03時間04分59秒"), text);

        // The point was due at _noon plus one second, which is long past. More than two further
        // intervals have gone by since, but stamina must stop at 50 and the next recovery time
        // must be cleared.
        player.SetDataAtLogin(Player(49, 1), new GemDTO());
        _game.Step(3);
        Assert.Equal(50, stamina.Stamina);
        Assert.Equal(("00分00秒", "00時間00分00秒"), text);
        Assert.Equal(default, player.Player.NextStaminaRecoveryAt);
    }

    /// <summary>
    /// A device clock that stands still at ten in the evening. Its time zone is fixed to UTC, so
    /// that what counts as night doesn't depend on the machine that runs the test.
    /// </summary>
    sealed class Evening : TimeProvider
    {
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() => new(2031, 5, 14, 22, 0, 0, TimeSpan.Zero);
    }

    [Fact]
    public void Notices_come_at_night_only_if_the_player_wants_them()
    {
        ServerTime.Set(_noon);
        var config = """{"max_recover_stamina":50,"recover_stamina_interval_seconds":300}""";
        _game.Get<ApplicationConfigModel>().SetConfig(RecordJson.Read<ApplicationConfigDTO>(config));
        var (notices, settings) = (_game.Get<LocalNotification>(), _game.Get<SystemConfigModel>());
        // Set before the manager is created, so that even its first schedule uses this clock.
        notices.Clock = new Evening();
        _game.Get<LocalNotificationManager>();

        _game.Get<PlayerDataModel>().SetDataAtLogin(Player(10, 120), new GemDTO());
        _game.Step(3);
        // Stamina would be full at 01:17, during the night, and by default no notice is planned
        // for that.
        Assert.Empty(notices.Scheduled);

        settings.SetIsNightTimeNotice(true);
        _game.Step(3);
        // The 3 hours and 17 minutes are measured in server time but added to the device's clock:
        // 22:00 plus 3:17 is 01:17 on the next day. Changing the setting alone has to bring about
        // the new schedule.
        Assert.Equal(new DateTime(2031, 5, 15, 1, 17, 0), Assert.Single(notices.Scheduled).FireAt.UtcDateTime);

        // 60 is above the maximum of 50, so nothing is left to recover and the planned notice has
        // to be withdrawn. At 20 there is something to wait for again.
        _game.Get<PlayerDataModel>().UpdateStamina(60);
        _game.Step(3);
        Assert.Empty(notices.Scheduled);
        _game.Get<PlayerDataModel>().UpdateStamina(20);
        _game.Step(3);
        Assert.Single(notices.Scheduled);

        settings.SetIsRecoveryNotice(false);
        _game.Step(3);
        Assert.Empty(notices.Scheduled);
    }

    sealed class Gyroscope(bool isBroken) : IGyroscope
    {
        public bool Enabled
        {
            get;
            // A broken sensor throws on every assignment, even of false, while reading the
            // property still works.
            set => field = isBroken ? throw new IOException("The sensor doesn't answer.") : value;
        }
        public System.Numerics.Vector3 AngularVelocity => default;
    }

    [Theory]
    [InlineData(false, "")]
    [InlineData(true, "\n(CE100001)")]
    public void A_first_start_switches_the_gyroscope_on_or_stops_with_an_error_code(bool isBroken, string code)
    {
        _game.Device.Gyroscope = new Gyroscope(isBroken);
        var system = _game.Get<SystemModel>();

        // Restoring returns false when the sensor fails instead of passing the exception on. The
        // error code, with its leading line break, is then all that tells what happened.
        Assert.Equal(!isBroken, system.RestoreSavableModels());

        Assert.Equal(code, system.ClientErrorHandlingModel.GetClientErrorCode());
        Assert.Equal((!isBroken, !isBroken), (system.IsRestoredSaveableModels, _game.Get<PlayerConfigModel>().GyroControl));
    }

    [Theory]
    [InlineData(NoticePermission.Allowed, true)]
    [InlineData(NoticePermission.Denied, false)]
    public void The_request_to_allow_notices_ends_with_the_players_answer(NoticePermission answer, bool isAllowed)
    {
        _game.Device.NoticePermission = NoticePermission.NotRequested;
        // The token can't be cancelled, so nothing but the device's answer can end the question.
        // It must stay open as long as the permission is NotRequested, here for five steps.
        var question = RequestPushNotification.Show(CancellationToken.None);
        _game.Step(5);
        Assert.False(question.IsCompleted);
        _game.Device.NoticePermission = answer;
        Assert.Equal(isAllowed, _game.Wait(question));
    }

    [Fact]
    public void An_unhandled_error_is_reported_once_with_its_keys()
    {
        var reports = _game.Get<CrashReportManager>();
        reports.SetKey("AccessPoint.api_host", "https://example.com");
        // The scope has to enclose the steps, because posted actions throw when the main thread
        // runs them and not when they are posted.
        using (reports.ReportUncaught())
            for (var frame = 0; frame < 3; frame++)
            {
                // Two actions fail in each of three frames. The second must still run after the
                // first has thrown, and six exceptions must leave just one entry for each message.
                MainThread.Post(static () => throw new InvalidOperationException("in every frame"));
                MainThread.Post(static () => throw new InvalidOperationException("beside it"));
                _game.Step();
            }
        var lines = Storage.Folder.ReadText("errors.log").Split('\n');
        Assert.Single(lines, line => line.Contains("in every frame"));
        Assert.Single(lines, line => line.Contains("beside it"));
        Assert.Contains("  AccessPoint.api_host: https://example.com", lines);
    }

    [Theory]
    [InlineData(ServerConfigModel.RESPONSE_STATUS_KIND.DATE_CHANGED_ERROR, false)]
    [InlineData(ServerConfigModel.RESPONSE_STATUS_KIND.SUCCESS, true)]
    public void A_failure_that_the_player_was_told_of_isnt_reported_but_a_useless_answer_is(
        ServerConfigModel.RESPONSE_STATUS_KIND kind,
        bool isWritten
    )
    {
        // The using covers the one statement below it. The task has already failed and no step
        // follows, so Forget has to deal with the exception before the scope ends.
        using (_game.Get<CrashReportManager>().ReportUncaught())
            Task.FromException(new ConnectionErrorException(kind)).Forget();
        // A kind other than SUCCESS has been shown to the player as a dialog. An exception that
        // carries SUCCESS means that the answer was unusable although the server reported no
        // error, so it belongs in the log.
        Assert.Equal(isWritten, File.Exists(Storage.Folder.PathOf("errors.log")));
    }

    [Fact]
    public void A_screenshot_of_the_middle_of_the_screen_is_saved()
    {
        Screenshot.Folder = Path.Combine(_game.Folder, "pictures");
        // The file name is made from this time: 2031-05-06 07:08:09 becomes 20310506070809.
        ServerTime.Set(new DateTime(2031, 5, 6, 7, 8, 9));
        var (camera, results) = (new Screenshot(), new List<SaveMediaResult?>());
        _game.Stage.Scenes.Active.Place(camera.Object);

        camera.CaptureScreen(new(400, 300), new(20, 20), results.Add);
        _game.Until(() => results.Count > 0);

        Assert.Equal(new SaveMediaResult(true, GalleryPermission.Granted), results[0]);
        using var picture = SKBitmap.Decode(Path.Combine(Screenshot.Folder, "zandoro_qp_20310506070809.png"));
        // The margin is added on both sides: 400 + 2 × 20 = 440 wide and 300 + 2 × 20 = 340 high.
        Assert.Equal((440, 340), (picture.Width, picture.Height));

        camera.CaptureScreen(default, default, results.Add);
        _game.Until(() => results.Count > 1);
        // A second picture taken shortly afterwards must not replace the first.
        Assert.Equal(2, Directory.GetFiles(Screenshot.Folder).Length);

        // A file that can't be written is reported too: the caller has covered the screen.
        Screenshot.Folder = Path.Combine(Screenshot.Folder, "zandoro_qp_20310506070809.png");
        // The folder is now the path of an existing picture, so no file can be created in it. The
        // callback must still come, with IsSuccess false.
        camera.CaptureScreen(default, default, results.Add);
        _game.Until(() => results.Count > 2);
        Assert.False(results[2]!.IsSuccess);
    }

    [Fact]
    public void Reviews_are_requested_once_after_each_occasion()
    {
        var (reviews, saved) = (_game.Get<RequestReviewManager>(), _game.Get<RequestReviewSaveModel>());

        // Floor 20 is an occasion, but without a store it must not be used up. Floor 19 is none
        // even with a store, so the flag is still false after both.
        _game.Wait(reviews.RequestOnTower(20));
        _game.Device.HasStore = true;
        _game.Wait(reviews.RequestOnTower(19));
        Assert.False(saved.IsRequestReview);
        _game.Wait(reviews.RequestOnTower(20));
        Assert.True(saved.IsRequestReview);
        // The same quest twice counts once, and the last quest is no occasion, so a single code is
        // saved.
        _game.Wait(reviews.RequestOnQuest("quest_main_17_0012"));
        _game.Wait(reviews.RequestOnQuest("quest_main_17_0012"));
        _game.Wait(reviews.RequestOnQuest("quest_main_1_0001"));
        Assert.Equal(["quest_main_17_0012"], saved.RequestReviewedQuests);
    }

    [Fact]
    public void New_music_ends_a_fade_and_a_late_load_is_dropped()
    {
        var loader = new SlowLoader();
        AddressableLoader.I = loader;
        var music = _game.Get<BGMPlayer>();

        // Both loads are now pending and "wild" is the current wish. They are delivered in
        // reverse, so "calm" arrives when nobody wants it any more and has to be released, not
        // played.
        music.Play("calm");
        music.Play("wild");
        loader.Deliver("wild.wav");
        loader.Deliver("calm.wav");
        _game.Step(2);
        Assert.Equal(["wild.wav"], loader.Held);

        music.Play("", fadeWithSpecifiedEmptyBgm: true);
        _game.Run(.5);
        // Starts in the middle of the fade. The running fade must be dropped, or it would silence
        // the new music within the two seconds that follow.
        music.Play("calm");
        // Works only because Play has requested the clip anew: the second request has put a fresh
        // source in place of the one completed earlier, and completing the same source twice would
        // throw.
        loader.Deliver("calm.wav");
        _game.Run(2);
        Assert.True(music.IsPlaying);
        Assert.Equal(["calm.wav"], loader.Held);

        music.Play("", fadeWithSpecifiedEmptyBgm: true);
        // Long enough for the fade to end, after which the clip must be released as well as
        // stopped.
        _game.Run(1.5);
        Assert.False(music.IsPlaying);
        Assert.Empty(loader.Held);
    }

    /// <summary>Completes the load of an asset only when the test says so.</summary>
    sealed class SlowLoader : StandInLoader
    {
        readonly Dictionary<string, TaskCompletionSource> _waiting = [];

        /// <summary>
        /// Throws if the address was never requested or has already been delivered, so a test also
        /// notices a load that didn't start.
        /// </summary>
        public void Deliver(string address) => _waiting[address].SetResult();

        public override async Task<AddressableLoader.IDisposableAsset<T>?> LoadAssetAsync<T>(
            string address,
            CancellationToken cancellationToken
        )
            where T : class
        {
            // The source is stored before the first await, so Deliver finds it as soon as the load
            // has been requested. The token is ignored on purpose of the late case: a load can
            // complete after its request was given up.
            await (_waiting[address] = new()).Task;
            return Hand<T>(address, new AudioClip(address, new short[44100 * 20], 2, 44100));
        }
    }
}
