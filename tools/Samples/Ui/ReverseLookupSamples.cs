/*
 * Shows the dialog that tells where an item or seal can be found, with many places, few places and
 * none, and a separate dialog of shop rows. Add wraps a Lookup in a template and registers it as a
 * dialog sample. When the dialog is initialized, Lookup fills the head through the given action,
 * sets up the scroll list, and then either lists the places or shows the message for an empty
 * list.
 */
using Mirel.MVRP.Data;
using Tarvo.Data.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

sealed class ReverseLookupSamples : ISampleSource
{
    /// <summary>
    /// Mixes active and inactive places and short and long names. The samples share this array, and
    /// one takes its first two entries by position, so the order matters.
    /// </summary>
    static readonly ReverseLookupInfoViewData[] _places =
    [
        Place(PLACE_KIND.QUEST, "【本編　第3章　星のふる丘】3-8 夜市の三日月"),
        Place(PLACE_KIND.STAR, "本編　第1章　スターミッション★12を達成"),
        Place(PLACE_KIND.QUEST, "【イベントクエスト「星ふる夜市と七つの貼り紙」最終章】12-10 とても長い名前の最後の戦い", false),
        Place(PLACE_KIND.EXBossQuest, "闇神の謀略第5階層をクリア", false),
        Place(PLACE_KIND.SHOP, "夜市の交換所"),
        Place(PLACE_KIND.GACHA, "シールガチャ"),
    ];

    public void AddSamples()
    {
        var item = new ItemMaster { Name = "青のしずく", AssetNameText = "0012_potion" };
        var seal = new SealMaster
        {
            Code = "seal_0007",
            AssetName = "0007_blue_ssr",
            Name = "とても長い名前の星を見あげる夜の魔法使いミモレッタ",
            SecondName = "星ふる夜市",
        };
        // The three calls try different heads and lists: an owned item with all six places, an
        // item with null for the owned data and -1 for the number, and a seal with no places,
        // which leads to the message instead of the list.
        Add("lookup-item", view => view.SetItemInfo(new ItemDTO(item) { Quantity = 12 }, item, 1_234_567), _places);
        Add("lookup-item-plain", view => view.SetItemInfo(null, item, -1), _places[..2]);
        Add("lookup-seal", view => view.SetSealInfo(null, seal, false), []);
        Samples.Add("lookup-shops", static () =>
            Ui.Layer(
                "Desk",
                Ui.Desk(),
                Ui.Dialog("売っているお店", 1120, Shop("夜市の交換所"), Shop("とても長い名前の星ふる夜市と七つの貼り紙のふしぎな交換所"))
            )
        );
    }

    static ReverseLookupShopInfoView Shop(string name)
    {
        var row = new ReverseLookupShopInfoView();
        row.Initialize(new() { Name = name });
        return row;
    }

    static ReverseLookupInfoViewData Place(PLACE_KIND kind, string name, bool isActive = true) =>
        new()
        {
            PlaceKind = kind,
            Name = name,
            IsActive = isActive,
        };

    /// <summary>
    /// The name serves both the template and the sample. Lookup is built inside the factory, so its
    /// views are made when the template needs them and not at registration.
    /// </summary>
    static void Add(string name, Action<ReverseLookupDialogView> fill, ReverseLookupInfoViewData[] places) =>
        Samples.AddDialog(name, new ObjectTemplate(name, () => new Lookup(fill, places).Object));

    sealed class Lookup : BaseDialogPresenter
    {
        readonly ReverseLookupView _list;
        readonly ReverseLookupInfoViewData[] _places;
        readonly Action _fill;

        /// <summary>
        /// The constructors hand over to one another so that a single list view ends up both inside
        /// the dialog view and in _list. The dialog view has to exist before the base constructor
        /// is called, which leaves no room to build it in a body.
        /// </summary>
        public Lookup(Action<ReverseLookupDialogView> fill, ReverseLookupInfoViewData[] places)
            : this(fill, places, new ReverseLookupView()) { }

        Lookup(Action<ReverseLookupDialogView> fill, ReverseLookupInfoViewData[] places, ReverseLookupView list)
            : this(fill, places, list, new ReverseLookupDialogView(list)) { }

        /// <summary>
        /// The dialog view is captured in _fill, so Initialize can fill it later without a field
        /// for it.
        /// </summary>
        Lookup(
            Action<ReverseLookupDialogView> fill,
            ReverseLookupInfoViewData[] places,
            ReverseLookupView list,
            ReverseLookupDialogView view
        )
            : base(view) => (_list, _places, _fill) = (list, places, () => fill(view));

        /// <summary>
        /// Ignores the dialog data, since everything shown came through the constructor. The scroll
        /// is initialized before it receives items.
        /// </summary>
        public override void Initialize(DialogData? data)
        {
            _fill();
            _list.InitializeInfiniteScroll(static _ => { });
            // The message is always the one for seals, which fits because lookup-seal is the only
            // sample here without places.
            if (_places.Length > 0)
                _list.UpdateItemData(_places);
            else
                _list.ShowNowhereMessage(isSeal: true);
        }
    }
}
