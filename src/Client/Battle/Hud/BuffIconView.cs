/*
 * Shows a buff's icon from an atlas, with the stack count in the corner. Initialize stores the
 * icon's name and loads it if the view has been created; otherwise, OnCreated does so later.
 * Loaded sprites go into a static cache that all icons share, which is set up by
 * InitializeBuffIconSprites and dropped by ClearBuffIconSprites.
 */
namespace Tarvo.View.Battle;

/// <summary>A buff's icon, with its number of stacks.</summary>
public sealed class BuffIconView : BaseView
{
    const string AtlasName = "buff_icon_atlas";
    const float SmallestCount = 20;

    /// <summary>An atlas creates a new sprite for each request, so the icons are cached until the battle is over.</summary>
    static Dictionary<string, Sprite?>? _buffIconSprites;

    readonly Image _image = new() { TakesHits = false };
    readonly Label _stackCountText;
    bool _isAwaken;
    string _buffIconName = "";

    public BuffIconView()
        : this(30) { }

    public BuffIconView(float size)
    {
        // The count takes 60% of the icon's size but at least 20: an icon of 30 would give 18 and
        // gets 20, while one of 52 gets 31.2.
        var countSize = Math.Max(size * .6f, SmallestCount);
        _stackCountText = Ui.Text(Type.OnPicture with { Size = countSize, Shrink = false }, align: TextAlign.MiddleRight);
        _image.Place.Stretch();
        _stackCountText.Place.Pin(1, 0).At(size * .12f, -size * .1f).Sized(size, countSize);
        this.Put(_image, _stackCountText.Hidden()).Sized(size, size);
    }

    protected override void OnCreated()
    {
        _isAwaken = true;
        if (_buffIconName.Length > 0)
            LoadAsset(_buffIconName).Forget();
    }

    public async Task Initialize(BuffViewData buffViewData, int stackCount)
    {
        // A single stack shows no number; the count appears from 2 on.
        _stackCountText.Object.Active = stackCount > 1;
        _stackCountText.Text = $"{stackCount}";
        _buffIconName = buffViewData.IconName;
        if (_isAwaken)
            await LoadAsset(_buffIconName);
    }

    async Task LoadAsset(string assetName)
    {
        // A cached null counts as found, so an icon that the atlas lacks is not requested again.
        if (!TryGetBuffIconSprite(assetName, out var sprite))
        {
            // There is no atlas if the view was destroyed meanwhile. Don't cache that as a missing sprite.
            if (await LoadAtlasAsset(AtlasName) is not { } atlas || IsGone)
                return;
            sprite = AddBuffIconSprite(assetName, atlas.GetSprite(assetName));
        }
        // Initialize may have set another icon while the atlas was loading. The late sprite stays
        // in the cache but must not replace the newer one.
        if (assetName != _buffIconName)
            return;
        _image.Sprite = sprite;
        _image.Enabled = sprite is not null;
    }

    public static void InitializeBuffIconSprites() => _buffIconSprites = [];

    public static void ClearBuffIconSprites() => _buffIconSprites = null;

    static Sprite? AddBuffIconSprite(string key, Sprite? sprite)
    {
        _buffIconSprites ??= [];
        // Two icons with the same name can both miss the cache while the atlas loads. The first
        // sprite stored wins, and both views get that one.
        _buffIconSprites.TryAdd(key, sprite);
        return _buffIconSprites[key];
    }

    static bool TryGetBuffIconSprite(string key, out Sprite? sprite)
    {
        sprite = null;
        return _buffIconSprites?.TryGetValue(key, out sprite) ?? false;
    }
}
