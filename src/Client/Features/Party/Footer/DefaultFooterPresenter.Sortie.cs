/*
 * Chooses how to set out by the type of the quest, checks the party and hands it to the battle
 * starter. Price quests and towers go through Sortie, all-out battles through AllOutSortie, which
 * first lets the player choose special abilities, and repeated battles through OnAutoBattleButton.
 * CreateBattle doesn't open the battle screen here: OnBattleStart, subscribed to BegunObservable
 * in SetUp, does that. _autoBattleModel carries the state of the repetition along the way.
 */
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Mirel.MVRP.Model;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.PartyEdit;
using Tarvo.Shared;

namespace Tarvo.Presenter;

// The part from the start button to the battle. If the parties can't set out, a toast says why, and nothing changes.
partial class DefaultFooterPresenter
{
    static readonly ObjectTemplate _autoBattleConfigDialog = ObjectTemplate.Of<AutoBattleConfigDialogPresenter>();

    [Inject]
    readonly SortieChecks _sortieChecks;

    [Inject]
    readonly AutoBattleModel _autoBattleModel;

    [Inject]
    readonly SelectSpecialAbilityDialogModel _selectSpecialAbilityDialogModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly QuestRevisedStatusModel _questRevisedStatusModel;

    [Inject]
    readonly QuestRevisedStatusMasterModel _questRevisedStatusMasterModel;

    [Inject]
    readonly Model.MainQuestList.SceneModel _mainQuestListSceneModel;

    [Inject]
    readonly TowerSceneModel _towerSceneModel;

    static IBattleStarter BattleStarter => ScreenCatalog.Current.Get<IBattleStarter>();

    bool IsAutoTower => _towerSceneModel.IsAutoBattle;

    void OnStartButton(int buttonID)
    {
        // A missing quest takes the default branch as well.
        switch (Quest?.QuestType)
        {
            case QuestEnum.TYPE.Tower:
                // Towers cost nothing, so there is no check for a shortage, and the quest buff
                // stays off.
                Sortie(buttonID, IsAutoTower, isNoLimit: true, QuestEnum.TYPE.Tower, isUseQuestBuff: false).Forget();
                break;
            case QuestEnum.TYPE.AllOutBattle:
                AllOutSortie(buttonID).Forget();
                break;
            default:
                // During the tutorial a shortage doesn't stop the start, in line with the fixed
                // stock that ShowPrice displays then.
                if (Price.IsTotalShort && _tutorialManager.IsFinishTutorial)
                    ShowShortage();
                else
                    Sortie(buttonID, isAuto: false, isNoLimit: false, QuestEnum.TYPE.Hard, IsUseQuestBuff).Forget();
                break;
        }
    }

    async Task Sortie(int buttonID, bool isAuto, bool isNoLimit, QuestEnum.TYPE questType, bool isUseQuestBuff)
    {
        // Comes before Initialize, so a refused start leaves the state of the repetition as it
        // was.
        if (!CanSetOut(buttonID))
            return;
        _autoBattleModel.Initialize(isAuto, isNoLimit, questType);
        await SetOut(isUseQuestBuff);
    }

    /// <summary>Starts the battle. If that fails, cancels the repetition too, or the game would keep closing dialogs by itself.</summary>
    async Task SetOut(bool isUseQuestBuff)
    {
        // Becomes true only after CreateBattle has finished. If the player declines the question,
        // or a call throws, it stays false and the finally block ends the repetition. An exception
        // still goes on to the caller.
        var hasBegun = false;
        try
        {
            // Runs before the question about the deck, so answering no doesn't take this step
            // back.
            await _partyModel.SetPartyForBattle(QuestCode);
            if (!await AskWithoutFullDeck())
                return;
            await BattleStarter.CreateBattle(QuestCode, null, isUseQuestBuff);
            hasBegun = true;
        }
        finally
        {
            if (!hasBegun)
                CallOffRepetition();
        }
    }

    void CallOffRepetition() => _autoBattleModel.SetIsAutoBattle(false);

    /// <summary>Only for quests that the player has already won, that only cost stamina, and that are always the same.</summary>
    bool CanRepeat =>
        _tutorialManager.IsFinishTutorial
        && !IsWithoutPrice
        && Price.IsStamina
        && _sceneModel.Quest is { TotalClearCount: > 0 }
        && Quest
            is { IsTournament: false, IsDamageRanking: false }
                /// <summary>
                /// Either no limit on tries, or one that is counted by day. A limit of 3 with the
                /// kind Daily passes, the same limit with another kind doesn't.
                /// </summary>
                and ({ TryLimitCount: 0 } or { TryLimitKind: QuestEnum.LIMIT_KIND.Daily });

