/*
 * Runs the home screen of the all-out battle, which has two faces. OnStarted shows the running
 * challenge or the list of difficulties, depending on the season, status and current quest. A
 * tapped difficulty leads through a detail dialog and a question to SelectDifficulty, which asks
 * the server and goes on to the party screen. Giving up shows the result, resets the scene model
 * and loads this screen again. The scene model holds the state that these steps share with the
 * boss and the cells.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Mirel.MVRP.Interface;
using R3;
using Tarvo.Data;
using Tarvo.Data.Enum.Share;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.AllOutBattleChallenge;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View;
using Tarvo.View.AllOutBattleChallenge;
using Status = Tarvo.Model.AllOutBattleChallenge.SceneModel.ALL_OUT_BATTLE_STATUS;

namespace Tarvo.Presenter.AllOutBattleChallenge;

/// <summary>The home of an all-out battle: the player chooses a difficulty here, comes back between the parties, and may give up.</summary>
public sealed class UIPresenter : BasePresenter, IViewComponentAfterShowTransition
{
    const float TapInterval = .5f;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly AllOutSeason _season;

    [Inject]
    readonly AllOutBattleModel _allOutBattleModel;

    [Inject]
    readonly AllOutBattleMasterModel _allOutBattleMasterModel;

    [Inject]
    readonly AllOutBattleQuestDetailDialogModel _dialogModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly QuestEnemies _questEnemies;

    [Inject]
    readonly QuestStarter _questStarter;

    [Inject]
    readonly EnemyDetailDialogModel _enemyDetailDialogModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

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
        // Confirm looks these up by name, and expects to find them, so a name must change in both
        // places.
        _simpleMessageDialogDataList.AddRange([
            Question("Confirm", "この難易度に 挑戦しますか？\n本日の挑戦回数を 1回 使います。", "挑戦する"),
            Question("MockConfirm", "この難易度で 模擬戦を はじめますか？\n挑戦回数は へらず、スコアも 報酬も ありません。", "はじめる"),
            Question("GiveUp", "ギブアップして 難易度選択に戻りますか？\nここまでの ダメージが スコアになります。", "終了する"),
            Question("MockGiveUp", "模擬戦を終了して難易度選択に戻りますか？", "終了する"),
        ]);
    }

    /// <summary>
    /// False as long as there is no battle record. Before a challenge, the choice is in the dialog
    /// model instead.
    /// </summary>
    bool IsMock => _sceneModel.CurrentAllOutBattle is { MockBattle: true };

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
        _bgmPlayer.Play(_season.BGMAssetName, fadeWithSpecifiedEmptyBgm: true);
        _sharedSceneModel.ShowHeader(false, _sceneModel.CurrentQuestMaster?.Title ?? "");
        ShowSigns();
        // All three must hold. Once the season is over, or without a quest, the difficulties are
        // shown even if the status says challenge.
        var challenging = _season.IsOpen && _sceneModel is { IsChallengeStatus: true, CurrentQuestMaster: not null };
        _view.Initialize(_sceneModel.TargetEnemyUnitMaster, challenging, IsMock, _season.IsOpen);
        ShowCount(challenging);
        _view.ScoreBoard.Initialize(challenging);
        _allOutBattleModel.OnEndSkipObservable.Subscribe(_ => OnEndMaxScoreSkip()).AddTo(this);
        if (challenging)
            ShowChallenge();
        else
            ShowDifficulties();
    }

    public Task AfterShowTransition()
    {
        if (_season.Event is { } held)
            _eventOpenSaveModel.AddEventCode(held.Code);
        // The kind is stored before the tips open, so they open by themselves only the first time.
        if (!_tipsOpenSaveModel.IsTipsContains(TipsEnum.TIPS_KIND.AllOutBattle))
        {
            _tipsOpenSaveModel.AddTipsKind(TipsEnum.TIPS_KIND.AllOutBattle);
            _view.Signs.TipsButton.OnClickTipsButton();
        }

        return Task.CompletedTask;
    }

    void ShowSigns()
    {
        // The logo with its end date needs both the regular battle and its section. Otherwise the
        // logo is just initialized.
        if (_season is { Regular: { } regular, RegularSection: { } section })
        {
            _view.Signs.Logo.Show(regular.LogoAssetName, section.EndAtDateTime);
            _view.Signs.TipsButton.GeneralTips = TipsEnum.TIPS_KIND.AllOutBattle;
        }
        else
            _view.Signs.Logo.Initialize();
    }

    void ShowCount(bool challenging)
    {
        // Empty objects stand in for a missing record or setting.
        var (record, setting) = (_sceneModel.CurrentAllOutBattle ?? new(), _sceneModel.CurrentAllOutBattleSettingMaster ?? new());
        // During a challenge the parties count, before it the day's challenges. With a limit of 3
        // and 1 used, the view gets 2 and 3.
        var (used, limit) = challenging
            ? (record.UsedParties.Count, setting.MaxTryCount)
            : (record.DailyChallengeCount, setting.DailyChallengeCount);
        _view.UpdateChallengeCount(limit - used, limit);
    }

    /// <summary>
    /// A skip happens from the list of difficulties, so the day's count is shown again, along with
    /// the new scores.
    /// </summary>
    void OnEndMaxScoreSkip()
    {
        ShowCount(challenging: false);
        _view.ScoreBoard.UpdateView();
    }

    /// <summary>Taps that lead into the battle, or out of it, count only while its days last.</summary>
    void OnTap<T>(Observable<T> taps, Action<T> action) =>
        taps.FirstOfEach(TapInterval)
            .Subscribe(tap =>
            {
                // Checked at each tap and not when subscribing, because the season may end while
                // the screen is open.
                if (_season.HasExpired)
                    Utility.ShowToast(ExpiredNoticeView.Message, Object.Id);
                else
                    action(tap);
            })
            .AddTo(this);

    /// <summary>The days may end while the player thinks about it.</summary>
    void Confirm(string question, Func<Task> action) =>
        ShowSimpleDialog(GetSimpleMessageDialogData(question)!, () =>
                (_season.HasExpired ? ShowSimpleMessage("確認", ExpiredNoticeView.Message) : action()).Forget()
            )
            .Forget();

    // --- before a challenge

    void ShowDifficulties()
    {
        _view.Cells.Object.Active = true;
        _view.Cells.Initialize(_season.IsOpen);
        // Must follow Initialize of the cells, which replaces the stream of taps.
        OnTap(_view.Cells.OnClickCellObservable, OnClickCell);
    }

    void OnClickCell(AllOutBattleQuestMaster difficulty)
    {
        // The server has begun the challenge, and only the party failed to come.
        if (_sceneModel.IsChallengeStatus)
        {
            // Whichever cell was tapped, the way leads on with the current quest, and no second
            // challenge is begun.
            LoadPartyEditScene().Forget();
            return;
        }

        // SelectDifficulty reads this code after the dialogs. The dialog model gets the same
        // difficulty, so that the player confirms what will be sent.
        _sceneModel.SetCurrentSelectAllOutBattleQuestMasterCode(difficulty.Code);
        _dialogModel.QuestMaster = _questMasterModel.GetQuestMaster(difficulty.QuestCode);
        _dialogModel.Quest = _questModel.GetQuestByCode(difficulty.QuestCode);
        _dialogModel.AllOutBattleQuestCode = difficulty.Code;
        ShowModelDialog(_dialogModel, ShowDifficultySelectConfirm);
    }

    /// <summary>
    /// The dialog's own flag decides here, because the record of the new challenge doesn't exist
    /// yet.
    /// </summary>
    void ShowDifficultySelectConfirm() => Confirm(_dialogModel.IsMock ? "MockConfirm" : "Confirm", SelectDifficulty);

    /// <summary>The boss answers while the server is asked; the party follows when both are done.</summary>
    async Task SelectDifficulty()
    {
        using var hold = HoldScreen();
        var hasAnswered = false;
        // Subscribed before the boss is told. Without a figure the answer comes at once, during
        // the next line, and a later subscription would miss it and wait on.
        using var answer = _sceneModel.OnEndSelectAnimationObservable.Subscribe(_ => hasAnswered = true);
        _sceneModel.OnNextSelectQuestSubject();
        var record = await _allOutBattleModel.SelectDifficulty(_sceneModel.SelectedAllOutBattleQuestMasterCode, _dialogModel.IsMock);
        // The difficulty comes from the record that the server returned, not from the tapped cell.
        var difficulty = _allOutBattleMasterModel.GetAllOutBattleQuestMasterByCode(record.CurrentAllOutBattleQuestCode);
        _sceneModel.SelectQuestMasterWithUpdateScore(_questMasterModel.GetQuestMaster(difficulty?.QuestCode));
        // Set before the party screen is loaded. If that fails, the next tap on a cell goes
        // straight there.
        _sceneModel.SetStatus(Status.Challenge);
        // The answer may have ended long before the server's reply, which is why it is kept in a
        // flag.
        await Wait.Until(() => hasAnswered, Gone);
        await LoadPartyEditScene();
    }

    async Task LoadPartyEditScene()
    {
        // Without a current quest there is nothing to choose a party for, and the player stays
        // here.
        if (_sceneModel.CurrentQuestMaster is not { } quest)
            return;
        // The contest has to be chosen before the party screen loads.
        await _questStarter.ChooseContest(quest, _sceneModel.CurrentQuest);
        LoadScene(SceneCodes.PartyEdit);
    }

    // --- during one

    void ShowChallenge()
    {
        _view.HPGauge.Initialize(_sceneModel.TargetEnemyUnitMaster);
        OnTap(_view.OnJumpPartyEditButtonOnClickAsObservable, _ => LoadPartyEditScene().Forget());
        OnTap(_view.OnGiveUpButtOnClickAsObservable, _ => OnGiveUpButtonClick());
        // Not through OnTap: looking at the enemy neither leads into the battle nor out of it, so
        // it works after the season's end too.
        _view.OnBattleInfoButtonOnClickAsObservable.FirstOfEach(TapInterval).Subscribe(_ => OnEnemyInfoButtonClick()).AddTo(this);
    }

    void OnEnemyInfoButtonClick()
    {
        _enemyDetailDialogModel.SetData(_questEnemies.OwnOf(_sceneModel.CurrentQuestMaster), 0);
        ShowModelDialog(_enemyDetailDialogModel);
    }

    void OnGiveUpButtonClick() => Confirm(IsMock ? "MockGiveUp" : "GiveUp", GiveUp);

    async Task GiveUp()
    {
        // The battle is read before ResetData, because SetData needs it afterwards.
        var (battle, result) = (_sceneModel.CurrentAllOutBattleMaster!, new GiveUpResultDialogData());
        result.SetAllOutBattleDTO(await _allOutBattleModel.GiveUP());
        // The player sees the result before the data behind this screen is reset.
        await ShowDialogAsync(result, ObjectTemplate.Of<GiveUpResultDialogPresenter>());
        _sceneModel.ResetData();
        _sceneModel.SetStatus(Status.None);
        _sceneModel.SetData(battle, null);
        // Loads the same screen again, which now finds no quest and shows the difficulties. It
        // adds no history entry for the ended challenge.
        LoadScene(SceneCodes.AllOutBattleChallenge, addHistory: false);
    }
}
