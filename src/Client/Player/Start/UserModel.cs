namespace Tarvo.Model;

/// <summary>Logs in, and passes the response's data to the models that keep it.</summary>
public sealed class UserModel : BaseModel
{
    [Inject]
    readonly PlayerConfigModel _playerConfigModel;

    [Inject]
    readonly SystemConfigModel _systemConfigModel;

    [Inject]
    readonly CollectionBookModel _collectionBookModel;

    [Inject]
    readonly MissionModel _missionModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly QuestGroupAchievementModel _questGroupAchievementModel;

    [Inject]
    readonly QuestStageRewardModel _questStageRewardModel;

    [Inject]
    readonly QuestRevisedStatusModel _questRevisedStatusModel;

    [Inject]
    readonly ProfileModel _profileModel;

    [Inject]
    readonly HomeModel _homeModel;

    [Inject]
    readonly DeckModel _deckModel;

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly PartyPresetModel _partyPresetModel;

    [Inject]
    readonly BattlePassModel _battlePassModel;

    [Inject]
    readonly TowerModel _towerModel;

    [Inject]
    readonly PlayerModel _playerModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly GachaModel _gachaModel;

    [Inject]
    readonly MessageModel _messageModel;

    [Inject]
    readonly MainQuestList.SceneModel _chaptersModel;

    /// <summary>Opens the player's pages at the account service. This is a credential.</summary>
    public string MsToken { get; private set; } = "";

    /// <returns>True if the server has no player for this device yet.</returns>
    /// <exception cref="ConnectionErrorException">The server refused, or can't be reached; nothing has changed.</exception>
    public async Task<bool> Login(bool cancelAutoHideLoadingFlag)
    {
        var answer = await new UserProxy(this).Login(cancelAutoHideLoadingFlag);
        SetResponseData(answer);
        return answer.UserData.Player.ID == 0;
    }

    /// <exception cref="ConnectionErrorException">No player was created; nothing has changed.</exception>
    public async Task CreatePlayer() => SetResponseData(await new PlayerProxy(this).CreatePlayer(PlayerConfigModel.DefaultName));

    /// <exception cref="ConnectionErrorException">The server hasn't registered the end of the tutorial.</exception>
    public Task FinishTutorial() => new PlayerProxy(this).FinishTutorial();

    /// <summary>How the paid gems were obtained; null if the call failed.</summary>
    public Task<IReadOnlyList<PaidGemDetailDTO>?> GetPaidGemDetails() => new PaymentProxy(this).GetPaidGemDetails();

    public void SetResponseData(LoginDTO result)
    {
        var user = result.UserData;
        MsToken = result.MsToken;
        ApplicationConfig.SetConfig(result.ApplicationConfig);
        if (user.Player.ID != PlayerData.Player.ID)
        {
            // This player mustn't send a message that another one was writing, and the other one's chapter may still be locked.
            _messageModel.SetUnsubmittedMessage("");
            _chaptersModel.SetLastPlayedQuestCode("");
        }
        _playerConfigModel.SetPlayerID(user.Player.DisplayId);
        PlayerData.SetDataAtLogin(user.Player, user.Gem);
        _collectionBookModel.UpdateData(user.CollectionBook, isLogin: true);
        _collectionBookModel.SetCollectionMissionsAtLogin(user.Missions ?? []);
        _missionModel.SetMissionsAtLogin(user.Missions ?? []);
        _itemModel.SetItemsAtLogin(user.Items);
        _questModel.SetQuestsAtLogin(user.Quests);
        _questGroupAchievementModel.SetQuestGroupAchievementsAtLogin(user.QuestGroupAchievements);
        _questStageRewardModel.SetQuestStageRewardsAtLogin(user.QuestStageRewards);
        _profileModel.UpdateProfile(user.Profile ?? new());
        _profileModel.UpdateIconFrames(user.IconFrames);
        _profileModel.SetProfileBackgroundsAtLogin(user.ProfileBackgrounds);
        _profileModel.SetLogosAtLogin(user.Logos);
        _profileModel.SetTitlesAtLogin(user.Titles);
        _profileModel.SetEmblem(user.EmblemPoint.Point, user.EmblemPoint.CurrentEmblemCode, user.EmblemPoint.ObtainableEmblemCode);
        _messageModel.SetLoginFayeChannel(result.FayeChannel);
        _homeModel.SetHomeSetting(user.HomeSetting);
        _homeModel.SetHomeSeals(user.HomeSeals);
        _homeModel.SetHomeBackgrounds(user.HomeBackgrounds);
        _deckModel.SetDeckAtLogin(user.DeckPresets);
        _partyModel.Forget();
        _partyPresetModel.SetPartyPresetAtLogin(user.PartyPresets);
        _battlePassModel.SetBattlePassAtLogin(user.BattlePasses, user.BattlePassCourses);
        _questRevisedStatusModel.SetAtLogin(user.QuestRevisedStatuses);
        _towerModel.SetAtLogin(user.Towers);
        _playerModel.SetTotalPower(_profileModel.Profile.TotalPower);
    }

    /// <summary>Adds the assets that are worth preloading right after the login.</summary>
    public void AfterLoginCachingKeys(List<string> keys)
    {
        if (_systemConfigModel.SystemConfig.IsPreloadSealAsset)
            _sealModel.AfterLoginCachingKeys(keys);
        _unitModel.AfterLoginCachingKeys(keys);
        _gachaModel.AfterLoginCachingKeys(keys);
        _homeModel.AfterLoginCachingKeys(keys);
    }

    /// <summary>Adds the assets that can be loaded while the player plays.</summary>
    public void BackGroundCachingKeys(List<string> keys)
    {
        if (_systemConfigModel.SystemConfig.IsPreloadSealAsset)
            _sealModel.SealCachingKeys(keys);
    }
}
