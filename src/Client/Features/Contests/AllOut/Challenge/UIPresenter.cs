/*
 * Runs the all-out battle screen, which has two modes chosen once in OnStarted: picking a
 * difficulty, or continuing a challenge that has begun. A picked difficulty passes through the
 * detail dialog, a confirmation and a server call before the party scene loads. Giving up goes
 * through a confirmation and a result dialog, then reloads this scene so that it starts again in
 * the first mode. State that outlives the screen is kept in the shared models, chiefly SceneModel
 * and DialogModel. The period can end while the screen is open, so it is checked again at taps and
 * confirmations.
 */
using Mirel.MVRP;
using Mirel.MVRP.Interface;
using Tarvo.Model;
using Tarvo.Model.AllOutBattleChallenge;
using Tarvo.Shared;
using Tarvo.View;
using Tarvo.View.AllOutBattleChallenge;
using Status = Tarvo.Model.AllOutBattleChallenge.SceneModel.ALL_OUT_BATTLE_STATUS;

namespace Tarvo.Presenter.AllOutBattleChallenge;

/// <summary>The main screen of an all-out battle. The player chooses a difficulty here, returns between parties, and can give up.</summary>
public sealed class UIPresenter : BasePresenter, IViewComponentAfterShowTransition
{
    const float TapInterval = .5f;

    [Inject]
    readonly AllOutBattleModels _models;

    [Inject]
    readonly EventOpenSaveModel _eventOpenSaveModel;

    [Inject]
    readonly TipsOpenSaveModel _tipsOpenSaveModel;

    [Inject]
    readonly BGMPlayer _bgmPlayer;

    readonly UIView _view = new();

    public UIPresenter()
    {
        _view.Object.Add(this);
        // Registers the questions under the names that Confirm looks up. Confirm assumes that the
        // lookup succeeds, so a name used there must be in this list.
        _simpleMessageDialogDataList.AddRange([
            Question("Confirm", "この難易度に挑戦しますか？\n本日の挑戦回数を1回使います。", "挑戦する"),
            Question("FreeConfirm", "この難易度に挑戦しますか？", "挑戦する"),
            Question("MockConfirm", "この難易度で模擬戦をはじめますか？\n挑戦回数は減らず、スコアも報酬もありません。", "はじめる"),
            Question(
                "GiveUp",
                "ギブアップして難易度選択に戻りますか？\nここまでのダメージがスコアになります。\n使った挑戦回数は戻りません。",
                "終了する"
            ),
            Question("FreeGiveUp", "ギブアップして難易度選択に戻りますか？\nここまでのダメージがスコアになります。", "終了する"),
            Question("MockGiveUp", "模擬戦を終了して難易度選択に戻りますか？", "終了する"),
            Question("NobodyLeft", "出撃できるユニットが、もういません。\nこの挑戦を終えて、難易度選択に戻りますか？", "終了する"),
        ]);
    }

    /// <summary>
    /// Reads the running challenge's record, so it is false without one. Before a challenge, the
    /// player's choice is in DialogModel.IsMock instead.
    /// </summary>
    bool IsMock => _models.SceneModel.CurrentAllOutBattle is { MockBattle: true };
    /// <summary>
    /// A daily count of 0 stands for no limit. If there is no setting at all, this is false.
    /// </summary>
    bool IsUnlimited => _models.SceneModel.CurrentAllOutBattleSettingMaster is { DailyChallengeCount: 0 };

    static SimpleMessageDialogData Question(string name, string message, string yes) =>
        new()
        {
            DataUniqueName = name,
            TitleText = "確認",
            MessageText = message,
            DecButtonLabel = yes,
            Buttons = ButtonMode.CANCEL | ButtonMode.DECIDE,
        };

    protected override void OnStarted()
    {
        _bgmPlayer.Play(_models.Season.BGMAssetName, fadeWithSpecifiedEmptyBgm: true);
        _models.SharedSceneModel.ShowHeader(false, _models.SceneModel.CurrentQuestMaster?.Title ?? "");
        ShowSigns();
        // All three conditions are needed. A challenge whose quest is unknown, or whose period
        // isn't open, falls back to the list of difficulties.
        var challenging = _models.Season.IsOpen && _models.SceneModel is { IsChallengeStatus: true, CurrentQuestMaster: not null };
        _view.Initialize(_models.SceneModel.TargetEnemyUnitMaster, challenging, IsMock, _models.Season.IsOpen);
        ShowCount(challenging);
        _view.ScoreBoard.Initialize(challenging);
        // A skip changes the daily count and the scores without leaving this screen, so both are
        // redrawn when it ends.
        _models.AllOutBattleModel.OnEndSkipObservable.Subscribe(_ => OnEndMaxScoreSkip()).AddTo(this);
        if (challenging)
            ShowChallenge();
        else
            ShowDifficulties();
    }

