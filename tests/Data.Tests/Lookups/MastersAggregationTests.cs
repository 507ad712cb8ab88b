/*
 * Checks how MastersAggregationModel.Setup spreads the tables of one JSON text over the models
 * that keep them. The constructor registers an Outside object for two interfaces and gets the
 * aggregation model from _shared. The tests later ask the same _shared for single models, so they
 * read the instances that Setup has filled. xUnit creates the class anew for each test, so no
 * table carries over.
 */
using System.Collections;
using System.Reflection;
using System.Text.Json;
using Tarvo.Data.Json;
using Tarvo.Data.Master;
using Tarvo.Model.Master;

namespace Tarvo.Data.Tests.Master;

public sealed class MastersAggregationTests
{
    sealed class Outside : MasterModel, ISeenLoginMovies, ITutorialMasterSetter
    {
        public Outside()
        {
            Table<TutorialNavigatorMaster>();
            Table<TutorialNavigatorSceneMaster>();
            Table<TutorialSceneDataMaster>();
        }

        public bool Contains(string code) => false;
    }

    readonly SharedObjects _shared = new();
    readonly MastersAggregationModel _masters;

    public MastersAggregationTests()
    {
        // One object answers for both interfaces, so the count of arrived tables needs Distinct to
        // take its three tables only once.
        var outside = new Outside();
        _shared.Use<ISeenLoginMovies>(outside);
        _shared.Use<ITutorialMasterSetter>(outside);
        _masters = _shared.Get<MastersAggregationModel>();
    }

    /// <summary>A model that doesn't know a table drops it silently.</summary>
    [Fact]
    public void Every_table_reaches_a_model_that_keeps_it()
    {
        using var world = new World();
        var keys = RecordJson.Options.GetTypeInfo(typeof(MastersAggregationModel.Aggregation)).Properties.Select(p => p.Name).ToList();
        _masters.Setup($$"""{{{string.Join(',', keys.Select(key => $$"""
            "{{key}}":[{"code":"0001"}]
            """))}}}""");
        _masters.CreateMasterDic();

        Assert.Equal(154, keys.Count);
        Assert.Equal(154, _shared.All.OfType<MasterModel>().Distinct().SelectMany(Tables).Count(HasArrived));
        Assert.Empty(world.Lines);

        static IEnumerable<object> Tables(MasterModel model) =>
            (
                (IDictionary)typeof(MasterModel).GetField("_tables", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(model)!
            ).Values.Cast<object>();
        static bool HasArrived(object table) =>
            (bool)table.GetType().GetProperty(nameof(MasterTable<TagMaster>.HasArrived))!.GetValue(table)!;
    }

    [Fact]
    public void A_later_file_replaces_its_tables_and_leaves_the_others()
    {
        _masters.Setup("""{"unit_masters":[{"code":"u1"}],"tag_masters":[{"code":"t1"}],"reverse_lookup_masters":[{"item_code":"i"}]}""");
        _masters.Setup("""{"unit_masters":[{"code":"u2"}],"tag_masters":[]}""");
        // The text breaks off in tag_masters, after a complete unit_masters. That u2 still stands
        // afterwards shows that Setup hands out no table before the whole text has been read.
        Assert.Throws<JsonException>(() => _masters.Setup("""{"unit_masters":[{"code":"u3"}],"tag_masters":[{"code":"""));

        Assert.Equal(["u2"], _shared.Get<UnitMasterModel>().UnitMasters.Select(r => r.Code));
        // The empty tag_masters array in the second text did not clear the table, so t1 is still
        // there.
        Assert.Equal(["t1"], _shared.Get<TagMasterModel>().TagMasters.Select(r => r.Code));
        Assert.NotNull(_shared.Get<ReverseLookupMasterModel>().GetQuestInfoMastersByItemCode("i"));
    }
}
