/*
 * Runs the quest button, the event button and one sub button for each MAIN_BUTTON_KIND. The
 * constructor creates and subscribes them once, while OnEnabled calls Initialize, which locks
 * buttons by the current screen and picks the event to show. _eventMaster carries that pick to a
 * later click. When a sub button opens its group, the view's tap guard goes up; a tap on the guard
 * or a call to CloseGroup closes the groups and takes it down. After entering a feature, the
 * menu's model is told to close.
 */
using Mirel.MVRP;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View;
using BadgeType = Tarvo.Presenter.BadgePresenter.BadgeType;

namespace Tarvo.Presenter;

/// <summary>
/// The buttons to the game's features, on the home screen or in the menu, which they close. The button to the current screen is locked.
/// </summary>
public sealed class MenuMainButtonsPresenter : BasePresenter
{
    /// <summary>
    /// On these screens the quest button is locked. They are compared by name with the active scene
    /// code.
    /// </summary>
    static readonly string[] INACTIVE_SCENE_NAMES =
    [
        nameof(SceneCodes.QuestList),
        nameof(SceneCodes.MainQuestList),
        nameof(SceneCodes.MainQuest),
        nameof(SceneCodes.ElementQuestList),
        nameof(SceneCodes.ElementQuest),
        nameof(SceneCodes.EXBossQuest),
    ];

    /// <summary>
    /// On these screens the event button is locked, though it still shows the event.
    /// </summary>
    static readonly string[] _eventScreens =
    [
        nameof(SceneCodes.DamageRanking),
        nameof(SceneCodes.EventMap),
        nameof(SceneCodes.AllOutBattleChallenge),
        nameof(SceneCodes.Tournament),
    ];

    [Inject]
    readonly EventMasterModel _eventMasterModel;

    [Inject]
    readonly EventEntranceModel _eventEntranceModel;

    [Inject]
    readonly MenuDialogModel _menuDialogModel;

    readonly bool _isHome;
    readonly MenuMainButtonsView _view;
    readonly List<MenuSubButtonPresenter> _subButtonPresenters = [];
    /// <summary>
    /// The event picked by the last ShowEventButton, or null if none qualified.
    /// </summary>
    EventMaster? _eventMaster;

    public MenuMainButtonsPresenter(bool isHome = false)
    {
        (_isHome, _view) = (isHome, new(isHome));
        _view.Object.Add(this);
        CreateButtons();
        _view.CloseSubButtonObservable.Subscribe(_ => OnClickCloseSubButton());
        _view.QuestButtonObservable.Subscribe(_ => OnClickQuestButton());
        _view.CurrentEventButtonObservable.Subscribe(_ => OnClickCurrentEventButton().Forget());
        _view.QuestButton.Marked(
            new BadgePresenter(isHome ? BadgeType.Home_Quest_And_Tower_NotReceivedRewardForActiveAllTower : BadgeType.Home_Quest)
        );
        if (isHome)
            _view.QuestButton.With(new TutorialObject(TutorialEnum.STATE.GACHA, TutorialObject.Quest));
    }

    void CreateButtons()
    {
        // The buttons appear in the order of the enum's values. A new kind gets its button here
        // without further code, but a kind without a group also needs a screen in
        // MenuSubButtonPresenter's _buttonKindDic, or its click throws.
        foreach (var kind in Enum.GetValues<ContentButtonEnum.MAIN_BUTTON_KIND>())
        {
            var button = new MenuSubButtonPresenter(kind, _isHome, _view.GroupLayer);
            if (_isHome && kind == ContentButtonEnum.MAIN_BUTTON_KIND.Gacha)
                button.With(new TutorialObject(TutorialEnum.STATE.GACHA, TutorialObject.Gacha));
            // The sub button subscribed its own handler in its constructor, so IsChildActive
            // already has its new value when OnClickSubButton reads it.
            button.ButtonObservable.Subscribe(OnClickSubButton);
            _view.AddSubButton(button);
            _subButtonPresenters.Add(button);
        }
    }

    /// <summary>Adds a button of the screen's own after those to the features.</summary>
    public void AddButton(CustomButton button) => _view.AddSubButton(button);

    /// <summary>For the back key.</summary>
    /// <returns>Whether a group was open.</returns>
    public bool CloseGroup()
    {
        // Has to be read before the groups are closed, since closing them sets IsChildActive to
        // false.
        var wasOpen = _subButtonPresenters.Exists(static button => button.IsChildActive);
        OnClickCloseSubButton(isQuiet: true);
        return wasOpen;
    }

    protected override void OnEnabled() => Initialize();

    void Initialize()
    {
        // On the home screen the name is fixed and the active scene is not asked.
        var here = _isHome ? nameof(SceneCodes.Home) : GetActiveSceneCode();
        _view.Initialize(!INACTIVE_SCENE_NAMES.Contains(here));
        foreach (var button in _subButtonPresenters)
            button.Initialize(here);
        ShowEventButton(!_eventScreens.Contains(here));
    }

    /// <summary>
    /// The guard follows the clicked button: up if its group has just opened, down if it has just
    /// closed. A button without a group never raises it.
    /// </summary>
    void OnClickSubButton(MenuSubButtonPresenter targetPresenter) => _view.SetActiveTapGuard(targetPresenter.IsChildActive);

    void OnClickCloseSubButton(bool isQuiet = false)
    {
        // Passes over all sub buttons, but those without an open group ignore the call and play no
        // sound.
        foreach (var button in _subButtonPresenters)
            button.OnClickClose(isQuiet);
        _view.SetActiveTapGuard(false);
    }

    void OnClickQuestButton()
    {
        EnterScene(SceneCodes.QuestList);
        _menuDialogModel.OnClose();
    }

    /// <summary>Shows the running event with the highest priority.</summary>
    void ShowEventButton(bool isEnable)
    {
        (var section, _eventMaster) = _eventMasterModel
            .GetNowOpenEventSectionMasters()
            .Where(static section => section.IsChallenge)
            .Select(section => (Section: section, Event: _eventMasterModel.GetEventMaster(section.EventCode)))
            .Where(static pair => pair.Event is not null)
            .OrderByDescending(static pair => pair.Event!.Priority)
            .FirstOrDefault();
        // If no section qualifies, FirstOrDefault gives a default pair and _eventMaster is null.
        // Otherwise the highest priority wins, so 9 comes before 5, and on a tie the section
        // listed first is kept.
        if (_eventMaster is null)
            return;
        _view.EventBadge.Initialize(BadgeType.Quest_EventQuest, _eventMaster.Code);
        _view.ChallengeBadge.Initialize(BadgeType.Event_ChalengeQuest, _eventMaster.Code);
        _view.ShowEventButton(section.HomeButtonAssetName, isEnable).Forget();
    }

    async Task OnClickCurrentEventButton()
    {
        // The local copy keeps both awaited calls on the same event, even if Initialize picks
        // another one in between.
        if (_eventMaster is not { } eventMaster)
            return;
        await _eventEntranceModel.Greet(eventMaster, _view.ChangeCurrentEventButtonSE, Gone);
        await _eventEntranceModel.Open(_sceneManager, eventMaster);
        _menuDialogModel.OnClose();
    }
}
