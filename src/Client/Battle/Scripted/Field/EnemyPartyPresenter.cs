/*
 * Matches enemies with the unit presenters below it by position index, then forwards motions and
 * entries to them. Initialize has to come first, because it fills the dictionary in which both
 * play methods look up their unit.
 */
using static Tarvo.Data.Enum.Shared.DirectionBattleEnum;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>The enemy's side of a staged battle. Fills the slots below it, and ignores calls for an empty one.</summary>
public sealed class EnemyPartyPresenter(params IReadOnlyList<EnemyUnitData> enemyUnitDataList) : BasePresenter
{
    readonly Dictionary<int, EnemyPartyUnitPresenter> _enemyUnitDic = [];

    public void Initialize()
    {
        var slots = Object.GetAllInChildren<EnemyPartyUnitPresenter>();
        foreach (var enemy in enemyUnitDataList)
            if (slots.Find(slot => slot.PositionIndex == enemy.PositionIndex) is { } slot)
            {
                slot.Initialize(enemy.IsBoss, enemy.SDName);
                // Positions without both data and a slot never get here, so a later lookup for
                // them gives null and the call does nothing.
                _enemyUnitDic[enemy.PositionIndex] = slot;
            }
    }

    public void PlayMotion(
        int positionIndex,
        string motionName,
        bool loop,
        Action? playCallback = null,
        bool inverse = false,
        float timeScale = 1
    ) => _enemyUnitDic.GetValueOrDefault(positionIndex)?.PlayMotion(motionName, loop, playCallback, inverse, timeScale);

    public void PlayAnimation(int positionIndex, AnimationKind animationKind)
    {
        // The entry isn't awaited. The unit itself waits for its figure to load, so this may be
        // called right after Initialize.
        if (animationKind == AnimationKind.MOVE_IN)
            _enemyUnitDic.GetValueOrDefault(positionIndex)?.InAnimation().Forget();
    }
}
