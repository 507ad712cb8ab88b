/*
 * Works out how many skips to offer and keeps the chosen number in the model. Initialize needs a
 * quest in the model; it combines price, remaining skips and cap into the range of the stepper.
 * SetNum handles both the first number and each change, so that model and view agree. The buttons
 * only answer the dialog.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Asks how many times to skip a quest, within the limits of the day, the server and the player's items.</summary>
public sealed class SkipConfigDialogPresenter : BaseDialogPresenter<SkipConfigDialogView>
{
    [Inject]
    readonly QuestPrices _questPrices;

    [Inject]
    readonly SkipConfigDialogModel _model;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly ItemModel _itemModel;

    public SkipConfigDialogPresenter()
    {
        AnswerOn(_view.CancelButtonObservable, ButtonMode.CANCEL);
        AnswerOn(_view.SkipButtonObservable, ButtonMode.OK);
    }

    public override void Initialize(DialogData? data)
    {
        var quest = _model.QuestMaster!;
        var price = _questPrices.Of(quest);
        var remaining = RemainingNum(quest, _model.Quest);
        var category = _questMasterModel.GetQuestCategoryMasterByGroupCode(quest.QuestGroupCode);
        // Only a boss in a regular map category gets the boss cap. A quest without a category
        // falls under the configured one.
        var cap =
            quest.IsBoss && category?.IsRegularMapQuestCategory == true
                ? DefineValue.BOSS_MAX_SKIP_COUNT
                : _itemModel.ApplicationConfig.Config.MaxSkipCount;
        _view.Initialize(
            quest.Title,
            price.Item,
            price.Amount,
            price.Held,
            GetSkipMaxNum(price.Held, price.Amount, remaining, cap),
            remaining
        );
        SetNum(_model.SkipNum);
        _view.ChangeValueObservable.Subscribe(SetNum).AddTo(this);
    }

    void SetNum(int num)
    {
        _model.SkipNum = num;
        _view.SetBattleNum(num);
    }

    /// <summary>Returns the skips that are left today, or 0 if they aren't limited.</summary>
    public static int RemainingNum(QuestMaster quest, QuestDTO? record)
    {
        // A limit that isn't daily counts as 0 here, as does a missing number of tries.
        var tries = quest.TryLimitKind == QuestEnum.LIMIT_KIND.Daily ? quest.TriesLeft(record) ?? 0 : 0;
        if (quest.SkippableCount < 1)
            return tries;
        // Without a record, no skips have been used today.
        var skips = quest.SkippableCount - (record?.DailySkipCount ?? 0);
        // Where both limits leave something, the smaller one counts: 3 tries and 5 skips give 3.
        return tries >= 1 && skips >= 1 ? Math.Min(tries, skips) : Math.Max(tries, skips);
    }

    /// <summary>
    /// A remaining number of 0 means no daily limit, so only the cap and the items count. With 59
    /// held, a cost of 10 and a cap of 20, the items allow 5: 3 remaining gives 3, and 0 remaining
    /// gives 5. The check for a cost of 0 prevents a division by zero.
    /// </summary>
    public static int GetSkipMaxNum(int quantity, int cost, int remainingNum, int cap) =>
        Math.Min(remainingNum > 0 && remainingNum < cap ? remainingNum : cap, cost == 0 ? 0 : quantity / cost);
}
