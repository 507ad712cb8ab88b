using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A passive ability that a unit has or will have, in one line.</summary>
public sealed class PassiveAbilityInfoPresenter : BasePresenter
{
    readonly PassiveAbilityInfoView _view = new();

    public PassiveAbilityInfoPresenter() => _view.Object.Add(this);

    public void Initialize(PassiveAbilityMaster master, bool isLock) => _view.Initialize(master, isLock);

    /// <param name="unlockRank">The number of stars that unlocks it.</param>
    public void Initialize(PassiveAbilityMaster master, int unlockRank, bool isLock) => _view.Initialize(master, unlockRank, isLock);
}
