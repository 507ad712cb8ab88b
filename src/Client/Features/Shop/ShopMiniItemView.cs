/*
 * Draws the row of one item as a card that can be tapped as a whole, with a scrolling name and an
 * optional description above it. Initialize fills in the texts and uses GetQuantityText, which
 * chooses the amount's format by the kind of item.
 */
using System.Globalization;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.View.Shop;

public sealed class ShopMiniItemView : BaseView
{
    public const float IconSize = 76;

    readonly Label _descriptionText = Ui.Text(Type.Note, "", TextAlign.MiddleLeft);
    readonly CustomButton _button;

    public ShopMiniItemView(Component icon)
    {
        var words = Ui.Column(_descriptionText, ScrollText.FillAcross().High(40)).Gap(0).Aligned(LayoutAlign.MiddleLeft);
        var card = Ui.Card()
            .Holding(
                Ui.Row(icon.Wide(IconSize).High(IconSize), words.Grow(), Ui.Glyph(Sign.Info, 30, Palette.Quiet)),
                new Padding(14, 24, 6, 6)
            );
        _button = Ui.Touchable(card);
        card.Object.Add(this);
    }

    public ScrollText ScrollText { get; } = new(Type.Heading);
    public Observable<Unit> OnClickObservable => _button.Clicked;

    /// <summary>
    /// An empty description is switched off, which leaves the column to the name.
    /// </summary>
    public void Initialize(ItemMaster item, int quantity, string description)
    {
        (_descriptionText.Text, _descriptionText.Object.Active) = (description, description.Length > 0);
        // The amount is capped before it is formatted. Below the cap, 1500 of an ordinary item
        // reads ×1,500, while 250 of QuestRevisedHp and 25 of QuestRevisedBp both read 2.5%.
        ScrollText.UpdateText(item.Name, " " + GetQuantityText(item.Kind, Math.Min(quantity, CurrencyHeaderPresenter.MostShown)));
    }

    /// <summary>Quest buffs are stored in tenths or hundredths of a per cent.</summary>
    public static string GetQuantityText(Kind kind, int quantity) =>
        kind switch
        {
            Kind.QuestRevisedBp => string.Create(CultureInfo.InvariantCulture, $"{quantity / 10m}%"),
            >= Kind.QuestRevisedHp and < Kind.QuestRevisedBp => string.Create(CultureInfo.InvariantCulture, $"{quantity / 100m}%"),
            _ => $"×{quantity:#,0}",
        };
}
