using System.Reflection;

namespace Mirel.Engine;

/// <summary>A call at a moment of a clip: to every part of the animated object that has an operation of this name.</summary>
/// <param name="Time">Seconds from the clip's start.</param>
/// <param name="Operation">Takes nothing, a number, a text or the event itself.</param>
public sealed record ClipEvent(float Time, string Operation, int Int = 0, string Text = "")
{
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>Nobody has to listen.</summary>
    internal void Fire(SceneObject target)
    {
        foreach (var component in target.ComponentList.ToArray())
        {
            var method = component.GetType().GetMethods(Any).FirstOrDefault(m => m.Name == Operation && Fits(m.GetParameters()));
            if (method is null || !component.IsLive)
                continue;
            try
            {
                method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, Arguments(method.GetParameters()), null);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }

    static bool Fits(ParameterInfo[] parameters) =>
        parameters.Length == 0
        || (
            parameters.Length == 1
            && (parameters[0].ParameterType is var type)
            && (type == typeof(int) || type == typeof(float) || type == typeof(string) || type == typeof(ClipEvent))
        );

    object[] Arguments(ParameterInfo[] parameters) =>
        parameters.Length == 0 ? []
        : parameters[0].ParameterType == typeof(int) ? [Int]
        : parameters[0].ParameterType == typeof(float) ? [(float)Int]
        : parameters[0].ParameterType == typeof(string) ? [Text]
        : [this];
}
