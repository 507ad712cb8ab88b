/*
 * Lays out the options for automatic formation: elements, seal types and whether to fill the extra
 * party. The two choice areas start empty, and the presenter fills them row by row through
 * CreateElementItem and CreateSealTypeItem. Initialize sets the toggles silently, and the
 * presenter learns their values when it subscribes afterwards. All three toggle observables send
 * true for "leave out".
 */
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Lets the game form the parties, after the player has chosen a few options.</summary>
public sealed class AutoFormationDialogView : DialogView
{
    /// <summary>
    /// The panel is 1300 wide and its content starts at 60, so a change to the row width also
    /// affects the panel size and the toggles placed at the right.
    /// </summary>
    const float Inner = AutoFormationSelectItemListView.Width;

    /// <summary>
    /// Shared by both areas, since a row decides only when it is initialized whether it shows
    /// elements or seal types.
    /// </summary>
    static readonly ObjectTemplate _rowTemplate = ObjectTemplate.Of<AutoFormationSelectItemListPresenter>();

    readonly CustomButton _closeButton = Ui.Quiet("やめる");
    /// <summary>
    /// Marked as the tutorial's target for the party edit step, so the tutorial can find this
    /// button.
    /// </summary>
    readonly CustomButton _decideButton = Ui.Primary("編成する").With(new TutorialObject(TutorialEnum.STATE.PARTY_EDIT, TutorialObject.Ok));
    readonly CustomToggle _unitNoOrganizeToggle = Ui.Check("編成しない");
    readonly CustomToggle _sealNoOrganizeToggle = Ui.Check("編成しない");
    readonly CustomToggle _extraYesToggle = Ui.Chip("入れる");
    readonly CustomToggle _extraNoToggle = Ui.Chip("入れない");
    readonly VerticalGroup _elementArea = Ui.Column().Named("Elements");
    readonly VerticalGroup _sealKindArea = Ui.Column().Named("Kinds");

    public AutoFormationDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        (_elementArea.Spacing, _elementArea.Align) = (34, LayoutAlign.UpperLeft);
        (_sealKindArea.Spacing, _sealKindArea.Align) = (22, LayoutAlign.UpperLeft);
        var buttons = Ui.Buttons(_closeButton, _decideButton);
        buttons.Place.Pin(.5f, 0).At(0, 44).Sized(Inner, ButtonRow.Height);
        // Positions inside the panel are fixed, not stacked: the element area starts at 124 and is
        // 162 high, so it ends at 286, just above the rule at 308. More rows need a taller area
        // and a shift of all that follows.
        Body(
            Ui.Panel(
                    "おまかせ編成",
                    Heading("ユニットの属性", 64),
                    _unitNoOrganizeToggle.Spot(960, 60, 280, 56),
                    _elementArea.Spot(60, 124, Inner, 162),
                    Ui.Rule(Inner).Spot(60, 308, Inner, 3),
                    Heading("シールのタイプ", 330),
                    _sealNoOrganizeToggle.Spot(960, 326, 280, 56),
                    _sealKindArea.Spot(60, 402, Inner, 64),
                    Ui.Rule(Inner).Spot(60, 490, Inner, 3),
                    Heading("エースパーティ", 516),
                    _extraYesToggle.Spot(760, 510, 230, 64),
                    _extraNoToggle.Spot(1010, 510, 230, 64),
                    buttons
                )
                .Sized(1300, 770)
        );
    }

    static Label Heading(string text, float y) => Ui.Text(Type.Heading, text, TextAlign.MiddleLeft).Spot(60, y, 500, 50);

    public Observable<Unit> OnCloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> OnDecideButtonObservable => _decideButton.Clicked;

    // Each sends its current value first, then every change.
    public Observable<bool> UnitNoOrganizeChangeObservable => _unitNoOrganizeToggle.ValueObservable;
    public Observable<bool> SealNoOrganizeChangeObservable => _sealNoOrganizeToggle.ValueObservable;
    /// <summary>
    /// Watches the "no" toggle, not the "yes" one, so that true means leaving something out, as it
    /// does for the two above.
    /// </summary>
    public Observable<bool> ExtraToggleChangeObservable => _extraNoToggle.ValueObservable;

    /// <summary>
    /// The two flags work in opposite directions: isSelectedSeal ticks the box that leaves seals
    /// out, while isSelectedExtra picks the "yes" chip.
    /// </summary>
    public void Initialize(bool isSelectedSeal, bool isSelectedExtra)
    {
        // The group makes the two chips exclusive, so both join it before one is turned on below.
        var group = new ToggleGroup();
        Object.Add(group);
        foreach (var toggle in (CustomToggle[])[_extraYesToggle, _extraNoToggle])
        {
            toggle.Get<ChipFace>()!.IsRadio = true;
            toggle.Group = group;
        }
        // Set without notifying, so that preparing the dialog does not count as a choice by the
        // player.
        _unitNoOrganizeToggle.SetWithoutNotify(false);
        _sealNoOrganizeToggle.SetWithoutNotify(isSelectedSeal);
        (isSelectedExtra ? _extraYesToggle : _extraNoToggle).SetWithoutNotify(true);
    }

    /// <summary>
    /// The copy is placed in the area at once but has no items until the presenter initializes it.
    /// </summary>
    public AutoFormationSelectItemListPresenter CreateElementItem() =>
        _rowTemplate.Copy<AutoFormationSelectItemListPresenter>(_elementArea);

    public AutoFormationSelectItemListPresenter CreateSealTypeItem() =>
        _rowTemplate.Copy<AutoFormationSelectItemListPresenter>(_sealKindArea);
}
