/*
 * Connects the header's stamina and gem display to the player's models. The constructor attaches
 * the presenter to its view's object. After creation, Initialize first fills the view with the
 * current values and then subscribes, so that changes in the models flow to the view, while clicks
 * open a dialog or the balloon.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Keeps stamina and gems in the header up to date, and opens the dialogs to get more of them.</summary>
public sealed class ShareHeaderPlayerInfoPresenter : BasePresenter
{
    readonly ShareHeaderPlayerInfoView _view = new();

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly PlayerModel _playerModel;

    [Inject]
    readonly StaminaModel _staminaModel;

    public ShareHeaderPlayerInfoPresenter() => _view.Object.Add(this);

    protected override void OnCreated() => Initialize();

    void Initialize()
    {
        var player = _playerModel.PlayerData;
        // The maximum is handed over only here, and later stamina changes are shown against it. A
        // missing item master becomes an empty asset name, for which the view hides the icon.
        _view.Initialize(
            player.Player.Stamina,
            _playerModel.ApplicationConfig.Config.MaxRecoverStamina,
            player.Gem.TotalGem,
            _itemMasterModel.StaminaItemMaster?.AlphaAssetName ?? "",
            _itemMasterModel.FreeGemItemMaster?.AlphaAssetName ?? ""
        );
        // Skip the current value: the model has no stamina until it has seen the player's first record.
        _staminaModel.OnChangeStaminaObservable.Skip(1).Subscribe(OnChangeStaminaValue).AddTo(this);
        // Bound to the player object read above, not to whatever PlayerData returns later.
        player.UpdateGemObservable.Subscribe(OnChangeGemValue).AddTo(this);
        // The texts reach the balloon even while it is hidden, so a tap shows the latest ones.
        _staminaModel.OnChangeTextObservable.Subscribe(OnChangeRecoveryTimeText).AddTo(this);
        _view.SPAddButtonObservable.Subscribe(_ => OnClickSPAddButton()).AddTo(this);
        _view.GemAddButtonObservable.Subscribe(_ => OnClickGemAddButton()).AddTo(this);
        _view.SPBallonButtonObservable.Subscribe(_ => OnClickSPBallonButton()).AddTo(this);
        _view.BreakDownButtonObservable.Subscribe(_ => OnClickGemBreakDownButton()).AddTo(this);
    }

    void OnClickSPAddButton() => ShowDialog(new(), SharedDialogs.RecoveryItemSelect);

    void OnClickGemAddButton() => ShowDialog(new PaymentShopDialogData { IsBattlePass = false }, SharedDialogs.PaymentShop);

    void OnClickGemBreakDownButton() => ShowDialog(new(), SharedDialogs.GemBreakdown);

    /// <summary>
    /// Not awaited, as the balloon hides itself and ignores taps while it is visible.
    /// </summary>
    void OnClickSPBallonButton() => _view.Balloon.Show().Forget();

    void OnChangeStaminaValue(int stamina) => _view.SetStamina(stamina);

    void OnChangeGemValue(GemDTO gem) => _view.SetGem(gem.TotalGem);

    void OnChangeRecoveryTimeText((string ToNext, string ToFull) texts) => _view.Balloon.SetTimes(texts.ToNext, texts.ToFull);
}
