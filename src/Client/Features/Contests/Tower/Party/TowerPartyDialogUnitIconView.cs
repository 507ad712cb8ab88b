/*
 * Builds a unit icon for tower squads: the constructor fixes the place of each part once, and
 * UpdateContent refills the level, cost, stars and favourite ribbon for the unit it is given. The
 * kind and position icons are only placed here and are exposed as properties.
 */
using Tarvo.Art;

namespace Tarvo.View;

/// <summary>A portrait in a squad, with weapon and row at its side and its stars and cost below.</summary>
public sealed class TowerPartyDialogUnitIconView : UnitIconView
{
    readonly Label _valueText = Ui.Text(Type.Tag);
    readonly Label _costText = Ui.Text(Type.Caption, align: TextAlign.Centered);
    readonly UnitStarIconView _starImage = new();
    readonly Sticker _favoriteIconRoot = Ui.Glyph(Sign.Ribbon, 28, Palette.Coral);

    public TowerPartyDialogUnitIconView() =>
        this.Put(
            _valueText.Spot(0, 76, 92, 30),
            KindIcon.Spot(94, 22, 38, 38),
            PositionIcon.Spot(94, 64, 38, 38),
            _favoriteIconRoot.Spot(84, -8, 28, 28).Hidden(),
            _starImage.Spot(-8, 136, SquadUnitIconView.Width, SquadUnitIconView.Width / 5),
            _costText.Spot(-8, 162, SquadUnitIconView.Width, 28)
        );

    public UnitKindIconView KindIcon { get; } = new();
    public UnitPositionIconView PositionIcon { get; } = new();

    protected override void UpdateContent(UnitDTO unit)
    {
        (_valueText.Text, _costText.Text) = ($"Lv{unit.Level}", $"コスト {unit.GetCost()}");
        // The first attainment earns no star: a count of 1 shows 0, 4 shows 3, and 0 is held at 0
        // rather than going to -1.
        _starImage.SetImage(Math.Max(0, unit.AttainmentCount - 1));
        _favoriteIconRoot.Object.Active = unit.IsFavorite;
    }
}
