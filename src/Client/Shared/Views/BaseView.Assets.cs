using SkiaSharp;
using Tarvo.Core;
using Tarvo.Shared;

namespace Tarvo.View;

// Pictures, sounds and templates by address. Addresses come without extension; each is loaded once and held until the view is gone.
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

    /// <summary>Tells the player that something couldn't be loaded; the dialogs put themselves in here.</summary>
    public static Action ShowLoadError { get; set; } = static () => { };

    /// <summary>The first call for an address decides about pivot and border; the pivot is the lower left corner unless given.</summary>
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

    /// <summary>The template of a live figure.</summary>
    public Task<ObjectTemplate?> LoadSpriteAnimationAsset(string address, CancellationToken cancellation = default) =>
        LoadPrefabAsset(address, cancellation);

    /// <summary>Takes the address with its extension; the caller owns what it gets.</summary>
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

    /// <summary>Shows a picture as soon as it is there, and a dark one when there is none.</summary>
    /// <param name="isDefault">Keeps what the image shows until then, instead of clearing it.</param>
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
        // A cell that has scrolled on shows its newer picture, whichever came first.
        if (token.IsCancellationRequested || _wanted[image] != assetName)
            return;
        if (sprite is null)
            Log.Error("SetImage is NULL, " + Object.Name + "/" + image.Object.Name + " [" + assetName + "]");
        image.Sprite = sprite ?? _LOAD_ERROR_SPRITE;
    }

    /// <summary>Most pictures are there in a moment; only a slow one leaves a hole that needs filling.</summary>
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
        // Another request for the same address meanwhile gets the same asset.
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

    /// <summary>Keeps an asset until the view is gone. A second one of the same name is given back at once.</summary>
    public void AddAsset(string assetName, AddressableLoader.IDisposableAsset<object> handle)
    {
        if (IsGone || (!_loadedAssets.TryAdd(assetName, handle) && _loadedAssets[assetName] != handle))
            handle.Dispose();
        else if (!_isReleasedAtEnd)
        {
            // A view that never came to be seen ends without OnDestroyed.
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
