using System.Reflection;

namespace Mirel.Engine;

/// <summary>Calls a method at some time in a clip, on every component of the animated object that has one of this name.</summary>
/// <param name="Time">Seconds from the clip's start.</param>
/// <param name="Operation">The method's name. It takes no argument, a number, a string or the event itself.</param>
public sealed record ClipEvent(float Time, string Operation, int Int = 0, string Text = "")
{
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>Does nothing if no component has such a method.</summary>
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
