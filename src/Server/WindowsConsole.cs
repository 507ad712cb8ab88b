using System.Runtime.InteropServices;
using System.Text;

namespace Tarvo.Server;

/// <summary>What programs write on Windows. One with a window gets no console of its own, but can write to that which it was started from.</summary>
public static class WindowsConsole
{
    const int Parent = -1;

    /// <summary>False when nobody can read what the program writes.</summary>
    public static bool TryJoin()
    {
        if (!IsThere && !AttachConsole(Parent))
            return false;
        // A console shows Japanese whatever its code page, and keeps that. Files are in UTF-8.
        Console.OutputEncoding = Encoding.Unicode;
        if (Console.IsErrorRedirected)
            Console.SetError(new StreamWriter(Console.OpenStandardError()) { AutoFlush = true });
        if (Console.IsOutputRedirected)
            Console.SetOut(new StreamWriter(Console.OpenStandardOutput()) { AutoFlush = true });
        return true;
    }

    /// <summary>Also when all that is written goes to a file.</summary>
    public static bool IsThere => Console.OpenStandardError() != Stream.Null;

    [DllImport("kernel32.dll")]
    static extern bool AttachConsole(int process);
}
