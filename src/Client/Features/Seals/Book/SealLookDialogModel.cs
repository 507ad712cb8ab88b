using Tarvo.Presenter.SealPictorialBook;

namespace Tarvo.Model;

/// <summary>The seal of the album that is looked at from near.</summary>
public sealed class SealLookDialogModel : BaseModel
{
    public static readonly ObjectTemplate Prefab = ObjectTemplate.Of<SealLookDialogPresenter>();

    [Inject]
    readonly ReverseLookupDataModel _reverseLookupDataModel;

    /// <summary>Null while the player lacks it.</summary>
    public SealDTO? CurrentSeal => _reverseLookupDataModel.TargetSealDTO;
    public SealMaster? CurrentSealMaster => _reverseLookupDataModel.TargetSealMaster;

    /// <summary>The places where it can be had are to be shown at once.</summary>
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
