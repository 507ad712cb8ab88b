/*
 * Plays the rewards stored in RewardEffectCallDialogModel as a chain of dialogs, one after
 * another. The caller fills the model before it shows this dialog; WaitButton then runs
 * ShowAnimations, and its return closes the dialog. Step opens each dialog and waits for it, so
 * the order of the calls in ShowAnimations is the order on screen. The model's ResultKind leaves
 * out steps for some origins, and steps without content are skipped.
 */
using Mirel.MVRP.Data;
using Tarvo.Data.Container;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Presents rewards in steps: a new rank, new units and seals, exchanged duplicates, the list of everything, and titles.</summary>
public sealed class RewardEffectCallDialogPresenter : BaseDialogPresenter
{
    const string _canNotReceiveStaminaMessage = "<color=#[COLOR_CODE]>スタミナがいっぱいで、受け取れなかったものがあります。</color>";

    [Inject]
    readonly RewardEffectCallDialogModel _model;

    [Inject]
    readonly PlayerRankupModalModel _playerRankupModalModel;

    [Inject]
    readonly TemplateColors _templateColors;

    [Inject]
    readonly PlayerMasterModel _playerMasterModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    [Inject]
    readonly RewardModel _rewardModel;

    /// <summary>Copies of one item may become several different items, but a row has room only for the first.</summary>
    const string _exchangeMessage =
        "同じものを持っているので、別のものに変わりました。\nなにがいくつ入ったかは、このあとの一覧で見られます。";

    readonly ObjectTemplate _exchangeRewardDialogPrefab = ObjectTemplate.Of<ExchangeRewardDialogPresenter>();
    readonly ObjectTemplate _titleRewardDialogPrefab = ObjectTemplate.Of<TitleRewardDialogPresenter>();
    readonly NewItemOverlaySelector _newItemOverlaySelector = new();

    public RewardEffectCallDialogPresenter()
        : base(new RewardEffectCallDialogView()) => this.With(_newItemOverlaySelector);

    /// <summary>
    /// Nothing to take over: the input comes from the injected model, not from the dialog's data.
    /// </summary>
    public override void Initialize(DialogData? data) { }

    /// <summary>
    /// Completes after the last step, or early if something can't be shown. The player has received everything all the same, and nothing
    /// would close the dialog of a failed task.
    /// </summary>
    public override async Task<ButtonMode> WaitButton()
    {
        try
        {
            await ShowAnimations();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error);
        }
        // Also reached after a logged failure. A cancellation isn't caught above and goes on to
        // the caller.
        return ButtonMode.CLOSE;
    }

    async Task ShowAnimations()
    {
        var (result, isOverStamina) = (_model.Result, _model.IsOverStamina);
        // Has to precede the steps, which read masters such as MainIcon.UnitMaster. The model
        // keeps its IconResult list until the next SetRewardData, so the loops below see the same
        // rewards that are prepared here.
        _rewardModel.SetMasters(_model.IconResult);
        await ShowRankup(result);
        // One overlay for each new unit or seal, in the order of the rewards. Other new items
        // appear only in the list. The selector picks the template for each reward.
        foreach (var reward in _model.IconResult)
            if (reward.MainIcon is { IsNew: true } icon && (icon.UnitMaster is not null || icon.SealMaster is not null))
                await Step(
                    new NewItemOverlayData(reward, false) { HidesScreen = true },
                    await _newItemOverlaySelector.GetNewItemDialogPrefab(reward)
                );
        // Rewards that turned into something else because the player had them already. They share
        // one dialog, which is left out for battles, skipped battles and journeys.
        var exchanged = _model.IconResult.Where(static reward => reward.MainIcon.ExchangeItems.Count > 0).ToArray();
        if (exchanged.Length > 0 && !_model.IsNonExchangeKind)
            await Step(
                new ExchangeRewardDialogData { ExchangeRewardItems = exchanged, SubTitle = _exchangeMessage },
                _exchangeRewardDialogPrefab
            );
        // Only Battle goes without the list. A skipped battle or a journey still gets it, with the
        // stamina note added to its message if some rewards were held back.
        if (!_model.IsNonResultListKind && HasAnything(result))
            await Step(_model.MakeList(isOverStamina ? StaminaMessage() : ""), SharedDialogs.RewardItemList);
        foreach (var title in result.Titles)
            await ShowTitle(title);
    }

    async Task ShowRankup(RewardResponseBaseDTO result)
    {
        // RewardPlayer holds gains, not totals: stamina alone leaves Level at 0 and opens no
        // dialog. Battle and Journey are left out here, but BattleSkip is not.
        if (result.RewardPlayer is not { Level: >= 1 } gained || _model.IsNonRankUpKind)
            return;
        // The view subtracts the gains from NowPlayer, so the player data must be up to date with
        // this answer by now.
        await Step(
            new PlayerRankupModalData
            {
                NowPlayer = _playerDataModel.Player,
                RewardPlayer = gained,
                Masters = _playerMasterModel.PlayerLevelStatusMasters,
            },
            _playerRankupModalModel.DialogPrefab!
        );
    }

    async Task ShowTitle(TitleDTO title)
    {
        // An unknown title can't be shown. The lookup has logged it.
        if (_playerMasterModel.GetTitleMaster(title.TitleCode) is not { } master)
            return;
        // Attach the master before the title goes into the dialog's data.
        title.SetMaster(master);
        await Step(
            new TitleRewardDialogData
            {
                Title = title,
                TitleText = _model.TitleRewardDialogTitle,
                MessageText = _model.TitleRewardDialogMessage,
            },
            _titleRewardDialogPrefab
        );
    }

    /// <summary>
    /// The icons alone don't decide: an answer with only 50 free gems has no icons but still needs
    /// the list.
    /// </summary>
    bool HasAnything(RewardResponseBaseDTO result) => _model.IconResult.Count > 0 || result.HasListedRewards(_playerDataModel.Player.ID);

    string StaminaMessage()
    {
        // Two hex digits for each channel keep the code at six digits: 255, 128, 7 becomes FF8007.
        var color = _templateColors.GetColor("Attention");
        return _canNotReceiveStaminaMessage.Replace(
            "[COLOR_CODE]",
            $"{color.Red:X2}{color.Green:X2}{color.Blue:X2}",
            StringComparison.Ordinal
        );
    }

    /// <summary>The next dialog may open while this one is closing.</summary>
    async Task Step(DialogData data, ObjectTemplate template)
    {
        // The dialog is still open when Show returns, so it is hidden here. Hide isn't awaited,
        // which lets the next step start at once. An exception from Show ends the whole chain in
        // WaitButton.
        var (dialog, _) = await _dialogManager.Show(data, template);
        _dialogManager.Hide(dialog);
    }
}
