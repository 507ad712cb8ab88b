using Mirel.MVRP;
using Tarvo.Core;

namespace Tarvo.Shared;

/// <summary>
/// Plays animations that come with the downloaded content over the change to a screen: an event's curtain, its logo on the first visit, the
/// way into a part of the map.
/// </summary>
public abstract class PreTransitionTemplates : PreTransitionScript
{
    List<AddressableLoader.IDisposableAsset<ObjectTemplate>> _assets = [];

    /// <summary>The names of the templates to play, in the order in which they lie over each other.</summary>
    protected abstract IEnumerable<string> FindTemplates(SceneCodes prevSceneCode);

    /// <summary>Handed to the animations of the event map.</summary>
    protected virtual object? DataObject => null;

    /// <summary>For what must be over before the screen is shown.</summary>
    protected virtual Task Prepare() => Task.CompletedTask;

    /// <summary>A last touch, such as the fader of a sound.</summary>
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

    /// <summary>They only adorn the change: without one it goes on.</summary>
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
