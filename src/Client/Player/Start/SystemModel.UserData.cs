/*
 * Fetches the player's data in two passes: LoadUserDatas needs no master tables, while
 * LoadAfterMasterUserDatas uses them to find the open contests. Both hand a list of functions to
 * LoadAll, which runs them one at a time and shows the progress, so an exception skips the rest of
 * the pass. The second pass ends with the regular battle and the badges, outside the progress
 * count.
 */
using Tarvo.Model.Master;

namespace Tarvo.Model;

partial class SystemModel
{
    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly DeckModel _deckModel;

    [Inject]
    readonly GachaModel _gachaModel;

    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    [Inject]
    readonly JourneyModel _journeyModel;

    [Inject]
    readonly MissionModel _missionModel;

    [Inject]
    readonly BattlePassModel _battlePassModel;

    [Inject]
    readonly Shop.SceneModel _shopSceneModel;

    [Inject]
    readonly ShopModel _shopModel;

    [Inject]
    readonly PaymentShopDialogModel _paymentShopModel;

    [Inject]
    readonly HomeModel _homeModel;

    [Inject]
    readonly BadgesSaveModel _badgesSaveModel;

    [Inject]
    readonly RegularMasterModel _regularMasterModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly EventMasterModel _eventMasterModel;

    [Inject]
    readonly EventMap.SceneModel _eventMapSceneModel;

    [Inject]
    readonly AllOutBattleChallenge.SceneModel _allOutBattleSceneModel;

    [Inject]
    readonly AllOutBattleModel _allOutBattleModel;

    [Inject]
    readonly Tournament.SceneModel _tournamentSceneModel;

    [Inject]
    readonly DamageRanking.SceneModel _damageRankingSceneModel;

    /// <summary>Loads the player's data that needs no master tables. Stops at the first failure.</summary>
    /// <exception cref="ConnectionErrorException">A call failed.</exception>
    public Task LoadUserDatas() =>
        LoadAll(
            () => _unitModel.GetUnits(getOnly: true, cancelAutoHideLoadingFlag: true),
            async () =>
            {
                await _sealModel.GetSeal(getOnly: true, cancelAutoHideLoadingFlag: true);
                // Has to wait for the seals: if GetSeal throws, the dictionary isn't set.
                _deckModel.SetDictionary();
            },
            () => _gachaModel.Get(cancelAutoHideLoadingFlag: true, isExchangePoint: false).OrThrow(),
            _perkGrantModel.GetPerkGrantDTO,
            () => _journeyModel.Get(getOnly: true)
        );

    /// <summary>Loads the data that needs the master tables.</summary>
    /// <exception cref="ConnectionErrorException">A call failed.</exception>
    public async Task LoadAfterMasterUserDatas()
    {
        // The list is complete before the first load starts, so the contests are chosen up front
        // and the total is fixed. Two open events and a damage ranking give 3 + 6 = 9 loads, shown
        // as 1/9 to 9/9.
        await LoadAll([
            .. ContestLoads(),
            LoadShops,
            _paymentShopModel.Initialize,
            () => _missionModel.GetMissions(setMasters: true),
            () => _battlePassModel.GetBattlePassTopData((int)MissionEnum.CATEGORY_KIND.BattlePass, setMasters: true),
            _perkGrantModel.GetMaster,
            () =>
            {
                // This does its work at once and has nothing to await, but as an entry in the list
                // it keeps its place in the order and the count.
                _journeyModel.SetMastersAtLogin();
                return Task.CompletedTask;
            },
        ]);
        await LoadRegularBattle();
        // Reached only if all loads in the list succeeded.
        _badgesSaveModel.ControlOnLogin(
            [.. _gachaModel.AllGachaMasters.Select(gacha => gacha.Code)],
            [.. _shopModel.PaidGemShopItemMasters.Select(goods => goods.Code)],
            _homeModel.HomeBackgrounds
        );
    }

