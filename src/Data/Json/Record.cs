namespace Tarvo.Data.Json;

/// <summary>
/// An object that is sent or stored as JSON. Properties with a public setter are its keys; everything else is derived and never written.
/// </summary>
public abstract class Record : IJsonOnDeserialized
{
    /// <summary>Called once, right after the record was filled. The records inside it have had their call by then.</summary>
    public virtual void OnAfterDeserialize() { }

    void IJsonOnDeserialized.OnDeserialized() => OnAfterDeserialize();
}
