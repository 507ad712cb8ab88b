/*
 * Connects the menu's buttons to screens, dialogs and web pages. The constructor builds the
 * feature buttons, hands them to the view and stores the question for the way back to the title;
 * Initialize then fits the view to the active screen and subscribes to the clicks. Changes of
 * screen go through Go, which enters the scene and then calls OnClose on the model, while dialogs
 * and web pages skip that call. The model can close the menu through its CloseCommand, which is
 * answered here with CLOSE.
 */
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>The menu. Opening a screen closes it; dialogs and pages open above it.</summary>
public sealed class MenuDialogPresenter : BaseDialogPresenter<MenuDialogView>
{
    const string BACK_TITLE = "BACK_TITLE";

    [Inject]
    readonly MenuDialogModel _dialogModel;

    [Inject]
    readonly ContactDialogModel _contactModel;

    [Inject]
    readonly PlayerDataModel _playerModel;

    [Inject]
    readonly ProfileModel _profileModel;

    [Inject]
    readonly DataLinkageModel _dataLinkageModel;

    [Inject]
    readonly BattleConfigDialogModel _battleConfigModel;

    [Inject]
    readonly ContentsRankingDialogModel _rankingDialogModel;

    [Inject]
    readonly Model.TipsList.SceneModel _tipsSceneModel;

    [Inject]
    readonly WebUrlModel _webUrlModel;

    /// <summary>
    /// Creates the feature buttons before the view, because the view and the CloseRequested handler
    /// need the same instance.
    /// </summary>
    public MenuDialogPresenter()
        : this(new MenuMainButtonsPresenter()) { }

    MenuDialogPresenter(MenuMainButtonsPresenter contents)
        : base(new MenuDialogView(contents))
    {
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        // Closes an open group of feature buttons first and the menu only if no group was open.
        // With a group open, it thus takes two requests to leave the menu.
        _view.CloseRequested = () =>
        {
            if (!contents.CloseGroup())
                Answer(ButtonMode.CLOSE);
        };
        // OnClickTitleButton looks this entry up by BACK_TITLE and expects to find it, so both
        // must use the same key.
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = BACK_TITLE,
                TitleText = "確認",
                MessageText = "タイトルに戻りますか？",
                Buttons = ButtonMode.CANCEL | ButtonMode.DECIDE,
                CncButtonLabel = "やめる",
                DecButtonLabel = "戻る",
            }
        );
    }

    public override void Initialize(DialogData? data)
    {
        var screen = GetActiveSceneCode();
        _view.Initialize(_dialogModel.IsHome, screen == nameof(SceneCodes.ItemList), screen == nameof(SceneCodes.Shop));
        _dialogModel.CloseCommand?.Subscribe(_ => Answer(ButtonMode.CLOSE)).AddTo(this);
        On(_view.ProfileButtonObservable, () => ShowProfile().Forget());
        On(_view.ItemListButtonObservable, () => Go(SceneCodes.ItemList));
        On(_view.RankingButtonObservable, () => OnClickRankingButton().Forget());
        On(_view.TipsButtonObservable, OnClickTipsButton);
        On(_view.HelpButtonObservable, () => ShowWebPage("ヘルプ", _webUrlModel.GetHelpUrl()));
        On(_view.BattleConfigButtonObservable, OnClickBattleConfigButton);
        On(_view.ConfigButtonObservable, () => ShowDialog(new(), SharedDialogs.SystemConfig));
        On(_view.TermButtonObservable, () => ShowWebPage("利用規約・権利表記", _webUrlModel.GetAgreementUrl()));
        On(_view.PolicyButtonObservable, () => ShowWebPage("プライバシーポリシー", _webUrlModel.GetPolicyUrl()));
        On(_view.InheritingButtonObservable, OnClickInheritingButton);
        On(_view.ContactButtonObservable, () => ShowModelDialog(_contactModel));
        On(_view.TitleButtonObservable, OnClickTitleButton);
        On(_view.HomeButtonObservable, () => Go(SceneCodes.Home));
        On(_view.ShopButtonObservable, () => Go(SceneCodes.Shop));
    }

    /// <summary>
    /// Drops the empty click value and ties the subscription to this presenter's lifetime.
    /// </summary>
    void On(Observable<Unit> clicks, Action action) => clicks.Subscribe(_ => action()).AddTo(this);

    void Go(SceneCodes screen)
    {
        EnterScene(screen);
        _dialogModel.OnClose();
    }

    void OnClickTipsButton()
    {
        // Comes before the change of screen, so that the flag is already reset when the tips open.
        _tipsSceneModel.ResetInitializedFlag();
        Go(SceneCodes.TipsList);
    }

    void OnClickBattleConfigButton()
    {
        // The argument is Home whichever screen the menu was opened from.
        _battleConfigModel.Initialize(SceneCodes.Home);
        ShowModelDialog(_battleConfigModel);
    }

    void OnClickTitleButton() => ShowSimpleDialog(GetSimpleMessageDialogData(BACK_TITLE)!, () => Go(SceneCodes.Title)).Forget();

    void OnClickInheritingButton() => ShowSimpleDialog(LinkageMessages.Ask, ShowFederationView).Forget();

    void ShowFederationView() =>
        ShowDialog(
            new LinkageModalDialogData { IsInherit = true, Url = _dataLinkageModel.GetUserInheritURI() },
            SharedDialogs.AccountLinkage
        );

    async Task ShowProfile()
    {
        // The dialog waits for this call to finish. If the call throws, the next line is not
        // reached and no dialog opens.
        await _profileModel.GetProfile(_playerModel.Player.DisplayId);
        ShowDialog(new ProfileDialogData { IsMyProfile = true }, SharedDialogs.Profile);
    }

    async Task OnClickRankingButton()
    {
        // As with the profile, the ranking dialog opens only after this call has succeeded.
        await _rankingDialogModel.GetCollectionRankingDTOs(ContentsRankingMaster.KIND.CollectionBook);
        ShowModelDialog(_rankingDialogModel);
    }
}
