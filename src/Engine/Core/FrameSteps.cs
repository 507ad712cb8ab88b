using R3;

namespace Mirel.Engine;

/// <summary>The steps of a frame that callers can hook into, in the order in which they run.</summary>
public enum Phase
{
    Input,
    Started,
    Physics,
    Frame,
    Watchers,
    Tweens,
    Animations,
    AfterFrame,
    Layout,
    End,
}

/// <summary>Work that runs once per frame until it returns false or is disposed.</summary>
sealed class FrameWork(Func<bool> step) : IDisposable
{
    public bool Gone { get; private set; }

    public void Run()
    {
        FrameCosts.Begin();
        try
        {
            // Gone is never reset here, since the step may have disposed this work.
            if (!step())
                Gone = true;
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
        FrameCosts.End(step);
    }

    public void Dispose() => Gone = true;
}

/// <summary>The work of one phase. Work that is added during the phase first runs in the next frame.</summary>
sealed class FrameSteps
{
    readonly List<FrameWork> _works = [];

    public IDisposable Add(Func<bool> step)
    {
        var work = new FrameWork(step);
        _works.Add(work);
        return work;
    }

    public void Run()
    {
        var (count, gone) = (_works.Count, false);
        for (var i = 0; i < count; i++)
        {
            if (!_works[i].Gone)
                _works[i].Run();
            gone |= _works[i].Gone;
        }
        if (gone)
            _works.RemoveAll(static w => w.Gone);
    }
}

/// <summary>Runs the frame-based operators of streams, in the watcher phase.</summary>
sealed class StageFrames : FrameProvider
{
    readonly List<IFrameRunnerWorkItem> _items = [];

    public override long GetFrameCount() => Time.Frame;

    public override void Register(IFrameRunnerWorkItem callback) => _items.Add(callback);

    public void Run()
    {
        var (count, gone) = (_items.Count, false);
        for (var i = 0; i < count; i++)
        {
            var goesOn = false;
            try
            {
                goesOn = _items[i].MoveNext(Time.Frame);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
            if (!goesOn)
                (_items[i], gone) = (Done.Item, true);
        }
        if (gone)
            _items.RemoveAll(static i => i == Done.Item);
    }

    sealed class Done : IFrameRunnerWorkItem
    {
        public static readonly Done Item = new();

        public bool MoveNext(long frameCount) => false;
    }
}
