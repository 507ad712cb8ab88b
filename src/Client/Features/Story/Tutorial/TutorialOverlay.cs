using Tarvo.Presenter;

namespace Tarvo.Shared;

/// <summary>
/// The guide's shade lies over the game's dialogs. So the tutorial's own dialogs stand here, above it, and a message about a failed call
/// is brought in front of everything until it has been read.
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

    /// <summary>A message is in front; the talk waits.</summary>
    public bool IsNetworkError => _errorShade.Object.Active;

    public TutorialDialog InstantiateTutorialOverlayDialog(ObjectTemplate template)
    {
        Log.Info($"Dialog: {template.Name}");
        return new(template.Copy(_tutorialOverlayDialogParent));
    }

    protected override void OnFrame() => _errorShade.Object.Active = (IsScreenCovered() || IsNetworkError) && MoveFrontMostErrorDialog();

    /// <summary>While the guide talks, nothing but a failure opens a plain message.</summary>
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
