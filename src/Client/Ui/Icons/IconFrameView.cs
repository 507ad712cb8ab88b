using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A frame for a player's icon, either around a portrait or in a list to choose from.</summary>
public sealed class IconFrameView : BaseView
{
    public const float Size = 138;

    readonly Image _iconFrameImage = new();
    readonly Sticker _selectImage = SelectMark.Make();
    readonly CustomButton _button;
    readonly Signal<IconFrameDTO?> _clickIcon = new();
    IconFrameDTO? _currentIconFrame;
    IconFrameDTO? _selectIconFrame;
    CancellationTokenSource? _cts;
    IDisposable? _clicks;

    public IconFrameView()
    {
        _iconFrameImage.Place.Stretch();
        _button = Ui.Touchable(_iconFrameImage);
        _button.Enabled = _iconFrameImage.TakesHits = false;
        this.Put(_iconFrameImage, _selectImage.Hidden()).Sized(Size, Size);
    }

    public Observable<Unit> ButtonObservable => _button.Clicked;
    public Observable<IconFrameDTO?> ClickIconObservable => _clickIcon;

    /// <summary>Makes the frame react to clicks.</summary>
    public void Initialize()
    {
        _button.Enabled = _iconFrameImage.TakesHits = true;
        _clicks ??= _button.Clicked.Subscribe(_ => _clickIcon.Send(_currentIconFrame));
    }

    public void SetData(IconFrameDTO? iconFrame)
    {
        _currentIconFrame = iconFrame;
        _iconFrameImage.Enabled = iconFrame is not null;
        SetSelectImage(iconFrame is not null && iconFrame == _selectIconFrame);
        if (iconFrame is not null)
            Load(iconFrame.IconFrameMaster);
    }

    public void SetDataWithMaster(IconFrameMaster iconFrameMaster)
    {
        SetSelectImage(false);
        _iconFrameImage.Enabled = true;
        Load(iconFrameMaster);
    }

    public void SetSelectFrame(IconFrameDTO? selectFrame)
    {
        _selectIconFrame = selectFrame;
        SetSelectImage(selectFrame is not null && selectFrame == _currentIconFrame);
    }

    public void SetSelectImage(bool isActive) => _selectImage.Object.Active = isActive;

    void Load(IconFrameMaster master) =>
        SetImage(_iconFrameImage, master.AssetName, cancellation: Tasks.Renew(ref _cts, Gone).Token).Forget();
}
