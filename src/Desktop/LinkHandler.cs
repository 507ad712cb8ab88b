using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Runtime.Versioning;
using System.Text.RegularExpressions;
using Microsoft.Win32;
using Tarvo.Data;
using Tarvo.Model;

namespace Tarvo.Desktop;

/// <summary>Registers this program, for this user, as the one that opens the game's links from a browser.</summary>
static class LinkHandler
{
    const string EntryName = "tarvo-link.desktop";
    static readonly string _scheme = QUILLONCallbackReceiver.Scheme.Split(':')[0];

    /// <param name="server">The server of the game that gets the links; null for the one on this machine.</param>
    /// <returns>An error message; null if it has worked.</returns>
    public static string? Register(Uri? server)
    {
        var program = typeof(LinkHandler).Assembly.Location;
        // A browser's environment may not know where .NET is, so use the full path of its host. Windows programs find it by themselves.
        // A packed game contains it.
        var host = Path.GetFullPath(Path.Combine(RuntimeEnvironment.GetRuntimeDirectory(), "../../../dotnet"));
        string[] start =
            OperatingSystem.IsWindows() ? [Path.ChangeExtension(program, ".exe")]
            : File.Exists(host) ? [host, program]
            : [Path.ChangeExtension(program, null)];
        string[] command = [.. start, .. server is null ? [] : new[] { "--server", server.AbsoluteUri }];
        try
        {
            if (OperatingSystem.IsWindows())
                WriteRegistry(command);
            else if (!OperatingSystem.IsLinux())
                return "Links can be registered on Linux and Windows only.";
            else if (!WriteDesktopEntry(command))
                return "xdg-mime refused the entry.";
            return null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or Win32Exception)
        {
            return $"Links couldn't be registered: {error.Message}";
        }
    }

    [SupportedOSPlatform("windows")]
    static void WriteRegistry(string[] command)
    {
        var key = $@"HKEY_CURRENT_USER\Software\Classes\{_scheme}";
        Registry.SetValue(key, "URL Protocol", "");
        // A single percent sign would begin a placeholder, such as %1 for the link.
        var words = command.Select(static word => word.Replace("%", "%%")).Append("%1");
        Registry.SetValue($@"{key}\shell\open\command", "", string.Join(' ', words.Select(static word => $"\"{word}\"")));
    }

    static bool WriteDesktopEntry(string[] command)
    {
        var folder = Directory.CreateDirectory(Path.Combine(UserFolders.Data, "applications"));
        File.WriteAllLines(
            Path.Combine(folder.FullName, EntryName),
            [
                "[Desktop Entry]",
                "Type=Application",
                "Name=ホシハリのくに",
                "NoDisplay=true",
                $"Exec={string.Join(' ', command.Select(Quoted))} %u",
                $"MimeType=x-scheme-handler/{_scheme};",
            ]
        );
        using var chooser = Process.Start("xdg-mime", ["default", EntryName, $"x-scheme-handler/{_scheme}"]);
        chooser.WaitForExit();
        return chooser.ExitCode == 0;
    }

    /// <summary>An entry's command is unescaped twice: as a string, and as arguments. Every launcher reads simple words unquoted.</summary>
    static string Quoted(string word) =>
        Regex.IsMatch(word, @"^[\w./:+-]+$")
            ? word
            : $"\"{Regex.Replace(word, @"[""`$\\]", @"\$0").Replace(@"\", @"\\").Replace("%", "%%")}\"";
}
