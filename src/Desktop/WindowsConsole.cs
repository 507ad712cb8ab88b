using System.Runtime.InteropServices;
using System.Text;

namespace Tarvo.Desktop;

/// <summary>Windows gives a program with a window no console of its own, but it can write to the one that it was started from.</summary>
static class WindowsConsole
{
    const int Parent = -1;

    /// <summary>False when nobody can read what the program writes.</summary>
    public static bool TryJoin()
    {
        if (!IsThere && !AttachConsole(Parent))
            return false;
        // Japanese is readable whatever the machine's code page, and the console keeps its own.
        Console.OutputEncoding = Console.IsErrorRedirected ? Encoding.UTF8 : Encoding.Unicode;
        return true;
    }

    /// <summary>Also when all that is written goes to a file.</summary>
    public static bool IsThere => Console.OpenStandardError() != Stream.Null;

    [DllImport("kernel32.dll")]
    static extern bool AttachConsole(int process);
}
