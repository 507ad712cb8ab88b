using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>Keeps what is saved in one record, so that nothing else of the model ever gets into the document.</summary>
public abstract class SavableModel<T> : SavableModel
    where T : Record, new()
{
    protected T Stored { get; private set; } = new();

    protected override void Initialize() => Stored = new T();

    protected override void ReadDocument(string json) => Stored = RecordJson.Read<T>(json);

    protected override string WriteDocument() => RecordJson.Write(Stored);
}
