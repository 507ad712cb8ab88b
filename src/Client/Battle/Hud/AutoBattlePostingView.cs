/*
 * Builds the auto battle bar: a clickable plate with a stop button, and two rows of text of which
 * one is shown. The presenter calls Initialize first, which hides both rows, and then
 * SetCommonContents or SetTowerContents, which fills its own row and shows it. Fading with Show
 * and hiding with SetActive are separate: one changes the group's opacity, the other the object
 * itself. While the result is open, SetOverResult lifts the bar in front of it.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

public sealed class AutoBattlePostingView : BaseView
{
    const float Width = 512;
    const float Height = 76;
    readonly Label _autoBattleNumText = Words();
    readonly Label _startTowerLevelText = Words();
    readonly Label _currentTowerLevelText = Words();
    readonly HorizontalGroup _commonContentsParent;
    readonly HorizontalGroup _towerContentsParent;
    readonly CustomButton _stopButton = Ui.Secondary("やめる", size: 26);
    readonly CustomButton _autoMessage;
    /// <summary>
    /// The order lies one above the dialogs, but it has an effect only while SetOverResult has
    /// turned on OverridesSorting.
    /// </summary>
    readonly Canvas _canvas = new() { SortingOrder = Layers.Dialogs + 1 };
    readonly CanvasGroup _group = new();

    public AutoBattlePostingView()
    {
        Place.Sized(Width, Height);
        var plate = new Sticker("battle plate", BattleArt.Plate) { TakesHits = true };
        plate.Place.Stretch();
        _autoMessage = Ui.Touchable(plate);
        _commonContentsParent = Ui.Row(Words("くりかえし"), _autoBattleNumText);
        _towerContentsParent = Ui.Row(
                Words("自動踏破"),
                _startTowerLevelText,
                Ui.Glyph(Sign.Next, 18, Palette.Gold),
                _currentTowerLevelText
            )
            .Gap(8);
        // Both rows fill the same area, as they are not shown together. The 164 kept free on the
        // right holds the stop button: its margin of 14 and width of 140 make 154, which leaves a
        // gap of 10.
        foreach (var contents in (HorizontalGroup[])[_commonContentsParent, _towerContentsParent])
            plate.Put(contents.Placed(static p => p.Stretch(20, 0, 164, 0)));
        _stopButton.Place.Pin(1, .5f).At(-14, 0).Sized(140, 52);
        this.With(_canvas).With(_group).Put(plate, _stopButton).Hidden();
    }

    /// <summary>
    /// A click on the plate counts like one on the stop button, so the whole bar can be tapped.
    /// </summary>
    public Observable<Unit> OnButtonClickObservable => _stopButton.Clicked.Merge(_autoMessage.Clicked);

    static Label Words(string text = "") => Ui.Text(Type.OnPicture, text);

    public void Initialize(bool isAuto)
    {
        SetActive(isAuto);
        _commonContentsParent.Object.Active = _towerContentsParent.Object.Active = false;
    }

    public void SetActive(bool isActive) => Object.Active = isActive;

    /// <summary>
    /// Shows the row as well as filling it. For the third of ten battles, the text is "3/10".
    /// </summary>
    public void SetCommonContents(int currentAutoBattleNum, int autoBattleNum) =>
        (_commonContentsParent.Object.Active, _autoBattleNumText.Text) = (true, $"{currentAutoBattleNum}/{autoBattleNum}");

    /// <param name="startLevel">The first floor of this climb.</param>
    public void SetTowerContents(int currentLevel, int startLevel) =>
        (_towerContentsParent.Object.Active, _startTowerLevelText.Text, _currentTowerLevelText.Text) = (
            true,
            $"{startLevel - 1}階",
            $"{currentLevel}階"
        );

    public void SetButtonInteractable(bool isInteractable) => _stopButton.Interactable = _autoMessage.Interactable = isInteractable;

    public void Show(bool isOn) => _group.FadeTo(isOn ? 1 : 0, .18f);

    /// <summary>Moves the bar in front of the result, which covers the field, into a corner that it leaves free.</summary>
    public void SetOverResult(bool isOver)
    {
        // The presenter calls this in each frame. Returning when nothing has changed keeps the bar
        // from being placed anew every time.
        if (_canvas.OverridesSorting == isOver)
            return;
        _canvas.OverridesSorting = isOver;
        if (isOver)
            this.OnScreen(32, 946, Width, Height, LayoutAlign.LowerLeft);
    }
}
