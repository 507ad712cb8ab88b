using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;
using DataLog = Tarvo.Data.Logging.Log;

namespace Tarvo.Shared;

/// <summary>Joins the layers that don't know each other. Call it once a stage is there and before anything is put on it.</summary>
public static class ClientStart
{
    /// <param name="screens">From <see cref="GatherScreens"/>, where that has begun earlier.</param>
    public static void Prepare(ScreenCatalog? screens = null)
    {
        Injector.Marks.Add(typeof(SharedAttribute));
        GameTemplates.Register();
        Stage.Current.Shared.Use(screens ?? GatherScreens());
        GameRandom.Source = Stage.Current.Random;
        Stage.Current.Shared.Use<IReportService>(new LogReports());
        Stage.Current.Shared.Use<ISeenLoginMovies>(new LoginMovieReadModel());
        Stage.Current.Shared.Use<ITutorialMasterSetter>(new TutorialAggregationModel());
        Stage.Current.Scenes.Kept.Place(new ServerTimeBehaviour().Object);
        BaseView.ShowLoadError = static () => DialogManager.ShowSimpleNetworkErrorMessage().Forget();
        DataLog.Sink = static (level, text) =>
        {
            switch (level)
            {
                case DataLog.Level.Error:
                    Log.Error(text);
                    break;
                case DataLog.Level.Warning:
                    Log.Warning(text);
                    break;
                default:
                    Log.Info(text);
                    break;
            }
        };
    }

    /// <summary>Asks every feature for its screens. That takes a while but needs no stage: any thread can do it for the next one.</summary>
    public static ScreenCatalog GatherScreens()
    {
        var catalog = new ScreenCatalog();
        GameScreens.Register(catalog);
        return catalog;
    }

    /// <summary>Starts what works in the background of the whole game; a single screen does without.</summary>
    public static void StartServices()
    {
        var shared = Stage.Current.Shared;
        shared.Get<StaminaManager>();
        shared.Get<LocalNotificationManager>();
        shared.Get<BGMManager>();
    }

    /// <summary>Makes all screens known, puts up what outlives every scene, and opens the first screen.</summary>
    /// <returns>Done in the frame in which that screen stands. Nobody needs to wait for it.</returns>
    public static Task Open(SceneCodes first = SceneCodes.Title)
    {
        var stage = Stage.Current;
        GameScreens.Open(stage);
        StartServices();
        stage.Scenes.Kept.Place(KeptManagers.Overlay());
        stage.Scenes.Kept.Place(KeptManagers.Toasts());
        stage.Scenes.Kept.Place(KeptManagers.TapEffects());
        Mirel.MVRP.SceneLoadingManager.Failed -= SceneManager.OnLoadFailed;
        Mirel.MVRP.SceneLoadingManager.Failed += SceneManager.OnLoadFailed;
        stage.Shared.Get<SceneSetting>().CurrentSceneCode = first;
        var opened = stage.Scenes.Load(first.ToString()).Completed;
        opened.Forget();
        return opened;
    }
}
