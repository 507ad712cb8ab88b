/*
 * Feeds the player's card and the stamina and gem chips from the models. Whenever it is enabled,
 * Start shows the icons and the profile at once, waits for the home data, fills the view and only
 * then subscribes to clicks and to the other changes. The subscriptions are bound by WhileEnabled,
 * so that enabling it again doesn't leave two handlers for one event. Clicks on the chips open
 * dialogs or the stamina balloon.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>Keeps the player's rank, stamina, gems and power up to date on the home screen, with buttons to get more.</summary>
public sealed class PlayerInfoPresenter : BasePresenter
{
    [Inject]
    readonly PlayerModel _playerModel;

    [Inject]
    readonly StaminaModel _staminaModel;

    [Inject]
    readonly Model.Home.SceneModel _homeSceneModel;

    [Inject]
    readonly ProfileModel _profileModel;

    [Inject]
    readonly PlayerMasterModel _playerMasterModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    readonly MyProfileIconPresenter _profileIconPresenter = new();
    readonly TotalPowerPresenter _totalPowerPresenter = new();
    readonly PlayerInfoView _view;

    /// <param name="collectorRank">Placed at the end of the player's card.</param>
    public PlayerInfoPresenter(SceneObject collectorRank)
    {
        _view = new(_profileIconPresenter, _totalPowerPresenter, collectorRank);
        // Puts this presenter on the view's own object, so that the two share one lifetime.
        _view.Object.Add(this);
    }

    /// <summary>
    /// Read afresh on each use, so that it follows PlayerData if the record is replaced.
    /// </summary>
    PlayerDTO Player => _playerModel.PlayerData.Player;
    int MaxStamina => _playerModel.ApplicationConfig.Config.MaxRecoverStamina;

    protected override void OnEnabled() => Start().Forget();

    async Task Start()
    {
        // Don't wait for the server with the icons: their places would be white.
        _view
            .SetIcons(_itemMasterModel.StaminaItemMaster?.AlphaAssetName ?? "", _itemMasterModel.FreeGemItemMaster?.AlphaAssetName ?? "")
            .Forget();
        // Covers later profiles, while the next line shows the one already known. Neither needs
        // the home data, so both come before the wait.
        _profileModel.UpdateProfileCommand.Subscribe(profile => _profileIconPresenter.Initialize(profile)).WhileEnabled(this);
        _profileIconPresenter.Initialize(_profileModel.Profile);
        // SceneModel.Take sets the flag as its last step, so the home data is complete from here
        // on. The wait also takes Gone, so the screen may be closed by now, which the next check
        // catches.
        await Wait.Until(() => _homeSceneModel.Initialized, Gone);
        if (!IsLive)
            return;
        var data = _playerModel.PlayerData;
        var (nextExp, isMax) = NextLevel(Player.Level);
        _view.Initialize(Player, data.Gem, MaxStamina, nextExp, isMax);
        _totalPowerPresenter.Initialize(0, isMy: true);

        _view.StaminaAddObservable.Subscribe(_ => ShowDialog(new(), SharedDialogs.RecoveryItemSelect)).WhileEnabled(this);
        _view
            .GemAddObservable.Subscribe(_ => ShowDialog(new PaymentShopDialogData { IsBattlePass = false }, SharedDialogs.PaymentShop))
            .WhileEnabled(this);
        _view.GemBreakDownObservable.Subscribe(_ => ShowDialog(new(), SharedDialogs.GemBreakdown)).WhileEnabled(this);
        _view.StaminaBalloonObservable.Subscribe(_ => _view.Balloon.Show().Forget()).WhileEnabled(this);
        // Skip the first value: the model has no stamina before it has read the player's record.
        _staminaModel.OnChangeStaminaObservable.Skip(1).Subscribe(stamina => _view.SetStamina(stamina, MaxStamina)).WhileEnabled(this);
        _staminaModel.OnChangeTextObservable.Subscribe(texts => _view.Balloon.SetTimes(texts.ToNext, texts.ToFull)).WhileEnabled(this);
        data.UpdateGemObservable.Subscribe(_view.SetGem).WhileEnabled(this);
        data.UpdateLevelExpObservable.Subscribe(now => OnChangeLevelExp(now.Level, now.Exp)).WhileEnabled(this);
        // Reads the name through Player, so that a new name is shown without filling the whole
        // view again.
        Watch.Value(() => Player.Name).Subscribe(_view.SetName).WhileEnabled(this);
    }

    void OnChangeLevelExp(int level, int exp)
    {
        // A level without master data gives 0 here, and SetExp then draws a full gauge.
        var (nextExp, isMax) = NextLevel(level);
        _view.SetExp(level, exp, nextExp, isMax);
    }

    (int Exp, bool IsMax) NextLevel(int level) =>
        (_playerMasterModel.GetPlayerLevelStatusMaster(level)?.Exp ?? 0, _playerMasterModel.IsMaxLevel(level));
}
