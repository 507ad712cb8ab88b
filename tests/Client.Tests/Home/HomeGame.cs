using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Player;
using Tarvo.Data.Enum.Share;
using Tarvo.Model;
using Tarvo.Model.Home;
using Tarvo.Players;
using Tarvo.Server.State;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Home;

/// <summary>
/// A player of the real server who has just arrived at home, with the server's own bundles. On disposal, the test fails if the game has
/// logged an error that wasn't announced with <see cref="Tolerate"/>.
/// </summary>
sealed class HomeGame : TestGame
{
    /// <summary>The tips that screens show by themselves on the first visit.</summary>
    static readonly TipsEnum.TIPS_KIND[] _firstTips =
    [
        TipsEnum.TIPS_KIND.UnitListFirst,
        TipsEnum.TIPS_KIND.BondLevel,
        TipsEnum.TIPS_KIND.ItemBoxForBoostReinforce,
        TipsEnum.TIPS_KIND.PartyEditAce,
        TipsEnum.TIPS_KIND.TowerFirst,
        TipsEnum.TIPS_KIND.EXBossQuest,
        TipsEnum.TIPS_KIND.Tournament,
        TipsEnum.TIPS_KIND.Journey,
    ];

    /// <summary>Runs like the machine's clock, but starts at noon: no notices are planned for the night.</summary>
    sealed class Daytime : TimeProvider
    {
        readonly TimeSpan _ahead = TimeSpan.FromHours(12) - System.GetUtcNow().TimeOfDay;

        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() => System.GetUtcNow() + _ahead;
    }

    readonly ServerFixture _server;
    readonly List<string> _tolerated = [];

    /// <param name="address">A relay in front of the server; frames then don't wait for answers.</param>
    /// <param name="before">Runs after the title, before home opens.</param>
    /// <param name="isGreeted">Whether to leave the pop-ups at home to the test.</param>
    /// <param name="given">Changes the new player on the server before the client loads it.</param>
    /// <param name="folder">The data folder of a device that outlives this game.</param>
    /// <param name="isExplained">Whether the player has already seen the first tips of most screens.</param>
    public HomeGame(
        ServerFixture server,
        string? address = null,
        Action<HomeGame>? before = null,
        bool isGreeted = false,
        Action<PlayerState>? given = null,
        string? folder = null,
        bool isExplained = true
    )
        : base(address ?? server.Address, folder)
    {
        _server = server;
        AwaitsAnswers = address is null;
        Get<LocalNotification>().Clock = new Daytime();
        this.PassTitle(server, given);
        this.UseBundles(server);
        foreach (var kind in isExplained ? _firstTips : [])
            Get<TipsOpenSaveModel>().AddTipsKind(kind);
        before?.Invoke(this);
        ClientStart.Open(SceneCodes.Home);
        Settle();
        if (!isGreeted)
            PutGreetingsAway();
    }

    /// <summary>A player who has won all chapters and owns a lot: see <see cref="Veteran.MakeVeteran"/>.</summary>
    /// <param name="address">A relay in front of the server.</param>
    public static HomeGame OfVeteran(ServerFixture server, Action<PlayerState>? given = null, string? address = null) =>
        new(server, address, given: player =>
        {
            player.MakeVeteran(server.World);
            given?.Invoke(player);
        });

    public long PlayerID => Get<PlayerDataModel>().Player.ID;

    /// <summary>Changes the player on the server, then reloads everything that the client loads at the title screen.</summary>
    public void Given(Action<PlayerState> change) => this.PassTitle(_server, change);

    /// <summary>Changes or reads the player on the server without telling the client.</summary>
    public void OnServer(Action<PlayerState> change) => Wait(_server.Get<PlayerStore>().Change(PlayerID, change));

    /// <summary>Accepts error lines with this text, because the test causes them.</summary>
    public void Tolerate(string text) => _tolerated.Add(text);

    /// <summary>For tests whose relay breaks the connection.</summary>
    public void TolerateLostAnswers() => _tolerated.AddRange([nameof(HttpRequestException), nameof(ConnectionErrorException)]);

    public override void Dispose()
    {
        var errors = LinesOf(LogLevel.Error).Where(line => !_tolerated.Exists(line.Contains)).Distinct().ToList();
        base.Dispose();
        Assert.True(errors.Count == 0, "The game has logged errors:\n" + string.Join('\n', errors));
    }

    /// <summary>Closes the news and missions that greet the player at home. Most tests are about the screen beneath them.</summary>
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
            // The dialog with a ranking's prize ignores the key.
            if (Sees("ランキング報酬"))
                Tap("閉じる");
            else
                Press(Key.Escape);
            quiet = -1;
        }
    }

    /// <summary>Taps through everything that a reward shows.</summary>
    /// <param name="left">How many dialogs were open before.</param>
    public void SeeRewards(int left = 1)
    {
        Until(() => Dialogs.GetDisplayDialogCount() > left, "the rewards");
        for (var step = 0; Dialogs.GetDisplayDialogCount() > left; step++)
        {
            Assert.True(step < 60, string.Join(" / ", Texts()));
            Run(0.5);
            if (Sees("クリックで次へ"))
                Tap(new System.Numerics.Vector2(960, 540));
            else if (Texts().Contains("OK"))
                Tap("OK");
        }
        Run(0.5);
    }

    /// <summary>Opens the party editor without a quest. It then prepares for the next one of the story.</summary>
    public void GoToParty()
    {
        Get<Tarvo.Model.PartyEdit.SceneModel>().SetQuestMaster(null);
        Wait(Scenes.LoadScene(SceneCodes.PartyEdit));
        Settle();
    }

    public SceneModel Home => Get<SceneModel>();

    public Tarvo.Shared.SceneManager Scenes => Stage.Scenes.Active.FindAny<Tarvo.Shared.SceneManager>()!;

    public Tarvo.Shared.DialogManager Dialogs => Stage.Scenes.Active.FindAny<Tarvo.Shared.DialogManager>()!;

    public T Find<T>()
        where T : class => Stage.Scenes.Active.Roots.Select(root => root.GetInChildren<T>(inactive: true)).First(part => part is not null)!;

    /// <summary>Waits until the screen is open and accepts taps.</summary>
    public void Settle()
    {
        Until(
            () => !Mirel.MVRP.SceneLoadingManager.IsLoading && Scenes is { IsLoading: false, EndPreTransitionAnimation: true },
            "the screen"
        );
        Run(0.5);
    }

    /// <summary>Waits until the server has answered, and dialogs have opened or closed.</summary>
    public void Idle()
    {
        Run(.3);
        Until(() => !Mirel.MVRP.OverlayLoadingManager.IsShown, "the server");
        Run(.5);
    }

    public void TapAndSettle(string label)
    {
        Tap(label);
        Settle();
    }

    /// <summary>Taps each label in turn, and waits for the screen or the answer that follows.</summary>
    public void TapThrough(params string[] labels)
    {
        foreach (var label in labels)
        {
            TapAndSettle(label);
            Idle();
        }
    }
}
