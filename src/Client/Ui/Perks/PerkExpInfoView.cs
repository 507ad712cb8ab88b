using Tarvo.Art;

namespace Tarvo.View;

/// <summary>A card with a unit's face and its perk level bar, or with the note that the place is empty.</summary>
public sealed class PerkExpInfoView : BaseView
{
    public const float Width = 320;
    public const float Height = 124;
    const float FaceSize = 88;

    readonly Image _iconImage = new() { TakesHits = false };
    readonly PictureFrame _iconFrame;
    readonly Label _nonUnitTextObj = Ui.Text(Type.Caption, "未編成");
    readonly HorizontalGroup _nonUnitHideObj;
    CancellationTokenSource? _cts;

    public PerkExpInfoView()
    {
        _iconImage.Place.Stretch();
        _iconFrame = Ui.Window(20, new Image { Color = Palette.Crease, TakesHits = false }.Placed(static p => p.Stretch()), _iconImage);
        _nonUnitHideObj = Ui.Row(_iconFrame.Sized(FaceSize, FaceSize).Wide(FaceSize).Hidden(), ExpBarView.Grow()).Padded(20, 8);
        var card = Ui.Card(_nonUnitHideObj.Placed(static p => p.Stretch()), _nonUnitTextObj.Placed(static p => p.Stretch()));
        card.TakesHits = false;
        this.Put(card.Placed(static p => p.Stretch())).Sized(Width, Height);
        SetActiveContents(false);
    }

    public PerkLevelBarView ExpBarView { get; } = new(hideNextExp: true);

    /// <summary>The heading before a row of these cards on a picture. Without it, the levels would look like those of the units.</summary>
    public static VerticalGroup Heading() => Ui.Column(Ui.Glyph(Sign.Bulb, 52), Ui.Text(Type.OnPicture, "天啓")).Gap(4).Wide(88);

    /// <summary>Shows the unit's face. Without this call, the bar fills the whole card.</summary>
    public void Initialize(string assetName) => SetImage(assetName).Forget();

    public Task SetImage(string assetName)
    {
        _iconFrame.Object.Active = true;
        return SetImage(_iconImage, assetName, cancellation: Tasks.Renew(ref _cts, Gone).Token);
    }

    public void SetActiveContents(bool isActive) => (_nonUnitHideObj.Object.Active, _nonUnitTextObj.Object.Active) = (isActive, !isActive);
}
