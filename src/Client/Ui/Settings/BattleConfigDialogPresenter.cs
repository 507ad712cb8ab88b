using Mirel.Engine;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>How battles are shown and played. Each change is saved at once and holds for a battle that is going on.</summary>
public sealed class BattleConfigDialogPresenter : BaseDialogPresenter<BattleConfigDialogView>
{
    [Inject]
    readonly BattleConfigModel _configModel;

    public BattleConfigDialogPresenter() => AnswerOn(_view.OnCloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        var config = _configModel.BattleConfigDTO;
        _view
            .Add("控えの スキル吹き出し", "控えのユニットの スキル名を 見せる", config.SubPartyAbilityBalloon)
            .Subscribe(_configModel.SetSubPartyAbilityBalloon);
        _view.Add("控えの 開始バフ", "控えのユニットの はじめの効果を 見せる", config.SubPartyBuff).Subscribe(_configModel.SetSubPartyBuff);
        _view
            .Add("エースの 奥義オート", "オートのとき エースも 奥義を使う", config.CanUseAceAutoSpecialAbility)
            .Subscribe(_configModel.SetCanUseAceAutoSpecialAbility);
    }
}
