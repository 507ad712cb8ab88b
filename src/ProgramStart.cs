using System.Globalization;
using System.Runtime.CompilerServices;

/// <summary>What every program does first: the game, the server, the tools and the tests.</summary>
static class ProgramStart
{
    /// <summary>
    /// Numbers and dates read the same on every machine: the server keeps them in texts, and codes are made of them. Where names are to
    /// stand in Japanese order, the sorting says so itself.
    /// </summary>
    [ModuleInitializer]
    internal static void UseOneCulture() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
}
