/*
 * Places the result cards in centred rows of five under a veil and confetti. Cards are created
 * first, and their halos are moved to a shared root that was added before them, so halos lie
 * behind neighbouring cards too. SetVisible then switches all parts and starts the entrance when
 * they were hidden.
 */
using Tarvo.Presenter.Gacha;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.View.Gacha;

public sealed class GachaResult_04ShowResultMainView : BaseView
{
    /// <summary>The sound when a result appears.</summary>
    public const string Fanfare = "fanfare";

    const int ColumnCount = 5;
    const float ColumnStep = 330;
    const float RowStep = 388;

    static readonly ObjectTemplate _rewardItemPrefab = ObjectTemplate.Of<GachaResultItemPresenter>();

    readonly SceneObject _itemsRoot = new("Items");
    readonly SceneObject _halosRoot = new("Halos");

    public GachaResult_04ShowResultMainView()
    {
        Place.Stretch();
        _itemsRoot.Put(_halosRoot).Place.At(0, 32);
        var dark = GachaBox.Veil("Dark", Art.Palette.Night);
        dark.Alpha = .45f;
        this.Put(
            dark,
            Glitter.Confetti(90, 1500, NewItemLooks.LightOfUnit(3), spread: 200),
            _itemsRoot,
            Ui.Ribbon("ガチャ結果").Placed(static place => place.Pin(.5f, 1).At(0, -20))
        );
    }

    public void SetVisible(bool isVisible)
    {
        // ActiveSelf must be read before the loop below changes it, so that a repeated call does
        // not replay sound and entrance. The search includes inactive objects because the cards
        // are still hidden.
        if (isVisible && !_itemsRoot.ActiveSelf)
        {
            this.PlaySound(Fanfare).Forget();
            foreach (var (index, item) in _itemsRoot.GetAllInChildren<GachaResultItemView>(inactive: true).Index())
                item.Appear(index * .045f);
        }
        foreach (var part in Object.Children)
            part.Active = isVisible;
    }

    /// <param name="count">The number of results. Fewer than a row are centred.</param>
    public GachaResultItemPresenter CreateRewardItem(int index, int count)
    {
        var item = vInstantiate(_rewardItemPrefab, _itemsRoot);
        var (column, row) = (index % ColumnCount, index / ColumnCount);
        var (columns, rows) = (Math.Min(count, ColumnCount), (count + ColumnCount - 1) / ColumnCount);
        // For 7 results, index 6 is column 1 of row 1: x is (1 - 2) * 330 = -330 and y is (.5 - 1)
        // * 388 = -194. A short last row starts at the left.
        item.Place.At((column - (columns - 1) / 2f) * ColumnStep, ((rows - 1) / 2f - row) * RowStep);
        if (count == 1)
            item.Place.LocalScale = new(1.8f, 1.8f, 1);
        var halos = item.Get<GachaResultItemView>()!.Halos;
        // The halos leave the card here, so they need its final position and scale copied.
        _halosRoot.Put(halos);
        (halos.Place.AnchoredPosition, halos.Place.LocalScale) = (item.Place.AnchoredPosition, item.Place.LocalScale);
        return item.Get<GachaResultItemPresenter>()!;
    }
}
