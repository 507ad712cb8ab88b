/*
 * Checks the tips dialog, the presenter that shows a screen's tips once, and the list of all tips.
 * Each test works on the same five tips and a storage folder of its own, so tips marked as seen
 * don't carry over to the next test. The dialog is opened either through an overload that returns
 * its task, or through one that takes kinds and lets it appear.
 */
using System.Numerics;
using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter;
using Tarvo.Shared;
using Kind = Tarvo.Data.Enum.Share.TipsEnum.TIPS_KIND;

namespace Tarvo.Client.Tests.Widgets;

public sealed class TipsTests : WidgetTest
{
    readonly string _folder = Directory.CreateTempSubdirectory("tarvo-tips-").FullName;

    public TipsTests()
    {
        // The storage is opened in the new folder before a test marks any tips as seen.
        Storage.Open(_folder);
        Table<TipsMasterModel, TipsMaster>(
            Tip(1, Kind.TowerFirst),
            Tip(2, Kind.TowerFirst),
            Tip(3, Kind.PartyEditAce),
            Tip(4, Kind.Event, "event_7"),
            Tip(5, Kind.Normal, content: "ひとつめの 行\n\nみっつめの 行")
        );
    }

    public override void Dispose()
    {
        // The base class is disposed first, so that the game has ended before its folder is
        // deleted.
        base.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>
    /// A tip has either a text or a picture: the asset name stays empty when there is content.
    /// </summary>
    static TipsMaster Tip(int number, Kind kind, string kindCode = "", string content = "") =>
        new()
        {
            Code = $"tip_{number}",
            Kind = kind,
            KindCode = kindCode,
            Content = content,
            AssetName = content.Length > 0 ? "" : $"tips_{number}",
            SortOrder = number,
        };

    /// <summary>
    /// The task ends when the dialog does, which lets a test wait for a dialog that closes by
    /// itself.
    /// </summary>
    Task Open(TipsDialogData data) => Dialogs.Show(data, SharedDialogs.Tips);

    void Open(params Kind[] kinds)
    {
        // Setting TipsKind adds a kind instead of replacing the last one, hence the loop.
        var data = new TipsDialogData();
        foreach (var kind in kinds)
            data.TipsKind = kind;
        Open(data).Forget();
        Game.Run(.4);
    }

    [Fact]
    public void The_way_out_opens_on_the_last_page_and_stays_open()
    {
        // One tip of the first kind and two of the second make three pages. The way out is hidden
        // on page 2, appears on page 3 and stays when the player turns back.
        Open(Kind.PartyEditAce, Kind.TowerFirst);
        var dialog = Dialogs.AllDisplayDialogs[0];
        var (left, right) = (Button("Button", 0), Button("Button", 1));
        Assert.True(Game.Sees("1 / 3"));
        Assert.Equal((false, true), (left.Interactable, right.Interactable));
        Game.Tap(right);
        Assert.True(Game.Sees("2 / 3"));
        Assert.False(Game.Sees("閉じる"));
        // A click on the page itself turns it, too.
        Game.Tap(new Vector2(960, 540));
        Assert.Equal((true, false), (left.Interactable, right.Interactable));
        Game.Tap(left);
        Assert.True(Game.Sees("閉じる"));

        CustomButton Button(string name, int index) =>
            dialog.GetAllInChildren<CustomButton>().Where(button => button.Object.Name == name).ElementAt(index);
    }

    [Fact]
    public void Without_tips_the_dialog_ends_at_once()
    {
        // The table has no tip of this kind, so the wait can only end if the dialog doesn't stay
        // open.
        var shown = Open(new TipsDialogData { TipsKind = Kind.Journey });
        Game.Wait(shown);
    }

    [Fact]
    public void A_screen_explains_itself_once()
    {
        // MiniGame has no tips in the table and TowerFirst is marked as seen from outside, which
        // leaves PartyEditAce as the one kind to show.
        var first = new FirstTipsPresenter(Kind.TowerFirst, Kind.PartyEditAce, Kind.MiniGame);
        var saved = Get<TipsOpenSaveModel>();
        Show(first);
        saved.AddTipsKind(Kind.TowerFirst);

        // Only the screen's own tips may be shown now, and those were seen.
        first.ShowTipsWithCondition([(Kind.PartyEditAce, false), (Kind.MiniGame, false)]);
        // A false condition holds a kind back without marking it as seen, so it can still be shown
        // later.
        Assert.Equal((false, false), (first.ShowingTips, saved.IsTipsContains(Kind.PartyEditAce)));

        first.ShowTips();
        Game.Run(.4);
        Assert.True(first.ShowingTips);
        Assert.True(saved.IsTipsContains(Kind.PartyEditAce));
        Game.Tap("閉じる");
        Game.Run(.4);
        Assert.False(first.ShowingTips);

        // All the kinds are used up now, so nothing opens. A tip of an event is remembered by its
        // kind code instead.
        first.ShowTips();
        Assert.False(first.ShowingTips);
        first.ShowTips("event_7");
        Assert.True(saved.IsKindCodeContains("event_7"));
    }

    [Fact]
    public void The_list_wraps_around_and_breaks_texts_into_lines()
    {
        // PageCount is the index of the current page, counted from 0. One step back from the first
        // page leads to 5 / 5, and one step on from there leads to 0.
        var model = Get<Tarvo.Model.TipsList.SceneModel>();
        model.Initialize();
        Make<TipsPreviewPresenter>();
        Game.Step(2);
        Assert.True(Game.Sees("- 1 / 5 -"));
        model.DecrementPage();
        Game.Step(2);
        Assert.True(Game.Sees("- 5 / 5 -"));
        // Each line of the text is a label of its own. The empty line between them adds none, and
        // the space within a line doesn't split it.
        Assert.Equal(["ひとつめの 行", "みっつめの 行"], Game.Texts().Where(text => text.EndsWith("行", StringComparison.Ordinal)));
        model.IncrementPage();
        Assert.Equal(0, model.PageCount);
    }

    [Fact]
    public void A_list_without_tips_has_no_other_page()
    {
        // This model is never initialized and has no tips, so there is no page to wrap around to
        // and both steps stay at 0.
        var model = new Tarvo.Model.TipsList.SceneModel();
        model.IncrementPage();
        model.DecrementPage();
        Assert.Equal(0, model.PageCount);
    }
}
