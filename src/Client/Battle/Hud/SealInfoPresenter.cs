/*
 * Joins a seal card of size 96 to its text: the card goes into the view's constructor, and
 * Initialize gives both the same seal.
 */
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

public sealed class SealInfoPresenter : BasePresenter
{
    readonly SealPresenter _sealPresenter = new(96);
    readonly SealInfoView _sealInfoView;

    public SealInfoPresenter() => (_sealInfoView = new(_sealPresenter)).Object.Add(this);

    public void Initialize(BattleSealDTO battleSealDTO)
    {
        _sealPresenter.Initialize(battleSealDTO, isSpecial: false, isPause: false);
        _sealInfoView.Initialize(battleSealDTO);
    }
}
