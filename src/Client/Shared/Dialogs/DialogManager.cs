using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.View;

namespace Tarvo.Shared;

/// <summary>Shows dialogs and simple messages. Each scene has one.</summary>
public sealed class DialogManager : Mirel.MVRP.Shared.DialogManager
{
    /// <summary>Dialogs that only need a text.</summary>
    public enum ENoModelDialog
    {
        SimpleMessage,
        ErrorSimpleMessage,
        Modal,
    }

    public sealed record NoModelDialogPair(ENoModelDialog NoModelDialogKey, ObjectTemplate DialogPrefab);

    /// <summary>The newest manager, for callers that don't have one.</summary>
    sealed class Newest
    {
        public DialogManager? Manager;
    }

    const string SimpleNetworkErrorMessageTitle = "通信エラー";
    const string SimpleNetworkErrorMessageMessage = "通信に失敗しました。\nタイトルへ戻ります。";

    public DialogManager()
    {
        var canvas = SceneSkeleton.Front("Canvas", Layers.Dialogs).Named("Canvas");
        var topCanvas = SceneSkeleton.Front("TopCanvas", Layers.TopDialogs);
        AudioSource = canvas.Get<AudioSource>()!;
        this.Put(canvas, topCanvas);
        AddLayer(DialogLayerTypes.NORMAL, canvas);
        AddLayer(DialogLayerTypes.ALL_OVERRED, topCanvas);
    }

    void AddLayer(DialogLayerTypes type, Canvas canvas)
    {
        var shade = new CanvasGroup { Alpha = 0, BlocksHits = false }
            .With(Ui.Shade())
            .Named("Background");
        var parent = new SceneObject("DialogParent");
        shade.Place.Stretch();
        parent.Place.Stretch();
        canvas.Put(shade, parent);
        DialogLayers.Add(new(type, parent, shade));
    }

    public List<NoModelDialogPair> NoModelDialogPairs { get; } =
    [
        new(ENoModelDialog.SimpleMessage, ObjectTemplate.Of<SimpleMessageDialogPresenter>("SimpleMessageDialog")),
        new(ENoModelDialog.ErrorSimpleMessage, ObjectTemplate.Of<ErrorSimpleMessageDialogPresenter>("ErrorSimpleMessageDialog")),
        new(ENoModelDialog.Modal, ObjectTemplate.Of<ModalDialogPresenter>("ModalDialog")),
    ];

    /// <summary>For dialogs that play their own sounds.</summary>
    public AudioSource AudioSource { get; }

    static DialogManager? I => Stage.Current.Shared.Get<Newest>().Manager is { IsGone: false } manager ? manager : null;

    /// <summary>Whether a message is open above everything else.</summary>
    internal static bool IsShowError => I?.GetDialogLayer(DialogLayerTypes.ALL_OVERRED).DisplayDialogs.Count > 0;

    protected override void OnCreated() => Stage.Current.Shared.Get<Newest>().Manager = this;

    protected override void OnOrderChanged()
    {
        var isCovered = false;
        foreach (var view in AllDisplayDialogs.Reverse().Select(static dialog => dialog.GetInChildren<DialogView>(inactive: true)))
        {
            view?.Cover(isCovered);
            isCovered |= view?.CoversOthers ?? true;
        }
    }

    protected override void OnShowFailed() => Utility.ShowToast("画面を開けませんでした。", Object.Id);

    public Task<(SceneObject? Dialog, ButtonMode Button)> ShowSimpleMessage(
        SimpleMessageDialogData data,
        DialogLayerTypes layer = DialogLayerTypes.NORMAL,
        StackProperty stackProperty = StackProperty.ENABLE_STACK
    ) => ShowNoModel(ENoModelDialog.SimpleMessage, data, layer, stackProperty);

