/*
 * Shows an item's picture, one of two amount labels and an optional chest sticker. A set-up stores
 * the item if it gets one, writes the texts, chooses the visible label and then starts loading the
 * picture. Each load takes a renewed cancellation token, and a cancelled load leaves without
 * touching the record of the shown asset. That record, _shownAsset, decides which asset is
 * released when another picture has replaced it. Fit lays out the labels and the sticker again at
 * each change of size.
 */
using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>An item's picture with its amount.</summary>
public sealed class ItemIconView : BaseView
{
    public const float Size = 120;
    const string Times = "×";

    /// <summary>The colour of amounts that are too small: the palette's own red, which is readable on a dark label.</summary>
    static readonly string _lacking = Tag(Palette.Coral);

    public enum NumTextSettingMode
    {
        /// <summary>The results of a skipped quest, where the amount counts more than the picture.</summary>
        SkipResult,
    }

    /// <summary>Another position for the amount.</summary>
    public sealed record NumTextSetting(NumTextSettingMode Mode, float FontSize, Vector2 Pivot)
    {
        public Vector2 OffsetMin { get; init; }
        public Vector2 OffsetMax { get; init; }
        public float AnchoredPositionX { get; init; }
        public float AnchoredPositionY { get; init; }
        /// <summary>
        /// Null keeps the width that the label has after its offsets were set; Height works the
        /// same way.
        /// </summary>
        public float? Width { get; init; }
        public float? Height { get; init; }
    }

    readonly Image _iconImage = new();
    readonly Label _numText = Ui.Text(Type.Tag);
    /// <summary>
    /// Holds "current / needed". ShowTexts switches between this label and _numText.
    /// </summary>
    readonly Label _consumeAndCurrentQuantityText = Ui.Text(Type.Tag);
    readonly Sticker _itemBoxIcon = Ui.Item(Good.Chest, 40);
    readonly CustomButton _detailButton;
    /// <summary>
    /// The item that a tap sends, and the one with which InitializeAsync compares the next.
    /// </summary>
    ItemDTO? _currentItemDto;
    /// <summary>
    /// The asset of the last load that ran to its end; empty before the first.
    /// </summary>
    string _shownAsset = "";
    CancellationTokenSource? _cancellationTokenSource;
    /// <summary>
    /// Null puts the amount at the foot of the icon.
    /// </summary>
    NumTextSetting? _numTextSetting;

    public ItemIconView()
    {
        _iconImage.Place.Stretch();
        _detailButton = Ui.Touchable(_iconImage);
        _iconImage.With(new PointerTrigger()).Put(_numText, _consumeAndCurrentQuantityText.Hidden(), _itemBoxIcon.Hidden());
        Place.Resized += Fit;
        this.Put(_iconImage).Sized(Size, Size);
        // Taps are off until a set-up asks for them.
        SetTouchable(false);
    }

    /// <summary>Whether large amounts are written with 万 and 億.</summary>
    public bool IsCompactDisplayNum { get; set; }

    /// <summary>
    /// Can be replaced when the view is created. Only the first entry for a mode is used.
    /// </summary>
    public IReadOnlyList<NumTextSetting> NumTextSettings { get; init; } =
    [new(NumTextSettingMode.SkipResult, 25, new(.5f, .5f)) { OffsetMin = new(0, -8), OffsetMax = new(0, 24) }];

    /// <summary>
    /// Reads the item at the time of the tap, so one subscription stays valid through later
    /// set-ups.
    /// </summary>
    public Observable<ItemDTO?> OnClickDetailButtonObservable => _detailButton.Clicked.Select(_ => _currentItemDto);

    // --- set-ups

    public void Initialize(string assetName, int rewardNum, bool raycastTarget)
    {
        SetTouchable(raycastTarget);
        SetNumText(rewardNum);
        ShowTexts(amount: true);
        LoadIcon(assetName);
    }

