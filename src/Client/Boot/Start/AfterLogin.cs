using Mirel.MVRP;
using Tarvo.Core;
using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>Leads into the game after the login and the download: to the tutorial, a story, the login bonus, or home.</summary>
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

    /// <summary>Loads the assets of the next screens.</summary>
    /// <returns>False if the wait was cancelled.</returns>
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

    /// <summary>Leads through the stories and the bonus of the day, then home.</summary>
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

    /// <summary>A bonus without a master row has no picture, but its screen still lists the rewards.</summary>
    IEnumerable<string> BonusPictures() =>
        _loginBonusModel
            .LoginBonuses.Select(bonus => _loginBonusMasterModel.GetLoginBonusMasterByLoginBonusCode(bonus.LoginBonusCode)?.AssetName)
            .Where(name => !string.IsNullOrEmpty(name))
            .Select(name => name + ".prefab");
}
