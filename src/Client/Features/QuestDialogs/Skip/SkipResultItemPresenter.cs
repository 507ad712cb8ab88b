using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>A row of results. The two currencies are added up, everything else has its icon.</summary>
public sealed class SkipResultItemPresenter : BasePresenter
{
    const float InSeconds = .25f;

    readonly SkipResultItemView _view = new();

    [Inject]
    readonly Model.CampaignDefineModel _campaignDefineModel;

    [Inject]
    readonly SkipResultDialogModel _dialogModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly SealModel _sealModel;

    public SkipResultItemPresenter() => _view.Object.Add(this);

    public void Initialize(IReadOnlyList<RewardItem2DTO> rewardItems, string label, int exp, IReadOnlySet<int> campaignKinds)
    {
        _view.SetActiveView(_dialogModel.IsAnimationSkip);
        var (money, prism) = (0, 0);
        foreach (var reward in rewardItems.Select(static item => item.MainIcon))
        {
            if (reward.ItemMaster is { IsCurrency: true } currency && reward is { UnitCode: "", SealCode: "" })
            {
                _ = currency.IsUnitReinforceCurrency ? money += reward.Quantity : prism += reward.Quantity;
                continue;
            }
            if (reward.UnitCode.Length > 0 && _unitModel.GetUnitByCode(reward.UnitCode) is null)
                _dialogModel.NewUnitCodes.Add(reward.UnitCode);
            if (reward.SealCode.Length > 0 && _sealModel.GetSealByCode(reward.SealCode) is null)
                _dialogModel.NewSealCodes.Add(reward.SealCode);
            _view.CreateItemIcon().Initialize(reward);
        }
        ShowCurrency(_view.Money, ItemMaster.ITEM_KIND.UnitReinforceCurrency);
        ShowCurrency(_view.Prism, ItemMaster.ITEM_KIND.SealReinforceCurrency);
        _view.SetContent(label, exp, money, prism);
        _view.Raise(
            exp > 0 && campaignKinds.Contains((int)ItemMaster.ITEM_KIND.PlayerExp),
            money > 0 && campaignKinds.Contains((int)ItemMaster.ITEM_KIND.UnitReinforceCurrency),
            prism > 0 && campaignKinds.Contains((int)ItemMaster.ITEM_KIND.SealReinforceCurrency),
            _campaignDefineModel.CampaignTargetItemNumTextColor
        );
    }

    /// <summary>What one unit has brought home.</summary>
    public void InitializeForJourney(
        UnitMaster unitMaster,
        IReadOnlyList<RewardItem2DTO> rewardItems,
        int num,
        int exp,
        bool isGreatSuccess
    )
    {
        Initialize(rewardItems, $"{num}", exp, System.Collections.Immutable.ImmutableHashSet<int>.Empty);
        _view.SetUnitIcon(unitMaster.IconName);
        _view.Raise(isGreatSuccess, isGreatSuccess, isGreatSuccess, Art.Palette.GoldDeep);
    }

    void ShowCurrency(Image image, ItemMaster.ITEM_KIND kind)
    {
        if (_itemMasterModel.GetMastersByKind(kind) is [var item, ..])
            _view.SetImage(image, item.AlphaAssetName).Forget();
    }

    public void InitializeForAllOutBattle(int num, long score)
    {
        _view.SetActiveView(_dialogModel.IsAnimationSkip);
        _view.SetScore(num, score);
    }

    /// <summary>Comes in, unless the player wants to see everything now.</summary>
    public async Task PlayInAnimation()
    {
        _view.SetActiveView(true);
        _ = _view.PressOn();
        using var wait = CancellationTokenSource.CreateLinkedTokenSource(Gone);
        using var skip = _dialogModel.IsSkipObservable.Where(static isSkip => isSkip).Subscribe(_ => wait.Cancel());
        await Wait.Delay(InSeconds * 1000, unscaled: true, token: wait.Token).OrCancelled();
    }
}
