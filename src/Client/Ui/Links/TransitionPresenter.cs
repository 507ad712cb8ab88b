/*
 * Turns a link's kind and code into a screen, a dialog or a browser page. OnTransition is the
 * entry: it enters plain screens through Go, sends quests, towers and events through their own
 * checks, and leaves other kinds to Show. The result tells the caller whether anything is left to
 * do, and FollowOrTell adds a message for Failed. Dialogs and pages are started without waiting
 * for them, so a result doesn't mean that the player has finished with them.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Link = Tarvo.Data.Enum.Shared.TransitionEnum.TYPE;

namespace Tarvo.Presenter.Shared;

/// <summary>
/// Follows the links of banners, missions and news, which have a kind and a code. Opens a page, a dialog or, after checking that it is
/// available, a screen.
/// </summary>
public sealed partial class TransitionPresenter : BasePresenter
{
    /// <summary>
    /// The constructor registers the question under this name, and Show looks it up by the same
    /// name.
    /// </summary>
    const string EXTERNAL_BROWSER = "EXTERNAL_BROWSER";

    /// <summary>
    /// On these screens a link to an event does nothing.
    /// </summary>
    static readonly string[] INACTIVE_SCENE_NAMES = [nameof(SceneCodes.DamageRanking), nameof(SceneCodes.EventMap)];

    [Inject]
    readonly EventMasterModel _eventMasterModel;

    [Inject]
    readonly EventEntranceModel _eventEntranceModel;

    [Inject]
    readonly BattlePassModel _battlePassModel;

    [Inject]
    readonly StoryModel _storyModel;

    [Inject]
    readonly DataLinkageModel _dataLinkageModel;

    [Inject]
    readonly PlayerModel _playerModel;

    [Inject]
    readonly AccessPointModel _accessPointModel;

    [Inject]
    readonly ProfileModel _profileModel;

    public TransitionPresenter() =>
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = EXTERNAL_BROWSER,
                TitleText = "確認",
                MessageText = "ブラウザでページを開きます。",
                Buttons = ButtonMode.CANCEL | ButtonMode.DECIDE,
                CncButtonLabel = "やめる",
                DecButtonLabel = "開く",
            }
        );

    /// <summary>
    /// LoadScene can also mean that no screen is loaded but the caller has nothing more to do, as
    /// GoToEvent shows. Kinds that neither switch handles give Failed.
    /// </summary>
    public async Task<TransitionResult> OnTransition(Link actionType, string actionCode)
    {
        switch (actionType)
        {
            case Link.Shop:
                return Go(SceneCodes.Shop, actionCode);
            case Link.Gacha:
                return Go(SceneCodes.Gacha, actionCode);
            case Link.ElementQuest:
                return Go(SceneCodes.ElementQuestList);
            case Link.Unit:
                return Go(SceneCodes.UnitList);
            case Link.Seal:
                return Go(SceneCodes.SealList);
            case Link.QuestTop:
                return Go(SceneCodes.QuestList);
            case Link.BattlePass:
                return Go(SceneCodes.BattlePass, actionCode);
            case Link.PerkGrant:
                return Go(SceneCodes.PerkGrant);
            case Link.MainQuestList:
                return GoToMainQuests();
            case Link.Event:
                return GoToEvent(actionCode);
            case Link.Story:
                // Not awaited, so the result is returned while the story is still loading.
                _storyModel.LoadStory(_sceneManager, [actionCode], SceneCodes.Home).Forget();
                return TransitionResult.LoadScene;
            case Link.MainQuestGroup:
                return await GoToQuestGroup(actionCode);
            case Link.QuestGroupList:
                return await GoToQuestGroupList(actionCode);
            // A link to the overview loses its code here, because GoToTower takes an empty code to
            // mean the overview.
            case Link.TowerTop or Link.TowerDetail:
                return GoToTower(actionType == Link.TowerDetail ? actionCode : "");
            default:
                return Show(actionType, actionCode) ? TransitionResult.ShowDialog : TransitionResult.Failed;
        }
    }

    /// <summary>The same for callers that have no message of their own if the link fails.</summary>
    public async Task<TransitionResult> FollowOrTell(Link actionType, string actionCode)
    {
        var result = await OnTransition(actionType, actionCode);
        // Not awaited either: the caller gets the result while the message is still open.
        if (result == TransitionResult.Failed)
            ShowSimpleMessage("確認", "遷移先が解放されていないため移動できません。").Forget();
        return result;
    }

    /// <summary>
    /// True means that the kind was handled and something was started; false becomes Failed in
    /// OnTransition.
    /// </summary>
    bool Show(Link actionType, string actionCode)
    {
        switch (actionType)
        {
            case Link.Webview:
                ShowWebPage("お知らせ", actionCode);
                return true;
            case Link.Browser:
                // The browser opens only from the dialog's callback. The lookup is taken as not
                // null because the constructor has added this entry.
                ShowSimpleDialog(GetSimpleMessageDialogData(EXTERNAL_BROWSER)!, () => BrowserTabs.OpenURL(actionCode)).Forget();
                return true;
            case Link.WebviewWithToken:
                ShowWebviewWithToken(actionCode);
                return true;
            // The player's token is appended only for an address that the model recognises as its
            // own. Any other falls through to the default and fails.
            case Link.OpenWebviewWithJwtToken when _accessPointModel.IsOwnAddress(actionCode):
                OpenWithToken(actionCode).Forget();
                return true;
            case Link.Payment:
                ShowDialog(new PaymentShopDialogData(), SharedDialogs.PaymentShop);
                return true;
            case Link.BattlePassPayment:
                // Without a current pass the dialog gets an empty code.
                var code = _battlePassModel.GetCurrentBattlePassCode(false) ?? "";
                ShowDialog(new PaymentShopDialogData { IsBattlePass = true, BattlePassCode = code }, SharedDialogs.PaymentShop);
                return true;
            case Link.Profile:
                ShowProfile().Forget();
                return true;
            case Link.AccountLinkage:
                // The linkage dialog is opened from the callback of this question, not directly.
                ShowSimpleDialog(LinkageMessages.Ask, ShowLinkage).Forget();
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// Returns the result as well, so that each case can enter its screen and finish in one
    /// statement.
    /// </summary>
    TransitionResult Go(SceneCodes screen, string code = "")
    {
        EnterScene(screen, code);
        return TransitionResult.LoadScene;
    }

    /// <summary>The address already has its token.</summary>
    public static void ShowWebviewWithToken(string url) => BrowserTabs.OpenURL(url);

    void Tell(string message) => Utility.ShowToast(message, Object.Id);

    TransitionResult GoToEvent(string actionCode)
    {
        if (INACTIVE_SCENE_NAMES.Contains(GetActiveSceneCode()))
            return TransitionResult.LoadScene; // the player is there already
        // Sections of other kinds are left out, even if their event is open.
        var open = _eventMasterModel
            .GetNowOpenEventSectionMasters()
            .Where(static section => section.Kind == (int)EventSectionMaster.KIND.Challenge)
            .ToList();
        // A link to an event that has ended still leads somewhere: if it names A and only B is
        // open, B is entered. The same happens with an empty code.
        var section = open.Find(section => section.EventCode == actionCode) ?? open.FirstOrDefault();
        if (section is null || _eventMasterModel.GetEventMaster(section.EventCode) is not { } eventMaster)
        {
            // Not Failed: the player has been told, and needs no second message.
            Tell("開催中のイベントがありません");
            return TransitionResult.LoadScene;
        }
        _eventEntranceModel.Open(_sceneManager, eventMaster, showsTips: static _ => false).Forget();
        return TransitionResult.LoadScene;
    }

    async Task ShowProfile()
    {
        // Awaited before the dialog is shown, because the dialog's data only says whose profile it
        // is and doesn't carry the profile.
        await _profileModel.GetProfile(_playerModel.PlayerData.Player.DisplayId);
        ShowDialog(new ProfileDialogData { IsMyProfile = true }, SharedDialogs.Profile);
    }

    /// <summary>
    /// Asks for the address only now, when the player has answered the question.
    /// </summary>
    void ShowLinkage() =>
        ShowDialog(
            new LinkageModalDialogData { IsInherit = true, Url = _dataLinkageModel.GetUserInheritURI() },
            SharedDialogs.AccountLinkage
        );

    /// <summary>The address ends in such a way that the token can be appended.</summary>
    async Task OpenWithToken(string url)
    {
        // Without a token nothing is opened. An address ending in "?id=1&" becomes "?id=1&token="
        // plus the token, which is escaped so that characters such as "+" or "&" in it don't
        // change the query.
        if (await _playerModel.GetJwtToken() is { Length: > 0 } token)
            BrowserTabs.OpenURL(url + "token=" + Uri.EscapeDataString(token));
    }
}
