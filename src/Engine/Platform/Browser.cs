using System.Diagnostics;
using SDL;

namespace Mirel.Engine;

/// <summary>Opens pages in the player's own browser.</summary>
static class Browser
{
    /// <summary>Finding a browser takes less than this.</summary>
    static readonly TimeSpan _longestSearch = TimeSpan.FromSeconds(5);

    /// <returns>False if it isn't a web address, or no browser opens.</returns>
    public static async Task<bool> Open(string url)
    {
        if (!Device.IsWebAddress(url))
        {
            Log.Warning("Only absolute http and https addresses are opened in the browser.");
            return false;
        }
        var address = new Uri(url).AbsoluteUri;
        var isOpen = OperatingSystem.IsLinux() ? await AskDesktop(address) : (bool)SDL3.SDL_OpenURL(address);
        if (!isOpen)
            Log.Warning("The browser could not be opened.");
        return isOpen;
    }

    /// <summary>
    /// SDL calls xdg-open too, but doesn't wait for it to report that there is no browser. Its output is discarded: it contains the
    /// address, which may be a credential. In a session of its own, the browser survives a game that is ended in its terminal.
    /// </summary>
    static async Task<bool> AskDesktop(string address)
    {
        using var search = Process.Start("/bin/sh", ["-c", "exec setsid xdg-open \"$0\" </dev/null >/dev/null 2>&1", address]);
        // A process that keeps running is the browser itself.
        await Task.WhenAny(search.WaitForExitAsync(), Task.Delay(_longestSearch));
        return !search.HasExited || search.ExitCode == 0;
    }
}
