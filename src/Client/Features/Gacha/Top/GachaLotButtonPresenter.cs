/*
 * Fills a draw button from its master data and the player's counts. Initialize takes the gacha's
 * counts and the price, lets SetLimit decide whether another draw is allowed, then has
 * GachaLotButtonView show one of three price forms. The same limit also decides the text of the
 * balloon and of the badge.
 */
using Tarvo.Shared;
using Tarvo.View;
using Tarvo.View.Gacha;
using Off = Tarvo.View.Gacha.GachaLotButtonView.DISABLE_MESSAGE_TYPE;

namespace Tarvo.Presenter.Gacha;

/// <summary>One draw: its price, how often it is still available, and what is special about it.</summary>
public sealed class GachaLotButtonPresenter : BasePresenter
{
    readonly GachaLotButtonView _view = new();
    readonly BadgePresenter _badgePresenter = new(BadgePresenter.BadgeType.Gacha_LotButton);

    public GachaLotButtonPresenter()
    {
        _view.Marked(_badgePresenter).With(new TutorialObject(TutorialEnum.STATE.GACHA)).Object.Add(this);
        _badgePresenter.Object.Parent!.Place.At(-24, -10).LocalScale = new(1.45f, 1.45f, 1);
    }

    public Observable<Unit> OnClick => _view.OnClick;

    public void Initialize(GachaDTO? gacha, GachaButtonMaster button, ItemMaster requireItemMaster, int currentAmount, int requireAmount)
    {
        Object.Name = button.Code;
        // Without a gacha DTO, both counts are zero, so nothing has been used up.
        SetLimit(gacha?.Count ?? 0, gacha?.DailyCount ?? 0, button);
        _view.SetButtonImage(button.AssetName);
        if (requireAmount == 0)
            _view.SetFree();
        else if (requireItemMaster.IsGachaTicket)
            _view.SetItemAmountText(requireItemMaster.AlphaAssetName, currentAmount, requireAmount);
        else
            _view.SetRequireItem(requireItemMaster.AlphaAssetName, requireAmount);
        _view.SetPaidIcon(requireAmount > 0 && requireItemMaster.Kind == ItemMaster.ITEM_KIND.PaidGem);
    }

    void SetLimit(int count, int dailyCount, GachaButtonMaster button)
    {
        var isDaily = button.DailyGachaCount >= 1;
        // A daily limit takes precedence over BuyLimit. With a BuyLimit of 10 and a count of 7, 3
        // are left. With neither limit, this number is ignored.
        var left = isDaily ? button.DailyGachaCount - dailyCount : button.BuyLimit - count;
        var isLimited = isDaily || button.BuyLimit >= 1;
        _view.SetEnableByLimit(!isLimited || left > 0, isDaily ? Off.Daily : Off.None);
        // A daily draw with IsPaidone shows neither the balloon nor the reset time, though the
        // limit still disables it.
        var countsDown = isLimited && !(isDaily && button.IsPaidone);
        _view.SetRemainBaloonText(countsDown && left > 0 ? $"あと{left}回" : "");
        _badgePresenter.Initialize(isDaily && countsDown && left <= 0 ? button.ResetTimeStrings + "時リセット" : button.Comment);
    }
}