    public void Initialize(ItemDTO itemDto, bool raycastTarget)
    {
        Keep(itemDto, raycastTarget);
        ShowTexts(amount: false);
        LoadIcon(AssetOf(itemDto));
    }

    /// <summary>Lanterns show no number, since that would be their strength rather than their count.</summary>
    public void Initialize(ItemDTO itemDto, int rewardNum, bool raycastTarget)
    {
        Keep(itemDto, raycastTarget);
        SetNumText(rewardNum);
        // An item without a master does show its amount, since the pattern only excludes a master
        // whose flag is true.
        ShowTexts(amount: itemDto.ItemMaster is not { IsQuestRevisedStatusUp: true });
        LoadIcon(AssetOf(itemDto));
    }

    /// <summary>Shows a material: the amount needed, in red if the player has less, or both amounts.</summary>
    public void Initialize(
        ItemDTO itemDto,
        int current,
        int consume,
        bool raycastTarget,
        bool showHaveNum,
        bool isUseItemBox,
        bool isForceWhite
    )
    {
        // With showHaveNum, isUseItemBox and isForceWhite have no effect.
        Keep(itemDto, raycastTarget);
        if (showHaveNum)
            _consumeAndCurrentQuantityText.Text = Utility.QuantityTextFormatter(current) + " / " + Utility.QuantityTextFormatter(consume);
        else
        {
            // With 3 owned and 5 needed this writes "×5" in red; with 5 owned, or with
            // isForceWhite, it is white.
            SetNumText(current, consume, isForceWhite);
            SetUseItemBoxIconActive(isUseItemBox);
        }
        ShowTexts(amount: !showHaveNum, both: showHaveNum);
        LoadIcon(AssetOf(itemDto));
    }

    /// <summary>For an item that the player may never have had. Lanterns show no number here either.</summary>
    public void Initialize(ItemMaster itemMaster, string assetName, int rewardNum, bool raycastTarget)
    {
        SetTouchable(raycastTarget);
        SetNumText(rewardNum);
        ShowTexts(amount: !itemMaster.IsQuestRevisedStatusUp);
        LoadIcon(assetName);
    }

    /// <summary>For recycled cells: completes when the picture has loaded, and releases the previous one.</summary>
    public async Task InitializeAsync(ItemDTO itemDto, int rewardNum, bool raycastTarget)
    {
        // Has to be worked out before Keep replaces the current item. If both items have the same
        // asset, no load is started and the task ends at once.
        var isSame = _currentItemDto is not null && AssetOf(_currentItemDto) == AssetOf(itemDto);
        Keep(itemDto, raycastTarget);
        SetNumText(rewardNum);
        ShowTexts(amount: true);
        if (!isSame)
            await LoadIconAsync(AssetOf(itemDto));
    }

    void Keep(ItemDTO itemDto, bool raycastTarget)
    {
        _currentItemDto = itemDto;
        SetTouchable(raycastTarget);
        ActivateHoldAction();
    }

    /// <summary>
    /// The image and its button change together, so an icon without taps doesn't take hits from
    /// what lies behind it.
    /// </summary>
    void SetTouchable(bool isOn) => _iconImage.TakesHits = _detailButton.Enabled = isOn;

    void ShowTexts(bool amount, bool both = false) =>
        (_numText.Object.Active, _consumeAndCurrentQuantityText.Object.Active) = (amount, both);

    /// <summary>
    /// Empty for an item without a master.
    /// </summary>
    static string AssetOf(ItemDTO item) => item.ItemMaster?.AssetName ?? "";

    /// <summary>
    /// For the set-ups that don't wait for the picture.
    /// </summary>
    void LoadIcon(string assetName) => LoadIconAsync(assetName).Forget();

