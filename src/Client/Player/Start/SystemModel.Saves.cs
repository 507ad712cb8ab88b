namespace Tarvo.Model;

partial class SystemModel
{
    /// <summary>In loading order: the access point has to come first, because others need it.</summary>
    static readonly System.Type[] _savableModels =
    [
        typeof(AccessPointModel),
        typeof(LoginIdModel),
        typeof(FilterSortModel),
        typeof(PlayerConfigModel),
        typeof(SystemConfigModel),
        typeof(BattleConfigModel),
        typeof(TutorialStateModel),
        typeof(BadgesSaveModel),
        typeof(HomePopupViewModel),
        typeof(ChatStampUsageModel),
        typeof(EventOpenSaveModel),
        typeof(TowerOpenSaveModel),
        typeof(TipsOpenSaveModel),
        typeof(LoginMovieReadModel),
        typeof(ShowedMapInMotionSaveModel),
        typeof(QuestGroupOpenSaveModel),
        typeof(PanelMissionOpenSaveModel),
        typeof(AutoBattleSettingSaveModel),
        typeof(QuestLastSelectModel),
        typeof(AutoFormationSaveModel),
    ];

    SaveNotice _found;

    /// <summary>Whether this device's saved data has been loaded.</summary>
    public bool IsRestoredSaveableModels { get; private set; }

    /// <summary>
    /// The result of the last <see cref="RestoreSavableModels"/>, unless the one before was the same: a file that can't be opened stays as
    /// it is, and the game goes on without it.
    /// </summary>
    public SaveNotice SaveNotice { get; private set; }

    /// <summary>Loads all data saved by earlier runs.</summary>
    /// <returns>
    /// False if some of it couldn't be read. It has been moved aside, and that part starts afresh. Also false if the device couldn't be set
    /// up; then the client's error code says so, and the rest isn't loaded.
    /// </returns>
    public bool RestoreSavableModels()
    {
        ClientErrorHandlingModel.ResetErrorStatus();
        var models = _savableModels.Select(type => (SavableModel)Stage.Current.Shared.Get(type)!).ToList();
        foreach (var model in models)
        {
            _ = model is SystemConfigModel settings ? settings.LoadConfig() : model.Load();
            if (ClientErrorHandlingModel.ProcessFailed)
                return false;
        }
        var store = Storage.Preferences;
        var isLoginLost = LoginId.Damage == SaveDamage.Lost || store.Damage != SaveDamage.None && !LoginId.IsSaved;
        var found = models.Select(model => model.Damage).Append(store.Damage).Max() switch
        {
            _ when isLoginLost => SaveNotice.LoginLost,
            SaveDamage.Lost => SaveNotice.SettingsLost,
            SaveDamage.Restored => SaveNotice.Restored,
            _ => SaveNotice.None,
        };
        store.Flush();
        store.Damage = SaveDamage.None;
        (SaveNotice, _found) = (found == _found ? SaveNotice.None : found, found);
        IsRestoredSaveableModels = true;
        return found is SaveNotice.None or SaveNotice.Restored;
    }
}
