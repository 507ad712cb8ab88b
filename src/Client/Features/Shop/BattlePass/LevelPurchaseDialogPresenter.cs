/*
 * Lets the player choose how many levels to buy, and shows the cost and the summed rewards for
 * that choice. Initialize fixes the current level and collects the rewards of the relevant
 * courses; each change of the stepper then redraws the texts and the preview. The buy button leads
 * through a term check, a gem check and a question before the model purchases. The dialog closes
 * with OK after a purchase, CLOSE from its close button and YES from the term check.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.BattlePass;
using Tarvo.Model.Master;
using Tarvo.Presenter.Shop;
using Tarvo.Shared;
using Tarvo.View.BattlePass;

namespace Tarvo.Presenter.BattlePass;

/// <summary>Sells levels of a pass for gems, and previews their rewards in the player's courses.</summary>
public sealed class LevelPurchaseDialogPresenter : BaseDialogPresenter<LevelPurchaseDialogView>
{
    /// <summary>The item that comes before all other ordinary items in the preview.</summary>
    const string FeaturedItemCode = "item_0000_0061";

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly BattlePassModel _battlePassModel;

    [Inject]
    readonly BattlePassTerm _term;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    /// <summary>
    /// Rewards of the chosen courses at every level; Preview cuts out the range being bought.
    /// </summary>
    IReadOnlyList<BattlePassRewardItemMaster> _rewards = [];
    int _currentLevel;

    /// <summary>
    /// Read from the stepper each time, so it follows the selection. The cast comes before the
    /// multiplication, which therefore can't overflow an int. Without a master the cost is 0.
    /// </summary>
    long Cost => (long)(_sceneModel.BattlePassMaster?.RequireGemAmount ?? 0) * _view.UpLevel;

    public override void Initialize(DialogData? data)
    {
        _currentLevel = _sceneModel.Level;
        // With progress, the player's own courses count, less those without a master. Without
        // progress, the first unpaid course stands in.
        var courses = _sceneModel.Progress is { } pass
            ? pass.BattlePassCourses.Select(static course => course.BattlePassCourseMaster).OfType<BattlePassCourseMaster>()
            : _sceneModel.BattlePassCourseMasters.Where(static course => !course.IsPaid).Take(1);
        _rewards = [.. courses.SelectMany(_sceneModel.RewardsOf)];
        _view.Initialize(_sceneModel.TopLevel - _currentLevel, _itemMasterModel.FreeGemItemMaster?.AlphaAssetName);
        // Prepend runs the handler during this call, so _currentLevel, _rewards and the view must
        // be ready by now.
        _view
            .UpLevelObservable.Prepend(1)
            .Subscribe(upLevel =>
            {
                SetText();
                // From level 10 with upLevel 3, Preview takes the rows of levels 11 to 13; level
                // 10 itself is left out. An item found in several rows becomes one entry with the
                // amounts added.
                _view.UpdateItems(Preview(upLevel));
            });
        _playerDataModel.UpdateGemObservable.Subscribe(_ => SetText()).AddTo(this);
        _view.OnClickedBuyButtonObservable.Subscribe(_ => OnClickBuyButton().Forget());
        AnswerOn(_view.OnClickedCloseButtonObservable, ButtonMode.CLOSE);
    }

    void SetText() => _view.SetText(_currentLevel, Cost, _playerDataModel.Gem.TotalGem);

    /// <summary>Returns each item once, the most valuable first.</summary>
    List<(ItemMaster Item, int Amount)> Preview(int upLevel) =>
        [
            .. _itemMasterModel
                .WithAmounts(
                    _rewards
                        .Where(row => row.Level > _currentLevel && row.Level <= _currentLevel + upLevel)
                        .Select(static row => (row.ItemCode, row.ItemAmount))
                )
                .GroupBy(static row => row.Item, static (item, rows) => (Item: item, Amount: rows.Sum(static row => row.Amount)))
                .OrderByDescending(row =>
                    (
                        row.Item.IsSeal && (int?)_sealMasterModel.GetSealMaster(row.Item.KindCode)?.Rarity == 3,
                        row.Item.IsCommonGachaTicket,
                        row.Item.IsBondReinforceMent,
                        row.Item.Code == FeaturedItemCode,
                        row.Item.SortOrder
                    )
                ),
        ];

    async Task OnClickBuyButton()
    {
        if (!CheckTerm())
            return;
        // Having exactly the cost is enough.
        if (_playerDataModel.Gem.TotalGem < Cost)
        {
            await ShowSimpleDialog(ShopMessages.NotEnoughGems(), () => ShowDialog(new PaymentShopDialogData(), SharedDialogs.PaymentShop));
            return;
        }
        // Captured once, so that the purchase uses the number named in the question.
        var upLevel = _view.UpLevel;
        var question = ShopMessages.Question(
            "購入確認",
            $"ジェム{Cost}個を消費して、{upLevel}レベル上昇させます。\nよろしいですか？",
            "はい",
            no: "いいえ"
        );
        await AskAndDo(question, async () =>
        {
            // Checked again, since the term may have ended while the question was open.
            if (!CheckTerm())
                return;
            // Takes the level to reach, not the number of levels: 10 + 3 sends 13.
            await _battlePassModel.PurchaseLevel(_sceneModel.BattlePassCode, _currentLevel + upLevel);
            Answer(ButtonMode.OK);
        });
    }

    bool CheckTerm() => _term.Check(_sceneModel.BattlePassCode, () => Answer(ButtonMode.YES));
}
