using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Model.MainQuest;

/// <summary>
/// The chapter that the quest map shows, and what happens when it appears. A screen that leads to the map sets these values first; they
/// last across screen changes.
/// </summary>
public sealed class SceneModel : BaseModel, IBackData
{
    [Inject]
    readonly UnitPreviewModel _unitPreviewModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    readonly ReactiveProperty<QuestGroupMaster?> _mainQuestGroupMaster = new(null);
    readonly ReactiveProperty<QuestGroupMaster?> _eventQuestGroupMaster = new(null);
    readonly ReactiveProperty<float> _focusIconAbscissa = new(0);

    /// <summary>Sent when a dialog that may have unlocked quests has closed.</summary>
    public Signal OnQuestReleaseCheckCommand { get; } = new();

    public bool IsEventMap { get; private set; }

    /// <summary>The group whose quest list opens automatically with the map; empty for none.</summary>
    public string OpenQuestGroupCode { get; private set; } = "";

    /// <summary>The quest just cleared. The map shows what it has unlocked, then resets this.</summary>
    public string ClearedQuestCode { get; set; } = "";

    /// <summary>The rewards to show when the map appears.</summary>
    public RewardItemDialogData? RewardItemDialogData { get; set; }

    public QuestGroupMaster? QuestGroupMaster
    {
        get => Group.Value;
        set => Group.Value = value;
    }

    ReactiveProperty<QuestGroupMaster?> Group => IsEventMap ? _eventQuestGroupMaster : _mainQuestGroupMaster;

    public QuestGroupMaster? MainQuestGroupMaster => _mainQuestGroupMaster.Value;
    public QuestGroupMaster? EventQuestGroupMaster => _eventQuestGroupMaster.Value;
    public Observable<QuestGroupMaster?> OnQuestGroupMasterObservable => _mainQuestGroupMaster;
    public Observable<QuestGroupMaster?> OnEventQuestGroupMasterObservable => _eventQuestGroupMaster;

    /// <summary>Null if the group's map has nothing but quests.</summary>
    public IReadOnlyList<QuestMapContentsMaster>? GetQuestMapContentsMasters =>
        _questMasterModel.GetQuestMapContentMastersByQuestGroupCode(QuestGroupMaster?.Code);

    /// <summary>The horizontal position in view on the map. Notifies observers even if it stays the same.</summary>
    public float FocusIconAbscissa
    {
        get => _focusIconAbscissa.Value;
        set => _focusIconAbscissa.OnNext(value);
    }

    public Observable<float> OnFocusIconAbscissaObservable => _focusIconAbscissa;

    /// <param name="openQuestGroup">Whether to keep the quest list requested with <see cref="SetOpenQuestGroupCode"/>.</param>
    public void SetMaster(QuestGroupMaster? questGroupMaster, bool isEventMap, bool openQuestGroup)
    {
        IsEventMap = isEventMap;
        if (!isEventMap)
        {
            _unitPreviewModel.SetPreviewSDAssetName(questGroupMaster is { HaveCampaignSD: true } group ? group.CampaignSDAssetName : "");
            _unitPreviewModel.SetIsAdventure(false);
        }
        if (!openQuestGroup)
            OpenQuestGroupCode = "";
        QuestGroupMaster = questGroupMaster;
    }

    public void SetFocusIconAbscissa(float abscissa) => FocusIconAbscissa = abscissa;

    public void SetClearedQuestCode(string questCode) => ClearedQuestCode = questCode;

    public void SetRewardItemDialogData(RewardItemDialogData? dialogData) => RewardItemDialogData = dialogData;

    public void SetOpenQuestGroupCode(string questGroupCode) => OpenQuestGroupCode = questGroupCode;

    PrevSceneRequiredData IBackData.Record() => new() { QuestGroupMaster = MainQuestGroupMaster };

    /// <summary>A chapter whose period is over can't be shown again.</summary>
    bool IBackData.Restore(PrevSceneRequiredData data)
    {
        if (data.QuestGroupMaster is not { IsOpen: true } group)
            return false;
        SetMaster(group, isEventMap: false, openQuestGroup: true);
        return true;
    }
}
