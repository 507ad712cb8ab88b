using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.PartyEdit;

namespace Tarvo.Presenter;

/// <summary>
/// Shows the footer for what the player is doing: setting out, choosing units, or choosing leaders. The back button first confirms a
/// choice, as its own button does, so that the squads stay as they are shown. Only then does it leave the screen.
/// </summary>
public sealed class PartyEditUIPresenter(
    SceneObject deck,
    DefaultFooterPresenter defaultFooterPresenter,
    UnitSelectionPresenter selectionPresenter
) : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly RegularMasterModel _regularMasterModel;

    protected override void OnCreated()
    {
        selectionPresenter.Initialize();
        _sceneModel.OnCurrentStatusObservable.Subscribe(OnCurrentStatus).AddTo(this);
        // The selected place may have another unit now.
        _partyModel
            .OnChangeAllPartyObservable.Skip(1)
            .Where(static isChanged => isChanged)
            .Subscribe(_ => _sceneModel.UpdateStatus(SceneModel.STATUS.Default))
            .AddTo(this);
    }

    void OnCurrentStatus(SceneModel.STATUS status)
    {
        switch (status)
        {
            case SceneModel.STATUS.Default:
                ShowFooter(true);
                defaultFooterPresenter.UpdateButton(false);
                _partyModel.SetSelectUnit(null);
                SetBack(_sceneModel.QuestMaster is { IsDamageRanking: true } quest ? () => LeaveRanking(quest) : null);
                // The start button appears where the confirm button was: a double click there mustn't start the battle.
                Stage.Current.Input.RenewFront();
                break;
            case SceneModel.STATUS.Edit:
                ShowFooter(false);
                SetBack(selectionPresenter.Confirm);
                break;
            case SceneModel.STATUS.Leader:
                defaultFooterPresenter.UpdateButton(true);
                SetBack(defaultFooterPresenter.ConfirmLeaders);
                break;
        }
    }

    void ShowFooter(bool isShown)
    {
        deck.Active = isShown;
        defaultFooterPresenter.SetActive(isShown);
        selectionPresenter.SetActive(!isShown);
    }

    void SetBack(Action? action) => _sharedSceneModel.SetBackButtonAction(action, executeBaseAction: false);

    /// <summary>Goes home if the ranking has ended meanwhile, since its screen is no longer available.</summary>
    void LeaveRanking(QuestMaster quest)
    {
        if (
            _regularMasterModel.GetRegularSectionMastersByQuestGroupCode(quest.QuestGroupCode) is { Count: > 0 } sections
            && !sections.Any(static section => section.IsOpenChallenge)
        )
            ShowSimpleDialog(
                    new()
                    {
                        TitleText = "確認",
                        MessageText = $"「{quest.Title}」は終わりました。\nホームへ戻ります。",
                        Buttons = ButtonMode.OK,
                    },
                    GoHome,
                    GoHome
                )
                .Forget();
        else
            LoadPrevScene();
    }

    void GoHome() => LoadScene(SceneCodes.Home);
}
