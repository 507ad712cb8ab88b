/*
 * Connects the buttons of the pause dialog to the battle. Initialize fills the view and subscribes
 * to its clicks: closing goes through GoOn, surrendering through a question and then Surrender,
 * and the settings open as a dialog of their own. The dialog is answered only after the scene or
 * the battle proxy has reported success, so a failed call leaves it without an answer.
 */
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Lets the player look at all units while the battle is paused, then continue or surrender.</summary>
public sealed class PauseDialogPresenter : BaseDialogPresenter<PauseDialogView>
{
    public static readonly ObjectTemplate Template = ObjectTemplate.Of<PauseDialogPresenter>("PauseDialog");
    /// <summary>
    /// The constructor stores the question under this name and OnSurrender fetches it by the same
    /// name, so the two must agree.
    /// </summary>
    const string SurrenderDialog = "SurrenderDialog";
    const string RetryDialog = "RetryDialog";

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PlayerPartyModel _playerPartyModel;

    [Inject]
    readonly BattleConfigDialogModel _battleConfigModel;

    public PauseDialogPresenter()
    {
        _simpleMessageDialogDataList.AddRange(
            new()
            {
                DataUniqueName = SurrenderDialog,
                TitleText = "あきらめる",
                MessageText = "このバトルをあきらめますか？\nごほうびはもらえず、出発のときに使った\nスタミナやアイテムは戻りません。",
                Buttons = ButtonMode.BUNDLE_YES_NO,
                YesButtonLabel = "あきらめる",
                NoButtonLabel = "やめておく",
            },
            new()
            {
                DataUniqueName = RetryDialog,
                TitleText = "やり直す",
                MessageText = "このバトルをやめて\nはじめからやり直しますか？",
                Buttons = ButtonMode.BUNDLE_YES_NO,
                YesButtonLabel = "やり直す",
                NoButtonLabel = "やめておく",
            }
        );
    }

    CoreModel Core => _sceneModel.CoreModel;
    bool IsRunning => Core.CurrentStatus == CoreModel.STATUS.LOOP;

    public override void Initialize(DialogData? data)
    {
        // Counts parties, not units: units with the party indexes 0, 0 and 1 give 2.
        _view.Initialize(Core.IsAllOutBattle, _playerPartyModel.Units.DistinctBy(static unit => unit.PartyIndex).Count());
        _view.SurrenderButtonObservable.Subscribe(_ => OnSurrender());
        _view.CloseButtonObservable.Merge(_view.ModalButtonObservable).Subscribe(_ => GoOn().Forget());
        _view.OptionButtonObservable.Subscribe(_ => OnOption());
    }

    async Task GoOn()
    {
        using var hold = HoldLoading();
        if (await _sceneModel.GoOnAfterDialog())
            Answer(ButtonMode.CLOSE);
    }

    /// <summary>
    /// Outside LOOP the click resumes the battle just as the close button does, without a question.
    /// In an all-out battle the question speaks of a retry, but a yes runs the same Surrender.
    /// </summary>
    void OnSurrender()
    {
        if (IsRunning)
            ShowSimpleDialog(GetSimpleMessageDialogData(Core.IsAllOutBattle ? RetryDialog : SurrenderDialog)!, () => Surrender().Forget())
                .Forget();
        else
            GoOn().Forget();
    }

    /// <summary>
    /// The hold on loading covers only the command and ends before the answer. Without a proxy, or
    /// when the command gives false, the method stops there and UpdatePauseError isn't called.
    /// </summary>
    async Task Surrender()
    {
        using (HoldLoading())
            if (Core.RealTimeBattleProxy is not { } proxy || !await proxy.SurrenderCmd())
                return;
        Answer(ButtonMode.CLOSE);
        await _sceneModel.UpdatePauseError();
    }

    void OnOption()
    {
        _battleConfigModel.Initialize(SceneCodes.Battle);
        ShowModelDialog(_battleConfigModel);
    }
}
