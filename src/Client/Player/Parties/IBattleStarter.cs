namespace Tarvo.Model;

/// <summary>What a party that sets out needs of the battle.</summary>
public interface IBattleStarter
{
    /// <summary>The server has begun a battle, and the player is to be led there.</summary>
    Observable<Unit> BegunObservable { get; }

    /// <param name="unitIds">In an all-out battle, the units whose special abilities were chosen.</param>
    Task CreateBattle(string questCode, IReadOnlyList<long>? unitIds, bool isUseQuestBuff);

    /// <summary>These units are stronger until the battle is over.</summary>
    void SetQuestRevisedStatusesEffectedUnits(IReadOnlyList<long> unitIds);

    /// <summary>What has to be loaded for the battle that was begun last.</summary>
    IReadOnlyList<string> GetAssetPaths();
}
