/*
 * Draws a seal as layers: glow, frame, ground, decoration, blank seal, picture, type icon, names
 * and a touch area. The constructor sizes them all from one number, and Initialize fills them for
 * a seal. The frame and icons are set at once, while the picture and the ground load in the
 * background after Initialize has returned. The view can be initialized again for another seal;
 * _assetPath tells which picture is still wanted.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

/// <summary>A seal's card as battles show it.</summary>
public sealed class SealView : BaseView
{
    [Inject]
    readonly SealShareAssets _sealShareAssets;

    readonly Image _frameImage = new() { TakesHits = false };
    readonly Image _typeDecorationImage = new() { TakesHits = false };
    readonly Image _sealImage = new() { TakesHits = false };
    readonly Image _typeIconImage = new() { TakesHits = false };
    readonly SealGroundView _ground = new();
    readonly Label _buffNameText = Ui.Text(Type.OnPicture with { Size = 26, LineSpacing = 6 });
    readonly Sticker _sealEffectObject = new(
        "battle seal glow",
        static (c, r) => c.DrawOval(r.Grow(8), Ink.Fill(Palette.Gold.Fade(.8f))),
        14
    );
    readonly Sticker _defaultSeal = new("battle blank seal", static (c, r) =>
        c.Sticker(Shape.Scallop(r.MidX, r.MidY, r.Width * .36f, r.Height * .36f, 12), Ink.Fill(Palette.Haze), 4, 2)
    );
    readonly CustomButton _button;
    /// <summary>
    /// The path of the picture asked for last, against which LoadFace checks a finished load.
    /// </summary>
    string _assetPath = "";

    public SealView(float size)
    {
        // The face is transparent and serves only as the button's touch area; the pictures
        // themselves take no hits.
        var (rim, face) = (size * .09f, new Image { Color = SKColors.Transparent });
        _button = Ui.Touchable(face);
        foreach (var part in (Component[])[_sealEffectObject, _frameImage, _typeDecorationImage, _defaultSeal, face])
            part.Place.Stretch();
        _ground.Place.Stretch(rim, rim, rim, rim);
        // Cuts the ground to a circle: with a rim of .09 on both sides it is .82 of the size wide,
        // and half of that is .41. For a size of 100, the ground is 82 wide and the radius 41.
        _ground.With(new ClipBox { Radius = size * .41f });
        _sealImage.Place.Stretch(rim * .4f, rim * .4f, rim * .4f, rim * .4f);
        _typeIconImage.Spot(-size * .02f, -size * .02f, size * .27f, size * .27f);
        _buffNameText.Place.Pin(.5f, 0).At(0, -70).Sized(size * 1.6f, 76);
        this.Put(
                _sealEffectObject.Hidden(),
                _frameImage,
                _ground,
                _typeDecorationImage,
                _defaultSeal,
                _sealImage,
                _typeIconImage,
                _buffNameText.Hidden(),
                face.Hidden()
            )
            .Sized(size, size);
    }

    public Observable<Unit> OnClickAsObservable => _button.Clicked;

    /// <param name="buffNames">The names of the seal's effects; null to hide them.</param>
    public void Initialize(BattleSealDTO sealDTO, IReadOnlyList<string>? buffNames, bool isPause)
    {
        _button.Object.Active = isPause;
        // Null decides here, not the count: an empty list still shows the glow, with no text below
        // it.
        _buffNameText.Object.Active = _sealEffectObject.Object.Active = buffNames is not null;
        _buffNameText.Text = string.Join('\n', buffNames ?? []);
        // Without master data, the pictures stay as they are; only the button, the glow and the
        // names have been updated by now.
        if (sealDTO.SealMaster is not { } master)
            return;
        UpdateFrame(master);
        LoadFace(master.FrontName).Forget();
        _ground.Show(master.FrontBGName).Forget();
    }

    /// <summary>
    /// The rarity chooses the frame, and the kind chooses both the icon and the decoration.
    /// </summary>
    void UpdateFrame(SealMaster master)
    {
        _frameImage.Sprite = _sealShareAssets.GetFrameSprite(master.Rarity);
        _typeIconImage.Sprite = _sealShareAssets.GetTypeIconSprite((int)master.Kind);
        _typeDecorationImage.Sprite = _sealShareAssets.GetTypeDecorationSprite((int)master.Kind);
    }

    /// <summary>Shows a blank seal until the picture has loaded. It stays if that fails.</summary>
    async Task LoadFace(string assetPath)
    {
        // Must be stored before the load is awaited. If A is asked for and then B, the field holds
        // B when A arrives, so A's picture is dropped and can't replace B's.
        _assetPath = assetPath;
        (_sealImage.Enabled, _defaultSeal.Enabled) = (false, true);
        // By now, the card may be for another seal.
        if (await LoadTextureAsset(assetPath, cancellation: Gone) is { } face && assetPath == _assetPath)
            (_sealImage.Sprite, _sealImage.Enabled, _defaultSeal.Enabled) = (face, true, false);
    }
}
