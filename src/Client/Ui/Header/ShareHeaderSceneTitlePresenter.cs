/*
 * Drives the header's title part: back button, title or logo, and help button. The back button and
 * the back key share one handler, which runs the action stored in SharedSceneModel or loads the
 * previous scene. Being enabled sets the flag that ShowHeader waits for before it sends the title
 * and help settings, so the subscriptions have to exist by then.
 */
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The back button, the help button and the screen's title.</summary>
public sealed class ShareHeaderSceneTitlePresenter : BasePresenter
{
    readonly ShareHeaderSceneTitleView _shareHeaderSceneTitleView = new();

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly WebUrlModel _webUrlModel;

    public ShareHeaderSceneTitlePresenter() => _shareHeaderSceneTitleView.Object.Add(this);

    protected override void OnCreated() => Initialize();

    void Initialize()
    {
        var (view, model) = (_shareHeaderSceneTitleView, _sharedSceneModel);
        view.BackButtonObservable.Subscribe(_ => OnClickBackButton()).AddTo(this);
        // The key goes through the same checks as a click, so a hidden title or a locked back
        // button stops it here too.
        model.BackKeyCommand.Subscribe(_ => OnClickBackButton()).AddTo(this);
        view.HelpButtonObservable.Subscribe(_ => OnClickHelpButton()).AddTo(this);
        // The replayed value is dropped, as it may be an earlier screen's title.
        model.HeaderTitleObservable.Skip(1).Subscribe(OnChangedHeaderTitle).AddTo(this);
        model.HeaderLogoObservable.Skip(1).Subscribe(OnChangedHeaderLogo).AddTo(this);
        model.IsShowHelpButtonObservable.Skip(1).Subscribe(OnChangedHelpButtonShow).AddTo(this);
    }

    protected override void OnEnabled() => _sharedSceneModel.SetHeaderTitleInitialized(true);

    void OnClickBackButton()
    {
        // Ignore clicks on a header that is fading out.
        if (Object.Parent is not { ActiveInTree: true } || !_sharedSceneModel.IsShowHeaderTitle || _sharedSceneModel.CantUseBackButton)
            return;
        if (_sharedSceneModel.BackButtonAction is not { } action)
        {
            LoadPrevScene();
            return;
        }
        // Clear the action first: it is for one press only, and may set the one for the next.
        var leaves = _sharedSceneModel.ExecuteBaseBackButtonAction;
        // This call overwrites the flag as well, which is why it was copied first. What the action
        // sets for the next press then can't change this one.
        _sharedSceneModel.SetBackButtonAction(null, false);
        action();
        if (leaves)
            LoadPrevScene();
    }

    void OnClickHelpButton()
    {
        // Unlike the back action, this one isn't cleared and serves further presses.
        if (_sharedSceneModel.HelpButtonAction is { } action)
            action();
        else
            ShowWebPage("ヘルプ", _webUrlModel.GetHelpUrl() + HelpPages.QueryOf(GetActiveSceneCode()));
    }

    /// <summary>
    /// An empty title stands for the current scene's own. Setting a text also removes a logo.
    /// </summary>
    void OnChangedHeaderTitle(string title) =>
        _shareHeaderSceneTitleView.SetTitle(string.IsNullOrEmpty(title) ? GetCurrentSceneTitle() : title, false, null);

    void OnChangedHeaderLogo(Sprite? logo)
    {
        // Null must not blank the title; a logo goes away when a text title is set.
        if (logo is not null)
            _shareHeaderSceneTitleView.SetTitle("", true, logo);
    }

    void OnChangedHelpButtonShow(bool isShow) => _shareHeaderSceneTitleView.ShowHelpButton(isShow);
}
