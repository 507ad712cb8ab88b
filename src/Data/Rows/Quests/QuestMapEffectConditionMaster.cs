namespace Tarvo.Data.Master;

/// <summary>A condition for showing a map effect.</summary>
public sealed class QuestMapEffectConditionMaster : Record
{
    public enum CONDITION_KIND
    {
        ITEM = 1, // an item code, and the required amount
        QUEST = 2, // quest codes that must all be cleared
        APPEAR_TIME = 3,
        DISAPPEAR_TIME = 4,
    }

    public long Id { get; init; }
    public string Code { get; init; } = "";
    public int Kind { get; init; }
    public string KindCodes { get; init; } = "";
    public string KindValue { get; init; } = "";

    public DateTime KindDateTime =>
        (CONDITION_KIND)Kind is CONDITION_KIND.APPEAR_TIME or CONDITION_KIND.DISAPPEAR_TIME
            ? KindValue.ToDateTime(DateTime.MinValue)
            : DateTime.MinValue;
}