    /// <summary>The quest of the current damage ranking.</summary>
    public QuestMaster? GetDamageRankingQuestMaster() =>
        _regularMasterModel.GetOpenRegularDamageChallengeQuestGroupCode() is { } groupCode
            ? _questMasterModel.GetQuestMastersByGroupCode(groupCode).FirstOrDefault(quest => quest.IsDamageRanking)
            : null;

    /// <summary>
    /// Loads the player's progress in all contests that are open or still show results, so that badges announce unclaimed rewards before
    /// the first visit. The first response's points replace those from an earlier login.
    /// </summary>
    IEnumerable<Func<Task>> ContestLoads()
    {
        // False sorts before true, so challenge sections come first, and the sort keeps the order
        // within each group. Sections A, B (challenge) and C become B, A, C. OfType drops sections
        // whose event has no master.
        var events = _eventMasterModel
            .GetNowOpenEventSectionMasters()
            .OrderBy(section => !section.IsChallenge)
            .Select(section => _eventMasterModel.GetEventMaster(section.EventCode))
            .OfType<EventMaster>()
            .ToList();
        // Only the first load resets; the later ones add to what it brought. In the example above,
        // B gets reset: true, A and C false.
        foreach (var (index, eventMaster) in events.Index())
            yield return () => LoadEvent(eventMaster, reset: index == 0);
        // The ranking comes last, so it resets only if there is no event load before it.
        if (GetDamageRankingQuestMaster() is { } quest)
            yield return () =>
            {
                // Runs when this load's turn comes, not when the list is built, and has to precede
                // the request, which isn't given the quest.
                _damageRankingSceneModel.SetData(quest.Code);
                return _damageRankingSceneModel.GetRankingTopData(reset: events.Count == 0);
            };
    }

    /// <summary>Only a badge depends on this, so if it fails, the player isn't told, and the login continues.</summary>
    async Task LoadRegularBattle()
    {
        // Without an open battle or its contents entry, no request is made. The battle is
        // requested by the KindCode of the contents entry, not by the code of the regular master.
        if (
            _regularMasterModel.GetNowOpenRegularMaster(RegularMaster.KIND.AllOutBattle) is { } regular
            && _regularMasterModel.GetRegularContentsMasterByContentKind(regular.Code, RegularContentsMaster.KIND.AllOutBattle)
                is { } battle
        )
            await _allOutBattleModel.TryGetAllOutBattle(battle.KindCode);
    }

    Task LoadShops()
    {
        // Has to come before GetShops, which then starts with the flag cleared.
        _shopSceneModel.ResetInitializedFlag();
        return _shopSceneModel.GetShops().OrThrow();
    }

    /// <summary>
    /// The kind decides which scene model loads the event; kinds without a case of their own go to
    /// the event map. The model is told the event before its data is requested, and reset is passed
    /// on unchanged.
    /// </summary>
    Task LoadEvent(EventMaster eventMaster, bool reset)
    {
        switch (eventMaster.Kind)
        {
            case EventMaster.EVENT_TYPE.allOutBattle:
                return _allOutBattleSceneModel.SetAllOutBattleData(eventMaster.Code, reset);
            case EventMaster.EVENT_TYPE.tournament:
                _tournamentSceneModel.SetData(eventMaster.Code);
                return _tournamentSceneModel.GetTournamentTopData(reset);
            default:
                _eventMapSceneModel.SetEventSceneData(eventMaster, isRefresh: true);
                return _eventMapSceneModel.GetEventTopData(reset, cancelAutoHideLoadingFlag: false);
        }
    }

    async Task LoadAll(params Func<Task>[] loads)
    {
        for (var i = 0; i < loads.Length; i++)
        {
            // Set before the load starts, so the number names the load in progress. If the third
            // of five throws, the title stays at 3/5.
            SetTitleProggress(TitleProgress.GET_USER_DATA, i + 1, loads.Length);
            await loads[i]();
        }
    }
}
