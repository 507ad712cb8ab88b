using System.Runtime.InteropServices;

namespace Tarvo.Desktop;

/// <summary>Windows gives a program with a window no console of its own, but it can write to the one that it was started from.</summary>
static class WindowsConsole
{
    const int Parent = -1;

    /// <summary>False when nobody can read what the program writes.</summary>
    public static bool TryJoin() => IsThere || AttachConsole(Parent);

    /// <summary>Also when all that is written goes to a file.</summary>
    public static bool IsThere => Console.OpenStandardError() != Stream.Null;

    [DllImport("kernel32.dll")]
    static extern bool AttachConsole(int process);
}
