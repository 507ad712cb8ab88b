namespace Tarvo.Data.Master;

/// <summary>Items needed to open a quest group.</summary>
public sealed class QuestGroupReleaseConditionMaster : Record
{
    public enum CONDITION_KIND
    {
        ITEM = 0, // spent on release
        NoItemConsumption = 1, // holding them is enough
    }

    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string QuestGroupCode { get; init; } = "";
    public int Kind { get; init; }
    public string KindCode { get; init; } = "";
    public int KindValue { get; init; }
}
