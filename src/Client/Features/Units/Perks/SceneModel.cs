using Tarvo.Model.Master;

namespace Tarvo.Model.PerkGrant;

/// <summary>What the parts of the perk screen tell each other. A request is heard each time, even when it repeats the last one.</summary>
public sealed class SceneModel : BaseModel
{
    public enum STATUS
    {
        /// <summary>The perk party is shown.</summary>
        Default = 0,

        /// <summary>A place is selected, and the units to choose from are shown.</summary>
        Edit = 1,
    }

    [Inject]
    readonly PerkGrantMasterModel _perkGrantMasterModel;

    readonly ReactiveProperty<STATUS> _currentStatus = new(STATUS.Default);
    readonly ReactiveProperty<PerkPickDirectionData?> _startAnimWithPerkData = new(null);
    readonly ReactiveProperty<long> _openPerkDialogWithButtonIndex = new(0);
    readonly ReactiveProperty<string?> _showDiffText = new(null);

    public STATUS CurrentStatus => _currentStatus.Value;

    /// <summary>The unit list and the edited party are set up for this visit.</summary>
    public bool ModelInitialized { get; private set; }

    public Observable<STATUS> OnCurrentStatusObservable => _currentStatus;

    // These three repeat the last request to whoever subscribes: skip it.
    public Observable<PerkPickDirectionData?> StartAnimationObservable => _startAnimWithPerkData;
    public Observable<long> OpenPerkDialogObservable => _openPerkDialogWithButtonIndex;
    public Observable<string?> ShowDiffTextObservable => _showDiffText;

    public void UpdateStatus(STATUS status) => _currentStatus.Value = status;

    public void UpdateInitialized(bool initialized) => ModelInitialized = initialized;

    public void StartAnim(PerkPickDirectionData data) => _startAnimWithPerkData.OnNext(data);

    public void OpenPerkDialog(long unitId) => _openPerkDialogWithButtonIndex.OnNext(unitId);

    /// <summary>Tells the power that a perk of this rarity has brought.</summary>
    public void ShowDiffText(int rarity) => _showDiffText.OnNext($"戦力{_perkGrantMasterModel.PerkRarityMasterDic[rarity].Power}");
}
