using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A title that a player shows or may choose.</summary>
public sealed class TitleItemView : BaseView
{
    readonly Image _titleImage = new();
    readonly Sticker _selectImage = SelectMark.Make(40);
    readonly CustomButton _button;
    readonly Signal<TitleDTO?> _clickIcon = new();
    TitleDTO? _currentTitle;
    TitleDTO? _selectTitle;
    CancellationTokenSource? _cts;
    IDisposable? _clicks;

    public TitleItemView()
    {
        _titleImage.Place.Stretch();
        _button = Ui.Touchable(_titleImage);
        _button.Enabled = _titleImage.TakesHits = false;
        this.Put(_titleImage, _selectImage.Hidden()).Sized(420, 72);
    }

    public Observable<Unit> ButtonObservable => _button.Clicked;
    public Observable<TitleDTO?> ClickIconObservable => _clickIcon;

    /// <summary>Makes the title react to clicks.</summary>
    public void Initialize()
    {
        _button.Enabled = _titleImage.TakesHits = true;
        _clicks ??= _button.Clicked.Subscribe(_ => _clickIcon.Send(_currentTitle));
    }

    public void SetData(TitleDTO? title)
    {
        _currentTitle = title;
        if (title is null)
            return;
        SetSelectImage(title == _selectTitle);
        SetTitleImage(title.TitleMaster.AssetName);
    }

    public void SetSelectTitle(TitleDTO? title)
    {
        _selectTitle = title;
        SetSelectImage(title is not null && title == _currentTitle);
    }

    public void SetSelectImage(bool isActive) => _selectImage.Object.Active = isActive;

    /// <summary>Hides the picture if there is no name.</summary>
    public void SetTitleImage(string? assetName)
    {
        _titleImage.Enabled = !string.IsNullOrEmpty(assetName);
        if (_titleImage.Enabled)
            SetImage(_titleImage, assetName!, cancellation: Tasks.Renew(ref _cts, Gone).Token).Forget();
    }
}
