/*
 * Draws one category as a card that can be tapped as a whole, with a picture, the title and the
 * description. It reports the tap through ClickObservable and leaves the choice to its owner.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.ElementQuestList;

/// <summary>A category of material quests, with its name and description.</summary>
public sealed class ElementCategoryItemView : BaseView
{
    /// <summary>
    /// The order matters, because the index picks the picture and wraps around: index 5 gives 5 % 4
    /// = 1, the glue.
    /// </summary>
    static readonly Good[] _goods = [Good.Bookmark, Good.Glue, Good.Ink, Good.Tea];

    readonly CustomButton _button;

    public ElementCategoryItemView(QuestCategoryMaster category, int index)
    {
        var card = Ui.Panel();
        card.Place.Stretch();
        _button = Ui.Touchable(card, CustomButton.SE_TYPE.DECIDE);
        card.Put(
            Ui.Item(_goods[index % _goods.Length], 190).Spot(105, 60, 190, 190),
            Ui.Text(Type.Question with { Size = 42, Wrap = false }, category.Title).Spot(30, 280, 340, 70),
            Ui.Text(Type.Body with { Size = 26, Color = Palette.Quiet }, category.Description).Spot(30, 360, 340, 120)
        );
        this.Put(card).Sized(400, 524);
    }

    public Observable<Unit> ClickObservable => _button.Clicked;
}
