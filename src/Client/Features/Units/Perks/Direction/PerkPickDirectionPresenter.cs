/*
 * Waits for requests from SceneModel and plays the animation that fits the rarest candidate. The
 * animations are built in advance, one per rarity, and share a view that darkens the screen.
 * ShowDirectionAsync holds the screen while ShowDirection runs, then opens the perk dialog. A
 * request carries only a unit and a level, so the drawn candidates must be in PerkGrantModel
 * before it is sent.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.PerkGrant;
using Tarvo.View;
using Tarvo.View.PerkGrant;

namespace Tarvo.Presenter.PerkGrant;

/// <summary>Plays the animation of a draw in the colours of its rarest candidate, then opens the unit's perks again.</summary>
public sealed class PerkPickDirectionPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    /// <summary>
    /// The index is the rarity, so the order matters. The field is filled before the constructor
    /// hands the animations' objects to the view.
    /// </summary>
    readonly PerkPickAnimPresenter[] _rarityAnims =
    [
        .. Enumerable.Range(0, PerkLooks.Rarities).Select(static rarity => new PerkPickAnimPresenter(rarity)),
    ];
    readonly PerkPickDirectionView _view;

    public PerkPickDirectionPresenter() => (_view = new(_rarityAnims.Select(static anim => anim.Object))).Object.Add(this);

    /// <summary>
    /// Skip(1) relies on the stream delivering a value on subscription. Without one, the first real
    /// request would be dropped.
    /// </summary>
    protected override void OnCreated() =>
        _sceneModel.StartAnimationObservable.Skip(1).WhereNotNull().Subscribe(data => ShowDirectionAsync(data).Forget()).AddTo(this);

    /// <summary>Shows the candidates even if the animation fails, since the draw has been paid for.</summary>
    public async Task ShowDirectionAsync(PerkPickDirectionData data)
    {
        try
        {
            using var hold = HoldScreen();
            await ShowDirection(data);
        }
        finally
        {
            // The presenter may go away while the animation is awaited, and then must not open or
            // hide anything.
            if (!IsGone)
            {
                // Opened before the view is hidden, so the dark layer still covers the screen at
                // that moment.
                _sceneModel.OpenPerkDialog(data.UnitId);
                _view.Hide();
            }
        }
    }

    async Task ShowDirection(PerkPickDirectionData data)
    {
        // Without the unit there is no picture to show. The caller still opens the perk dialog.
        if (_unitModel.GetUnitByID(data.UnitId) is not { } unit)
            return;
        var level = _perkGrantModel.GetPerkLevel(data.UnitId, data.TargetLevel);
        // Rarities 1, 3 and 2 give 3. DefaultIfEmpty supplies 0 when there are no candidates,
        // where Max alone would throw.
        var rarity = _passiveAbilityMasterModel.CandidatesOf(level).Select(static perk => perk.Rarity).DefaultIfEmpty().Max();
        _view.Show();
        // A rarity above the last animation's plays the last one instead of running past the
        // array.
        await _rarityAnims[Math.Clamp(rarity, 0, _rarityAnims.Length - 1)].ShowDirection(unit.UnitMaster.SpecialCutinName);
    }
}