    public Task AfterShowTransition()
    {
        // Only an event has a code to record here; without one, this step is skipped.
        if (_models.Season.Event is { } held)
            _eventOpenSaveModel.AddEventCode(held.Code);
        // Opens the tips by itself the first time only. The kind is recorded before the tips open,
        // so later visits don't repeat it.
        if (!_tipsOpenSaveModel.IsTipsContains(TipsEnum.TIPS_KIND.AllOutBattle))
        {
            _tipsOpenSaveModel.AddTipsKind(TipsEnum.TIPS_KIND.AllOutBattle);
            _view.Signs.TipsButton.OnClickTipsButton();
        }

        return Task.CompletedTask;
    }

    void ShowSigns()
    {
        // The logo and its end time need both the regular battle and its section. If either is
        // missing, the logo gets its plain initialization.
        if (_models.Season is { Regular: { } regular, RegularSection: { } section })
        {
            _view.Signs.Logo.Show(regular.LogoAssetName, section.EndAtDateTime);
            _view.Signs.TipsButton.GeneralTips = TipsEnum.TIPS_KIND.AllOutBattle;
        }
        else
            _view.Signs.Logo.Initialize();
    }

    void ShowCount(bool challenging)
    {
        // Missing data falls back to empty objects, so the subtraction below needs no null checks.
        var (record, setting) = (
            _models.SceneModel.CurrentAllOutBattle ?? new(),
            _models.SceneModel.CurrentAllOutBattleSettingMaster ?? new()
        );
        // During a challenge this counts parties, otherwise the day's challenges. With 3 parties
        // used and a MaxTryCount of 5, the view gets 2 and 5. A limit of 0 makes the view hide the
        // card.
        var (used, limit) = challenging
            ? (record.UsedParties.Count, setting.MaxTryCount)
            : (record.DailyChallengeCount, setting.DailyChallengeCount);
        _view.UpdateChallengeCount(limit - used, limit);
    }

    void OnEndMaxScoreSkip()
    {
        // Skips start from the difficulty's dialog, before a challenge, so the daily count is the
        // one to refresh.
        ShowCount(challenging: false);
        _view.ScoreBoard.UpdateView();
    }

    /// <summary>Handles taps that lead into the battle or end it. Once the battle's period is over, they only show a notice.</summary>
    void OnTap<T>(Observable<T> taps, Action<T> action) =>
        taps.FirstOfEach(TapInterval)
            .Subscribe(tap =>
            {
                if (_models.Season.HasExpired)
                    Utility.ShowToast(ExpiredNoticeView.Message, Object.Id);
                else
                    action(tap);
            })
            .AddTo(this);

    /// <summary>Asks the player, then checks the period again, which may have ended meanwhile.</summary>
    void Confirm(string question, Func<Task> action) =>
        ShowSimpleDialog(GetSimpleMessageDialogData(question)!, () =>
                (_models.Season.HasExpired ? ShowSimpleMessage("確認", ExpiredNoticeView.Message) : action()).Forget()
            )
            .Forget();

    // --- before a challenge

    void ShowDifficulties()
    {
        // The view creates the cells hidden, so this mode has to switch them on.
        _view.Cells.Object.Active = true;
        // This must come before OnTap, because Initialize replaces the stream that is subscribed
        // to below.
        _view.Cells.Initialize(_models.Season.IsOpen);
        OnTap(_view.Cells.OnClickCellObservable, OnClickCell);
    }

    void OnClickCell(AllOutBattleQuestMaster difficulty)
    {
        // The server has already begun the challenge, but the party couldn't be loaded.
        if (_models.SceneModel.IsChallengeStatus)
        {
            LoadPartyEditScene().Forget();
            return;
        }

        // Moves the highlight to the tapped cell, and is also the code that SelectDifficulty sends
        // to the server.
        _models.SceneModel.SetCurrentSelectAllOutBattleQuestMasterCode(difficulty.Code);
        // The dialog takes its content from this model when it opens, so the quest, the player's
        // record and the code must be set before ShowModelDialog.
        _models.DialogModel.QuestMaster = _models.QuestMasterModel.GetQuestMaster(difficulty.QuestCode);
        _models.DialogModel.Quest = _models.QuestModel.GetQuestByCode(difficulty.QuestCode);
        _models.DialogModel.AllOutBattleQuestCode = difficulty.Code;
        ShowModelDialog(_models.DialogModel, ShowDifficultySelectConfirm);
    }

