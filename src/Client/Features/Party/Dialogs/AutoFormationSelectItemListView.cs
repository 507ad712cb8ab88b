/*
 * Builds a row of fixed size and fills it on request. Each CreateItems call adds that many copies
 * of one template under this object and returns their presenters, which have no label, state or
 * toggle group until their Initialize runs.
 */
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>A row of choices.</summary>
public sealed class AutoFormationSelectItemListView : BaseView
{
    public const float Width = 1180;

    static readonly ObjectTemplate _itemTemplate = ObjectTemplate.Of<AutoFormationSelectItemPresenter>();

    public AutoFormationSelectItemListView() =>
        Ui.Row().Gap(18).Aligned(LayoutAlign.MiddleLeft).Sized(Width, AutoFormationSelectItemView.Height).With(this);

    public IReadOnlyList<AutoFormationSelectItemPresenter> CreateItems(int count) =>
        [.. Enumerable.Range(0, count).Select(_ => vInstantiate(_itemTemplate, Object).Get<AutoFormationSelectItemPresenter>()!)];
}
