/*
 * Keeps the shop tabs in step with the scene model and shows the buff button when the goods
 * include quest buffs. A tapped tab sends its code to the model. The model's commands come back
 * here: a new shop list redraws the tabs, and new goods decide about the buff button.
 */
using Tarvo.Model.Master;
using Tarvo.Model.Shop;
using Tarvo.View.Shop;

namespace Tarvo.Presenter.Shop;

/// <summary>One tab for each shop.</summary>
public sealed class ShopListPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly QuestRevisedStatusMasterModel _questRevisedStatusMasterModel;

    readonly ShopListView _view = new();
    readonly BuffListButtonPresenter _buffListButtonPresenter;

    public ShopListPresenter(BuffListButtonPresenter buffListButtonPresenter)
    {
        _buffListButtonPresenter = buffListButtonPresenter;
        _view.Object.Add(this);
    }

    protected override void OnStarted()
    {
        _view.Fill(tab => tab.ButtonCommand.Subscribe(_sceneModel.SetTargetShopCodeAndMove));
        _sceneModel.UpdateShopListCommand.Subscribe(OnChangeShopList).AddTo(this);
        _sceneModel.UpdateShopItemsCommand.Subscribe(SetBuffListButton).AddTo(this);
        // Shops loaded before the start are shown at once from the model's state; otherwise the
        // commands bring them.
        if (!_sceneModel.Initialized)
            return;
        OnChangeShopList(_sceneModel.Shops);
        SetBuffListButton(_sceneModel.CurrentShopItems);
    }

    /// <summary>
    /// FindIndex gives -1 if the target shop isn't in the list, and Max turns that into 0, the
    /// first tab.
    /// </summary>
    void OnChangeShopList(IReadOnlyList<ShopDTO> shops) =>
        _view.UpdateItems(shops, Math.Max(0, shops.ToList().FindIndex(shop => shop.Code == _sceneModel.TargetShopCode)));

    /// <summary>Finds the set of buffs by the goods, since several events may be running.</summary>
    void SetBuffListButton(IReadOnlyList<ShopItemDTO> items)
    {
        var buff = items
            .SelectMany(static item => item.RewardItemMasters)
            .FirstOrDefault(item => _questRevisedStatusMasterModel.RevisedStatusItemKind.Contains(item.Kind));
        // Without a buff among the rewards the code is null, and the button is hidden on the next
        // line.
        _buffListButtonPresenter.UpdateData(buff?.KindCode);
        _buffListButtonPresenter.SetActive(buff is not null);
    }
}
