namespace Tarvo.Model;

/// <summary>
/// The header and the back key, which all screens share. A setting stays until another screen changes it, so each screen sets what it needs
/// when it is shown.
/// </summary>
public sealed class SharedSceneModel : BaseModel
{
    readonly ReactiveProperty<bool> _isShowHeaderTitle = new(false);
    readonly ReactiveProperty<bool> _isShowHeaderProfile = new(false);
    readonly ReactiveProperty<bool> _isShowHelpButton = new(true);
    readonly ReactiveProperty<string> _headerTitle = new("");
    readonly ReactiveProperty<Sprite?> _headerLogo = new(null);
    bool _isHeaderTitleInitialized;
    bool _isHeaderInitialized;
    CancellationTokenSource? _cancellationTokenSource;

    /// <summary>Sent when the back key was pressed and no dialog used it.</summary>
    public Signal BackKeyCommand { get; } = new();

    /// <summary>Whether the back key does anything, for dialogs too.</summary>
    public bool CanUseSceneBackKey { get; set; }

    /// <summary>Whether the header's back button is locked. Screens still get the back key.</summary>
    public bool CantUseBackButton { get; set; }

    /// <summary>Called at the next press of "back", instead of leaving the screen.</summary>
    public Action? BackButtonAction { get; private set; }

    /// <summary>Whether to leave the screen after the action.</summary>
    public bool ExecuteBaseBackButtonAction { get; private set; }

    /// <summary>Called by the help button, instead of opening the screen's help page.</summary>
    public Action? HelpButtonAction { get; private set; }

    public bool IsShowHeaderTitle => _isShowHeaderTitle.Value;
    public bool IsShowHeaderProfile => _isShowHeaderProfile.Value;

    public Observable<bool> IsShowHeaderTitleObservable => _isShowHeaderTitle;
    public Observable<bool> IsShowHeaderProfileObservable => _isShowHeaderProfile;
    public Observable<bool> IsShowHelpButtonObservable => _isShowHelpButton;

    /// <summary>Empty for the screen's own title.</summary>
    public Observable<string> HeaderTitleObservable => _headerTitle;
    public Observable<Sprite?> HeaderLogoObservable => _headerLogo;

    // Send these even if nothing has changed, for the header of a new screen.

    public void SetShowHeaderTitle(bool isShow) => _isShowHeaderTitle.OnNext(isShow);

    public void SetShowHeaderProfile(bool isShow) => _isShowHeaderProfile.OnNext(isShow);

    public void SetShowHelpButton(bool isShow) => _isShowHelpButton.OnNext(isShow);

    public void SetHeaderTitle(string title) => _headerTitle.OnNext(title);

    public void SetHeaderLogo(Sprite? logo) => _headerLogo.Value = logo;

    public void SetBackButtonAction(Action? action, bool executeBaseAction) =>
        (BackButtonAction, ExecuteBaseBackButtonAction) = (action, executeBaseAction);

    public void SetHelpButtonAction(Action? action) => HelpButtonAction = action;

    public void SetCantUseBackButton(bool cantUse) => CantUseBackButton = cantUse;

    public void SetCanUseBackKey(bool canUseBackKey) => CanUseSceneBackKey = canUseBackKey;

    public void SetHeaderInitialized(bool isInitialized) => _isHeaderInitialized = isInitialized;

    public void SetHeaderTitleInitialized(bool isInitialized) => _isHeaderTitleInitialized = isInitialized;

    /// <summary>Shows the header as soon as the screen has one. Replaces an earlier call that is still waiting.</summary>
    public void ShowHeader(bool showPlayerInfo, string title = "", Sprite? logo = null, bool showHelpButton = true) =>
        Show(showPlayerInfo, title, logo, showHelpButton, Tasks.Renew(ref _cancellationTokenSource).Token).Forget();

    async Task Show(bool showPlayerInfo, string title, Sprite? logo, bool showHelpButton, CancellationToken token)
    {
        await Wait.Until(() => _isHeaderInitialized, token);
        // This enables the title's presenter.
        SetShowHeaderTitle(true);
        await Wait.Until(() => _isHeaderTitleInitialized, token);
        _cancellationTokenSource = null;
        SetShowHeaderProfile(showPlayerInfo);
        SetShowHelpButton(showHelpButton);
        if (logo is not null)
            SetHeaderLogo(logo);
        else
            SetHeaderTitle(title);
    }

    public void HideHeader(bool canUseBackKey, bool includeProfile)
    {
        SetShowHeaderTitle(false);
        if (includeProfile && IsShowHeaderProfile)
            SetShowHeaderProfile(false);
        CanUseSceneBackKey = canUseBackKey;
    }

    public void OnBackKey() => BackKeyCommand.Send();
}
