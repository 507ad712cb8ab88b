using Tarvo.Model;

namespace Tarvo.Shared;

/// <summary>Screens that keep nothing else for the way back still remember an open lookup.</summary>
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
