/*
 * Lays out the quest group dialog: a panel with a recycling list and, for groups with pictures, a
 * window with one thumbnail beside it. Initialize sets the sizes, CreateItems fills the list with
 * cells, and UpdateItems then gives them their quests. SetThumbnail can be called again at any
 * time; it tracks the running load and the name of the shown asset.
 */
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The quests of a group, with a picture of the last tapped one if they have pictures.</summary>
public sealed class QuestGroupDialogView : DialogView
{
    const float WideWidth = 1640;
    const float NarrowWidth = 1200;
    const float RowStep = 186;

    readonly Panel _panel = Ui.Panel(" ").Sized(NarrowWidth, 880);
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList();
    readonly PictureFrame _hasThumbnailContent;
    readonly Image _thumbnailImage = new() { TakesHits = false };
    readonly CustomButton _outOfDialogCloseButton = new OutsideButton();
    readonly CustomButton _closeButton = Ui.IconButton(Sign.Close, Act.Quiet, 72);
    CancellationTokenSource? _tokenSource;
    string _currentThumbnailAssetName = "";

    public QuestGroupDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _closeButton.Place.Pin(1, 1).At(-28, -28);
        this.Put(_outOfDialogCloseButton);
        // The picture is wider than its window, which shows the side with the landmark.
        _thumbnailImage.Place.At(200, 0).Sized(996, 560);
        _hasThumbnailContent = Ui.Window(26, _thumbnailImage);
        Body(_panel.Put(_infiniteScroll, _hasThumbnailContent.Spot(48, 130, 400, 560), _closeButton));
    }

    public Observable<Unit> OutOfDialogCloseButtonObservable => _outOfDialogCloseButton.Clicked.Merge(_closeButton.Clicked);

    /// <summary>As high as its quests need, as far as the screen allows.</summary>
    public void Initialize(string title, bool hasThumbnail, int questCount)
    {
        _panel.Title = title;
        // With pictures, three quests give 216 + 3 * 186 = 774, which lies within 750 to 880. Four
        // give 960, which is cut to 880, and the list scrolls.
        _panel.Place.Size = new(
            hasThumbnail ? WideWidth : NarrowWidth,
            Math.Clamp(216 + questCount * RowStep, hasThumbnail ? 750 : 400, 880)
        );
        _hasThumbnailContent.Object.Active = hasThumbnail;
        // With a picture, the list starts at 490, clear of the window that ends at 48 + 400 = 448.
        _infiniteScroll.Place.Stretch(hasThumbnail ? 490 : 56, 56, 76, 120);
    }

    /// <summary>A new picture replaces one that is still loading.</summary>
    public async Task SetThumbnail(string assetName)
    {
        // Renewed before the name is compared, so a tap that returns to the shown picture still
        // cancels another one that is loading.
        var token = Tasks.Renew(ref _tokenSource, Gone).Token;
        if (assetName == _currentThumbnailAssetName)
            return;
        var before = _currentThumbnailAssetName;
        _thumbnailImage.Enabled = assetName.Length > 0;
        if (assetName.Length > 0)
        {
            await SetImage(_thumbnailImage, assetName, isDefault: true, cancellation: token);
            // A newer call is in charge now. Going on would record the wrong name and release an
            // asset that this call did not replace.
            if (token.IsCancellationRequested)
                return;
        }
        // Recorded only after loading, so the field names the picture that is really shown.
        _currentThumbnailAssetName = assetName;
        // The old asset is released last, because the image uses it until the new one is in place.
        if (before.Length > 0)
            ReleaseAsset(before);
    }

    /// <summary>
    /// Each cell must carry a QuestGroupCellPresenter, which the template provides.
    /// </summary>
    public void CreateItems(Action<QuestGroupCellPresenter> setUp) =>
        _infiniteScroll.Fill(ObjectTemplate.Of<QuestGroupCellPresenter>(), cell => setUp(cell.Get<QuestGroupCellPresenter>()!));

    public void UpdateItems(IEnumerable<string> questCodes) => _infiniteScroll.UpdateItemData(questCodes);

    /// <summary>Updates the quests without scrolling.</summary>
    public void Redraw() => _infiniteScroll.UpdateScroll();

    public void MoveScroll(int index) => _infiniteScroll.MoveAt(index);
}
