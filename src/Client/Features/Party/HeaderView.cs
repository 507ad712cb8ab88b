/*
 * Lays out the upper right part of the party screen: rules, enemies with their elements, two
 * toggles, and the total power and cost. The constructor gives the parts fixed places;
 * HeaderPresenter then calls Initialize for the starting state, SetContent whenever the totals
 * change, and SetEnemyAttributes for the element marks. The event button is built here but gets no
 * place, because the presenter moves it into the shared header at EventEffectButtonOffsetPos. That
 * offset depends on the rules button, so Initialize must run before it is read.
 */
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Shared;

namespace Tarvo.View.PartyEdit;

/// <summary>The quest's enemies and rules, and the parties' power and cost.</summary>
public sealed class HeaderView : BaseView
{
    const float MarkSize = 36;
    const float SideButtonWidth = 112;

    static readonly TextStyle _costStyle = Type.OnPicture with { Align = TextAlign.MiddleRight };

    /// <summary>Red is hard to read on the dark desk, so a cost over the limit has a paper background.</summary>
    static readonly TextStyle _overCostStyle = Type.Small with { Plate = Palette.Paper, Align = TextAlign.MiddleRight };

    /// <summary>
    /// Sets the order of the marks in the row. An element missing from this list gets no mark, even
    /// if an enemy has it.
    /// </summary>
    static readonly UnitEnum.ELEMENT[] _elements =
    [
        UnitEnum.ELEMENT.Red,
        UnitEnum.ELEMENT.Blue,
        UnitEnum.ELEMENT.Green,
        UnitEnum.ELEMENT.Yellow,
        UnitEnum.ELEMENT.Purple,
        UnitEnum.ELEMENT.Black,
        UnitEnum.ELEMENT.White,
    ];

    readonly Label _powerText = Ui.Text(Type.Great with { Size = 42, Color = Palette.Gold }, align: TextAlign.MiddleRight);
    readonly Label _costText = Ui.Text(_costStyle);
    readonly Gauge _costGauge = Ui.Gauge(0, Palette.Gold);
    readonly CustomButton _enemyInfoButton = Ui.Quiet("").With(new TutorialObject(TutorialEnum.STATE.PARTY_EDIT, TutorialObject.EnemyInfo));
    readonly CustomButton _eventEffectButton = Ui.Gold("特効", size: 24);
    readonly CustomButton _ruleButton = Ui.Secondary("ルール", size: 24);
    readonly CustomToggle _accelToggle = Ui.Chip("速さ×1.5");
    readonly CustomToggle _autoSpecialAbilityToggle = Ui.Chip("奥義オート");
    /// <summary>
    /// Two pictures per element, in the order of _elements: 36 units for one that occurs among the
    /// enemies, 21.6 for one that doesn't. SetEnemyAttributes relies on the matching order.
    /// </summary>
    readonly (Sticker AttributeImage, Sticker NonAttributeImage)[] _attributeImages =
    [
        .. _elements.Select(static element => (Ui.Mark(element.ToArt(), MarkSize), Ui.Mark(element.ToArt(), MarkSize * .6f))),
    ];

    public HeaderView()
    {
        Place.Stretch();
        var marks = Ui.Row().Gap(6);
        // The row starts with the small, faded marks only, as if no element occurred, until
        // SetEnemyAttributes is called.
        foreach (var (present, absent) in _attributeImages)
        {
            absent.Alpha = .4f;
            marks.Put(present.Hidden(), absent);
        }
        var enemies = Ui.Column(Ui.Text(Type.Small with { Size = 24 }, "敵の情報").High(30), marks.High(MarkSize)).Gap(2);
        // The rules button ends at 912 + 112 = 1024, which leaves 24 units before the enemies
        // button at 1048. Changing either position also affects EventEffectButtonOffsetPos.
        this.Put(
            _ruleButton.OnScreen(912, 20, SideButtonWidth, 88, LayoutAlign.UpperRight).Hidden(),
            _enemyInfoButton.Put(enemies.Placed(static p => p.Stretch())).OnScreen(1048, 20, 308, 88, LayoutAlign.UpperRight),
            _eventEffectButton.Sized(SideButtonWidth, 88).Hidden(),
            _accelToggle.OnScreen(1388, 16, 180, 40, LayoutAlign.UpperRight),
            _autoSpecialAbilityToggle.OnScreen(1388, 72, 180, 40, LayoutAlign.UpperRight),
            OnDesk("戦力合計").OnScreen(1596, 14, 120, 44, LayoutAlign.UpperRight),
            _powerText.OnScreen(1690, 12, 198, 48, LayoutAlign.UpperRight),
            OnDesk("コスト").OnScreen(1596, 64, 90, 30, LayoutAlign.UpperRight),
            _costText.OnScreen(1690, 64, 198, 30, LayoutAlign.UpperRight),
            _costGauge.OnScreen(1598, 100, 288, 14, LayoutAlign.UpperRight)
        );
    }

