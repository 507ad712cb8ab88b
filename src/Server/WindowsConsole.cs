using System.Runtime.InteropServices;
using System.Text;

namespace Tarvo.Server;

/// <summary>Console output on Windows. A program with a window has no console, but can write to the one it was started from.</summary>
public static class WindowsConsole
{
    const int Parent = -1;

    /// <summary>Returns false if the program's output goes nowhere.</summary>
    public static bool TryJoin()
    {
        if (!IsThere && !AttachConsole(Parent))
            return false;
        // In UTF-16 a console shows Japanese whatever its code page, which stays as it is. Files are in UTF-8.
        Console.OutputEncoding = Encoding.Unicode;
        if (Console.IsErrorRedirected)
            Console.SetError(new StreamWriter(Console.OpenStandardError()) { AutoFlush = true });
        if (Console.IsOutputRedirected)
            Console.SetOut(new StreamWriter(Console.OpenStandardOutput()) { AutoFlush = true });
        return true;
    }

    /// <summary>Whether the output goes anywhere, be it to a file.</summary>
    public static bool IsThere => Console.OpenStandardError() != Stream.Null;

    [DllImport("kernel32.dll")]
    static extern bool AttachConsole(int process);
}
