namespace Tarvo.Presenter.DirectionBattle;

/// <summary>One party of a staged battle.</summary>
/// <param name="partyUnitCodes">The names of the units' assets, one for each slot below, in order.</param>
public sealed class PlayerPartyPresenter(PartyEnum.PARTY_INDEX partyIndex, params IReadOnlyList<string> partyUnitCodes) : BasePresenter
{
    readonly Dictionary<PartyEnum.POSITION_INDEX, PlayerPartyUnitPresenter> _playerUnitDic = [];
    int _initializedCount;

    public PartyEnum.PARTY_INDEX PartyIndex => partyIndex;

    /// <summary>Sent when all figures are loaded.</summary>
    public Signal InitializedCommand { get; } = new();

    public async Task Initialize()
    {
        var units = Object.GetAllInChildren<PlayerPartyUnitPresenter>().Zip(partyUnitCodes).ToList();
        foreach (var (slot, assetName) in units)
        {
            slot.ViewInitializedObservable.Subscribe(_ => _initializedCount++).AddTo(this);
            slot.Initialize(partyIndex, assetName);
            _playerUnitDic[slot.PositionIndex] = slot;
        }
        await Wait.Until(() => _initializedCount == units.Count, Gone);
        InitializedCommand.Send();
    }

    public PlayerPartyUnitPresenter? UnitAt(PartyEnum.POSITION_INDEX positionIndex) => _playerUnitDic.GetValueOrDefault(positionIndex);
}
