/*
 * Draws the boost menu: a grade label with a gauge, the buttons for the number of steps, and a
 * scrolling row of material slots, all inside the frame that GrowthMenuView builds. Presses leave
 * as observables and state comes in through the setters; no cost or limit is worked out here.
 * SetBaseEvolutionInfo has to run before CreateCurrentEvolutionInfo, which compares the displayed
 * grade with the stored one. During a step, the clip set up in the constructor calls the Play
 * methods by name.
 */
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The grade and its gauge, the number of steps to take at once, and their total cost.</summary>
public sealed class EvolutionUpView : GrowthMenuView
{
    const int GaugeIcons = 4;
    const float SlotGap = 12;
    /// <summary>
    /// Comes to 592: the menu's 704 less two margins of 36, less another 40.
    /// </summary>
    const float RowWidth = InnerWidth - 40;

    static readonly ObjectTemplate _itemPrefab = ObjectTemplate.Of<MaterialSlotView>();

    [Inject]
    readonly UnitShareAssets _unitShareAssets;

    readonly EvolutionStatusIconView _rankLabelIconImage = new(104);
    readonly EvolutionIconView[] _evolutionRankIcons = [.. Enumerable.Range(0, GaugeIcons).Select(static _ => new EvolutionIconView(76))];
    /// <summary>
    /// The gauge shares this one blinker, so a new blinking step replaces the last.
    /// </summary>
    readonly Blinker _blinker = new(holdShown: 1, holdHidden: 1);
    readonly CustomButton _maxDownArrowButton = Ui.Quiet("最小", size: 24);
    readonly CustomButton _downArrowButton = Ui.IconButton(Sign.Minus, Act.Quiet, 60);
    readonly CustomButton _upArrowButton = Ui.IconButton(Sign.Plus, Act.Quiet, 60);
    readonly CustomButton _maxUpArrowButton = Ui.Quiet("最大", size: 24);
    readonly Label _addLevelText = Ui.Text(Type.Heading);
    readonly HorizontalGroup _arrows;
    readonly CustomToggle _autoUseToggle = Ui.Check("箱を自動で使う");
    readonly HorizontalGroup _requiredItemParent = Ui.Row().Gap(SlotGap);
    readonly CustomScrollRect _requiredItemScrollRect;
    /// <summary>
    /// Keyed by item code. Hidden slots stay in here for reuse, so an entry must go when its object
    /// is destroyed.
    /// </summary>
    readonly Dictionary<string, MaterialSlotView> _requiredItemObjects = [];
    /// <summary>
    /// The first two are the unit's own state. The third is the base grade as it stood when the
    /// clip began, kept for PlayStamps.
    /// </summary>
    int _baseGrade,
        _baseGradeEvolutionCount,
        _gradeBeforeStep;

    /// <summary>
    /// The burst takes one hue from each Element except None and Black, so a new element adds its
    /// colour by itself.
    /// </summary>
    public EvolutionUpView()
        : base(
            "ブーストする",
            Sparkles.Burst(
                Sign.Of(Element.Blue),
                36,
                720,
                [.. Enum.GetValues<Element>().Where(static e => e is not (Element.None or Element.Black)).Select(static e => e.Hue())]
            )
        )
    {
        _arrows = Ui.Row(
                _maxDownArrowButton.Wide(104).High(60),
                _downArrowButton.Named("Less"),
                _addLevelText.Wide(132),
                _upArrowButton.Named("More"),
                _maxUpArrowButton.Wide(104).High(60)
            )
            .Gap(20);
        var gauge = Ui.Row(_rankLabelIconImage, EvolutionIconView.Gauge(_evolutionRankIcons)).Gap(24);
        var card = Ui.Card().Holding(Ui.Column(gauge, _arrows).Gap(10), new Padding(20, 20, 4, 12));
        _requiredItemScrollRect = Ui.ScrollOver(_requiredItemParent, horizontal: true).Wide(RowWidth).High(MaterialSlotView.Height);
        Build([card.Grow(), Status], _requiredItemScrollRect, "ブーストは最大です", besideHeading: _autoUseToggle);
        // The order of events matters: the old grade is noted at 0, PlayUpdate then lets the new
        // state in, and PlayStamps compares the two. The word and the last sound come together at
        // .65 seconds. Methods are bound by name, so they must keep a matching signature.
        Flourish("ブースト！", Element.Blue.Hue(), at: .65f)
            .Event(0, nameof(PlayEvolutionUpSound))
            .Event(.05f, nameof(PlayUpdate))
            .Event(.05f, nameof(PlayStamps))
            .Event(.65f, nameof(PlayGrowthSound), text: "seal");
    }

    public StatusPresenter Status { get; } = new();
    public Observable<Unit> OnClickMaxDownArrowObservable => _maxDownArrowButton.Clicked;
    public Observable<Unit> OnClickDownArrowObservable => _downArrowButton.Clicked;
    public Observable<Unit> OnClickUpArrowObservable => _upArrowButton.Clicked;
    public Observable<Unit> OnClickMaxUpArrowObservable => _maxUpArrowButton.Clicked;
    public Observable<bool> AutoUseToggleObservable => _autoUseToggle.Changed;
    /// <summary>
    /// Can be handed back to SetRequiredItemParentAnchor to restore the row's position.
    /// </summary>
    public float GetRequiredScrollNormalizedPosition => _requiredItemScrollRect.NormalizedPosition.X;

    // --- the gauge

    /// <summary>Sets the unit's own grade, and how many of its steps the unit has.</summary>
    public void SetBaseEvolutionInfo(int baseGrade, int baseGradeEvolutionCount) =>
        (_baseGrade, _baseGradeEvolutionCount) = (baseGrade, baseGradeEvolutionCount);

