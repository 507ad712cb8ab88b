using Mirel.MVRP;
using Tarvo.Core;

namespace Tarvo.Shared;

/// <summary>
/// Plays downloaded animations during the change to a screen: an event's curtain, its logo on the first visit, or the way into a part of
/// the map.
/// </summary>
public abstract class PreTransitionTemplates : PreTransitionScript
{
    List<AddressableLoader.IDisposableAsset<ObjectTemplate>> _assets = [];

    /// <summary>Returns the names of the templates to play, from back to front.</summary>
    protected abstract IEnumerable<string> FindTemplates(SceneCodes prevSceneCode);

    /// <summary>Data for the animations of the event map.</summary>
    protected virtual object? DataObject => null;

    /// <summary>Called before the screen is shown, for work that has to be complete by then.</summary>
    protected virtual Task Prepare() => Task.CompletedTask;

    /// <summary>Called for each loaded template, for final changes such as the fader of a sound.</summary>
    protected virtual void OnLoaded(string name, ObjectTemplate template) { }

    public override async Task<PreTransitionData?> Run(SceneCodes prevSceneCode)
    {
        Release();
        var data = new PreTransitionData { SceneCode = DataObject is null ? prevSceneCode : SceneCode, DataObject = DataObject };
        foreach (var name in FindTemplates(prevSceneCode).Where(static name => name.Length > 0).ToArray())
            if (await Load(name) is { } template)
            {
                data.Prefabs.Add(template);
                OnLoaded(name, template);
            }
        await Prepare();
        return data;
    }

    /// <summary>Returns null if the load fails, since the screen can change without the animation.</summary>
    async Task<ObjectTemplate?> Load(string name)
    {
        try
        {
            if (await AddressableLoader.Load<ObjectTemplate>(name + AssetSuffix.Template, Gone) is not { } asset)
                return null;
            _assets.Add(asset);
            return asset.Value;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error);
            return null;
        }
    }

    void Release()
    {
        foreach (var asset in _assets)
            asset.Dispose();
        _assets = [];
    }

    protected override void OnDestroyed() => Release();
}
