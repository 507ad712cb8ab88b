using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Title;
using Tarvo.Shared;
using Tarvo.View.Title;
using static Tarvo.Data.Enum.Shared.ClientErrorEnum;

namespace Tarvo.Presenter.Title;

/// <summary>One tap leads from the title to the player's own game: terms, login, what there is to download, and on.</summary>
public sealed partial class LoginButtonPresenter : BasePresenter
{
    [Inject]
    readonly UserModel _userDTOModel;

    [Inject]
    readonly SystemModel _systemModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    [Inject]
    readonly PlayerConfigModel _playerConfigModel;

    [Inject]
    readonly Model.Title.SceneModel _titleSceneModel;

    [Inject]
    readonly MenuDialogModels _menuDialogModels;

    [Inject]
    readonly AttributionManager _attribution;

    [Inject]
    readonly LocalNotification _localNotification;

    [Inject]
    readonly SystemVoiceModel _systemVoiceModel;

    readonly ObjectTemplate _firstShowTermsOfServiceDialogObj = ObjectTemplate.Of<FirstShowTermsOfServiceDialogPresenter>();
    readonly LoginButtonView _loginButtonView = new();

    public LoginButtonPresenter()
    {
        _loginButtonView.Object.Add(this);
        _simpleMessageDialogDataList.AddRange([
            TitleMessages.Update,
            TitleMessages.CatalogUpdateFailed,
            TitleMessages.CatalogVersionDifference,
        ]);
    }

    AccessPointModel AccessPoint => _systemModel.AccessPoint;
    ClientErrorHandlingModel ClientError => _systemModel.ClientErrorHandlingModel;

    protected override void OnCreated() => SetProgress(TitleProgress.NONE);

    protected override void OnEnabled()
    {
        _sceneManager.OnAwakeTitle();
        _tutorialManager.Stop();
        AssetWarehouseManager.I.Clear();
        _loginButtonView.OnClickLoginButton.Subscribe(_ => OnClickLoginButton().Forget()).WhileEnabled(this);
        _titleSceneModel.AssetUpdateCheckStateObservable.Skip(1).Subscribe(OnChangeAssetUpdateCheckState).WhileEnabled(this);
        _titleSceneModel.BackgroundShowStateObservable.Subscribe(OnChangedShowBackground).WhileEnabled(this);
        _menuDialogModels.TitleMenuDialogModel.CacheClearedStateObservable.Skip(1).Subscribe(CacheClearEnd).WhileEnabled(this);
        _localNotification.RegisterChannelWithDefault();
        _localNotification.AllClear();
    }

    void OnChangedShowBackground(BACKGROUND_SHOW_STATE state)
    {
        _loginButtonView.EnableLoginButton(state == BACKGROUND_SHOW_STATE.FINISH);
        if (state != BACKGROUND_SHOW_STATE.FINISH)
            return;
        Log.Info("The title waits for the player.");
        ListenToPushedNews().Forget();
    }

    async Task ListenToPushedNews()
    {
        const int FramesForTheQuestion = 5;
        RequestPushNotification.Show(Gone).Forget();
        for (var frame = 0; frame < FramesForTheQuestion; frame++)
            await Wait.NextFrame(Gone);
        _systemModel.CrashReports.initializeMessaging();
    }

    void SetProgress(TitleProgress progress, int current = 0, int max = 0) => _systemModel.SetTitleProggress(progress, current, max);

    /// <summary>The player may try again.</summary>
    void Rearm()
    {
        SetProgress(TitleProgress.NONE);
        _loginButtonView.EnableLoginButton(true);
    }

    async Task OnClickLoginButton()
    {
        // Heard at once: the button itself sounds after all who listen to it.
        if (_systemVoiceModel.GetLoginButtonVoiceClip() is { } voice)
            _loginButtonView.ChangeLoginButtonSE(voice);
        _loginButtonView.EnableLoginButton(false);
        try
        {
            if (!await AgreeToTerms())
            {
                Rearm();
                return;
            }
            using var hold = HoldLoading();
            if (await IsCurrent())
                await Login();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Error(error.Message);
            Rearm();
        }
    }

    /// <summary>Asks once for each version of the terms.</summary>
    async Task<bool> AgreeToTerms()
    {
        var version = AccessPoint.ReleaseVersion.TermsOfService;
        if (_playerConfigModel.AgreedTermsOfServiceVer >= version)
            return true;
        var (dialog, button) = await _dialogManager.Show(null, _firstShowTermsOfServiceDialogObj);
        _dialogManager.Hide(dialog);
        if (button != ButtonMode.YES)
            return false;
        _playerConfigModel.SetFirstShowTermsOfService(version);
        return true;
    }

