using System.Runtime.InteropServices;

namespace Mirel.Engine;

/// <summary>
/// Tunes the C library's heap, which holds the pixels. By default, glibc ends up keeping even large blocks in a heap per thread, and never
/// returns them. Other systems need no help.
/// </summary>
static partial class NativeHeap
{
    const string Library = "libc.so.6";
    const int MmapThreshold = -3;
    const int ArenaMax = -8;

    static readonly bool _isGnu = OperatingSystem.IsLinux() && NativeLibrary.TryLoad(Library, out _);

    /// <summary>Whether the program has just started and <see cref="Tidy"/> hasn't run yet.</summary>
    static bool _isFresh;

    /// <summary>Call this as early as possible, before threads have heaps of their own.</summary>
    public static void Prepare()
    {
        _isFresh = true;
        if (_isGnu)
            _ = SetOption(ArenaMax, 8);
    }

    /// <summary>
    /// From now on, each larger picture has memory pages of its own, which are returned with it. Fresh pages are expensive, so don't call
    /// this before thousands of pictures have been painted and discarded.
    /// </summary>
    public static void KeepPicturesApart()
    {
        if (_isGnu)
            _ = SetOption(MmapThreshold, 512 << 10);
    }

    /// <summary>
    /// Collects garbage while the game runs, and returns the memory of pictures and shapes to the system. The first run is thorough, and
    /// blocks everything for a tenth of a second: the start leaves more garbage than all that follows.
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
