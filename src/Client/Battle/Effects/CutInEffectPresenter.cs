/*
 * Fills the cut-in before it is shown: UpdateCutInImages clears the seal slots, matches the
 * ability's triggered seals to those in the hand by Id, then waits until the pictures of unit and
 * ability are loaded. Either argument may be null, which leaves that picture out.
 */
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Prepares the cut-in of a special ability: the unit, the ability's name, and the seals that join in.</summary>
public sealed class CutInEffectPresenter : BasePresenter
{
    [Inject]
    readonly PlayerPartyModel _playerPartyModel;

    [Inject]
    readonly SealPoolModel _sealPoolModel;

    readonly CutInEffectView _view = new();

    public CutInEffectPresenter() => _view.Object.Add(this);

    public async Task UpdateCutInImages(UnitInfo? actor, BattleAbilityAnimationInfo? ability)
    {
        foreach (var slot in _view.SealPresenters)
            slot.Object.Active = false;
        var seals = (ability?.ActionInfo.TriggeredSealActors ?? [])
            .Select(triggered => _sealPoolModel.Hand.FirstOrDefault(seal => seal.Id == triggered.Id))
            .Where(static seal => seal is not null);
        // Zip stops at the shorter side: two matched seals leave the other three slots inactive
        // from the loop above, and a sixth seal gets no slot.
        foreach (var (slot, seal) in _view.SealPresenters.Zip(seals))
        {
            slot.Initialize(seal!, isSpecial: true, isPause: false);
            slot.Object.Active = true;
        }
        var unit = actor is null ? null : _playerPartyModel.GetUnit(actor.BattleIndex);
        await _view.LoadAsset(unit?.SpecialCutinName ?? "", ability?.ActiveAbilityMaster?.SpecialCutinName ?? "");
    }
}
