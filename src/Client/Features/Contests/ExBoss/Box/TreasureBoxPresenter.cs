using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A stage's treasure box. It opens once all the stage's quests are won; at other times, a tap shows its contents.</summary>
public sealed class TreasureBoxPresenter : BasePresenter
{
    readonly TresaureBoxView _view;
    EXBossQuestMapModels _models = null!;

    public TreasureBoxPresenter(int difficulty)
    {
        _view = new(difficulty);
        _view.Object.Add(this);
    }

    /// <param name="isAuraVisible">Whether the last quest has just been won, so that the player sees the aura vanish.</param>
    public void Initialize(string questStageCode, EXBossQuestMapModels eXBossQuestMapModels, bool isAuraVisible)
    {
        _models = eXBossQuestMapModels;
        var status = StatusOf(questStageCode);
        _view.ButtonObservable.Subscribe(_ => OnClick(questStageCode).Forget()).AddTo(this);
        _view.SetBoxData(status, playOpenAnimation: false);
        if (isAuraVisible && status == ScentBoxEnum.BoxStatus.UnLock)
            _view.SetAuraVisible(true);
    }

    public async Task RemoveAura()
    {
        if (_view.CurrentBoxStatus != ScentBoxEnum.BoxStatus.UnLock)
            return;
        await _view.AuraAnimator.Run(TresaureBoxView.Remove, Gone);
        _view.SetAuraVisible(false);
    }

    ScentBoxEnum.BoxStatus StatusOf(string questStageCode) =>
        _models.QuestStageRewardModel.AlreadyQuestStageRewardReceived(questStageCode) ? ScentBoxEnum.BoxStatus.Open
        : _models.QuestStageMasterModel.GetQuestStageContentMasters(questStageCode)?.All(content => _models.IsCleared(content.QuestCode))
        == true
            ? ScentBoxEnum.BoxStatus.UnLock
        : ScentBoxEnum.BoxStatus.Lock;

    /// <summary>Opens the box, but only once the server has granted the reward.</summary>
    async Task OnClick(string questStageCode)
    {
        if (StatusOf(questStageCode) != ScentBoxEnum.BoxStatus.UnLock)
        {
            _view.PlayTapSE();
            _models.TreasureBoxRewardDialogModel.SetQuestStageCode(questStageCode);
            ShowModelDialog(_models.TreasureBoxRewardDialogModel);
            return;
        }
        using (HoldScreen())
        {
            var result = await _models.QuestStageRewardModel.GetStageReward(questStageCode);
            _view.SetBoxData(ScentBoxEnum.BoxStatus.Open, playOpenAnimation: true);
            await Wait.While(() => _view.IsOpening, Gone);
            _models.RewardEffectCallDialogModel.SetRewardData(result);
        }
        ShowModelDialog(_models.RewardEffectCallDialogModel, callBack: () =>
            _models.EXBossQuestSceneModel.ReleaseNextStage(questStageCode).Forget()
        );
    }
}
