/*
 * Builds the name plate and shows a unit on it. The constructor lays out the names, stars, toggle
 * and button, and SetContent fills them for each selected unit. Setting the toggle from data is
 * kept silent, so FavoriteToggleObservable doesn't report a mere change of selection as a tap.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The selected unit's name plate: its names and stars, the favourite toggle, and the button for its details.</summary>
public sealed class DetailView : BaseView
{
    readonly Label _nickName = Ui.Text(Type.Note, align: TextAlign.MiddleLeft);
    readonly Label _unitName = Ui.Text(Type.Title with { Color = Palette.Plum }, align: TextAlign.MiddleLeft);
    readonly Stars _starIcons = Ui.Stars(1, 1, 28);
    readonly CustomToggle _favoriteToggle = new()
    {
        OnSeTypeValue = CustomButton.SE_TYPE.SELECT,
        OffSeTypeValue = CustomButton.SE_TYPE.CANCEL,
    };
    readonly CustomButton _detailButton = Ui.Secondary("詳細", size: 24);

    public DetailView()
    {
        _favoriteToggle.OffGameObject = Ui.Glyph(Sign.Ribbon, 44, Palette.Haze.Light(.5f));
        _favoriteToggle.OnGameObject = Ui.Glyph(Sign.Ribbon, 44, Palette.Coral);
        // The transparent image gives the toggle a full area to tap, beyond the outline of the
        // ribbon.
        _favoriteToggle
            .With(new Image { Color = SKColors.Transparent })
            .Put(_favoriteToggle.OffGameObject, _favoriteToggle.OnGameObject)
            .Named("Favorite");
        var names = Ui.Column(_nickName, Ui.Row(_unitName, _starIcons).Gap(10)).Gap(0).Aligned(LayoutAlign.MiddleLeft);
        // The names start from width 0 and take what the toggle and button leave over, so a long
        // name can't push those two aside.
        Ui.Row(names.Wide(0).Grow(), _favoriteToggle.Wide(52).High(56), _detailButton.Wide(92).High(56))
            .Gap(10)
            .High(80)
            .FillAcross()
            .With(this);
    }

    public Observable<bool> FavoriteToggleObservable => _favoriteToggle.Changed;
    public Observable<Unit> DetailButtonObservable => _detailButton.Clicked;

    public void SetContent(UnitDTO unit)
    {
        (_nickName.Text, _unitName.Text) = (unit.UnitMaster.NameVersion, unit.UnitMaster.Name);
        _starIcons.Count = _starIcons.Of = unit.AttainmentCount;
        // With a notification, showing a favourite unit would itself ask the server for a change.
        _favoriteToggle.SetWithoutNotify(unit.IsFavorite);
        // The silent setter is followed by an explicit switch, so that the coral or the pale
        // ribbon matches the new value.
        _favoriteToggle.SwitchGameObject(unit.IsFavorite);
    }
}
