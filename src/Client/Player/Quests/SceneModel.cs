using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Model.MainQuest;

/// <summary>
/// Which chapter the quest map shows, and what happens when it appears. A screen that leads to the map fills it first; it keeps its values
/// through all changes of screens.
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

    /// <summary>A dialog over the map has closed that may have opened quests.</summary>
    public Signal OnQuestReleaseCheckCommand { get; } = new();

    public bool IsEventMap { get; private set; }

    /// <summary>The group whose list of quests opens by itself once the map is there; empty for none.</summary>
    public string OpenQuestGroupCode { get; private set; } = "";

    /// <summary>The quest just won. The map shows what it opened, and forgets it.</summary>
    public string ClearedQuestCode { get; set; } = "";

    /// <summary>Rewards that the map tells of when it appears.</summary>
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

    /// <summary>Null when the group has nothing on its map beside quests.</summary>
    public IReadOnlyList<QuestMapContentsMaster>? GetQuestMapContentsMasters =>
        _questMasterModel.GetQuestMapContentMastersByQuestGroupCode(QuestGroupMaster?.Code);

    /// <summary>Where on the map the player looks. Observers hear of it even when it stays the same.</summary>
    public float FocusIconAbscissa
    {
        get => _focusIconAbscissa.Value;
        set => _focusIconAbscissa.OnNext(value);
    }

    public Observable<float> OnFocusIconAbscissaObservable => _focusIconAbscissa;

    /// <param name="openQuestGroup">Keeps the list that was asked for with <see cref="SetOpenQuestGroupCode"/>.</param>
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

    /// <summary>A chapter whose days are over can't be shown again.</summary>
    bool IBackData.Restore(PrevSceneRequiredData data)
    {
        if (data.QuestGroupMaster is not { IsOpen: true } group)
            return false;
        SetMaster(group, isEventMap: false, openQuestGroup: true);
        return true;
    }
}
