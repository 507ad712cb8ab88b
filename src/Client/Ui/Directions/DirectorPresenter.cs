using Tarvo.Model;

namespace Tarvo.Presenter;

/// <summary>Plays the numbered cutscenes of a screen.</summary>
public sealed class DirectorPresenter : BasePresenter
{
    [Inject]
    readonly DirectorModel _directorModel;

    /// <summary>Completes when the cutscene is over, or at once if there is none with this number.</summary>
    public Task PlayDirection(int directionNum) =>
        _directorModel.GetDirection(directionNum) is { } direction ? ShowDialogAsync(new(), direction) : Task.CompletedTask;
}
