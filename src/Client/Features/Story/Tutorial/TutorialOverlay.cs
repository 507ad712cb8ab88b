using Tarvo.Presenter;

namespace Tarvo.Shared;

/// <summary>
/// Holds the tutorial's dialogs, above the guide's shade, which covers the game's other dialogs. Messages about failed calls are brought in
/// front of everything until the player has read them.
/// </summary>
public sealed class TutorialOverlay : Component
{
    readonly SceneObject _tutorialOverlayDialogParent = Ui.Layer("DialogParent");
    readonly Image _errorShade = Ui.Shade().Hidden();

    public TutorialOverlay()
    {
        _errorShade.Place.Stretch();
        SceneSkeleton.Front("Overlay", Layers.TutorialDialogs).Put(_tutorialOverlayDialogParent, _errorShade).With(this);
    }

    public required Func<bool> IsScreenCovered { get; init; }

    /// <summary>Whether an error message is in front. The talk waits meanwhile.</summary>
    public bool IsNetworkError => _errorShade.Object.Active;

    public TutorialDialog InstantiateTutorialOverlayDialog(ObjectTemplate template)
    {
        Log.Info($"Dialog: {template.Name}");
        return new(template.Copy(_tutorialOverlayDialogParent));
    }

    protected override void OnFrame() => _errorShade.Object.Active = (IsScreenCovered() || IsNetworkError) && MoveFrontMostErrorDialog();

    /// <summary>Moves error messages to the front. All plain messages count, since nothing else opens one while the guide talks.</summary>
    static bool MoveFrontMostErrorDialog()
    {
        if (Stage.Current.Scenes.Active.FindAny<DialogManager>() is not { } dialogs || !dialogs.IsShowAnyDialog())
            return false;
        var messages = dialogs.AllDisplayDialogs.Where(static dialog => dialog.Get<SimpleMessageDialogPresenter>() is not null).ToArray();
        foreach (var message in messages)
            if (message.GetInParents<Canvas>() is { SortingOrder: < Layers.TutorialErrors })
                message.Add(new Canvas { OverridesSorting = true, SortingOrder = Layers.TutorialErrors });
        return messages.Length > 0;
    }
}
