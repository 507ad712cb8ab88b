using SkiaSharp;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

/// <summary>
/// A picture or an animated landscape behind the gachas. Black while it loads, and the desk before any is selected. Backgrounds that were
/// shown once appear again without loading.
/// </summary>
public sealed class GachaBGView : BaseView
{
    readonly Sticker _desk = Ui.Desk();
    readonly Image _bgImage = new() { TakesHits = false };
    readonly Sprite _blackPlate = new(Texture.Solid(SKColors.Black));
    readonly Dictionary<string, object> _bgDic = new(StringComparer.Ordinal);
    SceneObject? _bgObject;
    CancellationTokenSource? _cancellationToken;

    public GachaBGView()
    {
        Place.Stretch();
        _bgImage.Place.Stretch();
        // Darken the background, so that the gacha stands out.
        var shade = Ui.Shade();
        shade.TakesHits = false;
        shade.Color = shade.Color.WithAlpha(.42f);
        shade.Place.Stretch();
        this.Put(_desk, _bgImage.Hidden(), shade);
    }

    public void SetBG(string? assetName)
    {
        (_desk.Object.Active, _bgImage.Object.Active) = (false, true);
        var token = Tasks.Renew(ref _cancellationToken, Gone).Token;
        if (string.IsNullOrEmpty(assetName))
            Reset();
        else if (assetName.EndsWith(AssetSuffix.Template, StringComparison.Ordinal))
            LoadPrefab(assetName.Replace(AssetSuffix.Template, "", StringComparison.Ordinal), token).Forget();
        else
            LoadImage(assetName, token).Forget();
    }

    /// <summary>Loads the backgrounds of all gachas in advance, so that they appear at once when the player selects another one.</summary>
    public async Task FetchAhead(IReadOnlyList<string> assetNames)
    {
        // Stop at the first failure: without a connection, one message is enough.
        foreach (var name in assetNames.Where(static name => !name.EndsWith(AssetSuffix.Template, StringComparison.Ordinal)))
            if (Gone.IsCancellationRequested || await LoadTextureAsset(name, cancellation: Gone) is null)
                return;
    }

    void Reset()
    {
        _bgObject?.Destroy();
        _bgObject = null;
        _bgImage.Sprite = _blackPlate;
    }

    async Task LoadImage(string name, CancellationToken token)
    {
        Reset();
        if (_bgDic.GetValueOrDefault(name) is Sprite known)
        {
            _bgImage.Sprite = known;
            return;
        }
        await SetImage(_bgImage, name, isDefault: true, cancellation: token);
        if (!token.IsCancellationRequested && _bgImage.Sprite is { } sprite)
            _bgDic[name] = sprite;
    }

    async Task LoadPrefab(string name, CancellationToken token)
    {
        if (_bgObject?.Name == name)
            return;
        Reset();
        if (_bgDic.GetValueOrDefault(name) is not ObjectTemplate template)
        {
            var loaded = await LoadPrefabAsset(name, token);
            if (loaded is null || token.IsCancellationRequested)
                return;
            _bgDic[name] = template = loaded;
        }
        _bgObject = vInstantiate(template, Object);
        _bgObject.Name = name;
        _bgObject.Place.LocalPosition = default;
        _bgObject.Place.LocalScale = new(1);
        _bgObject.SiblingIndex = _bgImage.Object.SiblingIndex + 1;
    }
}
