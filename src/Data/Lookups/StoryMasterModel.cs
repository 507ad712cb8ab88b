using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The conditions under which stories play automatically.</summary>
public sealed class StoryMasterModel : MasterModel
{
    readonly MasterIndex<string, IReadOnlyList<StoryConditionMaster>> _conditionMasterDic;

    public StoryMasterModel() => _conditionMasterDic = Table<StoryConditionMaster>().ByParent(row => row.KindCode, nullMisses: true);

    /// <summary>Returns the stories of a quest or other content. Most have none.</summary>
    public IReadOnlyList<StoryConditionMaster> GetConditionMasterByKindCode(string? kindCode) => _conditionMasterDic.Get(kindCode) ?? [];

    public bool HasStory(string questCode, StoryEnum.CONDITION_KIND kind) =>
        GetConditionMasterByKindCode(questCode).Any(condition => condition.Kind == kind);
}
