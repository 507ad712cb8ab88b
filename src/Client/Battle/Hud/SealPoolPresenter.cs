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
    }
}
