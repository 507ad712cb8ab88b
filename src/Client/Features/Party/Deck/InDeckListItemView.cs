using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>A place of the deck with the seal in it and what that can do.</summary>
public sealed class InDeckListItemView : BaseView
{
    public const float Width = 640;
    public const float Height = 122;
    const float SealSize = 104;

    readonly Sticker _notOrganizeImage = new("deck place", DrawPlace, 8);
    readonly SceneObject _sealParent = new("Seal");
    readonly Label _nameText = Ui.Text(Type.Small, align: TextAlign.MiddleLeft);
    readonly Label _levelText = Ui.Text(Type.Small with { Color = Palette.Quiet }, align: TextAlign.MiddleRight);
    readonly Label _description = Ui.Text(Type.Note with { Size = 20, Wrap = true, Align = TextAlign.TopLeft });

    public InDeckListItemView(SealIconPresenter sealIcon)
    {
        sealIcon.Place.Stretch();
        _sealParent.Put(sealIcon);
        _sealParent.Place.AnchorMin = _sealParent.Place.AnchorMax = _sealParent.Place.Pivot = new(0, 1);
        _sealParent.Place.At(0, -4).Sized(SealSize, SealSize);
        this.Put(
                _notOrganizeImage.Spot(0, 4, SealSize, SealSize),
                _sealParent,
                _nameText.Spot(128, 2, 390, 36),
                _levelText.Spot(524, 2, 116, 36),
                _description.Spot(128, 40, 512, 72)
            )
            .Sized(Width, Height);
    }

    static void DrawPlace(SKCanvas c, SKRect r)
    {
        c.DrawPath(Shape.Round(r.Grow(-6), r.Width * .18f), Ink.Stitch(Palette.Haze.Light(.3f), 4));
        Sign.Draw(c, Sign.Plus, r.MidX, r.MidY, r.Width * .3f, Palette.Haze.Light(.3f));
    }

    public void UpdateContent(SealDTO? seal)
    {
        (_notOrganizeImage.Object.Active, _sealParent.Active) = (seal is null, seal is not null);
        _nameText.Text = seal?.SealMaster.Name ?? "";
        _levelText.Text = seal is null ? "" : $"Lv.{seal.Level}";
        _description.Text = seal?.SealAbilityMasters is { Count: > 0 } ? seal.NowActiveAbilityMaster.Description : "";
    }
}
