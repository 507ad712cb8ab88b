/*
 * Ties one journey to its postcard, timer and taps. JourneyListPresenter calls Initialize once for
 * a new panel and UpdateContent for later data, with StartTimer after either. Both go through
 * Show, which refills the whole view. When the timer completes, ShowCompletion plays the arrival.
 */
using Tarvo.Data.Enum;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>One journey on the board. When the time is up, it changes to the welcome.</summary>
public sealed class JourneyPanelPresenter : BasePresenter
{
    [Inject]
    readonly JourneyModel _journeyModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    readonly JourneyPanelView _view = new();
    readonly AnimatorPresenter _completion;
    /// <summary>
    /// The tap streams read this at the time of the tap, so a reused panel sends the journey it
    /// shows now.
    /// </summary>
    JourneyDTO _journey = new();

    public JourneyPanelPresenter()
    {
        _view.Object.Add(this);
        _completion = new(_view.CompletionAnimator);
    }

    public Observable<JourneyDTO> OnSelectedJourneyObservable => _view.QuestButtonObservable.Select(_ => _journey);
    public Observable<JourneyDTO> OnClickAnyActionButtonObservable => _view.AnyActionButtonObservable.Select(_ => _journey);

    public void Initialize(JourneyDTO journeyDTO)
    {
        // Subscribed here and not in Show, or each update would add one more arrival.
        _view.Timer.OnCompleteObservable.Subscribe(_ => ShowCompletion().Forget()).AddTo(this);
        Show(journeyDTO, journeyDTO.IsComplete(ServerTime.Now) ? JourneyEnum.STATUS.Complete : journeyDTO.Status);
    }

    public void UpdateContent(JourneyDTO journeyDTO) => Show(journeyDTO, journeyDTO.Status);

    public void StartTimer() => _view.Timer.StartTimer();

    void Show(JourneyDTO journey, JourneyEnum.STATUS timerStatus)
    {
        _journey = journey;
        var isComplete = journey.IsComplete(ServerTime.Now);
        _view.UpdateContent(journey, _journeyModel.GetUsedUnitCodes(), isComplete);
        // A journey already over goes straight to the waiting loop, without the arrival.
        if (isComplete)
            _completion.PlayAnimationNonEndFlag(JourneyPanelView.WaitState);
        var drop = journey.FeatureDropItemMaster;
        // Without a featured drop the view gets null and clears the icon of the previous journey.
        _view.ShowRareDrop(drop is null ? null : _itemMasterModel.GetMasterByCode(drop.ItemCode), drop?.ItemAmount ?? 0);
        _view.Timer.Initialize(journey.Master?.Time ?? 0, journey.StartTime, timerStatus, isComplete);
    }

    async Task ShowCompletion()
    {
        _view.ShowComplete();
        // The button stays locked until the arrival has played, so the journey cannot be completed
        // in the middle of it.
        _view.SetButtonInteractable(false);
        this.PlaySound("star").Forget();
        await _completion.Run(JourneyPanelView.CompleteState, Gone);
        _view.SetButtonInteractable(true);
    }
}
