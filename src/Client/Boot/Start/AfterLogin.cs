using Mirel.MVRP;
using Tarvo.Core;
using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>Where the game goes once the player is logged in and everything is there: the tutorial, a story, the login bonus, or home.</summary>
public sealed class AfterLogin
{
    [Inject]
    readonly LoginBonusModel _loginBonusModel;

    [Inject]
    readonly LoginBonusMasterModel _loginBonusMasterModel;

    [Inject]
    readonly LoginMovieMasterModel _loginMovieMasterModel;

    [Inject]
    readonly StoryModel _storyModel;

    [Inject]
    readonly LocalNotificationUpdateModel _localNotificationUpdateModel;

    /// <summary>Loads what the next screens show.</summary>
    /// <returns>False when the wait was given up.</returns>
    public Task<bool> CacheAssets(ITutorialManager tutorial, CancellationToken token) =>
        tutorial.IsBeforeDownloadState
            ? AssetWarehouseManager.I.CachingWithLabel(AssetLabels.Preload, token)
            : AssetWarehouseManager.I.CachingWithLogin(token);

    /// <exception cref="ConnectionErrorException">The server refused, or can't be reached.</exception>
    public async Task LoadNextScene(SceneManager scenes, ITutorialManager tutorial)
    {
        ScreenCatalog.Current.Get<IGachaOffers>().UpdateAvailableJudgeGachaDic();
        _localNotificationUpdateModel.OnNextUpdateJourneyNotice();
        if (!tutorial.IsFinishTutorial)
        {
            tutorial.Initialize();
            tutorial.NextTutorial().Forget();
            return;
        }
        ScreenCatalog.Current.Get<IHomeArrival>().SetIsTransitionFromTitle(true);
        await _loginBonusModel.GetLoginBonus();
        await Greet(scenes);
    }

    /// <summary>The stories and the bonus of the day, and home.</summary>
    public async Task Greet(SceneManager scenes)
    {
        var bonuses = _loginBonusModel.LoginBonuses;
        var next = bonuses.Count > 0 ? SceneCodes.LoginBonus : SceneCodes.Home;
        var movies =
            bonuses.Count > 0
                ? _loginMovieMasterModel.GetMasterByKind(LoginMovieMaster.KIND.Before)
                : _loginMovieMasterModel.FilteredMasters;
        if (movies.Count > 0)
            await _storyModel.LoadStory(scenes, [.. movies.Select(movie => movie.ScenarioCode)], next);
        else if (next == SceneCodes.Home)
            await scenes.LoadScene(SceneCodes.Home, addHistory: false);
        else
            await scenes.LoadScene(SceneCodes.LoginBonus, addHistory: false, assetPaths: BonusPictures(), showOverlayLoading: true);
    }

    /// <summary>A bonus that the tables don't know has no picture; its screen says what there is.</summary>
    IEnumerable<string> BonusPictures() =>
        _loginBonusModel
            .LoginBonuses.Select(bonus => _loginBonusMasterModel.GetLoginBonusMasterByLoginBonusCode(bonus.LoginBonusCode)?.AssetName)
            .Where(name => !string.IsNullOrEmpty(name))
            .Select(name => name + ".prefab");
}
