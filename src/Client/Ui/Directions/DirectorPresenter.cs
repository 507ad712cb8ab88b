using Tarvo.Model;

namespace Tarvo.Presenter;

/// <summary>Plays the numbered scenes of a screen.</summary>
public sealed class DirectorPresenter : BasePresenter
{
    [Inject]
    readonly DirectorModel _directorModel;

    /// <summary>Ends with the scene; at once when there is none of that number.</summary>
    public Task PlayDirection(int directionNum) =>
        _directorModel.GetDirection(directionNum) is { } direction ? ShowDialogAsync(new(), direction) : Task.CompletedTask;
}
