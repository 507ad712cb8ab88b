/*
 * Decides whether an area is locked, gathers what it needs and keeps the shown amounts current.
 * SetModels has to come first, then Initialize, which picks the target quest and fills
 * _conditionData only while that quest is locked. IsReleasable combines those conditions with the
 * quest before it, and the tap handling and release steps in the other half of the class read the
 * same fields. Amount changes refresh the icons but open nothing.
 */
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View.MainQuest;

namespace Tarvo.Presenter.MainQuest;

/// <summary>
/// An area on a map that the player has to unlock. It needs a victory in the quest before it, and some items. Some areas open after a
/// confirmation, others by themselves as soon as the player has everything.
/// </summary>
public sealed partial class QuestMapAreaPresenter : BasePresenter
{
    /// <summary>
    /// Both names are keys of the dialog entries registered in the constructor. The lookups assume
    /// a match, so change key and entry together.
    /// </summary>
    const string RELEASE_CONFIRM = "RELEASE_CONFIRM";
    const string CONDITION_ALERT_CONFIRM = "CONDITION_ALERT_CONFIRM";

    readonly QuestMapAreaView _view = new();
    readonly Signal<int> _showAmountBubble = new();
    /// <summary>
    /// One entry for each condition, in master order; the icon is null if the kind is unknown or
    /// the item is not found. Initialize appends to it and subscribes, so call it once.
    /// </summary>
    readonly List<(QuestReleaseConditionMaster Condition, SpeechBubbleIconView? Icon)> _conditionData = [];
    MainQuestMapModels _mapModels = null!;
    /// <summary>
    /// Stays false until SetConditions runs, so IsReleasable stops here before it reads Target when
    /// no icon was found.
    /// </summary>
    bool _isClearPrevQuest;
    string _prevQuestName = "";
    string _prevQuestTitle = "";

    public QuestMapAreaPresenter(IReadOnlyList<MapIconPresenter> mapIconPresenters)
    {
        MapIconPresenters = mapIconPresenters;
        _view.Named("Area").Object.Add(this);
        _simpleMessageDialogDataList.AddRange([
            new()
            {
                DataUniqueName = RELEASE_CONFIRM,
                TitleText = "かくれた場所",
                MessageText = "この場所を開きますか？",
                Buttons = ButtonMode.BUNDLE_YES_NO,
                YesButtonLabel = "開く",
                NoButtonLabel = "やめる",
            },
            new()
            {
                DataUniqueName = CONDITION_ALERT_CONFIRM,
                TitleText = "まだ開けません",
                MessageText = "そろえてから、また来てください。",
                Buttons = ButtonMode.OK,
            },
        ]);
    }

    /// <summary>The quests in the area.</summary>
    public IReadOnlyList<MapIconPresenter> MapIconPresenters { get; }

    /// <summary>Whether it opens by itself when the player enters the map.</summary>
    public bool IsCheckConditionOnEnterMap { get; init; }

    /// <summary>Whether it stays locked on entry, whatever the player has.</summary>
    public bool ForceLockedMapAreaForOnEnterMap { get; init; }

    /// <summary>Null for the first icon whose quest has conditions.</summary>
    public MapIconPresenter? ReleaseTargetMapIconPresenter { get; init; }

    /// <summary>
    /// When false, the unlocking goes straight to the cloud's animation, without the figure's
    /// dialog.
    /// </summary>
    public bool IsPlaySDMotionOnReleased { get; init; } = true;

    /// <summary>The icon of the quest that the area unlocks.</summary>
    public MapIconPresenter? FirstMapIconPresenter { get; private set; }

    /// <summary>Sends the object id of the area that shows its conditions.</summary>
    public Observable<int> ShowAmountBubbleObservable => _showAmountBubble;

    /// <summary>
    /// Valid only after Initialize has found an icon; before that it throws.
    /// </summary>
    QuestMaster Target => FirstMapIconPresenter!.QuestMaster;

    bool IsEventOver => _mapModels is { IsEvent: true, IsOver: true };

    public void SetModels(MainQuestMapModels mapModels) => _mapModels = mapModels;

