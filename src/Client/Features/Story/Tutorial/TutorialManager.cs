using Mirel.Engine;
using Tarvo.Model;

namespace Tarvo.Shared;

/// <summary>Leads new players through their first steps. Each scene has one.</summary>
public sealed class TutorialManager : Component
{
    [Inject]
    readonly PlayerDataModel _playerDataModel;

    public bool IsFinishTutorial => _playerDataModel.Player.FinishedTutorialAt is not null;
}
