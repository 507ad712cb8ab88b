using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Art;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View;
using BadgeType = Tarvo.Presenter.BadgePresenter.BadgeType;

namespace Tarvo.Presenter;

/// <summary>
/// Leads to the game's contents, from the home screen or from the menu, which it closes. The way to where the player is already is shut.
/// </summary>
public sealed class MenuMainButtonsPresenter : BasePresenter
{
    sealed record Way(SceneCodes Screen, string Name, string Sign, BadgeType Badge = BadgeType.None);

    static readonly Way[] _unitWays =
    [
        new(SceneCodes.UnitList, "ユニット強化", Sign.Unit, BadgeType.Unit_List),
        new(SceneCodes.PerkGrant, "天啓付与", Sign.Bolt, BadgeType.Perk_Grant_All),
    ];

    static readonly Way[] _ways =
    [
        new(SceneCodes.SealList, "シール", Sign.Seal),
        new(SceneCodes.SealPictorialBook, "シール図鑑", Sign.Book),
        new(SceneCodes.Gacha, "ガチャ", Sign.Star, BadgeType.Home_Gacha),
        new(SceneCodes.Journey, "おつかい", Sign.Signpost, BadgeType.Home_Journey),
    ];

    static readonly string[] INACTIVE_SCENE_NAMES =
    [
        nameof(SceneCodes.QuestList),
        nameof(SceneCodes.MainQuestList),
        nameof(SceneCodes.MainQuest),
        nameof(SceneCodes.ElementQuestList),
        nameof(SceneCodes.ElementQuest),
        nameof(SceneCodes.EXBossQuest),
    ];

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
    readonly MenuSubButtonGroup _unitGroup;
    readonly Dictionary<SceneCodes, CustomButton> _buttons = [];
    EventMaster? _eventMaster;

    public MenuMainButtonsPresenter(bool isHome = false)
    {
        (_isHome, _view) = (isHome, new(isHome));
        _view.Object.Add(this);
        var units = _view.CreateSubButton("ユニット", Sign.Unit, isGold: false).Marked(new BadgePresenter(BadgeType.Home_Unit));
        _unitGroup = _view.CreateGroup(units);
        foreach (var way in _unitWays)
            Lead(_unitGroup.CreateChildButton(way.Name, way.Sign), way);
        foreach (var way in _ways)
            Lead(_view.CreateSubButton(way.Name, way.Sign, isGold: way.Screen == SceneCodes.Gacha), way);

        units.Clicked.Subscribe(_ => SetGroupOpen(true));
        _view.CloseSubButtonObservable.Subscribe(_ => SetGroupOpen(false));
        _view.QuestButton.Clicked.Subscribe(_ => Go(SceneCodes.QuestList));
        _view.CurrentEventButtonObservable.Subscribe(_ => OnClickCurrentEventButton().Forget());
        if (!isHome)
            return;
        _view.QuestButton.Marked(new BadgePresenter(BadgeType.Home_Quest_And_Tower_NotReceivedRewardForActiveAllTower));
        _view.QuestButton.With(new TutorialObject(TutorialEnum.STATE.GACHA, TutorialObject.Quest));
        _buttons[SceneCodes.Gacha].With(new TutorialObject(TutorialEnum.STATE.GACHA, TutorialObject.Gacha));
    }

    /// <summary>For the back key.</summary>
    /// <returns>Whether there was an open group.</returns>
    public bool CloseGroup()
    {
        if (!_unitGroup.IsChildActive)
            return false;
        SetGroupOpen(false);
        return true;
    }

    protected override void OnEnabled()
    {
        var here = _isHome ? nameof(SceneCodes.Home) : GetActiveSceneCode();
        _view.Initialize(!INACTIVE_SCENE_NAMES.Contains(here));
        foreach (var (screen, button) in _buttons)
            button.Interactable = here != screen.ToString();
        ShowEventButton(!_eventScreens.Contains(here));
    }

    void Lead(CustomButton button, Way way)
    {
        _buttons[way.Screen] = way.Badge == BadgeType.None ? button : button.Marked(new BadgePresenter(way.Badge));
        button.Clicked.Subscribe(_ => Go(way.Screen));
    }

    void SetGroupOpen(bool isOpen)
    {
        _unitGroup.SetChildActive(isOpen);
        _view.SetCloseSubButtonActive(isOpen);
    }

    void Go(SceneCodes screen)
    {
        EnterScene(screen);
        _menuDialogModel.OnClose();
    }

    /// <summary>The most important event of now.</summary>
    void ShowEventButton(bool isEnable)
    {
        (var section, _eventMaster) = _eventMasterModel
            .GetNowOpenEventSectionMasters()
            .Where(static section => section.IsChallenge)
            .Select(section => (Section: section, Event: _eventMasterModel.GetEventMaster(section.EventCode)))
            .Where(static pair => pair.Event is not null)
            .OrderByDescending(static pair => pair.Event!.Priority)
            .FirstOrDefault();
        if (_eventMaster is null)
            return;
        _view.EventBadge.Initialize(BadgeType.Quest_EventQuest, _eventMaster.Code);
        _view.ShowEventButton(section.HomeButtonAssetName, isEnable).Forget();
    }

    async Task OnClickCurrentEventButton()
    {
        if (_eventMaster is not { } eventMaster)
            return;
        await _eventEntranceModel.Greet(eventMaster, _view.ChangeCurrentEventButtonSE, Gone);
        await _eventEntranceModel.Open(_sceneManager, eventMaster);
        _menuDialogModel.OnClose();
    }
}
