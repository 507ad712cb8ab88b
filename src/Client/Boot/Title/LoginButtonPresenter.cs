using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Title;
using Tarvo.Shared;
using Tarvo.View.Title;
using static Tarvo.Data.Enum.Shared.ClientErrorEnum;

namespace Tarvo.Presenter.Title;

/// <summary>Leads from a tap on the title into the player's game: through the terms of service, the login and the download.</summary>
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

    /// <summary>Lets the player try again.</summary>
    void Rearm()
    {
        SetProgress(TitleProgress.NONE);
        _loginButtonView.EnableLoginButton(true);
    }

    async Task OnClickLoginButton()
    {
        // This applies to the current tap: the button plays its sound after all its subscribers have been called.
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

    /// <summary>Requests the versions again before the login, since the title may have been open for a long time.</summary>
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
        // APICallerPresenter offers another try, after which the background comes in again, and with it the button.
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

    /// <summary>Asks before a new game begins on a device that already had a player, here or on another server.</summary>
    async Task<bool> MayBeginAnew(string formerPlayer)
    {
        if (formerPlayer is "" or "0")
            return !_systemModel.Settings.HasPlayedElsewhere || await Agrees(TitleMessages.PlayedElsewhere);
        // The login has just reset the ID. Keep it until there is a new player.
        _playerConfigModel.SetPlayerID(formerPlayer);
        if (!await Agrees(TitleMessages.PlayerMissing(formerPlayer)))
            return false;
        if (_tutorialManager.CurrentState <= TutorialEnum.STATE.DOWNLOAD)
            _tutorialManager.ResetProgress();
        _menuDialogModels.ForgetPlayer();
        // The player has just agreed to these.
        _playerConfigModel.SetFirstShowTermsOfService(AccessPoint.ReleaseVersion.TermsOfService);
        return true;
    }

    async Task<bool> Agrees(SimpleMessageDialogData question)
    {
        var isAgreed = false;
        await ShowSimpleDialog(question, () => isAgreed = true);
        return isAgreed;
    }

    /// <summary>If only this device has finished the tutorial, maybe with another player or unreported, asks whether to skip it.</summary>
    /// <returns>False if the player has closed the question without an answer.</returns>
    async Task<bool> AgreeOnTutorial(bool isNewPlayer)
    {
        if (_playerDataModel.Player.FinishedTutorialAt is not null)
        {
            _tutorialManager.ForceFinishTutorial();
            return true;
        }
        if (_tutorialManager.CurrentState < (isNewPlayer ? TutorialEnum.STATE.GACHA : TutorialEnum.STATE.FINISH))
            return true;
        // If the player doesn't answer, the next login asks again.
        _tutorialManager.ForceFinishTutorial();
        return await _tutorialManager.ShowTutorialSkipConfirmDialog();
    }

    /// <summary>A new player first gets only what the tutorial shows.</summary>
    Task GetDownloadSize() =>
        _tutorialManager.IsBeforeDownloadState ? _titleSceneModel.GetTutorialDownLoadSize() : _titleSceneModel.GetAllDownloadSize();

    void ReloadTitle() => LoadScene(SceneCodes.Title);

    // --- the program is too old

    /// <summary>Asks the player to update. The store opens next to the game, so the question returns until it is postponed.</summary>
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
