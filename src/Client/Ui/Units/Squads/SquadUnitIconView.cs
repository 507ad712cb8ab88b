/*
 * Lays out one unit's place in a squad: the caller's portrait over a pedestal, and below it a
 * space shared by the growth (level, cost, bond, stars) and a row of special abilities. The
 * constructor builds the whole tree once; the setters then change texts, sprites and active flags
 * on it. ChangeInfoObject switches between the two contents and empties the ability row, so a
 * caller switches first and fills the row with CreateSimpleAbilityIcon afterwards.
 */
using Tarvo.Data.Container;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A unit in a squad: its portrait on a pedestal, and below it its growth or its special abilities.</summary>
public sealed class SquadUnitIconView : BaseView
{
    public const float Width = 124;
    public const float Height = 190;
    const float Icon = 108;
    /// <summary>
    /// (124 - 108) / 2 = 8 on each side, which centres the portrait.
    /// </summary>
    const float Margin = (Width - Icon) / 2;

    [Inject]
    readonly UnitShareAssets _unitShareAssets;

    readonly SceneObject _parent = new("Unit");
    readonly SceneObject _normalInfoObject = new("Growth");
    readonly Image _pedestalImage = new() { TakesHits = false };
    readonly UnitKindIconView _kindIcon = new();
    readonly Badge _leaderImageObj = Ui.Badge("リーダー");
    readonly Label _levelText = Ui.Text(Type.Tag);
    readonly Label _costText = Ui.Text(Type.Caption, align: TextAlign.Centered);
    readonly UnitStarIconView _starImage = new();
    readonly Image _bondImage = new() { TakesHits = false };
    readonly HorizontalGroup _simpleAbilityIconParent = Ui.Row().Gap(10).Aligned(LayoutAlign.MiddleCenter);
    readonly Badge _specialAbilitySelectNumber = Ui.Badge();

    public SquadUnitIconView(UnitIconView portrait)
    {
        _parent.Place.Stretch();
        _normalInfoObject.Place.Stretch();
        // Beside the element in the portrait's corner.
        _leaderImageObj.Place.Pin(.5f, 1).At(26, 20);
        _leaderImageObj.Place.LocalScale = new(.84f);
        _specialAbilitySelectNumber.Place.Pin(1, 1).At(4, 10);
        _normalInfoObject.Put(
            _kindIcon.Spot(Width - 34, 30, 34, 34),
            _bondImage.Spot(Width - 38, 66, 42, 42),
            _levelText.Spot(Margin, Icon - 32, Icon - 16, 30),
            _starImage.Spot(0, 136, Width, Width / 5),
            _costText.Spot(0, 162, Width, 28),
            _leaderImageObj
        );
        // The ability row reaches from 120 to 168, across the stars at 136 and the cost at 162, so
        // the two contents would overlap if both were shown.
        _parent.Put(
            _pedestalImage.Spot(-6, Icon - 20, Width + 12, 46),
            portrait.Spot(Margin, 0, Icon, Icon),
            _normalInfoObject,
            _simpleAbilityIconParent.Spot(0, Icon + 12, Width, 48),
            _specialAbilitySelectNumber
        );
        this.Put(_parent).Sized(Width, Height).Wide(Width).High(Height);
    }

    /// <summary>For a portrait that shows the unit's growth itself: leaves only the pedestal and the leader mark.</summary>
    public void HideGrowth()
    {
        // The leader mark is one of these children too, so SetActiveLeaderImage(true) has to come
        // after this call. SetUnitData with a bond level of 0 or more turns the bond icon on
        // again.
        _normalInfoObject.DeactivateAllChildren();
        _specialAbilitySelectNumber.Text = "";
    }

    /// <summary>An empty place keeps its room in the row.</summary>
    public void SetActiveParent(bool isActive) => _parent.Active = isActive;

    public void ChangeInfoObject(bool isSpecialAbilitySelectMode)
    {
        _normalInfoObject.Active = _pedestalImage.Object.Active = !isSpecialAbilitySelectMode;
        // Emptied in both directions, so that setting the mode again doesn't pile up icons.
        _simpleAbilityIconParent.Object.DestroyAllChildren();
    }

    public SimpleAbilityIconPresenter CreateSimpleAbilityIcon() =>
        ObjectTemplate.Of<SimpleAbilityIconPresenter>().Copy<SimpleAbilityIconPresenter>(_simpleAbilityIconParent);

    public void SetSpecialAbilitySelectNumber(int number, bool isActive) => _specialAbilitySelectNumber.Text = isActive ? $"{number}" : "";

    public void SetKind(UnitEnum.KIND kind) => _kindIcon.SetImage(kind);

    public void SetPedestalImage(int grade) => _pedestalImage.Sprite = _unitShareAssets.GetPedestalImage(grade);

    public void SetActiveLeaderImage(bool isLeader) => _leaderImageObj.Object.Active = isLeader;

    /// <param name="bondLevel">Negative while there is no bond.</param>
    public void SetUnitData(int level, int cost, int bondLevel, int attainmentCount)
    {
        _levelText.Text = $"Lv{level}";
        _costText.Text = $"コスト {cost}";
        _bondImage.Object.Active = bondLevel >= 0;
        // A negative level has no sprite to look up; the hidden icon keeps its old one.
        if (bondLevel >= 0)
            _bondImage.Sprite = _unitShareAssets.GetBondIconImage(bondLevel);
        // The star image counts from 0: 3 attainments give 2, while 1 and 0 both give 0.
        _starImage.SetImage(Math.Max(0, attainmentCount - 1));
    }
}
