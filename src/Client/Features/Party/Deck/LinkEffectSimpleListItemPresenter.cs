using Tarvo.Interface;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A link in the list of links, or at the head of its own dialog.</summary>
public sealed class LinkEffectSimpleListItemPresenter : BasePresenter, IScrollItem
{
    readonly LinkEffectSimpleListItemView _view = new();

    public LinkEffectSimpleListItemPresenter() => _view.Object.Add(this);

    public Observable<LinkEffectSimpleListItemView.ViewData> DetailButtonObservable => _view.DetailButtonObservable;

    public void UpdateItem(object itemData, int index) => _view.UpdateItem((LinkEffectSimpleListItemView.ViewData)itemData, index);

    /// <summary>Shows the link without the button for its dialog.</summary>
    public void SetData(
        PassiveAbilityMaster link,
        IReadOnlyDictionary<string, PassiveAbilityTagMaster> rows,
        IReadOnlyList<TagMaster?> tags
    ) => _view.SetData(new(link, rows, tags), detailButtonActive: false);
}
