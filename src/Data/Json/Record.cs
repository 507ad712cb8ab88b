namespace Tarvo.Data.Json;

/// <summary>
/// What travels as JSON. Properties that can be written from outside are the keys; everything else is derived and never
/// leaves the record.
/// </summary>
public abstract class Record : IJsonOnDeserialized
{
    /// <summary>Runs once, right after the record was filled; the records inside it have had theirs by then.</summary>
    public virtual void OnAfterDeserialize() { }

    void IJsonOnDeserialized.OnDeserialized() => OnAfterDeserialize();
}
