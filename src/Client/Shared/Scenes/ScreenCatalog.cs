using System.Runtime.CompilerServices;
using Mirel.MVRP;

namespace Tarvo.Shared;

/// <summary>
/// Connects the features. Each registers its screens, dialogs, pop-ups and services in its <see cref="IScreenSource"/>; all others find
/// them here and never name the feature. Each stage has one catalog, and nothing can be registered twice.
/// </summary>
public sealed class ScreenCatalog
{
    // A key's type tells what kind of entry it is.
    readonly Dictionary<object, object> _entries = [];

    public static ScreenCatalog Current => Stage.Current.Shared.Get<ScreenCatalog>();

    // --- registration

    public ScreenPlan Screen(SceneCodes code, params ReadOnlySpan<ObjectTemplate> userInterface)
    {
        var plan = new ScreenPlan(code, userInterface.ToArray());
        Add(code, plan);
        return plan;
    }

    /// <param name="slot">One of <see cref="SharedDialogs"/>.</param>
    public void Dialog(ObjectTemplate slot, ObjectTemplate template) => Add(slot, template);

    /// <param name="slot">One of <see cref="SharedParts"/>.</param>
    public void Part(ObjectTemplate slot, ObjectTemplate template) => Add(slot, template);

    /// <summary>Registers the dialog for one kind of pop-up on the home screen.</summary>
    public void Popup(HomePopupDTO.PopupKindEnum kind, ObjectTemplate template) => Add(kind, template);

    /// <summary>Registers a feature's model under an interface that a lower folder declares.</summary>
    public void Service<TService, TModel>()
        where TService : class
        where TModel : class, TService => Add(typeof(TService), (Func<TService>)(static () => Stage.Current.Shared.Get<TModel>()));

    internal void Add(object key, object entry)
    {
        if (!_entries.TryAdd(key, entry))
            throw new ArgumentException($"{(key as ObjectTemplate)?.Name ?? key} was registered twice.");
    }

    /// <summary>For tests that replace an entry of a feature with a stand-in.</summary>
    public void Replace(object key, object entry) => _entries[key] = entry;

    // --- lookup

    public ObjectTemplate? PopupOf(HomePopupDTO.PopupKindEnum kind) => Find<ObjectTemplate>(kind);

    public TService Get<TService>()
        where TService : class =>
        Find<Func<TService>>(typeof(TService))?.Invoke() ?? throw new InvalidOperationException($"Nobody offers {typeof(TService).Name}.");

    public T? Find<T>(object key)
        where T : class => (T?)_entries.GetValueOrDefault(key);

    public ScreenPlan? PlanOf(SceneCodes code) => Find<ScreenPlan>(code);

    internal IEnumerable<ScreenPlan> Plans => _entries.Values.OfType<ScreenPlan>();

    /// <summary>Screens without their own <see cref="IBackData"/> use the one that is registered as a service.</summary>
    internal IBackData BackOf(SceneCodes code) => PlanOf(code)?.BackData ?? Get<IBackData>();

    /// <summary>Creates a template that looks up the registered one each time it is copied.</summary>
    internal static ObjectTemplate Slot([CallerMemberName] string name = "")
    {
        ObjectTemplate? slot = null;
        return slot = new(name, () =>
            (Current.Find<ObjectTemplate>(slot!) ?? throw new InvalidOperationException($"Nobody has registered {name}.")).Make()
        );
    }
}
