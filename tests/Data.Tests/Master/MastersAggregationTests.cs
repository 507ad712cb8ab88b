/*
 * Feeds JSON texts to MastersAggregationModel and checks which models hold the rows afterwards.
 * Shared stands in for the container: it creates one object per type, keeps it in _shared and
 * passes itself to SharedAttribute.Fill to supply that object's dependencies. The tests fetch
 * single models through Shared too, and so see the instances that Setup has filled.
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

    readonly Dictionary<Type, object> _shared = [];
    readonly MastersAggregationModel _masters;

    public MastersAggregationTests() => _masters = (MastersAggregationModel)Shared(typeof(MastersAggregationModel));

    /// <summary>
    /// Any interface leads to Outside, which is stored under its own type. Both interfaces
    /// therefore share one object, and its tables are counted once without a Distinct.
    /// </summary>
    object Shared(Type type)
    {
        if (type.IsInterface)
            type = typeof(Outside);
        if (!_shared.TryGetValue(type, out var made))
        {
            // The object is stored before Fill runs. Two models that need each other would
            // otherwise create new objects without end.
            _shared.Add(type, made = Activator.CreateInstance(type)!);
            SharedAttribute.Fill(made, Shared);
        }
        return made;
    }

    /// <summary>A table that is handed to a model which does not know it would vanish without a word.</summary>
    [Fact]
    public void EveryTableReachesAModelThatKeepsIt()
    {
        using var world = new World();
        var keys = RecordJson.Options.GetTypeInfo(typeof(MastersAggregationModel.Aggregation)).Properties.Select(p => p.Name).ToList();
        // Builds one object with a one-row array for each key, such as
        // {"unit_masters":[{"code":"0001"}],…}. With $$ two braces open an insertion, so the third
        // one is the literal brace of the JSON.
        _masters.Setup($$"""{{{string.Join(',', keys.Select(key => $$"""
            "{{key}}":[{"code":"0001"}]
            """))}}}""");
        _masters.CreateMasterDic();

        Assert.Equal(154, keys.Count);
        // A table that no model keeps would bring this count below the number of keys.
        Assert.Equal(154, _shared.Values.OfType<MasterModel>().SelectMany(Tables).Count(HasArrived));
        Assert.Empty(world.Lines);

        static IEnumerable<object> Tables(MasterModel model) =>
            (
                (IDictionary)typeof(MasterModel).GetField("_tables", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(model)!
            ).Values.Cast<object>();
        // Row types differ from table to table, so the property is read by reflection. TagMaster
        // only completes the type for nameof, which yields the bare name.
        static bool HasArrived(object table) =>
            (bool)table.GetType().GetProperty(nameof(MasterTable<TagMaster>.HasArrived))!.GetValue(table)!;
    }

    [Fact]
    public void ALaterFileReplacesItsTablesAndLeavesTheOthers()
    {
        _masters.Setup("""{"unit_masters":[{"code":"u1"}],"tag_masters":[{"code":"t1"}],"reverse_lookup_masters":[{"item_code":"i"}]}""");
        _masters.Setup("""{"unit_masters":[{"code":"u2"}],"tag_masters":[]}""");
        Assert.Throws<JsonException>(() => _masters.Setup("""{"unit_masters":[{"code":"u3"}],"tag_masters":[{"code":"""));

        Assert.Equal(["u2"], ((UnitMasterModel)Shared(typeof(UnitMasterModel))).UnitMasters.Select(r => r.Code));
        Assert.Equal(["t1"], ((TagMasterModel)Shared(typeof(TagMasterModel))).TagMasters.Select(r => r.Code));
        Assert.NotNull(((ReverseLookupMasterModel)Shared(typeof(ReverseLookupMasterModel))).GetQuestInfoMastersByItemCode("i"));
    }
}