    /// <summary>The title may have been open for long: asks for the versions again before the login.</summary>
    async Task<bool> IsCurrent()
    {
        ClientError.SetAsClientError();
        ClientError.SetReason((int)CATEGORY.API, (int)API_ERROR_CODE.ACCESS_POINT_FOR_LOGIN);
        var asset = AccessPoint.ReleaseVersion.Asset;
        var isThere = await _systemModel.UpdateAccessPoint(true);
        if (
            AccessPoint.ReleaseVersion.Asset != asset
            || _playerConfigModel.AgreedTermsOfServiceVer < AccessPoint.ReleaseVersion.TermsOfService
        )
        {
            _titleSceneModel.ResetAssetUpdateCheckState();
            ShowSimpleDialog(GetSimpleMessageDialogData(TitleMessages.CATALOG_VERSION_DIFFERENCE)!, ReloadTitle, ReloadTitle).Forget();
            return false;
        }
        // The watcher of all calls offers another try, after which the picture comes in again and with it the button.
        if (!isThere)
            return false;
        ClientError.ResetErrorStatus();
        if (AccessPoint.AccessPoint?.Status != AccessPointDTO.PointStatus.expired)
            return true;
        ShowUpdateConfirmDialog();
        Rearm();
        return false;
    }

    async Task Login()
    {
        SetProgress(TitleProgress.LOGIN);
        var formerPlayer = _playerConfigModel.PlayerId;
        var isNew = await _userDTOModel.Login(true);
        if (isNew)
        {
            if (!await MayBeginAnew(formerPlayer))
            {
                Rearm();
                return;
            }
            await _userDTOModel.CreatePlayer();
            _attribution.Registration();
        }
        else
            _attribution.Login();
        if (!await AgreeOnTutorial(isNew))
        {
            Rearm();
            return;
        }
        await _systemModel.LoadUserDatas();
        SetProgress(TitleProgress.CONFIRM_DOWNLOAD);
        await GetDownloadSize();
    }

    /// <summary>A device that had a player, here or on another server, and finds none never begins a new game without asking.</summary>
    async Task<bool> MayBeginAnew(string formerPlayer)
    {
        if (formerPlayer is "" or "0")
            return !_systemModel.Settings.HasPlayedElsewhere || await Agrees(TitleMessages.PlayedElsewhere);
        // The login has just taken the number away; it stays until there is a new player.
        _playerConfigModel.SetPlayerID(formerPlayer);
        if (!await Agrees(TitleMessages.PlayerMissing(formerPlayer)))
            return false;
        if (_tutorialManager.CurrentState <= TutorialEnum.STATE.DOWNLOAD)
            _tutorialManager.ResetProgress();
        _menuDialogModels.ForgetPlayer();
        // These have just been agreed to.
        _playerConfigModel.SetFirstShowTermsOfService(AccessPoint.ReleaseVersion.TermsOfService);
        return true;
    }

    async Task<bool> Agrees(SimpleMessageDialogData question)
    {
        var isAgreed = false;
        await ShowSimpleDialog(question, () => isAgreed = true);
        return isAgreed;
    }

    /// <summary>The device's progress may be that of another player, or of an end that the server never heard of.</summary>
    /// <returns>False when the player has left the question open.</returns>
    async Task<bool> AgreeOnTutorial(bool isNewPlayer)
    {
        if (_playerDataModel.Player.FinishedTutorialAt is not null)
        {
            _tutorialManager.ForceFinishTutorial();
            return true;
        }
        if (_tutorialManager.CurrentState < (isNewPlayer ? TutorialEnum.STATE.GACHA : TutorialEnum.STATE.FINISH))
            return true;
        // If the question is left open, the next login asks again.
        _tutorialManager.ForceFinishTutorial();
        return await _tutorialManager.ShowTutorialSkipConfirmDialog();
    }

    /// <summary>A new player first gets only what the tutorial shows.</summary>
    Task GetDownloadSize() =>
        _tutorialManager.IsBeforeDownloadState ? _titleSceneModel.GetTutorialDownLoadSize() : _titleSceneModel.GetAllDownloadSize();

    void ReloadTitle() => LoadScene(SceneCodes.Title);

    // --- the program is too old

    /// <summary>The store opens beside the game, which stays too old: the question stands until the player puts it off.</summary>
    public void ShowUpdateConfirmDialog() =>
        ShowDialog(
            GetSimpleMessageDialogData(TitleMessages.UPDATE_CONFIRM_DIALOG_DATA)!,
            ObjectTemplate.Of<SimpleMessageDialogWithMenuButtonPresenter>(),
            () =>
            {
                BrowserTabs.OpenURL(_systemModel.Settings.StoreUrl);
                ShowUpdateConfirmDialog();
            },
            ReloadTitle
        );
}
