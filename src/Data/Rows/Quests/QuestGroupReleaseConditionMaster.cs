namespace Tarvo.Data.Master;

/// <summary>An item that is required to open a quest group.</summary>
public sealed class QuestGroupReleaseConditionMaster : Record
{
    public enum CONDITION_KIND
    {
        ITEM = 0, // used up
        NoItemConsumption = 1, // only has to be owned
    }

    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string QuestGroupCode { get; init; } = "";
    public int Kind { get; init; }
    public string KindCode { get; init; } = "";
    public int KindValue { get; init; }
}
