/*
 * Adds the marks of a selection list to the unit icon: cost, weapon, row, favorite, bond and a
 * short note. The constructor chooses between a bare square and a cell with a margin for some of
 * the marks. UpdateContent fills what follows from the unit alone, while ShowFigures adds the
 * weapon, the row and the sort value. ValueOf picks that value, and UpdateValueText writes it on
 * the frame.
 */
using System.Globalization;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View;

/// <summary>A unit in a list to choose from, with the value by which the list is sorted. Darker if it already has a place.</summary>
public sealed class SelectUnitIconView : UnitIconView
{
    const float CellSize = 126;
    const float Margin = 48;

    static readonly SKColorF _inParty = new(.62f, .62f, .68f);
    static readonly SKColorF _free = new(1, 1, 1);

    readonly Label _costText = Ui.Text(Type.OnPicture with { Size = 22 }, align: TextAlign.MiddleRight);
    readonly Sticker _favoriteMark = Ui.Glyph(Sign.Ribbon, 28, Palette.Coral);

    /// <summary>Marks a deep bond, as on the frames of faces in battles.</summary>
    readonly Sticker _bondMark = new("frame's heart", static (c, r) =>
        c.Sticker(Shape.Svg(Sign.Heart).At(r.MidX, r.MidY, r.Width / 38), Ink.Fill(Palette.Coral), 3, 1)
    );

    readonly Label _attentionText = Ui.Text(Type.OnPicture with { Size = 22 });

    /// <param name="hasMargin">Whether to put weapon, row and cost beside the portrait, for lists that have room for that.</param>
    public SelectUnitIconView(bool hasMargin = false)
    {
        this.Put(
            KindIcon,
            PositionIcon,
            _costText,
            _favoriteMark.Hidden(),
            _bondMark.Spot(0, 98, 26, 26).Hidden(),
            _attentionText.Spot(4, 44, CellSize - 8, 40).Hidden()
        );
        // The cell is 126 wide without the margin and 174 with it; ShowBadge later tells the two
        // layouts apart by this width.
        this.Sized(CellSize + (hasMargin ? Margin : 0), CellSize);
        // Without a margin the marks lie on the portrait itself, and the frame keeps the place
        // that the base class gave it.
        if (!hasMargin)
        {
            KindIcon.Spot(4, 38, 28, 28);
            PositionIcon.Spot(4, 68, 28, 28);
            _costText.Spot(62, 30, 58, 28);
            _favoriteMark.Spot(94, 58, 26, 26);
            return;
        }
        // Keeps the margin free at the right, so the portrait stays a square of 126 in the cell of
        // 174.
        Frame.Place.Stretch(0, 0, Margin, 0);
        KindIcon.Spot(CellSize + 4, 14, 42, 42);
        PositionIcon.Spot(CellSize + 6, 60, 36, 36);
        _costText.Spot(CellSize + 6, 98, 36, 28).Align = TextAlign.Centered;
        _favoriteMark.Spot(96, 70, 26, 26);
    }

    public UnitKindIconView KindIcon { get; } = new();
    public UnitPositionIconView PositionIcon { get; } = new();

    /// <summary>
    /// Leaves KindIcon, PositionIcon and the frame's label alone; those need ShowFigures.
    /// </summary>
    protected override void UpdateContent(UnitDTO unit)
    {
        _costText.Text = $"{unit.GetCost()}";
        Frame.StarCount = unit.AttainmentCount;
        _favoriteMark.Object.Active = unit.IsFavorite;
        _bondMark.Object.Active = unit.IsFrameChangeBondLevel;
    }

    /// <summary>
    /// The badge must be marked first, because the offsets go to its parent. In the wide layout it
    /// is moved left by 54, the margin and 6 more, to stay at the portrait's corner, and is drawn a
    /// little smaller.
    /// </summary>
    public void ShowBadge(Component badge)
    {
        this.Marked(badge);
        badge.Object.Parent!.Place.At(4, -14);
        if (Place.Size.X > CellSize)
            badge.Object.Parent.Place.At(-Margin - 6, -4).LocalScale = new(.84f);
    }

