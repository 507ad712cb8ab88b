using Tarvo.Shared;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>Lists the contents of goods, under headings. Names that are too long scroll together.</summary>
public sealed class ShopMiniItemList : Component
{
    readonly VerticalGroup _column = Ui.Column().Gap(20).Padded(8, 18).Aligned(LayoutAlign.UpperLeft);
    readonly ScrollTextController _scrollTextController = new();
    readonly List<ScrollText> _texts = [];

    public ShopMiniItemList()
    {
        var scroll = Ui.Scroll(_column).InTray();
        scroll.With(_scrollTextController).With(this);
        scroll.Moved.Subscribe(_ => _scrollTextController.ResetScrollText());
        _scrollTextController.InitializeScrollText(_texts);
    }

    /// <summary>Sent when the offer is out of date, so that the dialog around the list closes.</summary>
    public Signal CloseCommand { get; } = new();

    /// <summary>Places this list to the right of the goods' card.</summary>
    public HorizontalGroup Beside(Component card) =>
        Ui.Row(card.Wide(GoodsCardView.Width).High(GoodsCardView.Height), this.Grow().High(GoodsCardView.Height))
            .Gap(48)
            .Padded(new Padding(24, 40, 0, 0))
            .FillAcross();

    public void Add(string heading, IReadOnlyList<(ItemMaster Item, int Amount)> items)
    {
        _column.Put(Ui.Text(Type.Caption, heading, TextAlign.MiddleLeft));
        foreach (var (item, amount) in items)
        {
            var row = ObjectTemplate.Of<ShopMiniItemPresenter>().Copy(_column).Get<ShopMiniItemPresenter>()!;
            row.Initialize(item, amount, CloseCommand);
            _texts.Add(row.ScrollText);
        }
    }
}
