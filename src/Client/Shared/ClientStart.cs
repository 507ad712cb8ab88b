using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using DataLog = Tarvo.Data.Logging.Log;

namespace Tarvo.Shared;

/// <summary>Joins the layers that don't know each other. Call it once a stage is there and before anything is put on it.</summary>
public static class ClientStart
{
    public static void Prepare()
    {
        Injector.Marks.Add(typeof(SharedAttribute));
        GameTemplates.Register();
        GameRandom.Source = Stage.Current.Random;
        Stage.Current.Shared.Use<IReportService>(new LogReports());
        Stage.Current.Shared.Use<ISeenLoginMovies>(new LoginMovieReadModel());
        Stage.Current.Scenes.Kept.Place(new ServerTimeBehaviour().Object);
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

    /// <summary>Starts what works in the background of the whole game; a single screen does without.</summary>
    public static void StartServices()
    {
        var shared = Stage.Current.Shared;
        shared.Get<StaminaManager>();
        shared.Get<BGMManager>();
    }
}
