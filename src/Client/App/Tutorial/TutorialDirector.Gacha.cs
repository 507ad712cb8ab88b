using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Master;
using static Tarvo.Data.Enum.Shared.TutorialEnum;

namespace Tarvo.Shared;

// The free draw, and the end of the tutorial.
sealed partial class TutorialDirector
{
    [Inject]
    readonly GachaModel _gachaModel;

    [Inject]
    readonly GachaMasterModel _gachaMasterModel;

    [Inject]
    readonly GachaSceneModel _gachaSceneModel;

    [Inject]
    readonly GachaResultSceneModel _gachaResultSceneModel;

    [Inject]
    readonly Model.Home.SceneModel _homeSceneModel;

    [Inject]
    readonly UserModel _userModel;

    [Inject]
    readonly DTOMasterToSetterModel _dtoMasterToSetterModel;

    [Inject]
    readonly LoginBonusModel _loginBonusModel;

    [Inject]
    readonly LoginMovieMasterModel _loginMovieMasterModel;

    [Inject]
    readonly AfterLogin _afterLogin;

    bool HasDrawn => _gachaModel.GetGacha(TARGET_GACHA_CODE) is { Count: > 0 };

    GachaMaster? TutorialGacha => _gachaMasterModel.Masters.FirstOrDefault(static gacha => gacha.Kind == (int)GachaMaster.KIND.Tutorial);

    GachaButtonMaster? DrawButton => _gachaSceneModel.GachaButtonMasters.FirstOrDefault(button => button.GachaCode == TutorialGacha?.Code);

    /// <summary>Follows the server's record of the draw, so that it is neither repeated nor lost.</summary>
    public void CatchUpWithDraw()
    {
        if (_state.GachaState > GACHA_STATE.MULTI_PICK)
            return;
        if (HasDrawn)
            _state.JumpGachaStateToTalk3();
        else
            _state.ResetGachaState();
    }

    async Task<NextScreen?> Gacha(CancellationToken token)
    {
        switch (_state.GachaState)
        {
            case GACHA_STATE.NONE or GACHA_STATE.TALK_1 or GACHA_STATE.TALK_3 when !IsOn(SceneCodes.Home):
                _homeSceneModel.ResetInitializedFlag();
                return new(SceneCodes.Home);
            case GACHA_STATE.TALK_2 or GACHA_STATE.MULTI_PICK when !IsOn(SceneCodes.Gacha):
                return new(SceneCodes.Gacha);
            case GACHA_STATE.TALK_1:
                _gachaSceneModel.ResetInitializedFlag();
                _gachaSceneModel.SetInitialGachaKind(GachaMaster.KIND.Tutorial);
                return TalkInPlaceOfGuard();
            case GACHA_STATE.TALK_2 or GACHA_STATE.TALK_3:
                return TalkInPlaceOfGuard();
            case GACHA_STATE.MULTI_PICK:
                return await MultiPick(token);
            default:
                return GoOn();
        }
    }

    async Task<NextScreen?> MultiPick(CancellationToken token)
    {
        if (TutorialGacha is not { } gacha || DrawButton is not { } button)
        {
            Log.Error("The server offers no gacha for the tutorial.");
            return GoOn();
        }
        ShowUnderDialogTapGuard();
        _gachaResultSceneModel.SetGachaConfirmDialogData(new GachaLotConfirmDialogData { GachaMaster = gacha });
        var (isFirstTry, hasResult) = (true, false);
        await Insist(Draw, token);
        if (!hasResult)
            return GoOn();
        _gachaSceneModel.UpdateAvailableJudgeGachaDic();
        _state.SetNextState();
        _attribution.LotGacha(gacha.Code, button.Code, "", 0, retry: false);
        HideUnderDialogTapGuard();
        return new(SceneCodes.GachaResult);

        async Task Draw()
        {
            using var hold = ScreenHolds.Current.Loading(Gone);
            // The draw may have been made although its response was lost. The player's data shows it.
            if (!isFirstTry)
                await _systemModel.LoadUserDatas();
            isFirstTry = false;
            if (HasDrawn)
            {
                await _dtoMasterToSetterModel.SetMasters();
                return;
            }
            await _gachaModel.MultiplePick(button.Code, 0);
            hasResult = true;
        }
    }

    /// <summary>Reports the end to the server, and logs in again as a regular player.</summary>
    async Task<NextScreen?> Finish(CancellationToken token)
    {
        ShowUnderDialogTapGuard();
        _homeSceneModel.SetIsTransitionFromTitle(true);
        await Insist(_userModel.FinishTutorial, token);
        await Wait.NextFrame(token);
        await Insist(() => _userModel.Login(false), token);
        await _dtoMasterToSetterModel.SetMasters();
        await Insist(_loginBonusModel.GetLoginBonus, token);
        // After the tutorial, a player wants to play. The stories around the login bonus wait for the next start.
        if (_loginBonusModel.LoginBonuses.Count == 0)
            _loginMovieMasterModel.Postpone();
        GachaSettingProcess().Forget();
        _systemModel.SetTitleProggress(TitleProgress.NONE, 0, 0);
        IsOver = true;
        await Wait.NextFrame(token);
        await UntilScreenStands(token);
        // This cancels the token, and with it everything that still waits here.
        LeaveAfterShade().Forget();
        await _afterLogin.Greet(Scenes!);
        return null;
    }

    /// <summary>Loads the gachas of a regular player, for the badge on the home screen.</summary>
    async Task GachaSettingProcess()
    {
        if ((await _gachaModel.Get(false, false)).IsSuccess)
            _gachaSceneModel.UpdateAvailableJudgeGachaDic();
    }

    async Task LeaveAfterShade()
    {
        await Wait.Until(static () => Scenes is not { IsLoading: false }, Gone);
        await Wait.While(() => Talk.IsShaded, Gone);
        Object.Destroy();
    }
}
