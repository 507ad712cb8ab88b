/*
 * Plays queues of home pop-ups through a running HomeGame and checks that they follow one another,
 * that a failing one holds up nothing, and that hurried Escape presses never bring up the quit
 * question. Two small presenters stand in for real dialogs: one shows the pop-up's name and a
 * button, the other throws. They must be put into the ScreenCatalog before Greet is called,
 * because Greet hands the pop-ups to the home model and opens the control dialog that works
 * through them. The ranking test adds its pop-up to the player's state on the server instead.
 */
using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.Presenter.Home;
using Tarvo.Server.State;
using Tarvo.Shared;
using Tarvo.View;
using Kind = Tarvo.Data.DTO.HomePopupDTO.PopupKindEnum;

namespace Tarvo.Client.Tests.Home;

public sealed class PopupQueueTests(ServerFixture server)
{
    sealed class GreetingView : DialogView
    {
        public readonly Label Name = Ui.Text(Tarvo.Kit.Type.Question);
        public readonly CustomButton Button = Ui.Primary("閉じる");

        public GreetingView() => Body(Ui.Dialog("", 960, 560, Name, Ui.Buttons(Button)));
    }

    sealed class Greeting : BaseDialogPresenter
    {
        readonly GreetingView _view;

        public Greeting()
            : this(new GreetingView()) { }

        /// <summary>
        /// Takes the view as a parameter so that one and the same instance goes to the base class
        /// and into _view.
        /// </summary>
        Greeting(GreetingView view)
            : base(view)
        {
            _view = view;
            AnswerOn(view.Button.Clicked, DialogData.ButtonMode.CLOSE);
        }

        /// <summary>
        /// Works only with a HomePopupDialogData; null or another type of data throws here.
        /// </summary>
        public override void Initialize(DialogData? data) => _view.Name.Text = ((HomePopupDialogData)data!).HomePopupDTO.Name;
    }

    sealed class Broken : BaseDialogPresenter
    {
        public Broken()
            : base(new GreetingView()) { }

        /// <summary>
        /// Fails during initialisation, before any name or answer is set up. The message is the
        /// text that the test tolerates and later looks for in the log.
        /// </summary>
        public override void Initialize(DialogData? data) => throw new InvalidOperationException("This pop-up is broken.");
    }

    static readonly ObjectTemplate _greeting = ObjectTemplate.Of<Greeting>();
    static readonly ObjectTemplate _broken = ObjectTemplate.Of<Broken>();

    [Fact]
    public void Popups_appear_one_by_one_and_a_broken_one_blocks_nothing()
    {
        using var home = new HomeGame(server);
        ScreenCatalog.Current.Replace(Kind.HomeInformation, _greeting);
        ScreenCatalog.Current.Replace(Kind.TransitionPopup, _greeting);
        ScreenCatalog.Current.Replace(Kind.ExpiringItem, _broken);
        home.Tolerate("This pop-up is broken.");
        home.Until(() => home.Home.Initialized);
        home.Run(0.5);
        Greet(home, Popup("やあ"), Popup("おかえり", Kind.TransitionPopup), Popup("こわれた", Kind.ExpiringItem));
        // Only two names are awaited, since the third pop-up throws before it can show its own.
        foreach (var name in (string[])["やあ", "おかえり"])
        {
            home.UntilSeen(name);
            home.Run(0.5);
            home.Tap("閉じる");
            home.Run(0.5);
        }
        home.Until(() => !home.Dialogs.IsShowAnyDialog());
        Assert.Empty(home.Home.HomePopups);
        // The history lists what was really shown, so the pop-up that failed must be missing from
        // it.
        Assert.Equal(["やあ", "おかえり"], home.Get<HomePopupViewModel>().DataList.Select(data => data.Name));
        Assert.Contains(home.LinesOf(LogLevel.Error), line => line.Contains("broken", StringComparison.Ordinal));
        // Reaching the quest list proves that no leftover dialog covers home and swallows taps.
        home.TapAndSettle("クエスト");
        Assert.Equal(Mirel.MVRP.SceneCodes.QuestList, home.Scenes.CurrentSceneCode);
    }

    [Fact]
    public void Closing_greetings_in_a_hurry_doesnt_ask_to_quit()
    {
        using var home = new HomeGame(server);
        ScreenCatalog.Current.Replace(Kind.HomeInformation, _greeting);
        home.Until(() => home.Home.Initialized);
        home.Run(.5);
        Greet(home, Popup("やあ"), Popup("おかえり"), Popup("どうぞ"));
        home.UntilSeen("やあ");
        // The question is looked for before each press, so a press that opened it fails the next
        // turn while pop-ups remain.
        while (home.Home.HomePopups.Any())
        {
            Assert.False(home.Sees("ゲームを終わりますか？"));
            home.Press(Key.Escape);
        }
    }

    /// <summary>The prizes come after the other greetings, in a dialog of their own.</summary>
    [Fact]
    public void Hurrying_to_the_prizes_of_rankings_doesnt_ask_to_quit()
    {
        var prize = Popup("damage_0001_ranking", Kind.RankingReward);
        prize.CommandValueCodes = [prize.Name];
        prize.CommandValueNumbers = [3];
        using var home = new HomeGame(server, isGreeted: true, given: player => player.Get<PrizesSection>().News.Add(prize));
        home.Until(() => home.Dialogs.IsShowAnyDialog(), "the first greeting");
        while (!home.Sees("ランキング報酬"))
        {
            Assert.False(home.Sees("ゲームを終わりますか？"));
            home.Press(Key.Escape);
        }
    }

    /// <summary>Shows pop-ups as if the server had sent them.</summary>
    static void Greet(HomeGame home, params HomePopupDTO[] popups)
    {
        // SetHomePopupData takes greetings only on an arrival from the title, so the flag has to
        // be set before it.
        home.Home.SetIsTransitionFromTitle(true);
        home.Home.SetHomePopupData(new() { HomePopups = popups });
        // Show's task ends when the control dialog has its answer, and the continuation then hides
        // that dialog on the caller's synchronization context. Forget lets the test go on at once,
        // which it must, as its own taps bring the answers.
        home.Dialogs.Show(new HomePopupControlDialogData(), ObjectTemplate.Of<HomePopupsControlDialogPresenter>())
            .ContinueWith(shown => home.Dialogs.Hide(shown.Result.Dialog), TaskScheduler.FromCurrentSynchronizationContext())
            .Forget();
    }

    static HomePopupDTO Popup(string name, Kind kind = Kind.HomeInformation) =>
        new()
        {
            Name = name,
            PopupKind = kind,
            Repeat = HomePopupDTO.RepeatEnum.Daily,
        };
}
