using Tarvo.Art;

namespace Tarvo.View;

/// <summary>The outline of a third row, for a list that only has two. It says how many more can be saved.</summary>
public sealed class FreeSlotView : BaseView
{
    /// <summary>Where the list's first row begins.</summary>
    const float ListTop = 70;

    readonly Label _text = Ui.Text(Type.Caption);

    public FreeSlotView(float rowHeight, float gap)
    {
        var outline = new Sticker("free slot", static (c, r) => c.DrawPath(Shape.Round(r, 22), Ink.Stitch(Palette.Haze.Fade(.6f), 4)));
        this.Put(outline.Placed(static p => p.Stretch()), _text.Placed(static p => p.Stretch()));
        this.Spot(0, ListTop + 2 * (rowHeight + gap), PresetItemView.Width, rowHeight).Hidden();
    }

    public void Show(int recordNum, int limitNum) =>
        (_text.Text, Object.Active) = ($"あと{limitNum - recordNum}個保存できます", recordNum == 1);
}
