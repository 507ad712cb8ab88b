using SkiaSharp;
using Tarvo.Data.Container;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A unit's face with its level; pale if the unit has fallen.</summary>
public sealed class UnitFaceIconView : BaseView
{
    public const float Size = 120;

    [Inject]
    readonly TemplateColors _templateColors;

    [Inject]
    readonly UnitShareAssets _unitShareAssets;

    readonly Image _touchArea = new() { Color = SKColors.Transparent };
    readonly Image _faceIcon = new() { TakesHits = false };
    readonly Image _frameIcon = new() { TakesHits = false };
    readonly Label _levelText = Ui.Text(Type.Tag);
    readonly CustomButton _button;
    readonly Image[] _grayOutImages;

    public UnitFaceIconView()
    {
        _button = Ui.Touchable(_touchArea, CustomButton.SE_TYPE.SELECT_CHARA);
        _grayOutImages = [_faceIcon, _frameIcon];
        _touchArea.Place.Stretch();
        _frameIcon.Place.Stretch();
        _faceIcon.Place.Stretch(Size * .09f, Size * .09f, Size * .09f, Size * .09f);
        // Beside the face, most of which is covered by icons and stars.
        _levelText.Spot(Size + 8, 10, 66, 28);
        // The frame's heart is in front of the face.
        this.Put(_touchArea.Put(_faceIcon, _frameIcon, _levelText)).Sized(Size, Size);
    }

    public Observable<Unit> OnClickAsObservable => _button.Clicked;

    public async Task SetFaceIcon(string assetName, bool isAlive)
    {
        await SetImage(_faceIcon, assetName);
        var color = _templateColors.GetColor(isAlive ? "White" : "CharacterDeath");
        foreach (var image in _grayOutImages)
            image.Color = color;
    }

    public void SetFrameIcon(bool isBondMax) => _frameIcon.Sprite = _unitShareAssets.GetUnitFrameImage(isBondMax);

    public void SetLevel(int level) => _levelText.Text = $"Lv{level}";
}
