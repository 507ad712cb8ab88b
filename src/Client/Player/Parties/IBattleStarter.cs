namespace Tarvo.Model;

/// <summary>Gives the party screens access to the battle, to start one.</summary>
public interface IBattleStarter
{
    /// <summary>Sent when the server has begun a battle and the player has to be taken there.</summary>
    Observable<Unit> BegunObservable { get; }

    /// <param name="unitIds">In an all-out battle, the units whose special abilities were chosen.</param>
    Task CreateBattle(string questCode, IReadOnlyList<long>? unitIds, bool isUseQuestBuff);

    /// <summary>Sets the units that are boosted until the battle is over.</summary>
    void SetQuestRevisedStatusesEffectedUnits(IReadOnlyList<long> unitIds);

    /// <summary>The assets to load for the last battle begun.</summary>
    IReadOnlyList<string> GetAssetPaths();
}
