namespace Tarvo.Data.Battle.EventInfo;

/// <summary>A record in a message of the battle server.</summary>
public abstract class BaseInfo : Record;
