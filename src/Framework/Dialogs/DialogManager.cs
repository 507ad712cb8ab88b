using System.Numerics;
using Mirel.Engine;
using Mirel.Interface;
using Mirel.MVRP.Data;
using Mirel.MVRP.Model;

namespace Mirel.MVRP.Shared;

/// <summary>Keeps the open dialogs of each layer as a stack. The caller awaits the button and then hides the dialog.</summary>
public class DialogManager : Component
{
    protected const float AnimationDuration = 0.15f;

    public enum DialogLayerTypes
    {
        NORMAL,

        /// <summary>Above all others. It shows only one dialog at a time.</summary>
        ALL_OVERRED,
    }

    public enum StackProperty
    {
        ENABLE_STACK,
        HIDE_ALL_REAR,
    }

    /// <param name="background">Darkens the screen behind the dialogs.</param>
    public sealed class DialogLayer(DialogLayerTypes layer, SceneObject dialogParent, CanvasGroup background)
    {
        public DialogLayerTypes Layer { get; } = layer;
        public SceneObject DialogParent { get; } = dialogParent;
        public CanvasGroup BackGroundImageCanvasGroup { get; } = background;

        /// <summary>Oldest first.</summary>
        public List<SceneObject> DisplayDialogs { get; } = [];

        internal Tween? Darkening { get; set; }
    }

    readonly Dictionary<DialogLayerTypes, DialogLayer> _byType = [];

    /// <summary>In the order in which <see cref="AllDisplayDialogs"/> lists them.</summary>
    public List<DialogLayer> DialogLayers { get; } = [];

    public IReadOnlyList<SceneObject> AllDisplayDialogs => [.. DialogLayers.SelectMany(l => l.DisplayDialogs)];

    public bool IsShowAnyDialog() => DialogLayers.Exists(l => l.DisplayDialogs.Count > 0);

    public int GetDisplayDialogCount() => DialogLayers.Sum(l => l.DisplayDialogs.Count);

    protected DialogLayer GetDialogLayer(DialogLayerTypes layer)
    {
        if (_byType.Count == 0)
            foreach (var one in DialogLayers)
                _byType.Add(one.Layer, one);
        return _byType[layer];
    }

    public Task<(SceneObject? Dialog, DialogData.ButtonMode Button)> Show(
        DialogModel targetModel,
        DialogLayerTypes layer = DialogLayerTypes.NORMAL,
        StackProperty stackProperty = StackProperty.ENABLE_STACK
    ) =>
        Show(
            null,
            targetModel.DialogPrefab ?? throw new InvalidOperationException($"{targetModel.GetType().Name} has no template."),
            layer
        );

    /// <summary>Returns when the player has pressed a button. The dialog stays open until it is hidden.</summary>
    public async Task<(SceneObject? Dialog, DialogData.ButtonMode Button)> Show(
        DialogData? targetData,
        ObjectTemplate dialogPrefab,
        DialogLayerTypes layer = DialogLayerTypes.NORMAL,
        StackProperty stackProperty = StackProperty.ENABLE_STACK,
        string overrideDialogName = ""
    )
    {
        if (InstantiatePrefab(dialogPrefab, layer) is not { } dialog)
            return (null, DialogData.ButtonMode.BUNDLE_DENY);
        if (!string.IsNullOrEmpty(overrideDialogName))
            dialog.Name = overrideDialogName;
        try
        {
            var presenter = PresenterOf(dialog) ?? throw new InvalidOperationException($"{dialogPrefab.Name} has no dialog presenter.");
            presenter.Initialize(targetData);
            return (dialog, await presenter.WaitButton());
        }
        catch (Exception error) when (!IsGone)
        {
            // The caller never gets the dialog, so it couldn't hide it.
            Hide(dialog);
            if (error is not OperationCanceledException)
                OnShowFailed();
            throw;
        }
    }

    /// <summary>Called when a dialog has failed and was removed, so that the player can be told.</summary>
    protected virtual void OnShowFailed() { }

    SceneObject? InstantiatePrefab(ObjectTemplate template, DialogLayerTypes type)
    {
        var layer = GetDialogLayer(type);
        if (type == DialogLayerTypes.ALL_OVERRED && layer.DisplayDialogs.Count > 0)
            return null;
        // A text field under the dialog would still submit its text on Enter, and would keep the back key.
        Stage.Current.Input.Focus(null);
        var dialog = template.Copy(layer.DialogParent);
        Log.Info($"Dialog: {template.Name}");
        if (layer.DisplayDialogs.Count == 0)
        {
            layer.BackGroundImageCanvasGroup.BlocksHits = true;
            layer.Darkening = layer.BackGroundImageCanvasGroup.FadeTo(1, AnimationDuration).Unscaled();
        }
        if (AllDisplayDialogs is [.., var top])
            PresenterOf(top)?.OnShowOverredLayer();
        layer.DisplayDialogs.Add(dialog);
        dialog.Place.AnchoredPosition = Vector2.Zero;
        dialog.Place.LocalScale = Vector3.One;
        OrderChanged();
        return dialog;
    }

    void OrderChanged()
    {
        Stage.Current.Input.RenewFront();
        ScreenHolds.Current.SetOpenDialogs(AllDisplayDialogs);
        OnOrderChanged();
    }

    /// <summary>Called when a dialog has opened or closed, so that another one may be on top.</summary>
    protected virtual void OnOrderChanged() { }

    static IDialogPresenter? PresenterOf(SceneObject dialog) => dialog.GetInChildren<IDialogPresenter>(inactive: true);

    public void Hide(SceneObject? targetDialogObject) => HideAsync(targetDialogObject).Forget();

    public async Task HideAsync(SceneObject? targetDialogObject)
    {
        if (
            targetDialogObject is not { IsGone: false } dialog
            || DialogLayers.Find(l => l.DisplayDialogs.Contains(dialog)) is not { } layer
        )
            return;
        layer.DisplayDialogs.Remove(dialog);
        if (layer.DisplayDialogs is [.., var top])
            PresenterOf(top)?.OnHideOverredLayer();
        OrderChanged();
        try
        {
            var hidden = PresenterOf(dialog)?.HideAnimation() ?? Task.CompletedTask;
            if (layer.DisplayDialogs.Count == 0)
            {
                // Stop darkening: the screen mustn't flicker when a dialog closes at once because it has nothing to ask.
                layer.Darkening?.Kill();
                await layer.BackGroundImageCanvasGroup.FadeTo(0, AnimationDuration).Unscaled().With(this);
            }
            await hidden;
        }
        finally
        {
            if (layer.DisplayDialogs.Count == 0)
                layer.BackGroundImageCanvasGroup.BlocksHits = false;
            dialog.Destroy();
        }
    }
}
