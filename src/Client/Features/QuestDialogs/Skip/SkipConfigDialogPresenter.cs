using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Asks how many times a quest is to be skipped: no more than the day, the server and the purse allow.</summary>
public sealed class SkipConfigDialogPresenter : BaseDialogPresenter<SkipConfigDialogView>
{
    [Inject]
    readonly Purse _purse;

    [Inject]
    readonly SkipConfigDialogModel _model;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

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
        var required = _questMasterModel.GetRequiredMasterByQuestCode(quest.Code);
        var item = _itemMasterModel.GetMasterByCode(required?.ItemCode);
        var quantity = _purse.GetInventoryItemAmount(item);
        var remaining = RemainingNum(quest, _model.Quest);
        var category = _questMasterModel.GetQuestCategoryMasterByGroupCode(quest.QuestGroupCode);
        var cap =
            quest.IsBoss && category?.IsRegularMapQuestCategory == true
                ? DefineValue.BOSS_MAX_SKIP_COUNT
                : _itemModel.ApplicationConfig.Config.MaxSkipCount;
        var cost = required?.ItemAmount ?? 0;
        _view.Initialize(quest.Title, item, cost, quantity, GetSkipMaxNum(quantity, cost, remaining, cap), remaining);
        SetNum(_model.SkipNum);
        _view.ChangeValueObservable.Subscribe(SetNum).AddTo(this);
    }

    void SetNum(int num)
    {
        _model.SkipNum = num;
        _view.SetBattleNum(num);
    }

    /// <summary>Skips that are left today; 0 when nobody counts them.</summary>
    public static int RemainingNum(QuestMaster quest, QuestDTO? record)
    {
        var tries = quest is { TryLimitKind: QuestEnum.LIMIT_KIND.Daily, TryLimitCount: >= 1 }
            ? quest.TryLimitCount - (record?.DailyClearCount ?? 0)
            : 0;
        if (quest.SkippableCount < 1)
            return Math.Max(0, tries);
        var skips = quest.SkippableCount - (record?.DailySkipCount ?? 0);
        return tries >= 1 && skips >= 1 ? Math.Min(tries, skips) : Math.Max(tries, skips);
    }

    public static int GetSkipMaxNum(int quantity, int cost, int remainingNum, int cap) =>
        Math.Min(remainingNum > 0 && remainingNum < cap ? remainingNum : cap, cost == 0 ? 0 : quantity / cost);
}
