/*
 * Lays out the tabs in a row and holds the ToggleGroup that GachaTypeTabPresenter passes to each
 * of them.
 */
using Tarvo.Presenter.Gacha;

namespace Tarvo.View.Gacha;

public sealed class GachaTypeTabView : BaseView
{
    static readonly ObjectTemplate _tabItemPrefab = ObjectTemplate.Of<GachaTypeTabItemPresenter>();

    readonly HorizontalGroup _tabItemParent = new() { Spacing = 14, Align = LayoutAlign.MiddleLeft };

    public GachaTypeTabView()
    {
        // The group belongs to the view and not to the row, so Clear can destroy the row's
        // children and leave it in place.
        this.With(ToggleGroup).Put(_tabItemParent).OnScreen(410, 34, 860, 68);
        _tabItemParent.Place.Stretch();
    }

    public ToggleGroup ToggleGroup { get; } = new();

    public GachaTypeTabItemPresenter CreateTabItem() =>
        vInstantiate(_tabItemPrefab, _tabItemParent.Object).Get<GachaTypeTabItemPresenter>()!;

    public void Clear() => _tabItemParent.Object.DestroyAllChildren();
}
