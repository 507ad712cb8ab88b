/*
 * Runs the presentation of one gained item from start to finish and reports how it ended.
 * Initialize sets up the view from the dialog's data, then WaitButton plays Show against a click
 * on the button that skips everything. Show goes through its stages in order, and each stage
 * starts a timeline in the view, then waits for its end and, for the main ones, for a tap.
 */
using Mirel.Interface;
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Presents a new seal, or a new unit with its seal, before anything else can happen.</summary>
public sealed class NewItemOverlayPresenter : BasePresenter, IDialogPresenter
{
    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly AutoBattleModel _autoBattleModel;

    readonly NewItemOverlayView _view;
    NewItemOverlayData? _data;

    public NewItemOverlayPresenter()
        : this(isCollabo: false) { }

    public NewItemOverlayPresenter(bool isCollabo)
    {
        _view = new NewItemOverlayView(isCollabo);
        _view.Object.Add(this);
    }

    public void Initialize(DialogData? data)
    {
        // Data of another type becomes null. Then both optional parts stay hidden and Show ends at
        // once, which WaitButton answers with CLOSE.
        _data = data as NewItemOverlayData;
        _view.ShowAllSkipButton(_data?.IsSkippable == true);
        _view.ShowNight(_data?.HidesScreen == true);
        _view.SkipButtonObservable.Subscribe(_ =>
        {
            // Hidden until the next WaitTimeline, so one click makes one jump. The timeline still
            // ends by itself, and that is what moves Show on.
            _view.EnableSkipButton(false);
            _view.Skip();
        });
    }

    public void ShowAnimation() { }

    /// <summary>
    /// Clears the view at once. The dialog stays until its shade is gone, but the next presentation may begin before that.
    /// </summary>
    public Task HideAnimation()
    {
        _view.Clear();
        return Task.CompletedTask;
    }

    public void OnShowOverredLayer() { }

    public void OnHideOverredLayer() { }

    /// <summary>Answers "yes" if the player wants to skip all further ones.</summary>
    public async Task<ButtonMode> WaitButton()
    {
        using var hold = HoldBackKey();
        var skipped = _view.AllSkipButtonObservable.FirstAsync(Gone);
        var first = await Task.WhenAny(skipped, Show());
        // WhenAny doesn't throw when the finished task has failed, so awaiting that task passes
        // its error or cancellation on.
        await first;
        return first == skipped ? ButtonMode.YES : ButtonMode.CLOSE;
    }

    async Task Show()
    {
        if (_data is not { } data)
            return;
        if (data.SealMaster is { } seal)
        {
            if (data.IsTutorial)
                _view.ShowSealTutorial(seal);
            else
                _view.ShowSeal(seal, data.IsSealNew);
            await WaitTimeline();
            await WaitClose();
        }
        else if (data.UnitMaster is { } owner && _sealMasterModel.GetSealMasterByUnitcode(owner.Code) is { } ownSeal)
        {
            // A unit without a gained seal is introduced by its own seal, if it has one. This
            // stage leads straight into the unit without a tap.
            _view.ShowSealOnlyUnit(ownSeal, owner.Rarity);
            await WaitTimeline();
        }
        if (data.UnitMaster is not { } unit)
            return;
        _view.ShowPreUnit(unit, data.IsNew);
        await WaitTimeline();
        await _view.ShowUnit(unit);
        await WaitTimeline();
        await WaitClose();
    }

    /// <summary>
    /// Call after the view has started to play, because OnEndTimeline picks the director at the
    /// moment it is read.
    /// </summary>
    async Task WaitTimeline()
    {
        _view.EnableSkipButton(true);
        await _view.OnEndTimeline.FirstAsync(Gone);
        _view.EnableSkipButton(false);
    }

    async Task WaitClose()
    {
        // In a battle on auto, nobody has to tap, so the presentation goes on by itself.
        if (GetActiveSceneCode() == nameof(SceneCodes.Battle) && _autoBattleModel.IsAutoBattle)
            return;
        _view.AskForTap(true);
        // The close button covers the screen the whole time, but its clicks count here only from
        // this point on.
        await _view.CloseButtonObservable.FirstAsync(Gone);
        _view.AskForTap(false);
    }
}
