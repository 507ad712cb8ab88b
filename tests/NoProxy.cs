using System.Net;
using System.Runtime.CompilerServices;

/// <summary>All that the tests call is on this machine, and a developer's proxy doesn't lead there.</summary>
static class NoProxy
{
    [ModuleInitializer]
    internal static void Use() => HttpClient.DefaultProxy = new WebProxy();
}
