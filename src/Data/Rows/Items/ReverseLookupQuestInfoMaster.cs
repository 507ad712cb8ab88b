namespace Tarvo.Data.Master;

/// <summary>A quest that drops the item, or grants it for the first clear.</summary>
public sealed class ReverseLookupQuestInfoMaster : Record
{
    public string Code { get; init; } = "";
    public bool IsFirstClear { get; init; }
}
