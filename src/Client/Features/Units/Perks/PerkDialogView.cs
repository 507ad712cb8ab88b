/*
 * Builds the perk dialog and shows what its caller hands over; it holds no unit or perk state of
 * its own. The constructor lays out the fixed parts once, Initialize fills in what belongs to the
 * unit, and ShowLevel and SetButtons can be called again whenever the level, points or items
 * change. The list on the right is rebuilt by calling ClearRows and then AddRow for each level,
 * because AddRow only appends. Clicks leave as observables, so the decision what a button does
 * lies with the subscriber.
 */
using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A unit's perk level on the left, the perk of each level on the right.</summary>
public sealed class PerkDialogView : DialogView
{
    /// <summary>
    /// The widths of the two halves, from which the panel is sized. The list starts at 540 + 96 =
    /// 636 and is 860 + 60 = 920 wide, so it ends at 1556 in a panel of 1604. Change a width here
    /// and the list and panel follow.
    /// </summary>
    const float LeftWidth = 540;
    const float RowWidth = 860;

    readonly Image _unitImage = new() { TakesHits = false };
    readonly Label _name = Ui.Text(Type.Title with { Color = Palette.Plum }, align: TextAlign.MiddleLeft);
    readonly Label _level = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly Label _points = Ui.Text(Type.Note, align: TextAlign.MiddleRight);
    readonly Gauge _gauge = Ui.Gauge(hue: Palette.Mint);
    readonly Label _item = Ui.Text(Type.Small, align: TextAlign.MiddleLeft);
    readonly CustomButton _levelUpButton = Ui.Secondary("レベルアップ", size: 32);
    readonly CustomButton _resetButton = Ui.Quiet("パークを はずす", size: 24);
    readonly CustomButton _grantButton = Ui.Primary("付与する");
    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly VerticalGroup _rows = Ui.Column().Named("Perks");

    public PerkDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _unitImage.Place.Stretch();
        (_rows.Spacing, _rows.Align, _rows.Padding) = (20, LayoutAlign.UpperCenter, new Padding(0, 0, 12, 18));
        var scroll = Ui.Scroll(_rows);
        var buttons = Ui.Buttons(_closeButton, _grantButton);
        buttons.Place.Pin(.5f, 0).At(0, 36);
        Body(
            Ui.Panel(
                    "パーク",
                    Ui.Window(26, _unitImage).Spot(56, 64, LeftWidth, 204),
                    _name.Spot(60, 284, LeftWidth, 56),
                    _level.Spot(60, 350, 300, 44),
                    _points.Spot(360, 350, 232, 44),
                    _gauge.Spot(60, 400, LeftWidth - 8, 20),
                    _item.Spot(60, 440, LeftWidth, 44),
                    _levelUpButton.Spot(60, 496, LeftWidth - 8, 84),
                    _resetButton.Spot(60, 604, 300, 64),
                    scroll.Spot(LeftWidth + 96, 60, RowWidth + 60, 644),
                    buttons
                )
                .Sized(LeftWidth + RowWidth + 204, 880)
        );
    }

    public Observable<Unit> LevelUpButtonObservable => _levelUpButton.Clicked;
    public Observable<Unit> ResetButtonObservable => _resetButton.Clicked;
    public Observable<Unit> GrantButtonObservable => _grantButton.Clicked;
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void Initialize(UnitDTO unit)
    {
        _name.Text = unit.UnitMaster.Name;
        // The picture loads without being awaited, so the name is there first. Gone is passed as
        // the cancellation for the load.
        SetImage(_unitImage, unit.UnitMaster.SpecialCutinName, cancellation: Gone).Forget();
    }

    /// <param name="limit">As high as the special ability allows.</param>
    /// <param name="needed">Points for the next level; 0 when there is none.</param>
    public void ShowLevel(UnitDTO unit, int limit, int needed, ItemDTO item)
    {
        _level.Text = $"Lv.{unit.PerkLevel} / {limit}";
        _points.Text = needed > 0 ? $"{unit.PerkPoint:N0} / {needed:N0}" : "MAX";
        // The division needs a positive cost, so 0 takes the other branch and shows a full gauge.
        // With 150 of 200 points the gauge is at 0.75; with 250 of 200 it is held at 1, while the
        // label still shows both numbers.
        _gauge.Value = needed > 0 ? Math.Clamp((float)unit.PerkPoint / needed, 0, 1) : 1;
        _item.Text = $"{item.ItemMaster?.Name}  {Utility.QuantityTextFormatter(item.Quantity)}";
    }

    /// <summary>
    /// Callers say what is allowed, and the buttons store the opposite, so each flag is negated.
    /// </summary>
    public void SetButtons(bool canLevelUp, bool canReset, bool canGrant) =>
        (_levelUpButton.Disable, _resetButton.Disable, _grantButton.Disable) = (!canLevelUp, !canReset, !canGrant);

    public void ClearRows() => _rows.Object.DestroyChildren();

    /// <summary>
    /// A null perk means that the level has none: the row then shows the state text and keeps the
    /// plain card colour. The text starts at 144 and is 860 - 168 = 692 wide, which leaves the same
    /// margin of 24 on the right as on the left.
    /// </summary>
    public void AddRow(int level, PassiveAbilityMaster? perk, string state)
    {
        var card = Ui.Card(
                Ui.Text(Type.Heading, $"Lv.{level}", TextAlign.MiddleLeft).Spot(24, 12, 110, 72),
                Ui.Text(Type.Small with { Wrap = true }, perk?.Description ?? state, TextAlign.MiddleLeft).Spot(144, 8, RowWidth - 168, 80)
            )
            .Sized(RowWidth, 96);
        if (perk is not null)
            card.Tint = Palette.Gold;
        _rows.Put(card);
    }
}
