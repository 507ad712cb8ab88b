using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View.EventMap;

namespace Tarvo.Presenter.EventMap;

/// <summary>Shows the bonuses collected for an event. On its map, there is also a button to the shop that sells more.</summary>
public sealed class AdventureBuffListDialogPresenter : BaseDialogPresenter<AdventureBuffListDialogView>
{
    [Inject]
    readonly EventMapModels _eventMapModels;

    public override void Initialize(DialogData? data)
    {
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        _view.StatusBonusView.Initialize(_eventMapModels.AdventureBuffListDialogModel.TargetQuestRevisedStatus ?? new());
        _view.SetActiveBuffShopButton(GetActiveSceneCode() == nameof(SceneCodes.EventMap));
        _view.BuffShopButtonObservable.Subscribe(_ => OnClickBuffShopButton()).AddTo(this);
    }

    void OnClickBuffShopButton()
    {
        if (_eventMapModels.BuffShopCode is { } shop)
            EnterScene(SceneCodes.Shop, shop, _eventMapModels.EventMapSceneModel.EventCode);
    }
}
