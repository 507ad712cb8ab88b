using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Art;
using Tarvo.Data.Master;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View;
using BadgeType = Tarvo.Presenter.BadgePresenter.BadgeType;

namespace Tarvo.Presenter;

/// <summary>Leads to the game's contents and closes the menu. The way to where the player is already is shut.</summary>
public sealed class MenuMainButtonsPresenter : BasePresenter
{
    sealed record Way(SceneCodes Screen, string Name, string Sign, BadgeType Badge, bool IsGold = false);

    static readonly Way[] _ways =
    [
        new(SceneCodes.UnitList, "ユニット", Sign.Unit, BadgeType.Unit_List),
        new(SceneCodes.PerkGrant, "天啓付与", Sign.Bolt, BadgeType.Perk_Grant_All),
        new(SceneCodes.SealList, "シール", Sign.Seal, BadgeType.None),
        new(SceneCodes.SealPictorialBook, "シール図鑑", Sign.Heart, BadgeType.None),
        new(SceneCodes.Gacha, "ガチャ", Sign.Star, BadgeType.Home_Gacha, IsGold: true),
        new(SceneCodes.Journey, "おつかい", Sign.Bag, BadgeType.Home_Journey),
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

    readonly MenuMainButtonsView _view = new();
    EventMaster? _eventMaster;

    public MenuMainButtonsPresenter() => _view.Object.Add(this);

    protected override void OnEnabled()
    {
        _view.QuestButtonObservable.Subscribe(_ => Go(SceneCodes.QuestList)).WhileEnabled(this);
        _view.CurrentEventButtonObservable.Subscribe(_ => OnClickCurrentEventButton().Forget()).WhileEnabled(this);
        _view.Initialize(!INACTIVE_SCENE_NAMES.Contains(GetActiveSceneCode()));
        CreateButtons();
        ShowEventButton();
    }

    void CreateButtons()
    {
        _view.Clear();
        foreach (var way in _ways.Where(static way => ScreenCatalog.Current.IsBuilt(way.Screen)))
        {
            var button = _view.AddSubButton(way.Name, way.Sign, way.IsGold);
            button.Interactable = GetActiveSceneCode() != way.Screen.ToString();
            if (way.Badge != BadgeType.None)
                button.Marked(new BadgePresenter(way.Badge));
            button.Clicked.Subscribe(_ => Go(way.Screen));
        }
    }

    void Go(SceneCodes screen)
    {
        EnterScene(screen);
        _menuDialogModel.OnClose();
    }

    /// <summary>The most important event of now.</summary>
    void ShowEventButton()
    {
        _eventMaster = null;
        var open = _eventMasterModel
            .GetNowOpenEventSectionMasters()
            .Where(static section => section.Kind == (int)EventSectionMaster.KIND.Challenge)
            .Select(section => (Section: section, Event: _eventMasterModel.GetEventMaster(section.EventCode)))
            .Where(static pair => pair.Event is not null)
            .ToList();
        if (open.Count == 0)
            return;
        var first = open.MaxBy(static pair => pair.Event!.Priority);
        _eventMaster = first.Event;
        _view.ShowEventButton(first.Section.HomeButtonAssetName, !_eventScreens.Contains(GetActiveSceneCode())).Forget();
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
