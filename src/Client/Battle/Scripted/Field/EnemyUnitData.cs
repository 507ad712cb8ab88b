namespace Tarvo.Presenter.DirectionBattle;

/// <param name="EnemyUnitCode">The name of the enemy's assets.</param>
public sealed record EnemyUnitData(int PositionIndex, string EnemyUnitCode, bool IsBoss)
{
    public string SDName => $"enemy_sd_{EnemyUnitCode}{(IsBoss ? "_L" : "")}_Control";
}
