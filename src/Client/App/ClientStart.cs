using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;
using DataLog = Tarvo.Data.Logging.Log;

namespace Tarvo.Shared;

/// <summary>Wires up the layers that don't know each other. Do this once there is a stage, and before anything is put on it.</summary>
public static class ClientStart
{
    /// <param name="screens">The result of <see cref="GatherScreens"/>, if the caller has it already.</param>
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

    /// <summary>Collects the screens of every feature. This takes a while but needs no stage, so any thread can do it.</summary>
    public static ScreenCatalog GatherScreens()
    {
        var catalog = new ScreenCatalog();
        GameScreens.Register(catalog);
        return catalog;
    }

    /// <summary>Starts the game's background services. A single screen works without them.</summary>
    public static void StartServices()
    {
        var shared = Stage.Current.Shared;
        shared.Get<StaminaManager>();
        shared.Get<LocalNotificationManager>();
        shared.Get<BGMManager>();
    }

    /// <summary>Registers all screens, places the objects that outlive every scene, and opens the first screen.</summary>
    /// <returns>Completes in the frame in which that screen is ready. Callers needn't await it.</returns>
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