    /// <summary>Shows the grade to which the chosen steps lead. The step after the given count blinks.</summary>
    public void CreateCurrentEvolutionInfo(int currentGrade, int currentGradeEvolutionCount, int maxCurrentGradeEvolutionCount)
    {
        _rankLabelIconImage.SetSprite(_unitShareAssets.GetRankLabelIcon(currentGrade));
        foreach (var (index, icon) in _evolutionRankIcons.Index())
        {
            // With 2 of 3 steps chosen, icons 0 to 2 are visible, 0 and 1 are enabled, and icon 2
            // blinks.
            icon.Object.Active = index < maxCurrentGradeEvolutionCount;
            // Nothing counts as owned once the chosen steps lead to a grade above the unit's own,
            // because the stored count belongs to the base grade.
            icon.SetOwned(_baseGrade >= currentGrade && index < _baseGradeEvolutionCount);
            icon.Initialize(isEvenNumber: index % 2 == 1, isEnable: index < currentGradeEvolutionCount);
        }
        // A count is also the index of the following icon, since indexes start at 0.
        SetRankBlink(currentGradeEvolutionCount, 0, 1, isFirst: true);
    }

    /// <summary>Lets a step of the gauge blink, unless the gauge is full.</summary>
    public void SetRankBlink(int index, float fromValue, float toValue, bool isFirst)
    {
        _blinker.Stop();
        // Keeps the index inside the icon array: a count of 4 has no following icon, so the
        // blinker just stays stopped.
        if (index < GaugeIcons)
            _blinker.Start(_evolutionRankIcons[index].Shown, fromValue, toValue, isAtOnce: isFirst);
    }

    public void SetAddLevel(int addLevel) => _addLevelText.Text = $"+{addLevel}段階";

    public void SetArrowButtonInteractable(bool downInteractable, bool upInteractable)
    {
        _maxDownArrowButton.Interactable = _downArrowButton.Interactable = downInteractable;
        _maxUpArrowButton.Interactable = _upArrowButton.Interactable = upInteractable;
    }

    /// <summary>
    /// Set without notifying, so that showing the stored setting isn't taken for a choice by the
    /// player.
    /// </summary>
    public void SetAutoUseToggle(bool isAutoUse) => _autoUseToggle.SetWithoutNotify(isAutoUse);

    /// <summary>
    /// Reached through the base's SetRequiredMoney and SetMaxLevelRequiredMoney. The base swaps the
    /// materials card, which also holds the toggle, for the message; only the arrows are left to
    /// hide here.
    /// </summary>
    protected override void SetMax(bool isMax)
    {
        base.SetMax(isMax);
        _arrows.Object.Active = !isMax;
    }

    // --- the materials

    public void DisableRequiredIcons()
    {
        foreach (var slot in _requiredItemObjects.Values)
            slot.Hidden();
    }

    /// <summary>Returns the slot of an item, which keeps it as long as the unit is shown. New slots are added at the front.</summary>
    public MaterialSlotView CreateItemIcon(string itemCode)
    {
        // A reused slot keeps its place in the row and may still be hidden by
        // DisableRequiredIcons; nothing here shows it again.
        if (_requiredItemObjects.TryGetValue(itemCode, out var slot))
            return slot;
        slot = _requiredItemObjects[itemCode] = _itemPrefab.Copy<MaterialSlotView>(_requiredItemParent);
        // Slots created in the order A, B, C therefore stand as C, B, A.
        slot.Object.SetFirst();
        return slot;
    }

    public void RefreshRequiredItemObject()
    {
        DisableRequiredIcons();
        // The entries go together with the children, or CreateItemIcon would return a destroyed
        // slot for a known code.
        _requiredItemObjects.Clear();
        _requiredItemParent.Object.DestroyAllChildren();
    }

    /// <summary>Centres the row if it fits. A longer one scrolls.</summary>
    /// <param name="normalizedPosition">Below 0 to leave it where it is.</param>
    public void SetRequiredItemParentAnchor(float normalizedPosition)
    {
        var place = _requiredItemParent.Place;
        // The row is never narrower than the visible width: a preferred width of 500 gives 592,
        // while 700 gives 708 and can scroll.
        place.SizeDelta = place.SizeDelta with { X = Math.Max(RowWidth, _requiredItemParent.PreferredSize(0) + 8) };
        // The new width has to be laid out before the position is read and set, as a normalized
        // position is relative to it.
        Stage.Arrange(Object);
        // A kept position is clamped to 0 to 1, in case it lies outside the ends of the row.
        var position = normalizedPosition >= 0 ? normalizedPosition : Math.Clamp(GetRequiredScrollNormalizedPosition, 0, 1);
        _requiredItemScrollRect.NormalizedPosition = _requiredItemScrollRect.NormalizedPosition with { X = position };
    }

    // --- called by the clip

    public void PlayEvolutionUpSound()
    {
        // Must be read before PlayUpdate, after which _baseGrade may already hold the new grade.
        _gradeBeforeStep = _baseGrade;
        PlayGrowthSound("buff");
    }

    /// <summary>Sticks the gauge on again. A new grade has its own sound.</summary>
    public void PlayStamps()
    {
        PlayGrowthSound(_baseGrade > _gradeBeforeStep ? "rainbow" : "stick");
        _ = _rankLabelIconImage.Fall();
        // Each icon gets .07 more than the one before, from .07 up to .28, so they land one after
        // another.
        foreach (var (index, icon) in _evolutionRankIcons.Index())
            _ = icon.PressOn(.07f * (index + 1));
    }
}
