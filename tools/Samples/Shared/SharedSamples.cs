/*
 * Registers the general dialogs and notices: messages with various buttons, modals, a toast and
 * two loading displays. Dialogs are added as a presenter's template with data, which Message
 * builds for the plain messages. The toast and loading samples are methods instead, run when the
 * sample is made on a stage, because they assemble scene objects themselves.
 */
using Mirel.MVRP;
using Mirel.MVRP.Model;
using Tarvo.Art;
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.Presenter.Toast;
using Tarvo.View.Loading;

namespace Tarvo.Shared;

sealed class SharedSamples : ISampleSource
{
    const string Question = "大きな木の実を1個使って、\nスタミナを50回復しますか？";

    public void AddSamples()
    {
        Samples.AddDialog(
            "message-yes-no",
            ObjectTemplate.Of<SimpleMessageDialogPresenter>(),
            Message("スタミナ回復", ButtonMode.BUNDLE_YES_NO)
        );
        Samples.AddDialog("message-ok", ObjectTemplate.Of<SimpleMessageDialogPresenter>(), Message("お知らせ", ButtonMode.OK));
        // Tests the layout at its limits, with a long title and a sentence repeated fourteen times
        // so that it has to wrap.
        Samples.AddDialog(
            "message-all-buttons",
            ObjectTemplate.Of<SimpleMessageDialogPresenter>(),
            Message(
                "とても長い題名がついたメッセージダイアログ",
                (ButtonMode)62,
                string.Concat(Enumerable.Repeat("長い文章は折りかえします。", 14))
            )
        );
        Samples.AddDialog(
            "message-error",
            ObjectTemplate.Of<ErrorSimpleMessageDialogPresenter>(),
            Message("通信エラー", ButtonMode.OK, "通信に失敗しました。\nタイトルへ戻ります。")
        );
        Samples.AddDialog(
            "message-menu-button",
            ObjectTemplate.Of<SimpleMessageDialogWithMenuButtonPresenter>(),
            Message("スタミナ不足", ButtonMode.OK)
        );
        // Differs from the next sample only in NoCallback, so the pair shows what that setting
        // changes.
        Samples.AddDialog(
            "modal",
            ObjectTemplate.Of<ModalDialogPresenter>(),
            new ModalDialogData { MessageText = "データを並べ直しています。\n少しお待ちください。", NoCallback = true }
        );
        Samples.AddDialog(
            "modal-close",
            ObjectTemplate.Of<ModalDialogPresenter>(),
            new ModalDialogData { MessageText = "データを並べ直しています。\n少しお待ちください。" }
        );
        Samples.Add("toast", Toast);
        Samples.Add("loading", Loading);
        Samples.Add("overlay-loading", Overlay);
    }

    /// <summary>
    /// Leaving out the text gives the stamina question, so only samples that need other words pass
    /// a third argument.
    /// </summary>
    static SimpleMessageDialogData Message(string title, ButtonMode buttons, string text = Question) =>
        new()
        {
            TitleText = title,
            MessageText = text,
            Buttons = buttons,
        };

    static SceneObject Toast()
    {
        var canvas = KeptManagers.Toasts();
        var toast = new SingleTextInformationPresenter();
        toast.Initialize(new ToastModel { Description = "プレゼントを3個受け取りました", DisplayTime = 60 }, 0, static _ => { });
        // The toast goes into the canvas's first child, not the canvas itself. Children[0] fails
        // if the canvas comes without one.
        canvas.Object.Children[0].Put(toast);
        canvas.Place.Stretch();
        return Ui.Layer("Under", Ui.Backdrop(Land.Meadow, 5), canvas);
    }

    static SceneObject Loading()
    {
        var view = new AssetLoaderView();
        view.ShowTip("同じテーマのシールを3枚並べると、\n「リンク」が生まれて、力が増えます。");
        view.SetProgress(.7f);
        return view;
    }

    /// <summary>
    /// Overlay supplies the display, and Waiting asks for it to be shown; without Waiting no
    /// loading would be requested here.
    /// </summary>
    static SceneObject Overlay() => Ui.Layer("Under", Ui.Backdrop(Land.Meadow, 5), KeptManagers.Overlay(), new Waiting());

    sealed class Waiting : Component
    {
        /// <summary>
        /// The request waits for OnStarted instead of being made while the layer is still being
        /// built.
        /// </summary>
        protected override void OnStarted() => ScreenHolds.Current.Loading(Gone);
    }
}
