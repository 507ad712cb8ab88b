/*
 * Exercises the dialogs and notices a presenter can open, inside a running client game. The
 * constructor copies an Asker into the Home scene; its methods open dialogs whose callbacks write
 * a word into Heard. A test then taps a label, presses back or sends a signal, and lets game time
 * run before it looks, because dialogs need time to open and close. The order of the words in
 * Heard shows which callback ran and when.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.Presenter;
using Tarvo.Shared;
using Tarvo.View;
using ButtonMode = Mirel.MVRP.Data.DialogData.ButtonMode;

namespace Tarvo.Client.Tests.Shared;

public sealed class MessageTests : IDisposable
{
    /// <summary>A screen that asks questions, and records the answers.</summary>
    sealed class Asker : BasePresenter
    {
        public readonly List<string> Heard = [];

        void Hear(string what) => Heard.Add(what);

        /// <summary>
        /// The title is part of the recorded word, so that answers to stacked questions can be told
        /// apart, as in "no B" before "yes A".
        /// </summary>
        public void AskYesNo(string title) => ShowYesNoMessage(title, "?", () => Hear("yes " + title), () => Hear("no " + title)).Forget();

        public void AskByName(string name, Signal? outside = null)
        {
            // The entry has to be in the list before it is looked up by name below; the lookup's
            // result is used without a null check.
            _simpleMessageDialogDataList.Add(
                new()
                {
                    DataUniqueName = name,
                    TitleText = name,
                    Buttons = ButtonMode.DECIDE,
                    DecButtonLabel = "きめる",
                    CloseByOutSide = outside,
                }
            );
            ShowSimpleDialog(GetSimpleMessageDialogData(name)!, () => Hear("admit"), () => Hear("deny")).Forget();
        }

        /// <summary>
        /// The third callback runs after the answer, so a confirmed dialog is heard as "admit",
        /// then "over".
        /// </summary>
        public void AskOwn() =>
            ShowDialog(new DialogData(), ObjectTemplate.Of<OwnDialog>(), () => Hear("admit"), () => Hear("deny"), () => Hear("over"));

        public void ShowWait() => ShowModal("まっています").Forget();

        public void EndWait() => HideModal();
    }

    sealed class OwnDialogView : DialogView
    {
        public readonly CustomButton Button = Ui.Primary("使う");

        public OwnDialogView() => Body(Ui.Dialog("持ちもの", 960, 560, Ui.Buttons(Button)));
    }

    sealed class OwnDialog : BaseDialogPresenter
    {
        public OwnDialog()
            : this(new OwnDialogView()) { }

        /// <summary>
        /// The view passes through this second constructor so that the base class and the button's
        /// wiring share one instance. A click on the button answers with DECIDE, which the asker
        /// hears as "admit".
        /// </summary>
        OwnDialog(OwnDialogView view)
            : base(view) => AnswerOn(view.Button.Clicked, ButtonMode.DECIDE);

        public override void Initialize(DialogData? data) { }
    }

    readonly ClientGame _game = new(SceneCodes.Home, isPlain: true);
    readonly Asker _asker;

    /// <summary>
    /// The game's field is initialised before this body runs, so the Home scene and its canvas
    /// already exist to be the parent.
    /// </summary>
    public MessageTests() => _asker = ObjectTemplate.Of<Asker>().Copy<Asker>(_game.Stage.Scenes.Find("UICanvas"));

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Questions_stack_up_and_each_gets_its_own_answer()
    {
        _asker.AskYesNo("A");
        _asker.AskYesNo("B");
        _game.Run(0.5);
        // Both questions count as displayed, yet only the newer one is visible; the older one
        // shows again once B is answered.
        Assert.Equal(2, _game.Dialogs.GetDisplayDialogCount());
        Assert.False(_game.Sees("A"));
        _game.Tap("いいえ");
        _game.Run(0.5);
        Assert.True(_game.Sees("A") && !_game.Sees("B"));
        _game.Tap("はい");
        _game.Run(0.5);
        Assert.Equal(["no B", "yes A"], _asker.Heard);
        Assert.False(_game.Dialogs.IsShowAnyDialog());
        _game.Go(SceneCodes.Shop);
    }

    [Fact]
    public void The_back_key_means_no()
    {
        _asker.AskYesNo("A");
        _game.Run(0.5);
        _game.Dialogs.AllDisplayDialogs[0].GetInChildren<DialogView>()!.OnBackKey(() => { }).Forget();
        _asker.AskOwn();
        _game.Run(0.5);
        // The newest dialog is the last in the list.
        _game.Dialogs.AllDisplayDialogs[^1].GetInChildren<DialogView>()!.OnBackKey(() => { }).Forget();
        _game.Run(0.5);
        Assert.Equal(["no A", "deny", "over"], _asker.Heard);
        Assert.False(_game.Dialogs.IsShowAnyDialog());
    }

    [Fact]
    public void A_named_message_keeps_its_labels_and_can_be_closed_from_outside()
    {
        var outside = new Signal();
        _asker.AskByName("EXPIRED_PRODUCT", outside);
        _game.Run(0.5);
        Assert.True(_game.Sees("きめる") && !_game.Sees("OK"));
        outside.Send();
        _game.Run(0.5);
        Assert.Equal(["deny"], _asker.Heard);
        // Closing takes the signal out of the stored entry, while the entry itself stays in the
        // list and can still be found by name.
        Assert.Null(_asker.GetSimpleMessageDialogData("EXPIRED_PRODUCT")!.CloseByOutSide);
    }

    [Fact]
    public void A_custom_dialog_returns_its_button()
    {
        _asker.AskOwn();
        _game.Run(0.5);
        _game.Tap("使う");
        _game.Run(0.5);
        Assert.Equal(["admit", "over"], _asker.Heard);
    }

    [Fact]
    public void A_modal_text_stays_until_it_is_removed()
    {
        _asker.ShowWait();
        _game.Run(2);
        Assert.True(_game.Sees("まっています"));
        _asker.EndWait();
        _game.Run(0.5);
        Assert.False(_game.Dialogs.IsShowAnyDialog());
    }

    [Fact]
    public void Notices_appear_one_by_one_and_a_callers_second_is_left_out()
    {
        // The first two calls share the number 7 and the third has 8. So "first" is shown and
        // "other" is the next one awaited.
        Utility.ShowToast("first", 7);
        Utility.ShowToast("merged", 7);
        Utility.ShowToast("other", 8);
        _game.Run(0.3);
        Assert.True(_game.Sees("first"));
        // The waiting notices have to outlive a scene change: "other" is awaited only after the
        // move.
        _game.Go(SceneCodes.AssetTest);
        _game.UntilSeen("other");
        _game.Until(() => StaticToastManager.I!.Count == 0);
    }
}
