namespace Mirel.Engine;

/// <summary>Tells a file that another program holds from one that can't be written for any other reason.</summary>
static class HeldFile
{
    /// <summary>How Windows, Linux and macOS number the refusal.</summary>
    static readonly int[] _refusals = [unchecked((int)0x80070020), 11, 35];

    public static bool IsReasonFor(Exception error) => _refusals.Contains(error.HResult);
}
