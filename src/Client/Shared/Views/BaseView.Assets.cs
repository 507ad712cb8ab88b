using SkiaSharp;
using Tarvo.Core;
using Tarvo.Shared;

namespace Tarvo.View;

// Loads pictures, sounds and templates by address, without the extension. Each asset is loaded once and kept until the view is destroyed.
public abstract partial class BaseView
{
    const string Picture = ".png";
    const string Atlas = ".spriteatlas";
    const string Sound = ".wav";
    const string Film = ".mp4";
    const string Template = AssetSuffix.Template;
    const int StandInAfterMilliSec = 100;

    static readonly Sprite _PRE_LOAD_SPRITE = new(Texture.Solid(SKColors.Transparent));
    static readonly Sprite _LOAD_ERROR_SPRITE = new(Texture.Solid(SKColors.Black.WithAlpha(128)));

    readonly Dictionary<string, AddressableLoader.IDisposableAsset<object>> _loadedAssets = new(StringComparer.Ordinal);
    readonly Dictionary<string, Task> _loadsUnderWay = new(StringComparer.Ordinal);
    readonly Dictionary<string, Sprite> _createdSprite = new(StringComparer.Ordinal);
    readonly Dictionary<Image, string> _wanted = [];
    readonly CancellationTokenSource _resourceLoadCancellationTokenSource = new();
    bool _isReleasedAtEnd;

    /// <summary>Tells the player that an asset couldn't be loaded. Set when the game starts, since views don't know the dialogs.</summary>
    public static Action ShowLoadError { get; set; } = static () => { };

    /// <summary>The first call for an address sets the pivot and the border. The default pivot is the lower left corner.</summary>
    public async Task<Sprite?> LoadTextureAsset(
        string address,
        SKPoint? pivot = null,
        Border? border = null,
        CancellationToken cancellation = default
    )
    {
        if (_createdSprite.TryGetValue(address, out var known))
            return known;
        if (await LoadCached<Texture>(address, Picture, cancellation) is not { } texture)
            return null;
        if (_createdSprite.TryGetValue(address, out known))
            return known;
        return _createdSprite[address] = new Sprite(texture)
        {
            Pivot = pivot ?? new SKPoint(0, 0),
            Border = border ?? new Border(0, 0, 1, 1),
        };
    }

    public Task<SpriteAtlas?> LoadAtlasAsset(string address) => LoadCached<SpriteAtlas>(address, Atlas);

    public Task<AudioClip?> LoadAudioAsset(string address) => LoadCached<AudioClip>(address, Sound);

    public Task<VideoClip?> LoadMovieAsset(string address) => LoadCached<VideoClip>(address, Film);

    public Task<ObjectTemplate?> LoadPrefabAsset(string address, CancellationToken cancellation = default) =>
        LoadCached<ObjectTemplate>(address, Template, cancellation);

    /// <summary>Loads the template of an animated figure.</summary>
    public Task<ObjectTemplate?> LoadSpriteAnimationAsset(string address, CancellationToken cancellation = default) =>
        LoadPrefabAsset(address, cancellation);

    /// <summary>The address includes the extension. The caller owns the asset.</summary>
    public Task<AddressableLoader.IDisposableAsset<object>?> LoadSceneRequiresAsset(string address) =>
        LoadAssetWrap(address, AddressableLoader.LoadAny(address, _resourceLoadCancellationTokenSource.Token));

    public async Task<bool> CheckAsset<T>(string asset, CancellationToken cancellation = default)
        where T : class
    {
        var token = Choose(cancellation);
        var extension =
            typeof(T) == typeof(ObjectTemplate) ? Template
            : typeof(T) == typeof(AudioClip) ? Sound
            : typeof(T) == typeof(VideoClip) ? Film
            : typeof(T) == typeof(SpriteAtlas) ? Atlas
            : typeof(T) == typeof(Sprite) || typeof(T) == typeof(Texture) ? Picture
            : "";
        return !token.IsCancellationRequested && await AddressableLoader.ExistsAsset<T>(asset + extension, token);
    }

