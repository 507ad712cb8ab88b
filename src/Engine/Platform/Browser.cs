using System.Diagnostics;
using SDL;

namespace Mirel.Engine;

/// <summary>The player's own browser.</summary>
static class Browser
{
    /// <summary>Looking for a browser takes less.</summary>
    static readonly TimeSpan _longestSearch = TimeSpan.FromSeconds(5);

    /// <returns>False when the address is none of the web, or no browser opens.</returns>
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
    /// SDL asks the same program, but doesn't wait to hear that there is no browser. Its complaints hold the address, which may be a
    /// credential, so nobody gets to read them. In a session of its own, the browser outlives a game that is ended in its terminal.
    /// </summary>
    static async Task<bool> AskDesktop(string address)
    {
        using var search = Process.Start("/bin/sh", ["-c", "exec setsid xdg-open \"$0\" </dev/null >/dev/null 2>&1", address]);
        // What goes on running is the browser itself.
        await Task.WhenAny(search.WaitForExitAsync(), Task.Delay(_longestSearch));
        return !search.HasExited || search.ExitCode == 0;
    }
}
