using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>A seal that lands on a unit.</summary>
public sealed class SealUseAnimationPresenter : BasePresenter
{
    readonly SealPresenter _sealPresenter = new(84);
    readonly SealUseAnimationView _sealUseAnimationView;

    public SealUseAnimationPresenter() => (_sealUseAnimationView = new(_sealPresenter)).Object.Add(this);

    public bool IsPlaying => _sealUseAnimationView.IsPlaying;

    /// <param name="battleSealDTO">Null for a seal that isn't in the hand, which hits unseen.</param>
    public void Initialize(BattleSealDTO? battleSealDTO, Action playDamage, AudioMixerGroup mixerGroup)
    {
        if (battleSealDTO is not null)
            _sealPresenter.Initialize(battleSealDTO, isSpecial: false, isPause: false);
        _sealUseAnimationView.Initialize(battleSealDTO, playDamage, mixerGroup);
    }

    public void PlaySE() => _sealUseAnimationView.PlaySE();
}
