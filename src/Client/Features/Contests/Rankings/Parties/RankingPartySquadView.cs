using Tarvo.Art;

namespace Tarvo.View;

/// <summary>A squad's name and power above its units. Empty places have a stitched outline.</summary>
public sealed class RankingPartySquadView : BaseView
{
    readonly Label _totalPowerLabel = Ui.Text(Type.Number);

    public RankingPartySquadView(string name, IReadOnlyList<SceneObject> places)
    {
        var head = Ui.Row(Ui.Text(Type.Small, name), Ui.Spacer()).Gap(8);
        if (places.Count > 1)
            head.Put(Ui.Text(Type.Note, "戦力"));
        var card = Ui.Card()
            .Holding(
                Ui.Column(head.Put(_totalPowerLabel).FillAcross(), Ui.Row([.. places.Select(InPlace)]).Gap(52)).Gap(22),
                new Padding(20, 20, 12, 12)
            );
        card.Place.Stretch();
        this.Put(card).High(284);
    }

    /// <summary>Adds a stitched outline behind the icon, whose portrait covers it.</summary>
    static SceneObject InPlace(SceneObject icon)
    {
        var stitches = new Sticker(
            "squad place",
            static (c, r) => c.DrawPath(Shape.Round(r, 20), Ink.Stitch(Palette.Haze.Light(.3f), 4)),
            8
        );
        icon.Put(stitches.Spot((SquadUnitIconView.Width - 96) / 2, 6, 96, 96));
        stitches.Object.SetFirst();
        return icon;
    }

    public void SetTotalPower(int totalPower) => _totalPowerLabel.Text = $"{totalPower}";
}
