namespace Tarvo.Data.Battle.EventInfo;

/// <summary>What the battle server tells with a message. One message's records travel in one list.</summary>
public abstract class BaseInfo : Record;
