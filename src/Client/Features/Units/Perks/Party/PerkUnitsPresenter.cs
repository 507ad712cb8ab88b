/*
 * Creates one slot presenter per place in the party, puts their objects into the view, and starts
 * them together once the models are ready.
 */
using Tarvo.Model;
using Tarvo.Model.PerkGrant;
using Tarvo.View.PerkGrant;

namespace Tarvo.Presenter.PerkGrant;

/// <summary>The figures of the perk party.</summary>
public sealed class PerkUnitsPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    readonly PerkUnitParentPresenter[] _slots =
    [
        .. Enumerable.Range(0, PerkGrantModel.Places).Select(static index => new PerkUnitParentPresenter(index)),
    ];

    public PerkUnitsPresenter() => new PerkUnitsView(_slots.Select(static slot => slot.Object)).Object.Add(this);

    protected override void OnCreated() => SetPerkGrantUnits().Forget();

    async Task SetPerkGrantUnits()
    {
        // The slots read the party and its units as soon as they are initialized, so they have to
        // wait for the models.
        await Wait.Until(() => _sceneModel.ModelInitialized, Gone);
        foreach (var slot in _slots)
            slot.Initialize();
    }
}