    public void Initialize()
    {
        // An explicit target wins. Otherwise icons without a quest are passed over, since a null
        // count is not greater than zero.
        FirstMapIconPresenter = ReleaseTargetMapIconPresenter
            ?? MapIconPresenters.FirstOrDefault(icon => icon.QuestMaster?.ReleaseConditionCodes.Count > 0);
        if (FirstMapIconPresenter is null)
        {
            Log.Error("MapIconPresenterが見つかりませんでした。_mapIconPresenters が空になっていないか確認してください");
            return;
        }
        // An event that is over shows no cloud, and its conditions are not even loaded.
        if (IsEventOver)
        {
            _view.SetLockButton(false);
            return;
        }
        // A quest present in the player's data counts as unlocked.
        var isReleased = _mapModels.QuestModel.GetQuestByCode(Target.Code) is not null;
        if (!isReleased)
            SetConditions();
        _view.Initialize(isReleased);
        if (!isReleased)
        {
            _view.LockAnimator.PlayAnimationNonEndFlag(QuestMapAreaView.LOCK_ANIMATION_NAME);
            _view.LockButtonObservable.Subscribe(_ => OnClickLockButton()).AddTo(this);
        }
        // Items and gems report changes separately, so both are needed to keep the amounts right
        // while the map is open.
        _mapModels.ItemModel.ServerChangedObservable.Subscribe(_ => UpdateConditionData()).AddTo(this);
        _mapModels.QuestModel.PlayerData.UpdateGemObservable.Subscribe(_ => UpdateConditionData()).AddTo(this);
    }

    void SetConditions()
    {
        var masters = _mapModels.QuestMasterModel;
        // An empty code means that no quest has to be won first, which counts as cleared.
        _isClearPrevQuest = Target.ReleaseQuestCode.Length == 0 || _mapModels.IsCleared(Target.ReleaseQuestCode);
        if (Target.ReleaseQuestCode.Length > 0)
        {
            var before = masters.GetQuestMaster(Target.ReleaseQuestCode);
            (_prevQuestName, _prevQuestTitle) = (QuestTexts.NameOf(masters, before), before?.Title ?? "");
        }
        foreach (var condition in masters.GetQuestReleaseConditionMastersByCodes(Target.ReleaseConditionCodes))
            SetConditionData(condition);
        if (IsCheckConditionOnEnterMap)
        {
            // Gems are left out of the bubble, as are items that are not found, although gems
            // still get an icon on the cloud.
            _view.Bubble.Initialize(
                _conditionData
                    .Select(data => (Item: ItemOf(data.Condition)!, data.Condition.KindValue))
                    .Where(static needed => needed.Item is { IsGem: false }),
                _prevQuestTitle
            );
            // Nothing is missing, so the amounts on the cloud are not shown while it waits to
            // open.
            if (IsReleasable())
                _view.HideIcons();
        }
        SetIconLocks(false);
    }

    void SetConditionData(QuestReleaseConditionMaster condition)
    {
        var item = IsKnown(condition) ? ItemOf(condition) : null;
        SpeechBubbleIconView? icon = null;
        if (item is not null)
        {
            icon = _view.CreateSpeechBubbleIcon();
            icon.Initialize(item.IsGem ? item.AlphaAssetName : item.LockBubbleAssetName, GetItemData(condition).Held, condition.KindValue);
        }
        // Added even without an icon, because IsReleasable has to count conditions that can't be
        // shown.
        _conditionData.Add((condition, icon));
    }

    /// <summary>
    /// Other kinds get no icon and no line in the question, and Passes rejects them, so such an
    /// area stays locked.
    /// </summary>
    static bool IsKnown(QuestReleaseConditionMaster condition) => condition.Kind is 0 or 1;

    ItemMaster? ItemOf(QuestReleaseConditionMaster condition) => _mapModels.ItemMasterModel.GetMasterByCode(condition.KindCode);

    /// <summary>Taps on a quest under the cloud reach the cloud.</summary>
    void SetIconLocks(bool isActive)
    {
        foreach (var icon in MapIconPresenters)
            icon.UpdateLockButtonActive(isActive);
    }

    (string Name, int Held) GetItemData(QuestReleaseConditionMaster condition) =>
        ItemOf(condition) is { } item ? (item.Name, _mapModels.Purse.GetInventoryItemAmount(item)) : ("", 0);

    /// <summary>
    /// The amount needed is inclusive: 5 held passes for 5, and 4 does not. It reads the current
    /// amount at each call, so it doesn't depend on UpdateConditionData.
    /// </summary>
    bool Passes(QuestReleaseConditionMaster condition) => IsKnown(condition) && GetItemData(condition).Held >= condition.KindValue;

    /// <summary>Whether the player meets all conditions. The server still has to agree.</summary>
    public bool IsReleasable() =>
        !ForceLockedMapAreaForOnEnterMap
        && _isClearPrevQuest
        && _mapModels.QuestModel.GetQuestByCode(Target.Code) is null
        && _conditionData.All(data => Passes(data.Condition));

    /// <summary>
    /// Refreshes only the icons on the cloud; entries without one are skipped.
    /// </summary>
    void UpdateConditionData()
    {
        foreach (var (condition, icon) in _conditionData)
            icon?.UpdateData(GetItemData(condition).Held, condition.KindValue);
    }
}
