using Mirel.Engine;
using R3;
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>The seals in hand. They act by themselves; who holds the pointer on them reads what they do.</summary>
public sealed class SealPoolPresenter : BasePresenter
{
    [Inject]
    readonly SealPoolModel _sealPoolModel;

    [Inject]
    readonly AbilityAnimationModel _abilityAnimationModel;

    readonly SealPoolView _sealPoolView = new();

    public SealPoolPresenter() => _sealPoolView.Object.Add(this);

    public void Initialize()
    {
        _sealPoolView.Initialize();
        foreach (var (index, seal) in _sealPoolModel.Hand.Index())
        {
            _sealPoolView.CreateBattleSeal(index, _sealPoolModel.Hand.Count)?.Initialize(seal, isSpecial: false, isPause: false);
            _sealPoolView.CreateSealInfo(seal.AbilityDescription).Initialize(seal, isSpecial: false, isPause: false);
        }
        _abilityAnimationModel.OnAbilityAnimationInfoObservable.OnMainThread().Subscribe(added => ShowTurn(added.Value)).AddTo(this);
    }

    void ShowTurn(BattleAbilityAnimationInfo record)
    {
        if (record is { ActionInfo: { SealActor: { } seal, IsShowAnimation: true }, ActiveAbilityMaster: { Name.Length: > 0 } ability })
            _sealPoolView.ShowTurn(seal.Id, ability.Name).Forget();
    }
}
