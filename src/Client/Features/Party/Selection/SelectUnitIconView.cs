/*
 * Adds cost, favourite mark, kind, position and an attention label to the basic unit icon.
 * UpdateContent fills what depends on the unit alone. UpdateValueText writes the figure for the
 * chosen sort kind into the frame's label, taking it from ValueOf. Darkening and the attention
 * label are switched separately, because they depend on the party and not on the unit.
 */
using System.Globalization;
using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;
using Tarvo.Data.Enum.Shared;

namespace Tarvo.View;

/// <summary>A unit among those to choose from, with the figure by which they are sorted. Who has a place already is darker.</summary>
public sealed class SelectUnitIconView : UnitIconView
{
    static readonly SKColorF _inParty = new(.5f, .5f, .5f);
    static readonly SKColorF _free = new(1, 1, 1);

    readonly Label _costText = Ui.Text(Type.OnPicture with { Size = 22 }, align: TextAlign.MiddleRight);
    readonly Sticker _favoriteMark = Ui.Glyph(Sign.Heart, 28, Palette.Coral);
    readonly Label _attentionText = Ui.Text(Type.OnPicture with { Size = 22 });

    /// <summary>
    /// The favourite mark and the attention label start hidden. UpdateContent and
    /// UpdateAttentionTextActive show them when they apply.
    /// </summary>
    public SelectUnitIconView()
    {
        this.Put(
            KindIcon.Spot(5, 42, 30, 30),
            PositionIcon.Spot(5, 74, 30, 30),
            _costText.Spot(70, 34, 60, 28),
            _favoriteMark.Spot(104, 62, 28, 28).Hidden(),
            _attentionText.Spot(6, 50, Size - 12, 40).Hidden()
        );
    }

    public UnitKindIconView KindIcon { get; } = new();
    public UnitPositionIconView PositionIcon { get; } = new();

    protected override void UpdateContent(UnitDTO unit)
    {
        // This is the result of GetCost, while sorting by BasisCost shows the master's Cost, so
        // the two figures need not agree.
        _costText.Text = $"{unit.GetCost()}";
        Frame.StarCount = unit.AttainmentCount;
        _favoriteMark.Object.Active = unit.IsFavorite;
    }

    public void UpdateValueText(FilterSortEnum.SORT_KIND sortKind, UnitDTO unit)
    {
        var (label, value) = ValueOf(sortKind, unit);
        Frame.LabelText = label + value;
    }

    /// <summary>
    /// Returns the label and the value apart, so that a caller can style or join them. Bond level 5
    /// gives 絆 and 5, which UpdateValueText joins to 絆5. It is static and reads nothing but the
    /// unit.
    /// </summary>
    public static (string Label, string Value) ValueOf(FilterSortEnum.SORT_KIND sortKind, UnitDTO unit)
    {
        // A sort kind without an arm of its own falls through to the level, as in Lv.40. A missing
        // ability, status or perk list gives 0 and not an error, so a new arm should handle null
        // in the same way.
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

        string Status(StatusType.TYPE type) => $"{unit.TotalUnitStatus?.GetDisplayStatus(type) ?? 0}";

        // The status is held in tenths of a percent: 125 becomes 12.5% and 120 becomes 12%.
        // Dividing by a decimal keeps the fraction, and the invariant culture keeps the point
        // whatever the device's language.
        string Percent(StatusType.TYPE type) =>
            ((unit.TotalUnitStatus?.GetDisplayStatus(type) ?? 0) / 10m).ToString("0.#", CultureInfo.InvariantCulture) + "%";

        // A negative level is shown as a dash, while 0 is a real level and is printed.
        static string Level(int level) => level < 0 ? "-" : $"{level}";
    }

    /// <summary>
    /// The flag also arrives as true for units used in an all-out battle, not just for those in the
    /// party.
    /// </summary>
    public void UpdateUnitIconColor(bool isParty) => UpdateUnitIconColor(isParty ? _inParty : _free);

    /// <summary>
    /// Sets the wording without showing it. The presenter sets it once and then toggles the label
    /// for each unit with UpdateAttentionTextActive.
    /// </summary>
    public void SetAttentionText(string text) => _attentionText.Text = text;

    public void UpdateAttentionTextActive(bool active) => _attentionText.Object.Active = active;
}
