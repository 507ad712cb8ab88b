/*
 * Decides whether retry is visible and clickable, and which toast explains a disabled button.
 * SetRetryButton runs when the result opens and again on later stamina updates. It reads the quest
 * fields that ShowView sets first.
 */
using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.Presenter.Battle;

// The retry button: whether the same quest can be fought again.
public sealed partial class BattleResultModalPresenter
{
    [Inject]
    readonly QuestPrices _questPrices;

    bool IsTournamentQuest => _questCategoryMaster is { IsTournamentQuestCategory: true };

    void SetRetryButton()
    {
        // A defeat or a damage ranking quest enables retry whatever the checks in the last line
        // say.
        _view.SetRetryButton(
            !IsWin
                || _questMaster is { IsDamageRanking: true }
                || !(_coreModel.IsAllOutBattle || IsTowerQuest || IsShortageItem() || IsTryLimitReached())
        );
        if (_coreModel.IsAllOutBattle)
            _view.SetActiveForRetryButton(false);
        else if (IsTournamentQuest)
            _view.SetActiveForRetryButton(!IsWin);
    }

    bool IsShortageItem() => _coreModel.TutorialGuide is null && _questPrices.Of(_questMaster).IsShort;

    /// <summary>
    /// Without a quest, null == 0 is false, so no limit applies.
    /// </summary>
    bool IsTryLimitReached() =>
        _coreModel.TutorialGuide is null && _questMaster?.TriesLeft(_questModel.GetQuestByCode(_data.QuestCode)) == 0;

    void OnClickRetryButtonNotInteractable(int buttonID) =>
        Utility.ShowToast(
            IsTowerQuest || !IsShortageItem() ? "挑戦回数が上限に達しています"
                : _questPrices.Of(_questMaster).IsStamina ? "スタミナが不足しています"
                : "挑戦に必要なアイテムが不足してます",
            buttonID
        );
}
