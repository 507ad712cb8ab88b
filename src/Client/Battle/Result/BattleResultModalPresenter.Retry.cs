using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Presenter.Battle;

// Whether the same quest may be fought once more.
public sealed partial class BattleResultModalPresenter
{
    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    bool IsTournamentQuest => _questCategoryMaster is { IsTournamentQuestCategory: true };

    void SetRetryButton()
    {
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

    QuestRequiredItemMaster? RequiredItem => _questMasterModel.GetRequiredMasterByQuestCode(_data.QuestCode);

    bool NeedsStamina =>
        RequiredItem is { } required && _itemMasterModel.GetMasterByCode(required.ItemCode)?.Kind == ItemMaster.ITEM_KIND.Stamina;

    bool IsShortageItem()
    {
        if (_coreModel.TutorialGuide is not null || RequiredItem is not { } required)
            return false;
        var held = NeedsStamina ? _playerDataModel.Player.Stamina : _itemModel.GetItemByCode(required.ItemCode)?.Quantity ?? 0;
        return held < required.ItemAmount;
    }

    bool IsTryLimitReached()
    {
        if (_coreModel.TutorialGuide is not null || _questMaster is not { TryLimitCount: > 0 } quest)
            return false;
        var record = _questModel.GetQuestByCode(_data.QuestCode);
        var tries = quest.TryLimitKind == QuestEnum.LIMIT_KIND.Daily ? record?.DailyClearCount : record?.TotalClearCount;
        return (tries ?? 0) >= quest.TryLimitCount;
    }

    void OnClickRetryButtonNotInteractable(int buttonID) =>
        Utility.ShowToast(
            IsTowerQuest || !IsShortageItem() ? "挑戦回数が上限に達しています"
                : NeedsStamina ? "スタミナが不足しています"
                : "挑戦に必要なアイテムが不足してます",
            buttonID
        );
}
