using Tarvo.Art;

namespace Tarvo.View;

/// <summary>A small picture of a unit, embossed if the player doesn't have it, and marked while it is away.</summary>
public sealed class JourneyUnitFaceView : BaseView
{
    readonly Image _iconImage = new() { TakesHits = false, Enabled = false };
    readonly Label _usedCoverObj = Ui.Text(Type.Tag with { Size = 20 }, "外出中");

    public JourneyUnitFaceView()
    {
        _usedCoverObj.Place.Pin(.5f, 0).At(0, -8).Sized(80, 28);
        this.With(
                new Sticker(
                    "journey-face",
                    static (c, r) => c.DrawPath(Shape.Round(r, r.Width * .2f), Ink.Fill(Palette.Crease.Deep(.1f))),
                    0
                )
            )
            .Put(_iconImage.Placed(static p => p.Stretch()), _usedCoverObj.Hidden());
    }

    /// <param name="picture">Null leaves the place empty.</param>
    public void Show(Sprite? picture, bool isOwned = true, bool isUsed = false)
    {
        (_iconImage.Sprite, _iconImage.Enabled) = (picture, picture is not null);
        _iconImage.GrayOut = isOwned ? GrayOut.Off : GrayOut.Embossed;
        _usedCoverObj.Object.Active = isUsed && picture is not null;
    }
}
