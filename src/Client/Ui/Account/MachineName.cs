/*
 * Looks up the product name in the registry on Windows and in a system file elsewhere. Without a
 * usable name, Read builds a general one from the system and its architecture, such as "PC (X64)".
 */
using System.Runtime.InteropServices;
using Microsoft.Win32;

namespace Tarvo.Presenter.Shared;

/// <summary>Reads the computer's model name as its maker calls it, never the name that its owner gave it.</summary>
static class MachineName
{
    const string LinuxFile = "/sys/class/dmi/id/product_name";
    const string WindowsKey = @"HKEY_LOCAL_MACHINE\HARDWARE\DESCRIPTION\System\BIOS";

    public static string Read() =>
        ProductName()?.Trim() is { Length: > 0 } name
            ? name
            : $"{(OperatingSystem.IsMacOS() ? "Mac" : "PC")} ({RuntimeInformation.OSArchitecture})";

    static string? ProductName()
    {
        // On macOS the file doesn't exist. The resulting IOException becomes null here, and Read
        // answers "Mac (Arm64)", for example.
        try
        {
            return OperatingSystem.IsWindows()
                ? Registry.GetValue(WindowsKey, "SystemProductName", null) as string
                : File.ReadAllText(LinuxFile);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or System.Security.SecurityException)
        {
            return null;
        }
    }
}
