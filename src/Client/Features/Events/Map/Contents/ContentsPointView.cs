/*
 * Shows the points on the left and the next reward's icon on the right, with the missing amount
 * below the points. It holds an icon for ordinary items and one for seals, and at most one of them
 * is visible.
 */
using Tarvo.Art;

namespace Tarvo.View.EventMap;

/// <summary>An event's points, and how many are missing for the reward next to them, which may not be the very next one.</summary>
public sealed class ContentsPointView : BaseView
{
    const string PointUnit = "pt";
    const float IconSize = 84;

    readonly Label _currentPointLabel = Ui.Text(Type.Number with { Size = 40, Color = Palette.CoralDeep }, align: TextAlign.MiddleLeft);
    readonly Label _caption = Ui.Text(Type.Note, "この報酬まで");
    readonly Label _advertisementPointLabel = Ui.Text(Type.Small, align: TextAlign.MiddleLeft);
    readonly SceneObject _itemIconObject;
    readonly SceneObject _sealIconObject;

    public ContentsPointView(Component itemIcon, Component sealIcon)
    {
        (_itemIconObject, _sealIconObject) = (itemIcon.Wide(IconSize).High(IconSize).Object, sealIcon.Wide(IconSize).High(IconSize).Object);
        var next = Ui.Row(_caption, _advertisementPointLabel.Grow()).Gap(8).FillAcross();
        this.With(new HorizontalGroup())
            .Put(Ui.Column(_currentPointLabel.FillAcross(), next).Gap(0).Grow(), _itemIconObject, _sealIconObject)
            .FillAcross();
        // Neither icon has content yet, so both stay hidden until a reward is set.
        HideItemIcon();
    }

    public void SetCurrentPoint(long point) => _currentPointLabel.Text = $"{point:N0}{PointUnit}";

    public void SetAdvertisementPoint(long point)
    {
        // With 1500 missing, the caption is followed by the grouped number and its unit. With 0 or
        // less, the caption disappears and the label says that all rewards have been received.
        _caption.Object.Active = point > 0;
        _advertisementPointLabel.Text = point > 0 ? $"{point:N0}{PointUnit}" : "全報酬獲得済み";
    }

    public void SetRecommendRewardItemIcon(bool isSeal) => (_itemIconObject.Active, _sealIconObject.Active) = (!isSeal, isSeal);

    public void HideItemIcon() => _itemIconObject.Active = _sealIconObject.Active = false;
}
