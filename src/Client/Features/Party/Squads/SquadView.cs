/*
 * Lays out a squad at fixed sizes, with the name at the left and the power at the right of the
 * head, and the icons below. The power stays hidden until SetTotalPowerWithActivate runs;
 * SetTotalPower alone only changes its text.
 */
namespace Tarvo.View;

/// <summary>A squad's name and power above the row of its units.</summary>
public sealed class SquadView : BaseView
{
    public const int Places = 4;
    const float Gap = 8;
    const float Rim = 20;
    const float Head = 66;
    /// <summary>
    /// The last icon has no gap after it, so one gap is taken off: 4 icons + 3 * 8 + 2 * 20 gives 4
    /// icon widths + 64.
    /// </summary>
    public const float Width = Places * (SquadUnitIconView.Width + Gap) - Gap + 2 * Rim;
    public const float Height = Head + SquadUnitIconView.Height + 8;

    readonly Card _card = new();
    readonly Label _nameText = Ui.Text(Type.Small, align: TextAlign.MiddleLeft);
    readonly Label _totalPowerText = Ui.Text(Type.Small);
    readonly HorizontalGroup _totalPower;

    public SquadView(IEnumerable<Component> icons)
    {
        _card.Place.Stretch();
        _totalPower = Ui.Row(Ui.Text(Type.Note, "戦力"), _totalPowerText).Gap(8).Aligned(LayoutAlign.MiddleRight).Hidden();
        this.Put(_card, _nameText.Spot(Rim, 8, Width / 2, 40), _totalPower.Spot(Width / 2, 8, Width / 2 - Rim, 40));
        foreach (var (index, icon) in icons.Index())
            this.Put(icon.Spot(Rim + index * (SquadUnitIconView.Width + Gap), Head, SquadUnitIconView.Width, SquadUnitIconView.Height));
        this.Sized(Width, Height).Wide(Width).High(Height);
    }

    public void SetName(string name) => _nameText.Text = name;

    public void SetTotalPower(long totalPower) => _totalPowerText.Text = $"{totalPower}";

    public void SetTotalPowerWithActivate(long totalPower)
    {
        SetTotalPower(totalPower);
        _totalPower.Object.Active = true;
    }
}
