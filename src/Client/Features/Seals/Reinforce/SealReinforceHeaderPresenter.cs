/*
 * Keeps the amount in the header up to date and opens the deck list on a click. Each time it is
 * enabled, it waits until SceneModel is initialized, then redraws when a seal is selected or the
 * server changes the items. Show takes the first item of the currency kind, or null if there is
 * none.
 */
using Tarvo.Model;
using Tarvo.Model.SealReinforce;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows how much the player has of the item that levels cost.</summary>
public sealed class SealReinforceHeaderPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly ItemModel _itemModel;

    readonly SealReinforceHeaderView _view = new();

    public SealReinforceHeaderPresenter() => _view.Object.Add(this);

    protected override void OnCreated() => _view.DeckButtonObservable.Subscribe(_ => ShowDialog(new(), SharedDialogs.SealDeckList));

    protected override void OnEnabled() => Initialize().Forget();

    async Task Initialize()
    {
        await Wait.Until(() => _sceneModel.IsInitialized, Gone);
        _sceneModel.SelectedSealObservable.Where(static seal => seal is not null).Subscribe(_ => Show()).WhileEnabled(this);
        _itemModel.ServerChangedObservable.Subscribe(_ => Show()).WhileEnabled(this);
    }

    void Show() => _view.Initialize(_itemModel.GetItemsByKind(ItemMaster.ITEM_KIND.SealReinforceCurrency).FirstOrDefault());
}