    void ShowDifficultySelectConfirm() =>
        Confirm(
            _models.DialogModel.IsMock ? "MockConfirm"
                : IsUnlimited ? "FreeConfirm"
                : "Confirm",
            SelectDifficulty
        );

    /// <summary>Plays the boss's reaction during the server call. The party screen opens when both are done.</summary>
    async Task SelectDifficulty()
    {
        // Held until the method ends, including when the server call throws, because of the using
        // declaration.
        using var hold = HoldScreen();
        var hasAnswered = false;
        // Subscribe before starting the reaction, so that its end isn't missed if it comes early
        // or during the server call.
        using var answer = _models.SceneModel.OnEndSelectAnimationObservable.Subscribe(_ => hasAnswered = true);
        _models.SceneModel.OnNextSelectQuestSubject();
        var record = await _models.AllOutBattleModel.SelectDifficulty(
            _models.SceneModel.SelectedAllOutBattleQuestMasterCode,
            _models.DialogModel.IsMock
        );
        // Uses the difficulty in the server's answer rather than the local selection.
        var difficulty = _models.AllOutBattleMasterModel.GetAllOutBattleQuestMasterByCode(record.CurrentAllOutBattleQuestCode);
        _models.SceneModel.SelectQuestMasterWithUpdateScore(_models.QuestMasterModel.GetQuestMaster(difficulty?.QuestCode));
        // From here on, a tap on a cell goes straight to the party scene. If loading fails below,
        // the player can retry without beginning a second challenge.
        _models.SceneModel.SetStatus(Status.Challenge);
        // Returns at once if the reaction ended during the server call; otherwise the party scene
        // waits for it.
        await Wait.Until(() => hasAnswered, Gone);
        await LoadPartyEditScene();
    }

    async Task LoadPartyEditScene()
    {
        // Without a current quest there is no party to edit, so the player stays on this screen.
        if (_models.SceneModel.CurrentQuestMaster is not { } quest)
            return;
        // The contest must be chosen before the party scene loads, hence the await.
        await _models.QuestStarter.ChooseContest(quest, _models.SceneModel.CurrentQuest);
        LoadScene(SceneCodes.PartyEdit);
    }

    // --- during a challenge

    void ShowChallenge()
    {
        _view.HPGauge.Initialize(_models.SceneModel.TargetEnemyUnitMaster);
        OnTap(_view.OnJumpPartyEditButtonOnClickAsObservable, _ =>
        {
            // Checked at each tap. With no unit left to send out, editing a party would lead
            // nowhere, so the player is offered the end of the challenge instead.
            if (_models.AllOutBattleModel.IsNobodyLeft)
                Confirm("NobodyLeft", GiveUp);
            else
                LoadPartyEditScene().Forget();
        });
        OnTap(_view.OnGiveUpButtOnClickAsObservable, _ => OnGiveUpButtonClick());
        // Subscribed directly instead of through OnTap, so the enemy's details can still be opened
        // after the period has ended.
        _view.OnBattleInfoButtonOnClickAsObservable.FirstOfEach(TapInterval).Subscribe(_ => OnEnemyInfoButtonClick()).AddTo(this);
    }

    void OnEnemyInfoButtonClick()
    {
        _models.EnemyDetailDialogModel.SetData(_models.QuestEnemies.OwnOf(_models.SceneModel.CurrentQuestMaster), 0);
        ShowModelDialog(_models.EnemyDetailDialogModel);
    }

    void OnGiveUpButtonClick() =>
        Confirm(
            IsMock ? "MockGiveUp"
                : IsUnlimited ? "FreeGiveUp"
                : "GiveUp",
            GiveUp
        );

    async Task GiveUp()
    {
        // Keep the battle's master now: it is needed for SetData after ResetData has run.
        var (battle, result) = (_models.SceneModel.CurrentAllOutBattleMaster!, new GiveUpResultDialogData());
        result.SetAllOutBattleDTO(await _models.AllOutBattleModel.GiveUP());
        // Wait for the result dialog before resetting, so that the models still hold the finished
        // challenge while it is shown.
        await ShowDialogAsync(result, ObjectTemplate.Of<GiveUpResultDialogPresenter>());
        _models.SceneModel.ResetData();
        _models.SceneModel.SetStatus(Status.None);
        // The null record leaves the scene model without a challenge, so the reloaded scene shows
        // the difficulties.
        _models.SceneModel.SetData(battle, null);
        // The scene replaces itself, so it adds no history entry; going back would otherwise lead
        // to this same screen.
        LoadScene(SceneCodes.AllOutBattleChallenge, addHistory: false);
    }
}
