namespace Tarvo.Model;

partial class SystemModel
{
    /// <summary>In this order: the access point has to be known before anything asks for it.</summary>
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

    /// <summary>The saved data of this device have been taken up.</summary>
    public bool IsRestoredSaveableModels { get; private set; }

    /// <summary>
    /// What the last <see cref="RestoreSavableModels"/> found, unless the one before found the same: a file that can't be opened stays as
    /// it is, and the game goes on without it.
    /// </summary>
    public SaveNotice SaveNotice { get; private set; }

    /// <summary>Takes up everything that earlier runs saved.</summary>
    /// <returns>
    /// False when some of it couldn't be read; it was moved aside, and that part begins anew. Also when the device couldn't be set up; the
    /// client's error code says so, and the rest isn't read.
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
