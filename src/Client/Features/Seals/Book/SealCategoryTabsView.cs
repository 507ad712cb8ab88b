/*
 * Lays out two columns of category tabs and creates tabs into them on request. Both columns share
 * one toggle group and one running count, which isn't reset between the two calls.
 */
using Tarvo.Presenter.SealPictorialBook;

namespace Tarvo.View.SealPictorialBook;

/// <summary>Two groups of tabs, one below the other. Only one tab of all is on.</summary>
public sealed class SealCategoryTabsView : BaseView
{
    const float Gap = 16;
    /// <summary>
    /// Room for two tabs and the gap between them. The lower column starts 40 below this height.
    /// </summary>
    const float SetHeight = 2 * CategoryTabView.Height + Gap;

    readonly ToggleGroup _toggleGroup = new();
    readonly VerticalGroup _topParent = Ui.Column().Gap(Gap).Aligned(LayoutAlign.UpperLeft);
    readonly VerticalGroup _bottomParent = Ui.Column().Gap(Gap).Aligned(LayoutAlign.UpperLeft);
    int _count;

    public SealCategoryTabsView() =>
        this.With(_toggleGroup)
            .Put(
                _topParent.Spot(0, 0, CategoryTabView.Width, SetHeight),
                _bottomParent.Spot(0, SetHeight + 40, CategoryTabView.Width, SetHeight)
            );

    public IReadOnlyList<CategoryTabPresenter> CreateTopTabs(int itemCount) => CreateTabs(_topParent, itemCount);

    public IReadOnlyList<CategoryTabPresenter> CreateBottomTabs(int itemCount) => CreateTabs(_bottomParent, itemCount);

    IReadOnlyList<CategoryTabPresenter> CreateTabs(SceneObject parent, int itemCount)
    {
        // The factory takes the next number each time it runs, so the lower tabs don't reuse the
        // numbers of the upper ones.
        var template = new ObjectTemplate("Tab", () => new CategoryTabPresenter(new(_count++, _toggleGroup)));
        return [.. Enumerable.Range(0, itemCount).Select(_ => template.Copy<CategoryTabPresenter>(parent))];
    }
}
