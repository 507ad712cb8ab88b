/*
 * Checks who may use the screen when dialogs, the back key and holds on the screen meet. A small
 * question dialog with two buttons serves most tests: `Ask` opens it and returns the task of its
 * answer, and `PressBack` presses Escape and reports that answer. The screens are empty pages, so
 * nothing else reacts to the keys.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Presenter;
using Tarvo.Shared;
using Tarvo.View;
using ButtonMode = Mirel.MVRP.Data.DialogData.ButtonMode;

namespace Tarvo.Client.Tests.Shared;

public sealed class HoldAndBackKeyTests : IDisposable
{
    sealed class QuestionView : DialogView
    {
        public readonly CustomButton Cancel = Ui.Quiet("やめる");
        public readonly CustomButton Reset = Ui.Quiet("リセット");

        public QuestionView() => Body(Ui.Dialog("しつもん", 960, 560, Ui.Buttons(Cancel, Reset)));
    }

    sealed class QuestionData : DialogData
    {
        public bool IsLocked { get; init; }
    }

    sealed class Question : BaseDialogPresenter<QuestionView, QuestionData>
    {
        protected override void Initialize(QuestionData data)
        {
            // A locked question can't be cancelled by its button, and the back key has to respect
            // that too.
            _view.Cancel.Interactable = !data.IsLocked;
            AnswerOn(_view.Cancel.Clicked, ButtonMode.CANCEL);
            AnswerOn(_view.Reset.Clicked, ButtonMode.DECIDE);
        }
    }

    // On the title the back key works before the tutorial too.
    readonly ClientGame _game = new(SceneCodes.Title, isPlain: true);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Returns the task without waiting for it, because it completes only when the player answers.
    /// The half second lets the dialog open.
    /// </summary>
    Task<(SceneObject? Dialog, ButtonMode Button)> Ask(bool isLocked = false)
    {
        var shown = _game.Dialogs.Show(new QuestionData { IsLocked = isLocked }, ObjectTemplate.Of<Question>());
        _game.Run(.5);
        return shown;
    }

    /// <summary>
    /// Gives null if the dialog is still unanswered after the key, so a test can tell an ignored
    /// key from a cancel.
    /// </summary>
    ButtonMode? PressBack(Task<(SceneObject? Dialog, ButtonMode Button)> shown)
    {
        _game.Press(Key.Escape);
        _game.Run(.2);
        return shown.IsCompleted ? _game.Wait(shown).Button : null;
    }

    [Theory]
    [InlineData(false, ButtonMode.CANCEL)]
    [InlineData(true, null)]
    public void The_back_key_does_what_the_cancel_button_does(bool isLocked, ButtonMode? answer) =>
        Assert.Equal(answer, PressBack(Ask(isLocked)));

    [Fact]
    public void A_dialog_takes_the_keyboard_from_the_field_beneath_it()
    {
        Ask().Forget();
        var (field, sent) = (Ui.Field("メッセージ", 10), 0);
        _game.Dialogs.AllDisplayDialogs[^1].Put(field);
        field.Submitted.Subscribe(_ => sent++);
        field.Focus();
        field.Text = "やあ";
        var shown = Ask();
        _game.Press(Key.Enter);
        // Enter went to neither the field nor its text: the second dialog took the focus when it
        // opened.
        Assert.Equal((0, "やあ"), (sent, field.Text));
        Assert.Equal(ButtonMode.CANCEL, PressBack(shown));
    }

    [Fact]
    public void The_screen_is_free_when_the_last_holder_is_done_or_gone()
    {
        var shown = Ask();
        using var owner = new CancellationTokenSource();
        var first = ScreenHolds.Current.Loading(CancellationToken.None);
        ScreenHolds.Current.Screen(owner.Token);
        first.Dispose();
        // Releasing the same hold twice must count once, or it would free the screen from the
        // other holder.
        first.Dispose();
        // The end of a call to the server doesn't release any other hold.
        OverlayLoadingManager.Hide();
        Assert.True(OverlayLoadingManager.IsShown);
        Assert.Null(PressBack(shown));

        // The second hold has no handle to dispose of; cancelling its token releases it.
        owner.Cancel();
        Assert.False(OverlayLoadingManager.IsShown);
        Assert.Equal(ButtonMode.CANCEL, PressBack(shown));
    }

    [Fact]
    public void The_holder_of_the_screen_can_ask_the_player()
    {
        using var hold = ScreenHolds.Current.Loading(CancellationToken.None);
        var shown = Ask();
        // This dialog was opened during the hold, and so it can be answered. In the test above,
        // the dialog was there before the hold and the back key didn't reach it.
        _game.Tap("リセット");
        _game.Dialogs.Hide(_game.Wait(shown).Dialog);
        Assert.True(OverlayLoadingManager.IsShown);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_dialog_that_cannot_open_leaves_the_screen_free(bool hasPresenter)
    {
        // Two ways to fail: a presenter that is given data of the wrong type, and a template
        // without any presenter.
        var template = hasPresenter ? ObjectTemplate.Of<Question>() : ObjectTemplate.Of<QuestionView>();
        var shown = _game.Dialogs.Show(new DialogData(), template, Mirel.MVRP.Shared.DialogManager.DialogLayerTypes.ALL_OVERRED);
        Assert.NotNull(shown.Exception);
        _game.UntilSeen("画面を開けませんでした。");
        _game.Run(.5);
        Assert.False(_game.Dialogs.IsShowAnyDialog());
        // No layer may go on blocking taps after the failure, even though no dialog is visible.
        Assert.DoesNotContain(_game.Dialogs.DialogLayers, layer => layer.BackGroundImageCanvasGroup.BlocksHits);
    }

    [Fact]
    public void A_message_that_only_closes_has_a_button_for_it()
    {
        var shown = _game.Dialogs.ShowSimpleMessage("お知らせ", "やあ", ButtonMode.CLOSE);
        _game.Run(.5);
        _game.Tap("閉じる");
        Assert.Equal(ButtonMode.CLOSE, _game.Wait(shown).Button);
    }
}