    async Task LoadIconAsync(string assetName)
    {
        var token = SetCancelToken();
        await SetImage(_iconImage, assetName, cancellation: token);
        // A cancelled load must stop here, or it would overwrite the name that a later load
        // records and might release the wrong asset.
        if (token.IsCancellationRequested)
            return;
        // Releases the old asset only after the new picture has been set. Nothing is released at
        // the first load, or if the same name is loaded again, since that asset is still shown.
        if (_shownAsset.Length > 0 && _shownAsset != assetName)
            ReleaseAsset(_shownAsset);
        _shownAsset = Object.Name = assetName;
    }

    /// <summary>
    /// Renew gets the field by reference, so the source it creates is the one that the next load
    /// renews.
    /// </summary>
    CancellationToken SetCancelToken() => Tasks.Renew(ref _cancellationTokenSource, Gone).Token;

    // --- amounts

    /// <summary>0 shows nothing.</summary>
    public void SetNumText(int rewardNum) => _numText.Text = rewardNum == 0 ? "" : GetNumText(rewardNum);

    /// <summary>
    /// Unlike the overload above, this one writes an amount of 0, as "×0".
    /// </summary>
    public void SetNumText(int current, int consume, bool isForceWhite) =>
        _numText.Text = ConvertNumToString(consume, Times, current < consume && !isForceWhite ? _lacking : "white");

    public string GetNumText(int num) => ConvertNumToString(num, Times, "");

    /// <summary>
    /// Without compact display, 12345 with the prefix "×" becomes "×12,345" in a culture that
    /// groups by commas. An empty colour adds no tag, which leaves the label's own colour in force.
    /// </summary>
    public string ConvertNumToString(int num, string prefix, string colorStr)
    {
        var text = prefix + (IsCompactDisplayNum ? Utility.QuantityTextFormatter(num) : $"{num:N0}");
        return colorStr.Length == 0 ? text : $"<color={colorStr}>{text}</color>";
    }

    public void SetTextColor(SKColorF color) => _numText.Color = _consumeAndCurrentQuantityText.Color = color;

    /// <summary>
    /// Wraps the text that is there now, so it must follow SetNumText, which replaces the whole
    /// text, tag included.
    /// </summary>
    public void SetNumTextColorByColorTag(SKColor color) => _numText.Text = $"<color={Tag(color)}>{_numText.Text}</color>";

    /// <summary>
    /// Red 255, green 128 and blue 0 give "#FF8000". Alpha is dropped.
    /// </summary>
    static string Tag(SKColor color) => $"#{color.Red:X2}{color.Green:X2}{color.Blue:X2}";

    public void SetUpForSkipResult()
    {
        // Stays in force for later resizes. If the list has no such entry, the result is null and
        // Fit uses the foot as before.
        _numTextSetting = NumTextSettings.FirstOrDefault(setting => setting.Mode == NumTextSettingMode.SkipResult);
        Fit();
    }

    // --- visibility

    public void SetUseItemBoxIconActive(bool isActive) => _itemBoxIcon.Object.Active = isActive;

    public void SetActive(bool isOn) => Object.Active = isOn;

    public void SetObjectActive(bool isActive) => Object.Active = isActive;

    public void ActivateHoldAction() => SetDisposable();

    void Fit()
    {
        var size = Place.Size;
        // Both sides come from the width, so the sticker stays square: 38.4 on an icon 120 wide.
        _itemBoxIcon.Spot(size.X * .02f, size.Y * .02f, size.X * .32f, size.X * .32f);
        _consumeAndCurrentQuantityText.AtFoot(size.X);
        if (_numTextSetting is not { } other)
        {
            _numText.AtFoot(size.X);
            return;
        }
        var place = _numText.Place;
        _numText.FontSize = other.FontSize;
        place.Pivot = other.Pivot;
        (place.OffsetMin, place.OffsetMax) = (other.OffsetMin, other.OffsetMax);
        place.AnchoredPosition = new(other.AnchoredPositionX, other.AnchoredPositionY);
        // Comes after the offsets because a missing width or height is filled in from the size as
        // it then stands.
        place.Size = new(other.Width ?? place.Size.X, other.Height ?? place.Size.Y);
    }
}
