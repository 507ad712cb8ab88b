using Mirel.MVRP;
using Tarvo.Model.Master;

namespace Tarvo.Model.SealReinforce;

/// <summary>
/// The seal that the player is working on, and the stamps that its levels have brought. The list and its selection belong to
/// <see cref="SealListModel"/>.
/// </summary>
public sealed class SceneModel : BaseModel
{
    [Inject]
    readonly SealListModel _sealListModel;

    [Inject]
    readonly StampMasterModel _stampMasterModel;

    readonly ReactiveProperty<SealDTO?> _selectedSeal = new(null);
    readonly List<StampDTO> _rewardStamps = [];
    readonly Signal<StampDTO> _rewardStampAdd = new();

    public Observable<SealDTO?> SelectedSealObservable => _selectedSeal;
    public Observable<StampDTO> RewardStampAddObservable => _rewardStampAdd;

    /// <summary>The list was made anew for another reason than the player's choices.</summary>
    public Observable<IReadOnlyList<SealDTO>> FilteredSealsObservable => _sealListModel.FilteredSealsObservable;
    public IReadOnlyList<StampDTO> RewardStamps => _rewardStamps;
    public SealDTO? SelectedSeal => _selectedSeal.Value;

    /// <summary>The seal whose places the player went to see; it is shown again on the way back.</summary>
    public SealDTO? FirstSelectSeal { get; private set; }
    public bool IsInitialized { get; private set; }

    public void Initialize()
    {
        _selectedSeal.Value = null;
        _sealListModel.CurrentSceneCategory = SceneCategoryEnum.SCENE_CATEGORY.SealList;
        _sealListModel.Initialize(SceneCodes.SealList, isFirstSelect: FirstSelectSeal is null);
        IsInitialized = true;
    }

    public void ResetInitializedFlag()
    {
        IsInitialized = false;
        _sealListModel.ResetInitializedFlag();
    }

    public void EndScene() => _sealListModel.EndScene();

    public void UpdateSeals(IReadOnlyList<SealDTO> seals) => _sealListModel.UpdateSeals(seals);

    /// <summary>Levels may bring stamps, which are announced one by one.</summary>
    public async Task<bool> LevelUpSeal(int count)
    {
        if (SelectedSeal is not { } seal)
            return false;
        var (success, stamps) = await _sealListModel.LevelUpSeal(seal, count);
        foreach (var stamp in stamps ?? [])
        {
            stamp.SetMaster(_stampMasterModel.GetMaster(stamp.Code));
            _rewardStamps.Add(stamp);
            _rewardStampAdd.Send(stamp);
        }
        return success;
    }

    public async Task<bool> LimitBreakSeal(int count) => SelectedSeal is { } seal && await _sealListModel.LimitBreakSeal(seal, count);

    public async Task<bool> UpdateFavorite() => SelectedSeal is { } seal && await _sealListModel.UpdateFavorite(seal);

    public void RemoveStampReward(StampDTO stamp) => _rewardStamps.Remove(stamp);

    public void ChangeSeal(SealDTO? seal) => _selectedSeal.Value = seal;

    /// <param name="sealDto">Null for the one that is selected now.</param>
    public void ChangeFirstSelectSeal(SealDTO? sealDto) => FirstSelectSeal = sealDto ?? _sealListModel.SelectedSeal;

    /// <summary>The player leaves for a while and is to find the seal again.</summary>
    public void SetFirstSeal(SealDTO? sealDto)
    {
        ChangeFirstSelectSeal(sealDto);
        _sealListModel.SetFirstSeal(SceneCodes.SealList, isNull: false);
    }

    /// <summary>Notes that seal for the way back, which may lead over this screen. Without one, the seal that was selected is so again.</summary>
    public Action Keep()
    {
        var (seal, selected) = (FirstSelectSeal, SelectedSeal);
        return () => _sealListModel.SetFirstSeal(SceneCodes.SealList, (FirstSelectSeal = seal) ?? selected);
    }

    public void ResetDefaultSettingSeals()
    {
        FirstSelectSeal = null;
        _sealListModel.SetFirstSeal(SceneCodes.SealList, isNull: true);
    }

    public void ForceSetSeal(SealDTO? sealDto) => _sealListModel.SelectedSeal = sealDto;
}
