using System.Runtime.InteropServices;

namespace Mirel.Engine;

/// <summary>
/// Pixels lie in the C library's heap. Left to itself, the GNU one comes to keep even large blocks in a heap for each thread, and never
/// gives them back; other systems do without help.
/// </summary>
static partial class NativeHeap
{
    const string Library = "libc.so.6";
    const int MmapThreshold = -3;
    const int ArenaMax = -8;

    static readonly bool _isGnu = OperatingSystem.IsLinux() && NativeLibrary.TryLoad(Library, out _);

    /// <summary>A program has begun, and nothing has been tidied yet.</summary>
    static bool _isFresh;

    /// <summary>As early as possible, before threads have heaps of their own.</summary>
    public static void Prepare()
    {
        _isFresh = true;
        if (_isGnu)
            _ = SetOption(ArenaMax, 8);
    }

    /// <summary>
    /// From now on each larger picture has pages of its own, which go back when it goes. Fresh pages are dear: not before thousands of
    /// pictures are painted and thrown away.
    /// </summary>
    public static void KeepPicturesApart()
    {
        if (_isGnu)
            _ = SetOption(MmapThreshold, 512 << 10);
    }

    /// <summary>
    /// Collects beside the running game, and then gives the system back what the collected pictures and shapes held. The first time is
    /// thorough, and all stands still for a tenth of a second: the start leaves more garbage than all that follows.
    /// </summary>
    public static void Tidy()
    {
        if (Interlocked.Exchange(ref _isFresh, false))
        {
            Task.Run(static () =>
            {
                GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
                GiveBack();
            });
            return;
        }
        var before = GC.GetGCMemoryInfo(GCKind.Background).Index;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        Task.Run(async () =>
        {
            for (var i = 0; i < 100 && GC.GetGCMemoryInfo(GCKind.Background).Index == before; i++)
                await Task.Delay(20);
            GiveBack();
        });
    }

    static void GiveBack()
    {
        GC.WaitForPendingFinalizers();
        if (_isGnu)
            _ = TrimHeap(0);
    }

    [LibraryImport(Library, EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport(Library, EntryPoint = "malloc_trim")]
    private static partial int TrimHeap(nuint keep);
}
