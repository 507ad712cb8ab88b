/*
 * Checks how views load pictures, using a loader that holds each request until the test delivers
 * it, so a test decides when and in which order pictures arrive. The constructor puts the loader
 * into the static AddressableLoader.I before it shows the view. A test then starts a load through
 * a view, delivers by address, and looks at the sprite, the loader's Held entries or the log.
 * Views are asked for "hero", but the loader sees "hero.png", so deliveries need the extension.
 * The last test loads nothing and checks press timing.
 */
using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Core;
using Tarvo.Data.DTO;
using Tarvo.View;

namespace Tarvo.Client.Tests;

public sealed class ViewAssetTests : GameTest
{
    sealed class TestView : BaseView;

    /// <summary>Loads pictures only when the test says so, and records the requests.</summary>
    sealed class SlowLoader : StandInLoader
    {
        /// <summary>
        /// Holds one source per address. A second request for the same address replaces the first
        /// source, which can then no longer be delivered.
        /// </summary>
        readonly Dictionary<string, TaskCompletionSource> _waiting = [];
        public List<string> Asked { get; } = [];
        public bool Fails { get; set; }

        /// <summary>
        /// The load must have been started before: an address that nobody asked for throws, and so
        /// does a second delivery of the same request.
        /// </summary>
        public void Deliver(string address) => _waiting[address].SetResult();

        public override async Task<AddressableLoader.IDisposableAsset<T>?> LoadAssetAsync<T>(
            string address,
            CancellationToken cancellationToken
        )
            where T : class
        {
            Asked.Add(address);
            // Stored before the await, so the test can deliver as soon as the call has handed back
            // its task.
            var waiting = _waiting[address] = new();
            await waiting.Task.WaitAsync(cancellationToken);
            // Read after the wait, so a test may set Fails at any time before the delivery.
            if (Fails)
                throw new IOException("torn");
            return address.StartsWith("missing", StringComparison.Ordinal)
                ? null
                : Hand<T>(address, new Texture(SKImage.Create(new SKImageInfo(4, 4)), address));
        }
    }

    readonly SlowLoader _loader = new();
    readonly TestView _view;

    public ViewAssetTests()
    {
        AddressableLoader.I = _loader;
        _view = Show(new TestView());
    }

    void Deliver(string address)
    {
        _loader.Deliver(address);
        // Lets the game loop run once, so that work the delivery has queued there is done before
        // the test looks.
        Game.Step();
    }

    [Fact]
    public void A_slow_picture_has_a_placeholder_until_it_arrives()
    {
        var image = Show(new Image().Sized(300, 200));
        _view.SetImage(image, "hero").Forget();
        Game.Run(.3);
        Assert.NotNull(image.Object.GetInChildren<Tarvo.Kit.StandIn>());
        Deliver("hero.png");
        Game.Step(3);
        Assert.Empty(image.Object.Children);
    }

    [Fact]
    public void Two_views_of_the_same_picture_share_one_load_and_release_it_once()
    {
        var (first, second) = (_view.LoadTextureAsset("hero"), _view.LoadTextureAsset("hero"));
        Deliver("hero.png");
        Assert.Same(Game.Wait(first), Game.Wait(second));
        // Both loads started before the delivery, so a single request proves that the second one
        // joined the first.
        Assert.Equal(["hero.png"], _loader.Asked);
        Assert.Single(_loader.Held);
        _view.Object.Destroy();
        Game.Step();
        Assert.Empty(_loader.Held);
    }

    [Fact]
    public void A_view_that_was_never_shown_releases_its_picture()
    {
        var hidden = new TestView();
        hidden.Object.Active = false;
        Screen.Put(hidden);
        var load = hidden.LoadTextureAsset("hero");
        Deliver("hero.png");
        Game.Wait(load);
        Assert.Single(_loader.Held);
        hidden.Object.Destroy();
        Game.Step();
        Assert.Empty(_loader.Held);
    }

    [Fact]
    public void A_cell_shows_its_newest_picture_whichever_arrives_last()
    {
        var image = new Image();
        // "old" is requested first but delivered last. A view that took whatever arrives last
        // would end with old.png.
        var (old, wanted) = (_view.SetImage(image, "old"), _view.SetImage(image, "new"));
        Deliver("new.png");
        Deliver("old.png");
        Game.Wait(Task.WhenAll(old, wanted));
        Assert.Equal("new.png", image.Sprite!.Texture.Name);
    }

    [Fact]
    public void A_destroyed_view_takes_no_picture_and_logs_nothing()
    {
        var image = new Image();
        var load = _view.SetImage(image, "hero");
        var before = image.Sprite;
        _view.Object.Destroy();
        Game.Step();
        // Nothing is delivered here, so the wait ends only if destroying the view ends the load.
        Game.Wait(load);
        Assert.Same(before, image.Sprite);
        Assert.Empty(_loader.Held);
        Assert.Empty(Game.LinesOf(LogLevel.Error));
    }

    /// <summary>
    /// An undamaged load returns null and tells the player nothing, while a torn one throws
    /// IOException and gives one message. Both end with a texture 1 pixel wide, unlike the loader's
    /// 4, and with a logged error.
    /// </summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void Without_its_picture_an_image_is_dark_and_only_a_damaged_one_is_reported_to_the_player(bool isTorn, int told)
    {
        var messages = 0;
        BaseView.ShowLoadError = () => messages++;
        _loader.Fails = isTorn;
        var image = new Image();
        var load = _view.SetImage(image, "missing");
        Deliver("missing.png");
        Game.Wait(load);
        Assert.Equal((1, told), (image.Sprite!.Texture.Width, messages));
        Assert.Contains(Game.LinesOf(LogLevel.Error), l => l.StartsWith("SetImage is NULL", StringComparison.Ordinal));
    }

    [Fact]
    public void A_seal_in_battle_stays_blank_without_its_picture()
    {
        BaseView.ShowLoadError = static () => { };
        _loader.Fails = true;
        var (view, seal) = (Show(new View.Battle.SealView(120)), new BattleSealDTO());
        seal.SetMaster(new() { AssetName = "torn" }, null, []);
        view.Initialize(seal, null, isPause: false);
        // The graphics enabled before the delivery are the baseline. The failed load must neither
        // switch one on nor off.
        var blank = Shown();
        Deliver("seal_front_torn.png");
        Assert.Equal(blank, Shown());

        List<Graphic> Shown() => [.. view.Object.GetAllInChildren<Graphic>().Where(static part => part.Enabled)];
    }

    [Fact]
    public void A_press_is_a_hold_after_a_third_of_a_second()
    {
        var held = new List<bool>();
        _view.Object.Add(new Image());
        _view.Sized(200, 200);
        _view.SetDisposable();
        _view.HoldObservable.Subscribe(held.Add);
        Press(_view);
        // Released after 0.2 s, the press gives only false. The 0.4 s that follow show that no
        // late true comes.
        Game.Run(.2);
        Release(_view);
        Game.Run(.4);
        Assert.Equal([false], held);
        Press(_view);
        Game.Run(.4);
        Release(_view);
        Assert.Equal([false, true, false], held);

        // A view that is hidden by then isn't held.
        Press(_view);
        _view.Object.Active = false;
        Game.Run(.4);
        Assert.Equal([false, true, false], held);
    }
}
