using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A perk that a catalyst can bring, in a content list.</summary>
public sealed class PerkTableItemDetailContentPresenter : BasePresenter, IListViewContentPresenter
{
    readonly PerkTableItemDetailContentView _view = new();

    public PerkTableItemDetailContentPresenter() => _view.Object.Add(this);

    public void UpdateItem(object itemData, int index) =>
        _view.UpdateItem(((PerkTableItemDetailContentData)itemData).PassiveAbilityMaster, index);
}
