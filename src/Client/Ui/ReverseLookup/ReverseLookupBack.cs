using Tarvo.Model;

namespace Tarvo.Shared;

/// <summary>Saves an open reverse lookup for screens that have no other state for the way back.</summary>
sealed class ReverseLookupBack : IBackData, IScreenSource
{
    [Inject]
    readonly ReverseLookupDataModel _reverseLookupDataModel;

    public void AddScreens(ScreenCatalog catalog) => catalog.Service<IBackData, ReverseLookupBack>();

    public PrevSceneRequiredData Record() => new() { ReverseLookupData = _reverseLookupDataModel.GetReOpenData() };

    public bool Restore(PrevSceneRequiredData data)
    {
        _reverseLookupDataModel.SetReOpenData(data.ReverseLookupData);
        return true;
    }
}
