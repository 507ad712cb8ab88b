/*
 * Swaps the menu below the tabs: each new kind fades the old content out, replaces it, and fades
 * the new one in. Menus that open dialogs receive their callbacks from here, since this presenter
 * holds the dialog models.
 */
using Tarvo.Model;
using Tarvo.Model.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows the menu of the selected tab. Only one exists at a time.</summary>
public sealed class MenuContentPresenter : UnitScreenPresenter
{
    [Inject]
    readonly RewardEffectCallDialogModel _rewardEffectCallDialogModel;

    [Inject]
    readonly AbilityDetailDialogModel _abilityDetailDialogModel;

    readonly MenuContentView _view = new();

    public MenuContentPresenter() => _view.Object.Add(this);

    protected override void Initialize() =>
        _sceneModel.SelectedMenuKindObservable.Subscribe(kind => OnChangeContent(kind).Forget()).AddTo(this);

    async Task OnChangeContent(MenuKind.MENU menuKind)
    {
        // The old content is removed only once it is invisible. The new content is a new object,
        // so its callbacks must be set each time, and before it fades in.
        await _view.FadeOut();
        _view.ResetContent();
        _view.CreateMenuContent(menuKind);
        SetCallback(_view.CurrentContent!);
        await _view.FadeIn();
    }

    void SetCallback(SceneObject content)
    {
        // Get finds nothing when the tab holds another menu, so a menu without dialogs passes
        // through unchanged.
        content.Get<ActiveAbilityLevelUpPresenter>()?.SetOpenDialogCallback(OnClickDetailButton);
        if (content.Get<LimitBreakPresenter>() is not { } limitBreak)
            return;
        limitBreak.SetOpenDialogCallback(OnClickDetailButton);
        limitBreak.SetAfterReinforceAction(ShowRewardItemListDialog);
    }

    void OnClickDetailButton(string abilityGroupCode) => ShowModelDialog(_abilityDetailDialogModel.ForUnitAbility(abilityGroupCode));

    void ShowRewardItemListDialog(IReadOnlyList<RewardItem2DTO> rewards)
    {
        if (rewards.Count == 0)
            return;
        // The dialog model takes a whole reward response, so the items are wrapped in one with
        // dummy player and user data. Only the item list carries real content.
        var reward = RewardDTO.ForDummy(PlayerDTO.ForDummy(), iconResult: rewards);
        _rewardEffectCallDialogModel.SetRewardData(
            RewardResponseBaseDTO.ForDummyAsRewardResponsesBaseDTO(UserDataDTO.ForDummy(null), reward)
        );
        ShowModelDialog(_rewardEffectCallDialogModel);
    }
}
