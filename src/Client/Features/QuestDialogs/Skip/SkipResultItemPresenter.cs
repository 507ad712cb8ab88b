/*
 * Fills one row of the result list and plays its entrance. A caller picks the one initializer that
 * suits the kind of result, then calls PlayInAnimation. The row starts hidden unless the player is
 * already skipping, and it watches the skip flag in the dialog model where the initializer calls
 * FollowSkip. While it adds icons, it also records in that model the units and seals that the
 * player doesn't have yet.
 */
using SkiaSharp;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>A row of results. The two currencies are added up, and everything else has an icon.</summary>
public class SkipResultItemPresenter : BasePresenter
{
    readonly SkipResultItemView _view;

    [Inject]
    readonly SkipResultDialogModel _dialogModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly SealModel _sealModel;

    public SkipResultItemPresenter()
        : this(new SkipResultItemView()) { }

    /// <summary>
    /// Lets a derived row bring its own view. The presenter attaches itself to that view's object.
    /// </summary>
    protected SkipResultItemPresenter(SkipResultItemView view) => (_view = view).Object.Add(this);

    /// <param name="num">The number of the run, from 1.</param>
    /// <param name="campaignKinds">Kinds of items whose amounts are shown in the campaign's colour.</param>
    public void Initialize(
        IReadOnlyList<RewardItem2DTO> rewardItems,
        int num,
        int exp,
        IReadOnlySet<int> campaignKinds,
        SKColor campaignColor
    )
    {
        FollowSkip();
        SetRewardItems(rewardItems, $"{num}回目", exp, campaignKinds, campaignColor);
    }

    /// <summary>Shows the sum of all runs.</summary>
    public void Initialize(IReadOnlyList<RewardItem2DTO> rewardItems, int exp) =>
        SetRewardItems(rewardItems, "合計", exp, new HashSet<int>(), default);

    /// <summary>
    /// Adds up the two currencies and gives the other rewards an icon. Currency amounts of 100 and
    /// 50 and one seal become \"+150\" and a single icon.
    /// </summary>
    void SetRewardItems(
        IReadOnlyList<RewardItem2DTO> rewardItems,
        string label,
        int exp,
        IReadOnlySet<int> campaignKinds,
        SKColor campaignColor
    )
    {
        bool IsRaised(ItemMaster.ITEM_KIND kind) => campaignKinds.Contains((int)kind);
        var (money, prism) = (0, 0);
        foreach (var reward in rewardItems)
            switch (KindOf(reward.MainIcon))
            {
                case ItemMaster.ITEM_KIND.UnitReinforceCurrency:
                    money += reward.MainIcon.Quantity;
                    break;
                case ItemMaster.ITEM_KIND.SealReinforceCurrency:
                    prism += reward.MainIcon.Quantity;
                    break;
                // Also catches null, a reward of unknown kind, which gets an icon in the normal
                // colour. Units aren't coloured even if the campaign set contains their kind.
                case var kind:
                    AddIcon(reward, kind is { } known and not ItemMaster.ITEM_KIND.Unit && IsRaised(known), campaignColor);
                    break;
            }

        ShowCurrency(_view.Money, ItemMaster.ITEM_KIND.UnitReinforceCurrency);
        ShowCurrency(_view.Prism, ItemMaster.ITEM_KIND.SealReinforceCurrency);
        _view.SetContent(label, exp);
        _view.SetCurrencies(money, prism);
        // An amount of 0 keeps its normal colour, even if a campaign raises that kind.
        _view.Raise(
            campaignColor,
            exp > 0 && IsRaised(ItemMaster.ITEM_KIND.PlayerExp),
            money > 0 && IsRaised(ItemMaster.ITEM_KIND.UnitReinforceCurrency),
            prism > 0 && IsRaised(ItemMaster.ITEM_KIND.SealReinforceCurrency)
        );
    }

    /// <summary>Shows the rewards that one unit has brought from a journey. Here, currencies have icons too.</summary>
    protected void InitializeForJourney(
        IReadOnlyList<RewardItem2DTO> rewardItems,
        int num,
        int exp,
        bool isGreatSuccess,
        SKColor greatSuccessColor
    )
    {
        FollowSkip();
        foreach (var reward in rewardItems)
            AddIcon(reward, isGreatSuccess, greatSuccessColor);
        _view.SetContent($"{num}", exp);

        _view.Raise(greatSuccessColor, exp > 0 && isGreatSuccess, false, false);
    }

    /// <summary>Shows the items that surplus perk points were exchanged for.</summary>
    public void InitializeForExchange(IReadOnlyList<RewardItem2DTO> rewardItems)
    {
        FollowSkip();
        foreach (var reward in rewardItems)
            AddIcon(reward, false, default);
        _view.SetExchange();
    }

    /// <summary>
    /// Hidden until PlayInAnimation activates it. When the player is already skipping, Reveal
    /// doesn't call that method, so the row has to be visible from the start.
    /// </summary>
    protected override void OnCreated() => _view.SetActiveView(_dialogModel.IsAnimationSkip);

    void FollowSkip() => _dialogModel.IsSkipObservable.Subscribe(OnIsAnimationSkip).AddTo(this);

    /// <summary>
    /// Setting the flag back to false changes nothing, so a row at rest stays at rest.
    /// </summary>
    void OnIsAnimationSkip(bool isSkip)
    {
        if (isSkip)
            _view.ShowAtRest();
    }

    /// <summary>
    /// The unit code is checked first, then the seal code, and the item master last. The result is
    /// null if the reward has none of them.
    /// </summary>
    static ItemMaster.ITEM_KIND? KindOf(RewardItemPartDTO reward) =>
        reward.UnitCode.Length > 0 ? ItemMaster.ITEM_KIND.Unit
        : reward.SealCode.Length > 0 ? ItemMaster.ITEM_KIND.Seal
        : reward.ItemMaster?.Kind;

    /// <summary>
    /// Compares the reward with what the player has at this moment, so the row must be made before
    /// the unit and seal models learn of it. The codes gather in the shared dialog model across
    /// rows, and repeated ones aren't filtered out.
    /// </summary>
    void AddIcon(RewardItem2DTO reward, bool isRaised, SKColor color)
    {
        var (unit, seal) = (reward.MainIcon.UnitCode, reward.MainIcon.SealCode);
        if (unit.Length > 0 && _unitModel.GetUnitByCode(unit) is null)
            _dialogModel.NewUnitCodes.Add(unit);
        if (seal.Length > 0 && _sealModel.GetSealByCode(seal) is null)
            _dialogModel.NewSealCodes.Add(seal);
        _view.CreateItemIcon().Initialize(reward, isSkipResult: true, isRaised, color);
    }

    void ShowCurrency(Image image, ItemMaster.ITEM_KIND kind)
    {
        // Takes the first master of the kind. If there is none, the image is left as it is.
        if (_itemMasterModel.GetMastersByKind(kind) is [var item, ..])
            _view.SetImage(image, item.AlphaAssetName).Forget();
    }

    public void InitializeForAllOutBattle(int num, long score) => _view.SetScore(num, score);

    /// <param name="isLast">Whether to wait for the end of the animation, even if the player wants to see all results at once.</param>
    public async Task PlayInAnimation(bool isLast = false)
    {
        // The row has to be active before its clip starts. The wait ends when the entrance clip is
        // over, when the player skips (unless isLast is set), or through Gone.
        _view.SetActiveView(true);
        _view.PlayIn();
        await Wait.While(() => _view.IsComingIn && (isLast || !_dialogModel.IsAnimationSkip), Gone);
    }
}