    /// <summary>Shows the unit's row and weapon, and the value by which the list is sorted.</summary>
    public void ShowFigures(FilterSortEnum.SORT_KIND sortKind, UnitDTO unit)
    {
        PositionIcon.SetImage(unit.UnitMaster.PositionType);
        KindIcon.SetImage(unit.UnitMaster.Kind);
        UpdateValueText(sortKind, unit);
    }

    /// <summary>
    /// Enough when only the sort kind changes, as the weapon and row icons stay. A bond level of 5
    /// gives "絆5", a unit level of 40 "Lv.40".
    /// </summary>
    public void UpdateValueText(FilterSortEnum.SORT_KIND sortKind, UnitDTO unit)
    {
        var (label, value) = ValueOf(sortKind, unit);
        Frame.LabelText = label + value;
    }

    /// <summary>
    /// A sort kind without a case of its own shows the unit's level. SkillLevel reads the first
    /// normal ability, or 0 if there is none, and BasisCost reads the master's cost, not GetCost as
    /// the cost mark does.
    /// </summary>
    public static (string Label, string Value) ValueOf(FilterSortEnum.SORT_KIND sortKind, UnitDTO unit)
    {
        return sortKind switch
        {
            FilterSortEnum.SORT_KIND.Power => ("", $"{unit.GetPower()}"),
            FilterSortEnum.SORT_KIND.SkillLevel => ("", $"{unit.NormalActiveAbilities.FirstOrDefault()?.Level ?? 0}"),
            FilterSortEnum.SORT_KIND.SpecialLevel => ("", $"{unit.GetCurrentLimitBreakLevel()}"),
            FilterSortEnum.SORT_KIND.BasisCost => ("", $"{unit.UnitMaster.Cost}"),
            FilterSortEnum.SORT_KIND.EvolutionStatusRank => ("", $"{unit.EvolutionCount}"),
            FilterSortEnum.SORT_KIND.HP => ("", Status(StatusType.TYPE.Hp)),
            FilterSortEnum.SORT_KIND.Attack => ("", Status(StatusType.TYPE.Offense)),
            FilterSortEnum.SORT_KIND.Heal => ("", Status(StatusType.TYPE.Intellect)),
            FilterSortEnum.SORT_KIND.CriticalRate => ("", Percent(StatusType.TYPE.CriticalRatio)),
            FilterSortEnum.SORT_KIND.CriticalMagnification => ("", Percent(StatusType.TYPE.CriticalDamageRatio)),
            FilterSortEnum.SORT_KIND.DefenseRate => ("", Percent(StatusType.TYPE.DefenseRatio)),
            FilterSortEnum.SORT_KIND.Agility => ("", Status(StatusType.TYPE.Agility)),
            FilterSortEnum.SORT_KIND.BondLevel => ("絆", Level(unit.BondLevel)),
            FilterSortEnum.SORT_KIND.PerkLevel => ("", Level(unit.PerkLevel)),
            FilterSortEnum.SORT_KIND.PerkCount => ("", $"{unit.PerkPassiveAbilityCodes?.Count ?? 0}"),
            _ => ("Lv.", $"{unit.Level}"),
        };

        // Without a computed status the figure is 0.
        string Status(StatusType.TYPE type) => $"{unit.TotalUnitStatus?.GetDisplayStatus(type) ?? 0}";

        // The status counts tenths of a percent: 125 gives "12.5%" and 120 gives "12%". The
        // invariant culture keeps the decimal point a point in every locale.
        string Percent(StatusType.TYPE type) =>
            ((unit.TotalUnitStatus?.GetDisplayStatus(type) ?? 0) / 10m).ToString("0.#", CultureInfo.InvariantCulture) + "%";

        // A negative level means there is none to show and becomes a dash; 0 is still written as
        // 0.
        static string Level(int level) => level < 0 ? "-" : $"{level}";
    }

    /// <summary>
    /// Picks the color and hands it to the inherited overload.
    /// </summary>
    public void UpdateUnitIconColor(bool isParty) => UpdateUnitIconColor(isParty ? _inParty : _free);

    /// <summary>
    /// Only changes the words. The note starts hidden and appears through
    /// UpdateAttentionTextActive.
    /// </summary>
    public void SetAttentionText(string text) => _attentionText.Text = text;

    public void UpdateAttentionTextActive(bool active) => _attentionText.Object.Active = active;
}
