using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>The settings for battles. Each change is saved at once, and also applies to a battle that is running.</summary>
public sealed class BattleConfigDialogPresenter : BaseDialogPresenter<BattleConfigDialogView>
{
    [Inject]
    readonly BattleConfigModel _configModel;

    public override void Initialize(DialogData? data)
    {
        _view.Initialize(_configModel.BattleConfigDTO);
        _view.OnChangedSubPartySkillBalloon.Subscribe(_configModel.SetSubPartyAbilityBalloon).AddTo(this);
        _view.OnChangedSubPartyBuf.Subscribe(_configModel.SetSubPartyBuff).AddTo(this);
        _view.OnChangedAceAutoSpecialAbility.Subscribe(_configModel.SetCanUseAceAutoSpecialAbility).AddTo(this);
        _view.OnCloseButtonObservable.Subscribe(_ => OnClose()).AddTo(this);
    }

    void OnClose()
    {
        _configModel.Save();
        Answer(ButtonMode.CLOSE);
    }
}
