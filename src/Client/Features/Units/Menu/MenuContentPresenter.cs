using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;
using Tarvo.Model;
using Tarvo.Model.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows the menu of the chosen tab; only one is alive at a time.</summary>
public sealed class MenuContentPresenter : UnitScreenPresenter
{
    [Inject]
    readonly RewardEffectCallDialogModel _rewardEffectCallDialogModel;

    readonly MenuContentView _view = new();

    public MenuContentPresenter() => _view.Object.Add(this);

    protected override void Initialize() =>
        _sceneModel.SelectedMenuKindObservable.Subscribe(kind => OnChangeContent(kind).Forget()).AddTo(this);

    async Task OnChangeContent(MenuKind.MENU menuKind)
    {
        await _view.FadeOut();
        _view.ResetContent();
        _view.CreateMenuContent(menuKind);
        _view.CurrentContent!.Get<LimitBreakPresenter>()?.SetAfterReinforceAction(ShowRewardItemListDialog);
        await _view.FadeIn();
    }

    void ShowRewardItemListDialog(IReadOnlyList<RewardItem2DTO> rewards)
    {
        if (rewards.Count == 0)
            return;
        var reward = RewardDTO.ForDummy(PlayerDTO.ForDummy(), iconResult: rewards);
        _rewardEffectCallDialogModel.SetRewardData(
            RewardResponseBaseDTO.ForDummyAsRewardResponsesBaseDTO(UserDataDTO.ForDummy(null), reward)
        );
        ShowModelDialog(_rewardEffectCallDialogModel);
    }
}