    /// <summary>Asks how often to fight, and stops early if a battle is lost. These battles don't use the quest buff.</summary>
    void OnAutoBattleButton()
    {
        // Both are present because the button is only active if CanRepeat holds, and that needs a
        // quest and its record.
        var (quest, record) = (Quest!, _sceneModel.Quest!);
        // Tries, price and party are checked in this order, and only the first obstacle is
        // reported. Tries and price are read again here, since CanRepeat doesn't look at what is
        // left of them. Only then does the dialog open: confirming it sets out, and the other
        // callback ends the repetition.
        if (quest.TriesLeft(record) == 0)
            Utility.ShowToast("本日はもう挑戦できません", Object.Id);
        else if (Price.IsShort)
            ShowShortage();
        else if (CanSetOut(Object.Id))
            ShowDialog(
                new AutoBattleConfigDialogData
                {
                    Quest = record,
                    TryLimitNum = quest.TryLimitCount,
                    MessageText = IsUseQuestBuff ? "くりかえすあいだはクエストバフを使いません" : "",
                },
                _autoBattleConfigDialog,
                () => SetOut(isUseQuestBuff: false).Forget(),
                CallOffRepetition
            );
    }

    async Task AllOutSortie(int buttonID)
    {
        // Turns automatic fighting off, so that an earlier repetition doesn't carry over into this
        // battle.
        _autoBattleModel.Initialize(false, false, QuestEnum.TYPE.Hard);
        if (!CanSetOut(buttonID))
            return;
        await _partyModel.SetPartyForBattle(QuestCode);
        // The lambda reads UnitIds when it runs, not when the dialog opens, so it gets the units
        // that the dialog has stored by then.
        if (await AskWithoutFullDeck())
            ShowModelDialog(_selectSpecialAbilityDialogModel, () =>
                BattleStarter.CreateBattle(QuestCode, _selectSpecialAbilityDialogModel.UnitIds, false).Forget()
            );
    }

    /// <summary>
    /// Not a pure check: a fault also shows a toast, tied to the button with this id. Call it once
    /// for each tap.
    /// </summary>
    bool CanSetOut(int buttonID)
    {
        if (_sortieChecks.FindFault() is not { } fault)
            return true;
        StaticToastManager.ShowToast(
            StaticToastManager.ToastType.SingleTextInformation,
            [
                new ToastModel
                {
                    Title = fault.Title,
                    Description = fault.Text,
                    CallObjectID = buttonID,
                },
            ]
        );
        return false;
    }

    async Task<bool> AskWithoutFullDeck()
    {
        // A SealID of 0 marks an empty slot. One empty slot in a deck of MAX_DECK_SEAL_NUM is
        // enough to ask, and a missing party counts as no seals.
        if ((_partyModel.Party?.PartySeals ?? []).Count(static slot => slot.SealID != 0) >= PartyModel.MAX_DECK_SEAL_NUM)
            return true;
        var isAllOut = Quest?.IsAllOutBattle == true;
        var (dialog, button) = await _dialogManager.ShowSimpleMessage(
            new()
            {
                TitleText = "確認",
                MessageText =
                    $"編成しているシールが{PartyModel.MAX_DECK_SEAL_NUM}枚ではありません"
                    + (isAllOut ? "\n奥義を選ぶ画面に進みますか？" : "\nバトルを開始しますか？"),
                Buttons = ButtonMode.BUNDLE_YES_NO,
                YesButtonLabel = isAllOut ? "進む" : "開始する",
                NoButtonLabel = "キャンセル",
            }
        );
        // Hidden here after either answer, before the caller goes on to the battle or the next
        // dialog.
        _dialogManager.Hide(dialog);
        return button.IsAdmit();
    }

    /// <summary>Called when the server has started the battle. Opens the battle screen.</summary>
    void OnBattleStart()
    {
        // Has to come before LoadScene, so that units and battle starter have the changed statuses
        // when the battle screen opens.
        ReviseStatuses();
        _mainQuestListSceneModel.SetLastPlayedQuestCode(QuestCode);
        LoadScene(Quest?.IsAllOutBattle == true ? SceneCodes.AllOutBattle : SceneCodes.Battle, assetPaths: BattleStarter.GetAssetPaths());
    }

    /// <summary>Some quest categories make the player's units stronger for a limited time.</summary>
    void ReviseStatuses()
    {
        var category = _questMasterModel.GetQuestCategoryMasterByGroupCode(Quest?.QuestGroupCode);
        if (category is null || !_questRevisedStatusMasterModel.HasCategory(category.Code))
            return;
        var row = _questRevisedStatusMasterModel.GetQuestRevisedStatusMasterByQuestCategoryCode(category.Code);
        // Needs a row for the category, a period that includes the server's present time, and a
        // status of the player for that row. If one is missing, the units keep their normal
        // statuses.
        if (
            row is null
            || !row.IsActive(ServerTime.Now)
            || _questRevisedStatusModel.GetQuestRevisedStatuesByCode(row.Code) is not { } status
        )
            return;
        // Collects the units of all squads and skips empty places, whose id is 0: squads with 5, 0
        // and 7, 0 give 5 and 7.
        List<long> unitIds =
        [
            .. (_partyModel.Party?.Squads ?? [])
                .SelectMany(static squad => squad.SquadUnits)
                .Select(static place => place.UnitID)
                .Where(static id => id > 0),
        ];
        // Both calls need the same ids: the first changes the units, the second tells the battle
        // starter which ones are affected.
        _unitModel.UpdateUnitStatus(unitIds, status);
        BattleStarter.SetQuestRevisedStatusesEffectedUnits(unitIds);
    }
}
