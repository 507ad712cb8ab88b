using System.Text.Json;
using Tarvo.Data.DTO;
using Tarvo.Data.Json;
using Record = Tarvo.Data.Json.Record;

namespace Tarvo.Data.Tests.Json;

public sealed class EveryRecordTests
{
    /// <summary>Two properties with the same key, or a record that can't be created, fail only on first use.</summary>
    [Fact]
    public void Every_record_can_be_read_from_an_empty_document_and_written_back()
    {
        var faults = new List<string>();
        foreach (var type in typeof(Record).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Record)) && !type.IsAbstract))
            try
            {
                var record = JsonSerializer.Deserialize("{}", type, RecordJson.Options)!;
                JsonSerializer.Deserialize(RecordJson.Write(record), type, RecordJson.Options);
            }
            catch (Exception fault)
            {
                // A line of the draw history must have its date.
                if (type != typeof(GachaLogDTO) || fault is not FormatException)
                    faults.Add($"{type.Name}: {fault.Message}");
            }

        Assert.Empty(faults);
    }
}
