namespace Tarvo.Shared;

/// <summary>The story with which the event of a tournament begins.</summary>
public sealed class PreloadTournamentScene : PreloadEventStory
{
    [Inject]
    readonly Model.Tournament.SceneModel _sceneModel;

    protected override string? KindCode => _sceneModel.CurrentTournament is null ? null : _sceneModel.CurrentTournamentMaster?.Code;
}
