/*
 * Lays out an item's icon, name and amount in one row, which the presenter fills through the
 * setters.
 */
namespace Tarvo.View.EventMap;

/// <summary>An event's item, and how many the player has.</summary>
public sealed class ContentsItemCountView : BaseView
{
    readonly Image _iconImage = new() { TakesHits = false };
    readonly Label _itemNameLabel = Ui.Text(Type.Note, align: TextAlign.MiddleLeft);
    readonly Label _currentCountLabel = Ui.Text(Type.Number, align: TextAlign.MiddleRight);

    /// <summary>
    /// The name asks for no width of its own and grows into what is left, so a long one doesn't
    /// push the amount aside.
    /// </summary>
    public ContentsItemCountView() =>
        this.With(new HorizontalGroup { Spacing = 8 }.Aligned(LayoutAlign.MiddleLeft))
            .Put(_iconImage.Wide(40).High(40), _itemNameLabel.Wide(0).Grow(), _currentCountLabel)
            .FillAcross();

    public void SetCurrentCount(int count) => _currentCountLabel.Text = $"{count}";

    public void SetItemName(string name) => _itemNameLabel.Text = name + "所持数";

    public Task SetItemIcon(string assetName) => SetImage(_iconImage, assetName);
}
