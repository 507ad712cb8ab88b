/*
 * Base for pictures of a choice that can be clicked and marked as selected. Subclasses call Set
 * with the item and its asset name, and Select with the chosen item; either order works, since
 * both update the mark. Clicks are reported only after Initialize.
 */
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A picture of the player's choice, either on display or in a list to choose from.</summary>
public abstract class ChoiceView<T> : BaseView
    where T : class
{
    readonly Image _picture = new();
    readonly Sticker _selectImage;
    readonly CustomButton _button;
    readonly Signal<T?> _clickIcon = new();
    T? _current;
    T? _selected;
    CancellationTokenSource? _cts;
    IDisposable? _clicks;

    protected ChoiceView(float width, float height, float markSize)
    {
        _picture.Place.Stretch();
        _button = Ui.Touchable(_picture);
        // Starts for display only; Initialize turns both on.
        _button.Enabled = _picture.TakesHits = false;
        _selectImage = SelectMark.Make(markSize);
        this.Put(_picture, _selectImage.Hidden()).Sized(width, height);
    }

    public Observable<Unit> ButtonObservable => _button.Clicked;
    public Observable<T?> ClickIconObservable => _clickIcon;

    /// <summary>Makes the picture react to clicks.</summary>
    public void Initialize()
    {
        _button.Enabled = _picture.TakesHits = true;
        // Subscribes once even if called again. The lambda reads _current at the click, so it
        // reports the item set last.
        _clicks ??= _button.Clicked.Subscribe(_ => _clickIcon.Send(_current));
    }

    public void SetSelectImage(bool isActive) => _selectImage.Object.Active = isActive;

    protected void Set(T? current, string? assetName)
    {
        _current = current;
        MarkSelected();
        Show(assetName);
    }

    protected void Select(T? selected)
    {
        _selected = selected;
        MarkSelected();
    }

    /// <summary>Hides the picture if there is no name.</summary>
    protected void Show(string? assetName)
    {
        _picture.Enabled = !string.IsNullOrEmpty(assetName);
        // Renewing the token cancels the previous load, so a slow older picture can't replace a
        // newer one.
        if (_picture.Enabled)
            SetImage(_picture, assetName!, cancellation: Tasks.Renew(ref _cts, Gone).Token).Forget();
    }

    /// <summary>
    /// Two nulls don't count as a match. For a T known only as a class, == compares references, so
    /// an equal copy isn't marked.
    /// </summary>
    void MarkSelected() => SetSelectImage(_current is not null && _current == _selected);
}
