using Tarvo.Model.Master;

namespace Tarvo.Model.PerkGrant;

/// <summary>Passes requests between the parts of the perk screen. Each one notifies, even if it repeats the last one.</summary>
public sealed class SceneModel : BaseModel
{
    public enum STATUS
    {
        /// <summary>The perk party is shown.</summary>
        Default = 0,

        /// <summary>A slot is selected, and the units to choose from are shown.</summary>
        Edit = 1,
    }

    [Inject]
    readonly PerkGrantMasterModel _perkGrantMasterModel;

    readonly ReactiveProperty<STATUS> _currentStatus = new(STATUS.Default);
    readonly ReactiveProperty<PerkPickDirectionData?> _startAnimWithPerkData = new(null);
    readonly ReactiveProperty<long> _openPerkDialogWithButtonIndex = new(0);
    readonly ReactiveProperty<string?> _showDiffText = new(null);

    public STATUS CurrentStatus => _currentStatus.Value;

    /// <summary>Whether the unit list and the edited party are set up for this visit.</summary>
    public bool ModelInitialized { get; private set; }

    public Observable<STATUS> OnCurrentStatusObservable => _currentStatus;

    // These three send the last request again to each new subscriber, which has to skip it.
    public Observable<PerkPickDirectionData?> StartAnimationObservable => _startAnimWithPerkData;
    public Observable<long> OpenPerkDialogObservable => _openPerkDialogWithButtonIndex;
    public Observable<string?> ShowDiffTextObservable => _showDiffText;

    public void UpdateStatus(STATUS status) => _currentStatus.Value = status;

    public void UpdateInitialized(bool initialized) => ModelInitialized = initialized;

    public void StartAnim(PerkPickDirectionData data) => _startAnimWithPerkData.OnNext(data);

    public void OpenPerkDialog(long unitId) => _openPerkDialogWithButtonIndex.OnNext(unitId);

    /// <summary>Shows the power gained by a perk of this rarity.</summary>
    public void ShowDiffText(int rarity) => _showDiffText.OnNext($"戦力{_perkGrantMasterModel.PerkRarityMasterDic[rarity].Power}");
}