    static Label OnDesk(string text) => Ui.Text(Type.OnPicture, text, TextAlign.MiddleLeft);

    public Observable<Unit> EnemyInfoButtonObservable => _enemyInfoButton.Clicked;
    public Observable<Unit> EventEffectButtonObservable => _eventEffectButton.Clicked;
    public Observable<Unit> RuleButtonObservable => _ruleButton.Clicked;

    public Observable<bool> AccelToggleObservable => _accelToggle.Changed;
    public Observable<bool> AutoSpecialAbilityToggleObservable => _autoSpecialAbilityToggle.Changed;

    /// <summary>Moves into the header that all screens share.</summary>
    public SceneObject EventEffectButton => _eventEffectButton.Object;

    /// <summary>To the left of the enemies button, or of the rules button if the quest has rules.</summary>
    public System.Numerics.Vector2 EventEffectButtonOffsetPos => new(_ruleButton.Object.Active ? -276 : -140, 2);

    /// <summary>
    /// The rules button's visibility decides the event button's offset: -276 with rules, -140
    /// without. The difference of 136 is one side button of 112 plus the gap of 24.
    /// </summary>
    public void Initialize(bool hasRule, bool isAccel, bool isAutoSpecialAbility)
    {
        _ruleButton.Object.Active = hasRule;
        // The toggles take their state without notifying, so the starting values aren't reported
        // as the player's choice.
        _accelToggle.SetWithoutNotify(isAccel);
        _autoSpecialAbilityToggle.SetWithoutNotify(isAutoSpecialAbility);
    }

    /// <param name="overrideCostLimit">The quest's own limit; 0 for none.</param>
    public void SetContent(int totalPower, int totalCost, int costLimit, int overrideCostLimit)
    {
        _powerText.Text = $"{totalPower}";
        // The quest's limit replaces the level's even when it is higher. With a level limit of
        // 100, an override of 80 gives 80, one of 120 gives 120, and 0 leaves 100.
        var limit = overrideCostLimit >= 1 ? overrideCostLimit : costLimit;
        // Reaching the limit exactly is allowed: 100 of 100 is fine, 101 is over.
        var isOver = totalCost > limit;
        _costText.Style = isOver ? _overCostStyle : _costStyle;
        // Gold marks a limit that comes from the quest. It is darkened when the cost is over,
        // because the text then stands on the light plate of _overCostStyle.
        _costText.Text =
            (isOver ? Colored(SkiaSharp.SKColors.Red, totalCost) : $"{totalCost}")
            + "/"
            + (overrideCostLimit >= 1 ? Colored(isOver ? Palette.Gold.Deep(.4f) : Palette.Gold, limit) : $"{limit}");
        // The cast comes before the division, as whole numbers would turn 50 / 100 into 0. A limit
        // of 0 can't be divided by and shows a full gauge. A cost over the limit gives a value
        // above 1, such as 1.2 for 120 of 100.
        _costGauge.Value = limit > 0 ? (float)totalCost / limit : 1;
        _costGauge.Hue = isOver ? Palette.Coral : Palette.Gold;
    }

    /// <summary>
    /// Writes two hex digits per channel and a fixed opaque alpha, so pure red becomes #ff0000ff.
    /// </summary>
    static string Colored(SkiaSharp.SKColor color, int number) =>
        $"<color=#{color.Red:x2}{color.Green:x2}{color.Blue:x2}ff>{number}</color>";

    public void SetEnemyAttributes(IReadOnlyList<UnitEnum.ELEMENT> elementTypes)
    {
        // Pairs elements and pictures by position and shows exactly one picture of each pair. An
        // empty list leaves just the faded ones.
        foreach (var (element, (present, absent)) in _elements.Zip(_attributeImages))
            (present.Object.Active, absent.Object.Active) = (elementTypes.Contains(element), !elementTypes.Contains(element));
    }

    public void SetActiveEventEffectButton(bool isActive) => _eventEffectButton.Object.Active = isActive;
}
