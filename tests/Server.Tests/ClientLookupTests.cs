/*
 * Loads the server's tables through the client's own models and demands that nothing is logged on
 * the way. The tables are packed into one JSON object by name, handed to the aggregation model and
 * turned into its dictionaries, and two lookups then show that there is content.
 */
using System.Text.Json;
using Tarvo.Data;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Json;
using Tarvo.Data.Logging;
using Tarvo.Model.Master;
using Tarvo.Server.Content;

namespace Tarvo.Server.Tests;

public sealed class ClientLookupTests
{
    /// <summary>
    /// Fills two roles that must be registered before the aggregation model is requested.
    /// </summary>
    sealed class Outside : MasterModel, ISeenLoginMovies, ITutorialMasterSetter
    {
        public bool Contains(string code) => false;
    }

    /// <summary>A client that cannot load the tables offers their download again and again.</summary>
    [Fact]
    public void A_client_loads_all_tables_without_a_log_line()
    {
        var (services, world) = TestWorld.Create();
        using var _ = services;
        var lines = new List<string>();
        // The sink is static and shared with other tests, so it is kept here and put back even
        // after a failure.
        var sink = Log.Sink;
        Log.Sink = (level, text) => lines.Add($"{level}: {text}");
        try
        {
            var shared = new SharedObjects();
            shared.Use<ISeenLoginMovies>(new Outside());
            shared.Use<ITutorialMasterSetter>(new Outside());
            var masters = shared.Get<MastersAggregationModel>();
            masters.Setup(
                JsonSerializer.SerializeToUtf8Bytes(TableNames.InFiles.ToDictionary(name => name, world.Table), RecordJson.Options)
            );
            masters.CreateMasterDic();

            Assert.Empty(lines);
            Assert.NotEmpty(shared.Get<SealMasterModel>().ImplementedMasters);

            // The client recommends an element against every one that a boss can have.
            foreach (var element in Enum.GetValues<UnitEnum.ELEMENT>().Where(element => element > UnitEnum.ELEMENT.None))
                Assert.NotEmpty(shared.Get<UnitMasterModel>().GetRecommendElement([element]));
        }
        finally
        {
            Log.Sink = sink;
        }
    }
}
