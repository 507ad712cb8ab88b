namespace Tarvo.Shared;

/// <summary>Plays the opening story of a tournament's event.</summary>
public sealed class PreloadTournamentScene : PreloadEventStory
{
    [Inject]
    readonly Model.Tournament.SceneModel _sceneModel;

    protected override string? KindCode => _sceneModel.CurrentTournament is null ? null : _sceneModel.CurrentTournamentMaster?.Code;
}
