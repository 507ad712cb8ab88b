/*
 * Record packs the quest, tower, tournament level and party from the two models, and Restore
 * writes them back into the same models. If the quest's period is over, Restore returns false
 * before it has changed anything.
 */
using Tarvo.Model;
using Tarvo.Model.PartyEdit;

namespace Tarvo.Shared;

/// <summary>Restores the quest and the party when the player goes back to the party editor.</summary>
public sealed class PartyEditBack : IBackData
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PartyModel _partyModel;

    public PrevSceneRequiredData Record() =>
        new(_sceneModel.QuestMaster, _sceneModel.Tower)
        {
            Quest = _sceneModel.Quest,
            TournamentLevel = _sceneModel.TournamentLevel,
            Party = _partyModel.Party,
        };

    public bool Restore(PrevSceneRequiredData data)
    {
        if (data.QuestMaster is { } quest && !quest.CheckWithinPeriod(ServerTime.Now))
            return false;
        _sceneModel.SetQuestMaster(data.QuestMaster);
        // At most one of the two is restored, and the tower goes first. A tournament level of 0
        // means that there is none.
        if (data.Tower is { } tower)
            _sceneModel.SetTowerQuestDTO(tower, tower.CurrentLevel);
        else if (data.TournamentLevel != 0)
            _sceneModel.SetTournament(data.Quest, data.TournamentLevel);
        // Without a recorded party, the model keeps the one it has.
        if (data.Party is { } party)
            _partyModel.UpdatePartyWhenPrevScene(party);
        return true;
    }
}
