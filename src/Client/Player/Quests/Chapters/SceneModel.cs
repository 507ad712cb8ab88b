using Tarvo.Shared;

namespace Tarvo.Model.MainQuestList;

/// <summary>The category whose chapters the chapter list shows, and the chapter to show first.</summary>
public sealed class SceneModel : BaseModel, IBackData
{
    public QuestCategoryMaster? QuestCategoryMaster { get; private set; }

    /// <summary>The template of the background, for categories without a built-in one.</summary>
    public string AssetName { get; private set; } = "";

    /// <summary>Scrolled into view once.</summary>
    public QuestGroupMaster? FocusQuestGroupMaster { get; private set; }

    /// <summary>The quest just cleared. The list shows the chapters that it has unlocked.</summary>
    public string ClearedQuestCode { get; private set; } = "";

    /// <summary>Of any kind.</summary>
    public string LastPlayedQuestCode { get; private set; } = "";

    public void SetMaster(QuestCategoryMaster? questCategoryMaster, string? assetName, QuestGroupMaster? focusQuestGroupMaster) =>
        (QuestCategoryMaster, AssetName, FocusQuestGroupMaster) = (questCategoryMaster, assetName ?? "", focusQuestGroupMaster);

    public void SetFocusQuestGroupMaster(QuestGroupMaster? questGroupMaster) => FocusQuestGroupMaster = questGroupMaster;

    public void SetClearedQuestCode(string questCode) => ClearedQuestCode = questCode;

    public void SetLastPlayedQuestCode(string questCode) => LastPlayedQuestCode = questCode;

    PrevSceneRequiredData IBackData.Record() => new() { QuestCategoryMaster = QuestCategoryMaster, AssetName = AssetName };

    bool IBackData.Restore(PrevSceneRequiredData data)
    {
        SetMaster(data.QuestCategoryMaster, data.AssetName, null);
        return data.QuestCategoryMaster is not null;
    }
}
