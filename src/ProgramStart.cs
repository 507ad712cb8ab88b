using System.Globalization;
using System.Runtime.CompilerServices;

/// <summary>Runs first in every program: the game, the server, the tools and the tests.</summary>
static class ProgramStart
{
    /// <summary>
    /// Makes numbers and dates the same on every machine, since the server stores them as text and they are part of codes. Code that sorts
    /// names in Japanese order specifies that itself.
    /// </summary>
    [ModuleInitializer]
    internal static void UseOneCulture() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
}
