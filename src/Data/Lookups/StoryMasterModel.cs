using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>When a story plays by itself.</summary>
public sealed class StoryMasterModel : MasterModel
{
    readonly MasterIndex<string, IReadOnlyList<StoryConditionMaster>> _conditionMasterDic;

    public StoryMasterModel() => _conditionMasterDic = Table<StoryConditionMaster>().ByParent(row => row.KindCode, nullMisses: true);

    /// <summary>The stories of a quest or other content; most have none.</summary>
    public IReadOnlyList<StoryConditionMaster> GetConditionMasterByKindCode(string? kindCode) => _conditionMasterDic.Get(kindCode) ?? [];
}
