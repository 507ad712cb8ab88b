namespace Tarvo.Data.Master;

/// <summary>A quest that drops the item, or gives it when first cleared.</summary>
public sealed class ReverseLookupQuestInfoMaster : Record
{
    public string Code { get; init; } = "";
    public bool IsFirstClear { get; init; }
}
