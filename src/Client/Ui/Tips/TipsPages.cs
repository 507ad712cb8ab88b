using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A panel with one picture per page, arrows at its sides and, below it, the page number or finally the close button.</summary>
sealed class TipsPages : Component
{
    const float Wide = 1280;
    const float High = 720;

    readonly SceneObject _pageNumberObject;
    readonly Label _pageNumberText = Ui.Text(Type.Small);
    readonly Label _text = Ui.Text(Type.OnPicture with { Size = 40, Wrap = true, LineSpacing = 20 });

    /// <summary>Turns to the next page when the player clicks the page itself.</summary>
    readonly CustomButton _sheetButton = new()
    {
        SeTypeValue = CustomButton.SE_TYPE.SELECT,
        NotInteractableSETypeValue = CustomButton.SE_TYPE.NONE,
    };

    public TipsPages()
    {
        Picture.Place.Stretch();
        _text.Place.Stretch(80, 60, 80, 60);
        _pageNumberObject = _pageNumberText;
        (CloseButton.SeTypeValue, LeftButton.SeTypeValue, RightButton.SeTypeValue) = (
            CustomButton.SE_TYPE.CLOSE,
            CustomButton.SE_TYPE.SELECT,
            CustomButton.SE_TYPE.SELECT
        );
        LeftButton.Place.Pin(0, .5f).At(-44, 40);
        RightButton.Place.Pin(1, .5f).At(44, 40);
        CloseButton.Place.Pin(.5f, 0).At(0, 30).Sized(340, 96);
        _pageNumberText.Place.Pin(.5f, 0).At(0, 50).Sized(300, 56);
        var sheet = Ui.Window(26, Picture, _text);
        sheet.TakesHits = true;
        sheet.Object.Add(_sheetButton);
        this.Put(
            Ui.Panel(null, sheet.Spot(36, 36, Wide, High), _pageNumberText, CloseButton, LeftButton, RightButton).Placed(p => p.Stretch())
        );
        Place.Sized(Wide + 72, High + 192);
        (CanClose, HasPicture) = (false, false);
    }

    public Image Picture { get; } = new() { TakesHits = false };
    public CustomButton CloseButton { get; } = Ui.Quiet("閉じる");
    public CustomButton LeftButton { get; } = Ui.IconButton(Sign.Back, Act.Secondary, 92);
    public CustomButton RightButton { get; } = Ui.IconButton(Sign.Next, Act.Secondary, 92);

    /// <summary>Sent when the player turns to the next page.</summary>
    public Observable<Unit> NextObservable => RightButton.Clicked.Merge(_sheetButton.Clicked);

    public string Number
    {
        set => _pageNumberText.Text = value;
    }

    public string Text
    {
        set => _text.Text = value;
    }

    public bool HasPicture
    {
        get => Picture.Enabled;
        set => Picture.Enabled = value;
    }

    /// <summary>Hides the arrows if there is a single page. Shows the close button from the last page on.</summary>
    public void SetArrows(int index, int lastIndex)
    {
        LeftButton.Object.Active = RightButton.Object.Active = lastIndex > 0;
        (LeftButton.Interactable, RightButton.Interactable) = (index > 0, index < lastIndex);
        _sheetButton.Interactable = RightButton.Interactable;
        if (index >= lastIndex)
            CanClose = true;
    }

    /// <summary>Whether the close button replaces the page number. It stays after the last page has been seen.</summary>
    public bool CanClose
    {
        set => (CloseButton.Object.Active, _pageNumberObject.Active) = (value, !value);
    }
}