    public Task<(SceneObject? Dialog, ButtonMode Button)> ShowSimpleMessage(
        string title,
        string message,
        ButtonMode buttonMode,
        DialogLayerTypes layer = DialogLayerTypes.NORMAL,
        StackProperty stackProperty = StackProperty.ENABLE_STACK
    ) => ShowNoModel(ENoModelDialog.SimpleMessage, Message(title, message, buttonMode), layer, stackProperty);

    public Task<(SceneObject? Dialog, ButtonMode Button)> ShowErrorSimpleMessage(
        string title,
        string message,
        ButtonMode buttonMode,
        DialogLayerTypes layer = DialogLayerTypes.NORMAL,
        StackProperty stackProperty = StackProperty.ENABLE_STACK
    ) => ShowNoModel(ENoModelDialog.ErrorSimpleMessage, Message(title, message, buttonMode), layer, stackProperty);

    static SimpleMessageDialogData Message(string title, string message, ButtonMode buttonMode) =>
        new()
        {
            TitleText = title,
            MessageText = message,
            Buttons = buttonMode,
        };

    public Task<(SceneObject? Dialog, ButtonMode Button)> ShowModalDialog(
        string message,
        bool noCallback,
        DialogLayerTypes layer = DialogLayerTypes.NORMAL,
        StackProperty stackProperty = StackProperty.ENABLE_STACK
    ) =>
        ShowNoModel(
            ENoModelDialog.Modal,
            new ModalDialogData
            {
                MessageText = message,
                Buttons = ButtonMode.CLOSE,
                NoCallback = noCallback,
            },
            layer,
            stackProperty
        );

    public async Task<(SceneObject? Dialog, ButtonMode Button)> ShowNoModel(
        ENoModelDialog dialogKey,
        DialogData dialogData,
        DialogLayerTypes layer = DialogLayerTypes.NORMAL,
        StackProperty stackProperty = StackProperty.ENABLE_STACK
    )
    {
        if (NoModelDialogPairs.Find(pair => pair.NoModelDialogKey == dialogKey) is not { } pair)
            return (null, ButtonMode.CLOSE);
        var name = dialogKey == ENoModelDialog.ErrorSimpleMessage ? "ErrorSimpleMessageDialog" : "";
        return await Show(dialogData, pair.DialogPrefab, layer, stackProperty, name);
    }

    /// <summary>
    /// Reports a failure, then returns to the title screen. Ignored while such a message is open, so that a burst of failures is reported
    /// once.
    /// </summary>
    public static async Task ShowSimpleNetworkErrorMessage(string title = "", string message = "")
    {
        if (!await Tell(title, message))
            return;
        Time.Scale = 1;
        SceneManager.GiveUpForTitle();
    }

    /// <summary>Shows an error until the player has confirmed it. Returns false if another one is open.</summary>
    /// <param name="layer">The normal layer for errors that don't lead to the title, so that they don't suppress those that do.</param>
    internal static async Task<bool> Tell(string title = "", string message = "", DialogLayerTypes layer = DialogLayerTypes.ALL_OVERRED)
    {
        while (true)
        {
            // A scene that is being unloaded takes its dialogs with it, so wait for the next one.
            if (!IsThere())
                await Wait.Until(IsThere);
            var manager = I!;
            var data = Message(
                string.IsNullOrEmpty(title) ? SimpleNetworkErrorMessageTitle : title,
                string.IsNullOrEmpty(message) ? SimpleNetworkErrorMessageMessage : message,
                ButtonMode.OK
            );
            try
            {
                var (dialog, _) = await manager.ShowNoModel(ENoModelDialog.ErrorSimpleMessage, data, layer);
                manager.Hide(dialog);
                return dialog is not null;
            }
            catch (OperationCanceledException)
            {
                // The dialog was removed with its scene before the player confirmed it: show it again.
            }
        }

        static bool IsThere() => I is { } manager && !Mirel.MVRP.SceneLoadingManager.IsLeaving(manager.Object.Scene);
    }
}
