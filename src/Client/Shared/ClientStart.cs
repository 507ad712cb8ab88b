using Mirel.Engine;
using Tarvo.Data;
using DataLog = Tarvo.Data.Logging.Log;

namespace Tarvo.Shared;

/// <summary>Joins the layers that don't know each other. Call it once a stage is there and before anything is put on it.</summary>
public static class ClientStart
{
    public static void Prepare()
    {
        Injector.Marks.Add(typeof(SharedAttribute));
        GameRandom.Source = Stage.Current.Random;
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
}
