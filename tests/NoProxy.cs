using System.Net;
using System.Runtime.CompilerServices;

/// <summary>Tests only call this machine, which a developer's proxy can't reach.</summary>
static class NoProxy
{
    [ModuleInitializer]
    internal static void Use() => HttpClient.DefaultProxy = new WebProxy();
}
