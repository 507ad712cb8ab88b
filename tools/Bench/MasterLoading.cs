/*
 * Compares filling the master models and their dictionaries with merely deserializing the same
 * bytes. WorldFile builds those bytes from the server's content classes, and the benchmark of the
 * lists uses it too. Run alternates the two sides for 15 rounds, Time averages 20 calls in each,
 * and the medians of the rounds form the ratio.
 */
using System.Diagnostics;
using System.Text.Json;
using Microsoft.Extensions.DependencyInjection;
using Tarvo.Data;
using Tarvo.Data.Json;
using Tarvo.Model.Master;
using Tarvo.Server.Content;

namespace Tarvo.Bench;

/// <summary>Loading the sample world's tables into all lookups, compared with only reading them.</summary>
static class MasterLoading
{
    const int Rounds = 15;
    const int Times = 20;

    // Rows that stay alive cost more than garbage, so both sides keep them.
    static object? _kept;

    sealed class Outside : MasterModel, ISeenLoginMovies, ITutorialMasterSetter
    {
        public bool Contains(string code) => false;
    }

    public static Ratio Run()
    {
        var json = WorldFile();
        var shared = new SharedObjects();
        // Both interfaces are registered before the aggregation model is requested from the shared
        // objects.
        shared.Use<ISeenLoginMovies>(new Outside());
        shared.Use<ITutorialMasterSetter>(new Outside());
        var masters = shared.Get<MastersAggregationModel>();

        var reading = new List<double>();
        var loading = new List<double>();
        for (var round = 0; round < Rounds; round++)
        {
            reading.Add(Time(() => _kept = RecordJson.Read<MastersAggregationModel.Aggregation>(json)));
            loading.Add(
                Time(() =>
                {
                    // Setup takes the bytes and must come before CreateMasterDic; the time of both
                    // counts as loading.
                    masters.Setup(json);
                    masters.CreateMasterDic();
                })
            );
        }
        var (read, load) = (Turns.Middle(reading), Turns.Middle(loading));
        return new(
            "loading the master files / reading them",
            load / read,
            1.5,
            $"{load:0.0} ms, {read:0.0} ms for {json.Length / 1e6:0.0} MB"
        );
    }

    static double Time(Action action)
    {
        // Collecting first keeps garbage from the other side's turn out of this side's time.
        GC.Collect();
        var watch = Stopwatch.StartNew();
        for (var i = 0; i < Times; i++)
            action();
        return watch.Elapsed.TotalMilliseconds / Times;
    }

    /// <summary>All tables of the sample world as one document.</summary>
    public static byte[] WorldFile()
    {
        var services = new ServiceCollection();
        // Each class of the content assembly that implements IContent is registered, so new
        // content joins the document without a change here.
        foreach (var type in typeof(IContent).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(IContent))))
            services.AddSingleton(typeof(IContent), type);
        using var provider = services.BuildServiceProvider();
        var world = new GameWorld(provider.GetServices<IContent>(), DateTimeOffset.Now);
        // The document is one object with a property per table name. It is written with the
        // options of RecordJson, whose Read takes it in again.
        return JsonSerializer.SerializeToUtf8Bytes(TableNames.InFiles.ToDictionary(name => name, world.Table), RecordJson.Options);
    }
}
