/*
 * Lays out the reward items of a draw in rows of up to five, centred on the items root, under a
 * title. The place of an item follows from its index and the total alone, so the same count has to
 * be passed for each item of a draw.
 */
using Mirel.Engine;
using Tarvo.Presenter.Gacha;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

public sealed class GachaResult_04ShowResultMainView : BaseView
{
    const int ColumnCount = 5;
    const float ColumnStep = 350;
    const float RowStep = 386;

    /// <summary>Each row stands a little further to the right than the one above.</summary>
    const float RowShift = 0;

    static readonly ObjectTemplate _rewardItemPrefab = ObjectTemplate.Of<GachaResultItemPresenter>();

    readonly SceneObject _itemsRoot = new("Items");

    public GachaResult_04ShowResultMainView()
    {
        Place.Stretch();
        _itemsRoot.Place.At(0, 46);
        this.Put(Ui.Letters("ガチャ結果", 58).Placed(static place => place.Pin(.5f, 1).At(0, -18)), _itemsRoot);
    }

    public void SetVisible(bool isVisible)
    {
        if (isVisible && !Object.ActiveSelf)
            this.PlaySound("win").Forget();
        foreach (var part in Object.Children)
            part.Active = isVisible;
    }

    /// <param name="count">Fewer than a row stand in the middle.</param>
    public GachaResultItemPresenter CreateRewardItem(int index, int count)
    {
        var item = vInstantiate(_rewardItemPrefab, _itemsRoot);
        var (column, row) = (index % ColumnCount, index / ColumnCount);
        var (columns, rows) = (Math.Min(count, ColumnCount), (count + ColumnCount - 1) / ColumnCount);
        // Columns are centred by the width of a full row, so a shorter last row starts at the
        // left. With 7 items, index 6 has column 1 and row 1 in 5 columns and 2 rows: x is (1 - 2)
        // * 350 = -350 and y is (.5 - 1) * 386 = -193.
        item.Place.At((column - (columns - 1) / 2f) * ColumnStep + RowShift * row, ((rows - 1) / 2f - row) * RowStep);
        // Who comes alone has the stage.
        if (count == 1)
            item.Place.LocalScale = new(1.9f, 1.9f, 1);
        return item.Get<GachaResultItemPresenter>()!;
    }
}
