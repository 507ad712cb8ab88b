using System.Runtime.ExceptionServices;

namespace Mirel.Engine;

/// <summary>Threads reserved for drawing, since the thread pool may be busy when a frame is due.</summary>
static class DrawingThreads
{
    /// <summary>Includes the calling thread.</summary>
    public static readonly int Count = Math.Min(Environment.ProcessorCount, 8);

    static readonly SemaphoreSlim _wake = new(0);
    static readonly Lazy<bool> _started = new(Start);
    static volatile Job? _job;

    /// <summary>Runs all pieces of some work on all cores, including the calling thread. Returns when all are done.</summary>
    public static void Run(int pieces, Action<int> work)
    {
        _ = _started.Value;
        var job = new Job(work, pieces);
        _job = job;
        if (Math.Min(pieces, Count) - 1 is > 0 and var helpers)
            _wake.Release(helpers);
        job.Help();
        job.Await();
        // Don't keep the job alive, but leave one that another thread has set meanwhile.
        Interlocked.CompareExchange(ref _job, null, job);
    }

    static bool Start()
    {
        for (var i = 1; i < Count; i++)
            new Thread(Draw) { IsBackground = true, Name = "Drawing" }.Start();
        return true;
    }

    static void Draw()
    {
        while (true)
        {
            _wake.Wait();
            // A thread that wakes late finds nothing left to do.
            _job?.Help();
        }
    }

    sealed class Job(Action<int> work, int pieces)
    {
        readonly ManualResetEventSlim _done = new(pieces == 0);
        int _toBegin = pieces,
            _toEnd = pieces;
        Exception? _error;

        public void Help()
        {
            while (Interlocked.Decrement(ref _toBegin) is >= 0 and var piece)
            {
                try
                {
                    work(piece);
                }
                catch (Exception error)
                {
                    _error = error;
                }
                if (Interlocked.Decrement(ref _toEnd) == 0)
                    _done.Set();
            }
        }

        public void Await()
        {
            _done.Wait();
            if (_error is { } error)
                ExceptionDispatchInfo.Throw(error);
        }
    }
}
