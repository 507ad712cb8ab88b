using Tarvo.Presenter.Battle;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>An enemy in a staged battle. Small ones are there from the start; a boss waits outside the screen for its entry.</summary>
public sealed class EnemyPartyUnitPresenter(int positionIndex, float size)
    : BasePartyUnitPresenter(new(facesLeft: true, size), FighterPaths.OfEnemy())
{
    public int PositionIndex => positionIndex;

    public void Initialize(bool isBoss, string assetName)
    {
        if (isBoss)
            _animatorPresenter.PlayAnimation(FighterPaths.StartWait);
        CreateUnitSD(assetName);
    }

    public override async Task InAnimation()
    {
        await Wait.Until(() => IsLoaded, Gone);
        await PlayMoveAnimation(FighterPaths.MoveIn);
    }
}
