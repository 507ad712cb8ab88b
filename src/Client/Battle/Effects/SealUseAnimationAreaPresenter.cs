/*
 * Picks out the ability records in which a seal acts on this unit and queues those that have an
 * animation. One loop starts the queued stamps 350 ms apart without waiting for each to finish, so
 * they can overlap. Each stamp runs in its own task, which reports the start of the damage and the
 * end of the effect on the record.
 */
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Stamps the seals that act on a unit onto it, one after the other.</summary>
public sealed class SealUseAnimationAreaPresenter : BasePresenter
{
    const int DelayMilliSec = 350;

    [Inject]
    readonly AbilityAnimationModel _abilityAnimationModel;

    [Inject]
    readonly SealPoolModel _sealPoolModel;

    readonly SealUseAnimationAreaView _sealUseAnimationAreaView = new();
    readonly Queue<(BattleAbilityAnimationInfo Record, bool PlaySE)> _waiting = [];
    BaseUnitModel _baseUnitModel = null!;
    AudioMixerGroup _audioMixerGroup = AudioMixer.Main.Se;
    bool _isPlaying;

    public SealUseAnimationAreaPresenter() => _sealUseAnimationAreaView.Object.Add(this);

    public void Initialize(BaseUnitModel baseUnitModel, AudioMixerGroup mixerGroup)
    {
        (_baseUnitModel, _audioMixerGroup) = (baseUnitModel, mixerGroup);
        _abilityAnimationModel.OnAbilityAnimationInfoObservable.OnMainThread().Subscribe(OnAbilityAnimationInfo).AddTo(this);
    }

    void OnAbilityAnimationInfo(ListAdd<BattleAbilityAnimationInfo> added)
    {
        var record = added.Value;
        if (
            record.ActionInfo is not { SealActor: not null } action
            || !action.Targets.Any(target => target.BattleIndex == _baseUnitModel.BattleIndex)
        )
            return;
        if (!action.IsShowAnimation)
        {
            // A seal that joins a special ability hits when the ability's effects end.
            if (
                _abilityAnimationModel.SpecialAbilityData.Ability is { IsEnd: false } special
                && special.ActionInfo.TriggeredSealActors.Any(seal => seal.Id == action.SealActor.Id)
            )
                return;
            // No stamp will play to report the hit, so both steps are taken here at once, in the
            // same order as after a stamp.
            record.SetStartDamageAnimation();
            record.UpdateEndAbilityEffectCount();
            return;
        }
        // SECaller is read before the record is marked, so if a record reaches several units, the
        // first to queue it plays the sound and the others stay silent.
        _waiting.Enqueue((record, !record.SECaller));
        record.SetSECaller();
        // A running loop finds the new entry by itself; a second loop would break the spacing.
        if (!_isPlaying)
            PlayUseSealAnimations().Forget();
    }

    async Task PlayUseSealAnimations()
    {
        _isPlaying = true;
        try
        {
            while (_waiting.TryDequeue(out var next))
            {
                PlayUseSealAnimation(next.Record, next.PlaySE).Forget();
                // The delay follows the last stamp too, so a record that arrives 100 ms after it
                // still waits about 250 ms.
                await Wait.Delay(DelayMilliSec, token: Gone);
            }
        }
        finally
        {
            // Runs even if the delay is cancelled. If the flag stayed true, later records would be
            // queued without a loop to play them.
            _isPlaying = false;
        }
    }

    async Task PlayUseSealAnimation(BattleAbilityAnimationInfo record, bool playSE)
    {
        var seal = _sealPoolModel.Hand.FirstOrDefault(seal => seal.Id == record.ActionInfo.SealActor!.Id);
        var animation = _sealUseAnimationAreaView.CreateSealUseAnimation();
        animation.Initialize(seal, record.SetStartDamageAnimation, _audioMixerGroup);
        // Holds the sound back while time stands still.
        if (Time.Scale == 0)
            await Wait.While(() => Time.Scale == 0, Gone);
        if (playSE)
            animation.PlaySE();
        await Wait.While(() => animation.IsPlaying, Gone);
        animation.Object.Destroy();
        // If the unit was hidden for a special ability, the seal has never landed visibly, but it counts all the same.
        record.SetStartDamageAnimation();
        record.UpdateEndAbilityEffectCount();
    }
}