    /// <summary>Shows a picture once it has loaded, or a dark one if it can't be loaded.</summary>
    /// <param name="isDefault">Whether to keep what the image shows until then, instead of clearing it.</param>
    public async Task SetImage(
        Image image,
        string assetName,
        bool isDefault = false,
        SKPoint? pivot = null,
        Border? border = null,
        CancellationToken cancellation = default
    )
    {
        var token = cancellation.CanBeCanceled ? cancellation : Gone;
        if (!isDefault)
            image.Sprite = _PRE_LOAD_SPRITE;
        _wanted[image] = assetName;
        var loading = LoadTextureAsset(assetName, pivot, border, token);
        if (!isDefault && !loading.IsCompleted)
            StandInWhile(image, loading).Forget();
        var sprite = await loading;
        // A recycled cell may want another picture by now. That one stays, whichever loads first.
        if (token.IsCancellationRequested || _wanted[image] != assetName)
            return;
        if (sprite is null)
            Log.Error("SetImage is NULL, " + Object.Name + "/" + image.Object.Name + " [" + assetName + "]");
        image.Sprite = sprite ?? _LOAD_ERROR_SPRITE;
    }

    /// <summary>Shows a placeholder, but only if loading is slow: most pictures are ready in a moment.</summary>
    static async Task StandInWhile(Image image, Task loading)
    {
        await Wait.Delay(StandInAfterMilliSec, unscaled: true, token: image.Gone);
        if (loading.IsCompleted || image.Sprite != _PRE_LOAD_SPRITE || !StandIn.Suits(image.Place))
            return;
        var standIn = new StandIn();
        image.Put(standIn);
        standIn.Object.SetFirst();
        await Wait.Until(() => loading.IsCompleted || image.Sprite != _PRE_LOAD_SPRITE, image.Gone);
        standIn.Object.Destroy();
    }

    CancellationToken Choose(CancellationToken given) => given.CanBeCanceled ? given : _resourceLoadCancellationTokenSource.Token;

    async Task<T?> LoadCached<T>(string address, string extension, CancellationToken cancellation = default)
        where T : class
    {
        // Wait for a running request for the same address, which loads the same asset.
        while (_loadsUnderWay.TryGetValue(address, out var underWay))
            await underWay;
        if (_loadedAssets.TryGetValue(address, out var held))
            return held.Value as T;
        var load = LoadAssetWrap(address + extension, AddressableLoader.Load<T>(address + extension, Choose(cancellation)));
        _loadsUnderWay[address] = load;
        var asset = await load;
        _loadsUnderWay.Remove(address);
        if (asset is null)
            return null;
        AddAsset(address, asset);
        return asset.Value;
    }

    static Task<AddressableLoader.IDisposableAsset<T>?> LoadAssetWrap<T>(string address, Task<AddressableLoader.IDisposableAsset<T>?> load)
        where T : class => AssetLoads.OrTell(address, load, ShowLoadError);

    /// <summary>Keeps an asset until the view is destroyed. A second one with the same name is released at once.</summary>
    public void AddAsset(string assetName, AddressableLoader.IDisposableAsset<object> handle)
    {
        if (IsGone || (!_loadedAssets.TryAdd(assetName, handle) && _loadedAssets[assetName] != handle))
            handle.Dispose();
        else if (!_isReleasedAtEnd)
        {
            // A view that has never been active is destroyed without OnDestroyed.
            _isReleasedAtEnd = true;
            Gone.Register(ReleaseAssets);
        }
    }

    public void ReleaseAsset(string assetName)
    {
        _createdSprite.Remove(assetName);
        if (_loadedAssets.Remove(assetName, out var handle))
            handle.Dispose();
    }

    public void ReleaseSpriteAnimationAsset(string assetName) => ReleaseAsset(assetName);

    public void ReleaseAssets()
    {
        _createdSprite.Clear();
        foreach (var handle in _loadedAssets.Values)
            handle.Dispose();
        _loadedAssets.Clear();
    }
}
