/*
 * Connects the dialog for repeated battles to the models: Initialize resets the auto battle
 * settings and gives the view its cost, stamina and limits, and Set then stores each number the
 * player picks and shows it.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Sets how often a quest is fought in a row.</summary>
public sealed class AutoBattleConfigDialogPresenter : BaseDialogPresenter<AutoBattleConfigDialogView, AutoBattleConfigDialogData>
{
    [Inject]
    readonly AutoBattleModel _autoBattleModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    public AutoBattleConfigDialogPresenter()
    {
        AnswerOn(_view.DecideButtonObservable, ButtonMode.DECIDE);
        AnswerOn(_view.CancelButtonObservable, ButtonMode.CANCEL);
    }

    protected override void Initialize(AutoBattleConfigDialogData config)
    {
        // Comes first, because AutoBattleNum is read from this model for the view below.
        _autoBattleModel.Initialize(isAutoBattle: true, isNoLimit: false, QuestEnum.TYPE.Hard);
        // A missing master row counts as a cost of 0. With a try limit of 3 and one clear today, 2
        // tries remain; a limit of 0 or less becomes null, meaning no limit.
        _view.Initialize(
            _questMasterModel.GetRequiredMasterByQuestCode(config.Quest.QuestCode)?.ItemAmount ?? 0,
            _playerDataModel.Player.Stamina,
            _autoBattleModel.AutoBattleNum,
            config.TryLimitNum > 0 ? Math.Max(0, config.TryLimitNum - config.Quest.DailyClearCount) : null
        );
        _view.SetAttention(config.MessageText ?? "");
        _view.ChangeValueObservable.Subscribe(Set);
    }

    void Set(int num)
    {
        _autoBattleModel.SetAutoBattleNum(num);
        _view.SetBattleNum(num);
    }
}
