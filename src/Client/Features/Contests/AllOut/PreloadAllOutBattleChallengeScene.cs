using Tarvo.Model.AllOutBattleChallenge;

namespace Tarvo.Shared;

/// <summary>Plays the opening story of an all-out battle's event.</summary>
public sealed class PreloadAllOutBattleChallengeScene : PreloadEventStory
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly AllOutSeason _season;

    protected override string? KindCode => _season.Event is null ? null : _sceneModel.CurrentAllOutBattleMaster?.Code;
}
