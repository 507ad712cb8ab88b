using Mirel.MVRP;
using Tarvo.Model.Master;

namespace Tarvo.Model.SealReinforce;

/// <summary>
/// The seal that the player is working on, and the stamps that its levels have earned. The list and its selection belong to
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

    /// <summary>Sends the list when it was rebuilt, except after the player has filtered, sorted or searched.</summary>
    public Observable<IReadOnlyList<SealDTO>> FilteredSealsObservable => _sealListModel.FilteredSealsObservable;
    public IReadOnlyList<StampDTO> RewardStamps => _rewardStamps;
    public SealDTO? SelectedSeal => _selectedSeal.Value;

    /// <summary>The seal whose places the player went to see. It is selected again on the way back.</summary>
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

    /// <summary>Levels up the selected seal, and announces each stamp that this earns.</summary>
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

    /// <param name="sealDto">Null for the currently selected one.</param>
    public void ChangeFirstSelectSeal(SealDTO? sealDto) => FirstSelectSeal = sealDto ?? _sealListModel.SelectedSeal;

    /// <summary>Remembers a seal before the player leaves, to select it again afterwards.</summary>
    public void SetFirstSeal(SealDTO? sealDto)
    {
        ChangeFirstSelectSeal(sealDto);
        _sealListModel.SetFirstSeal(SceneCodes.SealList, isNull: false);
    }

    /// <summary>Returns an action that restores that seal, or else the selected one. The way back may lead over this screen.</summary>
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
