using Tarvo.Model.Shared;

namespace Tarvo.Model.Title;

/// <summary>The models that the title's menu resets.</summary>
public sealed class MenuDialogModels : BaseModel
{
    [Inject]
    public SystemModel SystemModel { get; private set; }

    [Inject]
    public MenuDialogModel TitleMenuDialogModel { get; private set; }

    [Inject]
    public PlayerConfigModel PlayerConfigModel { get; private set; }

    [Inject]
    public BattleConfigModel BattleConfigModel { get; private set; }

    [Inject]
    public NoticeDialogModel NoticeDialogModel { get; private set; }

    [Inject]
    public ContactDialogModel ContactModel { get; private set; }

    [Inject]
    public WebUrlModel WebUrlModel { get; private set; }

    [Inject]
    public BadgesSaveModel BadgesSaveModel { get; private set; }

    [Inject]
    public ChatStampUsageModel ChatStampUsageModel { get; private set; }

    [Inject]
    public EventOpenSaveModel EventOpenSaveModel { get; private set; }

    [Inject]
    public TowerOpenSaveModel TowerOpenSaveModel { get; private set; }

    [Inject]
    public TipsOpenSaveModel TipsOpenSaveModel { get; private set; }

    [Inject]
    public LoginMovieReadModel LoginMovieReadModel { get; private set; }

    [Inject]
    public QuestLastSelectModel QuestLastSelectModel { get; private set; }

    [Inject]
    public FilterSortModel FilterSortModel { get; private set; }

    [Inject]
    public QuestGroupOpenSaveModel QuestGroupOpenSaveModel { get; private set; }

    [Inject]
    public ShowedMapInMotionSaveModel ShowedMapInMotionSaveModel { get; private set; }

    [Inject]
    public PanelMissionOpenSaveModel PanelMissionOpenSaveModel { get; private set; }

    [Inject]
    public AutoBattleSettingSaveModel AutoBattleSettingSaveModel { get; private set; }

    [Inject]
    public AutoFormationSaveModel AutoFormationSaveModel { get; private set; }

    [Inject]
    public HomePopupViewModel HomePopupViewModel { get; private set; }

    /// <summary>Deletes all downloads and the player's choices on this device. The account stays.</summary>
    public async Task CacheClear()
    {
        // Clear the assets last: that reports the result, and the dialog about it restarts the title.
        ClearUserCache();
        SystemModel.DeleteMasterFile();
        AccessPoint.CacheClear();
        await TitleMenuDialogModel.CacheClear();
    }

    /// <summary>Clears the cache after a start whose catalog never arrived.</summary>
    public async Task CacheClearAfterFailedCatalog()
    {
        PlayerConfigModel.CacheClear();
        BattleConfigModel.CacheClear();
        SystemModel.DeleteMasterFile();
        AccessPoint.CacheClear();
        await TitleMenuDialogModel.CacheClear();
    }

    /// <summary>Makes the next login that of a new device. Downloads stay.</summary>
    public void ClearUserData()
    {
        LoginId.SetupUUID("");
        PlayerConfigModel.SetPlayerID("0");
        ForgetPlayer();
    }

    /// <summary>Deletes everything that this device's player has chosen or seen, so that it doesn't affect the next one.</summary>
    public void ForgetPlayer()
    {
        ClearUserCache();
        // Clearing the cache leaves it on, and the next player would pay double stamina from the first quest on.
        AutoBattleSettingSaveModel.SetUseQuestBuff(false);
        PlayerConfigModel.ResetByClearUserData();
    }

    void ClearUserCache()
    {
        PlayerConfigModel.CacheClear();
        foreach (
            var model in (SavableModel[])
                [
                    BadgesSaveModel,
                    HomePopupViewModel,
                    ChatStampUsageModel,
                    EventOpenSaveModel,
                    TowerOpenSaveModel,
                    TipsOpenSaveModel,
                    LoginMovieReadModel,
                    QuestLastSelectModel,
                    FilterSortModel,
                    QuestGroupOpenSaveModel,
                    ShowedMapInMotionSaveModel,
                    PanelMissionOpenSaveModel,
                    AutoBattleSettingSaveModel,
                    AutoFormationSaveModel,
                ]
        )
            model.Clear();
        BattleConfigModel.CacheClear();
    }
}
