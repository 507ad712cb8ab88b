/*
 * Builds the row of one party when it starts: a card for each slot, then the row's visibility and
 * size.
 */
using Tarvo.Model.Battle;
using Tarvo.View.Battle;
using static Tarvo.Model.Battle.PlayerPartyModel;

namespace Tarvo.Presenter.Battle;

/// <summary>A party in the pause dialog. An empty position keeps its space, so that the columns line up.</summary>
public sealed class PausePlayerPartyPresenter : BasePresenter
{
    [Inject]
    readonly PlayerPartyModel _playerPartyModel;

    readonly PARTY_INDEX _partyIndex;
    readonly PausePlayerPartyView _pausePlayerPartyView;

    public PausePlayerPartyPresenter(PARTY_INDEX partyIndex)
    {
        _partyIndex = partyIndex;
        (_pausePlayerPartyView = new(partyIndex)).Object.Add(this);
    }

    protected override void OnStarted() => CreateUnit();

    void CreateUnit()
    {
        // Empty slots come as null and still get a card, which hides its frame but keeps its
        // place.
        foreach (var unit in _playerPartyModel.GetSlots(_partyIndex))
            _pausePlayerPartyView.CreateUnit().Initialize(unit);
        _pausePlayerPartyView.Initialize(HasUnits(_partyIndex));
        // An empty party also passes this test when another one is alone, but the call above has
        // already hidden its row.
        if (Enum.GetValues<PARTY_INDEX>().Count(HasUnits) == 1)
            _pausePlayerPartyView.Enlarge();

        bool HasUnits(PARTY_INDEX party) => _playerPartyModel.GetPartyUnitList(party).Count > 0;
    }
}
