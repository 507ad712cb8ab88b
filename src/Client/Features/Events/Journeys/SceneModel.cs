namespace Tarvo.Model.Journey;

/// <summary>The board of journeys, loaded on every visit.</summary>
public sealed class SceneModel : BaseModel
{
    [Inject]
    readonly JourneyModel _journeyModel;

    public bool Initialized { get; private set; }
    public IReadOnlyList<JourneyDTO> Journeys => _journeyModel.Journeys;

    /// <summary>If the server doesn't answer, the screen shows the journeys that are already known.</summary>
    public async Task Initialize()
    {
        await _journeyModel.Get(getOnly: false);
        Initialized = true;
    }

    public Task<JourneyCompleteDTO?> CompleteJourney(long id, IReadOnlyList<UnitDTO> organizedUnits) =>
        _journeyModel.CompleteJourney(id, organizedUnits);

    /// <summary>Pays gems for other journeys.</summary>
    public Task<bool> ResetJourney() => _journeyModel.ResetJourney();

    public void ResetInitializedFlag() => Initialized = false;
}
