using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Model.ElementQuestList;

/// <summary>The material quests in the list. The player first chooses a category, then one of its quests.</summary>
public sealed class SceneModel : BaseModel, IBackData
{
    [Inject]
    readonly QuestMasterModel _questMasterModel;

    string _firstSelectGroupCode = "";
    QuestMaster? _reverseLookupTargetQuestMaster;
    IReadOnlyList<QuestRequiredItemMaster>? _targetQuestRequiredItemMasters;

    /// <summary>Null while the categories are shown.</summary>
    public QuestCategoryMaster? TargetQuestCategoryMaster { get; private set; }
    public IReadOnlyList<QuestMaster> TargetQuestMasters { get; private set; } = [];
    public string SelectGroupCode { get; private set; } = "";

    /// <summary>Whether the player came for one quest, so that "back" leaves the screen.</summary>
    public bool ReverseLookup => _reverseLookupTargetQuestMaster is not null;

    /// <summary>Sends true to show the quests, and false to show the categories.</summary>
    public Signal<bool> ShowQuestCommand { get; } = new();

    public void SetTargetQuestCategoryMaster(QuestCategoryMaster category)
    {
        TargetQuestCategoryMaster = category;
        SetupQuestMasters();
        ShowQuestCommand.Send(true);
    }

    public void BackQuestList()
    {
        TargetQuestCategoryMaster = null;
        ShowQuestCommand.Send(false);
    }

    public void SetReverseLookup(QuestCategoryMaster category, QuestMaster quest)
    {
        (TargetQuestCategoryMaster, _reverseLookupTargetQuestMaster) = (category, quest);
        SetFirstSelectGroupCode(quest.QuestGroupCode);
        SetupQuestMasters();
    }

    /// <summary>Called when the player comes for no quest in particular.</summary>
    public void ResetReverseLookup() => (TargetQuestCategoryMaster, _reverseLookupTargetQuestMaster) = (null, null);

    PrevSceneRequiredData IBackData.Record() => new(_reverseLookupTargetQuestMaster) { QuestCategoryMaster = TargetQuestCategoryMaster };

    bool IBackData.Restore(PrevSceneRequiredData data)
    {
        (TargetQuestCategoryMaster, _reverseLookupTargetQuestMaster) = (data.QuestCategoryMaster, data.QuestMaster);
        SetFirstSelectGroupCode(data.QuestMaster?.QuestGroupCode ?? "");
        SetupQuestMasters();
        return true;
    }

    /// <summary>Applies to the next category that is chosen.</summary>
    public void SetFirstSelectGroupCode(string code) => _firstSelectGroupCode = code;

    public bool ExistRequireItemQuest(string itemCode) =>
        _targetQuestRequiredItemMasters?.Any(required => required.ItemCode == itemCode) ?? false;

    void SetupQuestMasters()
    {
        var groups = _questMasterModel.GetQuestGroupMastersByCategoryCode(TargetQuestCategoryMaster?.Code);
        var group = groups.FirstOrDefault(g => g.Code == _firstSelectGroupCode) ?? groups.FirstOrDefault();
        _firstSelectGroupCode = "";
        if (group is null)
            return;
        SelectGroupCode = group.Code;
        TargetQuestMasters = [.. _questMasterModel.GetQuestMastersByGroupCode(group.Code).OrderBy(quest => quest.ID)];
        _targetQuestRequiredItemMasters =
        [
            .. TargetQuestMasters
                .Select(quest => _questMasterModel.GetRequiredMasterByQuestCode(quest.Code))
                .OfType<QuestRequiredItemMaster>(),
        ];
    }
}
