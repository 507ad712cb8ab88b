/*
 * Lists up to three currencies in a column, each on a card with icon, name and amount. The entries
 * are made once and hidden; Show fills as many as there are currencies and hides the rest.
 */
using Mirel.Engine;
using Tarvo.Data.Master;

namespace Tarvo.View.Shop;

public sealed class CurrencyHeaderView : BaseView
{
    const int HeaderCount = 3;
    const int MostShown = 99_999_999;

    readonly Entry[] _entries = [.. Enumerable.Range(0, HeaderCount).Select(static _ => new Entry())];

    public CurrencyHeaderView()
    {
        Place.Stretch();
        // The entries are 78 apart, so their offsets are 144, 222 and 300.
        foreach (var (place, entry) in _entries.Index())
            this.Put(entry.OnScreen(32, 144 + place * 78, 400, 60).Hidden());
    }

    public void Show(IReadOnlyList<(ItemMaster Master, int Count)> currencies)
    {
        foreach (var (place, entry) in _entries.Index())
        {
            // A list shorter than the entries hides the remaining ones; currencies past the third
            // aren't shown.
            entry.Object.Active = place < currencies.Count;
            // The check also guards the index below. Amounts above 99,999,999 are shown as that
            // number.
            if (place < currencies.Count)
                entry.Show(currencies[place].Master, Math.Min(currencies[place].Count, MostShown));
        }
    }

    sealed class Entry : BaseView
    {
        readonly Image _icon = new() { TakesHits = false };
        readonly Label _name = Ui.Text(Type.Note with { Wrap = true }, "", TextAlign.MiddleLeft);
        readonly Label _count = Ui.Text(Type.Number, "", TextAlign.MiddleRight);
        string _asset = "";

        public Entry()
        {
            var card = Ui.Card(_icon.Spot(14, 7, 46, 46), _name.Spot(72, 4, 168, 52), _count.Spot(240, 8, 140, 44));
            card.Place.Stretch();
            this.Put(card);
        }

        public void Show(ItemMaster master, int count)
        {
            _count.Text = $"{count:#,0}";
            _name.Text = master.Kind switch
            {
                ItemMaster.ITEM_KIND.PaidGem => "有償",
                ItemMaster.ITEM_KIND.FreeGem => "無償",
                _ => master.Name,
            };
            // Only the picture depends on the asset name, so the count and name are set before
            // this return and stay current even when the image needn't load again.
            if (_asset == master.AlphaAssetName)
                return;
            _asset = master.AlphaAssetName;
            SetImage(_icon, _asset).Forget();
        }
    }
}
