using Tarvo.Presenter.SealPictorialBook;

namespace Tarvo.Model;

/// <summary>The seal in the album's large view.</summary>
public sealed class SealLookDialogModel : BaseModel
{
    public static readonly ObjectTemplate Prefab = ObjectTemplate.Of<SealLookDialogPresenter>();

    [Inject]
    readonly ReverseLookupDataModel _reverseLookupDataModel;

    /// <summary>Null if the player doesn't have it.</summary>
    public SealDTO? CurrentSeal => _reverseLookupDataModel.TargetSealDTO;
    public SealMaster? CurrentSealMaster => _reverseLookupDataModel.TargetSealMaster;

    /// <summary>Whether to open the list of the seal's places at once.</summary>
    public bool IsReverseLookup { get; private set; }
    public bool HasPlaces => _reverseLookupDataModel.ReverseLookupInfoViewDataList.Count > 0;

    public Task Initialize(SealMaster master) => _reverseLookupDataModel.Initialize(master, isSealReinforce: false);

    public Task ReOpen(bool isReverseLookup)
    {
        IsReverseLookup = isReverseLookup;
        return _reverseLookupDataModel.ReOpen();
    }

    public void ResetReverseLookupFlag() => IsReverseLookup = false;
}
