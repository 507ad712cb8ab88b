namespace Tarvo.Interface;

/// <summary>A place in another player's squad.</summary>
public interface IRankedUnitIcon
{
    SceneObject Object { get; }

    /// <param name="rankingSquadUnitDTO">Null leaves the place empty.</param>
    void Initialize(RankingSquadUnitDTO? rankingSquadUnitDTO);
}
