using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A cell of the picker, with the item's own picture or a unit's icon.</summary>
public sealed class DecorationListItemIconView : BaseView
{
    const float Margin = 8;

    readonly Card _card = new();
    readonly Image _image = new() { TakesHits = false, Enabled = false };
    readonly SealGroundView _ground = new();
    readonly Sticker _placeholder = Ui.Glyph(Sign.Seal, 72, Palette.Crease);
    readonly CustomButton _selectButton;
    string _assetName = "";

    public DecorationListItemIconView(Component badge)
    {
        _selectButton = Ui.Touchable(_card);
        this.Put(_card.Placed(static p => p.Stretch()).Put(_ground, _placeholder.Hidden(), _image)).Marked(badge);
        badge.Object.Parent!.Place.At(-14, -16);
    }

    public Observable<Unit> SelectButtonObservable => _selectButton.Clicked;

    public void SetIcon(Component icon)
    {
        icon.Place.Stretch(Margin, Margin, Margin, Margin);
        _card.Put(icon.With(new CanvasGroup { BlocksHits = false }));
    }

    /// <summary>Shows a blank seal until the picture has loaded. It stays if that fails.</summary>
    public async Task SetSeal(SealMaster seal)
    {
        (_placeholder.Object.Active, _ground.Size) = (true, Place.Size.X);
        await Task.WhenAll(SetPicture(seal.FrontName), _ground.Show(seal.FrontBGName));
    }

    /// <summary>Shows a picture as large as the cell allows, and releases the one before.</summary>
    public async Task SetPicture(string assetName)
    {
        _image.Enabled = false;
        ReleaseAsset(_assetName);
        _assetName = assetName;
        var picture = await LoadTextureAsset(assetName, cancellation: Gone);
        if (assetName != _assetName)
            ReleaseAsset(assetName);
        else if (picture is not null && !IsGone)
        {
            var (room, size) = (Place.Size - new System.Numerics.Vector2(2 * Margin), picture.Rect.Size);
            var scale = Math.Min(room.X / size.Width, room.Y / size.Height);
            (_image.Sprite, _image.Enabled, _placeholder.Object.Active) = (picture, true, false);
            _image.Sized(size.Width * scale, size.Height * scale);
        }
    }
}
