/*
 * Connects the tap layer to the two models for as long as it is enabled. The layer is open only
 * during OpenBox and AlignDravels. RunInnerSkip leaves it to the current stage what a skip means,
 * while RunAllSkip makes either stage go straight to GetItem.
 */
using Tarvo.Model;
using Tarvo.View.Gacha;
using static Tarvo.Model.GachaResultSceneModel;

namespace Tarvo.Presenter.Gacha;

/// <summary>Handles taps during the presentation: if it waits for a tap, it goes on, otherwise the current part is skipped.</summary>
public sealed class GachaResultWaitClickPresenter : BasePresenter
{
    [Inject]
    readonly WaitClickModel _waitClickModel;

    [Inject]
    readonly GachaResultSceneModel _model;

    readonly GachaResultWaitClickView _view = new();

    public GachaResultWaitClickPresenter() => _view.Object.Add(this);

    protected override void OnEnabled()
    {
        _waitClickModel.IsPauseObservable.Subscribe(_view.SetVisibleClickText).WhileEnabled(this);
        _view.OnClickObservable.Subscribe(_ => OnClick()).WhileEnabled(this);
        _view.OnClickSkipObservable.Subscribe(_ => _model.RunAllSkip()).WhileEnabled(this);
        _model.StateObservable.Subscribe(OnChangeGachaState).WhileEnabled(this);
    }

    void OnChangeGachaState(StateEnum state)
    {
        var isPlaying = state is StateEnum.OpenBox or StateEnum.AlignDravels;
        _view.SetVisibleClickerButton(isPlaying);
        _view.SetVisibleSkipButton(isPlaying);
    }

    void OnClick()
    {
        // The pause is checked first, so a tap that ends it doesn't also skip what follows.
        if (_waitClickModel.IsPause)
            _waitClickModel.Resume();
        else
            _model.RunInnerSkip();
    }
}
