using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>Keeps the saved data in one record, so that nothing else of the model gets into the document.</summary>
public abstract class SavableModel<T> : SavableModel
    where T : Record, new()
{
    protected T Stored { get; private set; } = new();

    protected override void Initialize() => Stored = new T();

    protected override void ReadDocument(string json) => Stored = RecordJson.Read<T>(json);

    protected override string WriteDocument() => RecordJson.Write(Stored);

    protected void Change(Action<T> change)
    {
        change(Stored);
        Save();
    }

    /// <summary>Adds a mark and saves, unless the list already has it.</summary>
    protected void Mark<TMark>(List<TMark> marks, TMark mark)
    {
        if (marks.Contains(mark))
            return;
        marks.Add(mark);
        Save();
    }
}
