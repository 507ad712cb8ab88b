using Mirel.MVRP.Data;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>
/// Everything that the gallery can draw, by name. A feature lists its screens and dialogs, with sample data, in a class of its own
/// that is an <see cref="ISampleSource"/>.
/// </summary>
public static class Samples
{
    public const double UsualMoment = .6;

    static readonly SortedDictionary<string, Func<SceneObject>> _all = new(StringComparer.Ordinal);
    static readonly Dictionary<string, double> _moments = [];

    public static IEnumerable<string> Names => _all.Keys;

    /// <param name="name">For the command line: lower-case letters and hyphens.</param>
    /// <param name="make">
    /// Called on a running stage. The object is put on a full screen, and includes its own background if it needs one.
    /// </param>
    public static void Add(string name, Func<SceneObject> make)
    {
        if (!_all.TryAdd(name, make))
            throw new ArgumentException($"There are two samples named {name}.");
    }

    /// <summary>Adds a sample that plays for some seconds before it is drawn.</summary>
    public static void Add(string name, double moment, Func<SceneObject> make)
    {
        Add(name, make);
        _moments[name] = moment;
    }

    /// <summary>After how many seconds the sample is drawn.</summary>
    public static double MomentOf(string name) => _moments.GetValueOrDefault(name, UsualMoment);

    /// <summary>Adds a dialog as the player sees it: opened over a screen by the scene's manager, with this data.</summary>
    public static void AddDialog(string name, ObjectTemplate template, DialogData? data = null, double moment = UsualMoment) =>
        Add(name, moment, () => Ui.Layer("Under", Ui.Backdrop(Land.Meadow, 5), new DialogSample(template, data)));

    sealed class DialogSample(ObjectTemplate template, DialogData? data) : Component
    {
        [Inject]
        public void Setup(DialogManager dialogManager)
        {
            Example.SetTables();
            dialogManager.Show(data, template).Forget();
        }
    }

    /// <summary>A template for the sample; null when the name is unknown.</summary>
    public static ObjectTemplate? Find(string name) => _all.TryGetValue(name, out var make) ? new ObjectTemplate(name, make) : null;

    /// <summary>Lets every source of this assembly add its samples.</summary>
    public static void Gather()
    {
        if (_all.Count > 0)
            return;
        foreach (var type in typeof(Samples).Assembly.GetTypes())
            if (type is { IsClass: true, IsAbstract: false } && typeof(ISampleSource).IsAssignableFrom(type))
                ((ISampleSource)Activator.CreateInstance(type, nonPublic: true)!).AddSamples();
    }
}
