using Mirel.Engine;
using R3;
using Tarvo.Core.Component;
using Tarvo.Data.DTO;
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

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(20);
    readonly BuffListButtonPresenter _buffListButtonPresenter;
    bool _hasComeIn;

    public ShopListPresenter(BuffListButtonPresenter buffListButtonPresenter)
    {
        _buffListButtonPresenter = buffListButtonPresenter;
        // The first tab's mark stands out above it.
        _infiniteScroll.ScrollItemOffset += new System.Numerics.Vector2(0, 14);
        _infiniteScroll.OnScreen(32, 116, ShopListItemView.Width, 940).Object.Add(this);
    }

    protected override void OnStarted()
    {
        _infiniteScroll.Fill(ObjectTemplate.Of<ShopListItemPresenter>(), cell =>
        {
            var tab = cell.Get<ShopListItemPresenter>()!;
            tab.Initialize(_infiniteScroll);
            tab.ButtonCommand.Subscribe(_sceneModel.SetTargetShopCodeAndMove);
        });
        _sceneModel.UpdateShopListCommand.Subscribe(OnChangeShopList).AddTo(this);
        _sceneModel.UpdateShopItemsCommand.Subscribe(SetBuffListButton).AddTo(this);
        if (!_sceneModel.Initialized)
            return;
        OnChangeShopList(_sceneModel.Shops);
        SetBuffListButton(_sceneModel.CurrentShopItems);
    }

    void OnChangeShopList(IReadOnlyList<ShopDTO> shops)
    {
        var chosen = Math.Max(0, shops.ToList().FindIndex(shop => shop.Code == _sceneModel.TargetShopCode));
        _infiniteScroll.SetSelectedIndex(chosen);
        _infiniteScroll.UpdateItemData(shops);
        _infiniteScroll.MoveCenterAt(chosen);
        if (!_hasComeIn)
            ListItemAnimationPresenter.StartWave(_infiniteScroll.ScrollItemObjects, 1);
        _hasComeIn = true;
    }

    /// <summary>The goods name the set of buffs that they belong to: several events may be on at once.</summary>
    void SetBuffListButton(IReadOnlyList<ShopItemDTO> items)
    {
        var buff = items
            .SelectMany(static item => item.RewardItemMasters)
            .FirstOrDefault(item => _questRevisedStatusMasterModel.RevisedStatusItemKind.Contains(item.Kind));
        _buffListButtonPresenter.UpdateData(buff?.KindCode);
        _buffListButtonPresenter.SetActive(buff is not null);
    }
}
