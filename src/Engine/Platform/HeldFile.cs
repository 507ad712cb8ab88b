namespace Mirel.Engine;

/// <summary>Recognises errors that occur because another program has locked a file.</summary>
static class HeldFile
{
    /// <summary>The error codes of Windows, Linux and macOS.</summary>
    static readonly int[] _refusals = [unchecked((int)0x80070020), 11, 35];

    public static bool IsReasonFor(Exception error) => _refusals.Contains(error.HResult);
}
